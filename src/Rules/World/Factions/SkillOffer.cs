using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>One skill that the hero's hall teaches for merit.</summary>
public sealed record SkillOffer(Skill Skill, int Cost)
{
    public int RequiredLevel => Skill.RequiredLevel;
}
