using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The whole house takes part, one after the other. It's friendly, and it hurts.</summary>
internal sealed class PromotionBrawl(BattleController battle, IReadOnlyList<Unit> opponents) : RankFight(battle, opponents)
{
    public override string WhyNotLeave => HallTexts.NoLeaveBrawl;

    public override string LostText => HallTexts.LostBrawl;

    public override void Begin()
    {
        base.Begin();
        Side!.SeparateTags = true;
    }

    public override void Deploy()
    {
        if (Battle.Units.Count < 2)
            Side!.DeployNext(animate: true);
    }

    public override void Win()
    {
        Battle.HeroUnit!.Restore();
        base.Win();
    }

    /// <summary>Whoever wears the first rank is invited to things.</summary>
    protected override void Rise(string title)
    {
        Tip(Realm.Wording.OneOf(HallTexts.WonBrawl), title);
        if (Realm.Hero.Rank != 1 || Realm.Progress.Tasks.TakesLongRoad)
            return;

        Realm.Events.Build(EventIds.ThreeInvitations, fileDirectly: true);
    }
}
