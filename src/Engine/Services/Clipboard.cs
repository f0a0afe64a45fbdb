namespace Mistvale.Engine;

/// <summary>What was copied last. This one is the game's own; a window puts the system's in its place.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
