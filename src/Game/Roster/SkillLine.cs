using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>A skill of somebody else: what it is good for, and on pointing the whole rule.</summary>
public sealed class SkillLine : ListRow
{
    private readonly Skill skill;

    /// <param name="note">What stands at its right in place of kind and level.</param>
    /// <param name="rule">What it does for whoever has it; none: what it would do for the hero.</param>
    public SkillLine(Skill skill, string? note = null, string? rule = null)
    {
        this.skill = skill;
        Height = 0;
        Sound = null;
        Tip = rule ?? skill.Description;
        Add(new Row
        {
            Fill = Fill.Width,
            Padding = new(12, 7),
            Spacing = 12,
            Children =
            [
                new Picture(SkillWords.IconOf(skill)) { Size = new(32), Tint = Palette.Ink },
                new Column
                {
                    Fill = Fill.Width,
                    Children =
                    [
                        new Row
                        {
                            Fill = Fill.Width,
                            Spacing = 12,
                            Children =
                            [
                                new Label(skill.Name, TextStyle.Button) { Fill = Fill.Width },
                                new Label(note ?? SkillWords.KindAndLevel(skill.Category, skill), TextStyle.Second),
                            ],
                        },
                        new Label(skill.Gist, TextStyle.Second) { Fill = Fill.Width, Colour = Palette.Ink },
                    ],
                },
            ],
        });
    }

    public override string Says => skill.Name;

    /// <summary>The rule stands above it, and leaves the person's values to be read beside it.</summary>
    public override bool KeepsTipsOut => true;
}
