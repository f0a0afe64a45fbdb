namespace Mistvale.Items;

/// <summary>Used at home, for good: food, jars and the tokens that other rules ask for.</summary>
public sealed class MenuConsumable : Item
{
    public ConsumableEffect Effect { get; init; }

    /// <summary>Counts toward what one person can take in a life.</summary>
    public bool IsElixir => Effect is >= ConsumableEffect.Attack and <= ConsumableEffect.AllAttributes;

    public override bool IsCarried => false;
}
