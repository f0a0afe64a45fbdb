using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Borrows the foe's Defence for as long as it takes.</summary>
public sealed class PutItBackAfterwards(Skill skill) : ActionSkill(skill)
{
    private BattleUnit? lender;

    public override void BeforeHit(BattleUnit unit)
    {
        var loan = Share(FractionA, unit.Defence);
        unit.AddDefence(-loan);
        Bearer.AddAttack(loan);
        ActionCounter += loan;
        lender = unit;
    }

    public override void GiveBack()
    {
        Bearer.AddAttack(-ActionCounter);
        lender?.AddDefence(ActionCounter);
        lender = null;
    }
}
