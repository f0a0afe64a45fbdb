/*
 * Tests the visits that are announced to the hero, count down tick by tick and end in a question:
 * fight, pay or have them talked to. The constructor makes a life with a scripted player and puts
 * the hero on a road, where visitors can find him. Most tests announce a visit or set up what
 * leads to one, let time pass, and read the current visit, its banner or the hero's goods. Reload
 * sends the life through its saved form and replaces it, while the player stays the same.
 */
using System.Text.Json;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Tests.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class VisitorsTests
{
    /// <summary>
    /// Positions of the answers in the visitors' question; they have to match the order in which
    /// the options are offered.
    /// </summary>
    private const int Fight = 0;
    private const int Pay = 1;
    private const int HaveThemTalkedTo = 2;

    private readonly ScriptedPlayer player = new();
    private Playthrough life;

    public VisitorsTests()
    {
        life = TestWorld.NewLife(host: TestWorld.Host(player));
        life.Dialogue.Clear();
        SetOut();
    }

    private bool WasAsked => player.Read.Exists(line => line.StartsWith("You have been found by the Unlit", StringComparison.Ordinal));

    [Fact]
    public void AVisitComesWhenItWasAnnouncedEvenIfTheGameWasClosedInBetween()
    {
        life.Visitors.Announce(FactionIds.Outcasts, 26);
        life.Visitors.Tick();
        // 25 ticks are left, and at twelve ticks a day that is 2 × 12 + 1.
        Assert.Contains("2 days 1 hour", life.Visitors.Banner);

        Reload();
        // Of the 26 ticks one went before the reload and one with the hop in SetOut, so 23 more
        // leave 1.
        for (var i = 0; i < 23; i++)
            life.Visitors.Tick();

        Assert.Equal(1, life.Visitors.Current!.TicksLeft);
        Assert.False(WasAsked);

        life.Visitors.Tick();
        Assert.True(WasAsked);
    }

    /// <summary>The line above goes with the hero: where nobody can follow him, nothing counts down.</summary>
    [Theory]
    [InlineData(PlaceIds.TwentySteps, BattleKind.PlaceVisit)]
    [InlineData(Tales.TwoLamps, BattleKind.Challenge)]
    public void NothingIsAnnouncedWhereNobodyCanCome(string place, BattleKind kind)
    {
        life.Visitors.Announce(FactionIds.Outcasts, 60);
        Assert.NotEqual("", life.Visitors.Banner);

        BattleData.StartBattle(life, place, kind);
        Assert.Equal("", life.Visitors.Banner);

        // The banner returns without a new announcement: the visit was only hidden during the
        // battle, not dropped.
        life.Battle.EndBattle();
        Assert.NotEqual("", life.Visitors.Banner);
    }

    [Fact]
    public void WhoCannotPayKeepsTheChoiceAndWhoPaysIsRidOfThem()
    {
        player.WillChoose(Pay);
        life.Visitors.Announce(FactionIds.Outcasts, 1);
        life.Visitors.Tick();
        Assert.True(life.Visitors.Current!.IsStarted);
        Assert.Contains(life.Battle.Sides, side => side.FactionName == FactionIds.Outcasts);

        // The fight is broken off and the visit marked as resumed, so that the next tick puts the
        // question again.
        life.Battle.EndBattle();
        life.Visitors.MarkResumed();
        life.Hero.Inventory.AddById(TestWorld.Catalogues.Items, ItemIds.SafeConduct, 7);
        // Counted after the gift, so it does not matter what he owned before. Seven are added and
        // five are paid, which leaves a stack for Find to return.
        var conducts = life.Hero.Inventory.Find(ItemIds.SafeConduct)!.Count;
        player.WillChoose(Pay);
        life.Visitors.Tick();

        Assert.Null(life.Visitors.Current);
        Assert.Equal(conducts - 5, life.Hero.Inventory.Find(ItemIds.SafeConduct)?.Count);

        Reload();
        Assert.Null(life.Visitors.Current);
    }

    /// <summary>Or else he could ask until the weaker ones stand there.</summary>
    [Fact]
    public void WhoeverThinksBetterOfHavingThemTalkedToMeetsTheSamePeople()
    {
        List<Unit>? first = null;
        // Refusing the yes-or-no question calls the talk off and brings the choice back, which is
        // then answered with Fight.
        player.Agree = _ => false;
        player.Decide = (_, _) =>
        {
            // Has to be read before the next line fills the list. That line copies the people, so
            // a later change to the visit's own list cannot hide a difference.
            var isFirst = first is null;
            first ??= [.. life.Visitors.Current!.Units];
            return isFirst ? HaveThemTalkedTo : Fight;
        };
        life.Visitors.Announce(AnnouncedVisit.LongTable, 1);
        life.Visitors.Tick();

        Assert.Equal(first, life.Visitors.Current!.Units);
    }

    [Fact]
    public void WhereNobodyIsLeftToComeNobodyStandsOnTheRoad()
    {
        foreach (var hall in FactionIds.Main)
            life.Progress.Standings[hall].Conquest = 100;

        life.Visitors.Announce(AnnouncedVisit.LongTable, 1);
        life.Visitors.Tick();

        Assert.Null(life.Visitors.Current);
        Assert.False(life.IsInBattle);
    }

    [Fact]
    public void NobodyIsVisitedBeforeTheUnlitKnowHim()
    {
        for (var i = 0; i < 400; i++)
            life.Visitors.Tick();

        Assert.Null(life.Visitors.Current);
    }

    [Fact]
    public void WhoHasStormedTheirSeatIsLeftAloneByTheUnlit()
    {
        life.Visitors.Announce(FactionIds.Outcasts, 26);
        life.Visitors.Tick();
        Assert.NotNull(life.Visitors.Current);
        Assert.NotEmpty(new Whispers(life).People);

        // The visit still has ticks to run, so its end comes from the milestone and not from the
        // countdown.
        life.Progress.Milestones.SeatBattleWon = true;
        life.Visitors.Tick();

        Assert.Null(life.Visitors.Current);
        Assert.Empty(new Whispers(life).People);
    }

    [Fact]
    public void TheLongTableInvitesItselfToWhoeverFoundsAHall()
    {
        life.Factions.EnsureFaction(FactionIds.Founded);
        life.Factions.TransferMember(life.Hero, FactionIds.Founded);
        life.Visitors.Tick();

        Assert.Equal(AnnouncedVisit.LongTable, life.Visitors.Current!.Id);
        Assert.InRange(life.Visitors.Current.TicksLeft, 107, 239);
        Assert.InRange(life.Visitors.Candidates(AnnouncedVisit.LongTable).Count, 1, 10);
    }

    /// <summary>He has just left his own hall, where nobody could come in. With the first of them who falls they have had their answer.</summary>
    [Fact]
    public void TheNextRaidIsAnnouncedWhenThisOneIsOver()
    {
        var road = new BattlingLife();
        var visits = road.Life.Visitors;
        road.Life.Progress.Lineage.RunCount = 2;
        road.Life.Hero.Rank = 3;
        road.Life.Map.Traveller.PlaceAt(road.Life.Map.RoadPoints.First());
        visits.Announce(FactionIds.Outcasts, 1);
        road.Life.AdvanceTick();
        road.RunUntil(() => road.Battle.Units.Count > 1);
        Assert.Equal(VisitorTexts.RaidUnderWay, visits.Banner);

        // The check sits in the condition, so it runs for the units as they are looked at: while
        // the raid lasts, no new visit may take its place. Only units of other sides are picked to
        // fall.
        road.FellUntil(() => road.Battle.IsFieldClear, unit =>
        {
            Assert.True(visits.Current is null or { IsStarted: true });
            return unit.Side != road.Battle.HeroSide;
        });
        road.Life.AdvanceTick();
        Assert.False(visits.Current!.IsStarted);
    }

    [Fact]
    public void WhoeverComesWhileTheHeroIsInBedGetsHimUpAndAsksOnce()
    {
        const int StayInBed = 1;
        var slow = new SlowPlayer();
        life = TestWorld.NewLife(host: TestWorld.Host(slow));
        life.Factions.EnsureFaction(FactionIds.Founded);
        life.Factions.TransferMember(life.Hero, FactionIds.Founded);
        life.Hero.Inventory.AddById(TestWorld.Catalogues.Items, ItemIds.SafeConduct, 100);
        var conducts = life.Hero.Inventory.Find(ItemIds.SafeConduct)!.Count;
        life.Visitors.Announce(AnnouncedVisit.LongTable, 5);
        life.Progress.LostFight = new LostFight { Herbs = 100 };
        var morning = life.Progress.Calendar.TicksElapsed;

        new DefeatCost(life).Tell();
        slow.Questions[0](StayInBed);
        // The visitors were five ticks away, and exactly five have passed: their coming cuts his
        // stay in bed short.
        Assert.Equal(morning + 5, life.Progress.Calendar.TicksElapsed);

        // A tick goes by with the visitors still unanswered. The count stays at two, one question
        // about the bed and one from them.
        life.AdvanceTick();
        Assert.Equal(2, slow.Questions.Count);
        // The same question is answered twice and accepts both, yet the price of 20 is taken once;
        // twice would be 40.
        Assert.True(slow.Questions[1](Pay) && slow.Questions[1](Pay));
        Assert.Equal(conducts - 20, life.Hero.Inventory.Find(ItemIds.SafeConduct)!.Count);
    }

    /// <summary>Visitors find the hero on the road.</summary>
    private void SetOut()
    {
        // The hop brings him from the place onto the road and costs a tick, which tests that count
        // down must reckon with.
        life.Map.Traveller.PlaceAt(life.Map.FindPlace(PlaceIds.Duckford)!);
        life.Map.Traveller.WalkTo(life.Map.FindPlace(PlaceIds.ScarecrowField)!);
        life.Map.Traveller.Hop();
    }

    private void Reload()
    {
        // The document stays open until the method ends, because the reader works on its root
        // element. The new life gets the same player, so his script and what he has read carry
        // over.
        using var document = JsonDocument.Parse(life.Write());
        life = new WorldReader(TestWorld.Host(player), document.RootElement).Read();
        SetOut();
    }

    /// <summary>Leaves every question open.</summary>
    private sealed class SlowPlayer : IPrompts
    {
        public List<Func<int, bool>> Questions { get; } = [];

        /// <summary>
        /// Closes the tip at once, so that whatever waits for it goes on.
        /// </summary>
        public void Tip(string text, Action? closed = null) => closed?.Invoke();

        public void Confirm(string question, Action yes, Action? no = null) => throw new InvalidOperationException(question);

        /// <summary>
        /// Only the callback is kept; the test calls it when it wants to answer, and may call it
        /// again.
        /// </summary>
        public void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null) => Questions.Add(chosen);

        public void PickQuantity(string question, int limit, Action<int> chosen, Func<int, string>? total = null) => throw new InvalidOperationException(question);
    }
}
