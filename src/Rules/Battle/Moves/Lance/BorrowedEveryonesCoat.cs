using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Puts on every foe's Defence, strikes them all, and returns the coats.</summary>
public sealed class BorrowedEveryonesCoat(Skill skill) : ActionSkill(skill)
{
    private Loan? coats;

    public override void OnBegin()
    {
        coats ??= new Loan(Bearer);
        foreach (var enemy in Enemies)
            coats.Borrow(enemy, Share(FractionA, enemy.Defence));
    }

    public override bool StrikesAll => true;

    public override void BeforeHit(BattleUnit unit)
    {
        if (unit.Defence < Bearer.Defence)
            Action.HitMode = HitMode.Pierced;
    }

    /// <summary>Whoever had lost some Attack before has it back as well.</summary>
    public override void GiveBack()
    {
        coats?.GiveBack();
        if (Bearer.Attack < Bearer.BaseAttack)
            Bearer.AddAttack(Bearer.BaseAttack - Bearer.Attack);
    }
}
