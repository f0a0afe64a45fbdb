using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The healthier its bearer, the smaller its losses. Now and then what should ail it does it good.</summary>
public sealed class VitalGuardSkill(Skill skill) : BattleSkill(skill)
{
    public override int FilterHpChange(int amount) =>
        amount >= 0 ? amount : Math.Min((int)((1 - (FractionA * Bearer.HpRatio)) * amount), 0);

    public override int FilterAilment(StatusKind kind, int strength)
    {
        if (!Rolls(Chance))
            return strength;

        Bearer.ChangeHp((int)(Bearer.MaxHp * 0.01f * strength));
        Bearer.AddDefence((int)(Bearer.Defence * 0.01f * strength));
        return 0;
    }
}
