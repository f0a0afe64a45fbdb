/*
 * Checks damage to the last point by letting one unit strike another on a field with fixed dice.
 * The first blow is plain, and the second combines a critical, piercing lance blow with a wall, a
 * cloak and a faction's own effect. Both compare the returned damage with the state the two units
 * are left in.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Two blows, worked out by hand from the swing to the wound.</summary>
public sealed class HitResolverTests
{
    /// <summary>
    /// The exact figures below hold for this seed.
    /// </summary>
    private readonly TestField field = new(seed: 4);

    [Fact]
    public void APlainBlowIsSoftenedByDefenceAlone()
    {
        var attacker = Stand(field.AddFriend(TestField.Somebody(attack: 400, defence: 200)), Terrain.Water);
        var struck = Stand(field.AddFoe(TestField.Somebody(hp: 3000, defence: 300)), Terrain.Water);

        Assert.Equal(615, struck.TakeHit(attacker, 400, skill: attacker.PlainMove));
        // Here the whole damage is lost: 3000 - 615 = 2385.
        Assert.Equal(2385, struck.Hp);
        Assert.Equal(35, struck.GuardMeter);
    }

    /// <summary>A wounded lancer strikes a member of the Ledger who stands at a wall behind a cloak.</summary>
    [Fact]
    public void APiercedCriticalBlowPassesWallCloakAndLedger()
    {
        var attacker = Stand(field.AddFriend(TestField.Somebody(attack: 502, defence: 300)), Terrain.Water);
        // The wound leaves the attacker at 2000, from which the lance's gain is counted.
        attacker.ChangeHp(-1000);
        attacker.Weapon = new Weapon { Id = "item.lance", Kind = ItemKind.Lance, Count = 1, BaseAttack = 90, BaseAccuracy = 30, DefenceIgnorePercent = 20, LifestealPercent = 10 };

        var clerk = TestField.Somebody(hp: 3010, attack: 100, defence: 600, agility: 100, spirit: 100, faction: FactionIds.QuietLedger);
        clerk.Rank = 2;
        clerk.Inventory.Bag.Add(new Shield { Id = "item.cloak", Kind = ItemKind.Cloak, Count = 1, BaseDefence = 50, DefencePerCopy = 4, Evasion = 43, EvasionPerHit = 33 });
        var struck = Stand(field.AddFoe(clerk), Terrain.Wall);

        Assert.Equal(916, struck.TakeHit(attacker, attacker.AttackValue, HitMode.Pierced, skill: attacker.PlainMove, critical: true));
        // The returned 916 is not what the clerk loses, which is 3010 - 2770 = 240.
        Assert.Equal((2770, 45, 33), (struck.Hp, struck.GuardMeter, struck.CloakCharge));
        // Each value stands 21 above what the clerk was given: 100 became 121, and 600 became 621.
        Assert.Equal((121, 621, 121, 121), (struck.Attack, struck.Defence, struck.Agility, struck.Spirit));
        // Ten percent of the returned 916, rounded down, is 91. Taken from the 240 lost it would
        // be only 24.
        Assert.Equal(2000 + 91, attacker.Hp);
    }

    private BattleUnit Stand(BattleUnit unit, Terrain terrain)
    {
        field.Stand(unit, terrain);
        return unit;
    }
}
