using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One event in the making: the verbs that kinds of events are written with.</summary>
public sealed class EventBuild(Realm realm, GameEvent task, bool fileDirectly)
{
    /// <summary>Salt of the draw that keeps the same neighbour in talk for three days.</summary>
    private const int NeighbourSalt = 6;

    public Realm Realm => realm;

    public GameEvent Task => task;

    public Unit Hero => realm.Hero;

    /// <summary>The story has another step of this kind in store.</summary>
    public bool ComesAgain => realm.Events.StoryAhead.Contains(task.Id);

    /// <summary>What a task pays: three fifths of the goods named here.</summary>
    public void Pay(RewardKind kind, int amount) => Add(kind, amount, inFull: false);

    /// <summary>What pays to the last grain.</summary>
    public void PayInFull(RewardKind kind, int amount) => Add(kind, amount, inFull: true);

    /// <summary>The pay of a step that is taken three times, and is worth more each time.</summary>
    public void PayByRecord(int done)
    {
        PayInFull(RewardKind.Merit, (done + 1) * 1000);
        PayInFull(RewardKind.Silver, (done + 1) * 2000);
        PayInFull(RewardKind.Lore, (done + 1) * 2000);
        PayInFull(RewardKind.Experience, (done + 1) * 4000);
    }

    /// <summary>Somebody of the hero's faction, of this rank or as near to it as there is.</summary>
    public Unit Fellow(int rank) => realm.Events.Fellow(rank);

    /// <summary>Another faction; the same one for three days, since people talk.</summary>
    public string NeighbourOfThePeriod() => realm.Factions.RandomOtherFaction(realm.PeriodRandom(NeighbourSalt));

    /// <summary>Queues the talk that belongs to the event.</summary>
    /// <param name="other">Plays the part of "unit".</param>
    /// <param name="dismissed">What comes after its last line.</param>
    /// <param name="text">Where an event has more than one talk: which.</param>
    public void Talk(Unit? other = null, Action? dismissed = null, string text = "talk")
    {
        var speaker = realm.Events.SpeakerOf(task);
        var cast = new Cast { { "giver", speaker }, { "hero", Hero.Id }, { "unit", other?.Id } };
        var script = realm.Events.Words.Get(task, text);
        if (realm.Dialogue.IsEmpty && script.StartsWith("giver:", StringComparison.Ordinal) && realm.FindPerson(speaker) is { Rank: GameConstants.TopRank } leader && FactionCatalogue.LeadIn(leader.Faction) is { } forms)
            realm.Dialogue.AddLine(speaker, realm.Wording.OneOf(forms));

        realm.Dialogue.AddTalk(script, cast, dismissed);
    }

    /// <summary>The same, and then the event is offered.</summary>
    public void TalkAndOffer(Unit? other = null) => Talk(other, Offer);

    /// <summary>The same, and then there is nothing more to ask: the task is on, and the place goes on.</summary>
    public void TalkAndTakeOn() => Talk(dismissed: () =>
    {
        realm.Scene?.Resume();
        realm.Events.AddEvent(task);
    });

    public void Offer() => realm.Events.OfferTask(task);

    /// <summary>For what may come by itself: into the list at once, when the caller wishes so.</summary>
    public void FileOrOffer()
    {
        if (fileDirectly)
            realm.Events.File(task);
        else
            Offer();
    }

    private void Add(RewardKind kind, int amount, bool inFull) =>
        task.Rewards.Add(new Reward(kind, amount).For(realm.Progress.Bonuses, inFull));
}
