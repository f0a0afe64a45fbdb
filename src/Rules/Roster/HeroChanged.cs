using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Something about the hero reads differently now: skills, gear, a value.</summary>
public sealed record HeroChanged(Unit? Hero = null) : Message;
