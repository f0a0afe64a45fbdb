using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What the walking is for: the hall to ask next, and how many of the twelve are beaten. Both can be pressed.</summary>
public sealed class RoadAims : Column
{
    private readonly PartyScreen screen;
    private readonly Signpost next;
    private readonly Signpost halls;

    public RoadAims(PartyScreen screen)
    {
        this.screen = screen;
        Align = Align.Centre;
        next = Add(new Signpost { Clicked = () => screen.Game.AskToTravel(screen.Game.NextHall) });
        halls = Add(new Signpost { Clicked = () => screen.Hub.Show(new CollectionListLayout(screen.Hub)), Tip = PartyScreenTexts.HallsTip });
    }

    public void Refresh()
    {
        var (game, stop) = (screen.Game, screen.Game.NextHall);
        var missing = stop.Hall!.Merit - game.Team.Merit;
        next.Text = string.Format(missing > 0 ? PartyScreenTexts.NextHallLater : PartyScreenTexts.NextHall, stop.Name, missing);
        next.Tip = missing > 0 ? PartyScreenTexts.WhereToFight : PartyScreenTexts.NextHallTip;
        halls.Text = string.Format(PartyScreenTexts.Aim, game.Progress.Cycle + 1, game.Progress.ClearedGroups.Count, game.Realm.Catalogues.Route.Halls.Count);
    }

    /// <summary>Words that lead somewhere.</summary>
    private sealed class Signpost : Pressable
    {
        private readonly Label words = new("", TextStyle.Name) { IsUnderlined = true };

        public Signpost()
        {
            CanFocus = false;
            Height = 28;
            Add(words);
        }

        public string Text
        {
            set => words.Text = value;
        }

        public override string Says => words.Text;

        protected override void OnFrame(float seconds) => words.Colour = IsHovered ? Palette.Red : Palette.Ink;
    }
}
