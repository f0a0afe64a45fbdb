/*
 * Holds the figures of all moves, grouped by fighting style. Each row gives a skill id, a number,
 * a formula from the two levels to the figures of the effect, and often a fixed bonus. Each group
 * goes through Of, which writes the style into its rows, and the results are spread into one array
 * in the order of the FightingStyle values. That array is built once, when the class is first
 * initialised, and each reader gets the same one. The formulas are only stored then; they run when
 * somebody calls them with levels.
 */
using static Mistvale.Skills.SkillId;

namespace Mistvale.Skills;

/// <summary>
/// Skills that are used with a weapon, or without one. Two levels feed each formula: the level itself and the
/// one that leaps ahead by three at levels 5, 10 and 15.
/// </summary>
internal static class Moves
{
    /// <summary>
    /// Treat the array as read-only, since all readers share it. A row's group decides its style,
    /// so moving a row changes the style. Casts and whole-number division cut the fraction before
    /// the constant is added: KilnHasOpinions at lv 5 has PercentA 12 + 10 = 22, PercentB 27 + 15 =
    /// 42 and AmountB 1 + 1 = 2. InterestOnInterest gains one chain every four levels and stops at
    /// 4 from lv 12. Some figures shrink: 300 - 10 * lv is 200 at lv 10. From sabre to bow, each
    /// bonus includes the group's own mastery; where hand and palm rows name a mastery, it is
    /// EveryMastery.
    /// </summary>
    public static SkillRow[] Rows { get; } =
    [
        .. Of(FightingStyle.Hand,
        [
            new(GetUpAndTryAgain, 4, (lv, leap) => new(PercentA: 4 * leap + 26, PercentB: leap + 10, ChainCount: 3, HitBonus: -20)),
            new(ShutTheGate, 1, (lv, leap) => new(AmountA: 40 * leap + 160, ChainCount: 1, HitBonus: 3 * lv + 10), new(EveryMastery: 5)),
            new(TieYourBrothersShoes, 3.6f, (lv, leap) => new(PercentA: 2 * leap + 10, AmountA: lv / 2 + 1, ChainCount: 1, HitBonus: 3 * lv + 10)),
            new(PutItBackAfterwards, 4.1f, (lv, leap) => new(PercentA: 2 * leap + 20, ChainCount: 2, HitBonus: 3 * lv + 10)),
            new(RunAlongNow, 6, (lv, leap) => new(AmountA: 15 * leap + 45, ChainCount: lv + 4, HitBonus: -40)) { HitsPerTarget = 4 },
            new(WaitYourTurn, 3, (lv, leap) => new(AmountA: 20 * leap + 50, ChainCount: 1, HitBonus: 3 * lv + 10)),
            new(SayHelloToEveryone, 6.4f, (lv, leap) => new(PercentA: (int)(3.5f * leap) + 30, AmountA: 300 - 10 * lv, HitBonus: -40)) { HitsPerTarget = 4 },
            new(NowCarryTheBigOne, 3.4f, (lv, leap) => new(PercentA: 8 * leap + 22, AmountA: 20 * leap + 40, ChainCount: 1, HitBonus: 3 * lv + 10)),
            new(ComeBackAndShutIt, 4.7f, (lv, leap) => new(PercentA: 2 * leap + 30, AmountA: 4, HitBonus: -40)) { HitsPerTarget = 4 },
            new(EverybodySitDown, 7, (lv, leap) => new(PercentA: leap + 14, AmountA: (lv - 2) / 2 + 1, AmountC: 20 * leap + 100, ChainCount: 2, HitBonus: -30), new(EveryMastery: 10)) { HasDearUpgrade = true },
            new(CallTheOthersIn, 7, (lv, leap) => new(PercentA: leap + 14, AmountA: 5, ChainCount: 30), new(EveryMastery: 10)) { IsLevelGated = false, HasDearUpgrade = true },
            new(LookBusyUntilSupper, 5, (lv, leap) => new()) { IsListed = false },
        ]),

        .. Of(FightingStyle.Palm,
        [
            new(EmptyYourPockets, 6.8f, (lv, leap) => new(PercentA: 5 * leap + 30, PercentB: lv + 8, Chance: 2 * leap + 30, HitBonus: -30), new(EveryMastery: 7)),
        ]),

        .. Of(FightingStyle.Sabre,
        [
            new(InterestOnInterest, 3, (lv, leap) => new(PercentA: 2 * leap + 10, ChainCount: Math.Min(lv / 4 + 1, 4)), new(Agility: 20, SabreMastery: 5)),
            new(WholeTablePays, 3.5f, (lv, leap) => new(PercentA: 12 * leap + 25, Chance: 5 * lv + 40, AmountA: 4 * leap + 10, HitBonus: 6 * lv + 10), new(Spirit: 20, SabreMastery: 5)),
            new(LateFee, 1, (lv, leap) => new(PercentA: 10 * lv + 10, AmountA: 15 * lv + 20, HitBonus: 4 * lv + 10), new(Spirit: 20, SabreMastery: 5)),
            new(MoneyBack, 1, (lv, leap) => new(PercentA: 4 * lv + 10, PercentB: 10 * lv + 20, HitBonus: 4 * lv + 10), new(Agility: 20, SabreMastery: 5)),
            new(ExactChange, 1, (lv, leap) => new(PercentA: 10 * leap + 25, HitBonus: 4 * lv + 10), new(Attack: 20, SabreMastery: 5)),
            new(HeadFullOfFigures, 4.5f, (lv, leap) => new(AmountA: lv / 2 + 2, AmountB: 6 * leap + 60, ChainCount: 3, HitBonus: -25), new(Attack: 10, SabreMastery: 8)) { HitsPerTarget = 3 },
            new(EveryonePaysOnOddDays, 4.1f, (lv, leap) => new(PercentA: 20 * leap + 50, PercentB: 30 * leap + 30, HitBonus: 6 * lv + 20), new(Defence: 30, SabreMastery: 3)),
            new(PoorBoxFirst, 4.3f, (lv, leap) => new(PercentA: 12 * leap + 25, PercentB: 4 * leap + 10, ChainCount: 2, HitBonus: -20), new(Spirit: 25, SabreMastery: 3)),
            new(TiredOfPaying, 3, (lv, leap) => new(ChanceB: 4 * lv + 30, AmountA: lv / 2 + 2, AmountB: 5 * leap + 50, ChainCount: 3, HitBonus: -30), new(Agility: 25, SabreMastery: 3)),
            new(DoubleOrNothing, 5.2f, (lv, leap) => new(PercentA: 10 * leap + 20, PercentB: 50, ChainCount: 6, HitBonus: -30), new(Attack: 10, Agility: 10, SabreMastery: 10)) { HitsPerTarget = 4 },
            new(NobodyLeavesInDebt, 6.2f, (lv, leap) => new(PercentA: 4 * leap + 46, AmountA: (lv + 1) / 4 + 3, ChainCount: 50, HitBonus: -40), new(Attack: 15, Spirit: 15, SabreMastery: 10)) { HitsPerTarget = 4 },
            new(ARoundForTheHouse, 4.6f, (lv, leap) => new(PercentA: 50, PercentB: (int)(1.3f * leap) + 10, Chance: (int)(1.5f * leap) + 30, ChainCount: 3, HitBonus: 5 * lv + 10), new(Attack: 15, Defence: 15, Agility: 15, Spirit: 15, SabreMastery: 2)),
            new(PassTheHatRound, 4.5f, (lv, leap) => new(PercentA: 10 * leap + 20, PercentB: 12 * leap + 30, AmountA: 20 * leap + 35, HitBonus: 6 * lv + 40), new(Attack: 15, HitPoints: 200, SabreMastery: 2)),
            new(LastCoinFliesStraight, 3.2f, (lv, leap) => new(PercentA: 2 * leap, PercentB: 2 * leap + 15), new(HitPoints: 150, SabreMastery: 3)),
            new(DoctorsBill, 3.3f, (lv, leap) => new(Chance: 6 * leap + 30, AmountA: leap / 2 + 2, AmountB: 40 * leap + 40, AmountC: 30 * leap + 70, HitBonus: 6 * lv + 10), new(HitPoints: 120, SabreMastery: 3)),
            new(EveryoneTakesACut, 4.2f, (lv, leap) => new(PercentA: 20 * leap + 20, PercentB: 13, AmountA: 2 * lv, AmountB: 3, HitBonus: 6 * lv + 20), new(Agility: 10, SabreMastery: 8)),
            new(AllAccountsAreSettled, 6.8f, (lv, leap) => new(PercentA: 2 * leap + 12, Chance: 50 * lv + 300), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10, SabreMastery: 15)),
            new(GateRemembers, 6.1f, (lv, leap) => new(PercentA: 10 * leap + 30, PercentB: leap + 14, Chance: 16 * leap + 40), new(Attack: 10, Spirit: 10, SabreMastery: 10)),
        ]),

        .. Of(FightingStyle.Maul,
        [
            new(QuickMarch, 1, (lv, leap) => new(PercentA: 12 * leap + 20, HitBonus: 4 * lv + 10), new(Agility: 20, MaulMastery: 5)),
            new(BigDrum, 1, (lv, leap) => new(AmountA: 50 * leap + 60, HitBonus: 4 * lv + 10), new(MaulMastery: 20)),
            new(FlatNote, 1, (lv, leap) => new(PercentA: 10 * leap + 20, Chance: 6 * lv + 40, AmountA: (lv - 1) / 3 + 1, HitBonus: 4 * lv + 10), new(Spirit: 20, MaulMastery: 5)),
            new(LouderAfterBreakfast, 3.6f, (lv, leap) => new(PercentA: lv + 11, PercentB: lv + 8, AmountA: lv / 2 + 1, HitBonus: 3 * lv + 10), new(HitPoints: 200, MaulMastery: 2)),
            new(SecondBeat, 3, (lv, leap) => new(AmountA: 6 * leap + 50, ChainCount: 1, HitBonus: 3 * lv + 10), new(MaulMastery: 12)),
            new(Encore, 3.4f, (lv, leap) => new(PercentA: 8 * leap + 22, AmountA: 20 * leap + 40, ChainCount: 1, HitBonus: 3 * lv + 10), new(Attack: 20, MaulMastery: 5)),
            new(BrokenDrumStillPlays, 4, (lv, leap) => new(PercentA: leap + 10, PercentB: lv + 12, ChainCount: 3, HitBonus: -20), new(HitPoints: 200, MaulMastery: 5)),
            new(NobodySleptLastNight, 3.9f, (lv, leap) => new(AmountA: lv / 2 + 3, AmountB: 15 * leap + 40, HitBonus: 6 * lv + 20), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10, MaulMastery: 3)),
            new(EverybodyTreadsOnToes, 5.7f, (lv, leap) => new(PercentA: 5 * leap + 15, AmountA: lv + 4, HitBonus: 10 * lv + 30), new(HitPoints: 250, MaulMastery: 5)),
            new(FeastOfEchoes, 4, (lv, leap) => new(PercentB: 8 * leap + 50, ChainCount: 2, HitBonus: 6 * lv + 20), new(Attack: 20, Defence: 20, MaulMastery: 5)),
            new(AllWindowsOut, 5.3f, (lv, leap) => new(PercentA: 15 * leap + 40, AmountA: 4, AmountB: lv + 3, HitBonus: 4 * lv + 10), new(Spirit: 40, MaulMastery: 5)),
            new(DanceWithTheWardrobe, 3, (lv, leap) => new(PercentA: 2 * lv + 13, AmountA: 15 * leap + 20, HitBonus: 4 * lv + 10), new(HitPoints: 200, MaulMastery: 5)),
            new(ThunderSitsDown, 7, (lv, leap) => new(PercentA: leap + 15, HitBonus: 50 * lv + 100), new(HitPoints: 350, MaulMastery: 10)),
            new(TheyAreStillDancing, 7, (lv, leap) => new(PercentA: leap + 14, AmountA: (lv - 2) / 2 + 1, AmountC: 10 * leap + 50, ChainCount: 2, HitBonus: -30), new(MaulMastery: 20)),
        ]),

        .. Of(FightingStyle.Chain,
        [
            new(HeavyPot, 1, (lv, leap) => new(PercentA: 4 * leap + 20, HitBonus: 4 * lv + 10), new(Defence: 20, ChainMastery: 5)),
            new(HeavyBoots, 2, (lv, leap) => new(PercentA: 10 * leap + 20, AmountA: lv + 1, AmountB: 15 * lv + 40, HitBonus: 6 * lv + 10), new(Spirit: 20, ChainMastery: 5)),
            new(Thumbprint, 1, (lv, leap) => new(AmountA: 50 * leap + 80, AmountB: (int)(0.3f * lv) + 1, HitBonus: 4 * lv + 10), new(HitPoints: 100, ChainMastery: 10)),
            new(BigJarLittleJar, 1, (lv, leap) => new(PercentA: (int)(1.5f * leap) + 8, HitBonus: 4 * lv + 10), new(HitPoints: 150, ChainMastery: 5)),
            new(SlowGlaze, 4.6f, (lv, leap) => new(PercentA: lv + 10, AmountA: 30 * leap + 100, AmountB: 2 * leap + 20, ChainCount: 2), new(ChainMastery: 15)),
            new(CrackInTheJar, 4.5f, (lv, leap) => new(PercentA: 2 * leap + 20, AmountA: 10 * leap + 40), new(ChainMastery: 15)) { IsListed = false },
            new(TurnOfTheWheel, 4.8f, (lv, leap) => new(PercentA: (int)(2.5f * leap) + 38, AmountA: 4, HitBonus: -40), new(Agility: 10, ChainMastery: 10)) { HitsPerTarget = 4 },
            new(KilnHasOpinions, 4.7f, (lv, leap) => new(PercentA: (int)(2.5f * lv) + 10, PercentB: (int)(5.5f * lv) + 15, AmountA: lv / 2 + 3, AmountB: lv / 4 + 1, AmountC: lv / 4 + 5, HitBonus: -30), new(Attack: 20, ChainMastery: 5)) { HitsPerTarget = 4 },
            new(KilnBreathesIn, 6.4f, (lv, leap) => new(PercentA: 2 * leap + 20, AmountA: 40 * leap + 300, HitBonus: 15 * lv + 30), new(Defence: 40, ChainMastery: 5)),
            new(ClayIsNeverTired, 6.3f, (lv, leap) => new(PercentA: leap + 15, PercentB: leap, AmountA: (lv - 1) / 3 + 2, ChainCount: 50, HitBonus: -40), new(Attack: 20, Defence: 20, ChainMastery: 5)) { HitsPerTarget = 4 },
            new(MouldAndCast, 3.7f, (lv, leap) => new(PercentA: 10 * leap + 40, HitBonus: 10 * lv + 20), new(Spirit: 20, ChainMastery: 5)),
            new(YouWereClayBefore, 6.5f, (lv, leap) => new(PercentA: (int)(1.5f * leap) + 20, PercentB: 10 * lv + 100, HitBonus: 20 * lv + 90), new(HitPoints: 200, Defence: 20, ChainMastery: 5)),
        ]),

        .. Of(FightingStyle.Fan,
        [
            new(SmokeTheComb, 1, (lv, leap) => new(PercentA: 10 * leap + 30, AmountA: lv / 3 + 1, HitBonus: 4 * lv + 10), new(Spirit: 20, FanMastery: 5)),
            new(PrunedToTheKnuckle, 3, (lv, leap) => new(AmountA: lv / 3 + 2, AmountB: 20 * lv + 100, HitBonus: 4 * lv + 10), new(Attack: 20, FanMastery: 5)),
            new(WaxSeal, 1, (lv, leap) => new(PercentA: leap + 5, AmountA: 5 * leap + 20, HitBonus: 4 * lv + 10), new(Defence: 20, FanMastery: 5)),
            new(BitterHoney, 1, (lv, leap) => new(PercentA: 5 * leap + 30, AmountA: lv / 3 + 1, AmountB: lv + 5, HitBonus: 4 * lv + 10), new(Defence: 20, FanMastery: 5)),
            new(NettlesAtTheAnkle, 1, (lv, leap) => new(AmountA: lv / 3 + 1, AmountB: 20 * lv + 100, HitBonus: 4 * lv + 10), new(HitPoints: 100, FanMastery: 5)),
            new(BorrowedBloom, 4.2f, (lv, leap) => new(PercentA: 2 * lv + 50, PercentB: lv + 20, AmountA: lv / 2 + 1, HitBonus: 4 * lv + 10), new(Attack: 20, FanMastery: 5)) { IsListed = false },
            new(QueensShare, 3.5f, (lv, leap) => new(PercentA: 6 * leap + 25, HitBonus: 6 * lv + 10), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10, FanMastery: 5)),
            new(PollenOnTheSleeve, 4.5f, (lv, leap) => new(PercentA: 2 * lv + 16, ChainCount: 2, HitBonus: 3 * lv + 10), new(FanMastery: 14)),
            new(ALittleFromEveryone, 5, (lv, leap) => new(AmountA: 6 * leap + 30, HitBonus: 20 * leap + 40), new(Attack: 20, Defence: 20, Agility: 20, Spirit: 20, FanMastery: 5)),
            new(WholeHiveTurnsOut, 5, (lv, leap) => new(PercentA: 3 * leap + 20, ChainCount: 2, HitBonus: 2 * lv + 10), new(HitPoints: 300, FanMastery: 5)),
            new(GardenEvensOut, 6, (lv, leap) => new(PercentA: 2 * leap + 18, AmountA: 50 * leap + 70, ChainCount: 5, HitBonus: 3 * lv + 10), new(Attack: 15, Defence: 15, Agility: 15, Spirit: 15, FanMastery: 5)) { HitsPerTarget = 4 },
            new(BeesAreNeverLate, 5.4f, (lv, leap) => new(PercentA: 10 * leap + 30, AmountA: 15 * leap + 45, ChainCount: 3, HitBonus: 3 * lv + 10), new(Agility: 30, FanMastery: 10)),
            new(NoHoneyThisWinter, 6.5f, (lv, leap) => new(PercentA: 4 * leap + 40, PercentB: (int)(1.5f * leap) + 15, HitBonus: 3 * lv + 20), new(Attack: 20, Defence: 20, Agility: 20, Spirit: 20, FanMastery: 20)),
            new(AThousandSmallVisits, 6, (lv, leap) => new(AmountA: 10 * leap + 45, ChainCount: lv + 4, HitBonus: -40), new(Attack: 10, Defence: 10, Agility: 10, Spirit: 10, FanMastery: 5)) { HitsPerTarget = 4 },
            new(ThornsFindTheSlow, 4.6f, (lv, leap) => new(AmountA: (int)(0.7f * lv) + 3, AmountB: (int)(0.3f * lv) + 1, AmountC: 2 * leap + 20, ChainCount: 2, HitBonus: 3 * lv + 10), new(HitPoints: 200, FanMastery: 10)),
        ]),

        .. Of(FightingStyle.Lance,
        [
            new(UnpickedLining, 1, (lv, leap) => new(PercentA: 10 * leap + 50, AmountA: 15 * leap + 60, HitBonus: 4 * lv + 10), new(Defence: 20, LanceMastery: 5)),
            new(LooseThread, 2, (lv, leap) => new(PercentA: 10 * leap + 20, AmountA: 10 * leap + 30, HitBonus: 5 * lv + 10), new(Attack: 20, LanceMastery: 5)),
            new(PinnedToThePattern, 3.2f, (lv, leap) => new(Chance: 3 * lv + 40, AmountA: 8 * leap + 20, AmountB: 20 * leap + 100, AmountC: 50 * leap + 200, HitBonus: 5 * lv + 18), new(Attack: 8, Defence: 8, Agility: 8, Spirit: 8, LanceMastery: 4)),
            new(EveryOtherStitchMends, 4, (lv, leap) => new(PercentA: leap + 25, AmountA: 7 * leap + 50, ChainCount: 1, HitBonus: 5 * lv + 40), new(LanceMastery: 15)),
            new(PrickedMyOwnThumb, 5.6f, (lv, leap) => new(PercentA: 10, PercentB: 2 * leap + 20, ChainCount: 2), new(HitPoints: 300, LanceMastery: 5)),
            new(StitchesNobodyCounted, 3, (lv, leap) => new(PercentA: 7 * leap + 40, AmountA: 2, AmountB: 4), new(Attack: 20, LanceMastery: 5)),
            new(BackStitch, 1.8f, (lv, leap) => new(PercentA: 8 * leap + 40, HitBonus: 4 * lv + 10), new(Attack: 25, LanceMastery: 3)),
            new(NeedleComesBack, 6.1f, (lv, leap) => new(PercentA: 5 * leap + 30, AmountA: 4, AmountB: 5 * leap + 10, AmountC: 50 * leap + 50, HitBonus: -30), new(Attack: 20, LanceMastery: 10)) { HitsPerTarget = 4 },
            new(LostTheThreadAgain, 4.7f, (lv, leap) => new(PercentA: 20 * leap + 20, Chance: 6 * lv + 40, AmountA: leap + 5, AmountB: 30 * leap + 100, HitBonus: 8 * lv + 20), new(Spirit: 20, LanceMastery: 5)),
            new(BorrowedEveryonesCoat, 5.6f, (lv, leap) => new(PercentA: 2 * leap + 20, HitBonus: 15 * lv + 20), new(Defence: 30, LanceMastery: 15)),
            new(HemOfTheWorld, 6.4f, (lv, leap) => new(PercentA: (int)(3.5f * leap) + 30, AmountA: 300 - 10 * lv, HitBonus: -40), new(Attack: 30, LanceMastery: 15)) { HitsPerTarget = 4 },
        ]),

        .. Of(FightingStyle.Bow,
        [
            new(HeronWaits, 1, (lv, leap) => new(PercentA: 7 * leap + 20, Chance: 10 * leap + 30, HitBonus: 4 * leap + 10), new(Agility: 15, BowMastery: 3)),
            new(EvenTheDucksAvoidIt, 3, (lv, leap) => new(AmountB: 10 * leap + 40, AmountC: lv / 2 + 3, ChainCount: 2, HitBonus: 4 * leap + 10), new(BowMastery: 20)),
            new(CootInTheMud, 2, (lv, leap) => new(PercentA: 8 * leap + 20, AmountA: lv / 3 + 1, HitBonus: 5 * leap + 15), new(Defence: 20, BowMastery: 5)),
            new(WetFeathers, 2, (lv, leap) => new(PercentA: 8 * leap + 20, AmountA: lv / 3 + 1, HitBonus: 5 * leap + 15), new(Spirit: 20, BowMastery: 5)),
            new(SoonerOrLaterADuck, 4, (lv, leap) => new(PercentA: 2 * leap + 12, Chance: 150, ChanceB: 40, ChainCount: 5), new(BowMastery: 25)),
            new(AcrossThePond, 2.5f, (lv, leap) => new(PercentA: 15 * leap + 10, HitBonus: 5 * leap + 15), new(BowMastery: 10)),
            new(TwoDucksRise, 3.5f, (lv, leap) => new(PercentA: lv + 10, AmountA: 70 * leap + 50, ChainCount: 1, HitBonus: 3 * leap + 15), new(Agility: 20, BowMastery: 5)),
            new(SwansDoNotKnock, 5.7f, (lv, leap) => new(PercentA: 2 * leap + 20, PercentB: (int)(0.6f * leap) + 10), new(Agility: 15, BowMastery: 5)),
            new(GeeseHaveGoneQuiet, 6, (lv, leap) => new(PercentA: 5 * leap + 15, PercentB: leap + 5, ChainCount: 7, HitBonus: 3 * leap + 10), new(Attack: 15, BowMastery: 5)) { HitsPerTarget = 4 },
            new(MarshLooksBack, 6.5f, (lv, leap) => new(PercentA: 5 * leap + 15, PercentB: (int)(0.6f * leap) + 6, PercentC: leap / 2 + 10, AmountA: lv / 2 + 3, ChainCount: 9, HitBonus: 3 * leap + 10), new(Agility: 20, BowMastery: 5)) { HitsPerTarget = 4 },
        ]),

        .. Of(FightingStyle.Dart,
        [
            new(SkippingStone, 3.8f, (lv, leap) => new(PercentA: 30 - leap, AmountA: 70 * leap + 100, ChainCount: lv / 2 + 1, HitBonus: -20), new(Agility: 15)) { HitsPerTarget = 3 },
            new(WhoThrewThat, 6, (lv, leap) => new(PercentA: 2, ChainCount: lv + 2, HitBonus: -20), new(Agility: 20)) { HitsPerTarget = 4 },
        ]),
    ];

    /// <summary>
    /// Copies each row with the group's style, replacing any style that the row set itself, and
    /// leaves the rest alone, flags such as HitsPerTarget and HasDearUpgrade included. The category
    /// isn't touched, so moves keep the one SkillRow starts with, unlike habits and learnings,
    /// which are stamped with theirs. The query is lazy, but the spread in Rows walks it once while
    /// the array is built, so the copies are made a single time. The type of the parameter is also
    /// what lets the rows be written as a bare "new(...)".
    /// </summary>
    private static IEnumerable<SkillRow> Of(FightingStyle kind, SkillRow[] rows) => rows.Select(row => row with { Style = kind });
}
