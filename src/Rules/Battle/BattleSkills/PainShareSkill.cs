/*
 * Answers about half of its bearer's wounds by passing a share to a picked target, in the
 * attacker's name, and then healing part of the bearer's lost health.
 */
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Lets somebody on the other side feel half of the wounds as well.</summary>
public sealed class PainShareSkill(Skill skill) : BattleSkill(skill)
{
    private const int TimesATurn = 5;

    public override void AfterDamageTaken(Hit hit, int damage)
    {
        // Counters are left out, so a shared wound can't set off another sharing.
        if (hit.Source == HitSource.Counter || ActionCounter >= TimesATurn || Battle.Random.Next(2) == 0)
            return;

        ActionCounter++;
        Battle.Targets.PickTarget(Bearer, HitsPerTarget)
            ?.TakeHit(hit.Attacker, (int)(FractionA * damage), source: HitSource.Counter, skill: this);
        ShowNotice(Bearer, BattleSkillTexts.PainShared);
        Bearer.ChangeHp((int)(FractionB * Bearer.LostHp));
    }
}
