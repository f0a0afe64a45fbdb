namespace Mistvale.World;

/// <summary>The bowls want washing. Members settle by a bout who does it.</summary>
public sealed class HouseDuties : EventKind
{
    public override string Id => EventIds.HouseDuties;

    public override Deed? Deed => World.Deed.WonBout;

    /// <summary>A leader has no equal to fight over the bowls.</summary>
    public override bool IsPast(Realm realm) => realm.IsHeroLeader;

    public override void Build(EventBuild build)
    {
        build.Task.Variant = build.Hero.Rank < 2 ? 1 : 2;
        build.Task.Place = build.Hero.Faction;
        build.Task.Count = 1;
        build.PayInFull(RewardKind.FactionTask, 1);
        build.Pay(RewardKind.Lore, 1000);
        build.Pay(RewardKind.Merit, 600);
        build.Pay(RewardKind.Experience, 2000);
        build.Offer();
    }
}
