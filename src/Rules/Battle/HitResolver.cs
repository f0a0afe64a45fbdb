/*
 * Turns the force of a blow into a wound and reports it to the battle. Resolve multiplies the
 * force by what striker, target and ground bring along, lets the skills in the temper and habit
 * slots adjust it, checks dodge and guard, and then applies defence. ChangeHp filters the signed
 * result once more, applies and logs it, and Settle passes the damage on to lifesteal and the
 * skills' after-hooks. The resolver keeps no state of its own: what lasts from blow to blow lives
 * on the units and the battle.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// What a blow comes to, from the swing to the wound. <see cref="Resolve"/> tells the whole way in its order;
/// fractions are cut off after each step.
/// </summary>
public sealed partial class HitResolver(BattleController battle)
{
    public const int ClaimingFactor = 7;
    private const int HostileFactor = 3;

    private RandomSource Random => battle.Random;

    private BonusBoard Talents => battle.Realm.Progress.Bonuses;

    /// <summary>Answers the damage: 0 for a dodged blow or none, 2 for one that is not applied.</summary>
    public int Resolve(Hit hit, int amount)
    {
        // A blow of no force, or one at a fallen unit, ends here before any trait or skill hears
        // of it.
        if (amount == 0 || hit.Target.IsDown)
            return 0;

        var damage = Swing(hit, amount);
        damage = AskMove(hit, damage);
        damage = Expose(hit, damage);
        damage = AddBonuses(hit, damage);
        (hit, damage) = StandOnHomeGround(hit, damage);

        // Counters skip this block: they gain no force or critical bonus, charge no moves, and can
        // be neither dodged nor guarded.
        if (hit.Source != HitSource.Counter)
        {
            damage = AddForce(hit, damage);
            damage = Slots(hit, hit.Attacker, damage, (skill, rest) => skill.AdjustDamageDealt(hit, rest));
            // This stands before the dodge, so a plain blow that misses still charges moves.
            ChargeMoves(hit);
            if (IsDodged(hit))
                return 0;

            // The target's skills are asked only once the blow has landed. Those of the attacker
            // had their turn before the dodge.
            damage = Slots(hit, hit.Target, damage, (skill, rest) => Noted(skill, rest, skill.AdjustDamageTaken(hit, rest)));
            damage = MeetGuard(hit, damage);
            // A blow brought down to exactly zero stops here, so its attacker is not remembered
            // and the defence is not asked.
            if (damage == 0)
            {
                ShowNothing(hit);
                return 0;
            }
        }

        RememberAttacker(hit);
        damage = MeetDefence(hit, damage);
        // The check comes after MeetDefence, so a blow that is not applied can still be thrown
        // back in part and still sets LastAttacker.
        if (hit.Mode == HitMode.NotApplied)
            return 2;

        ChangeHp(hit, -damage);
        // Settle and the returned value use the damage as it was before ChangeHp filtered it, so
        // both can be higher than the health really lost.
        if (damage > 0)
            Settle(hit, damage);

        return damage;
    }

    /// <summary>The one road of wounds and healing.</summary>
    public void ChangeHp(Hit hit, int amount)
    {
        var (unit, source) = (hit.Target, hit.Attacker);
        // Positive amounts heal and negative ones wound. Healing is also refused at full health
        // and for objects.
        if (unit.IsDown || unit.HpLocked || unit.Unit.HpLocked || amount == 0 || (amount > 0 && (unit.Hp >= unit.MaxHp || unit.Unit.IsObject)))
            return;

        var breathless = battle.Turns.RoundsOutOfBreath;
        if (amount > 0 && breathless > 0)
            return;

        // Each direction has its own filter: Hobble cuts healing, down to nothing at a
        // CrippleStrength of 1 or more, and Soften cuts wounds.
        amount = amount > 0 ? Hobble(unit, amount) : Soften(unit, amount, source);
        if (amount == 0)
            return;

        amount = Slots(hit, unit, amount, (slot, rest) => Noted(slot, rest, slot.FilterHpChange(rest)));
        if (unit.Trait is { } gift)
            amount = Noted(gift, amount, gift.AdjustHpChange(amount, source));

        // Checked again because the hooks above may have used up the amount, or brought the unit
        // down in the meantime.
        if (amount == 0 || unit.IsDown)
            return;

        // Only wounds get here with breathless above 0, since healing has already returned. With 2
        // such rounds a wound of 10 becomes 30.
        amount *= breathless + 1;
        if (amount > 0)
            unit.Unit.Heal(amount);
        else
            unit.Unit.Wound(-amount);

        // A unit that is kept alive is set back on its feet directly, because ChangeHp turns away
        // whoever is down.
        if (unit.IsDown && unit.IsKeptAlive)
            unit.Unit.Heal(1);

        if (amount < 0)
            battle.Blows.Add(hit, -amount);

        battle.Tell(new BattleEvent.HpChanged(unit, amount, IsPierced(hit), hit.IsCritical));
    }

    private static bool IsPierced(Hit hit) => hit.Mode == HitMode.Pierced || hit.Attacker is { IsPiercing: true };

    /// <summary>The arm and the gifts behind the blow. The styles pass their attack along, so it counts twice.</summary>
    private int Swing(Hit hit, int amount)
    {
        if (hit.Attacker is { } attacker)
        {
            // Frenzy raises only the attack added here, not the amount passed in. Attack 50,
            // FrenzyStrength 0.5 and amount 80 give 75 + 80 = 155.
            amount = (int)(((attacker.Status.FrenzyStrength + 1) * attacker.Attack) + amount);
            amount = attacker.Trait?.AdjustOutgoing(amount, hit.IsCritical) ?? amount;
        }

        return hit.Target.Trait is { } gift ? Noted(gift, amount, gift.AdjustIncoming(amount, hit.Attacker)) : amount;
    }

    /// <summary>Whoever only thinks of a blow wants to know what would soften it.</summary>
    private int Noted(FieldSkill skill, int before, int after)
    {
        // Sizes are compared without their sign because ChangeHp passes wounds as negative
        // numbers: going from -30 to -20 counts as softening.
        if (Math.Abs(after) < Math.Abs(before))
            battle.Rehearsal?.Soften(skill.Bearer, skill.AsGuard);

        return after;
    }

    private int Noted(BattleTrait gift, int before, int after)
    {
        if (Math.Abs(after) < Math.Abs(before))
            battle.Rehearsal?.Soften(gift.Owner, gift.AsGuard);

        return after;
    }

    private static int AskMove(Hit hit, int damage) => hit.Skill is ActionSkill move ? move.AdjustDamage(hit, damage) : damage;

    private int Expose(Hit hit, int damage)
    {
        var target = hit.Target;
        // Exposure counts only for blows with an attacker; the claim, the hero's toughness and the
        // links below count for all.
        if (hit.Attacker is not null)
            damage = (int)((1 + target.Status.ExposureStrength) * damage);
        if (target.Claim.IsOn)
            damage *= ClaimingFactor;
        if (target == battle.HeroUnit)
            damage = (int)((1 - Talents.Total(BonusKind.Toughness)) * damage);

        return (int)((1 - target.Links[AllyKind.DamageTaken]) * damage);
    }

    /// <summary>What the striker, his weapon and the struck one's clothes make of it.</summary>
    private int AddBonuses(Hit hit, int damage)
    {
        var target = hit.Target;
        // Without an attacker no talents or striker's factors apply, and the blow counts as
        // weaponless: a straw man takes 0.4 of it, a stone 0.3.
        if (hit.Attacker is not { } attacker)
            return (int)(target.DamageTakenFactor * target.Unit.PassWards((int)(KindFactor(target, ItemKind.None) * damage), ItemKind.None));

        if (attacker == battle.HeroUnit)
        {
            damage = (int)((attacker.StyleDamageBonus + 1) * damage);
            if (target.IsTreasureBearer)
                damage = (int)((Talents.Total(BonusKind.ChestDamage) + 1) * damage);
        }
        else
        {
            damage = (int)((attacker.AllyStyleBonus + 1) * damage);
            // An attacker whose goodwill is below zero strikes the hero three times as hard.
            if (target == battle.HeroUnit && attacker.Unit.Goodwill < 0)
                damage *= HostileFactor;
        }

        damage = (int)(attacker.DamageDealtFactor * damage);
        damage = (int)(KindFactor(target, attacker.Weapon?.Kind ?? ItemKind.None) * damage);
        // This bonus applies whoever strikes the beast, unlike the chest bonus above, which needs
        // the hero as attacker.
        if (target.Unit.Kind == UnitKind.Beast)
            damage = (int)((Talents.Total(BonusKind.BeastDamage) + 1) * damage);

        return (int)(target.DamageTakenFactor * target.Unit.PassWards(damage, attacker.Weapon?.Kind ?? ItemKind.None));
    }

    /// <summary>
    /// The hit is handed back along with the damage because its mode may change. The change is made
    /// on a copy, so callers must go on with the returned hit or the piercing is lost.
    /// </summary>
    private (Hit Hit, int Damage) StandOnHomeGround(Hit hit, int damage)
    {
        if (battle.HomeGround is not { } ground)
            return (hit, damage);

        if (ground.IsHost(hit.Target))
            damage = (int)((1 - ground.HostGuard) * damage);
        else if (ground.OthersUnguarded && hit.Mode == HitMode.Normal)
            hit = hit with { Mode = HitMode.Pierced };

        if (hit.Attacker is { } attacker && ground.IsHost(attacker))
            damage = (int)((ground.HostPower + 1) * damage);

        return (hit, damage);
    }

    private int AddForce(Hit hit, int damage)
    {
        if (hit.Attacker is not { } attacker)
            return damage;

        // Splash gets the critical bonus only if it is unblockable.
        if (hit.IsCritical && (hit.Source != HitSource.Splash || hit.IsUnblockable))
        {
            // PerfectShare 0.25 and CritDamage 50, with nothing from the links, make a factor of
            // 1.75, so 100 becomes 175.
            var factor = 1 + (attacker.Weapon?.PerfectShare ?? 0) + (attacker.CritDamage / 100f) + attacker.Links[AllyKind.CriticalDamage];
            damage = (int)(factor * damage);
        }

        // Weakness of strength 1 takes off four fifths, so some of the blow is left even then.
        damage = (int)((1 - (0.8f * attacker.Status.WeaknessStrength)) * damage);
        return (int)((1 + ((attacker.Area?.Ground.Attack ?? 0) / 100f)) * damage);
    }

    /// <summary>A plain blow teaches both: the striker all of his moves, the struck one a little of one.</summary>
    private void ChargeMoves(Hit hit)
    {
        // A hit that carries no skill at all is turned away too; only one whose skill has the id
        // None counts as plain.
        if (hit.Attacker is not { } attacker || hit.Source == HitSource.Splash || hit.Skill?.Id != SkillId.None)
            return;

        // Each side's skills can hold back the other: the target's stop the striker from charging,
        // and the striker's stop the target.
        if (!IsDenied(hit.Target))
            attacker.ChargeMoves(1);
        if (!IsDenied(attacker))
            hit.Target.ChargeAnyMove(0.3f);

        static bool IsDenied(BattleUnit by) => by.Slots.Any(skill => skill.KeepsOthersFromCharging());
    }

    /// <summary>What follows from damage that was done.</summary>
    private void Settle(Hit hit, int damage)
    {
        if (hit.Skill is not null && !PassesOver(hit, SlotRule.PassesHabit))
            TellOnlookers(hit.Target, damage);

        if (hit.Attacker is not { } attacker)
            return;

        if (attacker.Weapon is { } weapon)
        {
            // The links' lifesteal counts only with a weapon in hand. A share of 0.25 on 40 damage
            // heals 10.
            var share = (weapon.LifestealPercent / 100f) + attacker.Links[AllyKind.Lifesteal];
            if (share > 0)
                attacker.ChangeHp((int)(share * damage));
        }

        // The hooks return the value unchanged, so temper and habit both hear the same damage.
        Slots(hit, attacker, damage, (skill, rest) =>
        {
            skill.AfterDamageDealt(hit, rest);
            return rest;
        });
        Slots(hit, hit.Target, damage, (skill, rest) =>
        {
            skill.AfterDamageTaken(hit, rest);
            return rest;
        });
    }

    private void TellOnlookers(BattleUnit struck, int damage)
    {
        // The loop runs over a copy, so a skill that changes the list of units does not break it.
        foreach (var other in battle.Units.ToArray())
        {
            if (other == struck)
                continue;

            foreach (var skill in other.Slots)
                skill.OnOtherWounded(damage);
        }
    }

    /// <summary>
    /// Told directly, because ChangeHp returns without an event when the amount is zero.
    /// </summary>
    private void ShowNothing(Hit hit) => battle.Tell(new BattleEvent.HpChanged(hit.Target, 0));

    private static void RememberAttacker(Hit hit)
    {
        if (hit.Attacker is not { } attacker)
            return;

        hit.Target.LastAttacker = attacker;
        hit.Target.LastAttackerSide = attacker.Side;
    }

    /// <summary>Whoever can hardly stand hardly heals.</summary>
    internal static int Hobble(BattleUnit unit, int amount) =>
        (int)MathF.Round((1 - Math.Min(unit.Status.CrippleStrength, 1)) * amount);

    private static float KindFactor(BattleUnit target, ItemKind weapon) => target.Unit.Kind switch
    {
        UnitKind.StrawMan => weapon is ItemKind.Sabre or ItemKind.Maul or ItemKind.Lance ? 0.7f : 0.4f,
        UnitKind.Stone => weapon is ItemKind.Maul or ItemKind.Chain ? 0.6f : 0.3f,
        _ => 1,
    };

    /// <summary>Hands a value through the temper of one unit, and then through its habit.</summary>
    private static int Slots(Hit hit, BattleUnit? unit, int value, Func<BattleSkill, int, int> hook)
    {
        // The order matters: the habit receives what the temper has made of the value. Without a
        // unit, or with both slots empty or passed over, the value comes back unchanged.
        if (unit?.Temper is { } temper && TakesPart(hit, SlotRule.PassesTemper, unit))
            value = hook(temper, value);
        if (unit?.Habit is { } habit && TakesPart(hit, SlotRule.PassesHabit, unit))
            value = hook(habit, value);

        return value;
    }

    /// <summary>
    /// A slot sits out if the blow's own skill passes it over. An attacker with SkipsTemper shuts
    /// out the target's temper as well, but not his own.
    /// </summary>
    private static bool TakesPart(Hit hit, SlotRule slot, BattleUnit unit) =>
        !PassesOver(hit, slot)
        && !(slot == SlotRule.PassesTemper && unit == hit.Target && hit.Attacker is { SkipsTemper: true });

    private static bool PassesOver(Hit hit, SlotRule slot) => hit.Skill is { } skill && skill.SlotRule.HasFlag(slot);
}
