/*
 * Lets the player choose who learns from a skill book. The pack says who can learn it, and each of
 * them gets a row with what they have equipped in the book's category and how well it suits them.
 * Pressing a row teaches that unit and then calls back whoever opened the page, while holding it
 * opens the unit's details.
 */
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One book, and everybody who hasn't read it, with what they fight with already.</summary>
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
        // The count is taken here and the people themselves in Refresh, both from the same query,
        // so the two have to stay alike.
        people = new PartyList(pack.Learners(book).Count(), MakeRow);
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 12,
            Children =
            [
                new Label(string.Format(PartyScreenTexts.LearnsWhat, book.Skill.Name, SkillWords.KindOf(book.Skill), book.Skill.Gist)) { Fill = Fill.Width },
                new Label(PartyScreenTexts.ChooseWell, TextStyle.Note) { Fill = Fill.Width },
                people,
            ],
        });
    }

    protected override void Refresh() => people.People = [.. pack.Learners(book)];

    private PersonRow MakeRow(Unit unit)
    {
        // Equipped is indexed by the number of the category. StylesOf reads index 0 directly and
        // so relies on Move having that number.
        var carried = string.Join(", ", unit.Equipped[(int)book.Skill.Category].Select(skill => skill.Name));
        // For a move the row names only the styles, and the full names go into the tip. With
        // nothing equipped the tip would begin with an empty line, which TrimStart takes away.
        var row = new PersonRow(unit, book.Skill.Category == SkillCategory.Move ? StylesOf(unit) : carried, () => Teach(unit))
        {
            Held = () => Hub.Show(new UnitDetailLayout(Hub, unit)),
            Tip = new HoverTip(Life.RoleOf(unit), $"{carried}\n{PartyScreenTexts.ComesAlong}".TrimStart()),
        };
        row.Add(FitOf(unit));
        return row;
    }

    /// <summary>"Sabre, Bow". The names of three moves wouldn't fit.</summary>
    private static string StylesOf(Unit unit) => string.Join(", ", unit.Equipped[0].Select(move => move.Style.Label()).Distinct());

    /// <summary>How well it would suit somebody. It stands beside the name, and leaves the line below to what they know.</summary>
    private Row FitOf(Unit unit)
    {
        var fit = new Row { Anchor = Anchor.TopRight, Height = 28, Margin = new(0, 8, 14, 0), Spacing = 12 };
        // A mastery of .25 becomes 25. One of .004 rounds to 0 and gets no tag.
        var hand = (int)MathF.Round(unit.Mastery(book.Skill.Style) * 100);
        if (hand > 0)
            fit.Add(new AmountTag(Icons.Of(book.Skill.Style), $"{book.Skill.Style.Label()} +{hand}%", string.Format(PartyScreenTexts.HandFor, hand)));
        // A full category is only noted here; the row can still be pressed.
        if (!unit.HasRoomFor(book.Skill.Category))
            fit.Add(new Label(PartyScreenTexts.HasNoRoom, TextStyle.Note) { Colour = Palette.SoftInk });

        return fit;
    }

    private void Teach(Unit unit)
    {
        // The page closes before the book is read, and done runs last, so the caller finds the
        // teaching already carried out.
        Close();
        pack.Teach(unit, book);
        done();
    }
}
