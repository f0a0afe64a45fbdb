namespace Mistvale.World;

/// <summary>Somebody with full pockets and a bad feeling wants to be taken along to a far town.</summary>
public sealed class Company : EventKind
{
    public override string Id => EventIds.Company;

    public override Deed? Deed => World.Deed.Arrived;

    public override void Build(EventBuild build)
    {
        var rank = build.Hero.Rank;
        build.Task.Place = build.Realm.Territory.FarTown(build.Realm.Progress.CurrentPlace);
        build.Task.UnitId = "unit.tam-bargain";
        build.Task.Count = 1;
        build.Pay(RewardKind.Silver, (2000 * rank) + 6000);
        build.Pay(RewardKind.Herbs, (1000 * rank) + 3000);
        build.Offer();
    }
}
