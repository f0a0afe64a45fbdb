using Mistvale.Roster;

namespace Mistvale.World;

/// <content>What the hero does, and what the tasks make of it. The newest task is served first.</content>
public sealed partial class EventBook
{
    /// <summary>Set while many deliveries are settled at once. When it is lifted, every task is checked.</summary>
    public bool HoldCompletions
    {
        get;
        set
        {
            field = value;
            if (!value)
                ForEach(CheckCompletion);
        }
    }

    /// <summary>The step of the story waits for this deed.</summary>
    public bool StoryWants(Deed deed) => StoryEvent is { } task && DeedOf(task) == deed;

    /// <summary>What the task waits for, when it is a deed.</summary>
    public Deed? DeedOf(GameEvent task) => Catalogue.Find(task.Id)?.Deed;

    /// <summary>The hero has done something, at a place if it matters where.</summary>
    public void Report(Deed deed, string? place = null) => ForEach(task =>
    {
        if (task.Count < 1 || DeedOf(task) != deed || (task.Place is not null && place is not null && task.Place != place))
            return;

        task.Count--;
        if (task.Count == 0)
            Complete(task);
    });

    /// <summary>The hero has won a bout in his own yard. Only those who rank as high or higher count.</summary>
    public void ReportBout(Unit opponent)
    {
        if (opponent.Faction == realm.Hero.Faction && opponent.Rank >= realm.Hero.Rank)
            Report(Deed.WonBout);
    }

    /// <summary>Lets the tasks take what they still want of a find; answers what is left over.</summary>
    public int OfferItem(string? place, string itemId, int amount)
    {
        ForEach(task =>
        {
            if (amount > 0 && (task.Place is null || task.Place == place))
                amount = Deliver(task, task.ItemsToBring, itemId, amount);
        });
        return amount;
    }

    /// <summary>Lets the tasks count a defeat; answers what none of them wanted.</summary>
    public int OfferUnit(string? place, Unit unit, int amount = 1)
    {
        ForEach(task =>
        {
            if (amount < 1 || (place is not null && PlacesOf(task) is { Count: > 0 } places && !places.Contains(place)))
                return;

            var wanted = NamesOf(unit).FirstOrDefault(name => task.UnitsToBeat?.ContainsKey(name) == true);
            if (wanted is not null)
                amount = Deliver(task, task.UnitsToBeat, wanted, amount);
        });
        return amount;
    }

    /// <summary>Completes a task that has all that it asked for.</summary>
    public void CheckCompletion(GameEvent task)
    {
        if (task.IsFulfilled)
            Complete(task);
    }

    /// <summary>Forces that the tasks at this place set against the hero, one list a faction.</summary>
    public IEnumerable<IReadOnlyList<Unit>> RequiredForces(string place) =>
        from task in Log.Active
        where task.Place == place
        from faction in task.FactionsToBeat
        select realm.Visitors.Candidates(faction);

    /// <summary>Completes tasks that asked to beat factions, once the sides of all of them are wiped out.</summary>
    public void CheckDefeatedFactions(string place, IReadOnlyCollection<string> beaten) => ForEach(task =>
    {
        if (task.Place == place && task.FactionsToBeat.Count > 0 && task.FactionsToBeat.All(beaten.Contains))
            Complete(task);
    });

    /// <summary>The task that would take it, there or anywhere.</summary>
    public GameEvent? TaskFor(string itemId, string place) =>
        Log.Active.FindLast(task => (task.Place is null || task.Place == place) && task.ItemsToBring?.ContainsKey(itemId) == true);

    /// <summary>Things that tasks look for at a place, to be scattered over its areas.</summary>
    public IReadOnlyList<string> PlacementPool(string place)
    {
        var pool = new List<string>();
        foreach (var task in Log.Active.Where(task => task.Place is null || task.Place == place))
        {
            foreach (var (item, count) in task.ItemsToBring ?? [])
                pool.AddRange(Enumerable.Repeat(item, count));
        }

        realm.Random.Shuffle(pool);
        return pool;
    }

    private static IEnumerable<string> NamesOf(Unit unit) =>
        unit.Faction is null ? [unit.Id, unit.TemplateId] : [unit.Id, unit.TemplateId, unit.Faction];

    /// <summary>Newest first, over a copy: whoever is done leaves the list.</summary>
    private void ForEach(Action<GameEvent> action)
    {
        foreach (var task in Log.Active.AsEnumerable().Reverse().ToArray())
            action(task);
    }

    private int Deliver(GameEvent task, Dictionary<string, int>? wanted, string what, int amount)
    {
        if (wanted is null || !wanted.TryGetValue(what, out var missing))
            return amount;

        if (missing > amount)
        {
            wanted[what] = missing - amount;
            task.IsBegun = true;
        }
        else
        {
            wanted.Remove(what);
        }

        CheckCompletion(task);
        return Math.Max(0, amount - missing);
    }
}
