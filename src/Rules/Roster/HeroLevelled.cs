using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>The hero rose by a level or more.</summary>
public sealed record HeroLevelled(Unit Hero) : Message;
