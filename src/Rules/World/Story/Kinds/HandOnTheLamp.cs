using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The story of this life is told. What is left is to rise, to raise a child, and to go when one likes.</summary>
public sealed class HandOnTheLamp : EventKind
{
    /// <summary>The form for those above whom nobody is left.</summary>
    public const int ForLeaders = 2;

    /// <summary>The form for a founder whom the whole valley has promised oil: one house is still dark.</summary>
    public const int BeforeTheSnuffedHall = 4;

    public override string Id => EventIds.HandOnTheLamp;

    public override bool IsQuiet => true;

    public override void Build(EventBuild build)
    {
        build.Task.Variant = build.Hero.Rank >= GameConstants.TopRank ? ForLeaders : build.Realm.Progress.Milestones.SuccessionEarned ? 1 : 3;
        build.Offer();
    }
}
