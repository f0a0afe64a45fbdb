using Mistvale.Engine;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>A skill of somebody else, to be read.</summary>
public sealed class SkillLine : ListRow
{
    private readonly Skill skill;

    /// <param name="note">What stands at its right in place of kind and level.</param>
    public SkillLine(Skill skill, string? note = null)
    {
        this.skill = skill;
        Height = 56;
        Sound = null;
        Tip = new HoverTip(skill.Name, skill.Description);
        Add(new Row
        {
            Fill = Fill.Both,
            Padding = new(12, 0),
            Spacing = 12,
            Children =
            [
                new Picture(SkillWords.IconOf(skill)) { Size = new(32), Tint = Palette.Ink },
                new Label(skill.Name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                new Label(note ?? SkillWords.KindAndLevel(skill.Category, skill), TextStyle.Second),
            ],
        });
    }

    public override string Says => skill.Name;
}
