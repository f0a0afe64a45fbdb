namespace Mistvale.Items;

/// <summary>What a consumable does for the hero or the house.</summary>
public enum ConsumableEffect
{
    /// <summary>Nothing by itself; other rules ask for it.</summary>
    None,

    /// <summary>Fills the barn.</summary>
    Grain,

    /// <summary>Fills barn, strongbox, forge yard and drying loft.</summary>
    AllStores,

    Attack,
    Defence,
    Agility,
    Spirit,
    HitPoints,

    /// <summary>All four attributes and hit points.</summary>
    AllAttributes,

    /// <summary>A whole set is handed in at once for a great deal of experience.</summary>
    Exchange,
}
