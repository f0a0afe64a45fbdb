using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Fan: heals its owner, or strikes with all of his attributes at once. What is gathered in one run adds up.</summary>
public sealed class FanAction(BattleUnit owner) : CloseAction(owner, FightingStyle.Fan)
{
    internal override string? Promise => string.Format(ForecastTexts.Fan, Breeze, Weapon.Chance);

    private int Breeze => (int)(Weapon.HealShare * Owner.MaxHp);

    public override int Hit(BattleUnit unit)
    {
        Prepare(unit);
        if (Rolls(Weapon.Chance))
            Owner.ChangeHp(Breeze);
        else
            BonusDamage += (int)(Weapon.AttributeShare * Owner.AttributeSum);

        return Settle(unit, Blow(unit));
    }
}
