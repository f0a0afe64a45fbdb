/*
 * Strikes one blow whose critical state picks the gain: health before it, or attack after it.
 */
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Sabre: a perfect cut drinks from the foe, any other feeds the arm.</summary>
public sealed class SabreAction(BattleUnit owner) : CloseAction(owner, FightingStyle.Sabre)
{
    internal override string? Promise => string.Format(ForecastTexts.Sabre, Drink, Weapon.Thirst);

    /// <summary>
    /// Thirst is a percentage here: spirit 150 with thirst 15 gives 22.
    /// </summary>
    private int Drink => (int)(Owner.BaseSpirit * Weapon.Thirst / 100f);

    public override int Hit(BattleUnit unit)
    {
        Prepare(unit);
        if (IsCritical)
        {
            unit.ChangeHp(-Drink, Owner);
            Owner.ChangeHp(Drink);
        }

        var damage = Blow(unit);
        // Added after the blow, so only later ones can profit from it.
        if (!IsCritical)
            Owner.AddAttack(Weapon.Thirst);

        return Settle(unit, damage);
    }
}
