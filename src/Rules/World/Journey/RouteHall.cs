namespace Mistvale.World;

/// <summary>One of the twelve halls that the party may join for a stay, or challenge to a series of fights.</summary>
/// <param name="Id">Also that of its fighters in the table of opponents.</param>
/// <param name="Tier">1 to 6; how strong its people are, and how rich its surroundings.</param>
/// <param name="Merit">Fights that the party must have won before anybody opens.</param>
/// <param name="Morale">Least morale of a guest; below zero, the most that the hall can bear.</param>
/// <param name="Fee">Coppers for a stay. A challenge costs three fifths of it.</param>
/// <param name="Host">Who stands at the door.</param>
/// <param name="Helper">Fills up a team, and stands in for whoever travels with the party.</param>
/// <param name="People">Who may be met here, as numbers in the list of its fighters.</param>
/// <param name="Bouts">Teams of the series in their order: numbers in the same list, 0 for a helper, -1 for the one at the door.</param>
/// <param name="Prizes">The victor takes half of them.</param>
/// <param name="Trio">Three who are only met together; one talks to the first.</param>
public sealed record RouteHall(
    string Id,
    int Tier,
    int Merit,
    int Morale,
    int Fee,
    int ShopTier,
    string Host,
    string Helper,
    IReadOnlyList<int> People,
    IReadOnlyList<IReadOnlyList<int>> Bouts,
    IReadOnlyList<Award> Prizes,
    IReadOnlyList<string>? Trio = null)
{
    private const float ChallengeShare = 0.6f;

    public int ChallengeFee => (int)(Fee * ChallengeShare);
}
