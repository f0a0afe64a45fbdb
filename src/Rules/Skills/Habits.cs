/*
 * Holds the figures of all habits as a table of formulas and fixed bonuses. Each row pairs a skill
 * id with a number, a function that turns the two levels into the figures of an effect, and mostly
 * a bonus that doesn't depend on level. Rows is the way in: it takes the private table and stamps
 * the habit category on a copy of each row. Nothing is kept between calls, and the formulas run
 * only when somebody calls them with levels.
 */
using static Mistvale.Skills.SkillId;

namespace Mistvale.Skills;

/// <summary>What somebody always does. They act by themselves in a battle.</summary>
internal static class Habits
{
    /// <summary>
    /// The category is set here and not in the table, so a new row needs no category of its own,
    /// and one written there would be overwritten. The table is built anew at each read of this
    /// property, and the copies are made while the result is walked through, so walking it twice
    /// makes them twice. Keep the result in a list if the rows are needed more than once. Style is
    /// not set here, so habits keep whatever SkillRow starts with.
    /// </summary>
    public static IEnumerable<SkillRow> Rows => Table.Select(row => row with { Category = SkillCategory.Habit });

    /// <summary>
    /// In the formulas, lv is the plain level and leap the one that jumps ahead. Whole-number
    /// division and the int casts drop the fraction before the constant is added: with leap 5,
    /// (int)(1.5f * leap) + 5 is 7 + 5 = 12, and leap / 3 + 2 is 3. Math.Min caps only the growing
    /// part, so Math.Min((int)(1.5f * leap), 50) + 20 ends at 70, reached from leap 34. Figures
    /// that a row doesn't name keep their defaults, as do flags not set in braces. The last two
    /// rows have no bonus and are not listed.
    /// </summary>
    private static SkillRow[] Table =>
    [
        new(SitsFacingTheDoor, 6.2f, (lv, leap) => new(PercentA: 2 * leap + 20, Chance: 2 * leap + 20, AmountA: leap / 3 + 2), new(Attack: 50)) { HasDearUpgrade = true },
        new(LetsTheBathRunOver, 8, (lv, leap) => new(PercentA: 3 * lv + 40, Chance: lv + 10, AmountA: 300 * lv + 500), new(Defence: 50)) { HasDearUpgrade = true },
        new(TossesACoinForYou, 7.5f, (lv, leap) => new(PercentA: leap + 10, PercentB: leap + 10, PercentC: leap + 20, AmountA: 100 * leap + 400), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)) { IsLevelGated = false, HasDearUpgrade = true },
        new(PicksOddMushrooms, 2, (lv, leap) => new(PercentA: lv + 25, Chance: 3 * lv + 20, AmountA: leap / 3 + 3), new(Defence: 10)),
        new(FightsBestAfterSoup, 3.6f, (lv, leap) => new(PercentA: (int)(1.5f * leap) + 5, Chance: leap + 20), new(HitPoints: 150, Attack: 15)),
        new(SleepsInBoots, 2, (lv, leap) => new(PercentA: lv + 1), new(HitPoints: 100)),
        new(WashesTwiceADay, 3, (lv, leap) => new(Chance: 2 * leap + 30, ChanceB: (int)(1.5f * lv) + 10, AmountA: leap / 2 + 2), new(Attack: 10, Agility: 10, Spirit: 10)),
        new(NeverCountsBruises, 1, (lv, leap) => new(AmountA: 25 * leap + 60, AmountB: 2), new(HitPoints: 100, Defence: 10)),
        new(AlwaysASpare, 2.5f, (lv, leap) => new(Chance: (int)(1.5f * lv) + 10, AmountA: 50 * leap + 100), new(HitPoints: 150, Attack: 15)),
        new(EatsWhileOthersFight, 3.9f, (lv, leap) => new(PercentA: 2 * leap + 5, Chance: 3 * lv + 45), new(HitPoints: 100, Defence: 15)),
        new(LeavesBurrsOnPeople, 3.8f, (lv, leap) => new(AmountA: 10 * leap + 20), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(WearsAllTheWaistcoats, 4.7f, (lv, leap) => new(PercentA: 5, PercentB: 2 * leap + 22, PercentC: (int)(1.5f * leap), Chance: leap + 25), new(HitPoints: 150)),
        new(StepsAsideForWasps, 5.9f, (lv, leap) => new(Chance: 10 * leap + 50, AmountA: leap / 2 + 3, AmountB: 10 * leap + 150), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(GarglesBeforeBreakfast, 5.1f, (lv, leap) => new(PercentA: leap + 20, Chance: 2 * lv + 25, ChanceB: lv + 40), new(Spirit: 40)),
        new(BorrowsWithoutAsking, 6.5f, (lv, leap) => new(PercentA: 2 * lv + 20, PercentB: 10, Chance: 3 * lv + 25, AmountA: 5 * leap + 20, AmountB: 5), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(HumsWhenWounded, 7, (lv, leap) => new(PercentA: 4 * lv + 20, PercentB: 2 * lv + 5, PercentC: 2 * lv + 5), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(WhistlesWhileYouThink, 5, (lv, leap) => new(Chance: 2 * lv + 45, AmountA: lv / 2 + 4, AmountB: lv / 4 + 1), new(Spirit: 40)),
        new(DucksBehindYourFriends, 5.9f, (lv, leap) => new(PercentA: 7 * leap + 50, PercentB: (int)(1.3f * lv) + 5, Chance: 50), new(HitPoints: 50)),
        new(SmilesAtTheHardOnes, 6.3f, (lv, leap) => new(PercentA: leap + 10, Chance: (int)(1.5f * leap) + 20), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(HasNotSneezedInYears, 6.1f, (lv, leap) => new(PercentA: (int)(1.2f * leap) + 20, Chance: (int)(1.5f * leap) + 25), new(HitPoints: 300, Defence: 30)),
        new(WritesItAllDown, 6, (lv, leap) => new(PercentA: 2 * lv + 20, PercentB: 2 * leap + 30), new(HitPoints: 400)),
        new(VisitsTheHealthyFirst, 6.5f, (lv, leap) => new(PercentA: lv + 20, PercentB: lv / 2 + 10), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(NeverFallsEmptyHanded, 6.5f, (lv, leap) => new(PercentA: leap + 20, PercentB: 10, AmountA: 4 * leap + 40), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(ShakesEverybodysHand, 7, (lv, leap) => new(PercentA: 5, Chance: 2 * leap + 20, AmountA: lv + 4), new(HitPoints: 100, Attack: 10, Defence: 10, Agility: 10, Spirit: 10)),
        new(YawnsAndOthersFollow, 7, (lv, leap) => new(PercentA: Math.Min((int)(1.5f * leap), 50) + 20, AmountA: leap / 2 + 5, AmountB: leap + 15), new(Defence: 20)),
        new(OpensAllTheCurtains, 6.2f, (lv, leap) => new(PercentA: Math.Min((int)(1.5f * leap), 50) + 20, AmountA: leap / 2 + 5, AmountB: 5 * leap + 50), new(HitPoints: 200)),
        new(GivesWithTheOtherHand, 6, (lv, leap) => new(PercentA: 2 * lv + 15, PercentB: 5 * leap + 50), new(HitPoints: 200, Attack: 20, Defence: 20, Agility: 20, Spirit: 20)) { HasDearUpgrade = true },
        new(CooksForStrangers, 6, (lv, leap) => new(AmountA: leap + 4), new(HitPoints: 200, Attack: 20, Defence: 20, Agility: 20, Spirit: 20)) { HasDearUpgrade = true },
        new(DarnsEverybodysSocks, 3.6f, (lv, leap) => new(PercentA: leap + 4), new(HitPoints: 100)),
        new(InterruptsWithCrockery, 5.2f, (lv, leap) => new(PercentA: 10 * leap + 30, Chance: 3 * lv + 30), new(Attack: 40)),
        new(NeverLeavesQuietly, 4, (lv, leap) => new(PercentA: 2 * leap + 30, AmountA: leap + 6)) { IsListed = false },
        new(CountsTheStairs, 4, (lv, leap) => new(PercentA: 3 * leap + 30)) { IsListed = false },
    ];
}
