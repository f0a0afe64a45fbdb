using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Skills or remedies changed the hero's values for good.</summary>
public sealed record HeroValuesChanged() : Message;
