namespace Mistvale.Core;

/// <summary>What the hero's house keeps and pays with.</summary>
public enum Stock
{
    /// <summary>Feeds whoever trains.</summary>
    Grain,

    /// <summary>Wages, fees, the workshop.</summary>
    Silver,

    /// <summary>Raises stores and house; pays the smith.</summary>
    Iron,

    /// <summary>Heal the beaten.</summary>
    Herbs,

    /// <summary>What fighting taught; learns and raises skills.</summary>
    Lore,

    /// <summary>The faction's thanks; buys the skills of its hall.</summary>
    Merit,

    /// <summary>Rare coin.</summary>
    Jade,

    /// <summary>Refines worn gear.</summary>
    Amber,

    /// <summary>Each buys a lucky draw or refills a stall.</summary>
    Lots,
}
