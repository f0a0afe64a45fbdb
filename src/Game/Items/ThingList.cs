using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Things laid out four in a row, however many there are.</summary>
public sealed class ThingList<T> : LongList<T[]>
{
    private const int InARow = 4;
    private const float Gap = 8;

    public ThingList(Func<T, ThingTile> makeTile)
        : base(row => new Grid { Fill = Fill.Width, Columns = InARow, CellSize = new(0, ThingTile.High), Spacing = new(Gap), Children = [.. row.Select(makeTile)] })
    {
        RowHeight = ThingTile.High;
        Spacing = Gap;
    }

    public IReadOnlyList<T> Things
    {
        get => [.. Items.SelectMany(row => row)];
        set => Items = [.. value.Chunk(InARow)];
    }

    /// <summary>Where nothing lies there is room to say so.</summary>
    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(0, ThingTile.High));
}
