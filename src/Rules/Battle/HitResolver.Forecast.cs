/*
 * Estimates a blow without striking it. Foresee builds a plain hit with the weapon in question,
 * takes the chance from ChanceToHit and the loss from EstimateLoss, which runs damage steps shared
 * with Resolve in the same order. A shared step that gained a roll or a side effect would carry it
 * into the forecast.
 */
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <content>The same way in thought: nothing changes, and luck, guards and what tempers and habits do are left out.</content>
public sealed partial class HitResolver
{
    internal BlowForecast Foresee(BattleUnit attacker, Weapon weapon, BattleUnit target)
    {
        var inHand = attacker.Weapon;
        // The range and damage steps read the weapon from the attacker's hand, so it is swapped in
        // here and put back in the finally block, even after an exception.
        attacker.Weapon = weapon;
        try
        {
            var move = attacker.MoveFor(weapon);
            var style = weapon.Style;
            var action = attacker.ActionFor(move.Skill.Style == FightingStyle.Palm ? FightingStyle.Palm : style)!;
            var hit = new Hit(target, attacker, action.UsualMode, style.IsRangedKind() ? HitSource.Ranged : HitSource.Close, move);
            var cloak = target.Shield is { Kind: ItemKind.Cloak } shield ? shield : null;
            var reached = move.StrikesAll ? battle.Units.Where(unit => !unit.IsAllyOf(attacker)) : action.Beside(target);
            // RollHit also lands when the roll equals the chance, hence the added 1: a chance of
            // 75 is shown as 76.
            return new BlowForecast(
                move,
                Math.Min(100, ChanceToHit(hit, attacker, cloak, bonus: 0) + 1),
                EstimateLoss(hit, action.ForceOn(target, move, move.ForeseeBonus(target)), action.Leverage(target) * move.Weight),
                move.ChainCount + 1,
                [.. reached.Where(unit => unit != target && !unit.IsDown)],
                action.Promise);
        }
        finally
        {
            attacker.Weapon = inHand;
        }
    }

    private int EstimateLoss(Hit hit, int force, float weight)
    {
        var (attacker, target) = (hit.Attacker!, hit.Target);
        if (target.HpLocked || target.Unit.HpLocked)
            return 0;

        var damage = (int)(((attacker.Status.FrenzyStrength + 1) * attacker.Attack) + force);
        damage = AddBonuses(hit, Expose(hit, (int)(weight * damage)));
        (hit, damage) = StandOnHomeGround(hit, damage);
        damage = PassDefence(hit, AddForce(hit, damage));
        // Soften works on signed health changes, so the loss goes in negative and is turned back
        // afterwards.
        return -Soften(target, -Math.Max(1, target.Shield?.Pass(damage) ?? damage), attacker);
    }
}
