/*
 * Offers a choice of timed trips, or shows the time left while one is under way. Refresh first
 * collects what is due, then switches between the two views and rebuilds the rows; choosing a row
 * or turning the toggle runs it again. OnFrame keeps the countdown going and calls Refresh once
 * the trip is over. The chosen index and the toggle are shared by the rows and the start button.
 */
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Sends the party away for hours of real time. It comes back with something, whether anybody watched or not.</summary>
public sealed class TimedTravelLayout : RoadNote
{
    private readonly Column trips = new() { Fill = Fill.Width, Spacing = 5 };
    private readonly Label left = new("", TextStyle.PanelTitle) { Fill = Fill.Width, Align = Align.Centre, Margin = new(0, 0, 0, 24) };
    private readonly Label note = new(PartyScreenTexts.OnTheWay) { Fill = Fill.Width, Align = Align.Centre, Margin = new(0, 24, 0, 0) };
    private readonly Label gains = new(PartyScreenTexts.TripBrings, TextStyle.Note) { Fill = Fill.Width };
    private readonly Toggle doubled;
    private readonly Button start;
    /// <summary>
    /// An index into TimedTravel.Durations, first taken from the saved progress.
    /// </summary>
    private int chosen;

    public TimedTravelLayout(MainHub hub)
        : base(hub)
    {
        Title = PartyScreenTexts.Trip;
        Seal = "menu.travel";
        chosen = Life.Party.Progress.Trip;
        doubled = new Toggle("", Life.Party.Progress.IsTripDoubled, _ => Refresh());
        start = new Button(PartyScreenTexts.SetOut, () =>
        {
            Close();
            Trip.Start(chosen, doubled.IsOn);
        })
        { IsMain = true, IsDeliberate = true };
        Content.Add(new Column { Fill = Fill.Width, Spacing = 14, Children = [new LandView(hub, Life.Party.LandHere) { Height = 104 }, gains, trips, doubled, note, left] });
        Footer.Add(start);
    }

    private TimedTravel Trip => Life.Party.Trip;

    protected override void Refresh()
    {
        // Collecting comes before the question whether the party is away, so that a finished trip
        // is settled before the view is chosen.
        Trip.Collect();
        var isAway = Trip.IsUnderWay;
        left.Visible = note.Visible = isAway;
        trips.Visible = gains.Visible = doubled.Visible = start.Visible = !isAway;
        // Without tickets the toggle falls back to off; with tickets it keeps its state. This has
        // to be settled before the rows are made, because each row reads it for its yield.
        doubled.IsOn &= Trip.Tickets > 0;
        doubled.Text = string.Format(PartyScreenTexts.TakeMule, Trip.Tickets);
        doubled.WhyNot = Trip.Tickets > 0 ? null : PartyScreenTexts.NoMule;
        trips.Clear();
        for (var i = 0; i < TimedTravel.Durations.Count; i++)
            trips.Add(new TripRow(this, i));
    }

    protected override void OnFrame(float seconds)
    {
        // Being over is asked first, so a finished trip leads to collecting and not to another
        // countdown text.
        if (Trip.IsOver)
            Refresh();
        else if (Trip.IsUnderWay)
            left.Text = TravelTimerLayout.Words(Trip.TimeLeft);
    }

    private sealed class TripRow : ListRow
    {
        private readonly string name;

        public TripRow(TimedTravelLayout layout, int trip)
        {
            var time = TimeSpan.FromSeconds(TimedTravel.Durations[trip]);
            // Durations are in seconds: 1800 gives 30 minutes, 3600 gives the text for one hour,
            // and 14400 gives 4 hours.
            name = time.TotalHours < 1 ? string.Format(PartyScreenTexts.Minutes, time.Minutes)
                : time.TotalHours < 2 ? PartyScreenTexts.OneHour
                : string.Format(PartyScreenTexts.HoursLong, time.Hours);
            Height = 42;
            IsChosen = layout.chosen == trip;
            Clicked = () =>
            {
                layout.chosen = trip;
                // Rows fix their mark and amounts when they are made, so a new choice shows only
                // after they are rebuilt.
                layout.Refresh();
            };
            var gain = layout.Trip.YieldOf(trip, layout.doubled.IsOn);
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(18, 0),
                Spacing = 10,
                Children =
                [
                    new Label(name, TextStyle.Name) { Fill = Fill.Width },
                    Gain("purse.coppers", gain.Coppers),
                    Gain("purse.provisions", gain.Provisions),
                    Gain("purse.lessons", gain.Lessons),
                ],
            });
        }

        public override string Says => name;

        private static AmountTag Gain(string id, int amount) => new("icons/" + id, $"{amount:N0}", Core.Words.Name(id)) { Width = 92 };
    }
}
