using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Keeps what the hero has taken on, leads the story along and pays for what is done.</summary>
public sealed partial class EventBook(Realm realm)
{
    /// <summary>For so long nobody wishes for the same again.</summary>
    private const int TicksOfContent = 15 * GameConstants.TicksPerDay;

    public EventWords Words { get; } = new(realm);

    /// <summary>Tasks in the order in which they were taken on; the step of the story comes last.</summary>
    public IReadOnlyList<GameEvent> Active => Log.Active;

    /// <summary>Jobs by id.</summary>
    public IReadOnlyDictionary<string, GameEvent> Commissions => Log.Commissions;

    /// <summary>The running step of the story.</summary>
    public GameEvent? StoryEvent => Log.Active.Find(task => task.IsStory);

    /// <summary>A newcomer meets the first foes of his life there.</summary>
    public bool IsFirstFightAt(string place) =>
        StoryEvent is { Id: EventIds.ScarecrowThieves } task && task.Place == place && realm.Progress.Lineage.RunCount <= 1;

    /// <summary>He has them behind him, and has not been home since.</summary>
    public bool IsFirstFightWon => StoryEvent is { IsReturnHome: true, After: EventIds.ScarecrowThieves } && realm.Progress.Lineage.RunCount <= 1;

    /// <summary>Who else joins the hero in a fight there: an older hand in his first one, and whoever lost a junior and comes to fetch him.</summary>
    public Unit? GuestAt(string place) =>
        IsFirstFightAt(place) ? realm.Factions.MakeOrdinaryMember(realm.Hero.Faction!)
        : StoryEvent is { Id: EventIds.LostJunior } task && task.Place == place ? realm.FindPerson(task.UnitId)
        : null;

    /// <summary>The hero has promised somebody to take him along, who draws ambushes.</summary>
    public GameEvent? CompanyTask => FindEvent(EventIds.Company);

    /// <summary>He is on the road with the hero, and nowhere else.</summary>
    public bool IsAway(string unit) => CompanyTask?.UnitId == unit;

    /// <summary>A bout that waits at another faction's seat.</summary>
    public GameEvent? UninvitedGuestTask => FindEvent(EventIds.UninvitedGuest);

    /// <summary>
    /// Errands that a marked bystander may ask for. Nobody asks for what was promised to somebody else, and whoever has
    /// just been seen to his door stays in for a while.
    /// </summary>
    public IReadOnlyList<string> RandomEvents =>
        [.. (Log.TakesLongRoad || WasGrantedLately(EventIds.Company) ? Catalogue.Errands : [.. Catalogue.Errands, EventIds.Company]).Where(IsFree)];

    /// <summary>What the story of this life still has in store.</summary>
    internal IEnumerable<string> StoryAhead => Story.Skip(Log.StoryPosition);

    /// <summary>Its steps so far, whether they were told or had lost their sense.</summary>
    internal IEnumerable<string> StoryBehind => Story.Take(Log.StoryPosition);

    private IReadOnlyList<string> Story => Catalogue.Story.For(StorySchedule.AgeOf(realm.Progress.Lineage.RunCount), Log.TakesLongRoad);

    private TaskLog Log => realm.Progress.Tasks;

    private EventCatalogue Catalogue => realm.Catalogues.Events;

    /// <summary>
    /// Makes the event, queues its talk and offers it, or files it at once. Whoever calls shows the dialogue.
    /// None for an id that nobody knows.
    /// </summary>
    public GameEvent? Build(string? id, IEventGiver? giver = null, bool fileDirectly = false)
    {
        if (id is null || Catalogue.Find(id) is not { } kind)
            return null;

        var task = new GameEvent { Id = id, Giver = giver };
        kind.Build(new EventBuild(realm, task, fileDirectly));
        return task;
    }

    /// <summary>Lets somebody say again what was not taken on, or else something new.</summary>
    public GameEvent? Talk(IEventGiver giver, string? id)
    {
        if (giver.OfferedEvent is not { } offered || !IsFree(offered.Id))
            return Build(id, giver);

        OfferTask(offered);
        return offered;
    }

    /// <summary>Moves the story on and tells which event comes next; none when it is told.</summary>
    public string? NextStoryEvent()
    {
        foreach (var id in StoryAhead.ToArray())
        {
            Log.StoryPosition++;
            if (!IsPast(id))
                return Log.OpenStep = id;
        }

        return Log.OpenStep = null;
    }

    /// <summary>
    /// The hero comes into his own hall. When a step of the story lies behind him, somebody is waiting to tell the next.
    /// </summary>
    public void WelcomeHome(IEventGiver? giver)
    {
        if (StoryEvent is not { IsReturnHome: true } wayHome)
            TellNext(giver);
        else if (!TellEndingBefore(wayHome, () => WelcomeHome(giver)))
            realm.Prompts.Tip(realm.Wording.OneOf(realm.IsHeroLeader ? EventTexts.WelcomeLeaderHome : EventTexts.WelcomeHome), () => TellNext(giver));
    }

    /// <summary>
    /// Tells the next step of the story to somebody who is at home. What the hall has heard of the last one, or a book that
    /// he has kept to himself, comes up first.
    /// Whoever was called away in the middle of it is told again, if there is still any sense in it.
    /// </summary>
    public void TellNext(IEventGiver? giver)
    {
        var (wayHome, step) = (StoryEvent, Log.OpenStep);
        if (wayHome is { IsReturnHome: false } || (wayHome is null && step is null))
            return;

        if (wayHome is not null && TellEndingBefore(wayHome, () => TellNext(giver)))
            return;

        if (step is null)
            LostBook.ReportIfDue(realm);

        if (step is null || IsPast(step))
            step = NextStoryEvent();

        if (step is null && wayHome is not null)
            RemoveEvent(wayHome);
        else if (wayHome is not null && VoiceOf(giver) is { } voice && Words.HeardOf(wayHome) is { } heard)
            realm.Dialogue.AddLine(voice, heard);

        Build(step, giver);
        realm.Dialogue.Show();
    }

    /// <summary>Whoever comes home straight from a fight had no hand free to read how the last step ended. No when he has read it.</summary>
    private bool TellEndingBefore(GameEvent wayHome, Action next)
    {
        if (wayHome.After is not { } done || realm.Progress.Untold.Find(news => news.Subject == done) is not { } ending)
            return false;

        realm.Prompts.Tip(ending.Text, () =>
        {
            realm.Progress.Untold.Remove(ending);
            next();
        });
        return true;
    }

    /// <summary>Whoever has left the halls has done what he left them for. The rest is up to him.</summary>
    public void EndStory()
    {
        if (StoryEvent is { } step)
            RemoveEvent(step);

        AddEvent(new GameEvent { Id = EventIds.HandOnTheLamp });
    }

    /// <summary>Puts a task into the list. Jobs are not kept there.</summary>
    public void AddEvent(GameEvent task)
    {
        if (task.IsCommission)
            return;

        if (task.Id == Log.OpenStep)
            Log.OpenStep = null;

        // The way leads home until the next step is taken on: a talk may be broken off.
        if (task.IsStory && StoryEvent is { IsReturnHome: true } wayHome)
            RemoveEvent(wayHome);

        if (Log.Active is [.., { IsStory: true }])
            Log.Active.Insert(Log.Active.Count - 1, task);
        else
            Log.Active.Add(task);

        // Whoever is to be beaten is there, also where the hero has just swept.
        if (task.UnitsToBeat is not null)
        {
            foreach (var state in PlacesOf(task).Select(realm.Territory.StateOf))
                state.Defenders = GameConstants.PlaceStockCap;
        }

        foreach (var (kind, amount) in Catalogue.Find(task.Id)?.Advance ?? new Dictionary<RewardKind, int>())
        {
            Grant(new Reward(kind, amount));
            realm.Mention(string.Format(EventTexts.Advance, RewardText(new Reward(kind, amount)), Words.StillToDo(task)[0]));
        }

        realm.Messages.Broadcast(new TaskAdded(task));
    }

    /// <summary>A task comes by itself. Unless it is a small matter, the player hears what it is about.</summary>
    internal void File(GameEvent task)
    {
        AddEvent(task);
        if (Catalogue.Find(task.Id) is { IsQuiet: false } && Words.TryGet(task, "offer") is { } offer)
            realm.Tell(new News($"[b]{EventWords.TitleOf(task)}[/]\n{offer}") { Badge = NoticeSlot.StoryTasks, Subject = task.Id });
    }

    /// <summary>Answers no when it was not there any more.</summary>
    public bool RemoveEvent(GameEvent task)
    {
        if (!task.IsCommission)
            realm.Untell(task.Id);

        var wasThere = task.IsCommission
            ? Log.Commissions.GetValueOrDefault(task.Id) == task && Log.Commissions.Remove(task.Id)
            : Log.Active.Remove(task);
        if (wasThere)
            realm.Messages.Broadcast(new TasksChanged());

        return wasThere;
    }

    public GameEvent? FindEvent(string id) => Log.Active.Find(task => task.Id == id);

    /// <summary>It is in the list or among the jobs.</summary>
    public bool HasEvent(string id) => FindEvent(id) is not null || Log.Commissions.ContainsKey(id);

    /// <summary>
    /// What somebody would like to have done: townsfolk have wishes of their own, members have jobs for their rank. No two
    /// ask for the same while there is other work.
    /// </summary>
    public string? PickErrandOf(Unit unit) =>
        realm.Wording.Next(nameof(WishesOf), [.. WishesOf(unit).Where(IsTrustedWith)])
        ?? realm.Wording.Next(nameof(Catalogue.JobsOf), [.. Catalogue.JobsOf(unit.Rank).Where(IsTrustedWith)]);

    /// <summary>What somebody in a town would like to have done, nobody has promised yet or done lately, and the hero could do.</summary>
    public IEnumerable<string> WishesOf(Unit unit) => Catalogue.TownTasksOf(unit.TemplateId)
        .Where(wish => IsFree(wish.Id) && wish.IsPossible(realm) && !WasGrantedLately(wish.Id) && wish.HasCause(realm, unit))
        .Select(wish => wish.Id);

    /// <summary>Whether nobody has the hero's promise for it.</summary>
    public bool IsFree(string id) => FindEvent(id) is null;

    private bool WasGrantedLately(string id) =>
        Log.Granted.TryGetValue(id, out var tick) && realm.Progress.Calendar.TicksElapsed < tick + TicksOfContent;

    /// <summary>Nobody asks a beginner for what only others can do.</summary>
    private bool IsTrustedWith(string id) => realm.Hero.Level >= Catalogue.Find(id)!.MinLevelOf(0);

    /// <summary>Somebody of the hero's faction, of this rank or as near to it as there is.</summary>
    internal Unit Fellow(int rank) => realm.Factions.FirstOfRank(rank);

    internal string? SpeakerOf(GameEvent task) => VoiceOf(task.Giver);

    /// <summary>Who speaks for the giver. Where the hero leads, the next in rank has the questions.</summary>
    private string? VoiceOf(IEventGiver? giver) =>
        giver?.Speaker is { } speaker && speaker == realm.Hero.Id ? Fellow(GameConstants.TopRank - 1).Id : giver?.Speaker;

    private bool IsPast(string step) => Catalogue.Find(step)?.IsPast(realm) == true;
}
