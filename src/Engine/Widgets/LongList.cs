namespace Mistvale.Engine;

/// <summary>
/// A list of any length. It makes a row when its item comes into view and drops it when it leaves,
/// so ten thousand items cost no more than those that are seen.
/// </summary>
public class LongList<T> : ScrollView
{
    private readonly Func<T, Node> makeRow;
    private readonly Dictionary<int, Node> rows = [];
    private readonly Node sheet = new() { Fill = Fill.Width };
    private readonly EmptyNote emptyNote = new() { Anchor = Anchor.Top, Margin = new(24, 40) };
    private IReadOnlyList<T> items = [];

    /// <param name="makeRow">Makes the row of an item, as a rule a <see cref="ListRow"/>.</param>
    public LongList(Func<T, Node> makeRow)
    {
        this.makeRow = makeRow;
        Content = sheet;
        Add(emptyNote);
    }

    public float RowHeight { get; set; } = 68;

    public float Spacing { get; set; } = 6;

    /// <summary>What stands there while the list is empty.</summary>
    public string WhenEmpty
    {
        get => emptyNote.Text;
        set => emptyNote.Text = value;
    }

    /// <summary>The picture above it.</summary>
    public string DrawingWhenEmpty
    {
        set => emptyNote.Drawing = value;
    }

    /// <summary>Setting them, even to the same list, shows them as they are now and keeps the place.</summary>
    public IReadOnlyList<T> Items
    {
        get => items;
        set
        {
            items = value;
            Refresh();
        }
    }

    /// <summary>It ends with a whole row, and scrolls by rows.</summary>
    protected internal override float ViewHeight =>
        Content.Area.Height <= Bounds.Height ? Bounds.Height : Math.Max(RowHeight, (MathF.Floor((Bounds.Height + Spacing) / Pitch) * Pitch) - Spacing);

    protected override float WheelStep => Pitch;

    // The line below the last row belongs to it.
    protected override Box ClipBox => base.ClipBox.Shrink(new(0, 0, 0, -Spacing));

    private float Pitch => RowHeight + Spacing;

    /// <summary>Makes the rows in view anew, after something about their items changed.</summary>
    public void Refresh()
    {
        rows.Clear();
        sheet.Clear();
        sheet.Height = Math.Max(1, items.Count * Pitch - Spacing);
        emptyNote.Visible = items.Count == 0;
        LayOutAgain();
    }

    public void ShowItem(T item)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (Equals(items[i], item))
                Offset = new(0, i * Pitch - (Bounds.Height - RowHeight) / 2);
        }
    }

    protected override void OnFrame(float seconds)
    {
        base.OnFrame(seconds);
        ShowRows();
    }

    protected override void ArrangeContent()
    {
        base.ArrangeContent();
        emptyNote.PlaceIn(Bounds);
        ShowRows();
    }

    private void ShowRows()
    {
        // Also those that it glides to, and one more at either end, so that the keys can walk on.
        var first = Math.Max(0, (int)(Math.Min(Offset.Y, Target.Y) / Pitch) - 1);
        var end = Math.Min(items.Count, (int)((Math.Max(Offset.Y, Target.Y) + Bounds.Height) / Pitch) + 2);
        foreach (var (index, row) in rows)
        {
            if (index >= first && index < end)
                continue;
            row.Remove();
            rows.Remove(index);
        }

        for (var index = first; index < end; index++)
        {
            if (rows.ContainsKey(index))
                continue;
            var row = makeRow(items[index]);
            row.Height = RowHeight;
            row.Position = new(0, index * Pitch);
            row.Order = index;
            rows.Add(index, sheet.Add(row));
        }
    }
}
