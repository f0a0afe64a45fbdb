using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Sends the party away for hours of real time. It goes on while nobody plays.</summary>
public sealed class TimedTravel(PartyJourney game)
{
    /// <summary>The longer the trip, the less an hour of it brings.</summary>
    private static readonly (int Seconds, float Rate)[] Trips =
        [(1800, 0.3f), (3600, 0.28f), (7200, 0.24f), (14400, 0.2f), (21600, 0.16f), (43200, 0.1f)];

    /// <summary>Seconds that each trip takes.</summary>
    public static IReadOnlyList<int> Durations { get; } = [.. Trips.Select(trip => trip.Seconds)];

    public bool IsUnderWay => game.Progress.TripEnd > 0 && !IsOver;

    /// <summary>The party is back and has something to show.</summary>
    public bool IsOver => game.Progress.TripEnd > 0 && game.Now >= game.Progress.TripEnd;

    public TimeSpan TimeLeft => TimeSpan.FromSeconds(Math.Max(0, game.Progress.TripEnd - game.Now));

    public int Tickets => game.Progress.Tickets;

    /// <summary>What a trip brings: coppers, provisions and lessons.</summary>
    public (int Coppers, int Provisions, int Lessons) YieldOf(int trip, bool doubled)
    {
        var times = (doubled ? 2 : 1) * ((game.Progress.Cycle * 0.1f) + 1);
        var worth = Trips[trip].Rate * Trips[trip].Seconds;
        return ((int)(times * worth), (int)(times * (worth * 0.125f)), (int)(times * (worth / 3)) + (int)(times * (worth * 0.25f)));
    }

    /// <summary>Off they go. A ticket doubles what they bring, if there is one.</summary>
    public void Start(int trip, bool doubled = false)
    {
        var progress = game.Progress;
        if (game.Realm.Refuses(game.Fight is not null ? JourneyTexts.FightFirst : progress.TripEnd > 0 ? JourneyTexts.TripUnderWay : null))
            return;

        progress.IsTripDoubled = doubled && progress.Tickets > 0;
        if (progress.IsTripDoubled)
            progress.AddTickets(-1);

        progress.Trip = Math.Clamp(trip, 0, Trips.Length - 1);
        progress.TripEnd = game.Now + Trips[progress.Trip].Seconds;

        game.Keep();
        game.Realm.Prompts.Tip(JourneyTexts.TripBegins);
    }

    /// <summary>Unpacks, once the party is back.</summary>
    public bool Collect()
    {
        if (!IsOver)
            return false;

        var (progress, team) = (game.Progress, game.Team);
        var gain = YieldOf(Math.Clamp(progress.Trip, 0, Trips.Length - 1), progress.IsTripDoubled);
        progress.TripEnd = 0;
        progress.IsTripDoubled &= progress.Tickets > 0;
        team.AddMoney(gain.Coppers);
        team.AddProvisions(gain.Provisions);
        team.AddTrainingPoints(gain.Lessons);
        game.Realm.SaveSoon();
        game.Realm.Prompts.Tip(string.Format(JourneyTexts.TripOver, gain.Coppers, gain.Provisions, gain.Lessons));
        return true;
    }
}
