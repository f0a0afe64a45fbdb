namespace Mistvale.Engine;

/// <summary>A plain sheet that lies in a scene, with whatever is written on it.</summary>
public class PaperSheet : Column
{
    protected override void Draw(Painter painter) => painter.Sheet(Bounds);
}
