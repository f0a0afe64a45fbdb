namespace Mistvale.Items;

/// <summary>Drunk in a fight. It does the first thing that it has a value for: heal, bring frenzy, or ward.</summary>
public sealed class Remedy : Item
{
    /// <summary>Share of the missing hit points.</summary>
    public int HealPercent { get; init; }

    public bool BringsFrenzy { get; init; }

    /// <summary>How strong the frenzy or the ward is.</summary>
    public int Strength { get; init; }

    /// <summary>Turns of ward against poison.</summary>
    public int PoisonWardTurns { get; init; }

    /// <summary>Turns of ward against weakness and daze.</summary>
    public int WeaknessWardTurns { get; init; }

    /// <summary>Turns of ward against hobble and exposure.</summary>
    public int HobbleWardTurns { get; init; }

    /// <summary>What it does, in a sentence.</summary>
    public string Effect => ItemDescription.Remedy(this);

    /// <summary>What it gives back to somebody who lacks so much.</summary>
    public int HealingFor(int lostHp) => (int)(HealPercent / 100f * lostHp);

    protected override IEnumerable<string> Describe() => [.. base.Describe(), Effect];
}
