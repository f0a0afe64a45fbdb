using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Whoever deals its bearer a wound or takes one from it may catch something.</summary>
public sealed class ContagionSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage) => Infect(hit.Attacker);

    public override void AfterDamageDealt(Hit hit, int damage) => Infect(hit.Target);

    /// <summary>The healing comes first and the wound in full after it.</summary>
    public override int FilterHpChange(int amount)
    {
        if (amount >= 0 || !Rolls(Chance))
            return amount;

        if (IsOddRound)
            Bearer.ChangeHp(-amount, skill: this);
        else
            Bearer.AddAttack((int)(FractionA * -amount));

        Bearer.ShowText(BattleSkillTexts.Infectious, TextTone.Heal);
        return amount;
    }

    private void Infect(BattleUnit? other)
    {
        if (other is null || !Rolls(Chance))
            return;

        other.Status.InflictCripple(AmountA, stacks: false);
        other.Status.InflictExposure(AmountA, stacks: false);
    }
}
