/*
 * Puts the hero into different stations of life and checks that wishes, story steps, rewards and
 * dialogue fit what he can still do. Each test shares one BattlingLife with its helpers, and Life
 * is the playthrough inside it. Become sets the station, CanDo works out from the world whether a
 * deed is possible, and GoToTheShelf walks him into his own hall. Dialogue is queued by the code
 * under test and reaches valley.Read when the player listens, so answers have to be lined up
 * before that.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Tests.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Life;

/// <summary>Founders, leaders, the Unlit, and those who have won the valley: what they are asked and told has to fit them.</summary>
public sealed class WaysOfLifeTests
{
    private const string Other = FactionIds.RollingDrum;

    private readonly BattlingLife valley = new();

    private Playthrough Life => valley.Life;

    /// <summary>
    /// The second value lists the deeds asked for, without repeats and in the order of the enum,
    /// joined by a comma and a space.
    /// </summary>
    [Theory]
    [InlineData("member", "Learned, WonBout, FreedPlace")]
    [InlineData("beginner", "Learned, WonBout")]
    [InlineData("leader", "Learned, FreedPlace")]
    [InlineData("founder", "FreedPlace")]
    [InlineData("outcast", "FreedPlace")]
    [InlineData("winner", "Learned")]
    [InlineData("heir to the sieges", "Learned, WonBout")]
    public void NobodyInATownAsksForWhatCanNotBeDone(string who, string wishes)
    {
        // Set before Become, because some stations then put their own rank in its place: a
        // beginner ends at 0, a leader at the top.
        Life.Hero.Rank = 3;
        Become(who);
        // Asks just the first giver of each kind, and keeps the kind if that giver's wishes
        // contain its id. A kind without givers drops out. The list is filled here, before CanDo
        // below may let time pass.
        var wished = Life.Catalogues.Events.Kinds
            .Where(kind => kind.Deed is Deed.Learned or Deed.WonBout or Deed.FreedPlace)
            .SelectMany(kind => kind.Givers.Take(1), (kind, giver) => (Kind: kind, Giver: giver))
            .Where(wish => Life.Events.WishesOf(Life.Units.Create(wish.Giver)).Contains(wish.Kind.Id))
            .Select(wish => wish.Kind)
            .ToList();

        Assert.Equal(wishes, string.Join(", ", wished.Select(kind => kind.Deed).Distinct().Order()));
        // The expected text is written by hand, so the world itself is asked too whether each
        // wished deed can be done.
        Assert.All(wished, kind => Assert.True(CanDo(kind.Deed!.Value), kind.Id));
    }

    /// <summary>The hero was called away while somebody told him what comes next, and came back as somebody else.</summary>
    [Theory]
    [InlineData("member")]
    [InlineData("leader")]
    [InlineData("winner")]
    [InlineData("heir to the sieges")]
    public void TheStoryNeverWaitsForWhatCanNotBeDone(string who)
    {
        Life.Hero.Rank = 3;
        Become(who);
        foreach (var step in (string[])["story.report-home", EventIds.HouseDuties, EventIds.HoldTheRoads])
        {
            // Each step starts without active tasks, so that the story event checked below stems
            // from this step and not from the one before.
            Life.Progress.Tasks.Active.Clear();
            Life.Progress.Tasks.OpenStep = step;
            Life.Events.TellNext(null);
            valley.Player.Listen(Life.Dialogue);

            // A story event without a deed passes, since it asks for nothing that could be
            // impossible. Otherwise CanDo has to agree.
            Assert.True(Life.Events.DeedOf(Life.Events.StoryEvent!) is not { } deed || CanDo(deed), step);
        }
    }

    /// <summary>He took his time before he came home for the first lesson of the story. A beginner can learn one thing in this hall.</summary>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(40, false, false)]
    [InlineData(40, true, true)]
    public void WhoKnowsAllThatHeIsReadyForHasLearnedEnough(int level, bool keepsToHisWeapons, bool isAnythingLeft)
    {
        // The level comes first because it decides which offers he is ready for. At level 1 he
        // learns those within reach and later ones remain; at 40 none remain, unless he skips the
        // skills whose weapon he lacks. In each row the lesson has to count as done.
        Life.Hero.LevelUpTo(level);
        var lesson = valley.TakeOn("story.report-home");
        foreach (var offer in new HallLessons(Life, 1).Offers.Where(offer => offer.RequiredLevel <= level && !(keepsToHisWeapons && new HeroSkills(Life).WeaponMissingFor(offer.Skill) is not null)))
            Life.Hero.LearnSkill(offer.Skill);

        // Proves that the row sets up what it claims. The offers are built afresh, so that they
        // reflect what he has just learnt.
        Assert.Equal(isAnythingLeft, new HallLessons(Life, 1).Offers.Count > 0);

        GoToTheShelf();
        Assert.DoesNotContain(lesson, Life.Events.Active);
    }

    [Fact]
    public void WhoHasDrawnSomethingElseLastMayStillLearnWhatHeCarriesTheWeaponFor()
    {
        var lesson = valley.TakeOn("story.report-home");
        // The inner assignment gives the same id to the bag and to the hand: he carries the maul
        // and has it drawn.
        Life.Hero.Inventory.AddById(Life.Catalogues.Items, Life.Progress.Means.WeaponInHand = "item.fence-maul");
        var first = Assert.Single(new HallLessons(Life, 1).Offers, offer => offer.RequiredLevel <= Life.Hero.Level);
        // Without this the test would prove nothing: the weapon in his hand must really be the
        // wrong one for the skill on offer.
        Assert.NotNull(new HeroSkills(Life).NotInHand(first.Skill));

        GoToTheShelf();
        // The opposite of the test above: something is left that he can learn, so the visit must
        // not close the lesson.
        Assert.Contains(lesson, Life.Events.Active);
    }

    [Theory]
    [InlineData(FactionIds.Founded, 5, EventIds.SevenPromises, Other, BattleKind.FactionAssault)]
    [InlineData(FactionIds.Outcasts, 4, EventIds.WithoutALamp, PlaceIds.SnuffedHall, BattleKind.OutcastsSeat)]
    public void WhoHasReachedTheEndOfHisOwnRoadMayHandOnTheLamp(string faction, int rank, string story, string lastDoor, BattleKind kind)
    {
        valley.Join(faction, rank);
        valley.TakeOn(story);
        // Leaves the other hall as the one not yet conquered, which is the last door in the
        // founder's row.
        foreach (var hall in FactionIds.Main.Where(hall => hall != Other))
            Life.Progress.Standings[hall].Conquest = 100;

        valley.StartAt(lastDoor, kind);
        // Stops once both the rank and the right to hand over are there. Just units that are no
        // allies of the hero are picked to fall, so the fight goes his way.
        valley.FellUntil(() => Life.Hero.Rank == 5 && Life.MayHandOver, unit => !unit.IsAllyOf(valley.Battle.HeroUnit!));
        Assert.Equal(EventIds.HandOnTheLamp, Life.Events.StoryEvent!.Id);
    }

    /// <summary>The Unlit make no friends, and nobody else brings a child.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoLeavesTheHallWithoutAChildHearsWhatThatMeans(int children)
    {
        Life.Factions.AddAncestor(Life.Factions.MakeOrdinaryMember(FactionIds.CopperToll));
        for (var child = 0; child < children; child++)
            Life.Factions.AddChild(new Birth(Life, Life.Factions.MembersOf(Other)[0]).Child);

        var task = Life.Events.Build(EventIds.RankBout)!;
        valley.Player.Listen(Life.Dialogue);
        // Has to be lined up before StartAt, as the question comes up on the way in. After this
        // choice he is one of the Unlit, which the first check confirms.
        valley.Player.WillChoose(1);
        valley.StartAt(task.Place!);

        Assert.True(Life.IsHeroOutcast);
        // Checks both ways: the line about leaving without an heir must appear when there is no
        // child and must be missing when there is one.
        Assert.Equal(children == 0, valley.Read.Exists(line => line.Contains(TownTaskTexts.LeaveWithoutHeir)));
        // The numbers are taken from the hero after he has left, so the text has to name the
        // strength that he really ends up with.
        Assert.Contains(valley.Read, line => line.Contains($"{Life.Hero.Core.MaxHp:N0} hit points and {Life.Hero.Core.Attack:N0} of each attribute"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void OnlyWhoeverHasAChildIsToldToHandOnTheLampAfterItsLastFight(int children)
    {
        valley.Join(FactionIds.Outcasts, 4);
        for (var child = 0; child < children; child++)
            Life.Factions.AddChild(new Birth(Life, Life.Factions.MembersOf(Other)[0]).Child);

        valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        // Here the hero himself is picked to fall, until the line about the lost fight has been
        // read. Only then can the absence of the other line mean anything.
        valley.FellUntil(() => valley.Read.Exists(line => line.Contains("There were too few of you")), unit => unit.IsHero);
        Assert.Equal(children > 0, valley.Read.Exists(line => line.Contains("Hand on the lamp")));
    }

    /// <summary>One of the Unlit has nobody to hand anything on to, and a founder with seven promises has one more door to knock at.</summary>
    [Theory]
    [InlineData("outcast", "a child", false)]
    [InlineData("leader", "a child", true)]
    [InlineData("founder", "the Snuffed Hall", false)]
    [InlineData("founder who has won", "the Snuffed Hall", true)]
    public void TheLastPageOfAStoryFitsWhoeverReadsIt(string who, string word, bool isSpokenOf)
    {
        Become(who);
        // The same event is described to each of them, so a difference in the words can come from
        // the reader alone.
        Life.Events.AddEvent(new GameEvent { Id = EventIds.HandOnTheLamp });

        Assert.Equal(isSpokenOf, Life.Events.Words.Describe(Life.Events.StoryEvent!).Contains(word));
    }

    /// <summary>Whoever leads a hall begins anew, and whoever has no friends can lose none.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "Your friend would leave you.")]
    [InlineData(2, "Some of your friends would leave you.")]
    public void WhoeverWouldLightAFireHearsWhatItCostsHim(int friends, string loss)
    {
        // Take gives fewer without complaint, so the row with two friends needs a hall of at least
        // two members.
        Life.Factions.Friends.AddRange(Life.Factions.MembersOf(Other).Take(friends));
        Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = Life.Catalogues.Events.LostBooks[0], IsInHand = true };
        // Asking first, then lining up the answers, then listening: the question is read, and
        // answered, during Listen.
        new BookInHand(Life).Ask();
        valley.Player.WillChoose(1, 1);
        valley.Player.Listen(Life.Dialogue);

        var question = Assert.Single(valley.Read, line => line.Contains("Borrowed Fire"));
        // With no friends the expected ending is "promised you oil." once the blank is trimmed. As
        // this is the end of the line, it also proves that no loss is mentioned.
        Assert.EndsWith($"promised you oil. {loss}".TrimEnd(), question);
        // Ranks count from 0 and steps from 1, so rank 0 reads as step 1 of 6. Rank and hall are
        // read after he has answered.
        Assert.Contains($"By the new fire you would be a {FactionCatalogue.RankTitle(Life.Hero.Faction, Life.Hero.Rank)}, on step {Life.Hero.Rank + 1} of 6", question);
    }

    /// <summary>A founder meets everybody, from the low bench to the high one, and the Unlit meet nobody.</summary>
    [Theory]
    [InlineData("founder")]
    [InlineData("outcast")]
    public void NobodyIsAskedToWinFromABenchThatHeDoesNotHave(string who)
    {
        Become(who);
        Assert.DoesNotContain(Life.Goals.Entries.Select(Life.Goals.TitleOf), title => title.Contains("on the"));
        // The title check looks at words; this one makes sure that no goal carries a bench rank
        // behind them.
        Assert.All(Life.Goals.Entries, goal => Assert.Null(Life.Goals.BenchRankOf(goal)));
    }

    /// <summary>No hall would ever lend him oil.</summary>
    [Fact]
    public void OneOfTheUnlitIsNotSentForOilBeforeHeMayAskForTheBook()
    {
        Become("outcast");
        Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = Life.Catalogues.Events.LostBooks[0], MasterId = Life.Factions.FirstOfRank(GameConstants.TopRank, Other).Id };
        Life.OfferMasterDuel();

        // The refusal has to be the last line he reads, so no errand for oil may follow it.
        Assert.Equal(LifeTexts.MasterRefusedToTheUnlit, valley.Read[^1]);
    }

    [Theory]
    [InlineData("member", true)]
    [InlineData("leader", false)]
    public void OnlyWhoeverMayRiseIsPaidAStepTowardsTheNextRank(string who, bool isPaid)
    {
        Become(who);
        var task = valley.TakeOn(EventIds.RankBout);

        // The promise in the text and the reward in the list are checked apart, for one could
        // change without the other.
        Assert.Equal(isPaid, Life.Events.RewardText(task).Contains(EventTexts.FactionTask));
        Assert.Equal(isPaid, Life.Events.RewardsOf(task).Any(reward => reward.Kind == RewardKind.FactionTask));
    }

    private void GoToTheShelf()
    {
        // The id of a hall is also the id of its place, so the hero must belong to a faction that
        // stands on the map. The hall can be used once the battle waits for a command; listening
        // then plays what the visit has queued.
        valley.StartAt(Life.Hero.Faction!);
        valley.WaitForCommand();
        new AreaServices(valley.Battle).Use(AreaService.FactionHall);
        valley.Player.Listen(Life.Dialogue);
    }

    private void Become(string who)
    {
        // "member" matches no case and so leaves the hero as he is, with whatever rank the test
        // gave him.
        switch (who)
        {
            case "beginner":
                Life.Hero.Rank = 0;
                break;
            case "leader":
                Life.Hero.Rank = GameConstants.TopRank;
                // Called after the hero has his new rank, so that the reranking finds him as
                // leader.
                Life.Factions.RerankPlayerFactionAsLeader();
                break;
            case "founder":
                valley.Join(FactionIds.Founded, 3);
                break;
            case "founder who has won":
                valley.Join(FactionIds.Founded, GameConstants.TopRank);
                Life.Progress.Milestones.Victory = true;
                break;
            case "outcast":
                valley.Join(FactionIds.Outcasts, 3);
                break;
            case "winner":
                Become("leader");
                Life.Progress.Milestones.Victory = true;
                break;
            case "heir to the sieges":
                Life.Progress.Lineage.SpecialStage = Territory.StageOfSieges;
                break;
        }
    }

    private bool CanDo(Deed deed)
    {
        // Null when his faction has no place on the map. Lessons and bouts are then impossible,
        // whatever else holds.
        var home = Life.Map.FindPlace(Life.Hero.Faction);
        switch (deed)
        {
            case Deed.Learned:
                return home is not null && new HallLessons(Life, 1).Offers.Count > 0;
            case Deed.WonBout:
                // A bout needs a fellow who stands at least as high as the hero.
                return home is not null && Life.Factions.MembersOf(Life.Hero.Faction).Any(fellow => fellow.Rank >= Life.Hero.Rank);
            default:
                // Nothing may be in other hands yet, so the world gets up to 90 days to bring that
                // about. This moves the life under test forward, and it stops at once if a place
                // is already held. Any deed not named above is judged this way as well.
                for (var day = 0; day < 90 * GameConstants.TicksPerDay && Life.Map.HeldByOthers.Count == 0; day++)
                    Life.AdvanceTick();

                return Life.Map.HeldByOthers.Count > 0;
        }
    }
}
