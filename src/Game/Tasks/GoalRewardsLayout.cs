/*
 * Shows the goals of one tab at a time as rows with their pay, and below them the easiest place
 * that would count towards an open goal. The tabs, the groups of goals and the notice slots share
 * one numbering from 0, so a tab's index picks both its goals and its news mark. Refresh rebuilds
 * list and landscape from the current life; it runs when the tabs call back and after a reward was
 * collected. A row fixes its words and its button when it is made, so a change shows only once the
 * list is filled anew.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a life can reach, and what it pays. Where the list is short, one sees a place that is still to be had, and would count.</summary>
public sealed class GoalRewardsLayout : BaseLayout
{
    /// <summary>
    /// The list grows with its entries up to this many rows and takes no more height after that.
    /// </summary>
    private const int MostRows = 6;

    /// <summary>
    /// The order is binding: an index here is compared with GoalBoard.GroupOf and added to
    /// NoticeSlot.GoalsFirst. Moving one entry alone would put goals and news marks under the wrong
    /// heading.
    /// </summary>
    private static readonly string[] Groups = [GoalScreenTexts.Ranks, GoalScreenTexts.Places, GoalScreenTexts.Contests];

    private readonly Tabs tabs;
    private readonly LongList<Goal> list;
    private readonly LandView land;
    private readonly Label landName = new("", TextStyle.Name);

    /// <param name="news">What the player has just read about; none: the first that he hasn't looked at.</param>
    public GoalRewardsLayout(MainHub hub, NoticeSlot? news = null)
        : base(hub)
    {
        Format = PanelFormat.Page;
        Title = GoalScreenTexts.Title;
        Seal = "menu.goals";
        tabs = new Tabs(_ => Refresh(), Groups);
        // Tab 0 watches the slot GoalsFirst, tab 1 the one after it, and so on.
        for (var group = 0; group < Groups.Length; group++)
            NewsMark.On(tabs.Children[group], hub, NoticeSlot.GoalsFirst + group);

        list = new(entry => new GoalRow(this, entry)) { Fill = Fill.Width, RowHeight = 73 };
        land = new LandView(hub) { Cut = LandCut.Strip };
        Content.Add(tabs, new Column { Fill = Fill.Both, Margin = new(0, 44, 0, 0), Spacing = 12, Children = [list, landName, land] });
        // With news given, the tab whose slot it is gets chosen: GoalsFirst + 2 opens the
        // contests. Without it, the first tab with unread news wins. Where nothing matches,
        // FirstOrDefault answers 0, the first tab. The tabs call Refresh, which needs list and
        // land, so both are made before this line.
        tabs.Chosen = Enumerable.Range(0, Groups.Length).FirstOrDefault(group => news is null ? hub.NewsOf(NoticeSlot.GoalsFirst + group) > 0 : news == NoticeSlot.GoalsFirst + group);
    }

    /// <summary>
    /// Sorting by a condition puts false before true, hence the negated test for Done. A goal
    /// without a bench rank compares as false and stays among those not outgrown. Equal entries
    /// keep the order they have in Entries.
    /// </summary>
    protected override void Refresh()
    {
        // What waits to be collected comes first, and benches that the hero has outgrown last.
        list.Items = [.. Life.Goals.Entries.Where(entry => GoalBoard.GroupOf(entry.Kind) == tabs.Chosen).OrderBy(entry => entry.State != GoalState.Done).ThenBy(entry => Life.Goals.BenchRankOf(entry) < Life.Hero.Rank)];
        // Each row brings one gap and the last gap is taken off again: three rows of 73 with gaps
        // of 4 would come to 3 * 77 - 4 = 227.
        list.Height = (Math.Min(list.Items.Count, MostRows) * (list.RowHeight + list.Spacing)) - list.Spacing;
        // Levels of the place goals that are open and that nothing refuses; a place counts for
        // such a goal when its size class equals the level.
        var sizes = list.Items.Where(entry => entry is { Kind: GoalKind.Places, State: GoalState.Open } && Life.Goals.RefusalOf(entry) is null).Select(entry => entry.Level).ToList();
        // Of the sites of a wanted size that the player does not own, the one with the lowest
        // required level; null when none is left.
        var next = Life.Map.Places.Where(place => place.Kind == PlaceKind.Site && sizes.Contains(place.SizeClass) && !Life.Territory.IsOwnedByPlayer(place.Id)).MinBy(place => place.RequiredLevel);
        (land.Land, landName.Text) = (next?.Land ?? "", string.Format(GoalScreenTexts.Easiest, next?.Name));
        // The hint would mislead a player who may not hold another place, so it needs both a site
        // and room for it.
        land.Visible = landName.Visible = next is not null && Life.Territory.MayHoldAnother;
    }

    private void Claim(Goal entry)
    {
        // A claim that is turned down changes nothing, so the rows are rebuilt only after one that
        // succeeded; the collected goal then loses its place at the top.
        if (Life.Goals.Claim(entry))
            Refresh();
    }

    /// <summary>
    /// One goal: its title above, and below it the jade, the grade of gear and whatever MakeEnd
    /// finds fitting for its state.
    /// </summary>
    private sealed class GoalRow : ListRow
    {
        private readonly string title;

        public GoalRow(GoalRewardsLayout layout, Goal entry)
        {
            title = layout.Life.Goals.TitleOf(entry);
            Sound = null;
            Add(new Column
            {
                Fill = Fill.Both,
                Padding = new(14, 6, 10, 0),
                Children =
                [
                    new Label(title, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                    new Row
                    {
                        Fill = Fill.Width,
                        Height = 38,
                        Spacing = 6,
                        Align = Align.Centre,
                        Children =
                        [
                            new AmountTag(Stock.Jade, entry.JadeReward) { Width = 108 },
                            new Picture("icons/menu.gear") { Size = new(22), Tint = Palette.SoftInk, Tip = string.Format(GoalScreenTexts.GearTip, GoalBoard.GradeNameOf(entry)) },
                            new Label(string.Format(GoalScreenTexts.Gear, GoalBoard.GradeNameOf(entry).ToLowerInvariant()), TextStyle.Second) { Fill = Fill.Width },
                            MakeEnd(layout, entry),
                        ],
                    },
                ],
            });
        }

        public override string Says => title;

        /// <summary>What is reached can be collected, and what comes next has a way there.</summary>
        private static Node MakeEnd(GoalRewardsLayout layout, Goal entry)
        {
            var goals = layout.Life.Goals;
            // Asked first, so a goal that is reached offers its reward even if it also has a place
            // to go to.
            if (entry.State == GoalState.Done)
                return new Button(GoalScreenTexts.Claim, () => layout.Claim(entry)) { Width = 108, Height = 36, IsMain = true };
            // Only a goal with a place gets the button that leads there; null falls through to a
            // plain note.
            if (goals.PlaceOf(entry) is { } place)
            {
                return new Button(GoalScreenTexts.Way, () => layout.Hub.GoTo(place))
                {
                    Width = 108,
                    Height = 36,
                    Tip = new HoverTip(layout.Life.Map.FindPlace(place)!.Name, GoalScreenTexts.WayTip),
                };
            }

            // Done has been dealt with above, so whatever is not open here is shown as claimed.
            var isOpen = entry.State == GoalState.Open;
            var refusal = goals.RefusalOf(entry);
            // The first case that holds wins: claimed, refused, counted in places, outgrown, open.
            // PlacesFor answers null for goals that don't count places, and the pattern then
            // fails; otherwise 2 held of 3 wanted fills the text. A missing bench rank is never
            // below the hero's rank and ends at Open.
            var note = !isOpen ? GoalScreenTexts.Claimed
                : refusal is not null ? GoalScreenTexts.Closed
                : goals.PlacesFor(entry) is var (held, wanted) ? string.Format(GoalScreenTexts.PlacesHeld, held, wanted)
                : goals.BenchRankOf(entry) < layout.Life.Hero.Rank ? GoalScreenTexts.Outgrown
                : GoalScreenTexts.Open;
            // The tip has an order of its own: a bench rank goes before a refusal, so a closed
            // bench goal names the rank that it belongs to and not the reason for the refusal.
            return new Label(note, TextStyle.Note)
            {
                Colour = Palette.SoftInk,
                Tip = !isOpen ? GoalScreenTexts.ClaimedTip
                    : goals.BenchRankOf(entry) is { } rank ? string.Format(GoalScreenTexts.BenchOfOthers, FactionCatalogue.RankTitle(layout.Life.Hero.Faction, rank))
                    : refusal ?? GoalScreenTexts.NotYet,
            };
        }
    }
}
