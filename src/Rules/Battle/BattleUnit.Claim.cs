namespace Mistvale.Battle;

/// <content>Claiming the place: for 30 own turns the unit only stands there and bleeds.</content>
public sealed partial class BattleUnit
{
    public const int ClaimTurns = 30;

    public bool IsClaiming { get; private set; }

    public int ClaimTurnsLeft { get; private set; }

    /// <summary>How far it has come with that, 0 to 1.</summary>
    public float ClaimRatio => IsClaiming ? 1 - ((float)ClaimTurnsLeft / ClaimTurns) : 0;

    /// <summary>The running turn is over, and the next ones are taken.</summary>
    public void BeginClaim() => Claim(ClaimTurns);

    /// <summary>Done, or given up. The running turn is over either way.</summary>
    public void EndClaim() => Claim(0);

    private void Claim(int turns)
    {
        IsClaiming = turns > 0;
        ClaimTurnsLeft = turns;
        Ai.AutoPlay = IsClaiming || !IsHero;
        if (Battle.ActingUnit == this)
            EndTurn();
    }
}
