/*
 * Checks in what order and under what conditions the story hands out its steps. NextStoryEvent
 * returns the next step and moves the schedule on, so most tests call it until it returns null and
 * look at the ids they got. What is told depends on the state of the playthrough: the run count of
 * the lineage, the long road, the hero's rank and what he or his line has already done. That state
 * is therefore set before the first call. StoryAhead only lists what is planned, and a step listed
 * there may still be passed over when its turn comes.
 */
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class StoryScheduleTests
{
    /// <summary>
    /// Runs the schedule to its end for several run counts on the short and the long road. The last
    /// number is how many steps are told, so a step that is added or dropped has to be counted in
    /// here.
    /// </summary>
    [Theory]
    [InlineData(0, false, 17)]
    [InlineData(2, false, 15)]
    [InlineData(4, false, 15)]
    [InlineData(7, false, 15)]
    [InlineData(1, true, 36)]
    [InlineData(2, true, 33)]
    [InlineData(3, true, 35)]
    [InlineData(5, true, 37)]
    public void EachAgeIsToldToItsEnd(int runCount, bool longRoad, int steps)
    {
        var life = TestWorld.Peopled();
        life.Progress.Lineage.RunCount = runCount;
        life.Progress.Tasks.TakesLongRoad = longRoad;

        var told = new List<string>();
        // Ends only when the schedule has nothing more to give. If it never returned null, the
        // test wouldn't fail but run on for ever.
        while (life.Events.NextStoryEvent() is { } id)
            told.Add(id);

        Assert.Equal(steps, told.Count);
        // A step that is scheduled also has to exist as an event in the catalogue.
        Assert.All(told, id => Assert.NotNull(TestWorld.Catalogues.Events.Find(id)));
    }

    /// <summary>The page of a task tells what is known of the lamps, and never before the story has told it.</summary>
    [Theory]
    [InlineData(1, EventIds.LostJunior, EventIds.LastStand)]
    [InlineData(2, EventIds.FenCrossing)]
    [InlineData(3, EventIds.LargeFootprints)]
    [InlineData(4)]
    [InlineData(5, EventIds.FourNames)]
    [InlineData(6)]
    public void NothingIsKnownBeforeItWasTold(int runCount, params string[] telling)
    {
        // The same steps have to tell the news on both roads, so the longer one may add steps but
        // no earlier or later knowledge.
        foreach (var longRoad in new[] { false, true })
        {
            var life = TestWorld.Peopled();
            life.Progress.Lineage.RunCount = runCount;
            life.Progress.Tasks.TakesLongRoad = longRoad;

            // Remembers the first line of the story so far, and the step handed out last. Before
            // the first call there is no such step, so a line that changed at once would put an
            // empty name into the list and fail.
            var (known, told, step) = (life.Events.Words.StorySoFar()[0], new List<string>(), "");
            while (life.Events.NextStoryEvent() is { } next)
            {
                // The line changes when the schedule moves past a step, so the step before this
                // one has told it. If the line is new once the step after the lost junior has been
                // handed out, the lost junior goes into the list.
                if (life.Events.Words.StorySoFar()[0] is var now && now != known)
                    told.Add(step);

                (known, step) = (now, next);
            }

            Assert.Equal(telling, told);
        }
    }

    /// <summary>What a line has found out, its later heirs do not find out again. Only flags are planted anew.</summary>
    [Theory]
    [InlineData(7, 0, 5)]
    [InlineData(9, 0, 5)]
    [InlineData(2, 1, 2)]
    [InlineData(3, 2, 3)]
    [InlineData(5, 1, 7)]
    [InlineData(6, 0, 5, true)]
    [InlineData(7, 0, 6, true)]
    public void NothingIsFoundOutTwice(int runCount, int nightLampsWon, int toldBefore, bool longRoad = false)
    {
        // Two playthroughs are compared: the heir's story, and the words that the same steps would
        // have had in an earlier run, given by toldBefore.
        var (heir, forebear) = (TestWorld.Peopled(), TestWorld.Peopled());
        (heir.Progress.Lineage.RunCount, heir.Progress.Lineage.NightLampsWon) = (runCount, nightLampsWon);
        forebear.Progress.Lineage.RunCount = toldBefore;
        heir.Progress.Tasks.TakesLongRoad = longRoad;

        // A step counts as told again if it has an ending for the heir and the forebear's ending
        // is the same text. Steps without an ending are left out. The uninvited guest is looked up
        // in its variant 1, the others in variant 0.
        var retold = heir.Events.StoryAhead.Distinct().Where(id =>
        {
            var step = new GameEvent { Id = id, Variant = id == EventIds.UninvitedGuest ? 1 : 0 };
            return heir.Events.Words.TryGet(step, "done") is { } ending && ending == forebear.Events.Words.TryGet(step, "done");
        });

        // Repeats are allowed only for ids that end in "-banner"; any other one fails.
        Assert.DoesNotContain(retold, id => !id.EndsWith("-banner", StringComparison.Ordinal));
    }

    /// <summary>The last step stays in the list for years, and the hero goes on rising.</summary>
    [Fact]
    public void TheLastStepAsksForNothingThatIsDone()
    {
        var life = TestWorld.Peopled();
        life.Hero.Rank = GameConstants.TopRank - 1;
        var lastStep = life.Events.Build(EventIds.HandOnTheLamp, fileDirectly: true)!;
        // Add returns false for a text that is already in the set. Each change below must
        // therefore lead to a text that hasn't been read before, though the event itself stays the
        // same: first the top rank, then the battle for the seat.
        var read = new HashSet<string> { life.Events.Words.AskedFor(lastStep) };

        life.Hero.Rank = GameConstants.TopRank;
        Assert.True(read.Add(life.Events.Words.AskedFor(lastStep)));

        life.Progress.Milestones.SeatBattleWon = true;
        Assert.True(read.Add(life.Events.Words.AskedFor(lastStep)));
    }

    /// <summary>On the long road a rank stands between the steps: what was done for the hall until then has to be enough for it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void TheLongRoadNeverAsksForARankTooEarly(int runCount)
    {
        var life = TestWorld.NewLife();
        life.Progress.Lineage.RunCount = runCount;
        life.Progress.Tasks.TakesLongRoad = true;
        // Starts at the first step, since every task from the beginning counts towards the ranks.
        life.Progress.Tasks.StoryPosition = 0;
        var (hero, done) = (life.Hero, 0);
        while (life.Events.NextStoryEvent() is { } id)
        {
            var task = life.Events.Build(id, fileDirectly: true)!;
            // Checks the tasks needed from the present rank, and only then raises it: at rank 0 it
            // asks for TasksFrom(0) and goes on with 1. The hero has to be promoted here by hand,
            // or the next promotion would be measured by the old rank.
            if (life.Events.DeedOf(task) == Deed.Promoted)
                Assert.True(done >= Promotion.TasksFrom(hero.Rank++), $"{id} after {done} tasks");

            // Added after the check, so a promotion can't be paid for with its own reward.
            done += task.Rewards.Count(reward => reward.Kind == RewardKind.FactionTask);
            // Each step has been built as a task. Clearing the list and the dialogue lets the next
            // one start without those before it.
            life.Progress.Tasks.Active.Clear();
            life.Dialogue.Clear();
        }

        Assert.Equal(GameConstants.TopRank, hero.Rank);
    }

    /// <summary>
    /// Rank and steps up make 5 in each case: at rank 0 all five are told, at rank 2 three are
    /// left, at rank 5 none. Both the steps to the next rank and the leader's chair count as steps
    /// up.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(2, 3)]
    [InlineData(5, 0)]
    public void WhoHasRisenByHimselfIsNotAskedToRiseAgain(int rank, int stepsUp)
    {
        var life = TestWorld.Peopled();
        life.Hero.Rank = rank;
        life.Progress.Tasks.TakesLongRoad = true;

        var told = new List<string>();
        while (life.Events.NextStoryEvent() is { } id)
            told.Add(id);

        Assert.Equal(stepsUp, told.Count(id => id is EventIds.NextRank or EventIds.LeadersChair));
    }

    /// <summary>The bowls are fought over by those who rank alike.</summary>
    [Fact]
    public void ALeaderIsNotSentToBeatHisEquals()
    {
        var life = TestWorld.Peopled();
        life.Progress.Tasks.TakesLongRoad = true;
        life.Hero.Rank = GameConstants.TopRank;
        // Makes sure that the duties are planned at all; otherwise the loop below would prove
        // nothing. They are passed over only when the steps are handed out.
        Assert.Contains(EventIds.HouseDuties, life.Events.StoryAhead);

        while (life.Events.NextStoryEvent() is { } id)
            Assert.NotEqual(EventIds.HouseDuties, id);
    }

    /// <summary>
    /// The step about the first ground is told even though the hero's hall already holds a place
    /// when the story begins.
    /// </summary>
    [Fact]
    public void AHallWithGroundWantsMore()
    {
        var life = TestWorld.Peopled();
        life.Progress.Tasks.TakesLongRoad = true;
        life.Territory.StateOf(PlaceIds.EelStairs).Owner = life.Hero.Faction;

        List<string> told = [];
        while (life.Events.NextStoryEvent() is { } id)
            told.Add(id);

        Assert.Contains("story.first-ground", told);
    }

    /// <summary>Where the halls only draw lots for sieges, no lamp of theirs hangs over a field.</summary>
    [Fact]
    public void NobodyIsSentToDriveOutWhoeverHasStoppedMarching()
    {
        var life = TestWorld.Peopled();
        life.Hero.Rank = 2;
        life.Progress.Tasks.TakesLongRoad = true;
        // The task is already open when the bargain at the door is struck. It has to turn into a
        // way home, and the same step must not be handed out again later, although it is still
        // planned.
        life.Events.AddEvent(new GameEvent { Id = EventIds.HoldTheRoads, Count = 1 });
        new Gauntlet(life).PayDoor(DoorBargain.All[0]);
        Assert.True(life.Events.StoryEvent!.IsReturnHome);

        Assert.Contains(EventIds.HoldTheRoads, life.Events.StoryAhead);
        while (life.Events.NextStoryEvent() is { } id)
            Assert.NotEqual(EventIds.HoldTheRoads, id);
    }

    [Fact]
    public void ABookThatHasBeenFoundIsNotLookedForAgain()
    {
        var life = TestWorld.Peopled();
        // The book of the waiting duel is the one the story would send him to look for, so that
        // step falls out and 14 are told.
        life.Progress.Contests.PendingDuel = new PendingDuel { BookId = "book.shut-the-gate", MasterId = "unit.borrack" };

        var told = new List<string>();
        while (life.Events.NextStoryEvent() is { } id)
            told.Add(id);

        Assert.DoesNotContain(EventIds.LostBook, told);
        Assert.Equal(14, told.Count);
    }

    [Fact]
    public void WhenAllGuardsHaveGoneHomeNobodyMakesALastStand()
    {
        var life = TestWorld.Peopled();
        life.Progress.Lineage.RunCount = 6;
        life.Progress.Lineage.SeatGuardsLeft = 1;
        // Goes on until the last stand has been handed out, while one guard is still left. The
        // schedule has thus been read before the number of guards changes.
        while (life.Events.NextStoryEvent() != EventIds.LastStand)
        {
        }

        // The last of them goes: what comes next does not depend on when the schedule was first read.
        life.Progress.Lineage.SeatGuardsLeft = 0;
        Assert.Equal(EventIds.HandOnTheLamp, life.Events.NextStoryEvent());

        // Puts the position back by hand, because the calls above have moved it on. With no guard
        // left the answer has to be the same step as before.
        life.Progress.Tasks.StoryPosition = 13;
        Assert.Equal(EventIds.HandOnTheLamp, life.Events.NextStoryEvent());
    }
}
