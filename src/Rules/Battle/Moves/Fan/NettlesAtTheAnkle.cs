using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Hobbles first, then strikes for every point of it.</summary>
public sealed class NettlesAtTheAnkle(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => unit.Status.Cripple.Strength * AmountB;

    public override void BeforeHit(BattleUnit unit) => unit.Status.InflictCripple(AmountA, stacks: true);
}
