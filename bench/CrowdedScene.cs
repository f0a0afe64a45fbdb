/*
 * Gives a frame benchmark something heavy to draw. The constructor fills the scene with one big
 * picture, while MakePanel builds the panel apart from it, so the caller has to set the scene and
 * show the panel itself. The list holds plain numbers and turns them into rows through MakeRow.
 */
namespace Mistvale.Bench;

/// <summary>A large picture, and above it a panel with a list of ten thousand people.</summary>
internal sealed class CrowdedScene : Node
{
    private static readonly string[] Names = ["Vey Rowan", "Nobody Badger", "Mellum Thimble", "Hubbo Kettle", "Tiskin Frost"];

    public CrowdedScene()
    {
        Fill = Fill.Both;
        Add(new Picture("title/valley") { Anchor = Anchor.Centre, Size = new(1720, 720) });
    }

    public static Panel MakePanel()
    {
        var panel = new Panel { Title = "Companions", Seal = "menu.companions", Size = new(562, 570), Anchor = Anchor.Right, Margin = new(0, 0, 18, 0) };
        panel.Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 10,
            Children = [new Tabs(null, "All 18", "Party 5", "Resting 3", "Hall 10"), new LongList<int>(MakeRow) { Items = [.. Enumerable.Range(0, 10_000)] }],
        });
        panel.Footer.Add(new Button("Change gear"), new Button("Heal all"), new Button("Train together") { IsMain = true });
        return panel;
    }

    /// <summary>
    /// A row follows from its index alone, so runs can be compared. Index 25 gives portrait
    /// cast-02, the first name and 387 of 570; the amount runs from 412 down to 113 and then starts
    /// again.
    /// </summary>
    private static ListRow MakeRow(int index) => new()
    {
        Children =
        [
            new Portrait($"cast-{index % 24 + 1:00}") { Position = new(8, 5) },
            new Label(Names[index % Names.Length], TextStyle.Name) { Position = new(82, 5), Width = 170, MaxLines = 1 },
            new Label("Sabre · Quiet Ledger", TextStyle.Second) { Position = new(82, 34), Width = 170, MaxLines = 1 },
            new Label($"{412 - index % 300} / 570", TextStyle.SmallAmount) { Anchor = Anchor.TopRight, Position = new(-104, 12) },
            new ProgressBar((412 - index % 300) / 570f) { Anchor = Anchor.TopRight, Position = new(-104, 38) },
            new Label("In party", TextStyle.Note) { Anchor = Anchor.Right, Position = new(-14, 0) },
        ],
    };
}
