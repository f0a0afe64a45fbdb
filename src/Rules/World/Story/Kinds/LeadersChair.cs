namespace Mistvale.World;

/// <summary>One rank is left, and somebody sits on it.</summary>
public sealed class LeadersChair : EventKind
{
    public override string Id => EventIds.LeadersChair;

    public override Deed? Deed => World.Deed.Promoted;

    public override void Build(EventBuild build)
    {
        build.Task.Rank = build.Hero.Rank;
        build.Task.Place = build.Hero.Faction;
        build.Task.Count = 1;
        build.Pay(RewardKind.Merit, 5000);
        build.TalkAndTakeOn();
    }
}
