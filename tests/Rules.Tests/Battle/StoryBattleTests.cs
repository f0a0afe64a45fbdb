using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>The story's own fights. Whoever must fall is felled by the test; the rest of the battle runs as it does.</summary>
public sealed class StoryBattleTests
{
    private readonly ScriptedPlayer player = new();
    private readonly Playthrough life;

    public StoryBattleTests()
    {
        life = TestWorld.NewLife(host: TestWorld.Host(player));
        life.Hero.SetCoreStats(new CoreStats(1000000, 1000, 1000, 1000, 1000));
        life.Progress.Tasks.Active.Clear();
        life.Dialogue.Clear();
    }

    private BattleController Battle => life.Battle;

    private Contests Contests => life.Progress.Contests;

    [Fact]
    public void WhoWinsTheThirdBoutHasThreeFriendsAndMayHandOnTheLamp()
    {
        Contests.TownDuelsWon = 2;
        var task = Begin(EventIds.RankBout, answers: 1);
        var opponent = Battle.CrowdSide.Reserve.Single();
        FellUntil(() => !life.Events.Active.Contains(task), unit => unit.Unit == opponent);

        Assert.Equal(3, Contests.TownDuelsWon);
        Assert.True(opponent.Goodwill >= 20000);
        Assert.True(life.Progress.Milestones.SuccessionEarned);
        Assert.True(life.Events.StoryEvent!.IsReturnHome);
    }

    [Fact]
    public void ABoutThatTakesTooLongMovesToAnotherTown()
    {
        var task = Begin(EventIds.RankBout, answers: 1);
        var town = task.Place;
        Battle.CrowdSide.Reserve.Single().SetMaxHpBase(1000000000, fill: true);
        Run(() => task.Place != town);

        Assert.Contains(task.Place, PlaceIds.Towns);
        Assert.Equal(0, Contests.TownDuelsWon);
        Assert.Equal(task, life.Events.StoryEvent);
    }

    [Fact]
    public void NobodyLeavesAHallAlone()
    {
        Begin(EventIds.RankBout, 0, 1);

        Assert.Equal(FactionIds.CopperToll, life.Hero.Faction);
        Assert.Contains(Texts.TownTaskTexts.LeaveNeedsForebears, player.Read);
    }

    [Fact]
    public void WhoLeavesTheHallStartsAgainAmongTheUnlit()
    {
        life.Factions.AddAncestor(life.Factions.MakeOrdinaryMember(FactionIds.CopperToll));
        Begin(EventIds.RankBout, answers: 0);

        Assert.Equal(FactionIds.Outcasts, life.Hero.Faction);
        Assert.Equal(1, life.Hero.Rank);
        Assert.Equal(0, life.Hero.LearnedCount);
        Assert.Equal(EventIds.WithoutALamp, life.Events.StoryEvent!.Id);
        Assert.False(Battle.Halted);
    }

    [Fact]
    public void AParcelThatIsLostCanBeCarriedAgain()
    {
        var task = Begin(EventIds.SafePassage);
        FellUntil(() => Battle.HasEnded, unit => unit.Unit.Id == task.UnitId);

        Assert.Equal(task, life.Events.StoryEvent);
    }

    [Fact]
    public void AStandThatIsHeldSendsOneGuardHome()
    {
        var task = Begin(EventIds.LastStand);
        FellUntil(() => !life.Events.Active.Contains(task), unit => unit.Side == Battle.CrowdSide);

        Assert.Equal(9, life.Progress.Lineage.SeatGuardsLeft);
        Assert.Contains(player.Read, line => line.Contains("learn a trade"));
    }

    [Fact]
    public void TheThirdBookIsRealAndMayBeBroughtHome()
    {
        Contests.RivalTasksDone = 2;
        WinBook(answers: 0);

        Assert.True(Contests.PendingDuel!.ReportDue);
        Assert.True(life.Events.StoryEvent!.IsReturnHome);

        life.Events.WelcomeHome(null);
        player.Listen(life.Dialogue);
        Assert.Equal(5, life.Factions.FindUnit(Contests.PendingDuel.MasterId)!.Rank);
        Assert.DoesNotContain(life.Events.Active, task => task.Id == EventIds.LostBook);
    }

    [Fact]
    public void WhoKeepsTheBookLightsAFireOfHisOwn()
    {
        var friends = life.Factions.MembersOf(FactionIds.CopperToll).Where(unit => !unit.IsHero).Take(4).ToList();
        friends.ForEach(life.Factions.AddFriend);
        Contests.RivalTasksDone = 2;
        WinBook(1, 1);

        Assert.Equal(FactionIds.Founded, life.Hero.Faction);
        Assert.Equal(2, friends.Count(friend => friend.Faction == FactionIds.Founded && life.Progress.Retinue.Stayers.Contains(friend.Id)));
        Assert.Equal(2, friends.Count(friend => friend.Goodwill == -3000));
        Assert.Single(life.Hero.Inventory.SkillBooks);
        Assert.Equal(EventIds.SevenPromises, life.Events.StoryEvent!.Id);
    }

    [Fact]
    public void ALostBookIsHeardOfAgain()
    {
        Contests.RivalTasksDone = 2;
        Begin(EventIds.LostBook);
        Battle.EndBattle(lost: true, goHome: false);
        player.Listen(life.Dialogue);

        var master = life.Factions.FindUnit(Contests.PendingDuel!.MasterId)!;
        Assert.NotEqual(life.Hero.Faction, master.Faction);
        Assert.DoesNotContain(life.Events.Active, task => task.Id == EventIds.LostBook);
    }

    [Fact]
    public void ASeatPromisesOilOnceAndThenHandsOutPrizes()
    {
        foreach (var conquest in (int[])[100, 200])
        {
            StartAt(FactionIds.RollingDrum, BattleKind.FactionAssault);
            FellUntil(
                () => life.Progress.Standings[FactionIds.RollingDrum].Conquest == conquest,
                unit => unit.Side == Battle.CrowdSide && !unit.Unit.IsObject);
            for (var i = 0; i < 100; i++)
                Battle.Step();

            player.Listen(life.Dialogue);
            Assert.Equal(conquest, life.Progress.Standings[FactionIds.RollingDrum].Conquest);
            Battle.EndBattle(lost: false, goHome: false);
        }

        Assert.Contains(player.Read, line => line.Contains("from the shelf"));
        Assert.False(life.IsClockHeld);
    }

    [Fact]
    public void WhoHasNoHallMayPayForAFairStartOrIsHeldBack()
    {
        life.Factions.EnsureFaction(FactionIds.Founded);
        life.Factions.TransferMember(life.Hero, FactionIds.Founded);

        // Asks the price, cannot pay it, has to decline, and chooses heavy arms.
        foreach (var stock in Enum.GetValues<Stock>())
            life.Progress.Stocks.Add(stock, -life.Progress.Stocks[stock], ignoreCap: true);

        player.WillChoose(1, 1, 1);
        StartAt(FactionIds.RollingDrum, BattleKind.FactionAssault);

        Assert.Equal(0.5f, life.Hero.AttributeFactor);
        Assert.False(Battle.Halted);
        Battle.EndBattle(lost: false, goHome: false);
        Assert.Equal(1, life.Hero.AttributeFactor);
    }

    [Fact]
    public void TheUnlitRiseByTrial()
    {
        life.Factions.EnsureFaction(FactionIds.Outcasts);
        life.Factions.TransferMember(life.Hero, FactionIds.Outcasts);
        life.Hero.Rank = 3;
        StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        FellUntil(() => life.Hero.Rank == 4, unit => unit.Side == Battle.CrowdSide);

        Assert.True(life.Progress.Notices[NoticeSlot.Succession]);
        Assert.False(life.Progress.Milestones.SeatBattleWon);
    }

    [Fact]
    public void NobodyDuskPaysByTheDark()
    {
        player.WillChoose(1);
        StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
        var jade = life.Progress.Stocks.Jade;
        FellUntil(() => life.Progress.Stocks.Jade > jade, unit => unit.Side == Battle.CrowdSide);

        Assert.Equal(2500, life.Progress.Stocks.Jade - jade);
        Assert.True(life.Progress.Milestones.SeatBattleWon);
    }

    /// <summary>Takes the step of the story on, goes there, and answers what is asked on the way.</summary>
    private GameEvent Begin(string id, params int[] answers)
    {
        var task = life.Events.Build(id)!;
        player.Listen(life.Dialogue);
        player.WillChoose(answers);
        StartAt(task.Place!, BattleKind.PlaceVisit);
        return task;
    }

    private void StartAt(string place, BattleKind kind)
    {
        life.Progress.CurrentPlace = place;
        BattleData.StartBattle(life, place, kind);
        player.Listen(life.Dialogue);
    }

    private void WinBook(params int[] answers)
    {
        Begin(EventIds.LostBook);
        player.WillChoose(answers);
        FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
    }

    private void FellUntil(Func<bool> holds, Func<BattleUnit, bool> falls) => Run(holds, () =>
    {
        foreach (var unit in Battle.Units.Where(unit => falls(unit) && !unit.IsDown).ToArray())
            unit.Unit.Hp = 0;
    });

    private void Run(Func<bool> holds, Action? each = null)
    {
        for (var step = 0; step < 60000 && !holds(); step++)
        {
            if (Battle.HeroUnit is { } hero)
                hero.Ai.AutoPlay = true;

            each?.Invoke();
            Battle.Step();
            player.Listen(life.Dialogue);
        }

        Assert.True(holds(), $"It did not come to that by round {Battle.Round}.");
    }
}
