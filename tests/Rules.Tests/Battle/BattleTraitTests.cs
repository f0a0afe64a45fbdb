/*
 * Checks what the factions' traits do in a fight, mostly by calling a single hook on the trait of
 * a prepared unit. The table pairs a faction with a deed and the expected result, and
 * TeachesForAFight builds the same two units anew for the row that it is given. Two further tests
 * watch the texts that rise over a unit, and the charges, to see that a trait speaks up and spends
 * itself only when it has helped. LuckyDice supplies the state of the random source and is set
 * last, once the units are in place.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>
/// What each faction's teaching does for a member of rank 2 who has 2000 of 4000 hit points, attack 400, defence 250,
/// agility 300 and spirit 200, against somebody with 3000, 500, 200, 150 and 100. All dice are kind.
/// </summary>
public class BattleTraitTests
{
    /// <summary>
    /// Tuples are evaluated from left to right, so the hook runs first and the attributes after it
    /// show its effect. The slippers do two things: a loss of 1000 out of 2000 passes whole and
    /// adds 50 attack, while one of 2000, which would fell the owner, becomes 0, adds 100 and
    /// leaves 2560 hit points. QuietLedger holds 1000 down to 320, and a loss of just 320 stays as
    /// it is.
    /// </summary>
    private static readonly (string Faction, Func<BattleUnit, BattleUnit, object> Deed, object Result)[] Deeds =
    [
        (FactionIds.PatientClay, (owner, _) => owner.Trait!.AdjustOutgoing(1000, critical: false), 1900),
        (FactionIds.CopperToll, (owner, _) => owner.Trait!.AdjustOutgoing(1000, critical: false), 1064),
        (FactionIds.CopperToll, (owner, _) => owner.Trait!.AdjustOutgoing(1000, critical: true), 1150),
        (FactionIds.WinterNeedle, (owner, foe) => owner.Trait!.AdjustPenetration(10, foe), 95),
        (FactionIds.QuietLedger, (owner, _) => (owner.Trait!.AdjustHpChange(-1000, null), owner.Attack, owner.Spirit), (-320, 422, 222)),
        (FactionIds.QuietLedger, (owner, _) => owner.Trait!.AdjustHpChange(-320, null), -320),
        (FactionIds.Outcasts, (owner, foe) => (owner.Trait!.AdjustIncoming(1000, foe), owner.Attack, foe.Attack), (375, 550, 350)),
        (FactionIds.Founded, (owner, foe) => (owner.Trait!.AdjustHpChange(-1000, foe), owner.Hp), (0, 2350)),
        ("hall.old-slippers", (owner, _) => (owner.Trait!.AdjustHpChange(-1000, null), owner.Attack, owner.Hp), (-1000, 450, 2000)),
        ("hall.old-slippers", (owner, _) => (owner.Trait!.AdjustHpChange(-2000, null), owner.Attack, owner.Hp), (0, 500, 2560)),
        (FactionIds.SaffronHive, (owner, foe) => After(() => owner.Trait!.OnStruck(foe), () => (owner.Hp, foe.Hp)), (2200, 2800)),
        (FactionIds.AshenReed, (owner, _) => After(owner.Trait!.OnAimedWell, () => owner.Trait!.Evasion), 75f),
        (FactionIds.AshenReed, (owner, foe) => After(() => owner.Trait!.OnEvaded(foe), () => (owner.Attack, owner.Agility, foe.Defence)), (411, 311, 178)),
        (FactionIds.RollingDrum, (owner, _) => Arrive(owner), (400, true)),
        (FactionIds.RollingDrum, (owner, _) => After(() => Arrive(owner), () => Arrive(owner)), (0, false)),
    ];

    public static TheoryData<string, int> Cases => [.. Deeds.Select((deed, row) => (deed.Faction, row))];

    [Theory]
    [MemberData(nameof(Cases))]
    public void TeachesForAFight(string faction, int row)
    {
        var field = new TestField();
        var member = TestField.Somebody(4000, 400, 250, 300, 200, faction);
        member.Rank = 2;
        var owner = field.AddFriend(member);
        var foe = field.AddFoe(TestField.Somebody(3000, 500, 200, 150, 100));
        member.Wound(2000);
        // Set after the units have joined, so that whatever was drawn before has no bearing on the
        // deed.
        field.Battle.Random.State = LuckyDice();

        Assert.Equal(Deeds[row].Result, Deeds[row].Deed(owner, foe));
    }

    [Fact]
    public void WastesNoNectarOnWhoeverHasLostNothing()
    {
        var field = new TestField();
        var owner = field.AddFriend(TestField.Somebody(faction: FactionIds.SaffronHive));
        var foe = field.AddFoe();
        field.Battle.Random.State = LuckyDice();

        // The owner still has all hit points, so the charge must remain and no text may rise.
        owner.Trait!.OnStruck(foe);
        Assert.Equal((1, 0), (owner.Unit.FactionTrait!.ChargesLeft, field.Events.OfType<BattleEvent.TextRisen>().Count()));
    }

    /// <summary>A blow that is cut down may still be too much, and then nobody reads that the seam holds.</summary>
    [Theory]
    [InlineData(FactionIds.QuietLedger)]
    [InlineData(FactionIds.WinterNeedle)]
    public void SaysOnlyOverWhoeverStandsThatItHasHelped(string faction)
    {
        var field = new TestField();
        var member = new Unit { Id = "unit.test", TemplateId = "unit.test", Faction = faction, Terms = new LifeTerms(RunCount: 11) };
        member.SetCoreStats(new(4000, 500, 500, 500, 500));
        var owner = field.AddFriend(member);
        member.Hp = 1000;

        owner.ChangeHp(-3000);
        Assert.False(owner.IsDown);
        Assert.Single(field.Events.OfType<BattleEvent.TextRisen>());

        // With the charge back, a missing text cannot be put down to a trait that is used up. From
        // 10 hit points even the reduced loss fells the owner, and the single text is still the
        // one from before.
        member.FactionTrait!.Refill();
        member.Hp = 10;
        owner.ChangeHp(-3000);
        Assert.True(owner.IsDown);
        Assert.Single(field.Events.OfType<BattleEvent.TextRisen>());
    }

    /// <summary>
    /// For hooks whose effect has to be read off the units afterwards, within one expression.
    /// </summary>
    private static object After(Action first, Func<object> result)
    {
        first();
        return result();
    }

    /// <summary>
    /// Called twice for RollingDrum: the first arrival gives 400 and piercing, the second neither.
    /// </summary>
    private static object Arrive(BattleUnit owner)
    {
        var action = owner.ActionFor(FightingStyle.Hand)!;
        owner.Trait!.OnArrival(action);
        return (action.TraitDamage, owner.IsPiercing);
    }

    /// <summary>
    /// Only the next roll is sure to be below 5; later ones fall as they may.
    /// </summary>
    private static ulong[] LuckyDice() => Enumerable.Range(0, 9999)
        .Select(seed => new RandomSource(seed).State)
        .First(state => new RandomSource(0) { State = state }.Percent() < 5);
}
