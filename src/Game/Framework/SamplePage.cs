/*
 * Builds a mock screen from fixed texts and made-up figures, with no playthrough behind it. Its
 * buttons open two panels, which are built afresh on each click and shown on the host's stage, so
 * a choice made in the companions' list is gone when that panel is opened again. The host is real,
 * however: quitting, the sound volume and the full-screen switch act on the running game.
 */
namespace Mistvale.Screens;

/// <summary>Every control on one page, until the title takes its place.</summary>
public sealed class SamplePage : Node
{
    /// <summary>
    /// Fewer names than rows: the list goes round them by remainder, so row 5 is Vey Rowan again.
    /// </summary>
    private static readonly string[] Names = ["Vey Rowan", "Nobody Badger", "Mellum Thimble", "Hubbo Kettle", "Tiskin Frost"];

    private readonly GameHost host;

    public SamplePage(GameHost host)
    {
        this.host = host;
        Fill = Fill.Both;
        Add(
            new Picture("title/valley") { Anchor = Anchor.Centre, Size = new(1720, 720) },
            new NinePatch(Kit.Strip)
            {
                Position = new(24, 18),
                Children = [new Row { Spacing = 26, Padding = new(16, 6), Height = 40, Children = [Stock("silver", "12,480"), Stock("grain", "3,206"), Stock("iron", "845"), Stock("herbs", "312"), Stock("jade", "60")] }],
            },
            new Row
            {
                Anchor = Anchor.Bottom,
                Margin = 30,
                Spacing = 12,
                Children =
                [
                    new Button("Companions", ShowCompanions) { Icon = "icons/menu.companions" },
                    new Button("Settings", ShowSettings),
                    new Button("Quit", host.Quit) { IsMain = true },
                ],
            });
    }

    /// <summary>
    /// The good is the tail of a picture's id, so "grain" needs a picture "icons/resource.grain".
    /// The amount is shown as given, separators included.
    /// </summary>
    private static Row Stock(string good, string amount) => new()
    {
        Spacing = 8,
        Children = [new Picture("icons/resource." + good) { Size = new(28) }, new Label(amount, TextStyle.Amount)],
    };

    private void ShowCompanions()
    {
        var panel = new Panel { Title = "Companions", Seal = "menu.companions", Size = new(562, 570), Anchor = Anchor.Right, Margin = new(0, 0, 18, 0) };
        // Shared by all rows through their closures: a click writes it, and each row compares its
        // own index with it when it is made.
        var chosen = 1;
        // Declared ahead of its value because the click handler inside the row factory refers to
        // the list itself. The handler needs it only once somebody clicks, and by then it is
        // assigned.
        LongList<int> list = null!;
        list = new LongList<int>(index => new ListRow
        {
            IsChosen = index == chosen,
            Clicked = () =>
            {
                chosen = index;
                // IsChosen is worked out when a row is made, so a new choice shows only after the
                // rows are made again.
                list.Refresh();
            },
            Children =
            [
                new Portrait($"cast-{index % 24 + 1:00}") { Size = new(58), Position = new(8, 5), Frame = Palette.Blue },
                new Label(Names[index % Names.Length], TextStyle.Name) { Position = new(82, 5), Width = 170, MaxLines = 1 },
                new Label("Sabre · Quiet Ledger", TextStyle.Second) { Position = new(82, 34), Width = 170, MaxLines = 1 },
                new Label($"{412 - index % 300} / 570", TextStyle.SmallAmount) { Anchor = Anchor.TopRight, Position = new(-104, 12) },
                new ProgressBar((412 - index % 300) / 570f) { Size = new(120, 10), Anchor = Anchor.TopRight, Position = new(-104, 38) },
                new Label(index % 3 == 2 ? "[red]Wounded[/]" : "In party", TextStyle.Note) { Anchor = Anchor.Right, Position = new(-14, 0) },
            ],
        })
        { Items = [.. Enumerable.Range(0, 10_000)] };
        // Ten thousand rows put the list to the test, whatever the tabs claim. All their figures
        // come from the index: row 24 wears portrait 01 again, health falls from 412 at row 0 to
        // 113 at row 299 and then starts over, and rows 2, 5, 8 and so on are wounded.
        panel.Content.Add(new Column { Fill = Fill.Both, Spacing = 10, Children = [new Tabs(null, "All 18", "Party 5", "Resting 3", "Hall 10") { Chosen = 1 }, list] });
        panel.Footer.Add(
            new Button("Change gear"),
            new Button("Heal all") { WhyNot = "You have no herbs left." },
            new Button("Train together", panel.Close) { IsMain = true, Tip = new("Train together", "Costs a day. Whoever stands beside a better fighter learns [b]twice as fast[/].") });
        host.Stage.Panels.Show(panel);
    }

    private void ShowSettings()
    {
        var panel = new Panel { Title = "Settings", Seal = "menu.settings", Width = 520, DimsBehind = true };
        // Volume and full screen take effect as soon as their control reports a change. Done
        // merely closes the panel, so there is nothing to apply at the end and no way to take a
        // change back but by the control itself.
        panel.Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 12,
            Children =
            [
                new Label("The ferryman will not cross after dusk, for the river took [b]two boats[/] since the plum rain began. He says it is the [red]Unlit[/]. His wife says it is the wine."),
                new Row { Fill = Fill.Width, Spacing = 16, Children = [new Label("Sound") { Width = 110 }, new Slider(.8f, volume => host.Stage.Services.Sounds.Volume = volume) { Fill = Fill.Width }] },
                new Row { Fill = Fill.Width, Spacing = 16, Children = [new Label("Name") { Width = 110 }, new TextBox("Vey Rowan") { Fill = Fill.Width, Limit = 20 }] },
                new Toggle("Full screen", host.IsFullScreen, on => host.IsFullScreen = on),
                new Toggle("Let the mist drift", true),
            ],
        });
        panel.Footer.Add(new Button("Done", panel.Close) { IsMain = true });
        host.Stage.Panels.Show(panel);
    }
}
