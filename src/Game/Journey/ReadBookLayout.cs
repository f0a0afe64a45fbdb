using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One book, and everybody who hasn't read it.</summary>
public sealed class ReadBookLayout : BaseLayout
{
    private readonly PartyPack pack;
    private readonly SkillBook book;
    private readonly Action done;
    private readonly PartyList people;

    public ReadBookLayout(MainHub hub, SkillBook book, Action done)
        : base(hub)
    {
        this.book = book;
        this.done = done;
        pack = new PartyPack(Life.Party);
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.WhoLearns;
        Seal = "menu.learn";
        people = new PartyList(pack.Learners(book).Count(), MakeRow);
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 12,
            Children = [new Label(string.Format(PartyScreenTexts.LearnsWhat, book.Skill.Name)) { Fill = Fill.Width }, people],
        });
    }

    protected override void Refresh() => people.People = [.. pack.Learners(book)];

    private PersonRow MakeRow(Unit unit) => new(unit, Life.RoleOf(unit), () =>
    {
        Close();
        pack.Teach(unit, book);
        done();
    });
}
