using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Keeps what the hero has taken on, leads the story along and pays the daily income.</summary>
public sealed class EventBook(Realm realm)
{
    public EventFactory Factory { get; } = new();

    /// <summary>Tasks in the order in which they were taken on; the step of the story comes last.</summary>
    public IReadOnlyList<GameEvent> Active => throw new NotImplementedException();

    /// <summary>Jobs by id.</summary>
    public IReadOnlyDictionary<string, GameEvent> Commissions => throw new NotImplementedException();

    /// <summary>The running step of the story.</summary>
    public GameEvent? StoryEvent => throw new NotImplementedException();

    /// <summary>Somebody who travels along and draws ambushes.</summary>
    public GameEvent? EncounterEvent => throw new NotImplementedException();

    /// <summary>A bout that waits at another faction's seat.</summary>
    public GameEvent? ArrivalEvent => throw new NotImplementedException();

    /// <summary>Off while many deliveries are settled at once; then check every task.</summary>
    public bool HoldCompletions { get; set; }

    /// <summary>Income a day, by the stocks grain, silver, iron and herbs.</summary>
    public IReadOnlyList<int> Income => throw new NotImplementedException();

    /// <summary>Moves the story on and tells which event comes next; none when it is told.</summary>
    public string? NextStoryEvent() => throw new NotImplementedException();

    public void AddEvent(GameEvent task) => throw new NotImplementedException();

    public void RemoveEvent(GameEvent task) => throw new NotImplementedException();

    public GameEvent? FindEvent(string id) => throw new NotImplementedException();

    /// <summary>It is in the list or among the jobs.</summary>
    public bool HasEvent(string id) => throw new NotImplementedException();

    public bool HasEventAt(string place) => throw new NotImplementedException();

    /// <summary>A job that somebody of this rank has to give.</summary>
    public string PickOfferedEventName(int rank) => throw new NotImplementedException();

    /// <summary>Errands that a marked bystander may ask for.</summary>
    public IReadOnlyList<string> RandomEvents => throw new NotImplementedException();

    /// <summary>Offers the event to the player: a line, then accept, decline, ask.</summary>
    public void OfferTask(GameEvent task) => throw new NotImplementedException();

    /// <summary>Says what was done, pays, and removes the task; after a step of the story the way leads home.</summary>
    public void Complete(GameEvent task, Action? closed = null) => throw new NotImplementedException();

    /// <summary>Completes the story's step when it is this one.</summary>
    public bool CompleteStory(string id) => throw new NotImplementedException();

    public void CheckCompletion(GameEvent task) => throw new NotImplementedException();

    /// <summary>Pays the contest of a task by the places won.</summary>
    public void PaySpecialReward(GameEvent task, int multiplier) => throw new NotImplementedException();

    /// <summary>The hero has come to a place: whoever only asked to get there is content.</summary>
    public void Arrive(string place) => throw new NotImplementedException();

    /// <summary>Lets the tasks take what they still want of a find; answers what is left over.</summary>
    public int OfferItem(string? place, string itemId, int amount) => throw new NotImplementedException();

    /// <summary>Lets the tasks count a defeat; answers what none of them wanted.</summary>
    public int OfferUnit(string? place, Unit unit, int amount = 1) => throw new NotImplementedException();

    /// <summary>Forces that the tasks at this place set against the hero, one list a faction.</summary>
    public IReadOnlyList<IReadOnlyList<Unit>> RequiredForces(string place) => throw new NotImplementedException();

    /// <summary>Checks tasks that ask to beat factions, given those whose sides are wiped out.</summary>
    public void CheckDefeatedFactions(string place, IReadOnlyCollection<string> beaten) => throw new NotImplementedException();

    /// <summary>Things that tasks look for, to be scattered over the areas of a place.</summary>
    public IReadOnlyList<string> PlacementPool() => throw new NotImplementedException();

    /// <summary>Something was made in the workshop, of the kind for guests or of another.</summary>
    public void ReportMade(bool special) => throw new NotImplementedException();

    public void RecomputeIncome() => throw new NotImplementedException();

    /// <summary>One tick: income, jobs that run out, ambushes.</summary>
    public void Tick() => throw new NotImplementedException();

    private Realm Realm => realm;
}
