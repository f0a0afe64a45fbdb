using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>
/// What the rules of one running life share. A playthrough is a realm that also moves the clock,
/// saves, and fights; tests make a realm by itself.
/// </summary>
public partial class Realm
{
    private const int TicksPerPeriod = 36;
    private const int WisdomPerVigour = 5000;

    private readonly PatientPrompts prompts;

    public Realm(Catalogues catalogues, SaveData progress, RandomSource random, IPrompts prompts)
    {
        Catalogues = catalogues;
        Progress = progress;
        Random = random;
        this.prompts = new PatientPrompts(prompts);
        Wording = new Wording(RandomSource.From(progress.Seed, progress.Calendar.TicksTotal));
        Units = catalogues.UnitsFor(progress.Lineage.Terms);
        Factions = new FactionRegistry(this);
        Events = new EventBook(this);
        Goals = new GoalBoard(this);
        Visitors = new Visitors(this);
        Territory = new Territory(this);
        Map = new WorldMap(this);
        progress.Party.Changed += Messages.Broadcast;
        progress.Stocks.Changed += () => Messages.Broadcast(new StockChanged());
        progress.Hero.Inventory.Received += NoteArrival;
    }

    public Catalogues Catalogues { get; }

    public SaveData Progress { get; }

    /// <summary>Draws that nobody has to be able to repeat. Part of the save.</summary>
    public RandomSource Random { get; }

    /// <summary>How the things are said that are said often, and who asks for what. It isn't saved: a loaded life begins it anew.</summary>
    public Wording Wording { get; internal set; }

    public IPrompts Prompts => prompts;

    public IRewardOffers RewardOffers { get; init; } = new LocalRewardOffers();

    public ILog Log { get; init; } = new NoLog();

    public MessageBus Messages { get; } = new();

    public DialogueQueue Dialogue { get; } = new();

    /// <summary>Makes people as they grow in this life.</summary>
    public UnitCatalogue Units { get; }

    public FactionRegistry Factions { get; }

    public EventBook Events { get; }

    public GoalBoard Goals { get; }

    public Visitors Visitors { get; }

    public Territory Territory { get; }

    public WorldMap Map { get; }

    public Unit Hero => Progress.Hero;

    public bool IsHeroOutcast => Hero.Faction == FactionIds.Outcasts;

    public bool IsHeroFounder => Hero.Faction == FactionIds.Founded;

    /// <summary>One of the Unlit, or the founder of a hall: none of the seven ranks him, pays him merit or carries him home.</summary>
    public bool IsHeroOutsider => IsHeroOutcast || IsHeroFounder;

    /// <summary>All the halls have promised him oil. Whoever has turned to the Unlit since is nobody again.</summary>
    public bool IsHeroKeeper => Progress.Milestones.Victory && !IsHeroOutcast;

    /// <summary>Nobody of his faction ranks above the hero.</summary>
    public bool IsHeroLeader => Hero.Rank >= GameConstants.TopRank;

    /// <summary>The place that the hero is in; none while he is on the map.</summary>
    public IPlaceScene? Scene { get; set; }

    /// <summary>The valley waits while somebody tells of other days.</summary>
    public bool IsTimeStopped { get; set; }

    /// <summary>The calendar stands: for that long, and during fights that take no hour.</summary>
    public bool IsClockHeld => IsTimeStopped || Scene is { HoldsClock: true };

    /// <summary>Somebody wants the game saved; it happens once, at the next frame.</summary>
    public bool IsSaveWanted { get; protected set; }

    public void SaveSoon() => IsSaveWanted = true;

    /// <summary>Something begins that counts only as a whole: until it is over, what is saved is this moment.</summary>
    public virtual void KeepMoment()
    {
    }

    /// <summary>Something is about to be paid for a fight that follows. Whoever goes back to before the fight has it again.</summary>
    public virtual void KeepBeforePrice()
    {
    }

    /// <summary>It is over, and saved with all that it brought.</summary>
    public virtual void LetMomentGo() => SaveSoon();

    /// <summary>There is a moment before the last defeat that can be gone back to.</summary>
    public virtual bool CanTakeBackDefeat => false;

    /// <summary>The one way for news: they wait for the end of a fight or a talk, and their badges until they were seen.</summary>
    public void Tell(News news)
    {
        if (news.Badge is { } slot)
            Progress.Notices[slot] = true;
        if (news.Place is { } place)
            Territory.StateOf(place).HasNews = true;

        Progress.Untold.Add(news);
    }

    /// <summary>What has not been read of this is no longer so.</summary>
    public void Untell(string subject) => Progress.Untold.RemoveAll(news => news.Subject == subject);

    /// <summary>Queues a talk of the hero with somebody, who is the "unit" of the script.</summary>
    public void Talk(string script, Unit? other = null, Action? dismissed = null) =>
        Dialogue.AddTalk(script, new Cast { { "hero", Hero.Id }, { "unit", other?.Id } }, dismissed);

    /// <summary>Tells the player why something can't be; answers no where nothing speaks against it.</summary>
    public bool Refuses(string? why)
    {
        if (why is not null)
            Prompts.Tip(why);

        return why is not null;
    }

    /// <summary>Does everything that something brings, and answers what there is to tell about it afterwards.</summary>
    public IReadOnlyList<PatientNotice> Settle(Action settle)
    {
        using var silence = Dialogue.Hush();
        return prompts.Keep(settle);
    }

    /// <summary>The hero learns from what was done. At the last level a tenth of it becomes wisdom.</summary>
    public void GrantExperience(int amount)
    {
        if (Hero.Level < GameConstants.MaxLevel)
            Hero.AddExp(amount);
        else
            Progress.Lineage.Wisdom = Math.Min(Progress.Lineage.Wisdom + (amount / 10), WisdomPerVigour * Hero.Vigour);
    }

    /// <summary>The hero learns a skill. What isn't carried at once would go unnoticed, so a badge says that it came.</summary>
    public void Teach(Skill skill)
    {
        var isNew = false;
        Hero.Gain(() => isNew = Hero.LearnSkill(skill));
        if (isNew && !Hero.Carries(skill))
            Progress.Notices[Notices.SlotOf(skill.Category)] = true;

        Messages.Broadcast(new HeroValuesChanged());
    }

    /// <summary>What a plain blow of somebody would take from the hero on such ground, struck from such ground; 0 where nobody can say.</summary>
    public virtual int CostOfABlow(Unit stranger, Terrain ground = Terrain.OpenGround, Terrain from = Terrain.OpenGround) => 0;

    /// <summary>Lets an hour pass.</summary>
    public virtual void AdvanceTick()
    {
        if (!IsClockHeld)
            Progress.Calendar.Advance();
    }

    /// <summary>The same draws for three days.</summary>
    public RandomSource PeriodRandom(int salt) =>
        new((Progress.Calendar.TicksElapsed / TicksPerPeriod) + (salt * 10) + Progress.Seed);

    /// <summary>The same draws for one hero's life.</summary>
    public RandomSource LifeRandom(int salt) =>
        new(Progress.Seed + (salt * 50) + (Progress.Lineage.RunCount * 20) + 50);

    /// <summary>The same draws at one place, as long as the salt is the same.</summary>
    public RandomSource PlaceRandom(string place, int salt)
    {
        var point = Catalogues.Places.Find(Factions.FindFaction(place)?.HomePlace ?? place)?.Point ?? default;
        return new RandomSource(Progress.Seed + (10 * salt) + point.X + point.Y);
    }

    public RandomSource ShopRandom() => new(Progress.ShopSeed);
}
