/*
 * At its bearer's turn, makes three random draws from all units on the field, healing and
 * strengthening allies and hitting the others by a share of their own full health.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Picks three on the field, whoever they are: friends thrive, foes suffer.</summary>
public sealed class FateRouletteSkill(Skill skill) : BattleSkill(skill)
{
    private const int Picks = 3;

    public override void OnOwnTurnStart()
    {
        for (var i = 0; i < Picks; i++)
        {
            // Each draw is independent, so one unit can come up repeatedly.
            var picked = Battle.Random.Pick(Battle.Units)!;
            ShowEffect(picked, BattleEffect.SkillStruck);
            if (IsAlly(picked))
            {
                picked.ChangeHp((int)(FractionA * picked.MaxHp));
                // Uses the current attack: at 100 and FractionB 0.5, a second draw adds 75 after
                // 50.
                picked.AddAttack((int)(FractionB * picked.Attack));
            }
            else
            {
                picked.TakeHit(Bearer, (int)(FractionC * picked.MaxHp), source: HitSource.Splash, cause: Name);
            }
        }

        ShowName();
    }
}
