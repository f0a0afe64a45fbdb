namespace Mistvale.Engine;

public enum PointerButton
{
    Left,

    /// <summary>Does at once what a long press does.</summary>
    Right,
}
