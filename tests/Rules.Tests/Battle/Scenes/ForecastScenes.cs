/*
 * Compares what Foresee says about a blow with the blow that is then struck. Most comparisons take
 * the median over a fixed set of dice, through Keeps or Compare, which both rely on Strike and
 * MedianOf. The others look at a single property of the forecast: that it changes nothing, when it
 * calls a blow enough, what comes back, how often a move strikes and whom else it reaches. A
 * forecast has to be taken before the action starts, as striking changes what it is based on.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>What a blow was said to do, and what it did.</summary>
public class ForecastScenes
{
    /// <summary>
    /// Odd, so that there is a middle one: after sorting 21 results it is at index 10.
    /// </summary>
    private const int Tries = 21;

    /// <summary>As likely to do one thing as the other.</summary>
    private static readonly SkillId[] Gambles = [SkillId.DoubleOrNothing, SkillId.KilnBreathesIn];

    public static TheoryData<string> Weapons =>
        ["item.duckford-sabre", "item.fence-maul", "item.bean-lance", "item.smoke-eggs", "item.broken-tiles", "item.fishhooks", .. FirstOf(ItemKind.Chain, ItemKind.Fan, ItemKind.Bow)];

    public static TheoryData<string> Halls =>
        [.. FactionIds.Main, FactionIds.Outcasts, FactionIds.Founded, FactionIds.OldSlippers];

    public static TheoryData<SkillId> Skills =>
        [.. TestWorld.Catalogues.Skills.Rows.Where(row => row.Category != SkillCategory.Learning).Select(row => row.Id)];

    public static TheoryData<string, string> Cases => new()
    {
        { "unit.breath-stone", "item.duckford-sabre" },
        { "unit.breath-stone", "item.smoke-eggs" },
        { "unit.vey", "item.fence-maul" },
        { "unit.vey", "item.broken-tiles" },
        { "unit.vey", "item.fishhooks" },
    };

    /// <summary>
    /// The gambles are expected to miss their forecast. The test therefore fails for a move that
    /// breaks its promise, and also for a gamble that begins to keep it. The order is that of the
    /// catalogue.
    /// </summary>
    [Fact]
    public void EveryMoveKeepsWhatItPromises() =>
        Assert.Equal(Gambles, TestWorld.Catalogues.Skills.Rows.Where(row => row.Category == SkillCategory.Move && !Keeps(row)).Select(row => row.Id));

    [Theory]
    [MemberData(nameof(Cases))]
    public void ABlowTakesWhatWasForetold(string foe, string item)
    {
        var field = new TestField();
        var target = field.AddFoe(field.Realm.Units.Create(foe));
        target.Carried.Add(TestWorld.Catalogues.Items.Make("item.grandfathers-coat")!);
        var (hero, weapon) = (field.Hero, field.Weapon(item));
        // So much accuracy that a miss should not decide the result. The other tests do the same.
        hero.AddAccuracy(100000);
        hero.Unit.SetCoreStats(new(3000, 400, 300, 0, 200));
        field.Battle.Random.State = new RandomSource(Scene.FindDice(low: false)).State;

        var forecast = hero.Foresee(weapon, target);
        hero.StartAction(target, weapon);
        // Stops at the first blow that lands on the target, so later ones cannot blur the
        // comparison.
        field.RunUntil(() => field.Battle.Blows.On(target).Any());
        var blow = field.Battle.Blows.On(target).First();

        // A blow of 200 allows a forecast from 180 to 220.
        Assert.InRange(forecast.Damage, blow.Damage * .9f, blow.Damage * 1.1f);
        Assert.Equal((hero, weapon.Name), (blow.By, blow.With));
    }

    /// <summary>Half of all blows do as much or more, half as much or less.</summary>
    [Theory]
    [MemberData(nameof(Weapons))]
    public void WeaponsDoWhatIsForetold(string weapon) => Compare(weapon, TestField.Somebody(9000, 400, 300, 200, 200), TestField.Somebody(30000, 300, 250, 150, 260));

    [Theory]
    [MemberData(nameof(Halls))]
    public void NoGiftComesAsASurprise(string hall)
    {
        // The same gifted unit strikes first and is struck afterwards, so gifts of attack and of
        // defence are both compared.
        var gifted = TestField.Somebody(9000, 400, 300, 200, 200, hall);
        gifted.Rank = 3;
        Compare("item.duckford-sabre", gifted, TestField.Somebody(30000, 300, 250, 150, 260));
        Compare("item.duckford-sabre", TestField.Somebody(90000, 4000, 300, 200, 200), gifted);
    }

    [Theory]
    [MemberData(nameof(Skills))]
    public void WhoeverThinksOfABlowChangesNothing(SkillId skill)
    {
        var scene = new Scene(TestField.Knowing(TestField.Somebody(9000, 900, 300, 400, 200), skill, 9), round: 3, near: TestField.Knowing(TestField.Somebody(9000, 900, 300, 400, 200), skill, 9));
        var weapon = WeaponFor(TestWorld.Catalogues.Skills[skill]);
        // Full charge makes the moves ready, so a forecast that used one up would be noticed.
        foreach (var move in scene.Fighter.Moves)
            move.AddCharge(move.ChargeNeeded);

        // This first forecast comes before the snapshot, so whatever is only set up on first use
        // is already in it.
        _ = scene.Fighter.Foresee(weapon, scene.Far);
        var before = Everything.In(scene.Battle);
        _ = scene.Fighter.Foresee(weapon, scene.Near);
        _ = scene.Near.ForeseePlain(scene.Hero);

        // A line holds place and value together, so a changed value appears as a line that was not
        // there before.
        Assert.Equal([], Everything.In(scene.Battle).Except(before));
    }

    /// <summary>Whoever reads that a blow is enough relies on it. Whoever has just as much left as a blow takes on the whole may stand, and so may somebody with a guard.</summary>
    [Theory]
    [InlineData("item.duckford-sabre", .6f, 0, true)]
    [InlineData("item.straw-fan", .5f, 0, true)]
    [InlineData("item.straw-fan", 1f, 0, false)]
    [InlineData("item.duckford-sabre", .6f, 40, false)]
    public void WhatIsEnoughEndsIt(string item, float left, int guard, bool isEnough)
    {
        var ends = 0;
        for (var seed = 0; seed < Tries; seed++)
        {
            var field = new TestField();
            var target = field.AddFoe(TestField.Somebody(30000, 300, 250, 0, 260));
            var (hero, weapon) = (field.Hero, field.Weapon(item));
            hero.AddAccuracy(100000);
            target.GuardMeter = guard;
            // The hit points are set to a share of the forecast: with 500 foreseen and .6 they are
            // 300. The guard is set before, as it may enter into the forecast, and the forecast is
            // asked again because the hit points have changed.
            target.Unit.Hp = (int)(hero.Foresee(weapon, target).Damage * left);
            Assert.Equal(isEnough, hero.Foresee(weapon, target).IsEnough);

            // The dice are set after the forecasts, so a seed decides the blow and nothing else.
            field.Battle.Random.State = new RandomSource(seed).State;
            hero.StartAction(target, weapon);
            field.RunUntil(() => field.Battle.Blows.On(target).Any());
            ends += target.IsDown ? 1 : 0;
        }

        // If the blow is enough, the target must fall under all 21 dice. If not, one try in which
        // he stands will do.
        Assert.Equal(isEnough, ends == Tries);
    }

    /// <summary>It is the blow that ends a bout for both: whoever strikes it should have known.</summary>
    [Theory]
    [InlineData(9000)]
    [InlineData(100)]
    public void WhatComesBackIsForetold(int left)
    {
        var scene = new Scene(TestField.Somebody(9000, 900, 1500, 400, 200), round: 3, near: TestField.Knowing(TestField.Somebody(9000, 500, 300, 0, 200), SkillId.ArguesBackwards, 9));
        var (fighter, foe) = (scene.Fighter, scene.Near);
        // Once he has plenty left, once hardly anything. An answer must be foretold in both cases.
        foe.Unit.Hp = left;
        fighter.AddAccuracy(100000);
        fighter.AddActionPoints(200);
        var sabre = WeaponFor(TestWorld.Catalogues.Skills[SkillId.MoneyBack]);
        var foretold = fighter.Foresee(sabre, foe).Answer;

        Assert.True(fighter.StartAction(foe, sabre));
        // Ends with the first blow that comes back, or with the action if none does. The sum is
        // then zero and fails below.
        while (fighter.CurrentAction is not null && !fighter.Battle.Blows.On(fighter).Any())
            fighter.Step();

        Assert.True(foretold > 0);
        Assert.InRange(fighter.Battle.Blows.On(fighter).Sum(blow => blow.Damage), foretold * .8f, foretold * 1.2f);
        // The skill that answers was given to the near foe, so nothing may be foretold from the
        // far one.
        Assert.Equal(0, fighter.Foresee(sabre, scene.Far).Answer);
    }

    /// <summary>The Quiet Ledger cuts the first blows down to next to nothing, and a founder's fire takes six in ten. The next one costs him his life.</summary>
    [Theory]
    [InlineData(FactionIds.QuietLedger, 3)]
    [InlineData(FactionIds.Founded, 5)]
    public void NobodyCountsOnAGiftThatMayFail(string faction, int rank)
    {
        var gifted = TestField.Somebody(9000, 400, 300, 200, 200, faction);
        gifted.Rank = rank;
        var scene = new Scene(gifted, round: 3, near: TestField.Somebody(90000, 4000, 300, 200, 200));

        // ForeseePlain leaves the gift out, while Foresee reckons with it. With 9000 hit points
        // the first must be above 3000 and the second below 900.
        Assert.True(scene.Near.ForeseePlain(scene.Fighter) > gifted.MaxHp / 3);
        Assert.True(scene.Near.Foresee(scene.Near.BareHand, scene.Fighter).Damage < gifted.MaxHp / 10);
    }

    /// <summary>Against three foes. None is said where luck alone decides.</summary>
    [Theory]
    [InlineData(SkillId.WaitYourTurn, 3, 1)]
    [InlineData(SkillId.WaitYourTurn, 4, 2)]
    [InlineData(SkillId.CallTheOthersIn, 3, 5)]
    [InlineData(SkillId.NobodyLeavesInDebt, 3, 12)]
    [InlineData(SkillId.SkippingStone, 3, 1)]
    [InlineData(SkillId.TurnOfTheWheel, 3, 0)]
    public void AMoveSaysHowOftenItStrikesAtMost(SkillId skill, int round, int strikes)
    {
        var scene = new Scene(TestField.Knowing(TestField.Somebody(), skill), round);
        // Without its full charge the move would not be part of the forecast.
        scene.Fighter.Moves[0].AddCharge(scene.Fighter.Moves[0].ChargeNeeded);

        Assert.Equal(strikes, scene.Fighter.Foresee(WeaponFor(TestWorld.Catalogues.Skills[skill]), scene.Near).Strikes);
    }

    [Fact]
    public void AMaulNamesEverybodyWhomItWillReach()
    {
        var scene = new Scene(TestField.Somebody(), round: 3);
        // Others holds those who are hit besides the target, so the near foe himself is not
        // expected in the list.
        BattleUnit[] Reached(string weapon) => [.. scene.Fighter.Foresee((Weapon)TestWorld.Catalogues.Items.Make(weapon)!, scene.Near).Others.Keys];

        Assert.Equal([scene.Beside], Reached("item.fence-maul"));
        Assert.Empty(Reached("item.bean-lance"));
    }

    private static IEnumerable<string> FirstOf(params ItemKind[] kinds) =>
        kinds.Select(kind => TestWorld.Catalogues.Items.Weapons.First(weapon => weapon.Kind == kind).Id);

    /// <summary>
    /// Bare-handed styles get a sabre. For the rest the style is cast to an item kind, so both
    /// enums have to keep the same numbers for the same weapon.
    /// </summary>
    private static Weapon WeaponFor(SkillRow row) =>
        (Weapon)TestWorld.Catalogues.Items.Weapons.First(item => item.Kind == (row.Style is FightingStyle.Hand or FightingStyle.Palm ? ItemKind.Sabre : (ItemKind)row.Style)).Copy(9);

    /// <summary>
    /// Builds a new scene for each throw of the dice, as a strike uses up charge and hit points.
    /// Both bounds are exclusive.
    /// </summary>
    private static bool Keeps(SkillRow row) => MedianOf(dice =>
    {
        var scene = new Scene(TestField.Knowing(TestField.Somebody(9000, 900, 300, 400, 200), row.Id, 9), round: 3);
        scene.Fighter.Moves[0].AddCharge(scene.Fighter.Moves[0].ChargeNeeded);
        return Strike(scene.Fighter, WeaponFor(row), scene.Near, dice);
    }) is > .9f and < 1.1f;

    /// <summary>
    /// The two units stay the same for all tries, but the field is new each time. Both stand on the
    /// same terrain, so it favours neither try nor side.
    /// </summary>
    private static void Compare(string weapon, Unit striker, Unit struck) => Assert.InRange(
        MedianOf(dice =>
        {
            var field = new TestField();
            var (fighter, foe) = (field.AddFriend(striker), field.AddFoe(struck));
            field.Stand(fighter, Terrain.Water);
            field.Stand(foe, Terrain.Water);
            return Strike(fighter, field.Weapon(weapon), foe, dice);
        }),
        .97f,
        1.03f);

    /// <summary>
    /// The median, unlike the mean, is not pulled along by a few very high or very low strikes.
    /// </summary>
    private static float MedianOf(Func<int, float> strike) => Enumerable.Range(0, Tries).Select(strike).Order().ElementAt(Tries / 2);

    /// <summary>What the first strike takes, as a share of what was foretold.</summary>
    private static float Strike(BattleUnit fighter, Weapon weapon, BattleUnit foe, int dice)
    {
        var battle = fighter.Battle;
        fighter.AddAccuracy(100000);
        fighter.AddActionPoints(200);
        // Foreseen before the dice are set, so the forecast cannot use up any of the numbers meant
        // for the strike.
        var foretold = fighter.Foresee(weapon, foe).Damage;

        battle.Random.State = new RandomSource(dice).State;
        Assert.True(fighter.StartAction(foe, weapon));
        // All blows that land on the foe in the same step count together. If the action ends
        // without one, the share is 0.
        while (fighter.CurrentAction is not null && !battle.Blows.On(foe).Any())
            fighter.Step();

        var came = battle.Blows.On(foe).Sum(blow => blow.Damage);
        // Equal values are caught first, so that nothing foretold and nothing done count as kept
        // instead of dividing zero by zero.
        return came == foretold ? 1 : (float)came / foretold;
    }
}
