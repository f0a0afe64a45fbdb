using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>One skill that the hero's hall teaches for merit.</summary>
public sealed record SkillOffer(Skill Skill, int Cost)
{
    /// <summary>No move, so it wants a slot of its own.</summary>
    public bool IsSpecial => Skill.Category != SkillCategory.Action;

    public int RequiredLevel => Skill.RequiredLevel;
}
