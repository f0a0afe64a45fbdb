using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <content>The same way in thought: nothing changes, and luck, guards and what skills add are left out.</content>
public sealed partial class HitResolver
{
    internal BlowForecast Foresee(BattleUnit attacker, Weapon weapon, BattleUnit target)
    {
        var inHand = attacker.Weapon;
        attacker.Weapon = weapon;
        try
        {
            var move = attacker.MoveFor(weapon);
            var source = ((ActionKind)weapon.Kind).IsRangedKind() ? HitSource.Ranged : HitSource.Close;
            var hit = new Hit(target, attacker, HitMode.Normal, source, move);
            var cloak = target.Shield is { Kind: ItemKind.Cloak } shield ? shield : null;
            return new BlowForecast(move, Math.Min(100, ChanceToHit(hit, attacker, cloak, bonus: 0) + 1), EstimateDamage(hit, weapon), move.ChainCount + 1);
        }
        finally
        {
            attacker.Weapon = inHand;
        }
    }

    private int EstimateDamage(Hit hit, Weapon weapon)
    {
        var (attacker, target) = (hit.Attacker!, hit.Target);
        var force = weapon is ThrownWeapon thrown
            ? target.BestAttribute + (thrown.Effect == ThrownEffect.Plain ? attacker.Attack : 0)
            : attacker.AttackValue;
        var damage = (int)(((attacker.Status.FrenzyStrength + 1) * attacker.Attack) + force);
        damage = AddBonuses(hit, Expose(hit, damage));
        (hit, damage) = StandOnHomeGround(hit, damage);
        damage = PassDefence(hit, AddForce(hit, damage));
        return Math.Max(1, PassShield(damage, target.Shield));
    }
}
