using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Cuts on for as long as the cuts are perfect.</summary>
public sealed class InterestOnInterest(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Agility);

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (!Action.IsCritical)
            ChainLeft = 0;
    }
}
