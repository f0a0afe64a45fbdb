/*
 * Drives journeys through a scripted player and checks purse, halls, arena, long trips, weather
 * and saved games against fixed outcomes. A typical test makes a new road, sets the state it
 * needs, travels with GoTo and lets Listen play the talks and fights that follow, then compares
 * the party and its progress. Answers come from queued choices or a Decide callback, and Wins
 * settles how fights end. Tests of saving write the life, read it into a new one and go on from
 * there. Tests of waiting turn the clock by hand, so they need not wait themselves.
 */
using System.Text.Json;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class JourneyTests
{
    private const string BroomYard = "hall.broom-yard";

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ALongJourneyVisitsEveryStopAndThePurseIsNeverWrong(int seed)
    {
        var road = Wayfarer.New(seed);
        // Road and dice share the seed of the row, so a run that fails can be played again with
        // the same answers.
        var dice = new RandomSource(seed);
        road.Player.Decide = (_, options) => dice.Pick(Enumerable.Range(0, options.Count).Where(index => options[index].Length > 0).ToArray());
        // The first value follows the purse through messages alone, so money that changes without
        // being announced makes the two differ in the loop below. The hero's stats are read before
        // the first step, for the check that a journey leaves them as they were.
        var (told, hero) = (road.Game.Team.Money, road.Life.Hero.Stats);
        road.Life.Messages.Subscribe<PartyMoneyChanged>(purse => told = purse.Money);
        road.Game.Progress.AddCoins(200);
        road.Listen();

        foreach (var stop in road.Game.Stops)
        {
            road.GoTo(stop.Id);
            road.Listen();
            for (var step = 0; step < 12; step++)
            {
                road.Step();

                Assert.Equal(told, road.Game.Team.Money);
                Assert.InRange(road.Game.Team.Provisions, 0, Team.MostMoney);
                // The lower bound is 1: whoever loses a fight goes on hurt, but is not left at 0.
                Assert.All(road.Game.Team.Members, unit => Assert.InRange(unit.Hp, 1, unit.MaxHp));
            }
        }

        // Asks for more than ten fights, so that the checks in the loop can't pass on a road where
        // hardly anything has happened.
        Assert.True(road.Fights > 10);
        Assert.Null(road.Game.Fight);
        Assert.Equal(hero, road.Life.Hero.Stats);
        Assert.True(road.Life.IsClockHeld);
    }

    /// <summary>Toads and boars have light fingers, and here nobody carries what they are after.</summary>
    [Fact]
    public void NobodyOnTheRoadReachesIntoTheBarnsOfTheValley()
    {
        var road = Wayfarer.New(seed: 4);
        road.Wins = null;
        var dice = new RandomSource(4);
        road.Player.Decide = (_, options) => dice.Pick(Enumerable.Range(0, options.Count).Where(index => options[index].Length > 0).ToArray());
        var stocks = road.Life.Progress.Stocks;
        // Builds a new array at each call, so the one taken before the journey keeps its numbers
        // and can be compared with the later one.
        int[] Barns() => [stocks[Stock.Grain], stocks[Stock.Silver], stocks[Stock.Iron]];
        var before = Barns();
        road.Listen();

        foreach (var stop in road.Game.Stops)
        {
            road.GoTo(stop.Id);
            for (var step = 0; step < 12; step++)
            {
                // Everybody is healed to the full before the step, so wounds don't pile up over
                // the twelve steps of a stop.
                road.Game.Team.HealAll(1);
                road.Step();
            }
        }

        Assert.True(road.Fights > 10);
        Assert.Equal(before, Barns());
    }

    /// <summary>Whoever looks in for the first time on another day misses nothing: not the friends, and not the boy in the street.</summary>
    [Fact]
    public void TheFirstEveningWaitsUntilTheJourneyIsOpened()
    {
        // The life is written without its party having been opened, so the first evening must
        // still be waiting in the one that is read back.
        using var saved = JsonDocument.Parse(TestWorld.NewLife().Write());
        var player = new ScriptedPlayer().WillChoose(1);
        var road = new Wayfarer(new WorldReader(TestWorld.Host(player), saved.RootElement).Read(), player);

        road.Listen();

        Assert.Contains(JourneyTexts.FirstEvening, player.Read);
        Assert.Equal((3, 1, 1), (road.Game.Team.Members.Count, road.Fights, road.Game.Team.Merit));
        Assert.Equal(3, road.Game.Team.Fielded.Count());
    }

    [Fact]
    public void AHallIsBeatenBoutByBoutAndGivesHalfItsPrizes()
    {
        var road = WellKnown();
        var (coppers, coins) = (road.Game.Team.Money, road.Game.Progress.Coins);

        Challenge(road, BroomYard);

        Assert.Equal(5, road.Fights);
        Assert.Equal([BroomYard], road.Game.Progress.ClearedGroups);
        // The purse was read before the fee was paid, so 90 is the net cost of the whole visit.
        Assert.Equal(coppers - 90, road.Game.Team.Money);
        Assert.Equal(100, road.Game.Team.TrainingPoints);
        Assert.Equal(coins + 11, road.Game.Progress.Coins);
        Assert.NotNull(road.Game.Team.Inventory.Find("item.burrs"));

        // The second challenge has to end at the host's refusal, which is why the count of fights
        // stays at five.
        Challenge(road, BroomYard);
        Assert.Contains(JourneyTexts.HallBeatenAlready, road.Player.Read);
        Assert.Equal(5, road.Fights);
    }

    [Fact]
    public void WhoeverLeavesABoutToHisPeopleIsNotAskedAgainInThatHall()
    {
        var road = WellKnown();
        var (battle, bouts) = (road.Life.Battle, new List<bool>());
        battle.Happened += told =>
        {
            // The list is empty until the first bout has ended, so the switch is thrown in that
            // bout alone. If it is on in a later one, the game has carried it over.
            if (bouts.Count == 0 && battle is { HeroUnit: not null, Auto.IsOn: false })
                battle.SetAuto(true);
            if (told is BattleEvent.LastBlowFell)
                bouts.Add(battle.Auto.IsOn);
        };

        Challenge(road, BroomYard);
        Challenge(road, "hall.side-gate");
        // The five bouts of the first hall keep the setting, and the five of the next hall begin
        // without it.
        Assert.Equal([.. Enumerable.Repeat(true, 5), .. Enumerable.Repeat(false, 5)], bouts.Take(10));
    }

    /// <summary>Closed with the last blow: the hall is beaten, and its table is laid until the party has picked.</summary>
    [Fact]
    public void ABeatenHallOwesItsPrizesAlsoAfterLoading()
    {
        var road = WellKnown();
        byte[] closed = [];
        road.Life.Battle.Happened += told =>
        {
            // Each last blow overwrites the bytes, so after the challenge they hold the end of the
            // fifth bout, before the prizes were picked.
            if (told is BattleEvent.LastBlowFell)
                closed = road.Life.Write();
        };
        Challenge(road, BroomYard);

        using var saved = JsonDocument.Parse(closed);
        var player = new ScriptedPlayer();
        var again = new Wayfarer(new WorldReader(TestWorld.Host(player), saved.RootElement).Read(), player);
        again.Game.Open();

        Assert.Equal([BroomYard], again.Game.Progress.ClearedGroups);
        // The loaded game has to catch up, in coins and lessons, with the one that was played to
        // its end.
        Assert.Equal((road.Game.Progress.Coins, road.Game.Team.TrainingPoints), (again.Game.Progress.Coins, again.Game.Team.TrainingPoints));
    }

    [Fact]
    public void ALostSeriesEndsAndTheLosersLimpOn()
    {
        var road = WellKnown();
        road.Wins = false;

        Challenge(road, BroomYard);

        // The first lost bout ends the series: the other four are not fought, no lessons come, and
        // the leader is left with 1 hit point.
        Assert.Equal(1, road.Fights);
        Assert.Empty(road.Game.Progress.ClearedGroups);
        Assert.Equal(0, road.Game.Team.TrainingPoints);
        Assert.Equal(1, road.Game.Team.Leader!.Hp);
    }

    /// <summary>Off by the map, or "rather not": the host says the same, and lays the table once.</summary>
    [Fact]
    public void WhoeverWalksOffBetweenTwoBoutsHasHisShareOfThePrizesOnce()
    {
        var road = WellKnown();
        // The same walk is made twice. The lessons stand at 100 after both, so the second one must
        // add nothing.
        for (var tries = 0; tries < 2; tries++)
        {
            road.GoTo(BroomYard);
            // HallBout is the bout that comes next. At 3 there are two bouts won, and that is the
            // 2 in both messages below.
            road.Game.Progress.HallBout = 3;
            road.GoTo("town.duckford");
            road.Listen();
            Assert.Equal((0, 100), (road.Game.Progress.HallBout, road.Game.Team.TrainingPoints));
        }

        Assert.Contains(string.Format(JourneyTexts.HallConsoles, 2), road.Player.Read);
        Assert.Contains(string.Format(JourneyTexts.HallLostAgain, 2), road.Player.Read);
    }

    [Fact]
    public void WhoeverWalksOffWhileTheHostStillSpeaksPicksHisPrizesAllTheSame()
    {
        var road = WellKnown();
        road.GoTo(BroomYard);
        // PrizeHall names the hall whose prizes are still to be picked. Leaving for the town has
        // to settle that without a further Listen: the name is cleared and the 100 lessons arrive.
        road.Game.Progress.PrizeHall = BroomYard;

        road.GoTo("town.duckford");

        Assert.Equal((null, 100), (road.Game.Progress.PrizeHall, road.Game.Team.TrainingPoints));
    }

    /// <summary>
    /// Whoever refuses keeps the third bout and the fight. Whoever agrees has no fight left, and
    /// the bout goes back to 0.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void NobodyGivesUpAChallengeWithoutBeingAsked(bool agrees, int bout)
    {
        var player = new ScriptedPlayer { Agree = _ => agrees };
        var party = TestWorld.NewLife(host: TestWorld.Host(player)).Party;
        party.Team.AddMerit(100);
        party.Progress.HallBout = 3;
        party.TravelTo(party.FindStop(BroomYard)!);
        // The talk has to be played before YieldFight, because it leads to the fight that is to be
        // given up.
        player.Listen(party.Dialogue);

        party.YieldFight(() => { });

        Assert.Equal((bout, agrees), (party.Progress.HallBout, party.Fight is null));
    }

    [Fact]
    public void TwelveBeatenHallsBeginTheNextRound()
    {
        var road = WellKnown(seed: 2);
        // The last hall closes the round: Cycle goes from 0 to 1 and the list of cleared halls is
        // emptied, so no stop counts as beaten.
        foreach (var hall in road.Game.Realm.Catalogues.Route.Halls)
            Challenge(road, hall.Id);

        Assert.Equal(1, road.Game.Progress.Cycle);
        Assert.Empty(road.Game.Progress.ClearedGroups);
        Assert.DoesNotContain(road.Game.Stops, road.Game.IsBeaten);
    }

    [Fact]
    public void WhoSetsOutAnewHasBeatenNobodyAndOwnsNothing()
    {
        var road = WellKnown();
        var game = road.Game;
        // The coppers are taken from a fresh road, since WellKnown has added 5000 to this one. The
        // coins are read before the challenge, so what the hall pays in coins has to be gone as
        // well.
        var (coppers, coins) = (Wayfarer.New().Game.Team.Money, game.Progress.Coins);
        Challenge(road, BroomYard);
        Assert.Contains(game.Stops, game.IsBeaten);

        game.AskToRestart();
        Assert.DoesNotContain(game.Stops, game.IsBeaten);
        Assert.Equal((coppers, coins, game.Stops[0]), (game.Team.Money, game.Progress.Coins, game.Stop));
    }

    [Fact]
    public void WhoeverHasWaitedForCoppersWaitsAgainForTheNext()
    {
        var time = new HandTurnedTime();
        var road = Wayfarer.New(time: time);
        var purse = new List<int> { road.Game.Team.Money };
        // The steps add up to 0, 1 and 61 minutes. The first request is paid at once, the second
        // comes too early and adds nothing, and the third is paid again.
        foreach (var minutes in (int[])[0, 1, 60])
        {
            time.Seconds += 60 * minutes;
            road.Game.Rewards.AskForCoppers();
            purse.Add(road.Game.Team.Money);
        }

        Assert.True(purse[0] < purse[1] && purse[1] == purse[2] && purse[2] < purse[3]);
    }

    [Fact]
    public void AllHallsStayBeatenWhileTheEndOfTheRoundIsTold()
    {
        var road = WellKnown(seed: 2);
        var halls = road.Game.Stops.Where(stop => stop.Hall is not null).ToList();
        foreach (var hall in halls.SkipLast(1))
            Challenge(road, hall.Id);

        var beaten = new List<int>();
        road.Game.Progress.Changed += change =>
        {
            // The line is only queued here, and its callback runs when the talk reaches it. The
            // cycle has changed by then, yet IsBeaten must still count the halls of the round that
            // is being told.
            if (change is PartyCycleChanged)
                road.Game.Dialogue.AddLine(null, "", () => beaten.Add(halls.Count(road.Game.IsBeaten)));
        };
        Challenge(road, halls[^1].Id);

        // A single entry shows that the end was told once, with the whole number of halls. Once
        // the talk is over, the same halls are unbeaten again.
        Assert.Equal([halls.Count], beaten);
        Assert.DoesNotContain(halls, road.Game.IsBeaten);
    }

    [Fact]
    public void NobodyWhoTravelsAlongCanBeWonAgain()
    {
        var road = WellKnown();
        var prizes = new List<string>();
        road.Life.Messages.Subscribe<OpenAwards>(request => prizes.AddRange(request.Choice.Awards.Select(award => award.Id)));
        // He joins before the challenge, so the table must be laid with the other three prizes and
        // without him.
        road.Game.Join("unit.hessom");

        Challenge(road, BroomYard);

        Assert.Equal(["item.burrs", "purse.lessons", "purse.coppers"], prizes);
    }

    [Fact]
    public void ASeriesThatWasBrokenOffGoesOnAfterLoading()
    {
        var road = WellKnown();
        road.GoTo(BroomYard);
        // Bouts 4 and 5 are still to come, so two fights finish the hall after loading.
        road.Game.Progress.HallBout = 4;
        road.Game.Team.Leader!.Hp = 123;

        using var saved = JsonDocument.Parse(road.Life.Write());
        var player = new ScriptedPlayer();
        var again = new Wayfarer(new WorldReader(TestWorld.Host(player), saved.RootElement).Read(), player);

        Assert.Equal(BroomYard, again.Game.Stop.Id);
        Assert.Equal(3, again.Game.Team.Members.Count);
        // Checked before Listen, because the bouts that it plays may change the leader's hit
        // points.
        Assert.Equal(123, again.Game.Team.Leader!.Hp);
        again.Listen();
        Assert.Equal(2, again.Fights);
        Assert.Equal([BroomYard], again.Game.Progress.ClearedGroups);
    }

    /// <summary>Coming back brings no other day, no second purse and no way round the boys with the rope.</summary>
    [Theory]
    [InlineData("town.duckford")]
    [InlineData("site.bent-orchard")]
    public void WhoBreaksOffATalkStandsBeforeTheSameChoice(string stop)
    {
        var folder = Directory.CreateTempSubdirectory("mistvale-road-").FullName;
        var saves = new SaveStore(folder, new byte[32], new NoLog());
        var road = Wayfarer.New(saves: saves);
        road.Listen();
        road.GoTo(stop);
        road.Listen();
        for (var day = 0; day < 12; day++)
        {
            // The choice is put once before the game is closed and once after, and its options
            // must be the same. Otherwise one could come back until a better day turned up.
            var asked = Ask(road);
            var purse = Purse(road);

            road = ComeBack();
            Assert.Equal(asked, Ask(road));

            ((DialogueChoice)road.Game.Dialogue.First!).Pick(0);
            // No reason against a step means that the answer has ended the talk. If there is one,
            // the talk was broken off half-way, so after loading the purse must be as it was when
            // the choice was put, and the same choice must come again.
            var isOver = road.Game.WhyNotStep is null;
            road = ComeBack();
            if (!isOver)
            {
                Assert.Equal(purse, Purse(road));
                Assert.Equal(asked, Ask(road));
                // Now the talk is played to its end. The purse is read anew, since what the talk
                // has changed must outlast one more loading.
                road.Listen();
                purse = Purse(road);
                road = ComeBack();
            }

            Assert.Equal(purse, Purse(road));
        }

        Directory.Delete(folder, recursive: true);

        // Closes the current life and builds a road from what the store holds; the caller has to
        // assign the result to road. The new host gets the same store, so the next closing writes
        // to it again.
        Wayfarer ComeBack()
        {
            road.Game.Update(0);
            road.Life.Close();
            using var saved = JsonDocument.Parse(saves.Read().Content!);
            var player = new ScriptedPlayer();
            var host = new LifeHost { Catalogues = TestWorld.Catalogues, Prompts = player, Saves = saves, Clock = new ServerClock(new HandTurnedTime()) };
            return new Wayfarer(new WorldReader(host, saved.RootElement).Read(), player);
        }

        static IReadOnlyList<string> Ask(Wayfarer road)
        {
            road.Game.Step();
            // A choice that offers to stay is answered with its second option, so that the talk
            // moves on. Another choice has to follow, or the type check below fails.
            if (road.Game.Dialogue.First is DialogueChoice choice && choice.Options.Contains(JourneyTexts.Stay))
                choice.Pick(1);

            return Assert.IsType<DialogueChoice>(road.Game.Dialogue.First).Options;
        }

        // StepCount is one of the four values, so a day that is counted twice shows even if it has
        // cost nothing.
        static (int Money, int Provisions, int Merit, int Steps) Purse(Wayfarer road) =>
            (road.Game.Team.Money, road.Game.Team.Provisions, road.Game.Team.Merit, road.Game.Team.StepCount);
    }

    [Fact]
    public void TheArenaDoublesItsFeeEachRunAndForgetsItOvernight()
    {
        var time = new HandTurnedTime();
        var road = Wayfarer.New(time: time);
        road.Listen();
        road.Game.Progress.AddCoins(1000);
        road.GoTo(PlaceIds.NoonStone);

        // In, one stage won, and the next one lost.
        road.Player.Decide = (_, options) =>
        {
            // Wins is set anew at each choice from the stage reached by then: true below stage 2,
            // false from there on. At stage 0 with fights behind the party the run is over, and
            // the last option leads out.
            road.Wins = road.Game.Progress.SeriesStage < 2;
            return road.Game.Progress.SeriesStage == 0 && road.Fights > 0 ? options.Count - 1 : 0;
        };
        road.Listen();

        Assert.Equal(6, road.Fights);
        // The lost run falls back to stage 0, while 2 stays as the best stage and the next fee
        // stands at 20.
        Assert.Equal((0, 2, 20), (road.Game.Progress.SeriesStage, road.Game.Progress.BestSeriesStage, road.Game.Progress.SeriesFee));
        Assert.Equal(990, road.Game.Progress.Coins);

        time.Seconds += 24 * 3600;
        road.GoTo(PlaceIds.NoonStone);
        road.Player.WillChoose(1, 1);
        road.Listen();
        Assert.Equal(970, road.Game.Progress.Coins);
    }

    /// <summary>Whoever called at the stone the last time may travel with the party by now.</summary>
    [Fact]
    public void NobodyStandsAgainstHimselfAtTheNoonStone()
    {
        var road = Wayfarer.New();
        road.Listen();
        string[] friends = [.. road.Life.Catalogues.Opponents.Pool.Distinct().Take(30)];
        foreach (var friend in friends)
            road.Game.Join(friend);

        // Subscribed after the first talk and the joining, so the list holds nobody from an
        // earlier fight.
        var foes = new List<string>();
        road.Life.Messages.Subscribe<RequestTeamBattle>(request => foes.AddRange(request.Foes.Members.Select(foe => foe.Id)));
        road.Game.Progress.AddCoins(1000);
        // The first three friends are entered as the foes of the last visit. If that list were
        // used as it stands, they would meet themselves.
        road.Game.Progress.SeriesOpponents = string.Join(',', friends.Take(3));
        road.GoTo(PlaceIds.NoonStone);
        road.Player.Decide = (_, options) => road.Game.Progress.SeriesStage == 0 && road.Fights > 0 ? options.Count - 1 : 0;
        road.Wins = false;
        road.Listen();

        // With no foes at all the next check would pass without having shown anything.
        Assert.NotEmpty(foes);
        Assert.Empty(foes.Intersect(friends));
    }

    [Fact]
    public void WhoeverHasPaidAtTheNoonStoneFightsAsHeCame()
    {
        var road = Wayfarer.New();
        road.Listen();
        road.Game.Progress.AddCoins(10);
        // With 500 lessons in hand, a refusal below can't come from a lack of them.
        road.Game.Team.AddTrainingPoints(500);
        road.GoTo(PlaceIds.NoonStone);
        var refusals = new List<string?>();
        road.Player.Decide = (_, options) =>
        {
            // Asked at each choice before it is answered. Training is allowed at the door, refused
            // after the fee is paid, and allowed again when the run is lost.
            refusals.Add(new PartyTraining(road.Game).Refusal(road.Game.Team.Members[1], PartyExercise.HitPoints));
            return road.Fights > 0 ? options.Count - 1 : 0;
        };
        road.Wins = false;
        road.Listen();

        Assert.Equal([null, PartyTexts.NoPractice, null], refusals.Take(3));
    }

    /// <summary>
    /// Five finished rounds add half to the shortest trip: 540 coppers become 810, and 315 lessons
    /// become 472, with the remainder dropped. Provisions are an eighth of the coppers in each row,
    /// rounded down, so 540 gives 67.
    /// </summary>
    [Theory]
    [InlineData(5, true, 0, 8640, 1080, 5040)]
    [InlineData(0, false, 5, 810, 101, 472)]
    [InlineData(0, false, 0, 540, 67, 315)]
    public void ALongTripPaysOnce(int trip, bool doubled, int cycle, int coppers, int provisions, int lessons)
    {
        var time = new HandTurnedTime();
        var road = Wayfarer.New(time: time);
        var team = road.Game.Team;
        road.Game.Progress.AddTickets(1);
        road.Game.Progress.Cycle = cycle;
        var before = (team.Money, team.Provisions);

        road.Game.Trip.Start(trip, doubled);
        // One second before the end nothing is paid. At the full duration the trip pays, and a
        // second call finds nothing left to collect.
        time.Seconds += TimedTravel.Durations[trip] - 1;
        Assert.False(road.Game.Trip.Collect());
        time.Seconds++;
        Assert.True(road.Game.Trip.Collect());
        Assert.False(road.Game.Trip.Collect());

        Assert.Equal((coppers, provisions), (team.Money - before.Money, team.Provisions - before.Provisions));
        Assert.Equal(lessons, team.TrainingPoints);
        Assert.Equal(doubled ? 0 : 1, road.Game.Trip.Tickets);
    }

    /// <summary>Nobody has to tell them that they are back.</summary>
    [Fact]
    public void ATicketDoublesTheRoadCoinsOnlyWhileTheTripLasts()
    {
        var time = new HandTurnedTime();
        var game = Wayfarer.New(time: time).Game;
        game.Progress.AddTickets(1);
        game.Trip.Start(0, doubled: true);
        game.Update(10);
        Assert.Equal(2, game.Progress.Coins);

        // The clock reaches the end of the trip, but Collect is not called. The next ten seconds
        // must bring 1 coin again, after 2 with the ticket.
        time.Seconds += TimedTravel.Durations[0];
        game.Update(10);
        Assert.Equal(3, game.Progress.Coins);
    }

    /// <summary>Most people send the party away last of all, whatever somebody was saying just then.</summary>
    [Fact]
    public void ALongTripThatBeginsInTheMiddleOfATalkGoesOnWhenTheGameIsClosed() =>
        Assert.True(ClosedInTheMiddleOfATalk(game => game.Trip.Start(5)).Trip.IsUnderWay);

    [Fact]
    public void WhatWasTrainedInTheMiddleOfATalkIsKeptWhenTheGameIsClosed()
    {
        var trained = 0;
        var then = ClosedInTheMiddleOfATalk(game =>
        {
            game.Team.AddTrainingPoints(500);
            Assert.True(new PartyTraining(game).Train(game.Friends.First(), PartyExercise.All[1]));
            // Read after the training, so the loaded friend has to show the raised value.
            trained = game.Friends.First().Attack;
        });

        Assert.Equal(trained, then.Friends.First().Attack);
    }

    [Fact]
    public void WhatWasReadInTheMiddleOfATalkIsKnownWhenTheGameIsClosed()
    {
        var then = ClosedInTheMiddleOfATalk(game =>
        {
            var book = (SkillBook)game.Team.Inventory.AddById(game.Realm.Catalogues.Items, "book.flat-note")!;
            new PartyPack(game).Teach(game.Friends.First(), book);
        });

        Assert.True(then.Friends.First().Knows(SkillId.FlatNote));
    }

    /// <summary>
    /// Plays the opening talk, begins another, answers its first choice and does the deed while the
    /// rest is unheard. Then the life is closed and read back, so the deed has to be saved although
    /// the talk has not ended.
    /// </summary>
    private static PartyJourney ClosedInTheMiddleOfATalk(Action<PartyJourney> deed)
    {
        var folder = Directory.CreateTempSubdirectory("mistvale-road-").FullName;
        var saves = new SaveStore(folder, new byte[32], new NoLog());
        var road = Wayfarer.New(saves: saves);
        road.Listen();
        road.Game.Step();
        ((DialogueChoice)road.Game.Dialogue.First!).Pick(0);
        deed(road.Game);
        road.Life.Close();

        using var saved = JsonDocument.Parse(saves.Read().Content!);
        // The content has been read into memory by now, so the folder can go before the life is
        // built from it.
        Directory.Delete(folder, recursive: true);
        return new WorldReader(TestWorld.Host(), saved.RootElement).Read().Party;
    }

    /// <summary>With the trip the game is saved, and nobody would remember the fight.</summary>
    [Fact]
    public void WhoeverHasAgreedToAFightGoesOnNoLongTripBeforeIt()
    {
        var party = TestWorld.NewLife().Party;
        party.AskToFight(tier: 1, _ => { }, count: 1, "unit.toll-porter");
        // Start reports no failure here; the refusal shows in IsUnderWay.
        party.Trip.Start(0);
        Assert.False(party.Trip.IsUnderWay);
    }

    [Fact]
    public void TheWayRoundIsTheShorterOneAndBadRoadsEatMore()
    {
        var game = Wayfarer.New().Game;
        var last = game.Stops[^1];

        // From stop 0 the last stop is one step backwards, so the way there is free. Stop 5 costs
        // 5 provisions, and 8 with the surcharge.
        Assert.Equal(1, game.RingDistance(last.Index));
        Assert.Equal(0, game.TravelCost(last));
        Assert.Equal(5, game.TravelCost(game.Stops[5]));
        game.Progress.TravelSurcharge = true;
        Assert.Equal(8, game.TravelCost(game.Stops[5]));

        // The party can't pay the 8 provisions any more, so TravelTo answers false and leaves it
        // at stop 0.
        game.Team.AddProvisions(-25);
        Assert.False(game.TravelTo(game.Stops[5]));
        Assert.Equal(game.Stops[0], game.Stop);
    }

    /// <summary>The next stop costs nothing in any weather.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(5, true)]
    public void RainIsOnlySpokenOfWhereItCostsSomething(int stops, bool isSpokenOf)
    {
        List<string> asked = [];
        // The answer is no, so the party stays where it is and TravelCost below is reckoned from
        // the same stop as in the question.
        var player = new ScriptedPlayer { Agree = question => { asked.Add(question); return false; } };
        var game = TestWorld.NewLife(host: TestWorld.Host(player)).Party;
        game.Progress.TravelSurcharge = true;

        game.AskToTravel(game.Stops[stops]);

        var text = isSpokenOf ? JourneyTexts.TravelOnBadRoads : JourneyTexts.TravelQuestion;
        Assert.Equal([string.Format(text, game.Stops[stops].Name, game.TravelCost(game.Stops[stops]))], asked);
    }

    [Fact]
    public void RainSpoilsTheNextLongWalkUnlessOneWaitsItOut()
    {
        var road = Wayfarer.New();
        var (progress, stops) = (road.Game.Progress, road.Game.Stops);
        progress.TravelSurcharge = true;
        // The last stop lies next to the first, so this walk is free and leaves the surcharge in
        // place. Waiting at the stop takes it away, and so does the long walk to stop 5 further
        // down.
        road.GoTo(stops[^1].Id);
        Assert.True(progress.TravelSurcharge);
        road.Player.WillChoose(1);
        road.Listen();
        Assert.False(progress.TravelSurcharge);

        progress.TravelSurcharge = true;
        road.GoTo(stops[5].Id);
        Assert.False(progress.TravelSurcharge);
    }

    /// <summary>A stray press costs nobody the stay that he has paid for, or the bouts that he has won.</summary>
    [Theory]
    [InlineData(false, 0, false, 0)]
    [InlineData(true, 0, false, 3)]
    [InlineData(false, 2, false, 3)]
    [InlineData(false, 0, true, 3)]
    public void WhereThePartyStandsItBeginsAnewUnlessItHasPaid(bool isGuest, int hallBout, bool isInTheArena, int steps)
    {
        var game = Wayfarer.New().Game;
        (game.Team.StepCount, game.Team.HasJoined) = (3, isGuest);
        (game.Progress.HallBout, game.IsHealingRefused) = (hallBout, isInTheArena);

        // Travelling to the stop where the party already stands begins the stay anew, so in the
        // first row the 3 steps go back to 0. A guest, an open hall bout or the refused healing of
        // the arena each keeps them at 3.
        game.AskToTravel(game.Stop);

        Assert.Equal((steps, isGuest, hallBout), (game.Team.StepCount, game.Team.HasJoined, game.Progress.HallBout));
    }

    /// <summary>The bench stands there in any weather. On the open road there is none.</summary>
    [Fact]
    public void OnTheWayOneMayAlwaysSitDown()
    {
        var road = Wayfarer.New();
        road.GoTo(PlaceIds.HalfwayInn);
        // The choice is there right after GoTo, without Listen. No surcharge has been set, and
        // waiting is offered all the same.
        Assert.Equal([JourneyTexts.Leave, JourneyTexts.WaitForWeather], Assert.IsType<DialogueChoice>(road.Game.Dialogue.First).Options);

        road.GoTo(PlaceIds.OpenRoad);
        // The names of these two neighbours have to fill the answers in this order, back first and
        // then on, with no third answer for waiting.
        var (back, on) = (road.Game.FindStop(PlaceIds.EelStairs)!, road.Game.FindStop(FactionIds.AshenReed)!);
        Assert.Equal(
            [string.Format(JourneyTexts.MoveBack, back.Name), string.Format(JourneyTexts.MoveOn, on.Name)],
            Assert.IsType<DialogueChoice>(road.Game.Dialogue.First).Options);
    }

    /// <summary>Somebody whom every hall would open to.</summary>
    private static Wayfarer WellKnown(int seed = 1)
    {
        // Merit opens the halls and the coppers pay their fees. A test that compares money has to
        // read it after this call.
        var road = Wayfarer.New(seed);
        road.Game.Team.AddMerit(100);
        road.Game.Team.AddMoney(5000);
        return road;
    }

    /// <summary>Challenges, pays, fights, and goes. The first door leads some into an arena, and whoever always wins never comes out of it.</summary>
    private static void Challenge(Wayfarer road, string hall)
    {
        // IndexOf gives -1 where leaving is not offered, and Math.Max turns that into the first
        // option. This replaces a Decide set earlier, so a test can't keep its own across a
        // challenge.
        road.Player.Decide = (_, options) => Math.Max(0, options.ToList().IndexOf(JourneyTexts.Leave));
        road.GoTo(hall);
        // The queued 2 and 0 answer the first two questions at the hall, and Decide answers those
        // that come later.
        road.Player.WillChoose(2, 0);
        road.Listen();
    }
}
