using Mistvale.Engine;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Everything there is to read about a skill that one may learn.</summary>
public sealed class SkillSheet : Column
{
    public SkillSheet(Skill skill)
    {
        Fill = Fill.Width;
        Spacing = 6;
        Add(
            new Label(skill.Name, TextStyle.Name) { Fill = Fill.Width },
            new Label(SkillWords.KindOf(skill), TextStyle.Second),
            new Label(skill.Description) { Fill = Fill.Width });
    }
}
