/*
 * At its bearer's turn start, turns lost health into damage to foes with more hit points, then in
 * even rounds raises all four attributes.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Hurts all who are healthier than its bearer, and grows in even rounds.</summary>
public sealed class GrudgeSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        // Below 0.3 health or unhurt, the bearer skips only the strike.
        if (Bearer.HpRatio >= 0.3f && Bearer.LostHp > 0)
        {
            foreach (var enemy in Enemies.Where(enemy => enemy.Hp > Bearer.Hp))
                enemy.ChangeHp(-(int)(FractionA * Bearer.LostHp), Bearer, this);

            ShowName();
        }

        if (IsOddRound)
            return;

        // Shares come from base values, so repeated growth does not compound.
        Bearer.AddAttack((int)(FractionB * Bearer.BaseAttack));
        Bearer.AddDefence((int)(FractionB * Bearer.BaseDefence));
        Bearer.AddAgility((int)(FractionB * Bearer.BaseAgility));
        Bearer.AddSpirit((int)(FractionB * Bearer.BaseSpirit));
    }
}
