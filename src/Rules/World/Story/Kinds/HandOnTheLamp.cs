namespace Mistvale.World;

/// <summary>The story of this life is told. What is left is to rise, to raise a child, and to go when one likes.</summary>
public sealed class HandOnTheLamp : EventKind
{
    /// <summary>The form for a founder whom the whole valley has promised oil: one house is still dark.</summary>
    public const int BeforeTheSnuffedHall = 4;

    private const int ForWhoeverMayRise = 1;
    private const int ForLeaders = 2;
    private const int ForWhoeverHasToRise = 3;
    private const int AfterTheEighthLamp = 5;
    private const int ForTheLastOfALine = 6;

    public override string Id => EventIds.HandOnTheLamp;

    public override bool IsQuiet => true;

    /// <summary>How the last step is worded for this hero, as things stand.</summary>
    public static int FormFor(Realm realm) => realm.Progress.Milestones switch
    {
        _ when realm.IsHeroOutcast && realm.Factions.Children.Count == 0 => ForTheLastOfALine,
        var life when !realm.IsHeroLeader => life.SuccessionEarned ? ForWhoeverMayRise : ForWhoeverHasToRise,
        { SeatBattleWon: true } => AfterTheEighthLamp,
        { Victory: true } when realm.IsHeroFounder => BeforeTheSnuffedHall,
        _ => ForLeaders,
    };

    /// <summary>It stays in the list while the hero rises, and lights what is still dark.</summary>
    public override int FormOf(Realm realm, GameEvent task) => FormFor(realm);

    public override void Build(EventBuild build) => build.Offer();
}
