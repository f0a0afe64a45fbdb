using Mistvale.Engine;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>A skill of somebody else, to be read.</summary>
public sealed class SkillLine : ListRow
{
    private readonly Skill skill;

    /// <param name="note">What stands at its right in place of kind and level.</param>
    /// <param name="isTold">Says below the name what it does.</param>
    public SkillLine(Skill skill, string? note = null, bool isTold = false)
    {
        this.skill = skill;
        Height = isTold ? 0 : 56;
        Sound = null;
        Tip = new HoverTip(skill.Name, skill.Description);
        Add(new Row
        {
            Fill = isTold ? Fill.Width : Fill.Both,
            Padding = new(12, isTold ? 8 : 0),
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
                                new Label(skill.Name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                                new Label(note ?? SkillWords.KindAndLevel(skill.Category, skill), TextStyle.Second),
                            ],
                        },
                        new Label(SkillWords.EffectOf(skill), TextStyle.Second) { Fill = Fill.Width, TextScale = .95f, Visible = isTold },
                    ],
                },
            ],
        });
    }

    public override string Says => skill.Name;
}
