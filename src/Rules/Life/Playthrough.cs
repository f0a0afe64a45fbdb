using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>One running life of the world. A new game, a loaded one and a successor's each make a fresh one.</summary>
public sealed partial class Playthrough : Realm
{
    private const int TicksPerTreasureHunt = 15 * GameConstants.TicksPerDay;

    private readonly LifeHost host;
    private PartyJourney? party;
    private bool isMonthTold;

    public Playthrough(LifeHost host, SaveData progress, RandomSource random)
        : base(host.Catalogues, progress, random, host.Prompts)
    {
        this.host = host;
        Log = host.Log;
        RewardOffers = host.RewardOffers;
        Battle = new BattleController(this);
        Battle.Happened += OnBattleEvent;
        Duels = new DuelHall(this, host.Duels, host.Profile);
        Sieges = new SiegeLots(this, host.Ranking);
        host.Clock.GoOnFrom(progress.LastClockTime, progress.LastDate);
        SyncClock();

        foreach (var piece in progress.Gear.Pieces.Where(piece => piece.IsWorn).ToList())
            Hero.Wear(piece);

        Hero.Levelled += levels => Messages.Broadcast(new HeroLevelled(Hero, levels));
        Messages.Subscribe<HeroLevelled>(_ => new Promotion(this).Consider());
        Messages.Subscribe<StockChanged>(_ => new Estate(this).Foresee());
        Messages.Subscribe<StartBattle>(request => Battle.Start(request.Battle));
        Messages.Subscribe<BattleEnded>(_ => OnBattleEnded());
        Messages.Subscribe<VisitorsAtTheDoor>(_ => Visitors.OfferChoice());
    }

    public BattleController Battle { get; }

    /// <summary>Other players' heroes.</summary>
    public DuelHall Duels { get; }

    /// <summary>Whose seat is besieged next.</summary>
    public SiegeLots Sieges { get; }

    /// <summary>The party's journey, from the first time that somebody asks for it.</summary>
    public PartyJourney Party => party ??= new PartyJourney(this, Battle, host.Clock);

    /// <summary>The hero is inside a place, fighting or not.</summary>
    public bool IsInBattle => Battle.Data is not null && !Battle.HasEnded;

    public override int CostOfABlow(Unit stranger, Terrain ground = Terrain.OpenGround, Terrain from = Terrain.OpenGround) =>
        BlowForecast.About(new Stranger(Battle, stranger).CostOfABlow(ground, from));

    /// <summary>What a move would be good for in the hero's own hand; none where nothing that he carries goes with it.</summary>
    public MoveTrial? Try(Skill move) => MoveTrial.Of(Battle, move);

    public override void AdvanceTick()
    {
        if (IsClockHeld)
            return;

        var calendar = Progress.Calendar;
        calendar.Advance();
        Visitors.Tick();
        Events.Tick();
        Territory.Step();
        if (calendar.IsDayOver)
            SaveSoon();

        if (calendar.TicksElapsed % GameConstants.TicksPerMonth == 0)
            EndMonth();
        if (!IsInBattle)
            CatchUp();
        if (calendar.TicksElapsed % TicksPerTreasureHunt == 0)
            Map.SpawnTreasures();
    }

    private void EndMonth()
    {
        Progress.Calendar.IsMonthTurnDue = true;
        isMonthTold = false;
        Territory.EndMonth();
        Events.EndMonth();
        if (Progress.Calendar.TicksElapsed <= FactionRanking.LastReward && !IsHeroOutsider)
            Progress.Notices[NoticeSlot.RankingReward] = true;
    }

    /// <summary>What waits while the hero is inside a place: growth, and the talents of a new month.</summary>
    private void CatchUp()
    {
        Territory.Grow();
        TellMonth();
    }

    /// <summary>A month's talents are offered until somebody has looked at them, also over a night.</summary>
    private void TellMonth()
    {
        if (!Progress.Calendar.IsMonthTurnDue || isMonthTold)
            return;

        isMonthTold = true;
        Messages.Broadcast(new MonthTurned());
    }

    private void OnBattleEnded()
    {
        CatchUp();
        SaveSoon();
        if (Map.Traveller.Node is RoadPoint)
            Map.Traveller.Resume();
        if (Battle.Data.Kind != BattleKind.Guided)
            return;

        if (Progress.Milestones.OpeningStoryPending)
            ComeHome();
        else if (Progress.CurrentPlace == Hero.Faction)
            Messages.Broadcast(new EnterPlace(Hero.Faction!));
    }
}
