namespace Mistvale.Engine;

/// <summary>What a text is for. Face, size and colour follow from it.</summary>
public enum TextStyle
{
    /// <summary>Running text.</summary>
    Body,

    /// <summary>What people say.</summary>
    Talk,

    /// <summary>The second line of a row, in softer ink.</summary>
    Second,

    /// <summary>Notes and states, such as "Wounded".</summary>
    Note,

    /// <summary>The name in a row; a heading within a panel.</summary>
    Name,
    Button,
    Tab,
    PanelTitle,
    Speaker,
    PlaceName,

    /// <summary>Amounts in columns: these digits stand on one line.</summary>
    Amount,
    SmallAmount,
    Badge,

    /// <summary>Damage, "Victory".</summary>
    Shout,
}
