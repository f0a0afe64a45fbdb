namespace Mistvale.Screens;

/// <summary>The keys of a fight: 1 to 9 choose what is in the hand, Space ends the turn.</summary>
internal static class FightKeys
{
    public const Keys EndTurn = Keys.Space;

    /// <summary>So many things have a key.</summary>
    public const int Numbers = 9;

    /// <summary>The first thing in the hand is 1. Any other key answers a number that nothing has.</summary>
    public static int PlaceInHand(Keys key) => key - Keys.D0;
}
