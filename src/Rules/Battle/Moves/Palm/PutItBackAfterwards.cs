using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Borrows the foe's Defence for as long as it takes. Whoever stands beside him is asked for nothing.</summary>
public sealed class PutItBackAfterwards(Skill skill) : ActionSkill(skill)
{
    private Loan? loan;

    public override int Strike()
    {
        loan ??= new Loan(Bearer);
        loan.Borrow(Target, Share(FractionA, Target.Defence));
        return base.Strike();
    }

    public override void GiveBack() => loan?.GiveBack();
}
