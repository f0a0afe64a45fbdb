using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>The list of tasks, as the player reads it and tidies it up.</content>
public sealed partial class EventBook
{
    /// <summary>So many promises can be kept in mind by whoever only nods in passing.</summary>
    private const int MostInPassing = 5;

    /// <summary>The step of the story first, then the newest.</summary>
    public IReadOnlyList<GameEvent> Listed => [.. Log.Active.AsEnumerable().Reverse()];

    /// <summary>Where the task can be done; nowhere in particular when empty.</summary>
    public IReadOnlyList<string> PlacesOf(GameEvent task) =>
        task.Place is { } place ? [place] : Catalogue.Find(task.Id)?.PlacesFor(realm, task) ?? [];

    /// <summary>The level at which the hero is trusted with it; 0 when he is.</summary>
    public int LevelMissing(GameEvent task) =>
        Catalogue.Find(task.Id)?.MinLevelOf(task.Variant) is { } level && level > realm.Hero.Level ? level : 0;

    /// <summary>The level at which he can set out for it: he is trusted with it, and let in where it is to be done. 0 when he can.</summary>
    public int LevelToSetOut(GameEvent task)
    {
        var gates = PlacesOf(task).Select(place => realm.Map.FindPlace(place)?.RequiredLevel ?? 0).DefaultIfEmpty().Min();
        return Math.Max(LevelMissing(task), gates > realm.Hero.Level ? gates : 0);
    }

    /// <summary>What it pays, with 0 for what grows with the success.</summary>
    public IReadOnlyList<Reward> RewardsOf(GameEvent task) =>
        Catalogue.Find(task.Id)?.ScaledReward is { Count: > 0 } prizes ? [.. prizes.Select(kind => new Reward(kind, 0))] : PayOf(task);

    /// <summary>The story and the great contests are nobody's to decline.</summary>
    public static bool CanDrop(GameEvent task) => !task.IsStory && task.Id != EventIds.ThreeInvitations;

    /// <summary>Asks, and breaks the promise.</summary>
    public void Drop(GameEvent task) => realm.Prompts.Confirm(string.Format(EventTexts.DropQuestion, EventWords.TitleOf(task)), () =>
    {
        if (!CanDrop(task) || !RemoveEvent(task))
            return;

        realm.SaveSoon();
    });

    /// <summary>
    /// He has risen above all his equals, left the hall where it was to be done, or won what ends it: nobody waits for it
    /// any more. After a step of the story the way leads home.
    /// </summary>
    internal void ForgetTheImpossible()
    {
        foreach (var task in Log.Active.Where(task => !Catalogue.Find(task.Id)!.IsPossible(realm)).ToArray())
        {
            RemoveEvent(task);
            realm.Prompts.Tip(string.Format(EventTexts.NobodyWaits, EventWords.TitleOf(task)));
            if (task.IsStory)
                Build(EventIds.WayHome, fileDirectly: true);
        }
    }

    /// <summary>
    /// Takes on what somebody here has offered before, without another talk. Whoever has much to do, or an errand
    /// at the same place, had better walk over and talk.
    /// </summary>
    public bool AcceptInPassing(GameEvent task)
    {
        if (Log.Active.Count >= MostInPassing)
            return Refuse(string.Format(EventTexts.TooManyPromises, MostInPassing));

        if (task.Place is { } place && Log.Active.Exists(other => other.Place == place))
            return Refuse(string.Format(EventTexts.SamePlace, realm.Map.FindPlace(place)?.Name));

        return Accept(task);
    }

    /// <summary>The hero has heard it, and would rather not hear it again.</summary>
    public static void Ignore(GameEvent task)
    {
        if (task.Giver is { } giver)
            giver.OfferedEvent = null;
    }
}
