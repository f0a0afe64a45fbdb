using Mistvale.Core;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>The hero has learnt a skill by watching another hall.</summary>
/// <param name="Noticed">Somebody saw it, and guards have to be beaten first.</param>
public sealed record InsightGained(bool Noticed, Skill Skill) : Message;
