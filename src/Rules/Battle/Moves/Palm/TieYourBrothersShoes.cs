using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The second blow looks for the one who is worst off, and skips friends.</summary>
public sealed class TieYourBrothersShoes(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.LostHp);

    public override bool FindNext()
    {
        if (Battle.Targets.WeakestUnit() is not { } weakest || weakest.IsAllyOf(Bearer))
            return false;

        Action.Target = weakest;
        ActionCounter++;
        return true;
    }

    public override int AdjustDamage(Hit hit, int damage)
    {
        if (ActionCounter > 0)
            hit.Target.Status.InflictCripple(AmountA);

        return damage;
    }
}
