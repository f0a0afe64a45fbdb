using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One book, and everybody who hasn't read it.</summary>
public sealed class ReadBookLayout : BaseLayout
{
    private readonly PartyPack pack;
    private readonly SkillBook book;
    private readonly Action done;
    private readonly Column people = new() { Fill = Fill.Width, Spacing = 6 };

    public ReadBookLayout(MainHub hub, SkillBook book, Action done)
        : base(hub)
    {
        this.book = book;
        this.done = done;
        pack = new PartyPack(Life.Party);
        Format = PanelFormat.Page;
        Title = PartyScreenTexts.WhoLearns;
        Seal = "menu.learn";
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 12,
            Children = [new Label(string.Format(PartyScreenTexts.LearnsWhat, book.Skill.Name)) { Fill = Fill.Width }, new ScrollView(people)],
        });
    }

    protected override void Refresh()
    {
        people.Clear();
        foreach (var unit in pack.Learners(book))
        {
            people.Add(new PersonRow(unit, Life.RoleOf(unit), () =>
            {
                Close();
                pack.Teach(unit, book);
                done();
            }));
        }
    }
}
