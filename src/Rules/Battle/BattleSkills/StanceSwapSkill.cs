using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Turns the attacker's attack into defence and the other way round, then strikes at the difference.</summary>
public sealed class StanceSwapSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is not { } attacker || hit.Source != HitSource.Close)
            return;

        var difference = attacker.Defence - attacker.Attack;
        attacker.AddAttack(difference);
        attacker.AddDefence(-difference);
        ShowNotice(attacker, BattleSkillTexts.StanceSwapped);
        attacker.TakeHit(Bearer, (int)(FractionA * (attacker.Attack - attacker.Defence)), source: HitSource.Counter, skill: this);
    }
}
