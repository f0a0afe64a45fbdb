using Mistvale.Roster;

namespace Mistvale.Journey;

/// <summary>A fight that the party was asked to, until it is settled.</summary>
/// <param name="MostFighters">A duel takes one, anything else up to three.</param>
/// <param name="Settled">Hears whether the party won.</param>
public sealed record RoadFight(Team Foes, int MostFighters, Action<bool> Settled);
