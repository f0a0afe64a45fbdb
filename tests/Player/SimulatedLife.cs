using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Player;

/// <summary>
/// Lives a life without a window: a diligent, slightly dull player who follows the story, helps neighbours, trains,
/// learns, builds, holds places, and hands over when he may. It shows what rules alone don't.
/// </summary>
public sealed partial class SimulatedLife : IDisposable
{
    private const int TicksOfRest = GameConstants.TicksPerDay;
    private readonly Playthrough life;
    private readonly ScriptedPlayer player;
    private readonly FightingSense sense;
    private readonly IDisposable[] subscriptions;

    public SimulatedLife(Playthrough life, ScriptedPlayer player, LifeRecord? record = null)
    {
        this.life = life;
        Record = record ?? new LifeRecord();
        this.player = player;
        sense = new FightingSense(life.Battle);
        player.Decide = Decide;
        subscriptions =
        [
            life.Messages.Subscribe<OpenCommission>(request => job = request.Event),
            life.Messages.Subscribe<OpenVisit>(request => partner = request.Partner),
            life.Messages.Subscribe<OpenGifts>(request => Shower(request.Receiver)),
            life.Messages.Subscribe<MonthTurned>(_ => ChangeTalents()),
            life.Messages.Subscribe<TaskAdded>(_ => Record.TasksTaken++),
            life.Messages.Subscribe<BandJoined>(_ => Record.BandsMet++),
        ];
        life.HandedOver += succession => Succession = succession;
        life.Battle.Happened += Watch;
    }

    public Playthrough Life => life;

    public LifeRecord Record { get; }

    /// <summary>The heir has taken over; this life is done.</summary>
    public SuccessionState? Succession { get; private set; }

    private Unit Hero => life.Hero;

    private Stocks Stocks => life.Progress.Stocks;

    /// <summary>Leaves the hero to whoever plays on.</summary>
    public void Dispose()
    {
        life.Battle.Happened -= Watch;
        foreach (var subscription in subscriptions)
            subscription.Dispose();
    }

    /// <summary>What still stands between him and his heir, as the story would put it.</summary>
    public string WhatHolds => life.MayHandOver ? LifeTexts.NoHeir : $"{life.WhatIsMissing} ({life.Events.StoryEvent?.Id})";

    /// <summary>Goes on until so many ticks of his life have passed, or an heir takes over.</summary>
    public void LiveUntil(int tick)
    {
        while (Succession is null && life.Progress.Calendar.TicksElapsed < tick)
            LiveOn();
    }

    /// <summary>One thing after the other: a talk, a turn in a place, a hop on the road, or the next plan.</summary>
    public void LiveOn()
    {
        player.Listen(life.Dialogue);
        Record.Read.UnionWith(player.Read.Concat(life.Progress.Untold.Select(news => news.Text)));
        player.Read.Clear();
        life.Progress.Untold.Clear();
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

        if (SpendEvening())
            return;

        var target = life.Map.FindPlace(ChooseTarget());
        if (target is null)
            Rest();
        else if (life.Map.Traveller.Node == target)
            Enter();
        else
            life.Map.Traveller.WalkTo(target);

        // Whoever can't get there, or in, thinks of something else tomorrow.
        if (life.Scene is null && life.Map.Traveller.NextHop is null)
        {
            plan = null;
            Rest();
        }
    }

    private void Rest()
    {
        for (var tick = 0; tick < TicksOfRest && life.Scene is null; tick++)
            life.AdvanceTick();

        Hero.HealFraction(0.2f);
    }

    private void Enter()
    {
        plan = null;
        isTired = true;
        Record.PlacesEntered++;
        errands = searches = 0;
        corneredUntil = 0;
        life.Map.EnterCurrentPlace();
        player.Listen(life.Dialogue);
    }
}
