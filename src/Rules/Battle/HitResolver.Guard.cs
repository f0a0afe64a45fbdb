/*
 * Takes off what protects the struck unit, in three stages. MeetGuard may cut the blow before it
 * is counted, MeetDefence sends it through buckler, ground, defence and shield, and Soften has its
 * say when ChangeHp applies a wound. PassDefence and Soften also serve the forecast, so the rolls
 * are kept apart in MeetGuard and ThrowBack.
 */
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <content>What stands between a blow and whoever is struck: guard, defence, ground and shield.</content>
public sealed partial class HitResolver
{
    private const float GuardedShare = 0.3f;

    /// <summary>People learn to guard from being hit; in the end a guard takes most of a blow.</summary>
    private int MeetGuard(Hit hit, int damage)
    {
        var target = hit.Target;
        if (hit.Attacker is not { } attacker || attacker == target || target.Unit.Kind != UnitKind.Person)
            return damage;

        // Equal base defences add 20 + 5 = 25, and one blow adds at most 60. The meter grows
        // before the check, so pierced blows teach as well.
        target.GuardMeter += Math.Min((int)((float)target.BaseDefence / Math.Max(1, attacker.BaseDefence) * 20) + 5, 60);
        // The roll starts at 50, so a meter of 50 or less never guards. Between equals, starting
        // from an empty meter, the third blow (75) is the first that can be guarded.
        if (IsPierced(hit) || Random.Next(50, 121) >= target.GuardMeter || hit.IsUnblockable)
            return damage;

        target.GuardMeter = 0;
        battle.Rehearsal?.Soften(target, BattleTexts.AGuard);
        battle.Tell(new BattleEvent.EffectShown(target, BattleEffect.Guarded));
        return (int)(damage * GuardedShare);
    }

    private int MeetDefence(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        // The buckler takes its share before ground and defence, so what flies back is reckoned
        // from the undiminished damage.
        damage = PassDefence(hit, ThrowBack(hit, damage));
        if (hit.Attacker is { } attacker)
            hit.Target.Trait?.OnStruck(attacker);

        return ShieldAgainst(hit.Attacker, hit.Target)?.Pass(damage) ?? damage;
    }

    /// <summary>What the ground and the struck one's own defence leave of it.</summary>
    private static int PassDefence(Hit hit, int damage)
    {
        var (attacker, target) = (hit.Attacker, hit.Target);
        if (target.Area?.Ground is { } ground)
            damage = (int)((1 - (ground.Guard / 100f)) * damage * ((ground.Exposure / 100f) + 1));

        var defence = (float)target.Defence;
        if (attacker is not null && hit.Source != HitSource.Counter)
        {
            var penetration = attacker.Trait?.AdjustPenetration(attacker.Penetration, target) ?? attacker.Penetration;
            // Defence 100 with penetration 20 and DefenceIgnore 50 leaves 80 * 0.5 = 40; a pierced
            // blow halves that again to 20.
            defence = Math.Max(0, defence - penetration) * (1 - (attacker.DefenceIgnore / 100f));
        }

        if (IsPierced(hit))
            defence /= 2;

        return Unit.PassDefence(damage, defence);
    }

    private int ThrowBack(Hit hit, int damage)
    {
        if (hit.Source != HitSource.Close
            || ShieldAgainst(hit.Attacker, hit.Target, ItemKind.Buckler) is not { } buckler
            || Random.Percent() >= buckler.Chance)
        {
            return damage;
        }

        var returned = (int)(buckler.ReturnShare * damage);
        if (returned > 0 && hit.Attacker is { } attacker)
        {
            battle.Tell(new BattleEvent.EffectShown(hit.Target, BattleEffect.ThrownBack));
            // Sent as a Counter, it fails the Close test above, so two bucklers cannot throw one
            // blow back and forth.
            attacker.TakeHit(hit.Target, returned, source: HitSource.Counter, cause: buckler.Name);
        }

        return damage - returned;
    }

    /// <summary>
    /// The amount is a negative health change. A breath stone facing a loss of 120 from a source
    /// with Spirit 30 loses 30, and without a source it loses nothing.
    /// </summary>
    private int Soften(BattleUnit unit, int amount, BattleUnit? source)
    {
        // A breath stone gives way to spirit alone.
        if (unit.Unit.Kind == UnitKind.BreathStone)
            amount = Math.Max(amount, -(source?.Spirit ?? 0));

        return ShieldAgainst(source, unit, ItemKind.Coat)?.Soften(amount) ?? amount;
    }

    private static Shield? ShieldAgainst(BattleUnit? attacker, BattleUnit target) =>
        target.Shield is { } shield && !(attacker?.Trait?.PassesShield() ?? false) ? shield : null;

    private static Shield? ShieldAgainst(BattleUnit? attacker, BattleUnit target, ItemKind kind) =>
        target.Shield?.Kind == kind ? ShieldAgainst(attacker, target) : null;
}
