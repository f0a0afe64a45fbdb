/*
 * Starts a visit at a hall through BattlingLife, then sends the messages that turn it into a
 * brawl, a bout, a raid or a duel, and checks what the visit and the hero keep of it. The usual
 * path is StartAt, WaitForCommand, Tell with the message, and FellUntil, whose second argument
 * picks who falls and whose first says when to stop. One BattleController serves the visit and its
 * fights in turn, so much of what is checked is whether something from one fight leaks into the
 * next. When a fight is over and the hero is still at the hall, he is the only unit on the field.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Fights that break out while the hero is at a seat.</summary>
public sealed class HallFightTests
{
    private const string Own = FactionIds.CopperToll;
    private const string Other = FactionIds.RollingDrum;

    private readonly BattlingLife valley = new();

    private BattleController Battle => valley.Battle;

    [Fact]
    public void ABrawlIsOneBoutAfterTheOtherAndEndsInARank()
    {
        valley.StartAt(Own);
        var invitation = valley.HearOfTheNextRank();
        // Set beforehand, so that the check below shows the brawl clearing it.
        valley.Life.Progress.Contests.DuelSeriesHeld = true;
        valley.Tell(new StartPromotionBrawl(((FactionBattleData)Battle.Data).PromotionOpponents(valley.Life)));
        valley.RunUntil(() => Battle.Units.Count == 2);
        valley.FellUntil(() => valley.Life.Hero.Rank == 1, unit =>
        {
            // The check sits in the predicate because that is asked again and again during the
            // brawl: the hero and one opponent are the most that may ever be seen.
            Assert.True(Battle.Units.Count < 3);
            return !unit.IsHero;
        });

        Assert.False(Battle.HasEnded);
        Assert.False(valley.Life.Progress.Contests.DuelSeriesHeld);
        Assert.DoesNotContain(invitation, valley.Life.Progress.Untold);
        Assert.True(valley.Life.Events.HasEvent(EventIds.ThreeInvitations));
        Assert.True(Battle.IsFieldClear);
    }

    [Fact]
    public void ALostBrawlCostsHerbsAndTheVisitGoesOn()
    {
        valley.StartAt(Own);
        var herbs = valley.Life.Progress.Stocks.Herbs;
        valley.Tell(new StartPromotionBrawl(((FactionBattleData)Battle.Data).PromotionOpponents(valley.Life)));
        valley.RunUntil(() => Battle.Units.Count == 2);
        // He asks to leave during the bout, and yet after losing it he is still at the hall with
        // the command in his hands.
        Battle.Visit.RequestLeave();
        // The wait is itself the check that herbs were paid, as it ends only when there are fewer
        // than before.
        valley.FellUntil(() => valley.Life.Progress.Stocks.Herbs < herbs, unit => unit.IsHero);

        valley.WaitForCommand();
        Assert.Equal(0, valley.Life.Hero.Rank);
        Assert.Single(Battle.Units);
        Assert.False(valley.Life.IsClockHeld);
    }

    [Fact]
    public void WhoTakesTheChairMovesTheOthersDown()
    {
        valley.Life.Hero.Rank = 4;
        var leader = valley.Life.Factions.FirstOfRank(5, Own);
        // The leader is tied to the hero as duel master and as friend, and a task is open as well.
        // Taking the chair has to undo the friendship and the task, not only move him out of the
        // hall.
        valley.Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = "book.no-honey-this-winter", MasterId = leader.Id };
        valley.Life.Factions.AddFriend(leader);
        valley.Life.Events.AddEvent(new GameEvent { Id = "task.two-good-fights", Count = 1 });
        valley.StartAt(Own);
        valley.Tell(new StartFinalPromotion(valley.Life.Factions.MembersUpToRank(Own, 5, 6)));
        valley.FellUntil(() => valley.Life.Hero.Rank == 5, unit => !unit.IsHero);
        valley.Player.Listen(valley.Life.Dialogue);

        // The hero has rank 5 by now, so MembersOf must leave him out, and nobody else may share
        // the rank.
        Assert.DoesNotContain(valley.Life.Factions.MembersOf(Own), member => member.Rank == 5);
        Assert.NotEqual(Own, leader.Faction);
        Assert.Empty(valley.Life.Factions.Friends);
        Assert.Null(valley.Life.Events.FindEvent("task.two-good-fights"));
        Assert.True(valley.Life.Progress.Notices[NoticeSlot.Succession]);
    }

    [Fact]
    public void ABoutTeachesALittleAndHeals()
    {
        var duties = valley.TakeOn(EventIds.HouseDuties);
        var left = duties.Count;
        valley.StartAt(Own);
        valley.WaitForCommand();
        var fellow = valley.Life.Factions.MembersOf(Own)[^1];
        valley.Life.Factions.AddFriend(fellow);
        var strength = Battle.HeroUnit!.AttributeSum;
        valley.Tell(new ChallengeUnit(fellow));
        // The opponent is a friend, but standing against the hero he must not add to his
        // attributes.
        Assert.Equal(strength, Battle.HeroUnit.AttributeSum);
        Assert.False(Battle.Units.Find(unit => unit.Unit == fellow)!.IsAllyOf(Battle.HeroUnit!));

        valley.Life.Hero.Hp = 1000;
        valley.FellUntil(() => Battle.Units.Count == 1, unit => !unit.IsHero);
        Assert.Equal(1, valley.Life.Hero.HpRatio);
        // The gain is 0.3 of the opponent's Power, cut to a whole number and written with group
        // separators: a Power of 10000 gives 3000.
        Assert.Contains(valley.Log, line => line.Contains($"{(int)(0.3f * fellow.Power):N0}"));
        Assert.Equal(left - 1, duties.Count);

        // He has beaten him, and doesn't miss him.
        Assert.DoesNotContain(string.Format(BattleTexts.FriendsFell, fellow.DisplayName), valley.Read);
    }

    /// <summary>Whoever has just beaten him is no friend who might have gone on.</summary>
    [Fact]
    public void ALostBoutIsLostToSomebody()
    {
        valley.StartAt(Own);
        valley.WaitForCommand();
        valley.Tell(new ChallengeUnit(valley.Life.Factions.MembersOf(Own)[^1]));
        // The hero's unit is kept from the start of the bout, so the predicate goes on picking the
        // same one whatever HeroUnit says later.
        var (hero, ends) = (Battle.HeroUnit, 0);
        Battle.Happened += told => ends += told is BattleEvent.FightDecided { Outcome.End: FightEnd.Lost } ? 1 : 0;
        valley.FellUntil(() => ends > 0, unit => unit == hero);
        Assert.DoesNotContain(BattleTexts.OverWithTheHero, valley.Read);
    }

    [Fact]
    public void WhatIsLearntBetweenTwoBoutsCountsInTheNext()
    {
        valley.StartAt(Own);
        valley.WaitForCommand();
        Assert.Null(Battle.HeroUnit!.Temper);

        // The skill is taught to the person while his battle unit is already on the field, so the
        // next bout has to read it afresh.
        valley.Life.Teach(valley.Life.Catalogues.Skills.MakeSkill(SkillId.EarlyRiser));
        valley.Tell(new ChallengeUnit(valley.Life.Factions.MembersOf(Own)[^1]));
        Assert.Equal(SkillId.EarlyRiser, Battle.HeroUnit.Temper?.Id);
    }

    /// <summary>He wins with a part of his turn left, and everybody forgets what the fight did to him.</summary>
    [Theory]
    [InlineData(SkillId.HotAndCold)]
    [InlineData(SkillId.AlwaysASpare)]
    public void NobodyOwesTheLuckOfOneBoutInTheNext(SkillId skill)
    {
        valley.Life.Teach(valley.Life.Catalogues.Skills.MakeSkill(skill, 15));
        valley.StartAt(Own);
        valley.WaitForCommand();
        var (hero, members) = (Battle.HeroUnit!, valley.Life.Factions.MembersOf(Own));
        valley.Tell(new ChallengeUnit(members[^1]));
        valley.WaitForCommand();
        while (Battle.RoundOfFight < 2)
        {
            hero.SkipTurn();
            valley.WaitForCommand();
        }

        // Without this the last check would prove nothing. Either value may differ, since the two
        // skills need not change the same one.
        Assert.NotEqual((hero.BaseAttack, hero.Unit.CritChance), (hero.Attack, hero.CritChance));

        // Points beyond the price of a blow, an accuracy that doesn't miss and an opponent with 1
        // health: the bout is won inside the hero's turn, before the turn's end could clear
        // anything away.
        hero.AddActionPoints(400);
        hero.AddAccuracy(99999);
        members[^1].Hp = 1;
        Assert.True(hero.StartAction(Battle.Units.Find(unit => unit.Unit == members[^1])!, hero.BareHand));
        valley.RunUntil(() => Battle.Units.Count == 1 && Battle.AwaitsCommand);
        // The last member has just been beaten, so the one before him is challenged.
        valley.Tell(new ChallengeUnit(members[^2]));
        Assert.Equal((hero.BaseAttack, hero.Unit.CritChance), (hero.Attack, hero.CritChance));
    }

    /// <summary>"The first blow of a fight": of the second bout of an afternoon as well.</summary>
    [Fact]
    public void AHallsGiftIsThereAnewInEachBout()
    {
        // The gift belongs to the hall, so this hero has to be a member of the other one.
        var drummer = new BattlingLife(Other);
        drummer.StartAt(Other);
        for (var bout = 1; bout < 3; bout++)
        {
            drummer.WaitForCommand();
            drummer.Tell(new ChallengeUnit(drummer.Life.Factions.MembersOf(Other)[^(bout + 1)]));
            Assert.Equal(1, drummer.Life.Hero.FactionTrait!.ChargesLeft);

            // The charge must be spent in this bout, or the next would find it there without any
            // renewal.
            drummer.RunUntil(() => drummer.Life.Hero.FactionTrait!.ChargesLeft == 0);
            drummer.FellUntil(() => drummer.Battle.Units.Count == 1, unit => !unit.IsHero);
        }
    }

    [Fact]
    public void WhoeverIsLeftAloneCallsInEachFightOfAVisit()
    {
        var calls = 0;
        // Listening before StartAt works only because the controller stays the same through the
        // visit and its bouts.
        Battle.Happened += told => calls += told is BattleEvent.HeroCalled ? 1 : 0;
        valley.StartAt(Own);
        for (var bout = 1; bout < 4; bout++)
        {
            valley.WaitForCommand();
            valley.Tell(new ChallengeUnit(valley.Life.Factions.MembersOf(Own)[^bout]));
            valley.Life.Hero.Wound(900000);

            // The last one he fights himself.
            Battle.SetAuto(bout < 3);
            // Three rounds at most. In the first two bouts the loop also stops when the command
            // comes back, which is the call; in the third he skips his turns and no call may come.
            for (var round = Battle.Round; Battle.Round < round + 3 && !(bout < 3 && Battle.AwaitsCommand);)
            {
                if (Battle.AwaitsCommand)
                    Battle.HeroUnit!.SkipTurn();
                Battle.Step();
            }

            // One call after the first bout, two after the second, and still two after the third.
            Assert.Equal(Math.Min(bout, 2), calls);
            valley.FellUntil(() => Battle.Units.Count == 1, unit => !unit.IsHero);
        }
    }

    [Fact]
    public void WhoFallsTogetherWithHisOpponentHasLostABout()
    {
        valley.StartAt(Own);
        valley.WaitForCommand();
        valley.Tell(new ChallengeUnit(valley.Life.Factions.MembersOf(Own)[^1]));
        // Everybody falls in the same moment, the hero too, and it has to be told as a defeat. The
        // visit goes on afterwards with him alone.
        valley.FellUntil(() => valley.Read.Exists(text => text.StartsWith("You lost", StringComparison.Ordinal)), _ => true);

        valley.WaitForCommand();
        Assert.Single(Battle.Units);
    }

    [Fact]
    public void AHouseMindsOneVisitAndOneHourInItsYard()
    {
        valley.StartAt(Other, BattleKind.FactionVisit);
        Assert.True(valley.Life.Scene!.MayBeFoundVisiting);
        valley.Tell(new RaidVisit(valley.Life.Factions.MembersUpToRank(Other, 1, 6)));
        // The hero and the six members sent against him.
        Assert.Equal(7, Battle.Units.Count);

        valley.FellUntil(() => Battle.Units.Count == 1, unit => !unit.IsHero);
        // The house has used up its objection to visiting only; being found training is kept apart
        // and still possible.
        Assert.Equal((false, true), (valley.Life.Scene!.MayBeFoundVisiting, valley.Life.Scene!.MayBeFoundTraining));
    }

    [Fact]
    public void WhoeverIsVisitedDoesNotComeWithTheGuards()
    {
        valley.Life.Hero.Rank = 5;
        // The hours cost herbs, so he gets more than his stores would hold and can't run out
        // before the guards come.
        valley.Life.Progress.Stocks.Add(Stock.Herbs, 1_000_000, ignoreCap: true);
        valley.StartAt(Other, BattleKind.FactionVisit);
        valley.WaitForCommand();
        var friend = valley.Life.Factions.MembersUpToRank(Other, 5, 1)[0];
        var visit = Visit.Begin(valley.Life, friend)!;
        while (!visit.IsOver)
            visit.Step();

        valley.Player.Listen(valley.Life.Dialogue);
        Assert.Equal(7, Battle.Units.Count);
        Assert.DoesNotContain(Battle.Units, unit => unit.Unit == friend);

        // The first hour is free, and the one in which they came was paid for.
        Assert.Equal(-300 * visit.Hours, visit.Tally["resource.herbs"]);
        Assert.InRange(friend.BusyUntil - valley.Life.Progress.Calendar.TicksElapsed, 1, 84);
    }

    [Fact]
    public void AStolenSkillIsTheHallsWhenTheHeroGetsOut()
    {
        var skill = valley.Life.Catalogues.Skills.MakeSkill(SkillId.ShutTheGate);
        var library = valley.Life.Factions.PlayerFaction!.Library;
        // Taken out first, so that finding it there later can only be the theft's doing.
        library.Remove(skill.Id);

        valley.StartAt(Other, BattleKind.FactionVisit);
        valley.Life.Hero.SetCoreStats(new CoreStats(1000000, 3000, 1000, 1000, 1000));
        valley.Tell(new InsightGained(Noticed: true, skill, Tier: 1));
        Assert.Equal(4, Battle.Units.Count);

        // The gate opens after 6 rounds for whoever has 3000 Attack.
        valley.WaitForCommand();
        Battle.Visit.RequestLeave();
        // The request to leave is answered with the rounds still to wait, and the fight goes on.
        Assert.False(Battle.HasEnded);
        Assert.Contains(valley.Read, line => line.Contains("after 6 rounds"));

        valley.FellUntil(() => Battle.Units.Count == 1, unit => !unit.IsHero);
        // Beating the guards is not enough: the skill reaches the library only when he leaves the
        // hall.
        Assert.DoesNotContain(skill.Id, library);
        valley.WaitForCommand();

        // A second one would push the first out of his head, and he has paid for it.
        new AreaServices(Battle).Use(AreaService.FactionHall);
        valley.Player.Listen(valley.Life.Dialogue);
        Assert.Contains(valley.Read, line => line.Contains($"still full of {skill.Name}"));

        Battle.Visit.RequestLeave();
        Assert.Contains(skill.Id, library);

        // Once written down it is out of his head.
        library.Remove(skill.Id);
        // A second visit that ends without a theft must not write the skill down again, which it
        // would if his notes had been kept.
        valley.StartAt(Other, BattleKind.FactionVisit);
        Battle.EndBattle();
        Assert.DoesNotContain(skill.Id, library);
    }

    /// <summary>He has paid slips for it.</summary>
    [Fact]
    public void WhoLosesAStolenSkillHearsOfIt()
    {
        var skill = valley.Life.Catalogues.Skills.MakeSkill(SkillId.ShutTheGate);
        valley.StartAt(Other, BattleKind.FactionVisit);
        valley.Tell(new InsightGained(Noticed: true, skill, Tier: 1));
        // The defeat puts him out of the hall, so the wait is for another place and not for the
        // end of a battle.
        valley.FellUntil(() => Battle.Data.PlaceId != Other, unit => unit.IsHero);
        Assert.Contains(valley.Read, line => line.Contains($"your notes on {skill.Name}"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheUnlitTakeStrengthAndAreVisitedForItWhenTheyWereSlow(bool isSlow)
    {
        valley.Join(FactionIds.Outcasts, 2);
        valley.StartAt(Other, BattleKind.FactionVisit);
        var friend = valley.Life.Factions.MembersOf(Other)[^1];
        valley.Tell(new StartHandicapDuel(friend, 0.6f));
        var opponent = Battle.Units.Find(unit => unit.Unit == friend)!;
        // A handicap of 0.6 leaves the opponent 0.4 of his health.
        Assert.Equal(0.4f, opponent.HpRatio, 0.01f);

        if (isSlow)
        {
            // Locked health keeps the opponent up past round 20, which is what makes this case the
            // slow one.
            opponent.HpLocked = true;
            valley.RunUntil(() => Battle.Round > 20);
        }

        var attack = valley.Life.Hero.Attack;
        // The hero's attack rises when he takes the fallen one's strength, so the rise marks the
        // moment when that has happened.
        valley.FellUntil(() => valley.Life.Hero.Attack > attack, unit => unit == opponent);
        Assert.True(valley.Life.Hero.Attack >= attack + (int)(FactionRegistry.StrongAbsorbShare * friend.Attack));
        valley.Player.Listen(valley.Life.Dialogue);
        // After a slow duel others are on the field once the talk is over; after a quick one the
        // hero is alone.
        Assert.Equal(isSlow, Battle.Units.Count > 1);
        Assert.DoesNotContain(friend, valley.Life.Factions.MembersOf(Other));
    }
}
