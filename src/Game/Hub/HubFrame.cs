namespace Mistvale.Screens;

/// <summary>What lies around the map and the places: hero, stocks and date above, the menu below, and what the valley has to say.</summary>
public sealed class HubFrame : Node
{
    private const float SecondsToMakeWay = .18f;
    private const float EdgeHeight = 110;
    private const float EdgeOfPage = 10;

    private readonly Node head = new() { Fill = Fill.Both };
    private readonly Node foot = new() { Fill = Fill.Both };
    private readonly Node slips = new() { Fill = Fill.Both };
    private readonly Node notes = new() { Fill = Fill.Both };

    public HubFrame(MainHub hub)
    {
        Fill = Fill.Both;
        Menu = new HubMenu(hub);
        Tray = new SlipTray(hub);
        head.Add(new HeroPlate(hub), new StockStrip(hub), new DateStrip(hub));
        foot.Add(Menu);
        Bars.Add(head, foot);
        notes.Add(Banner, Tray);
        slips.Add(notes);
        Add(Bars, slips);
    }

    /// <summary>Hero, stocks, date and menu: always there, but for a fight.</summary>
    public Node Bars { get; } = new() { Fill = Fill.Both };

    public HubMenu Menu { get; }

    /// <summary>A line about what draws near, under the upper edge.</summary>
    public HubBanner Banner { get; } = new();

    /// <summary>News, and what newcomers are told.</summary>
    public SlipTray Tray { get; }

    /// <summary>
    /// How much of bars, signs and names is to be seen: all of it at 1, and nothing while a talk or a large panel has
    /// the screen to itself.
    /// </summary>
    public float Shown { get; private set; } = 1;

    public void ShowAll(bool shown) => Bars.Visible = slips.Visible = shown;

    /// <summary>Slides out while somebody wants the whole screen, and in again. Called at every frame, for what is not seen has no frames.</summary>
    public void MakeWay(float seconds)
    {
        var wanted = Stage.Panels.Leading is { Format: PanelFormat.Spread } ? 0 : 1;
        Shown += Math.Clamp(wanted - Shown, -seconds / SecondsToMakeWay, seconds / SecondsToMakeWay);
        head.Position = new(0, (Shown - 1) * EdgeHeight);
        foot.Position = new(0, (1 - Shown) * EdgeHeight);
        slips.Opacity = Shown;

        // A note would cut through the line, and a page at the right would lie across all of them.
        Banner.Opacity = Stage.Panels.Top is { Format: PanelFormat.Note } ? 0 : 1;
        notes.Visible = Stage.Panels.Leading is not { Format: PanelFormat.Page };
    }

    /// <summary>The page at the right of the map leaves the whole of it in sight.</summary>
    public bool IsBesidePage(Node node) =>
        Stage.Panels.Leading is not { Format: PanelFormat.Page } page || !OnStage(node).Touches(OnStage(page).Shrink(-EdgeOfPage));

    /// <summary>Hero, stocks or date lie on it, and no more than its edge would look out.</summary>
    public bool IsUnderBar(Node node)
    {
        var middle = OnStage(node).Centre;
        for (var bar = 0; bar < head.Children.Count; bar++)
        {
            if (OnStage(head.Children[bar]).Shrink(new(0, -EdgeHeight, 0, 0)).Contains(middle))
                return true;
        }

        return false;
    }

    private static Box OnStage(Node node) => new(node.ToStage(Vector2.Zero), node.Bounds.Size);
}
