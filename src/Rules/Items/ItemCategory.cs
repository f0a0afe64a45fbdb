namespace Mistvale.Items;

/// <summary>What an item is for. Shops sort their shelves by it, and people their presents.</summary>
public enum ItemCategory
{
    None,

    Food,
    Wood,
    Cloth,
    Metal,
    Hide,

    /// <summary>Oils, wicks, wax: whatever keeps a window lit.</summary>
    Light,

    Music,

    /// <summary>A present that nobody minds.</summary>
    Keepsake,

    /// <summary>Drunk in a fight.</summary>
    Remedy,

    /// <summary>Of no use to anybody but its owner, who wants it back.</summary>
    LostThing,
}
