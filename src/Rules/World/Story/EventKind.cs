using System.Collections.Frozen;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>What all events of one id have in common, and how one of them comes about.</summary>
public abstract class EventKind
{
    public abstract string Id { get; }

    /// <summary>What the hero has to do; none when it asks for fights, things, or a battle of its own.</summary>
    public virtual Deed? Deed => null;

    /// <summary>What a contest pays by its success, in place of fixed rewards.</summary>
    public virtual IReadOnlyList<RewardKind> ScaledReward => [];

    /// <summary>Given when it is taken on, since the task can't be done without.</summary>
    public virtual IReadOnlyDictionary<RewardKind, int> Advance => FrozenDictionary<RewardKind, int>.Empty;

    /// <summary>Nobody makes a fuss when it is taken on.</summary>
    public virtual bool IsQuiet => false;

    /// <summary>Fields of the text table that it can't do without.</summary>
    public virtual IReadOnlyList<string> NeededTexts => ["title", "description"];

    /// <summary>Forms that it may take, each with words of its own; 0 when there is only one.</summary>
    public virtual int FormCount => 0;

    /// <summary>Templates of the townsfolk who ask for it.</summary>
    public virtual IReadOnlyList<string> Givers => [];

    /// <summary>Whether this one of them has cause to ask, where the hero is just now.</summary>
    public virtual bool HasCause(Realm realm, Unit giver) => true;

    /// <summary>The level at which the hero is trusted with it.</summary>
    public virtual int MinLevelOf(int variant) => 1;

    /// <summary>
    /// Whether this hero could do it at all. Who has no hall learns nothing there, who leads one has no equal in it, and
    /// where nobody marches no place is held.
    /// </summary>
    public virtual bool IsPossible(Realm realm) => Deed switch
    {
        World.Deed.Learned => HasSeat(realm),
        World.Deed.WonBout => HasSeat(realm) && !realm.IsHeroLeader,
        World.Deed.FreedPlace => realm.Territory is { HasWaves: true, IsQuiet: false } || realm.Map.HeldByOthers.Count > 0,
        _ => true,
    };

    /// <summary>A step of the story has lost its sense before anybody told it.</summary>
    public virtual bool IsPast(Realm realm) => false;

    /// <summary>Places of which any will do, when there is no single one; nowhere in particular when empty.</summary>
    public virtual IReadOnlyList<string> PlacesFor(Realm realm, GameEvent task) => [];

    /// <summary>The form in which its words are told now.</summary>
    public virtual int FormOf(Realm realm, GameEvent task) => task.Variant;

    /// <summary>What is true only of some who have it; the list says it behind the description.</summary>
    public virtual string? NoteFor(Realm realm, GameEvent task) => null;

    /// <summary>How much of it is behind the hero, where it takes half a life.</summary>
    public virtual string? HowFar(Realm realm, GameEvent task) => null;

    /// <summary>Who will be there, where it leads into a fight; none where its place tells.</summary>
    public virtual string? WarningFor(Realm realm, GameEvent task) => null;

    /// <summary>Fills in what it asks and pays, tells its talk and offers it.</summary>
    public abstract void Build(EventBuild build);

    protected static bool HasSeat(Realm realm) => realm.Map.FindPlace(realm.Hero.Faction) is not null;
}
