/*
 * Shows the current stop in two ways that run at different paces. Refresh rebuilds the name, shops
 * and figures from the game, and has to be called again when the stop or the fielded team changes.
 * OnFrame only moves the whole view and relights the figures, so daylight changes without
 * rebuilding anything.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>In the middle of the ring: where the party is, what is sold there, and its three as they stand there.</summary>
public sealed class StopView : Node
{
    private const float Ground = 358;
    private const float OnPeople = .7f;

    private readonly PartyScreen screen;
    private readonly Label name = new("", TextStyle.PlaceName) { MaxLines = 1 };
    private readonly Label kind = new("", TextStyle.Note) { Colour = Palette.SoftInk };
    private readonly Row shops = new() { Spacing = 8 };
    /// <summary>
    /// Taking the figure's foot off the ground line keeps the feet at 358, however tall the figures
    /// are drawn.
    /// </summary>
    private readonly Row party = new() { Anchor = Anchor.Top, Margin = new(0, Ground - PartyFigure.Foot, 0, 0), Spacing = 34 };

    public StopView(PartyScreen screen)
    {
        this.screen = screen;
        Fill = Fill.Both;
        Add(
            party,
            new Row
            {
                Anchor = Anchor.Top,
                Margin = new(0, 132, 0, 0),
                Spacing = 10,
                Align = Align.Centre,
                Children = [new NinePatch(Kit.Plate) { Children = [new Row { Spacing = 12, Padding = new(16, 3), Align = Align.Centre, Children = [name, kind] }] }, shops],
            });
    }

    public void Refresh()
    {
        var stop = screen.Game.Stop;
        name.Text = stop.Name;
        kind.Text = StopWords.KindOf(stop);
        shops.Clear();
        foreach (var shop in stop.Shops)
            shops.Add(new Button(shop.Name, () => screen.Game.Visit(shop)) { Height = 34, Icon = "icons/menu.shop", Tip = PartyScreenTexts.ShopTip });

        party.Clear();
        // Counting starts at 0, so the first two look one way and the third turns to face them.
        foreach (var (i, unit) in screen.Game.Team.Fielded.Index())
            party.Add(new PartyFigure(screen.Hub, unit, looksLeft: i > 1));
    }

    protected override void OnFrame(float seconds)
    {
        // Needs a parent, whose size decides how far the view is lowered.
        Margin = new(0, RingRoadLayout.Lowered(Parent!.Bounds.Size), 0, 0);
        party.Lighting = screen.Hub.Daylight.Now.InPlaces.Weakened(OnPeople);
    }
}
