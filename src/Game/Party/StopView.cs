/*
 * Fills the middle of the ring with the current stop's name and kind, a button for each shop, the
 * fielded units and a line of progress. The constructor lays out the rows once. Refresh then
 * empties and refills them from the screen's game, and ends with the nested line's own Refresh.
 * The labels start empty, so a new view needs that call before it says anything.
 */
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>In the middle of the ring: where the party is, what is sold there, how its three are, and what all of it is for.</summary>
public sealed class StopView : Column
{
    private readonly PartyScreen screen;
    private readonly Label name = new("", TextStyle.PlaceName) { MaxLines = 1 };
    private readonly Label kind = new("", TextStyle.Note) { Colour = Palette.SoftInk };
    private readonly Row shops = new() { Spacing = 8, Height = 36 };
    private readonly Row party = new() { Spacing = 26 };
    private readonly Aim aim;

    public StopView(PartyScreen screen)
    {
        this.screen = screen;
        Anchor = Anchor.Top;
        Margin = new(0, 130, 0, 0);
        Spacing = 4;
        Align = Align.Centre;
        aim = new Aim(screen);
        Add(new NinePatch(Kit.Plate) { Children = [new Row { Spacing = 12, Padding = new(16, 3), Align = Align.Centre, Children = [name, kind] }] }, shops, party, aim);
    }

    public void Refresh()
    {
        var stop = screen.Game.Stop;
        name.Text = stop.Name;
        kind.Text = StopWords.KindOf(stop);
        // The row outlives each call; without clearing it, a second Refresh would add the same
        // buttons again.
        shops.Clear();
        foreach (var shop in stop.Shops)
            shops.Add(new Button(shop.Name, () => screen.Game.Visit(shop)) { Height = 34, Icon = "icons/menu.shop", Tip = PartyScreenTexts.ShopTip });

        party.Clear();
        // Index counts from 0, so the first two face right and those from the third on look left,
        // towards them.
        foreach (var (i, unit) in screen.Game.Team.Fielded.Index())
            party.Add(new PartyFigure(screen.Hub, unit, looksLeft: i > 1));

        aim.Refresh();
    }

    /// <summary>Twelve halls, and how far one is. A press tells which.</summary>
    private sealed class Aim : Pressable
    {
        private readonly PartyScreen screen;
        private readonly Label words = new("", TextStyle.Name) { IsUnderlined = true };

        public Aim(PartyScreen screen)
        {
            this.screen = screen;
            CanFocus = false;
            Height = 28;
            Tip = PartyScreenTexts.HallsTip;
            Clicked = () => screen.Hub.Show(new CollectionListLayout(screen.Hub));
            Add(words);
        }

        public override string Says => words.Text;

        public void Refresh()
        {
            var party = screen.Game.Progress;
            // Cycle is shown one higher than it is kept: a Cycle of 0 with 3 cleared groups and 12
            // halls fills in 1, 3 and 12.
            words.Text = string.Format(PartyScreenTexts.Aim, party.Cycle + 1, party.ClearedGroups.Count, screen.Game.Realm.Catalogues.Route.Halls.Count);
        }

        protected override void OnFrame(float seconds) => words.Colour = IsHovered ? Palette.Red : Palette.Ink;
    }
}
