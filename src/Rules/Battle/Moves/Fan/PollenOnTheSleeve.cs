using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The foe's Defence rubs off as Attack, and is brushed off afterwards.</summary>
public sealed class PollenOnTheSleeve(Skill skill) : ActionSkill(skill)
{
    private Loan? pollen;

    public override void BeforeHit(BattleUnit unit)
    {
        pollen ??= new Loan(Bearer);
        pollen.Borrow(unit, Share(FractionA, unit.Defence));
    }

    public override void GiveBack() => pollen?.GiveBack();
}
