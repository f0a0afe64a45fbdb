namespace Mistvale.World;

/// <summary>A higher rank is open to the hero, who has to fight for it in the promotion hall.</summary>
public sealed class NextRank : EventKind
{
    public override string Id => EventIds.NextRank;

    public override Deed? Deed => World.Deed.Promoted;

    public override void Build(EventBuild build)
    {
        var rank = build.Hero.Rank;
        build.Task.Rank = rank;
        build.Task.Place = build.Hero.Faction;
        build.Task.Count = 1;
        build.Pay(RewardKind.Lore, (2000 * rank) + 2000);
        build.TalkAndTakeOn();
    }
}
