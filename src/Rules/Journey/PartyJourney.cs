using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>
/// The party's journey: a game of its own, told by the fire. Three people walk the ring road with one purse.
/// While it is told the valley's calendar stands still. This file holds who travels and where; its neighbours
/// tell how the party fights, and what it pays and is given.
/// </summary>
public sealed partial class PartyJourney
{
    /// <summary>So many wins one would rather earn first than meet much stronger people.</summary>
    private const int WorthWaiting = 3;

    private readonly ServerClock clock;
    private readonly CoinTicker coins;
    private bool isUnderWay;

    public PartyJourney(Realm realm, BattleController battle, ServerClock clock)
    {
        Realm = realm;
        this.battle = battle;
        this.clock = clock;
        coins = new CoinTicker(this);
        Offers = new OfferListBuilder(realm);
        Trip = new TimedTravel(this);
        Rewards = new RoadRewards(this);
        Progress.Team ??= FirstTeam();
        Team.PlaceIndex = FindStop(Team.PlaceName)?.Index ?? 0;
        Team.PlaceName = Stops[Team.PlaceIndex].Id;
        Journey = new Journey(this);
        Journey.Here.Greet();
    }

    public Realm Realm { get; }

    public PartyProgress Progress => Realm.Progress.Party;

    /// <summary>Who travels, with purse and bags.</summary>
    public Team Team => Progress.Team!;

    /// <summary>The ring road, in its order.</summary>
    public IReadOnlyList<RouteStop> Stops => Realm.Catalogues.Route.Stops;

    public RouteStop Stop => Stops[Team.PlaceIndex];

    public Journey Journey { get; private set; }

    /// <summary>What is said on the road. The valley has its own.</summary>
    public DialogueQueue Dialogue { get; } = new();

    /// <summary>Lays out what the sellers on the road have.</summary>
    public OfferListBuilder Offers { get; }

    /// <summary>Long trips in real time.</summary>
    public TimedTravel Trip { get; }

    /// <summary>Something small every ten minutes.</summary>
    public RoadRewards Rewards { get; }

    /// <summary>Real time, in seconds.</summary>
    public long Now => clock.Now;

    public DateOnly Today => clock.Today;

    /// <summary>Why the journey can't go on just now; none when it can.</summary>
    public string? WhyNotStep => Fight is not null ? JourneyTexts.FightFirst : Dialogue.IsEmpty ? null : JourneyTexts.AnswerFirst;

    /// <summary>Begins to tell; the conversation goes on where it was.</summary>
    public void Open()
    {
        Progress.IsBeingTold = Realm.IsTimeStopped = true;
        Journey.SetOut();
        Dialogue.Show();
        new HallPrizes(this).Offer();
    }

    /// <summary>Back to the valley, which takes no notice of what is still being said here.</summary>
    public void Close()
    {
        EndStep();
        Progress.IsBeingTold = Realm.IsTimeStopped = false;
        Realm.SaveSoon();
    }

    /// <summary>Once a frame while the journey is told.</summary>
    public void Update(double seconds)
    {
        coins.Tick(seconds);
        if (WhyNotStep is null)
            EndStep();
    }

    public RouteStop? FindStop(string? id) => Stops.FirstOrDefault(stop => stop.Id == id);

    /// <summary>Whom to challenge next: of the halls that would open, now or after a few fights, the gentlest; else the one that opens first.</summary>
    public RouteStop NextHall => Stops
        .Where(stop => stop.Hall is not null && !Progress.ClearedGroups.Contains(stop.Id))
        .OrderBy(stop => Math.Max(WorthWaiting, stop.Hall!.Merit - Team.Merit))
        .ThenBy(stop => stop.Hall!.Tier)
        .First();

    /// <summary>Its hall is beaten on this round; when the round ends, all of them are for as long as that is told.</summary>
    public bool IsBeaten(RouteStop stop) => Progress.ClearedGroups.Contains(stop.Id) || (stop.Hall is not null && Journey.Here.IsEndOfRound);

    /// <summary>How many stops away it is, the shorter way round.</summary>
    public int RingDistance(int index)
    {
        var way = Math.Abs(Team.PlaceIndex - index);
        return Math.Min(way, Stops.Count - way);
    }

    /// <summary>What happens next at the stop.</summary>
    public void Step()
    {
        if (WhyNotStep is null)
        {
            EndStep();
            Journey.Step();
            Realm.SaveSoon();
        }

        Dialogue.Show();
    }

    /// <summary>The party lets itself in for something. Whoever breaks off before it is over finds himself before the choice.</summary>
    internal void BeginStep()
    {
        Realm.KeepMoment();
        isUnderWay = true;
        IsLeftAlone = false;
        Team.StepCount++;
        Progress.Steps++;
    }

    /// <summary>Whatever comes of it from here on is saved as it comes.</summary>
    internal void EndStep()
    {
        if (!isUnderWay)
            return;

        isUnderWay = false;
        Realm.LetMomentGo();
    }

    /// <summary>Whoever closes the game over a talk would have done this for nothing. A fight that was agreed to is not got rid of so.</summary>
    internal void Keep()
    {
        if (Fight is null)
            EndStep();

        Realm.SaveSoon();
    }

    /// <summary>Provisions that the way there takes. The next stop is free: one is there before anybody is hungry.</summary>
    public int TravelCost(RouteStop stop)
    {
        const float BadRoads = 1.5f;
        var way = RingDistance(stop.Index);
        return way < 2 ? 0 : (int)Math.Ceiling(way * (Progress.TravelSurcharge ? BadRoads : 1));
    }

    /// <summary>What is said to whoever would go hungry on the way there; none when there is enough.</summary>
    private string? MissingProvisions(RouteStop stop) =>
        TravelCost(stop) is var cost && Team.Provisions < cost ? string.Format(JourneyTexts.TooHungry, cost, Team.Provisions) : null;

    /// <summary>Asks first. Where the party stands it begins anew at once, but for what it has paid for.</summary>
    public void AskToTravel(RouteStop stop)
    {
        if (Realm.Refuses(Fight is not null ? JourneyTexts.FightFirst : MissingProvisions(stop)))
            return;

        if (stop != Stop)
        {
            var cost = TravelCost(stop);
            var question = string.Format(Progress.TravelSurcharge && cost > 0 ? JourneyTexts.TravelOnBadRoads : JourneyTexts.TravelQuestion, stop.Name, cost);
            Realm.Prompts.Confirm(Progress.HallBout > 0 ? question + "\n" + JourneyTexts.ChallengeWouldEnd : question, () => TravelTo(stop));
        }
        else if (Team.HasJoined && !IsBeaten(stop))
        {
            Realm.Prompts.Tip(JourneyTexts.GuestsDontChallenge);
        }
        else if (!Team.HasJoined && !IsBetweenBouts)
        {
            TravelTo(stop);
        }
    }

    /// <summary>Goes there at once, if there is enough to eat. What was being said is left unsaid.</summary>
    public bool TravelTo(RouteStop stop)
    {
        if (Realm.Refuses(MissingProvisions(stop)))
            return false;

        var cost = TravelCost(stop);
        if (cost > 0)
        {
            Team.AddProvisions(-cost);
            Progress.TravelSurcharge = false;
        }

        EndStep();
        Dialogue.Clear();

        // Whoever doesn't hear the host out still picks from his table.
        new HallPrizes(this).Offer();
        Journey.Arrive(stop);
        Dialogue.Show();
        return true;
    }

    /// <summary>Asks twice, then tells the journey from its beginning.</summary>
    public void AskToRestart() => Realm.Prompts.Confirm(
        JourneyTexts.RestartQuestion,
        () => Realm.Prompts.Confirm(JourneyTexts.RestartWarning, Restart));

    private void Restart()
    {
        Fight = null;
        IsHealingRefused = false;
        EndStep();
        Dialogue.Clear();
        Progress.Reset();
        Progress.Team = FirstTeam();
        Team.PlaceName = Stops[0].Id;
        TellPurse();
        Journey = new Journey(this);
        Journey.Here.Greet();
        Journey.SetOut();
        Realm.Messages.Broadcast(new StopReached(Stop));
        Realm.SaveSoon();
        Dialogue.Show();
    }

    /// <summary>Whoever shows the purse learns what is in the new one.</summary>
    private void TellPurse()
    {
        Team.AddMoney(0);
        Team.AddProvisions(0);
        Team.AddMerit(0);
        Team.AddMorale(0);
    }

    /// <summary>The hero as he was before any hall had heard of him.</summary>
    private Team FirstTeam()
    {
        var team = new Team(Realm.Messages);
        var leader = Recruit(Realm.Hero.TemplateId);
        leader.IsHero = true;
        leader.Faction = null;
        leader.GivenName = Realm.Hero.GivenName;
        leader.Portrait = Realm.Hero.Portrait;
        leader.Gender = Realm.Hero.Gender;
        leader.HealFraction(1);
        team.AddMember(leader);
        return team;
    }
}
