/*
 * Follows tasks through the book of events: Build offers one, Listen plays the talk in which the
 * scripted player answers, and the task then stands in Active or, if it is paid work, in
 * Commissions. Reports, found items, beaten units or a WorkShift carry it to its end. Most tests
 * start from Seasoned; Fulfil finishes a task of whatever kind, and Reload writes the life to JSON
 * and reads it back, to show that what matters is saved.
 */
using System.Text.Json;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class EventBookTests
{
    /// <summary>Whatever can be asked of a hero, but not the notices that only tell what is left to do.</summary>
    public static TheoryData<string> Tasks =>
        [.. TestWorld.Catalogues.Events.Kinds
            .Where(kind => kind.NeededTexts.Contains("title"))
            .Select(kind => kind.Id)
            .Except([
                EventIds.WayHome, EventIds.HandOnTheLamp, EventIds.QuietEvening,
                EventIds.SevenPromises, EventIds.WithoutALamp, EventIds.ThreeInvitations,
            ])];

    [Theory]
    [MemberData(nameof(Tasks))]
    public void ATaskIsOfferedTakenOnSavedDoneAndPaidOnce(string id)
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        life.Events.Build(id, new Giver());
        // Build only queues the offer; the task is taken while the talk is played, so nothing may
        // be looked up before this.
        player.Listen(life.Dialogue);

        Assert.True(life.Events.HasEvent(id), string.Join('\n', player.Read));
        // Saving comes before the deed, so the task must be fetched again from the new life. The
        // old object no longer belongs to it.
        life = Reload(life);
        var task = life.Events.FindEvent(id) ?? life.Events.Commissions[id];
        Assert.NotEmpty(life.Events.Words.Describe(task));

        Fulfil(life, task);
        Assert.False(life.Events.HasEvent(id));
        var paid = Wealth(life);

        // A second completion of the same object must pay nothing.
        life.Events.Complete(task);
        Assert.Equal(paid, Wealth(life));

        // Whatever is in the list now, the player may look up.
        Assert.All(life.Events.Listed, left => Assert.Equal(0, life.Events.LevelToSetOut(left)));
    }

    /// <summary>
    /// Each task becomes one line of a kept text, so any change in pay shows up as a changed line
    /// under the id of its task.
    /// </summary>
    [Fact]
    public void EachTaskPaysWhatItIsWorth() => KeptLines.Compare("tasks.txt", Tasks.Select(row => row.Data).Select(id =>
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        life.Hero.Rank = 2;
        // The luck is set back just before Build, so that draws made while the life was prepared
        // can't alter the line.
        life.Random.State = new RandomSource(1).State;
        life.Events.Build(id, new Giver());
        player.Listen(life.Dialogue);
        var task = life.Events.FindEvent(id) ?? life.Events.Commissions[id];

        // Measured after the task is taken, so what changes on acceptance is not part of the pay.
        var (before, things) = (Wealth(life), CountThings(life));
        Fulfil(life, task);
        // The names run in the order of Wealth: the stocks first, then wisdom and the tasks done
        // for the hall. Another entry there needs a name here, since Zip stops at the shortest
        // list. Gains of zero are left out.
        var gains = Enum.GetNames<Stock>().Concat(["wisdom", "for the hall"]).Zip(Wealth(life), before).Select(now => (Name: now.First, Gain: now.Second - now.Third));
        return $"{id}: {string.Join(", ", gains.Append(("things", CountThings(life) - things)).Where(gain => gain.Item2 != 0).Select(gain => $"{gain.Item1} {gain.Item2:+0;-0}"))}";
    }));

    [Fact]
    public void EveryWordOfEveryAgeFindsItsNames()
    {
        foreach (var runCount in (int[])[1, 2, 3, 5])
        {
            var player = new ScriptedPlayer();
            var life = Seasoned(player, runCount);
            foreach (var kind in TestWorld.Catalogues.Events.Kinds)
            {
                // Each kind starts with an empty list, so that tasks of earlier kinds neither
                // stand in its way nor are described again.
                life.Progress.Tasks.Active.Clear();
                life.Events.Build(kind.Id, new Giver(), fileDirectly: kind.Id == EventIds.WayHome);
                player.Listen(life.Dialogue);
                foreach (var task in life.Events.Active)
                    player.Read.AddRange([life.Events.Words.Describe(task), life.Events.Words.TryGet(task, "done") ?? "done"]);
            }

            // A brace is a placeholder nobody filled; a double space or a space before the full
            // stop betrays a name that came out empty.
            Assert.DoesNotContain(player.Read, text => text.Length == 0 || text.Contains('{') || text.Contains("  ") || text.Contains(" ."));
        }
    }

    [Fact]
    public void AStepOfTheStoryLeadsHomeAndOnToTheNext()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        life.Events.Build(life.Events.NextStoryEvent(), new Giver());
        player.Listen(life.Dialogue);
        life.Events.Build("work.stir-the-pot", new Giver());
        player.Listen(life.Dialogue);
        life.Events.AddEvent(new GameEvent { Id = "task.letter" });
        // The letter was added later, yet the story stays last in the list.
        Assert.Equal(life.Events.StoryEvent, life.Events.Active[^1]);

        Fulfil(life, life.Events.StoryEvent!);
        // The way home is part of what is saved, so it is looked for in the life that was read
        // back.
        life = Reload(life, player);
        Assert.True(life.Events.StoryEvent!.IsReturnHome);

        var notices = new List<string>();
        // Subscribing has to come after the reload, which made a new Messages, and before the
        // welcome, or the notice would be missed.
        life.Messages.Subscribe<Notice>(notice => notices.Add(notice.Text));
        life.Events.WelcomeHome(new Giver());
        player.Listen(life.Dialogue);
        Assert.Equal("story.report-home", life.Events.StoryEvent!.Id);
        Assert.Single(life.Events.Active, task => task.IsStory);

        // Whoever reads none of the talk still sees what he is to do, and what the merit is for.
        Assert.Contains(player.Read, line => line.Contains("\n[blue]Learn a skill in the hall of the"));
        Assert.Contains("Learn a skill in your own hall. Here is 300 merit for it.", notices);
    }

    /// <summary>They want to hear about it, and each hall has its own way of having heard.</summary>
    [Fact]
    public void AtHomeTheyHaveHeardOfTheLastStep()
    {
        var said = FactionIds.Main.Select(hall =>
        {
            var player = new ScriptedPlayer();
            var life = TestWorld.NewLife(1, hall, TestWorld.Host(player));
            life.Progress.CurrentPlace = PlaceIds.Duckford;
            var step = life.Events.Build(EventIds.LostJunior, new Giver())!;
            player.Listen(life.Dialogue);
            Fulfil(life, step);
            Assert.EndsWith(EventTexts.GoHome, player.Read[^1]);

            life = Reload(life, player);
            life.Events.WelcomeHome(new Giver());
            // The talk is only looked at, not played, because listening would use up the line that
            // is compared. The cast also fails if the talk opens with anything but a spoken line.
            Assert.Equal("unit.odd-ladle", ((DialogueLine)life.Dialogue.First!).Speaker);
            return ((DialogueLine)life.Dialogue.First).Text;
        }).ToList();

        // Two halls with the same words would make the distinct count smaller than the number of
        // halls.
        Assert.Equal(FactionIds.Main.Count, said.Distinct().Count());
        Assert.Contains("In grey. What cloth?", said);
    }

    [Fact]
    public void NoTwoNeighboursAskForTheSame()
    {
        var life = Seasoned();
        var neighbours = life.Factions.MembersOf(life.Hero.Faction).Where(member => member.Rank < 2).ToList();

        // With fewer than five neighbours the count wraps round, so even somebody asked twice has
        // to come up with another errand.
        Assert.Distinct(Enumerable.Range(0, 5).Select(i => life.Events.PickErrandOf(neighbours[i % neighbours.Count])));
    }

    /// <summary>A talk that a fight or the end of the evening broke off must not end the story, nor hide where it goes on.</summary>
    [Fact]
    public void AStepThatNobodyHeardToItsEndIsToldAgain()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        // The step ahead is noted before anything is told, to compare with the one that comes
        // after the interruption.
        var step = life.Events.StoryAhead.First();
        life.Events.Build(EventIds.WayHome, fileDirectly: true);
        life.Events.WelcomeHome(new Giver());
        Assert.False(life.Dialogue.IsEmpty);
        // Clearing the queue stands for the broken-off talk: the words were due but nobody heard
        // them.
        life.Dialogue.Clear();

        life = Reload(life, player);
        Assert.True(life.Events.StoryEvent!.IsReturnHome);
        life.Events.WelcomeHome(new Giver());
        player.Listen(life.Dialogue);
        Assert.Equal(step, life.Events.StoryEvent!.Id);

        // Once the talk was heard to its end, another welcome has nothing to say.
        life.Events.WelcomeHome(new Giver());
        Assert.True(life.Dialogue.IsEmpty);
    }

    [Fact]
    public void ATaskSaysHowManyItAsksFor()
    {
        // The index is the number itself, so a task that asks for seven or more needs another word
        // here, or the lookup throws.
        string[] words = ["", "", "two", "three", "four", "five", "six"];
        var life = Seasoned();
        foreach (var row in Tasks.Select(task => life.Catalogues.Events.RowOf(task.Data)).OfType<TaskRow>())
        {
            // The row itself is variant 0 and its forms follow from 1, which makes the index the
            // Variant that is described.
            TaskForm[] forms = [row, .. row.Forms];
            for (var i = 0; i < forms.Length; i++)
            {
                // Only the largest number is looked for: a form asking for two of one thing and
                // four of another must say "four".
                int[] counts = [row.Count, .. (forms[i].Foes ?? []).Values, .. (forms[i].Items ?? []).Values];
                if (counts.Max() is > 1 and var most)
                    Assert.Contains(words[most], life.Events.Words.Describe(new GameEvent { Id = row.Id, Variant = i }));
            }
        }
    }

    [Fact]
    public void FindsAndFallsServeTheNewestTaskFirst()
    {
        var life = Seasoned();
        // The older task has no place and takes bells from anywhere; the newer wants them from the
        // field alone.
        var older = Wanting("item.goat-bell", 3, place: null);
        var newer = Wanting("item.goat-bell", 3, PlaceIds.ScarecrowField);
        life.Events.AddEvent(older);
        life.Events.AddEvent(newer);

        Assert.Equal(newer, life.Events.TaskFor("item.goat-bell", PlaceIds.ScarecrowField));
        // Of five bells the newer task takes 3 and is done, and the older takes the other 2. The
        // result is what nobody needed, here 0.
        Assert.Equal(0, life.Events.OfferItem(PlaceIds.ScarecrowField, "item.goat-bell", 5));
        Assert.Equal([older], life.Events.Active);
        // The wanted number itself is counted down, so 3 − 2 = 1 is also what the save must keep.
        Assert.Equal(1, older.ItemsToBring!["item.goat-bell"]);
        var kept = Reload(life).Events;
        Assert.Equal(["Find 1 more: Goat Bell"], kept.Words.StillToDo(Assert.Single(kept.Active)));

        // One of the two bells is enough for the last task, and the other comes back.
        Assert.Equal(1, life.Events.OfferItem(PlaceIds.EelStairs, "item.goat-bell", 2));
        Assert.Empty(life.Events.Active);
    }

    [Fact]
    public void OfSeveralNamesTheWayLeadsToThoseWhoAreLeft()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        life.Events.Build(EventIds.FourNames, new Giver());
        player.Listen(life.Dialogue);
        var task = life.Events.StoryEvent!;
        // PlacesOf changes as names are struck off, so the full list has to be taken first.
        var all = life.Events.PlacesOf(task);

        // There are oxen in the quarry as well, but none whose name is on the sail.
        life.Events.OfferUnit("site.quarry-of-sighs", life.Units.Create("unit.stone-ox"));
        Assert.Equal(4, task.UnitsToBeat!.Count);

        // The right foe at the right site strikes off one name, and only that site leaves the
        // list.
        life.Events.OfferUnit("site.ironsown", life.Units.Create("unit.king-of-this-ditch"));
        Assert.Equal(all.Except(["site.ironsown"]), life.Events.PlacesOf(task));
    }

    /// <summary>At a seat they would only tell him to make a name for his fire first.</summary>
    [Theory]
    [InlineData(2, new[] { PlaceIds.NoonStone, PlaceIds.MagpieWood })]
    [InlineData(5, new[] { FactionIds.RollingDrum })]
    public void AFoundersWayLeadsToTheContestsAndThenToTheSeats(int rank, string[] places)
    {
        var life = Seasoned();
        life.Factions.EnsureFaction(FactionIds.Founded);
        // The faction must exist before the hero can be moved into it.
        life.Factions.TransferMember(life.Hero, FactionIds.Founded);
        life.Hero.Rank = rank;
        life.Progress.Contests.FreeForAllHeld = true;
        // With the other seats at 100, only RollingDrum is left to win. The lower rank meets the
        // same standings and is still sent to the contests.
        foreach (var hall in FactionIds.Main.Except([FactionIds.RollingDrum]))
            life.Progress.Standings[hall].Conquest = 100;

        Assert.Equal(places, life.Events.PlacesOf(life.Events.Build(EventIds.SevenPromises, fileDirectly: true)!));
    }

    /// <summary>The last of a hall has nothing to give, and in an empty one only the yard is swept.</summary>
    [Fact]
    public void TheUnlitAreSentWhereSomebodyHasStrengthToGive()
    {
        var life = Unlit();
        life.Factions.FindFaction(FactionIds.PatientClay)!.Members.Clear();
        // Keeps the first member and removes the rest, so this hall has one person where
        // PatientClay has none.
        life.Factions.FindFaction(FactionIds.RollingDrum)!.Members.RemoveRange(1, life.Factions.MembersOf(FactionIds.RollingDrum).Count - 1);
        // Holding a place doesn't bring an empty hall back onto the way.
        life.Territory.StateOf(PlaceIds.EelStairs).Owner = FactionIds.PatientClay;

        var task = life.Events.Build(EventIds.WithoutALamp, fileDirectly: true)!;
        Assert.Equal(FactionIds.Main.Except([FactionIds.PatientClay, FactionIds.RollingDrum]), life.Events.PlacesOf(task));
    }

    [Fact]
    public void TheUnlitHearOnceThatTheyHaveTakenInEnough()
    {
        var life = Unlit();
        life.Events.Build(EventIds.WithoutALamp, fileDirectly: true);
        // Ten are enough and the eleventh shows that the news is not told again. The array is
        // filled first, so that absorbing can't disturb the lists while they are read.
        foreach (var member in FactionIds.Main.SelectMany(life.Factions.MembersOf).Take(11).ToArray())
            life.Factions.AbsorbUnit(member);

        Assert.Single(life.Progress.Untold, news => news.Text == string.Format(FactionTexts.StrengthSuffices, 10));
    }

    [Fact]
    public void ManyDeliveriesAreSettledTogether()
    {
        var life = Seasoned();
        var task = Wanting("item.goat-bell", 1, place: null);
        life.Events.AddEvent(task);

        // The bell is accepted while completions are held, but the finished task stays in the
        // list.
        life.Events.HoldCompletions = true;
        life.Events.OfferItem(null, "item.goat-bell", 1);
        Assert.Single(life.Events.Active);

        // Lifting the hold settles the task at once, with no further call, so the setter does real
        // work.
        life.Events.HoldCompletions = false;
        Assert.Empty(life.Events.Active);
    }

    [Fact]
    public void EachFactionThatWasAskedForMustBeBeaten()
    {
        var life = Seasoned();
        life.Events.AddEvent(new GameEvent
        {
            Id = "task.letter",
            Place = PlaceIds.EelStairs,
            FactionsToBeat = [FactionIds.RollingDrum, FactionIds.AshenReed],
        });

        // Beating one faction twice doesn't make up for the other; the task is done only when both
        // names are in the list.
        life.Events.CheckDefeatedFactions(PlaceIds.EelStairs, [FactionIds.RollingDrum, FactionIds.RollingDrum]);
        Assert.Single(life.Events.Active);

        life.Events.CheckDefeatedFactions(PlaceIds.EelStairs, [FactionIds.RollingDrum, FactionIds.AshenReed]);
        Assert.Empty(life.Events.Active);
    }

    [Fact]
    public void WhoOffersNothingIsAskedAnewNextTime()
    {
        var life = Seasoned();
        var giver = new Giver();
        life.Progress.Contests.TownDuelsWon = 3;
        life.Events.Build(EventIds.RankBout, giver);

        // The giver must be left without an offer: one that stuck would be taken for a task still
        // open the next time he is asked.
        Assert.Null(giver.OfferedEvent);
        Assert.True(life.Dialogue.IsEmpty);
    }

    [Fact]
    public void ARefusalSaysWhyAndChangesNothing()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        // Seasoned has raised the hero to the top, so the level is put back to one short of the 30
        // this job asks for.
        life.Hero.Level = 29;
        var giver = new Giver();

        // Accepting is refused, so the card stays; the player then declines.
        life.Events.Build("work.spar-with-the-ox", giver);
        player.WillChoose(TaskOffer.Accept, TaskOffer.Decline).Listen(life.Dialogue);

        Assert.Empty(life.Events.Commissions);
        Assert.Contains(player.Read, text => text.Contains("level 30"));
        // After the refusal the offer still lies with the giver, to be taken up later.
        Assert.NotNull(giver.OfferedEvent);
    }

    [Fact]
    public void JobsPayTheHouseWhileTheyRunAndNoLonger()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        life.Hero.Rank = 2;
        life.Progress.Calendar.TicksElapsed = 8;
        Assert.Equal(70, life.Events.Income(Stock.Silver));

        life.Events.Build("work.stir-the-pot", new Giver());
        player.Listen(life.Dialogue);
        // The house earns 50 and the job 300, both times 1.4 here: 70 + 420.
        Assert.Equal((int)(1.4f * 350), life.Events.Income(Stock.Silver));
        Assert.Contains("420 silver", life.Events.Words.Describe(life.Events.Commissions["work.stir-the-pot"]));

        // Ticking the book alone runs the job's four hours down without moving the rest of the
        // world.
        for (var i = 0; i < 4; i++)
            life.Events.Tick();

        Assert.Empty(life.Events.Commissions);
        Assert.True(life.Progress.Notices[NoticeSlot.Commissions]);
        Assert.Equal(70, life.Events.Income(Stock.Silver));
    }

    /// <summary>Four hours of work are over before a dusk that is five hours away, and then there is nothing to share. Nobody waits for him with it.</summary>
    [Theory]
    [InlineData(4, 350)]
    [InlineData(5, 50)]
    public void TheHouseIsPromisedWhatItGets(int hoursToDusk, int income)
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        life.Progress.Stocks.Restore(Stock.Silver, 0, storeLevel: 20);
        // Puts the clock so many ticks before the end of the day; one tick is one hour.
        life.Progress.Calendar.TicksElapsed = GameConstants.TicksPerDay - hoursToDusk;
        life.Events.Build("work.stir-the-pot", new Giver());
        player.Listen(life.Dialogue);
        // Promise and words are read before time passes, since the job is gone from Commissions
        // afterwards.
        var (promised, told) = (life.Events.Income(Stock.Silver), life.Events.Words.Describe(life.Events.Commissions["work.stir-the-pot"]));

        for (var hour = 0; hour < hoursToDusk; hour++)
            life.AdvanceTick();

        // Forecast and payment must agree: at four hours the job's 300 joins the 50 of the house,
        // at five only the 50 remains.
        Assert.Equal((income, income > 50, income), (promised, told.Contains("300 silver"), life.Progress.Stocks.Silver));
        Assert.Contains("go on without you", told);
        Assert.Empty(life.Events.Commissions);
    }

    /// <summary>A place has so many jobs from which one learns. After them a few come up each month, and those are only work.</summary>
    [Fact]
    public void WhereAllWorkIsDoneAFewThingsBreakEachMonth()
    {
        const string Ducks = "work.chase-the-ducks";
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        var town = life.Territory.StateOf(PlaceIds.Duckford);
        town.TeachingJobsLeft = 3;
        Assert.True(LearnFromAll() > 0);

        // With no jobs left the same call gives no commission, though the player listens as
        // before.
        life.Events.Build(Ducks, new Giver());
        player.Listen(life.Dialogue);
        Assert.Empty(life.Events.Commissions);

        // The last tick of the month is taken through AdvanceTick, because stepping over the
        // border is what brings new jobs.
        life.Progress.Calendar.TicksElapsed = GameConstants.TicksPerMonth - 1;
        life.AdvanceTick();
        Assert.Equal(3, town.JobsLeft);
        Assert.Equal("", life.Events.Words.BesidesPay(new GameEvent { Id = Ducks, IsCommission = true }));
        Assert.Equal(0, LearnFromAll());

        int LearnFromAll()
        {
            var learnt = 0;
            // Ends only because each finished job lowers JobsLeft.
            while (town.JobsLeft > 0)
            {
                life.Events.Build(Ducks, new Giver());
                player.Listen(life.Dialogue);
                Fulfil(life, life.Events.Commissions[Ducks]);
                // Fulfil sets Agility to 500 before each shift, so whatever stands above that was
                // learnt in this one job.
                learnt += (int)life.Hero.Core.Agility - 500;
            }

            return learnt;
        }
    }

    /// <summary>A mitten may lie in the very town where it is missed. Nobody loses the next one before supper.</summary>
    [Fact]
    public void WhoeverWasHelpedIsContentForAWhile()
    {
        var life = Seasoned();
        var baker = life.Units.Create("unit.baker-crust");
        var wish = new GameEvent { Id = "task.one-of-a-pair", Variant = 1, ItemsToBring = new() { ["item.blue-mitten"] = 1 } };
        life.Events.AddEvent(wish);
        life.Events.OfferItem(PlaceIds.Duckford, "item.blue-mitten", 1);
        var ride = new GameEvent { Id = EventIds.Company };
        life.Events.AddEvent(ride);
        life.Events.Complete(ride);

        // The waiting time must be in the save, or a reload would let the same wish come straight
        // back.
        life = Reload(life);
        Assert.DoesNotContain(wish.Id, life.Events.WishesOf(baker));
        Assert.DoesNotContain(ride.Id, life.Events.RandomEvents);

        // The calendar is moved by hand, so nothing else happens in those fifteen days.
        life.Progress.Calendar.TicksElapsed += 15 * GameConstants.TicksPerDay;
        Assert.Contains(wish.Id, life.Events.WishesOf(baker));
        Assert.Contains(ride.Id, life.Events.RandomEvents);
    }

    [Fact]
    public void HiredHandsStopWithoutWages()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        var stocks = life.Progress.Stocks;
        // Adding the difference sets the stock to exactly 250, whatever it held before.
        stocks.Add(Stock.Silver, 250 - stocks.Silver, ignoreCap: true);
        life.Events.Build("work.hire-diggers", new Giver());
        player.Listen(life.Dialogue);

        var iron = stocks.Iron;
        var shift = WorkShift.Begin(life, life.Events.Commissions["work.hire-diggers"])!;
        while (!shift.IsOver)
            shift.Step();

        // The silver pays two hours at 100, each bringing 200 iron. The 50 left can't pay a third,
        // so the shift ends while the job keeps its remaining ticks.
        Assert.Equal(400, stocks.Iron - iron);
        Assert.Equal(50, stocks.Silver);
        Assert.Equal(10, life.Events.Commissions["work.hire-diggers"].TicksLeft);
    }

    /// <summary>A day's work always reaches into the evening, when the house counts what others have earned for it.</summary>
    [Fact]
    public void ADaysWorkIsPaidOnce()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        var stocks = life.Progress.Stocks;
        stocks.Restore(Stock.Silver, 0, storeLevel: 20);
        life.Events.Build("work.copy-a-book", new Giver());
        player.Listen(life.Dialogue);
        var job = life.Events.Commissions["work.copy-a-book"];
        // Income counts the job while it runs, so its pay is taken off to leave what the house
        // earns by itself.
        var ofTheHouse = life.Events.Income(Stock.Silver) - job.Rewards[0].Amount;

        var shift = WorkShift.Begin(life, job)!;
        while (!shift.IsOver)
            shift.Step();

        // If the evening counted the job again, its reward would be in the sum twice.
        Assert.Equal(ofTheHouse + job.Rewards[0].Amount, stocks.Silver);
    }

    /// <summary>Whoever can't pay for the first hour has used up no work, and may ask again.</summary>
    [Fact]
    public void NobodyIsHiredForNothing()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        var (giver, town) = (new Giver(), life.Territory.StateOf(life.Progress.CurrentPlace!));
        var jobs = town.JobsLeft;
        // 99 is one short of the first hour's wage.
        life.Progress.Stocks.Add(Stock.Silver, 99 - life.Progress.Stocks.Silver, ignoreCap: true);

        life.Events.Build("work.hire-diggers", giver);
        player.WillChoose(TaskOffer.Accept, TaskOffer.Decline).Listen(life.Dialogue);

        Assert.Contains(EventTexts.NoWage, player.Read);
        // The refused job must neither be filed nor lower the number of jobs the town has left.
        Assert.Equal((0, jobs), (life.Events.Commissions.Count, town.JobsLeft));
        Assert.NotNull(giver.OfferedEvent);
    }

    [Fact]
    public void WhatAJobBreaksIsInItsSumAndOnTheSlate()
    {
        var player = new ScriptedPlayer();
        var life = Seasoned(player);
        var stocks = life.Progress.Stocks;
        stocks.Add(Stock.Herbs, -stocks.Herbs, ignoreCap: true);
        life.Events.Build("work.walk-the-rope", new Giver());
        player.Listen(life.Dialogue);

        var shift = WorkShift.Begin(life, life.Events.Commissions["work.walk-the-rope"])!;
        while (!shift.IsOver)
            shift.Step();

        // The stock starts at 0 and may go below it, so breakage is not lost when there is nothing
        // to take it from. For the same reason the net tally equals the stock.
        Assert.InRange(stocks.Herbs, -200, 300);
        Assert.Equal(stocks.Herbs, shift.Tally["resource.herbs"]);
        Assert.Contains(shift.Log, line => line.EndsWith("100 herbs."));
    }

    /// <summary>The ox is as strong as ever; what one wears and has become is not.</summary>
    [Fact]
    public void AMishapMeetsAllThatAHeroHasOn()
    {
        var life = Seasoned();
        life.Hero.Inventory.Bag.Clear();
        // Measured with an empty bag, as the mark the coat has to beat. At least 1 of the 1000
        // must still get through.
        var bare = life.Hero.PassOwnGuard(1000);
        life.Hero.Inventory.AddById(TestWorld.Catalogues.Items, "item.felt-coat");

        Assert.InRange(life.Hero.PassOwnGuard(1000), 1, bare - 1);
    }

    /// <summary>He has left the halls, and has yet to rise in the dark.</summary>
    private static Playthrough Unlit()
    {
        var life = Seasoned();
        life.Factions.EnsureFaction(FactionIds.Outcasts);
        life.Factions.TransferMember(life.Hero, FactionIds.Outcasts);
        // The rank is set after the move to the outcasts, so that the value given here is the one
        // that counts.
        life.Hero.Rank = 1;
        return life;
    }

    /// <summary>Somebody who may take on anything.</summary>
    private static Playthrough Seasoned(ScriptedPlayer? player = null, int runCount = 1)
    {
        var life = TestWorld.NewLife(host: TestWorld.Host(player));
        life.Progress.Lineage.RunCount = runCount;
        // A new life may begin with tasks of its own; without clearing them, tests that count
        // Active would count those too.
        life.Progress.Tasks.Active.Clear();
        life.Progress.CurrentPlace = PlaceIds.Duckford;
        // The highest level keeps level limits out of the way; tests about such limits lower it
        // again.
        life.Hero.LevelUpTo(GameConstants.MaxLevel);
        // Comes last, so that Listen plays only what the test itself sets off.
        life.Dialogue.Clear();
        return life;
    }

    /// <summary>
    /// Each call makes its own dictionary, since the counts in it go down as items are handed over.
    /// </summary>
    private static GameEvent Wanting(string item, int count, string? place) =>
        new() { Id = "task.errand-for-herbs", Variant = 1, Place = place, ItemsToBring = new() { [item] = count } };

    private static Playthrough Reload(Playthrough life, ScriptedPlayer? player = null)
    {
        // The document has to stay open until Read has finished, because the reader works on its
        // elements.
        using var document = JsonDocument.Parse(life.Write());
        // Passing the player on keeps his list of read lines; without one the new host gets a
        // fresh scripted player.
        return new WorldReader(TestWorld.Host(player), document.RootElement).Read();
    }

    /// <summary>
    /// The order is relied on by the test that names the gains: stocks as the enum lists them, then
    /// wisdom, then tasks done for the hall.
    /// </summary>
    private static int[] Wealth(Playthrough life) =>
        [.. Enum.GetValues<Stock>().Select(stock => life.Progress.Stocks[stock]), life.Progress.Lineage.Wisdom, life.Progress.Means.FactionTasksDone];

    private static int CountThings(Playthrough life)
    {
        var bags = life.Hero.Inventory;
        // Adds up the counts, so a pile of five is five things, not one.
        return bags.Bag.Concat(bags.Store).Concat(bags.Materials).Concat(bags.Consumables).Concat(bags.SkillBooks).Sum(thing => thing.Count);
    }

    /// <summary>
    /// Ends a task by the way its kind asks for. The first branch that fits wins, so paid work is
    /// worked off even if it also names foes or items, and direct completion is left for tasks that
    /// fit nothing else.
    /// </summary>
    private static void Fulfil(Playthrough life, GameEvent task)
    {
        if (task.IsCommission)
        {
            // So many hit points carry the hero through any mishap of the shift, and the fixed
            // 500s make what he learns measurable.
            life.Hero.SetCoreStats(new CoreStats(1000000, 500, 500, 500, 500));
            var shift = WorkShift.Begin(life, task)!;
            while (!shift.IsOver)
                shift.Step();
        }
        else if (life.Events.DeedOf(task) is { } deed)
        {
            // One report for each deed asked for; a Count of 3 takes three.
            for (var i = task.Count; i > 0; i--)
                life.Events.Report(deed, task.Place);
        }
        else if (TestWorld.Catalogues.Events.Find(task.Id)!.ScaledReward.Count > 0)
        {
            life.Events.PaySpecialReward(task, 3);
        }
        else if (task.UnitsToBeat is { } foes)
        {
            // Works on a copy, because offering units changes the dictionary that is being read.
            foreach (var (foe, count) in foes.ToArray())
            {
                // The key may name a faction instead of a person; then the unit must also belong
                // to it to be counted.
                var unit = new Unit { Id = "unit.somebody", TemplateId = foe, Faction = foe.StartsWith("faction.", StringComparison.Ordinal) ? foe : null };
                life.Events.OfferUnit(task.Place, unit, count);
            }
        }
        else if (task.ItemsToBring is { } items)
        {
            // Copied for the same reason: the wanted numbers go down with each offer.
            foreach (var (item, count) in items.ToArray())
                life.Events.OfferItem(task.Place, item, count);
        }
        else
        {
            life.Events.Complete(task);
        }
    }

    /// <summary>
    /// The least an event giver can be: a speaker and a place for the offer. Tests read
    /// OfferedEvent to see whether an offer was made or still stands.
    /// </summary>
    private sealed class Giver : IEventGiver
    {
        public string Speaker => "unit.odd-ladle";

        public GameEvent? OfferedEvent { get; set; }

        /// <summary>
        /// Nothing to do here, since the tests look for the accepted task in the life itself.
        /// </summary>
        public void EventAccepted()
        {
        }
    }
}
