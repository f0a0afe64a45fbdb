namespace Mistvale.Engine;

/// <summary>One row of a list: paper that lights up under the pointer, ochre with a red stroke when chosen.</summary>
public class ListRow : Pressable
{
    public ListRow()
    {
        Height = 68;
        Fill = Fill.Width;
    }

    public bool IsChosen { get; set; }

    protected override void Draw(Painter painter)
    {
        painter.Part(IsChosen ? Kit.RowChosen : IsHovered && IsEnabled ? Kit.RowHover : Kit.Row, Bounds);
        painter.Part(Kit.RowLine, new(8, Bounds.Height, Bounds.Width - 16, 6));
    }
}
