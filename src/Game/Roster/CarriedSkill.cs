/*
 * Builds one row for a numbered slot of a skill category, either filled or empty. The constructor
 * reads the hero's equipped skills, works out tip, picture and text from what it finds, and lets
 * AddRaise append price and button when there is a skill. All of it is read once, so the row shows
 * the state at the moment it was built.
 */
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One place for a skill that goes along into fights: what is in it, and the button that raises it. A press changes it.</summary>
public sealed class CarriedSkill : ListRow
{
    private readonly Skill? skill;

    public CarriedSkill(MainHub hub, SkillCategory category, int slot)
    {
        var carried = hub.Life.Hero.Equipped[(int)category];
        // Equipped skills lie in a list that may be shorter than the number of slots: with one
        // skill carried, slot 0 is filled and slot 1 gives null, which marks an empty place in all
        // that follows.
        skill = slot < carried.Count ? carried[slot] : null;
        Clicked = () => hub.Show(new SkillLayout(hub, category, slot));
        Tip = skill is null
            ? new HoverTip(category.Label(), $"{(category == SkillCategory.Move ? PersonTexts.MoveTip : PersonTexts.HabitTip)} {PersonTexts.EmptySlotTip}")
            : new HoverTip(skill.Name, $"{SkillWords.KindOf(skill)}\n{skill.Description}\n{PersonTexts.PressToChange}");

        // A missing weapon takes the whole second line, in red. A misfit only goes in front of the
        // gist, and an empty slot gets its hint there instead.
        var idle = skill is null ? null : new HeroSkills(hub.Life).WeaponMissingFor(skill);
        var gist = skill is not null && new HeroSkills(hub.Life).NotInHand(skill) is { } misfit ? $"{misfit} {skill.Gist}" : skill?.Gist;
        Height = 0;
        var row = new Row { Fill = Fill.Width, Padding = new(8, 3, 8, 4), Spacing = 10 };
        row.Add(
            new Picture(skill is null ? Icons.Of(category) : SkillWords.IconOf(skill)) { Size = new(34), Tint = Palette.Ink, Opacity = skill is null ? .4f : 1 },
            new Column
            {
                Fill = Fill.Width,
                Children =
                [
                    new Row
                    {
                        Fill = Fill.Width,
                        Spacing = 10,
                        Children =
                        [
                            new Label(skill?.Name ?? category.Label(), TextStyle.Button) { MaxLines = 1 },
                            new Label(string.Format(PersonTexts.SkillLevel, skill?.Level), TextStyle.Second) { Visible = skill is not null },
                        ],
                    },
                    new Label(idle ?? gist ?? $"{PersonTexts.EmptySlot}. {(category == SkillCategory.Move ? PersonTexts.EmptySlotTip : PersonTexts.HabitTip)}", TextStyle.Second) { Fill = Fill.Width, Colour = idle is not null ? Palette.Red : skill is null ? null : Palette.Ink },
                ],
            });
        if (skill is not null)
            AddRaise(row, hub, skill);

        Add(row);
    }

    public override string Says => skill?.Name ?? "";

    private static void AddRaise(Row row, MainHub hub, Skill skill)
    {
        // A mastered skill has no next price, so the method ends before one is asked for.
        if (skill.IsMastered)
        {
            row.Add(new Label(PersonTexts.Mastered, TextStyle.Note) { Colour = Palette.SoftInk });
            return;
        }

        var skills = new HeroSkills(hub.Life);
        var price = skills.PriceOf(skill);
        var refusal = skills.RaiseRefusal(skill);
        // FindButton is only tried when nothing forbids the raise, and it may answer null. The
        // plain button then takes its reason from the refusal first, and from what is missing of
        // the price only if there is no refusal.
        var button = (refusal is null ? FindButton.For(hub, price) : null)
            ?? new Button(PersonTexts.Raise, () => skills.Raise(skill)) { IsQuiet = true, WhyNot = refusal ?? hub.Life.MissingFor(price) };
        button.Size = new(84, 36);
        row.Add(new Column { Align = Align.End, Children = [new PriceTag(hub.Life, price, isNamed: price.Stock is null), button] });
    }
}
