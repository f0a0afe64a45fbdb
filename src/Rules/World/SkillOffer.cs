namespace Mistvale.World;

/// <summary>One skill that the hero's hall teaches for merit.</summary>
public sealed record SkillOffer(string SkillId, bool IsSpecial, int RequiredLevel, int Cost);
