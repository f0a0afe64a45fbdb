/*
 * Lays visible children row by row into cells of one size. Measuring and arranging both ask Cell,
 * first with the room offered and then with the laid bounds, so the cell is worked out anew each
 * time.
 */
namespace Mistvale.Engine;

/// <summary>Children in rows of equal cells, filled from the left and the top.</summary>
public class Grid : Node
{
    private int columns = 2;
    private Vector2 cellSize;
    private Vector2 spacing;

    public int Columns
    {
        get => columns;
        set
        {
            columns = Math.Max(1, value);
            LayOutAgain();
        }
    }

    /// <summary>A width of 0 shares the grid's own; a height of 0 takes the highest child's.</summary>
    public Vector2 CellSize
    {
        get => cellSize;
        set
        {
            cellSize = value;
            LayOutAgain();
        }
    }

    public Vector2 Spacing
    {
        get => spacing;
        set
        {
            spacing = value;
            LayOutAgain();
        }
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var cell = Cell(room);
        var count = Children.Count(child => child.Visible);
        // Rounds up: 5 visible children in 2 columns give (5 + 1) / 2 = 3 rows.
        var rows = (count + columns - 1) / columns;
        // Each cell counts one gap with it, so the last gap is taken off.
        return rows == 0 ? Vector2.Zero : new Vector2(columns, rows) * (cell + spacing) - spacing;
    }

    protected override void ArrangeContent()
    {
        var cell = Cell(Bounds.Size);
        var index = 0;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            // Only visible children are counted, so a hidden one leaves no hole.
            child.PlaceIn(new(new Vector2(index % columns, index / columns) * (cell + spacing), cell));
            index++;
        }
    }

    private Vector2 Cell(Vector2 room)
    {
        var cell = cellSize;
        // Width comes first, since heights are measured at it: 100 wide, 2 columns, spacing 4
        // gives 104 / 2 - 4 = 48. Endless room can't be shared out.
        if (cell.X == 0)
            cell.X = float.IsFinite(room.X) ? (room.X + spacing.X) / columns - spacing.X : Largest(room).X;
        if (cell.Y == 0)
            cell.Y = Largest(new(cell.X, room.Y)).Y;
        return cell;
    }

    private Vector2 Largest(Vector2 room)
    {
        var largest = Vector2.Zero;
        foreach (var child in Children)
        {
            // MeasureTight leaves the margin out.
            if (child.Visible)
                largest = Vector2.Max(largest, child.MeasureTight(room) + child.Margin.Size);
        }

        return largest;
    }
}
