using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The foe's own gifts work against him for one blow.</summary>
public sealed class BorrowedBloom(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionB, target.Attack);

    public override void OnBegin()
    {
        Action.LendPenetration(Share(FractionA, Target.Spirit));
        Action.LendAccuracy(Share(FractionB, Target.Agility));
        Target.Status.InflictCripple(AmountA, stacks: true);
    }
}
