using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>
/// Lives a life without a window: a diligent, slightly dull player who follows the story, helps neighbours, trains,
/// learns, builds, holds places, and hands over when he may. It shows what rules alone don't.
/// </summary>
public sealed partial class SimulatedLife
{
    private const int TicksOfRest = GameConstants.TicksPerDay;

    private readonly Playthrough life;
    private readonly ScriptedPlayer player;

    public SimulatedLife(Playthrough life, ScriptedPlayer player)
    {
        this.life = life;
        this.player = player;
        player.Decide = Decide;
        life.Messages.Subscribe<OpenCommission>(request => job = request.Event);
        life.Messages.Subscribe<OpenVisit>(request => partner = request.Partner);
        life.Messages.Subscribe<TaskAdded>(_ => Record.TasksTaken++);
        life.Messages.Subscribe<BandJoined>(_ => Record.BandsMet++);
        life.Battle.Happened += Watch;
    }

    public LifeRecord Record { get; } = new();

    private Unit Hero => life.Hero;

    private Stocks Stocks => life.Progress.Stocks;

    /// <summary>Goes on until so many ticks of the life have passed.</summary>
    public void LiveUntil(int tick)
    {
        while (life.Progress.Calendar.TicksElapsed < tick)
            LiveOn();
    }

    /// <summary>One thing after the other: a talk, a turn in a place, a hop on the road, or the next plan.</summary>
    public void LiveOn()
    {
        player.Listen(life.Dialogue);
        player.Read.Clear();
        if (job is not null)
            Work();
        else if (partner is not null)
            SpendDays();
        else if (life.Scene is not null)
            StayInPlace();
        else if (life.Map.Traveller.NextHop is not null)
            life.Map.Traveller.Hop();
        else
            SetOut();
    }

    private void SetOut()
    {
        ManageHouse();
        if (isTired || Hero.HpRatio < 0.5f)
        {
            isTired = false;
            Rest();
            return;
        }

        var target = life.Map.FindPlace(ChooseTarget());
        if (target is null)
            Rest();
        else if (life.Map.Traveller.Node == target)
            Enter(target);
        else
            life.Map.Traveller.WalkTo(target);

        // Whoever can't get there, or in, thinks of something else tomorrow.
        if (life.Scene is null && life.Map.Traveller.NextHop is null)
            Rest();
    }

    private void Rest()
    {
        for (var tick = 0; tick < TicksOfRest && life.Scene is null; tick++)
            life.AdvanceTick();

        Hero.HealFraction(0.2f);
    }

    private void Enter(WorldMapPlace place)
    {
        plan = null;
        isTired = true;
        Record.PlacesEntered++;
        errands = 0;
        isCornered = false;
        life.Map.EnterCurrentPlace();
        player.Listen(life.Dialogue);
        if (life.Scene is null)
            Record.Refused(place.Id);
    }

    /// <summary>The story first, then promises, then the own hall, then whatever lies near his strength.</summary>
    private string? ChooseTarget() => plan ??= PlacesToGo().Where(id => life.Map.FindPlace(id) is { } place && MayEnter(place)).FirstOrDefault();

    private IEnumerable<string?> PlacesToGo()
    {
        if (life.Events.StoryEvent is { } story && life.Random.Percent() < 70)
        {
            yield return story.Place ?? life.Random.Pick(PlacesOf(story)) ?? Hero.Faction;
        }

        foreach (var task in life.Events.Active.Where(task => !task.IsStory))
            yield return task.Place ?? life.Random.Pick(PlacesOf(task));

        yield return life.Random.Percent() < 30 ? Hero.Faction : null;
        yield return life.Random.Pick(life.Map.Places.Where(place => place.Kind is PlaceKind.Site or PlaceKind.Town && MayEnter(place)).ToList())?.Id;
    }

    private IReadOnlyList<string> PlacesOf(GameEvent task) => life.Catalogues.Events.Find(task.Id)?.PlaceChoices ?? [];

    private bool MayEnter(WorldMapPlace place) => Hero.Level >= place.RequiredLevel;
}
