namespace Mistvale.World;

/// <summary>A higher rank is open to the hero, who has to fight for it in the promotion hall.</summary>
public sealed class NextRank : EventKind
{
    public override string Id => EventIds.NextRank;

    public override Deed? Deed => World.Deed.Promoted;

    /// <summary>Whoever has risen faster than the story is not asked to rise again.</summary>
    public override bool IsPast(Realm realm) => realm.Hero.Rank >= realm.Events.StoryBehind.Count(step => step == Id);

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
