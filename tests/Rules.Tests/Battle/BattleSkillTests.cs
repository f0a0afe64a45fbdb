/*
 * Checks tempers and habits against four tables: damage dealt, damage taken, hit points lost, and
 * other deeds. The test runner gets only a skill and a row number from Rows; the test then looks
 * up the row, prepares a fresh SkillField, and compares one result with the table. The first three
 * tests call a single hook of the skill with 1000 and read what it returns. The fourth lets the
 * row cause something and then reads the battle through the row's own selector. A new case is
 * therefore a new row, and needs a new helper only if its moment or its reading is new.
 */
using Mistvale.Battle;
using Mistvale.Roster;
using Mistvale.Skills;
using static Mistvale.Skills.SkillId;

namespace Mistvale.Tests.Battle;

/// <summary>Each temper and habit by the one thing that it alone does, at level 1.</summary>
public class BattleSkillTests
{
    /// <summary>
    /// Has to stand above the tables: static fields are initialised in the order of the text, and a
    /// table built earlier would hold null in place of this action, which Prepare would then fail
    /// to call.
    /// </summary>
    private static readonly Action<SkillField> AsItIs = _ => { };

    /// <summary>What becomes of the bearer's blow of 1000.</summary>
    private static readonly (SkillId Skill, Action<SkillField> Given, int Damage)[] Dealt =
    [
        (CalmWhenBleeding, AsItIs, 1220),
        (CheeredByBadNews, AsItIs, 1080),
        (InNoHurryAtAll, AsItIs, 1090),
        (SulksBetweenStorms, AsItIs, 1015),
        (SulksBetweenStorms, field => field.Battle.Round = 4, 1000),
        (FondOfYouFromAfar, AsItIs, 1021),
        (CorneredBadger, AsItIs, 1100),
        (SmallButStubborn, AsItIs, 1065),
        (SmallButStubborn, field => field.Foe.AddAttack(-200), 1000),
        (ProudOfAThickCoat, AsItIs, 1120),
        (ProudOfAThickCoat, field => field.Foe.AddDefence(100), 1000),
        (SniffsOutWeakness, field => field.Foe.Status.InflictWeakness(4), 1200),
        (SoftOnTheirOwnKind, AsItIs, 269),
        (SoftOnTheirOwnKind, field => field.Foe.Unit.Gender = Gender.Woman, 1240),
        (SoftOnTheirOwnKind, field => field.Foe.Unit.Kind = UnitKind.Beast, 1000),
    ];

    /// <summary>What becomes of a blow of 1000 at the bearer, before its defence.</summary>
    private static readonly (SkillId Skill, Action<SkillField> Given, int Damage)[] Taken =
    [
        (CalmWhenBleeding, AsItIs, 820),
        (ChangeableMood, AsItIs, 1000),
        (ChangeableMood, field => field.Battle.Round = 4, 968),
        (NeedsALittleRoom, AsItIs, 670),
        (DoesNotHearShouting, AsItIs, 850),
        (DoesNotHearShouting, field => field.Bearer.Unit.Heal(2000), 910),
        (YawnsAndOthersFollow, AsItIs, 895),
        (OpensAllTheCurtains, AsItIs, 895),
        (GetsUsedToThings, field => field.Skill.AdjustDamageTaken(field.BlowTaken(), 500), 955),
        (SitsFacingTheDoor, field => field.Skill.FilterHpChange(-10), 912),
        (ReturnsEveryFavour, field => field.Roll(lucky: true), 904),
        (ReturnsEveryFavour, field => field.Roll(lucky: false), 1000),
        (BorrowsWithoutAsking, AsItIs, 780),
    ];

    /// <summary>What is left of a loss of 1000 when the dice are kind.</summary>
    private static readonly (SkillId Skill, Action<SkillField> Given, int Change)[] Lost =
    [
        (LetsTheBathRunOver, AsItIs, -250),
        (SmilesAtTheHardOnes, AsItIs, -250),
        (NeverFallsEmptyHanded, AsItIs, -790),
        (WearsAllTheWaistcoats, AsItIs, -760),
        (WasExpectingYou, AsItIs, -900),
        (GarglesBeforeBreakfast, AsItIs, -958),
        (HasNotSneezedInYears, AsItIs, -895),
    ];

    /// <summary>What else comes of it, once the moment is there that the skill waits for. All dice are kind.</summary>
    private static readonly (SkillId Skill, Action<SkillField> When, Func<SkillField, object> What, object Result)[] Deeds =
    [
        // Once the bearer has struck
        (CheeredByBadNews, field => field.Strike(), Hp, 2080),
        (InNoHurryAtAll, field => field.Strike(), Hp, 2790),
        (LeansOnEverybody, field => field.Strike(), field => (field.Bearer.Agility, field.Bearer.Hp, field.Foe.Agility, field.Foe.Hp), (355, 2260, 95, 1740)),
        (LeansOnEverybody, field => Twice(() => field.Strike()), field => (field.Bearer.Agility, field.Bearer.Hp), (396, 2455)),
        (SharpTongue, field => field.Strike(), FoesPoison, 2),
        (NeverSwallowsAnInsult, field => field.Strike(), FoesPoison, 2),
        (NeverSwallowsAnInsult, field => field.Bearer.Status.InflictPoison(9), field => field.Bearer.Status.Poison.Strength, 0),
        (BitterAllTheWayDown, field => field.Bearer.Status.InflictPoison(9), field => field.Bearer.Status.Poison.Strength, 8),
        (SpitefulAim, field => field.Skill.AdjustDamageDealt(field.Blow(HitSource.Ranged), 1000), field => field.Foe.Hp < 2000, true),

        // Once the bearer is wounded
        (QuickToBoilAndCool, field => field.Wound(), Attack, 510),
        (QuickToBoilAndCool, field => Both(() => field.Wound(), () => field.Strike()), Attack, 493),
        (WearyingCompany, field => field.Wound(), FoesWeakness, 1),
        (DiscouragingFrown, field => field.Wound(), FoesAttack, 465),
        (ArguesBackwards, field => field.Wound(), field => (field.Foe.Attack, field.Foe.Defence), (200, 500)),
        (PicksOddMushrooms, field => field.Wound(), FoesPoison, 3),
        (PicksOddMushrooms, field => field.Wound(source: HitSource.Ranged), FoesPoison, 0),
        (NeverCountsBruises, field => Even(field).Wound(), Hp, 2085),
        (CollectsYourButtons, field => field.Wound(), field => (field.Bearer.Defence, field.Foe.Defence), (263, 187)),
        (LeavesBurrsOnPeople, field => field.Wound(), field => field.Foe.AttributeSum, 920),
        (ShakesEverybodysHand, field => field.Wound(), field => (field.Foe.Status.Cripple.Strength, field.Foe.Status.Exposure.Strength), (5, 5)),
        (LetsTheBathRunOver, field => field.Wound(mode: HitMode.Pierced), Hp, 2800),
        (DucksBehindYourFriends, field => Often(() => field.Wound()), field => field.Skill.ActionCounter, 5),
        (LetsTheBathRunOver, field => field.Skill.FilterHpChange(-1000), field => field.Foe.Hp < 2000, true),
        (NeverFallsEmptyHanded, field => field.Skill.FilterHpChange(-1000), Attack, 444),
        (WearsAllTheWaistcoats, field => Often(() => field.Roll(lucky: true).Skill.FilterHpChange(-1000)), field => field.Bearer.Defence, 280),
        (FightsBestAfterSoup, field => field.Skill.FilterHpChange(1000), Attack, 460),
        (AlreadyBehindYou, field => Dodge(field), field => (field.Bearer.Attack, field.Bearer.Agility), (404, 303)),
        (StepsAsideForWasps, field => Dodge(field), FoesPoison, 3),

        // At the bearer's turn
        (SitsFacingTheDoor, OwnTurn, field => (field.Foe.Status.Weakness.Strength, field.Foe.Status.Exposure.Strength), (2, 2)),
        (FeelingMuchBetterNow, field => Both(() => field.Bearer.Status.InflictPoison(10), () => OwnTurn(field)), field => (field.Bearer.Status.Poison.Strength, field.Foe.Hp < 2000), (7, true)),
        (LetsTheOthersWait, OwnTurn, field => field.MoveCharge, 2),
        (GarglesBeforeBreakfast, field => Both(() => field.Bearer.Status.InflictPoison(5), () => OwnTurn(field)), field => field.Bearer.Status.NegativeTotal, 0),
        (HumsWhenWounded, field => OwnTurn(Even(field)), field => (field.Foe.Hp < 2000, field.Foe.Attack), (true, 465)),
        (HumsWhenWounded, OwnTurn, Hp, 2280),
        (WritesItAllDown, field => Both(() => field.Wound(), () => OwnTurn(field)), field => (field.Bearer.Hp, field.Foe.Hp < 2000), (2220, true)),
        (VisitsTheHealthyFirst, field => Both(() => field.Foe.Unit.Heal(500), () => OwnTurn(field)), FoesHp, 2080),
        (VisitsTheHealthyFirst, field => OwnTurn(Even(field)), Attack, 440),
        (YawnsAndOthersFollow, OwnTurn, field => (field.Foe.Status.Weakness.Strength, field.Bearer.Defence), (5, 330)),
        (OpensAllTheCurtains, OwnTurn, field => (field.Foe.Status.Exposure.Strength, field.Bearer.Hp), (5, 2275)),
        (GivesWithTheOtherHand, OwnTurn, field => (field.Foe.Attack, field.Foe.Hp), (415, 1780)),
        (GivesWithTheOtherHand, field => OwnTurn(Even(field)), field => (field.Bearer.Attack, field.Bearer.Hp), (468, 2220)),
        (CooksForStrangers, OwnTurn, field => field.Foe.Status.NegativeTotal, 5),
        (TossesACoinForYou, OwnTurn, field => field.Field.Events.OfType<BattleEvent.EffectShown>().Count(), 3),
        (HotAndCold, field => Both(() => OwnTurn(field), field.Skill.OnOwnTurnEnd), Attack, 400),
        (HotAndCold, field => Both(() => field.Roll(lucky: false).Bearer.AddAttack(700), () => Both(() => OwnTurn(field), field.Skill.OnOwnTurnEnd)), Attack, 1100),

        // As its turn ends
        (RemembersEveryKindness, field => Both(() => field.Skill.FilterHpChange(500), Even(field).Skill.OnOwnTurnEnd), field => field.Foe.Hp < 2000, true),
        (SleepsInBoots, field => field.Skill.OnOwnTurnEnd(), Hp, 2040),
        (DarnsEverybodysSocks, field => field.Skill.OnOwnTurnEnd(), Hp, 2100),
        (StepsAsideForWasps, field => Both(() => field.Foe.Status.InflictPoison(1), field.Skill.OnOwnTurnEnd), field => field.Foe.Hp < 2000, true),

        // As somebody else's turn begins
        (EarlyRiser, field => field.Skill.OnTurnStart(field.Bearer), field => field.Bearer.ActionPoints, 12),
        (UnreasonableOptimist, field => field.Skill.OnTurnStart(field.Bearer), field => field.MoveCharge, 3),
        (AlwaysComparing, field => field.Skill.OnTurnStart(field.Foe), field => field.Foe.Hp < 2000, true),
        (AlwaysComparing, field => Even(field).Skill.OnTurnStart(field.Foe), Hp, 2006),
        (AlwaysASpare, field => field.Skill.OnTurnStart(field.Bearer), Hp, 2150),
        (AlwaysASpare, field => OwnTurn(Even(field)), field => field.Bearer.CritChance, 21),
        (BorrowsWithoutAsking, field => field.Skill.OnTurnStart(field.Foe), field => (field.Bearer.Attack, field.Foe.Attack, field.Foe.Status.Confusion.Strength), (425, 475, 5)),
        (WhistlesWhileYouThink, field => field.Skill.OnTurnStart(field.Foe), field => field.Foe.Status.Confusion.Strength, 5),
        (InterruptsWithCrockery, field => field.Skill.OnTurnStart(field.Foe), field => field.Foe.Hp < 2000, true),

        // As somebody is ill, eats or falls
        (WashesTwiceADay, field => field.Bearer.Status.InflictPoison(5), field => field.Bearer.Status.Poison.Strength, 3),
        (HasNotSneezedInYears, field => field.Bearer.Status.InflictPoison(10), field => (field.Bearer.Status.Poison.Strength, field.Bearer.Hp, field.Bearer.Defence), (0, 2400, 275)),
        (PicksOddMushrooms, field => Both(() => field.Foe.Status.InflictPoison(5), field.Foe.Status.EndTurn), field => field.Bearer.Hp > 2000, true),
        (EatsWhileOthersFight, field => field.Friend.TakeHit(field.Foe, 100, skill: field.Foe.PlainMove), field => field.Bearer.Hp > 2000, true),
        (NeverLeavesQuietly, field => field.Skill.OnDefeated(field.Foe), field => (field.Foe.Hp, field.Foe.Status.Confusion.Strength), (720, 7)),
    ];

    /// <summary>
    /// Several rows may share a skill and differ in what is given. SulksBetweenStorms has rows 3
    /// and 4: as it is, 1000 becomes 1015, and with the round set to 4 it stays 1000.
    /// SoftOnTheirOwnKind has three, for 269, 1240 against a woman and 1000 against a beast.
    /// </summary>
    public static TheoryData<SkillId, int> DealtCases => Rows(Dealt);

    /// <summary>
    /// Some rows need a history before the measured blow. GetsUsedToThings first takes a blow of
    /// 500, and the 955 is what becomes of the second one; SitsFacingTheDoor first loses 10 hit
    /// points. ReturnsEveryFavour sets its own dice, since 904 comes with lucky ones and 1000 with
    /// unlucky ones.
    /// </summary>
    public static TheoryData<SkillId, int> TakenCases => Rows(Taken);

    /// <summary>
    /// Losses are negative here, so -250 means that a quarter of the 1000 gets through and -958
    /// that only 42 are spared.
    /// </summary>
    public static TheoryData<SkillId, int> LostCases => Rows(Lost);

    /// <summary>
    /// Rows expects a damage number in third place, which deeds do not have; the 0 only fills the
    /// gap and is not read, as Rows uses nothing but the skill and the position.
    /// </summary>
    public static TheoryData<SkillId, int> DeedCases => Rows([.. Deeds.Select(deed => (deed.Skill, deed.When, 0))]);

    [Theory]
    [MemberData(nameof(DealtCases))]
    public void ChangesWhatItsBearerDeals(SkillId id, int row)
    {
        // No dice are set here, so a row whose outcome hangs on a roll has to call Roll in what it
        // gives.
        var field = Prepare(id, Dealt[row].Given);

        // Asks the hook alone, so the foe's defence and the roll to hit have no part in the
        // number.
        Assert.Equal(Dealt[row].Damage, field.Skill.AdjustDamageDealt(field.Blow(), 1000));
    }

    [Theory]
    [MemberData(nameof(TakenCases))]
    public void ChangesWhatItsBearerTakes(SkillId id, int row)
    {
        var field = Prepare(id, Taken[row].Given);

        // The hook runs before the defence is taken off, which keeps the numbers in the table free
        // of the bearer's own defence.
        Assert.Equal(Taken[row].Damage, field.Skill.AdjustDamageTaken(field.BlowTaken(), 1000));
    }

    [Theory]
    [MemberData(nameof(LostCases))]
    public void ChangesWhatItsBearerLoses(SkillId id, int row)
    {
        // The dice are set after the row's preparation, so nothing done there can use up the lucky
        // roll.
        var field = Prepare(id, Lost[row].Given).Roll(lucky: true);

        Assert.Equal(Lost[row].Change, field.Skill.FilterHpChange(-1000));
    }

    [Theory]
    [MemberData(nameof(DeedCases))]
    public void DoesWhatNoOtherDoes(SkillId id, int row)
    {
        // Here the dice are kind before the deed begins, the other way round from the losses. A
        // row that wants bad luck, or good luck again and again, calls Roll once more within its
        // deed.
        var field = new SkillField(id).Roll(lucky: true);

        Deeds[row].When(field);

        // Both sides are compared as objects, so the expected value must have the type that the
        // selector returns, tuples included. Rows that only ask whether somebody was hurt or
        // healed let the selector compare with 2000 and expect true.
        Assert.Equal(Deeds[row].Result, Deeds[row].What(field));
    }

    /// <summary>
    /// The selectors return object so that a number, a tuple and a truth value fit into the same
    /// column of the table.
    /// </summary>
    private static object Hp(SkillField field) => field.Bearer.Hp;

    private static object Attack(SkillField field) => field.Bearer.Attack;

    private static object FoesHp(SkillField field) => field.Foe.Hp;

    private static object FoesAttack(SkillField field) => field.Foe.Attack;

    private static object FoesPoison(SkillField field) => field.Foe.Status.Poison.Strength;

    private static object FoesWeakness(SkillField field) => field.Foe.Status.Weakness.Strength;

    /// <summary>
    /// Calls the hook without running the battle, so no other unit acts and the round stays what
    /// the row has made it. HotAndCold also needs OnOwnTurnEnd: its attack is then back at 400, or
    /// at 1100 where 700 had been added before, so what the turn itself changed does not last.
    /// </summary>
    private static void OwnTurn(SkillField field) => field.Skill.OnOwnTurnStart();

    /// <summary>
    /// Works only for skills that are an EvasionSkill; with another one the cast throws and the row
    /// fails.
    /// </summary>
    private static void Dodge(SkillField field) => ((EvasionSkill)field.Skill).AfterDodge(field.BlowTaken());

    /// <summary>
    /// Moves the battle to round 4, for skills that do one thing in some rounds and another in
    /// others. GivesWithTheOtherHand leaves the foe at 1780 hit points without it, and brings the
    /// bearer to 2220 with it: 220 either way from 2000. The field is returned so that the call can
    /// stand inside an expression.
    /// </summary>
    private static SkillField Even(SkillField field)
    {
        field.Battle.Round = 4;
        return field;
    }

    /// <summary>
    /// Joins two steps into one expression for the table. Arguments are evaluated before either
    /// step runs: in the row of RemembersEveryKindness, Even(field) is part of a method group and
    /// not of a lambda, so the round is already 4 when the healing of 500 is filtered. A step that
    /// must wait for the first one belongs in a lambda.
    /// </summary>
    private static void Both(Action first, Action then)
    {
        first();
        then();
    }

    /// <summary>
    /// Shows what a repetition is worth: LeansOnEverybody brings its bearer from 2000 to 2260 hit
    /// points with the first blow and to 2455 with the second, so 260 and then only 195.
    /// </summary>
    private static void Twice(Action deed) => Both(deed, deed);

    /// <summary>
    /// Fifty goes are far more than the expected results would allow if every one of them added its
    /// share: the counter of DucksBehindYourFriends must stand at 5 after them.
    /// WearsAllTheWaistcoats rolls lucky dice anew in every go, because one roll uses up the state.
    /// </summary>
    private static void Often(Action deed)
    {
        for (var i = 0; i < 50; i++)
            deed();
    }

    /// <summary>
    /// Builds a new field for the row, so that a changed round, kind or attribute does not reach
    /// the next case. What is given runs before the hook that the test measures.
    /// </summary>
    private static SkillField Prepare(SkillId id, Action<SkillField> given)
    {
        var field = new SkillField(id);
        given(field);
        return field;
    }

    /// <summary>
    /// Turns a table into pairs of skill and index. The delegates stay behind because the runner
    /// can show and store an enum and a number, but not a lambda; the skill is there to build the
    /// field and to name the case, the index to find the row again.
    /// </summary>
    private static TheoryData<SkillId, int> Rows((SkillId Skill, Action<SkillField>, int)[] cases)
    {
        var rows = new TheoryData<SkillId, int>();
        for (var i = 0; i < cases.Length; i++)
            rows.Add(cases[i].Skill, i);

        return rows;
    }
}
