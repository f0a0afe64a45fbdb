namespace Mistvale.World;

/// <summary>Another faction has a guest who talks. The hero goes there and answers.</summary>
public sealed class UninvitedGuest : EventKind
{
    public override string Id => EventIds.UninvitedGuest;

    public override Deed? Deed => World.Deed.BeatGuest;

    public override void Build(EventBuild build)
    {
        var rank = build.Hero.Rank;
        build.Task.Variant = build.ComesAgain ? 1 : 2;
        build.Task.Place = build.NeighbourOfThePeriod();
        build.Task.Count = 1;
        build.Pay(RewardKind.FactionTask, 1);
        build.Pay(RewardKind.Herbs, (500 * rank) + 1500);
        build.Pay(RewardKind.Merit, (500 * rank) + 1500);
        build.Pay(RewardKind.Lore, (150 * rank) + 500);
        build.Offer();
    }
}
