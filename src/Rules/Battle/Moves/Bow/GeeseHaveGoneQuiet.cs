using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes the Attack out of whomever it wounds.</summary>
public sealed class GeeseHaveGoneQuiet(Skill skill) : ActionSkill(skill)
{
    /// <summary>Below this share of his own Attack nobody loses any more.</summary>
    private const float LeastAttack = 0.3f;

    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) =>
        Share(FractionA, Math.Abs(unit.Attack - Bearer.AttackValue));

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (unit.Attack > LeastAttack * unit.BaseAttack)
            unit.AddAttack(-Share(FractionB, Bearer.BaseAgility));
    }
}
