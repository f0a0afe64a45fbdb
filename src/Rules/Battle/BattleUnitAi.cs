namespace Mistvale.Battle;

/// <summary>Decides a unit's turn for the computer, and for a hero who is left to himself.</summary>
public sealed class BattleUnitAi(BattleUnit unit)
{
    public BattleUnit Unit => unit;

    /// <summary>For the hero: his turns are decided here.</summary>
    public bool AutoPlay { get; set; } = true;

    public void TakeTurn() => throw new NotImplementedException();
}
