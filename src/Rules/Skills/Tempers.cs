/*
 * Gives the numbers behind each temper as rows that pair a skill id with a function from lv and
 * leap to its SkillValues. Some rows add a fixed set of attributes, which stands outside that
 * function and so does not grow with lv or leap. Table holds the raw rows, and Rows is the way
 * out, giving each of them its category on the way. Nothing is stored between calls: the table is
 * built again whenever Rows is read, and a row's numbers are worked out only when its function is
 * called.
 */
using static Mistvale.Skills.SkillId;

namespace Mistvale.Skills;

/// <summary>How somebody is. They act by themselves in a battle.</summary>
internal static class Tempers
{
    /// <summary>
    /// Sets the category in one place, so a row in Table need not name it, and one that did would
    /// be overwritten. Select is lazy: the array is built when Rows is read, but the copies are
    /// made anew on each pass through the result. Whoever needs the same row objects twice must
    /// keep them in a list.
    /// </summary>
    public static IEnumerable<SkillRow> Rows => Table.Select(row => row with { Category = SkillCategory.Temper });

    /// <summary>
    /// A value that a row leaves out stays 0, and the same name can mean different things in two
    /// rows, as the rule that reads it decides. Whole-number division and the int casts drop the
    /// fraction: 1.5f * leap + 10 gives 14 at leap 3, and lv / 3 + 1 stays 1 until lv 3 makes it 2.
    /// Some values fall or change sign: 50 - 3 * lv is held at 5 from lv 15 on, and 3 * lv - 50 is
    /// below zero up to lv 16. A chance of 20 * leap + 40 reaches 100 at leap 3, above the highest
    /// roll of 99.
    /// </summary>
    private static SkillRow[] Table =>
    [
        new(LightFingers, 1, (lv, leap) => new(Chance: 4 * lv + 30, AmountA: 10 * lv, AmountB: 40 * lv)) { IsListed = false },
        new(DeepPockets, 1, (lv, leap) => new(Chance: 4 * lv + 30, AmountA: 10 * lv, AmountB: 40 * lv)) { IsListed = false },
        new(CalmWhenBleeding, 7.5f, (lv, leap) => new(PercentA: (int)(1.5f * leap) + 10, PercentB: (int)(1.5f * leap) + 8), new(HitPoints: 400)) { HasDearUpgrade = true },
        new(AlreadyBehindYou, 6, (lv, leap) => new(PercentA: lv, Chance: 20 * leap + 40), new(Agility: 50)) { HasDearUpgrade = true },
        new(ReturnsEveryFavour, 6.2f, (lv, leap) => new(PercentA: 9 * lv + 15), new(Attack: 15, Defence: 15)),
        new(CheeredByBadNews, 5.8f, (lv, leap) => new(PercentA: 3 * lv + 5, PercentB: 3 * lv + 5), new(Attack: 50)) { HasDearUpgrade = true },
        new(InNoHurryAtAll, 6, (lv, leap) => new(AmountA: 10 * lv + 20, AmountB: 70, AmountC: 3)),
        new(SulksBetweenStorms, 4.5f, (lv, leap) => new(AmountA: 3 * lv + 2 * leap)),
        new(ChangeableMood, 1, (lv, leap) => new(AmountA: 3 * lv + 5)),
        new(FondOfYouFromAfar, 5, (lv, leap) => new(PercentA: 7 * lv)),
        new(NeedsALittleRoom, 8, (lv, leap) => new(PercentA: lv + 10, PercentC: 2 * lv + 20, AmountA: Math.Max(50 - 3 * lv, 5)), new(Defence: 100)) { HasDearUpgrade = true },
        new(CorneredBadger, 2, (lv, leap) => new(PercentA: 2 * lv + 3), new(HitPoints: 200)),
        new(GetsUsedToThings, 3, (lv, leap) => new(AmountA: 15 * leap + 30), new(Defence: 15, Spirit: 15)),
        new(SpitefulAim, 2, (lv, leap) => new(AmountA: 30 * leap + 70, AmountB: 30 * leap + 120), new(Agility: 15)),
        new(HotAndCold, 2, (lv, leap) => new(PercentA: 3 * lv - 50, PercentB: 4 * lv + 41), new(Attack: 10)),
        new(EarlyRiser, 1, (lv, leap) => new(AmountA: 3 * lv + 5), new(Agility: 20)),
        new(UnreasonableOptimist, 5, (lv, leap) => new(PercentA: 4 * lv + 6), new(Spirit: 20)),
        new(HardToPinDown, 3, (lv, leap) => new(AmountA: 2 * leap + 40), new(Agility: 20)),
        new(WearyingCompany, 2, (lv, leap) => new(Chance: 2 * leap + 25, AmountA: lv / 3 + 1), new(HitPoints: 100, Agility: 10)),
        new(SoftOnTheirOwnKind, 3.5f, (lv, leap) => new(PercentA: 4 * leap + 20, PercentB: 75 - 2 * lv), new(Attack: 15, Defence: 15, Agility: 15, Spirit: 15)),
        new(AlwaysComparing, 1, (lv, leap) => new(PercentA: 5 * leap, PercentB: 2 * leap + 10), new(Agility: 20)),
        new(SmallButStubborn, 2, (lv, leap) => new(AmountA: 35 * leap + 30), new(EveryMastery: 10)),
        new(ProudOfAThickCoat, 3, (lv, leap) => new(PercentA: 2 * leap + 10), new(Defence: 40)),
        new(DiscouragingFrown, 2, (lv, leap) => new(AmountA: 5 * leap + 30), new(Attack: 20, Agility: 20)),
        new(JumpyWhenHurt, 1, (lv, leap) => new(Chance: 10 * leap + 50), new(HitPoints: 200)),
        new(DoesNotHearShouting, 6.3f, (lv, leap) => new(PercentA: leap + 2, PercentB: lv / 2 + 12), new(Agility: 15)),
        new(SniffsOutWeakness, 2, (lv, leap) => new(AmountA: 10 * leap + 40), new(Defence: 20)),
        new(ArguesBackwards, 2, (lv, leap) => new(PercentA: 8 * leap + 45), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10, EveryMastery: 5)),
        new(LeansOnEverybody, 5.8f, (lv, leap) => new(PercentA: 25, AmountA: 15 * leap + 40, AmountB: 60 * leap + 200), new(Agility: 15)),
        new(BitterAllTheWayDown, 5, (lv, leap) => new(Chance: 50, AmountA: (int)(0.7f * lv) + 1, AmountB: lv / 5 + 1, AmountC: lv), new(HitPoints: 150, Agility: 15)),
        new(SharpTongue, 1, (lv, leap) => new(Chance: 2 * leap + 40, AmountA: lv + 1)),
        new(NeverSwallowsAnInsult, 5, (lv, leap) => new(Chance: 50, AmountA: lv + 1, AmountB: lv / 5 + 1)),
        new(QuickToBoilAndCool, 3.7f, (lv, leap) => new(PercentA: 4 * lv + 7, Chance: 3 * leap + 15, ChainCount: 1), new(HitPoints: 100, Attack: 20)),
        new(WasExpectingYou, 6.5f, (lv, leap) => new(PercentA: 5 * lv + 20, PercentB: leap + 4, Chance: lv + 25), new(Attack: 20)),
        new(FeelingMuchBetterNow, 6.4f, (lv, leap) => new(PercentA: leap + 26, AmountA: leap + 10), new(HitPoints: 200, Defence: 20, Spirit: 20)),
        new(RemembersEveryKindness, 6, (lv, leap) => new(PercentA: 2 * leap + 11), new(HitPoints: 300)),
        new(LetsTheOthersWait, 6.2f, (lv, leap) => new(PercentA: leap + 11, PercentB: lv + 7, Chance: lv + 20), new(Attack: 20, Defence: 20, Agility: 20, EveryMastery: 6)),
        new(LuckHasATemper, 7.5f, (lv, leap) => new(PercentA: leap + 10, PercentB: leap + 10, PercentC: leap + 10, AmountA: 100 * leap + 400), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)) { IsLevelGated = false, HasDearUpgrade = true },
        new(CollectsYourButtons, 3.5f, (lv, leap) => new(Chance: 3 * leap + 30, AmountA: 3 * leap + 10), new(Defence: 20)),
    ];
}
