namespace Mistvale.Engine;

/// <summary>Along which sides a node takes all the room that it is given.</summary>
[Flags]
public enum Fill
{
    None = 0,
    Width = 1,
    Height = 2,
    Both = Width | Height,
}
