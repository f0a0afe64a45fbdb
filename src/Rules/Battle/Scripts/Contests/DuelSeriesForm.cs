using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>One bout after the other. The next steps up when the last has been helped down.</summary>
internal sealed class DuelSeriesForm(BattleController battle) : ContestForm(battle)
{
    public override GoalKind Goal => GoalKind.DuelSeries;

    public override string Rules => Battle.Realm.IsHeroFounder ? ContestTexts.OpenDuelSeriesRules : ContestTexts.DuelSeriesRules;

    public override string Victory => ContestTexts.DuelSeriesWon;

    public override void Deploy()
    {
        if (Battle.Units.Count < ContestBench.MostOnTheField(BattleKind.DuelSeries))
            Battle.Sides[^1].DeployNext(animate: true);
    }
}
