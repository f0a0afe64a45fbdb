using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Fan: heals its owner, or strikes with all of his attributes at once. What is gathered in one run adds up.</summary>
public sealed class SiphonAction(BattleUnit owner) : CloseAction(owner, ActionKind.Siphon)
{
    public override int Hit(BattleUnit unit)
    {
        Move.BeforeHit(unit);
        if (Rolls(Weapon.Chance))
            Owner.ChangeHp((int)(Weapon.Ratio * Owner.MaxHp));
        else
            BonusDamage += (int)(Weapon.Ratio2 * Owner.AttributeSum);

        return Settle(unit, Blow(unit));
    }
}
