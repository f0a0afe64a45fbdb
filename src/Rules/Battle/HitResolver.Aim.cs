/*
 * Decides whether a blow lands. Resolve asks IsDodged, which leaves the matter to the target's
 * evasion skills if one takes part, and otherwise falls back on RollHit. RollHit weighs aim
 * against evasion and updates both units on either outcome. The cloak's charge, kept on the
 * target, links one blow to the next: it grows with landed blows, adds to evasion and is emptied
 * by a miss.
 */
using Mistvale.Items;

namespace Mistvale.Battle;

/// <content>Whether a blow finds its mark.</content>
public sealed partial class HitResolver
{
    /// <summary>Whether the blow finds its mark; <paramref name="bonus"/> is added to the target's evasion.</summary>
    public bool RollHit(Hit hit, int bonus)
    {
        // Blows without an attacker, counters and splash land without a roll, and leave Missed and
        // the cloak's charge as they were.
        if (hit.Attacker is not { } attacker || hit.Source >= HitSource.Counter)
            return true;

        var target = hit.Target;
        var cloak = ShieldAgainst(attacker, target, ItemKind.Cloak);
        var chance = ChanceToHit(hit, attacker, cloak, bonus);
        if (battle.Rehearsal?.Lands(hit, chance) ?? Random.Percent() <= chance)
        {
            attacker.Missed = false;
            target.Trait?.OnAimedWell();
            target.CloakCharge += cloak?.EvasionPerHit ?? 0;
            return true;
        }

        Miss(hit, attacker, cloak);
        return false;
    }

    private int ChanceToHit(Hit hit, BattleUnit attacker, Shield? cloak, int bonus)
    {
        var target = hit.Target;
        var ground = attacker.Area?.Ground;
        var aim = (1 - RangePenalty(attacker, target))
            * (((ground?.Hit ?? 0) / 100f) + 1)
            * (attacker.Accuracy + (hit.Skill?.HitBonus ?? 0))
            * (1 - attacker.Status.WeaknessStrength);
        aim = Math.Max(1, aim);
        var evasion = ((((ground?.Evasion ?? 0) / 100f) + 1) * (bonus + target.Evasion + (cloak is null ? 0 : target.CloakCharge + cloak.Evasion)))
            + (target.Trait?.Evasion ?? 0);

        // Aim 150 against evasion 50 gives 150 / 200, a chance of 75; the result never falls below
        // 5.
        return Math.Max(5, (int)(aim / Math.Max(1, aim + evasion) * 100));
    }

    /// <summary>Skills that evade roll for themselves, in place of the plain roll.</summary>
    private bool IsDodged(Hit hit)
    {
        var temper = TakesPart(hit, SlotRule.PassesTemper, hit.Target) ? hit.Target.Temper as EvasionSkill : null;
        var habit = TakesPart(hit, SlotRule.PassesHabit, hit.Target) ? hit.Target.Habit as EvasionSkill : null;
        if (temper is null && habit is null)
            return !RollHit(hit, 0);

        var dodged = temper?.TriesToDodge(hit) ?? false;
        // This does not short-circuit: the habit tries even if the temper has dodged, and one
        // success is enough for both to get AfterDodge.
        dodged |= habit?.TriesToDodge(hit) ?? false;
        if (dodged)
        {
            temper?.AfterDodge(hit);
            habit?.AfterDodge(hit);
        }

        return dodged;
    }

    private void Miss(Hit hit, BattleUnit attacker, Shield? cloak)
    {
        var target = hit.Target;
        attacker.Missed = true;
        battle.Tell(new BattleEvent.Dodged(attacker, target));

        // An arrow that misses may still graze.
        if (attacker.Weapon is { Kind: ItemKind.Bow } bow)
            target.TakeHit(attacker, (int)(attacker.Agility * bow.Graze / 100f), HitMode.Pierced, HitSource.Splash);

        target.Trait?.OnEvaded(attacker);
        if (cloak is not null)
        {
            target.CloakCharge = 0;
            target.ChangeHp((int)(cloak.HealShare * target.LostHp));
        }
    }

    /// <summary>
    /// At half the field's diagonal, a bow with Drift 20 loses 0.5 * 30 / 100, or 15 percent of its
    /// aim. A diagonal of 0 means no penalty, which also avoids dividing by zero.
    /// </summary>
    private float RangePenalty(BattleUnit attacker, BattleUnit target) =>
        attacker.Weapon is { Kind: ItemKind.Bow } bow && battle.Field.Diagonal > 0
            ? attacker.DistanceTo(target) / battle.Field.Diagonal * (bow.Drift * 1.5f) / 100
            : 0;
}
