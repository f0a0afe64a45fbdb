/*
 * Builds an errand that a single arrival at a neighbour's place fulfils, with pay that grows by
 * the hero's rank.
 */
namespace Mistvale.World;

/// <summary>A letter for another faction, to be handed over at its gate.</summary>
public sealed class Letter : EventKind
{
    public override string Id => "task.letter";

    public override Deed? Deed => World.Deed.Arrived;

    public override IReadOnlyList<string> Givers => ["unit.teacher-chalk", "unit.weaver-knot"];

    public override void Build(EventBuild build)
    {
        var rank = build.Hero.Rank;
        build.Task.Place = build.NeighbourOfThePeriod();
        build.Task.Count = 1;
        // At rank 2 the three calls get 1000 silver, 1050 merit and 800 lore.
        build.Pay(RewardKind.Silver, (200 * rank) + 600);
        build.Pay(RewardKind.Merit, (200 * rank) + 650);
        build.Pay(RewardKind.Lore, (150 * rank) + 500);
        build.Offer();
    }
}
