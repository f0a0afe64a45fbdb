namespace Mistvale.Items;

/// <summary>What a thrown thing leaves behind. Its strength is the item's power.</summary>
public enum ThrownEffect
{
    /// <summary>Nothing, but the thrower's own attack comes on top.</summary>
    Plain,

    Hobble,
    Exposure,
    Poison,
    Weakness,
}
