/*
 * Plays the story's battles from the first question to their consequences and checks what they
 * leave behind in the hero's life. Begin builds a step of the story, queues the player's answers
 * and starts the battle at the step's place. The test then lets the battle run with RunUntil,
 * WaitForCommand or FellUntil, which takes a goal and a rule for whom to fell. Afterwards it looks
 * at tasks, ranks, factions and stocks, and at the lines the player has read. Answers and event
 * handlers have to be in place before the moment they are meant for.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>The story's own fights. Whoever must fall is felled by the test; the rest of the battle runs as it does.</summary>
public sealed class StoryBattleTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each one starts with a life of its own.
    /// The properties below ask this object at each use and keep no copy.
    /// </summary>
    private readonly BattlingLife valley = new();

    private Playthrough Life => valley.Life;

    private BattleController Battle => valley.Battle;

    private Contests Contests => Life.Progress.Contests;

    [Fact]
    public void WhoWinsTheThirdBoutHasThreeFriendsAndMayHandOnTheLamp()
    {
        // Two bouts are already won, so the one fought here is the third and the counter goes from
        // 2 to 3.
        Contests.TownDuelsWon = 2;
        var task = Begin(EventIds.RankBout, answers: 0);
        // Looked up before the fight, while he is the only one in reserve, because the rule for
        // whom to fell needs to know him.
        var opponent = Battle.CrowdSide.Reserve.Single();
        valley.FellUntil(() => !Life.Events.Active.Contains(task), unit => unit.Unit == opponent);

        Assert.Equal(3, Contests.TownDuelsWon);
        Assert.True(opponent.Goodwill >= 20000);
        Assert.True(Life.Progress.Milestones.SuccessionEarned);
        Assert.True(Life.Events.StoryEvent!.IsReturnHome);
    }

    [Fact]
    public void WhoeverHoldsTheRankCannotWaitAtTheHerosSideAsWell()
    {
        // Done by hand and not through Begin, because the opponent has to be made a companion
        // after the task is built and before the battle starts.
        var task = Life.Events.Build(EventIds.RankBout)!;
        var opponent = RankBout.OpponentOf(Life, task);
        Life.Progress.Retinue.Stayers.Add(opponent.Id);
        valley.Player.Listen(Life.Dialogue);
        valley.Player.WillChoose(0);
        valley.StartAt(task.Place!, BattleKind.PlaceVisit);

        Assert.Same(opponent, Battle.CrowdSide.Reserve.Single());
        Assert.DoesNotContain(opponent, Battle.HeroSide.Reserve);
    }

    [Fact]
    public void ABoutThatTakesTooLongMovesToAnotherTown()
    {
        var task = Begin(EventIds.RankBout, answers: 0);
        var town = task.Place;
        // With a thousand million hit points he can't be beaten in time, so what ends the wait is
        // the task changing its town.
        Battle.CrowdSide.Reserve.Single().SetMaxHpBase(1000000000, fill: true);
        valley.RunUntil(() => task.Place != town);

        Assert.Contains(task.Place, Life.Catalogues.Places.Towns);
        Assert.Equal(0, Contests.TownDuelsWon);
        Assert.Equal(task, Life.Events.StoryEvent);

        // Goes on to a town other than the new one, to show that the undecided bout has left no
        // victory behind.
        valley.StartAt(Life.Territory.RandomOtherTown(task.Place));
        valley.WaitForCommand();
        Assert.False(Battle.IsWon);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsAskedToLeaveAHallAloneOrForALampThatBurns(bool hasFoundNobodyInTheDark)
    {
        if (hasFoundNobodyInTheDark)
            Life.Factions.AddAncestor(Life.Factions.MakeOrdinaryMember(FactionIds.CopperToll));

        Life.Progress.Milestones.SeatBattleWon = hasFoundNobodyInTheDark;
        // Chooses to leave the faction if that is offered, and otherwise the first option, since
        // IndexOf gives -1 for a missing one. Were the offer made, the hero would change his
        // faction and the first check below would fail.
        valley.Player.Decide = (_, options) => options.ToList().IndexOf(Texts.TownTaskTexts.DuelLeave) is >= 0 and var leave ? leave : 0;
        var task = Begin(EventIds.RankBout);

        Assert.Equal(FactionIds.CopperToll, Life.Hero.Faction);
        Assert.DoesNotContain("leaving the faction", Life.Events.Words.Describe(task));
    }

    [Fact]
    public void WhoLeavesTheHallStartsAgainAmongTheUnlit()
    {
        // Here there is an ancestor and the seat battle is not marked as won, so the offer to
        // leave does come, and answer 1 accepts it.
        Life.Factions.AddAncestor(Life.Factions.MakeOrdinaryMember(FactionIds.CopperToll));
        Life.Events.AddEvent(new GameEvent { Id = "task.two-new-tricks", Count = 2 });
        Life.Events.AddEvent(new GameEvent { Id = EventIds.ThreeInvitations });
        Life.Events.AddEvent(new GameEvent { Id = "task.letter", Place = FactionIds.AshenReed, Count = 1 });
        var invitation = valley.HearOfTheNextRank();
        Begin(EventIds.RankBout, answers: 1);

        Assert.Equal(FactionIds.Outcasts, Life.Hero.Faction);
        Assert.DoesNotContain(invitation, Life.Progress.Untold);
        Assert.Equal(1, Life.Hero.Rank);
        Assert.Equal(0, Life.Hero.LearnedCount);
        // Of the tasks added above only the letter outlives the departure, and the step for those
        // without a lamp comes after it. The bout itself is gone too.
        Assert.Equal(["task.letter", EventIds.WithoutALamp], Life.Events.Active.Select(task => task.Id));
        Assert.False(Battle.Halted);

        // Nobody has fought, so there is no victory to be told.
        Battle.Happened += told => Assert.IsNotType<BattleEvent.FightDecided>(told);
        // A thousand more steps leave room for a belated announcement. The handler was attached
        // first and looks at each event as it comes.
        for (var step = 0; step < 1000; step++)
            Battle.Step();

        Assert.False(Battle.IsWon);
    }

    [Theory]
    [InlineData(EventIds.SafePassage)]
    [InlineData(EventIds.RankBout)]
    [InlineData(EventIds.LastStand)]
    public void WhoeverHasHeardHowStrongTheyAreMayComeAnotherTime(string step)
    {
        // Puts the matter off where that is offered. For a missing option IndexOf gives -1, which
        // Math.Max turns into the first one.
        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().IndexOf(TownTaskTexts.NotNow));
        var task = Begin(step);
        Assert.True(Battle.HasEnded);
        Assert.Equal(Life.Hero.MaxHp, Life.Hero.Hp);

        // On the second visit he takes the first option each time, and the same task must still be
        // there to be fought out.
        valley.Player.Decide = (_, _) => 0;
        valley.StartAt(task.Place!, BattleKind.PlaceVisit);
        valley.FellUntil(() => !Life.Events.Active.Contains(task), unit => unit.Side == Battle.CrowdSide);
    }

    /// <summary>What a task pays stands in the word of thanks, and not once more among the spoils.</summary>
    [Fact]
    public void NoTaskIsPaidTwiceOnTheSheet()
    {
        IReadOnlyList<Portion>? spoils = null;
        // Keeps the goods of a decided fight and passes over other events, so a later one doesn't
        // wipe them out. It has to listen before Begin starts the battle.
        Battle.Happened += told => spoils = told is BattleEvent.FightDecided { Outcome.Spoils: { } gained } ? gained.Goods : spoils;
        // A tuple is evaluated from left to right, so the merit is read before the task begins.
        var (merit, task) = (Life.Progress.Stocks.Merit, Begin(EventIds.SafePassage));
        valley.FellUntil(() => spoils is not null, unit => unit.Side == Battle.CrowdSide);

        Assert.DoesNotContain(task, Life.Events.Active);
        Assert.True(Life.Progress.Stocks.Merit > merit);
        Assert.DoesNotContain(spoils!, good => good.Stock == Stock.Merit);
    }

    /// <summary>Whoever sees his friends on their feet is told why it is over. Alone he knows.</summary>
    [Theory]
    [InlineData(EventIds.SafePassage, true)]
    [InlineData(EventIds.RankBout, false)]
    public void AFightIsLostWithTheHeroWhoeverStandsBesideHim(string step, bool isAccompanied)
    {
        Outcome? scroll = null;
        Battle.Happened += told => scroll = told is BattleEvent.FightDecided decided ? decided.Outcome : scroll;
        Begin(step);
        valley.WaitForCommand();
        var foe = Battle.CrowdSide.FieldUnits[0];
        // The foe is named as the striker so that the last blow can be traced to him below. The
        // damage is far more than the hero can bear.
        Battle.HeroUnit!.TakeHit(foe, 100_000_000, source: HitSource.Splash);
        valley.RunUntil(() => scroll is not null);

        Assert.Equal(foe, scroll!.LastBlows[^1].By);
        // The explanation appears with the parcel, where somebody still stands beside the hero,
        // and must be absent after the bout, which he fights alone.
        Assert.Equal(isAccompanied, scroll.Lines.Contains(BattleTexts.OverWithTheHero));
    }

    /// <summary>The others are quicker, and shoot. Were they not held back a little, one beginner in sixteen would never get as far as his first turn.</summary>
    [Fact]
    public void HardlyAnybodyFallsWithHisFirstParcelBeforeHeIsAsked()
    {
        const int Beginners = 140;
        var fallen = 0;
        for (var seed = 0; seed < Beginners; seed++)
        {
            // Each seed gets a player and a life of its own, and the main factions take turns, so
            // the sample doesn't hang on one hall.
            var player = new ScriptedPlayer();
            var life = TestWorld.NewLife(seed, FactionIds.Main[seed % FactionIds.Main.Count], TestWorld.Host(player));
            life.Hero.LevelUpTo(8);
            life.Progress.Tasks.Active.Clear();
            var task = life.Events.Build(EventIds.SafePassage)!;
            player.Listen(life.Dialogue);
            BattleData.StartBattle(life, task.Place!, BattleKind.PlaceVisit);
            // What was said at the start of the battle is answered here, because the loop below
            // only steps the battle and answers nothing.
            player.Listen(life.Dialogue);
            // Ends when the hero is asked for a command or when the battle is concluding. Only the
            // second counts as fallen.
            while (!life.Battle.AwaitsCommand && !life.Battle.IsConcluding)
                life.Battle.Step();

            fallen += life.Battle.AwaitsCommand ? 0 : 1;
        }

        // 140 / 35 allows four beginners at most.
        Assert.InRange(fallen, 0, Beginners / 35);
    }

    [Fact]
    public void AParcelThatIsLostCanBeCarriedAgain()
    {
        var task = Begin(EventIds.SafePassage);
        // Only the carrier is felled, recognised by the unit the task names. His loss alone has to
        // end the battle.
        valley.FellUntil(() => Battle.HasEnded, unit => unit.Unit.Id == task.UnitId);
        Assert.Equal(task, Life.Events.StoryEvent);

        var carrier = SafePassage.CarrierOf(Life, task).DisplayName;
        // The loss is told in the task's own words, and the general line about fallen friends must
        // not repeat it.
        Assert.Contains(string.Format(TownTaskTexts.EscortLost, carrier), valley.Read);
        Assert.DoesNotContain(string.Format(BattleTexts.FriendsFell, carrier), valley.Read);

        // The next quiet town knows of no victory.
        valley.StartAt(PlaceIds.Duckford);
        valley.WaitForCommand();
        Assert.False(Battle.IsWon);
    }

    [Fact]
    public void ACompanionWhoCarriesTheParcelComesOnlyOnce()
    {
        // He has to be a companion before the task is built, so that both reasons to come along
        // apply to him.
        Life.Progress.Retinue.Stayers.Add(Life.Events.Fellow(2).Id);
        var task = Begin(EventIds.SafePassage);
        valley.RunUntil(() => Battle.HeroSide.FieldUnits.Count > 1);

        // Field and reserve are counted together, because a second copy could wait in one while
        // the first stands in the other.
        Assert.Single(Battle.HeroSide.FieldUnits.Select(unit => unit.Unit).Concat(Battle.HeroSide.Reserve), unit => unit.Id == task.UnitId);
    }

    /// <summary>A place grows back slowly, and the hero may have swept it the day before.</summary>
    [Fact]
    public void WhoeverHasToBeBeatenIsThere()
    {
        // Without defenders the orchard has nobody of its own to fell. There is no check at the
        // end: the test rests on FellUntil reaching its goal.
        Life.Territory.StateOf(PlaceIds.BentOrchard).Defenders = 0;
        var task = Begin(EventIds.LostJunior);
        valley.FellUntil(() => !Life.Events.Active.Contains(task), unit => unit.Side == Battle.CrowdSide);
    }

    [Fact]
    public void AStandThatIsHeldSendsOneGuardHomeAndWhoeverCameAlong()
    {
        var task = Begin(EventIds.LastStand);
        valley.FellUntil(() => !Life.Events.Active.Contains(task), unit => unit.Side == Battle.CrowdSide);

        Assert.Equal(9, Life.Progress.Lineage.SeatGuardsLeft);
        Assert.Contains(valley.Player.Read, line => line.Contains("learn a trade"));
        Assert.Empty(new Whispers(Life).Followers);
    }

    [Fact]
    public void WhoeverWalksOutOfAStandHearsThatItWillBeginAnew()
    {
        var task = Begin(EventIds.LastStand);
        var guests = Battle.CrowdSide.UnitsLeft;
        // Fells somebody of the other side who has no part in the whispers, and stops as soon as
        // one is missing. The stand is then begun but not won.
        valley.FellUntil(() => Battle.CrowdSide.UnitsLeft < guests, unit => unit.Side == Battle.CrowdSide && Life.Progress.Whispers.TrueForAll(whisper => whisper.UnitId != unit.Unit.Id));
        valley.WaitForCommand();
        Battle.Visit.RequestLeave();
        Assert.Contains(BattleTexts.LeaveForNothing, valley.Read);

        valley.StartAt(task.Place!);
        // The one who fell is back: the number is that of the first visit.
        Assert.Equal(guests, Battle.CrowdSide.UnitsLeft);
    }

    /// <summary>Whoever falls right after the fifth thief had no hand free to read what that one said.</summary>
    [Fact]
    public void HowAStepHasEndedIsReadBeforeTheNextIsTold()
    {
        Life.Progress.Milestones.OpeningStoryPending = false;
        var thieves = valley.TakeOn(Life.Events.NextStoryEvent()!);
        valley.StartAt(thieves.Place!);
        // Everybody but the hero falls, friends included, until the story sends him home.
        valley.FellUntil(() => Life.Events.StoryEvent is { IsReturnHome: true }, unit => !unit.IsHero);
        // The fight must still be open here, because the hero is to fall in this same one.
        Assert.True(Battle.IsFightOpen);
        valley.FellUntil(() => Life.Progress.CurrentPlace == Life.Hero.Faction && Life.Events.StoryEvent is { IsReturnHome: false }, unit => unit.IsHero);

        var ending = valley.Read.FindIndex(line => line.Contains("somebody polite"));
        // Tests presence as well as order: FindIndex gives -1 for a missing line, and the range
        // then fails whichever of the two it is.
        Assert.InRange(ending, 0, valley.Read.FindIndex(line => line.Contains("hard to watch")));
        Assert.DoesNotContain(EventTexts.GoHome, valley.Read[ending]);
        Assert.DoesNotContain(Life.Progress.Untold, news => news.WantsReading);
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(5, 4)]
    public void TheThirdBookIsRealAndSomebodyAtHomeKeepsIt(int rank, int keepersRank)
    {
        // The rank is set before the faction is ranked anew around him. A hero of rank 0 finds a
        // keeper of rank 5, but one who holds rank 5 himself leaves the book to somebody of rank
        // 4.
        Life.Hero.Rank = rank;
        Life.Factions.RerankPlayerFactionAsLeader();
        Contests.LostBooksSought = 2;
        WinBook(answers: 0);

        Assert.True(Contests.PendingDuel!.ReportDue);
        Assert.True(Life.Events.StoryEvent!.IsReturnHome);

        // The keeper is looked up only after the homecoming and its talk. Until then the duel
        // merely has its report due.
        Life.Events.WelcomeHome(null);
        valley.Player.Listen(Life.Dialogue);
        Assert.Equal(keepersRank, Life.Factions.FindUnit(Contests.PendingDuel.MasterId)!.Rank);
        Assert.DoesNotContain(Life.Events.Active, task => task.Id == EventIds.LostBook);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void ABookThatIsLostIsReadByTheLeaderOfTheHallThatStoodThereWithIt(int rank)
    {
        string? hall = null;
        Life.Hero.Rank = rank;
        Life.Factions.RerankPlayerFactionAsLeader();
        Contests.LostBooksSought = 2;
        Begin(EventIds.LostBook);
        // The hero is felled again and again until the loss is settled, and IsLost notes on the
        // way who had the book.
        valley.FellUntil(IsLost, unit => unit.IsHero);

        var reader = Life.Factions.FindUnit(Contests.PendingDuel!.MasterId)!;
        Assert.Equal(5, reader.Rank);
        Assert.Equal(hall, reader.Faction);

        // Does more than answer: at each call it notes the faction of whoever carries the token.
        // When nobody does, the last one noted stays, so the hall is still known once the bearer
        // has gone.
        bool IsLost()
        {
            hall = Battle.Units.Find(unit => unit.CarriedToken is not null)?.Unit.Faction ?? hall;
            return Contests.PendingDuel?.MasterId is not null;
        }
    }

    [Fact]
    public void WhoKeepsTheBookLightsAFireOfHisOwn()
    {
        // ToList settles on these four now. Left as a query, it would look again after some of
        // them have changed their faction.
        var friends = Life.Factions.MembersOf(FactionIds.CopperToll).Where(unit => !unit.IsHero).Take(4).ToList();
        friends.ForEach(Life.Factions.AddFriend);
        Life.Hero.Rank = 0;
        var invitation = valley.HearOfTheNextRank();
        Contests.LostBooksSought = 2;
        Life.Events.AddEvent(new GameEvent { Id = EventIds.ThreeInvitations });
        WinBook(1, 1);

        Assert.Equal(FactionIds.Founded, Life.Hero.Faction);
        Assert.DoesNotContain(valley.Read, line => line.Contains("Go home"));
        Assert.Null(Life.Events.FindEvent(EventIds.ThreeInvitations));
        // The four friends divide evenly: two come along and become companions, the other two
        // resent it with a goodwill of -3000.
        Assert.Equal(2, friends.Count(friend => friend.Faction == FactionIds.Founded && Life.Progress.Retinue.Stayers.Contains(friend.Id)));
        Assert.Equal(2, friends.Count(friend => friend.Goodwill == -3000));
        Assert.Single(Life.Hero.Inventory.SkillBooks);
        Assert.Equal(EventIds.SevenPromises, Life.Events.StoryEvent!.Id);
        Assert.DoesNotContain(invitation, Life.Progress.Untold);
        // He began at rank 0, and founding his own hall counts the goals for ranks 1 and 2 as
        // reached.
        Assert.Equal([1, 2], Life.Goals.Entries.Where(goal => goal is { Kind: GoalKind.Rank, State: GoalState.Done }).Select(goal => goal.Level));
    }

    [Fact]
    public void ALostBookIsHeardOfAgain()
    {
        Contests.LostBooksSought = 2;
        Begin(EventIds.LostBook);
        // Ends the battle as lost at once, without a blow, since only the consequences matter
        // here.
        Battle.EndBattle(WayOut.Lost);
        valley.Player.Listen(Life.Dialogue);

        var master = Life.Factions.FindUnit(Contests.PendingDuel!.MasterId)!;
        Assert.NotEqual(Life.Hero.Faction, master.Faction);
        Assert.DoesNotContain(Life.Events.Active, task => task.Id == EventIds.LostBook);
        Assert.False(Life.Events.StoryEvent!.IsReturnHome);

        // First what became of it, then what is next.
        var told = valley.Read.FindIndex(line => line.EndsWith("lost it.", StringComparison.Ordinal));
        Assert.InRange(told, 0, valley.Read.FindIndex(line => line.StartsWith(Life.Events.Words.OfferOf(Life.Events.StoryEvent), StringComparison.Ordinal)));
    }

    [Fact]
    public void ASeatPromisesOilOnceAndThenHandsOutPrizes()
    {
        // The same seat is taken twice, and each victory adds 100 to its conquest.
        foreach (var conquest in (int[])[100, 200])
        {
            valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionAssault);
            // Objects are spared, so the seat has to fall with its people alone.
            valley.FellUntil(
                () => Life.Progress.Standings[FactionIds.RollingDrum].Conquest == conquest,
                unit => unit.Side == Battle.CrowdSide && !unit.Unit.IsObject);
            // Going on for a while shows that the victory is not counted again and that the field
            // stays clear.
            for (var i = 0; i < 100; i++)
                Battle.Step();

            valley.Player.Listen(Life.Dialogue);
            Assert.Equal(conquest, Life.Progress.Standings[FactionIds.RollingDrum].Conquest);
            Assert.True(Battle is { HomeGround: null, IsFieldClear: true });
            Battle.EndBattle();
        }

        Assert.Contains(valley.Player.Read, line => line.Contains("from the shelf"));
        Assert.False(Life.IsClockHeld);
    }

    /// <summary>There is nobody to watch, and nothing is paid for it.</summary>
    [Fact]
    public void NobodyPractisesInABeatenHall()
    {
        valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionAssault);
        valley.FellUntil(() => Life.Progress.Standings[FactionIds.RollingDrum].IsSubdued, unit => unit.Side == Battle.CrowdSide);
        valley.WaitForCommand();
        new AreaServices(Battle).Use(AreaService.FactionHall);
        // The first entry stands before the choice and is taken away so that the options can be
        // read.
        Life.Dialogue.RemoveFirst();

        var doors = Assert.IsType<DialogueChoice>(Life.Dialogue.First).Options;
        Assert.DoesNotContain(VisitTexts.WatchBeginners, doors);
        Assert.Contains(VisitTexts.BookShop, doors);
    }

    [Fact]
    public void WhoHasNoHallMayPayForAFairStartOrIsHeldBack()
    {
        // The faction has to exist before the hero can be moved into it.
        Life.Factions.EnsureFaction(FactionIds.Founded);
        Life.Factions.TransferMember(Life.Hero, FactionIds.Founded);

        // Asks the price, cannot pay it, has to decline, and chooses heavy arms.
        foreach (var stock in Enum.GetValues<Stock>())
            Life.Progress.Stocks.Add(stock, -Life.Progress.Stocks[stock], ignoreCap: true);

        valley.Player.WillChoose(1, 1, 1);
        valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionAssault);

        // Held back means half of his attributes, and only for this battle: the factor is 1 again
        // once it ends.
        Assert.Equal(0.5f, Life.Hero.AttributeFactor);
        Assert.False(Battle.Halted);
        Battle.EndBattle();
        Assert.Equal(1, Life.Hero.AttributeFactor);
    }

    [Fact]
    public void TheUnlitRiseByTrial()
    {
        valley.Join(FactionIds.Outcasts, 3);
        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        valley.FellUntil(() => Life.Hero.Rank == 4, unit => unit.Side == Battle.CrowdSide);

        Assert.True(Life.Progress.Notices[NoticeSlot.Succession]);
        Assert.False(Life.Progress.Milestones.SeatBattleWon);

        // He lives here now, and an hour in the yard is an hour. But nobody has anything to sell.
        var hour = Life.Progress.Calendar.TicksElapsed;
        // One step of training moves the calendar on by exactly one tick.
        Training.Begin(Life)!.Step();
        Assert.Equal(hour + 1, Life.Progress.Calendar.TicksElapsed);

        valley.WaitForCommand();
        new AreaServices(Battle).Use(AreaService.FactionHall);
        Life.Dialogue.RemoveFirst();
        Assert.Equal([VisitTexts.SellIron, VisitTexts.NotNow], Assert.IsType<DialogueChoice>(Life.Dialogue.First).Options);
    }

    /// <summary>He stands there alone, against six at a time, and has no more than this when he has taken all that he can bear.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(2, true)]
    [InlineData(3)]
    public void OneOfTheUnlitCanOutgrowThoseWhoTestHim(int rank, bool wasNobodyTalkedRound = false)
    {
        if (wasNobodyTalkedRound)
            Life.Progress.Whispers.Clear();

        Life.Hero.SetCoreStats(new CoreStats(23000, 2700, 2500, 2500, 2500));
        valley.Join(FactionIds.Outcasts, rank);

        // At least 1, so that there is an opposition at all, and at most half of the hero's own
        // power.
        Assert.InRange(SnuffedHallScript.OppositionFor(Life).Strongest, 1, Life.Hero.Power / 2);
    }

    [Fact]
    public void NobodyDuskPaysByTheDark()
    {
        valley.Player.WillChoose(1);
        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        // Read after the battle has started, so that the difference is what the victory itself
        // brings.
        var jade = Life.Progress.Stocks.Jade;
        valley.FellUntil(() => Life.Progress.Stocks.Jade > jade, unit => unit.Side == Battle.CrowdSide);

        Assert.Equal(2500, Life.Progress.Stocks.Jade - jade);
        Assert.True(Life.Progress.Milestones.SeatBattleWon);
    }

    /// <summary>Nobody waits in a town at dusk any more, and the story goes on at home.</summary>
    [Fact]
    public void WhoeverLightsTheEighthLampNeedNotHoldOutAgainstItsGuards()
    {
        valley.TakeOn(EventIds.LastStand);
        valley.Player.WillChoose(1);
        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        valley.FellUntil(() => Battle.HasEnded, unit => unit.Side == Battle.CrowdSide);

        // The stand is no longer among the tasks: the single one left is the way home.
        Assert.True(Assert.Single(Life.Events.Active).IsReturnHome);
    }

    /// <summary>With the last seat the valley makes peace. Where the halls have stopped marching, the last lamp over a field may go sooner.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhereNobodyHoldsAPlaceAnyMoreNobodyHasToBeDrivenOut(bool isLastSeat)
    {
        Life.Hero.Rank = GameConstants.TopRank;
        Life.Progress.Lineage.SpecialStage = isLastSeat ? 0 : Territory.StageOfSieges;
        // For the last seat the other main halls are already at 100. In the other case the
        // condition lets none through and no conquest is changed.
        foreach (var hall in FactionIds.Main.Where(hall => isLastSeat && hall != FactionIds.RollingDrum))
            Life.Progress.Standings[hall].Conquest = 100;

        // The place belongs to the hall about to fall, so its defeat must also clear away the task
        // added below.
        Life.Territory.StateOf(PlaceIds.EelStairs).Owner = FactionIds.RollingDrum;
        Life.Events.AddEvent(new GameEvent { Id = "task.road-to-clear", Count = 1 });
        valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionAssault);
        valley.FellUntil(() => Life.Progress.Standings[FactionIds.RollingDrum].IsSubdued, unit => unit.Side == Battle.CrowdSide);

        Assert.Empty(Life.Events.Active);
    }

    /// <summary>Whoever grew up with eight lamps asks why there is one. The generation after has other questions.</summary>
    [Fact]
    public void TheHeirHearsWhyTheEighthLampIsDarkAgain()
    {
        valley.Player.WillChoose(1);
        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        valley.FellUntil(() => Battle.HasEnded, unit => unit.Side == Battle.CrowdSide);

        foreach (var talk in new[] { "forgotten", "talk" })
        {
            Life.Progress.Lineage.RunCount++;
            // Forgets what the generation before has read, so that only this one's words can pass
            // the check.
            valley.Read.Clear();
            var told = Life.Events.Words.Get(valley.TakeOn(EventIds.SameLamp), talk);
            Assert.Contains(valley.Read, line => told.EndsWith(line, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void AncestorsStandByTheHeroInTheSnuffedHall()
    {
        // A million hit points keep him standing beside the hero for as long as the test needs
        // him.
        var ancestor = TestField.Somebody(hp: 1000000);
        Life.Factions.AddAncestor(ancestor);
        valley.Player.WillChoose(0);
        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        valley.RunUntil(() => Battle.Units.Exists(unit => unit.Unit == ancestor));

        // A loss as large as his full hit points would fell him, but with the ancestor on the
        // field he keeps one.
        Battle.HeroUnit!.ChangeHp(-Battle.HeroUnit.MaxHp);
        Assert.Equal(1, Battle.HeroUnit.Hp);
    }

    /// <summary>Whoever thinks too well of him to listen to the Unlit doesn't fight for them. The others say so at the door.</summary>
    [Theory]
    [InlineData(Whispers.Regard, true)]
    [InlineData(0, false)]
    public void ACompanionWhoHasClosedTheWindowStaysWithTheHeroInTheSnuffedHall(int goodwill, bool stays)
    {
        Life.Hero.Rank = 5;
        // Picks the first person in the whispers who belongs to Copper Toll. He has to be a
        // companion before the battle starts, when the sides are formed.
        var companion = Life.Factions.FindUnit(Life.Progress.Whispers.Find(whisper => Life.Factions.FindUnit(whisper.UnitId)!.Faction == FactionIds.CopperToll)!.UnitId)!;
        companion.Goodwill = goodwill;
        Life.Progress.Retinue.Stayers.Add(companion.Id);
        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);

        // Compared as a pair, so he must be on exactly one of the two sides.
        Assert.Equal((stays, !stays), (Battle.HeroSide.Reserve.Contains(companion), Battle.CrowdSide.Reserve.Contains(companion)));
        Assert.Equal(!stays, valley.Read.Exists(line => line.Contains("on the other side") && line.Contains(companion.DisplayName)));
    }

    /// <summary>Four more would follow him to the town, and watch.</summary>
    [Fact]
    public void NobodyIsToldToBringPeopleToABoutForARank()
    {
        Life.Hero.Rank = 3;
        var task = valley.TakeOn(EventIds.RankBout);
        for (var defeat = 0; defeat < 5; defeat++)
        {
            // The place is read anew each time, because a bout that isn't won can move to another
            // town.
            valley.StartAt(task.Place!);
            // The hero falls only once somebody else is on the field. A defeat is over when the
            // battle has ended or has gone on to another place.
            valley.FellUntil(() => Battle.HasEnded || Battle.Data.PlaceId != task.Place, unit => unit.IsHero && Battle.Units.Count > 1);
        }

        Assert.Contains(valley.Read, line => line.Contains("more than once"));
        Assert.DoesNotContain(valley.Read, line => line.Contains("short of company"));
    }

    /// <summary>Takes the step of the story on, goes there, and answers what is asked on the way.</summary>
    private GameEvent Begin(string id, params int[] answers)
    {
        // The talk that comes with the new task is heard before the answers are queued, so that
        // they are kept for the questions at the place itself.
        var task = Life.Events.Build(id)!;
        valley.Player.Listen(Life.Dialogue);
        valley.Player.WillChoose(answers);
        valley.StartAt(task.Place!, BattleKind.PlaceVisit);
        return task;
    }

    private void WinBook(params int[] answers)
    {
        Begin(EventIds.LostBook);
        // These answers are queued only after the battle has started, so they meet the questions
        // that come with the won book. Friends fall here as well, since only the hero is spared.
        valley.Player.WillChoose(answers);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
    }
}
