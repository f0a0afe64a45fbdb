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
    private readonly NextHall next;

    public StopView(PartyScreen screen)
    {
        this.screen = screen;
        Anchor = Anchor.Top;
        Margin = new(0, 130, 0, 0);
        Spacing = 4;
        Align = Align.Centre;
        aim = new Aim(screen);
        next = new NextHall(screen);
        Add(new NinePatch(Kit.Plate) { Children = [new Row { Spacing = 12, Padding = new(16, 3), Align = Align.Centre, Children = [name, kind] }] }, shops, party, new Row { Spacing = 22, Height = 28, Children = [aim, next] });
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
        foreach (var (i, unit) in screen.Game.Team.Fielded.Index())
            party.Add(new PartyFigure(screen.Hub, unit, looksLeft: i > 1));

        aim.Refresh();
        next.Refresh();
    }

    /// <summary>Words that can be pressed.</summary>
    private abstract class Signpost : Pressable
    {
        protected Signpost()
        {
            CanFocus = false;
            Height = 28;
            Add(Words);
        }

        public override string Says => Words.Text;

        protected Label Words { get; } = new("", TextStyle.Name) { IsUnderlined = true };

        protected override void OnFrame(float seconds) => Words.Colour = IsHovered ? Palette.Red : Palette.Ink;
    }

    /// <summary>Twelve halls, and how far one is. A press tells which.</summary>
    private sealed class Aim : Signpost
    {
        private readonly PartyScreen screen;

        public Aim(PartyScreen screen)
        {
            this.screen = screen;
            Tip = PartyScreenTexts.HallsTip;
            Clicked = () => screen.Hub.Show(new CollectionListLayout(screen.Hub));
        }

        public void Refresh()
        {
            var party = screen.Game.Progress;
            Words.Text = string.Format(PartyScreenTexts.Aim, party.Cycle + 1, party.ClearedGroups.Count, screen.Game.Realm.Catalogues.Route.Halls.Count);
        }
    }

    /// <summary>Whom to ask next, or how many wins one is short of. A press leads there.</summary>
    private sealed class NextHall : Signpost
    {
        private readonly PartyScreen screen;

        public NextHall(PartyScreen screen)
        {
            this.screen = screen;
            Clicked = () => screen.Game.AskToTravel(screen.Game.NextHall);
        }

        public void Refresh()
        {
            var stop = screen.Game.NextHall;
            var missing = stop.Hall!.Merit - screen.Game.Team.Merit;
            Words.Text = string.Format(missing > 0 ? PartyScreenTexts.NextHallLater : PartyScreenTexts.NextHall, stop.Name, missing);
            Tip = missing > 0 ? PartyScreenTexts.WhereToFight : PartyScreenTexts.NextHallTip;
        }
    }
}
