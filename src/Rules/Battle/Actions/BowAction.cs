using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Bow: strikes from where one stands.</summary>
public sealed class BowAction(BattleUnit owner) : RangedAction(owner, FightingStyle.Bow)
{
    protected override string? Thrown => null;

    internal override string? Promise => GrazeOf(Owner) is > 0 and var graze ? string.Format(ForecastTexts.Bow, graze) : null;

    /// <summary>What an arrow takes along that has missed.</summary>
    internal static int GrazeOf(BattleUnit archer) => (int)(archer.Agility * archer.Weapon!.Graze / 100f);

    public override int Hit(BattleUnit unit)
    {
        Prepare(unit);
        var damage = TakeBlow(unit, HitSource.Ranged);
        if (damage > 0)
        {
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));
            Move.AfterDamage(unit, damage);
        }

        Move.AfterHit(unit, damage);
        return damage;
    }

    internal override int ForceOn(BattleUnit unit, ActionSkill move, int bonus) => (int)(move.FlightFactor * (move.BaseDamage + bonus));
}
