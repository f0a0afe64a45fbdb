using System.Collections.Frozen;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>What all events of one id have in common, and how one of them comes about.</summary>
public abstract class EventKind
{
    public abstract string Id { get; }

    /// <summary>What the hero has to do; none when it asks for fights, things, or a battle of its own.</summary>
    public virtual Deed? Deed => null;

    /// <summary>Places of which any will do, when there is no single one.</summary>
    public virtual IReadOnlyList<string> PlaceChoices => [];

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

    /// <summary>Fills in what it asks and pays, tells its talk and offers it.</summary>
    public abstract void Build(EventBuild build);
}
