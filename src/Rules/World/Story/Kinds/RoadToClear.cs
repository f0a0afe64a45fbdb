namespace Mistvale.World;

/// <summary>Whoever holds the next place lets nobody past. Townsfolk would like it to be nobody's again.</summary>
public sealed class RoadToClear : EventKind
{
    public override string Id => "task.road-to-clear";

    public override Deed? Deed => World.Deed.FreedPlace;

    public override IReadOnlyList<string> Givers => ["unit.nightwatch-yawn", "unit.glazier-pane"];

    public override void Build(EventBuild build)
    {
        var steps = (build.Hero.Rank + 1) * (build.Hero.Rank + 1);
        build.Task.Count = 1;
        build.Pay(RewardKind.Lore, (20 * steps) + 130);
        build.Pay(RewardKind.Silver, (150 * steps) + 200);
        build.Pay(RewardKind.Experience, 500);
        build.Offer();
        build.Realm.Territory.ArmNextWave(anyOwner: false);
    }
}
