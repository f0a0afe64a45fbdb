namespace Mistvale.Screens;

/// <summary>The name on a tile. Where it is cut, the tile's own tip still tells all, and not the name alone.</summary>
internal sealed class TileName : Label
{
    public TileName(string name)
        : base(name, TextStyle.Second)
    {
        Anchor = Anchor.Left;
        Margin = new(44, 0, 6, 0);
        MaxLines = 2;
        TextScale = .95f;
    }

    protected override HoverTip? TipNow => null;
}
