/*
 * Shows two pressable lines under the talk: the next hall, and how many halls are beaten in this
 * round. The texts change only in Refresh, which the screen reaches through RoadTalk, whereas a
 * press looks up the next hall at that moment.
 */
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
        Spacing = 5;
        next = Add(new Signpost { Clicked = () => screen.Game.AskToTravel(screen.Game.NextHall) });
        halls = Add(new Signpost { Clicked = () => screen.Hub.Show(new CollectionListLayout(screen.Hub)), Tip = PartyScreenTexts.HallsTip });
    }

    public void Refresh()
    {
        var (game, stop) = (screen.Game, screen.Game.NextHall);
        // NextHall has to be a stop with a hall. If it asks for 12 merit and the party has 9, 3
        // are missing and the text says so; at 0 or below the hall can be asked now.
        var missing = stop.Hall!.Merit - game.Team.Merit;
        // Both texts get the missing merit, and a format without a place for it ignores it.
        next.Text = string.Format(missing > 0 ? PartyScreenTexts.NextHallLater : PartyScreenTexts.NextHall, stop.Name, missing);
        next.Tip = missing > 0 ? PartyScreenTexts.WhereToFight : PartyScreenTexts.NextHallTip;
        halls.Text = string.Format(PartyScreenTexts.Aim, game.Progress.Cycle + 1, game.Progress.ClearedGroups.Count, game.Realm.Catalogues.Route.Halls.Count);
    }

    /// <summary>Words that lead somewhere.</summary>
    private sealed class Signpost : ListRow
    {
        private readonly Label words = new("", TextStyle.Button) { Anchor = Anchor.Centre, MaxLines = 1 };

        public Signpost()
        {
            CanFocus = false;
            (Fill, Size) = (Fill.None, new(330, 31));
            Add(words);
        }

        public string Text
        {
            set => words.Text = value;
        }

        /// <summary>
        /// Gives the row the same words it shows, so the two can't drift apart.
        /// </summary>
        public override string Says => words.Text;
    }
}
