/*
 * Checks the course of a battle from the order of turns to defeat, claim and handover. Tests of
 * single rules use a TestField, where units are placed by hand and values such as Round or Hp are
 * set directly; tests of whole visits use a BattlingLife, which starts at a real place and runs
 * until a condition holds. Each test builds its own, so no state passes between them. Many listen
 * to Battle.Happened or read the lines shown to the player, and have to subscribe or clear those
 * before the step they check.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Rounds, turns, points, and the ways to the end.</summary>
public sealed class BattleFlowTests
{
    /// <summary>
    /// The slow foe is added first, so the expected order can't come from the order of arrival. Six
    /// turns are two full rounds of three units, and three rounds move the calendar by three ticks.
    /// </summary>
    [Fact]
    public void TheQuickestActsFirstAndEverybodyOnceInEachTickOfTheWorld()
    {
        var field = new TestField();
        var slow = field.AddFoe(TestField.Somebody(hp: 1000000, agility: 100));
        var quick = field.AddFoe(TestField.Somebody(hp: 1000000, agility: 300));
        field.Hero.Ai.AutoPlay = true;
        field.Hero.HpLocked = true;
        field.Hero.SkipTurn();
        var (round, ticks) = (field.Battle.Round, field.Realm.Progress.Calendar.TicksElapsed);
        field.RunUntil(() => field.Battle.Round == round + 3);

        // Turns before the first RoundStarted belong to a round already under way and would shift
        // the pattern.
        var turns = field.Events.SkipWhile(told => told is not BattleEvent.RoundStarted)
            .OfType<BattleEvent.TurnStarted>()
            .Select(turn => turn.Unit)
            .Take(6);
        Assert.Equal([quick, slow, field.Hero, quick, slow, field.Hero], turns);
        Assert.Equal(ticks + 3, field.Realm.Progress.Calendar.TicksElapsed);
    }

    /// <summary>Steps between the end of one turn and the beginning of the next.</summary>
    [Theory]
    [InlineData(false, 25)]
    [InlineData(true, 70)]
    public void TheNextOneMovesWhenTheLastBlowHasBeenSeen(bool falls, int steps)
    {
        // The second foe keeps the fight going when the first has fallen; that fall makes the
        // pause 45 steps longer, 70 instead of 25.
        var field = new TestField();
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        field.AddFoe(TestField.Somebody(hp: 1000000));
        if (falls)
            foe.Unit.Hp = 0;

        var began = 0;
        field.Battle.Happened += told => began = told is BattleEvent.TurnStarted ? field.Battle.Clock.Steps : began;
        for (var late = 0; late < 7; late++)
            field.Battle.Step();

        // Read right before the hero ends his turn, so the difference covers the pause alone and
        // not the seven steps before it.
        var ended = field.Battle.Clock.Steps;
        field.Hero.SkipTurn();
        field.RunUntil(() => began > 0);
        Assert.Equal(steps, began - ended);
    }

    /// <summary>A habit may fell them then, and whoever is asked for a command over the fallen would walk away from his victory.</summary>
    [Fact]
    public void WhoeverFellsTheLastFoeAsHisTurnBeginsHasWon()
    {
        // The reserve is emptied so that nobody replaces the fallen.
        var valley = new BattlingLife();
        valley.StartAt(PlaceIds.LeaningPines);
        valley.WaitForCommand();
        valley.Battle.CrowdSide.Reserve.Clear();
        var (hasBegun, isWon) = (false, false);
        valley.Battle.Happened += told =>
        {
            isWon |= told is BattleEvent.FightDecided;
            if (told is not BattleEvent.TurnStarted { Unit.IsHero: true })
                return;

            hasBegun = true;
            // The assignment runs from left to right, so the attacker is named before the Hp drops
            // to 0.
            foreach (var foe in valley.Battle.CrowdSide.FieldUnits)
                (foe.LastAttacker, foe.Unit.Hp) = (valley.Battle.HeroUnit, 0);
        };
        valley.Battle.HeroUnit!.SkipTurn();
        // Stops at the victory or at a request for a command, whichever comes first after his turn
        // has begun; the second without the first is the failure. The cap keeps a stuck battle
        // from running forever.
        for (var step = 0; step < 60000 && !(hasBegun && (isWon || valley.Battle.AwaitsCommand)); step++)
            valley.Battle.Step();

        Assert.True(isWon);
    }

    /// <summary>
    /// Round 100 is the last that heals: 1000000 less 1000 plus 100 is 999100, and the same 100 in
    /// round 101 changes nothing.
    /// </summary>
    [Fact]
    public void AfterAHundredRoundsWithoutAFallNobodyHeals()
    {
        var field = new TestField();
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        foe.Unit.Wound(1000);
        field.Battle.Round = 100;
        foe.ChangeHp(100);
        Assert.Equal(999100, foe.Hp);

        field.Battle.Round = 101;
        foe.ChangeHp(100);
        Assert.Equal(999100, foe.Hp);
    }

    /// <summary>Whoever grows with each round begins with the fight.</summary>
    [Fact]
    public void AStrollIsNoPartOfTheFight()
    {
        var field = new TestField();
        field.Battle.Round = 12;
        field.AddFoe();
        Assert.Equal(1, field.Battle.RoundOfFight);
    }

    /// <summary>
    /// Nothing is spent between the two turns, so points add up: 1000 agility on rocks brings 140,
    /// then 280. The last row shows the ceiling, where 400 stays 400.
    /// </summary>
    [Theory]
    [InlineData(0, Terrain.Water, 100, 200)]
    [InlineData(1000, Terrain.Water, 105, 210)]
    [InlineData(1000, Terrain.Rocks, 140, 280)]
    [InlineData(1000, Terrain.OpenGround, 168, 336)]
    [InlineData(20000, Terrain.Rocks, 400, 400)]
    public void AgilityAndGroundBringActionPoints(int agility, Terrain terrain, int first, int second)
    {
        var field = new TestField();
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000, agility: agility));
        field.Stand(foe, terrain);

        foreach (var points in new[] { first, second })
        {
            // Has to be asked before TurnBegins, as it foretells how many actions the coming
            // points will pay for.
            var foreseen = foe.ForeseeCommands();
            foe.TurnBegins(foe);
            Assert.Equal((points, points / BattleUnit.ActionCost), (foe.ActionPoints, foreseen));
        }
    }

    /// <summary>
    /// The chance alone is measured when he is already among the friends but not yet on the field,
    /// so the 19 points come from his standing there. Falling and withdrawing must both take them
    /// away again.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatAFriendLendsGoesWithHim(bool falls)
    {
        var field = new TestField();
        var friend = TestField.Somebody();
        (friend.AllyBonusKind, friend.AllyBonusLevel) = ((int)AllyKind.CriticalChance, 2);
        field.Realm.Factions.Friends.Add(friend);
        var alone = field.Hero.CritChance;

        var unit = field.AddFriend(friend);
        Assert.Equal(alone + 19, field.Hero.CritChance);

        if (falls)
            friend.Hp = 0;
        else
            field.Hero.Side.Withdraw(unit);

        field.Hero.Side.RemoveFallen();
        Assert.Equal(alone, field.Hero.CritChance);
    }

    /// <summary>Nobody stands on when the fight is told to be over, and no hero gets up beside himself.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhomALastBreathFellsGoesWithWhoeverBreathedIt(bool isHero)
    {
        var field = new TestField();
        var slayer = isHero ? field.Hero : field.AddFriend();
        var crowd = field.Battle.CrowdSide;
        crowd.AddToReserve(TestField.Knowing(TestField.Somebody(hp: 100000), SkillId.NeverLeavesQuietly));
        var fallen = crowd.DeployNext(animate: false)!;
        fallen.LastAttacker = slayer;
        fallen.Unit.Hp = 0;

        // No step follows, so the slayer has to be gone by the time SkipTurn returns.
        field.Hero.SkipTurn();
        Assert.DoesNotContain(slayer, field.Battle.Units);
    }

    /// <summary>
    /// The limits are checked along the way and not just at the end, since a crowd too large could
    /// have thinned out by round 30.
    /// </summary>
    [Fact]
    public void ThereIsRoomForSeven()
    {
        var valley = new BattlingLife();
        valley.StartAt(PlaceIds.LeaningPines);
        valley.RunUntil(() => valley.Battle.Round == 30, () =>
        {
            Assert.True(valley.Battle.Units.Count <= GameConstants.FieldLimit);
            Assert.True(valley.Battle.CrowdSide.FieldUnits.Count <= 4);
        });

        Assert.Contains(valley.Battle.Units, unit => unit.Side == valley.Battle.CrowdSide);
        Assert.True(valley.Life.Territory.StateOf(PlaceIds.LeaningPines).Defenders < 30);
    }

    /// <summary>
    /// The 5000 herbs leave enough to pay the 1600 in full, and the stock is read after arrival so
    /// that only the defeat is counted.
    /// </summary>
    [Fact]
    public void TheBeatenWakeUpAtHomeAndPayWithHerbs()
    {
        var valley = new BattlingLife();
        valley.Life.Hero.SetCoreStats(new(1000, 100, 100, 100, 100));
        valley.Life.Progress.Stocks.Add(Stock.Herbs, 5000, ignoreCap: true);
        valley.StartAt(PlaceIds.LeaningPines);
        var herbs = valley.Life.Progress.Stocks.Herbs;
        valley.FellUntil(() => valley.Battle.Data.PlaceId == valley.Life.Hero.Faction, unit => unit.IsHero);

        Assert.Equal(1600, herbs - valley.Life.Progress.Stocks.Herbs);
        Assert.Equal(1, valley.Life.Hero.HpRatio);
    }

    /// <summary>
    /// The answer is lined up before the start, because asking to leave is what brings up the
    /// question. The same blow of 100 is struck before and during the claim and must hurt about
    /// seven times as much.
    /// </summary>
    [Fact]
    public void APlaceIsClaimedInThirtyTurnsThatHurt()
    {
        var valley = new BattlingLife();
        var place = valley.Life.Territory.StateOf(PlaceIds.LeaningPines);
        place.Owner = null;
        valley.Life.Hero.Rank = 2;
        valley.Player.WillChoose(1);
        valley.StartAt(PlaceIds.LeaningPines);
        valley.WaitForCommand();
        var hero = valley.Battle.HeroUnit!;
        var before = hero.TakeHit(null, 100, source: HitSource.Splash);

        valley.Battle.Visit.RequestLeave();
        Assert.Equal(30, hero.Claim.TurnsLeft);
        Assert.Equal(7f, (float)hero.TakeHit(null, 100, source: HitSource.Splash) / before, 0.2f);

        // Locked only after both blows are measured, to bring him through the thirty turns.
        hero.HpLocked = true;
        valley.RunUntil(() => valley.Read.Exists(line => line.Contains("Leaning Pines") && line.Contains("merit")));
        Assert.False(valley.Battle.HasEnded);
        Assert.Equal(valley.Life.Hero.Faction, place.Owner);
    }

    /// <summary>
    /// The second battle starts while the first still runs: that one must end exactly once, release
    /// the clock, and leave him with full health despite the wound.
    /// </summary>
    [Fact]
    public void WhateverBeginsEndsWhatRuns()
    {
        var valley = new BattlingLife();
        var ends = 0;
        valley.Battle.Happened += told => ends += told is BattleEvent.Ended ? 1 : 0;
        valley.StartAt(PlaceIds.PracticeYard, BattleKind.Guided);
        valley.WaitForCommand();
        valley.Life.Hero.HpLocked = false;
        valley.Life.Hero.Wound(900_000);
        // A line left waiting must be dropped with its battle; its callback fails the test if it
        // is ever run.
        valley.Life.Dialogue.AddLine(null, "There is more.", () => Assert.Fail("Nobody is there any more."));

        BattleData.StartBattle(valley.Life, PlaceIds.NineBridges, BattleKind.PlaceVisit);
        valley.Player.Listen(valley.Life.Dialogue);
        valley.WaitForCommand();
        Assert.Equal((1, false, 1f), (ends, valley.Life.IsClockHeld, valley.Life.Hero.HpRatio));
    }

    /// <summary>
    /// Read is cleared first and compared as a whole, so each of the two calls may say its refusal
    /// and nothing else.
    /// </summary>
    [Fact]
    public void NobodyHandsOnTheLampInTheMiddleOfAFight()
    {
        var valley = new BattlingLife(FactionIds.Outcasts);
        valley.StartAt(PlaceIds.LeaningPines);
        valley.RunUntil(() => valley.Battle.IsFightOpen);
        valley.Read.Clear();
        valley.Life.BeginSuccession();
        valley.Life.OfferSeatBattle();
        Assert.Equal([LifeTexts.InTheMiddle, LifeTexts.InTheMiddle], valley.Read);
    }

    [Fact]
    public void WhoeverDoesNotKnowTheWayYetHearsWhoLivesThere()
    {
        var valley = new BattlingLife();
        valley.Read.Clear();
        valley.Life.OfferSeatBattle();
        Assert.Equal(2, valley.Read.Count);
        Assert.StartsWith(string.Format(LifeTexts.SeatQuestion, Lineage.SeatGuards), valley.Read[0]);
        Assert.Equal(LifeTexts.SeatRefused, valley.Read[1]);
    }

    /// <summary>
    /// Waiting for two units first makes sure that the clear field afterwards follows a bout.
    /// Ending the battle must undo both the held clock and the locked Hp.
    /// </summary>
    [Fact]
    public void ThePracticeYardHurtsNobodyAndLetsTheClockStand()
    {
        var valley = new BattlingLife();
        valley.StartAt(PlaceIds.PracticeYard, BattleKind.Guided);
        valley.RunUntil(() => valley.Battle.Units.Count == 2);
        Assert.True(valley.Life.IsClockHeld);

        valley.RunUntil(() => valley.Battle.IsFieldClear);
        Assert.Equal(1, valley.Life.Hero.HpRatio);
        valley.Battle.EndBattle();
        Assert.False(valley.Life.IsClockHeld);
        Assert.False(valley.Life.Hero.HpLocked);
    }
}
