using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Sabre: a perfect cut drinks from the foe, any other feeds the arm.</summary>
public sealed class LeechAction(BattleUnit owner) : CloseAction(owner, ActionKind.Leech)
{
    public override int Hit(BattleUnit unit)
    {
        Move.BeforeHit(unit);
        if (IsCritical)
            Drink(unit);

        var damage = Blow(unit);
        if (!IsCritical)
            Owner.AddAttack(Weapon.Power);

        return Settle(unit, damage);
    }

    private void Drink(BattleUnit unit)
    {
        var amount = (int)(Owner.BaseSpirit * Weapon.Power / 100f);
        unit.ChangeHp(-amount, Owner);
        Owner.ChangeHp(amount);
    }
}
