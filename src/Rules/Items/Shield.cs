namespace Mistvale.Items;

/// <summary>Coat, cloak or buckler: the first one in the bag protects.</summary>
public sealed class Shield : Item
{
    private const float DefenceScale = 700f;

    public int BaseDefence { get; init; }

    public int DefencePerCopy { get; init; }

    /// <summary>Buckler: how often it throws a blow back, in percent.</summary>
    public int Chance { get; init; }

    /// <summary>Buckler: how much of the blow goes back.</summary>
    public float ReturnShare { get; init; }

    /// <summary>Coat: how much of all that hurts stays in it.</summary>
    public float SoftenShare { get; init; }

    /// <summary>Cloak: what it adds to the Evasion.</summary>
    public int Evasion { get; init; }

    /// <summary>Cloak: what each blow that lands adds to that, until one misses.</summary>
    public int EvasionPerHit { get; init; }

    /// <summary>Cloak: how much of the lost hit points a miss gives back.</summary>
    public float HealShare { get; init; }

    public override bool GrowsWithCopies => DefencePerCopy > 0;

    public float Defence => BaseDefence + (Count * DefencePerCopy);

    /// <summary>What it lets through of a blow.</summary>
    public int Pass(int damage) => (int)((1 - (Defence / (Defence + DefenceScale))) * damage);

    /// <summary>A coat takes its share of whatever hurts, however it came.</summary>
    public int Soften(int damage) => (int)((1 - SoftenShare) * damage);

    protected override IEnumerable<string> Describe() =>
        [.. base.Describe(), ItemDescription.ShieldStyle(this), ItemDescription.ShieldDefence(this)];
}
