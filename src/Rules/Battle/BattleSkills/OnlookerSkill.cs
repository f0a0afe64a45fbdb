using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Lives on the wounds of others, whoever strikes them.</summary>
public sealed class OnlookerSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOtherWounded(int damage)
    {
        if (Rolls(Chance))
            Bearer.ChangeHp((int)(FractionA * damage));
    }
}
