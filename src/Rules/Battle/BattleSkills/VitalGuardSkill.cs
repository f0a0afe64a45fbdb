using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The healthier its bearer, the smaller its losses. How it turns ailments to good is told where ailments are.</summary>
public sealed class VitalGuardSkill(Skill skill) : BattleSkill(skill)
{
    public override int FilterHpChange(int amount) =>
        amount >= 0 ? amount : Math.Min((int)((1 - (FractionA * Bearer.HpRatio)) * amount), 0);
}
