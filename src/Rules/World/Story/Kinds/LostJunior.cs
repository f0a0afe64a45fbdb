namespace Mistvale.World;

/// <summary>A junior is missing in the orchard. Whoever lost him goes along, and must come back too.</summary>
public sealed class LostJunior : EventKind
{
    public override string Id => EventIds.LostJunior;

    public override void Build(EventBuild build)
    {
        var senior = build.Fellow(1);
        build.Task.Rank = senior.Rank;
        build.Task.UnitId = senior.Id;
        build.Task.Place = PlaceIds.BentOrchard;
        build.Task.UnitsToBeat = new() { ["unit.bristle-boar"] = 4 };
        build.PayInFull(RewardKind.FactionTask, 1);
        build.PayInFull(RewardKind.Merit, 400);
        build.PayInFull(RewardKind.Lore, 800);
        build.PayInFull(RewardKind.Herbs, 600);
        build.PayInFull(RewardKind.Silver, 1000);
        build.PayInFull(RewardKind.Experience, 300);
        build.TalkAndOffer(senior);
    }
}
