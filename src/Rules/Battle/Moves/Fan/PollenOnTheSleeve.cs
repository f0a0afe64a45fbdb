using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The foe's Defence rubs off as Attack, and is brushed off afterwards.</summary>
public sealed class PollenOnTheSleeve(Skill skill) : ActionSkill(skill)
{
    private int attackAtStart;
    private BattleUnit? flower;

    public override void OnBegin() => attackAtStart = Bearer.AttackValue;

    public override void BeforeHit(BattleUnit unit)
    {
        var pollen = Share(FractionA, unit.Defence);
        unit.AddDefence(-pollen);
        Bearer.AddAttack(pollen);
        ActionCounter += pollen;
        flower = unit;
    }

    public override void GiveBack()
    {
        Bearer.AddAttack(-Math.Min(ActionCounter, Bearer.AttackValue - attackAtStart));
        flower?.AddDefence(ActionCounter);
        flower = null;
    }
}
