/*
 * Decides after the main blow, while one more is left in the chain, whether that last one falls.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Whoever is healthier than the drummer gets it again.</summary>
public sealed class Encore(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.AttackValue);

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (ChainLeft != 1 || Action.IsSideBlow)
            return;

        if (Bearer.Hp < Target.Hp)
        {
            // The mode is set here for the blow still to come.
            Action.HitMode = HitMode.Pierced;
            return;
        }

        // Equal health lands here too: the target loses Defence and the last blow is cancelled.
        Target.AddDefence(-AmountA);
        ChainLeft = 0;
    }
}
