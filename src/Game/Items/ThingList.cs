namespace Mistvale.Screens;

/// <summary>Things laid out in rows, however many there are.</summary>
public sealed class ThingList<T> : LongList<T[]>
{
    private const float Gap = 8;

    private readonly int inARow;

    public ThingList(Func<T, Node> makeTile, int inARow = 4)
        : base(row => new Grid { Fill = Fill.Width, Columns = inARow, CellSize = new(0, ThingTile.High), Spacing = new(Gap), Children = [.. row.Select(makeTile)] })
    {
        this.inARow = inARow;
        RowHeight = ThingTile.High;
        Spacing = Gap;
    }

    public IReadOnlyList<T> Things
    {
        get => [.. Items.SelectMany(row => row)];
        set => Items = [.. value.Chunk(inARow)];
    }

    /// <summary>For so many there is always room: whatever stands above doesn't jump when others are shown.</summary>
    public int LeastRoom { get; set; } = 1;

    /// <summary>Scrolls to it where it lies further down than one sees.</summary>
    public void Show(T thing)
    {
        for (var row = 0; row < Items.Count; row++)
        {
            if (Items[row].Contains(thing) && ((row + 1) * (ThingTile.High + Gap)) - Gap > Bounds.Height + 1)
                ShowItem(Items[row]);
        }
    }

    /// <summary>Where nothing lies there is room to say so.</summary>
    protected override Vector2 MeasureContent(Vector2 room) =>
        Vector2.Max(base.MeasureContent(room), new(0, (((LeastRoom + inARow - 1) / inARow) * (ThingTile.High + Gap)) - Gap));
}
