using System.Text.Json.Serialization;

namespace Mistvale.Items;

/// <summary>Used at home, for good: food, jars and the tokens that other rules ask for.</summary>
public sealed class MenuConsumable : Item
{
    /// <summary>So many are handed in at once when they are exchanged.</summary>
    public const int ExchangeSet = 72;

    /// <summary>What a whole set teaches.</summary>
    public const int ExchangeExperience = 190000;

    public ConsumableEffect Effect { get; init; }

    /// <summary>How much it gives of what its effect names.</summary>
    public int Gain { get; init; }

    /// <summary>The hit points that come on top where all attributes rise.</summary>
    public int HitPointGain { get; init; }

    /// <summary>Counts toward what one person can take in a life.</summary>
    public bool IsElixir => Effect is >= ConsumableEffect.Attack and <= ConsumableEffect.AllAttributes;

    [JsonIgnore]
    public override bool IsCarried => false;

    protected override IEnumerable<string> Describe() => [.. base.Describe(), ItemDescription.Consumable(this)];
}
