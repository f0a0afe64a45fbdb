using Mistvale.Core;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>The hero has learnt a skill by watching another hall.</summary>
/// <param name="Noticed">Somebody saw it, and guards have to be beaten first.</param>
/// <param name="Tier">How closely the hero had to stand, from 1 to 3.</param>
public sealed record InsightGained(bool Noticed, Skill Skill, int Tier) : Message;
