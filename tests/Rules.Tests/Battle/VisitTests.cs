/*
 * Walks through visits by running whole battles on the life that `valley` holds and reading back
 * what changed in it. A test either builds a BattleData, alters its bystanders, crowd or field
 * items and then calls Battle.Start, or lets `valley.StartAt` open a visit as it comes. Where the
 * hero has to act or talk, `WaitForCommand` comes first. A talk takes two steps: Touch or
 * TellErrand on a token opens it, then `Player.Listen` plays the dialogue, with `Player.Decide`
 * answering by option index and `valley.Read` keeping the lines.
 */
using System.Numerics;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Places as one walks through them: areas, hidden things, people who stand about.</summary>
public sealed class VisitTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test and each theory case, so stocks,
    /// calendar and tasks changed by one never reach another.
    /// </summary>
    private readonly BattlingLife valley = new();

    private BattleController Battle => valley.Battle;

    /// <summary>
    /// Summed anew at each reading, so a test can compare the count before and after a search.
    /// </summary>
    private int HiddenThings => Battle.Areas.Sum(area => area.HiddenItems.Count);

    /// <summary>Seven figures and their names must not cover each other.</summary>
    [Fact]
    public void NobodyStandsOnSomebodyElsesToes()
    {
        var board = TestWorld.Catalogues.Arenas.Board;
        // A spot is a sideways step from its area's X; all spots of an area share its Y.
        var spots = board.SelectMany(area => area.Spots.Select(step => new Vector2(area.X + step, area.Y))).ToList();
        // Skipping i + 1 compares each pair once and keeps a spot from being measured against
        // itself, which would give 0 and fail.
        for (var i = 0; i < spots.Count; i++)
            Assert.All(spots.Skip(i + 1), other => Assert.True(Vector2.Distance(spots[i], other) >= 90, $"{spots[i]} and {other}"));
    }

    [Fact]
    public void NobodyIsMissedWhoStandsThere()
    {
        var (baker, cooper) = (valley.Life.Units.Create("unit.baker-crust"), valley.Life.Units.Create("unit.cooper-hoop"));
        var data = BattleData.Create(valley.Life, PlaceIds.Duckford, BattleKind.PlaceVisit);
        // Only these two may stand about, so that the cooper's presence is what decides over the
        // baker's wish.
        data.Bystanders.Clear();
        data.Bystanders.AddRange([baker, cooper]);
        data.AddHeroAlone(valley.Life);
        Battle.Start(data);
        Assert.DoesNotContain("task.other-half", valley.Life.Events.WishesOf(baker));

        // The cooper leaves while the visit goes on, and the wish has to appear without a new
        // start.
        Battle.Visit.Tokens.Find(token => token.Unit == cooper)!.Leave();
        Assert.Contains("task.other-half", valley.Life.Events.WishesOf(baker));
    }

    [Fact]
    public void WhoeverTravelsWithTheHeroDoesNotMindHisCounter()
    {
        var life = valley.Life;
        var counter = new TownCounter(life, life.Catalogues.Places.Find(PlaceIds.NineBridges)!, ShopCounter.Dear);
        var seller = counter.Keeper;
        // Shows that the seller does turn up among the bystanders while he keeps the counter;
        // without this the check after the journey begins would prove nothing.
        Assert.True(IsSeen());

        valley.TakeOn(EventIds.Company);
        Assert.False(IsSeen());
        Assert.NotEqual(seller, counter.Keeper);

        // Every week others are about.
        bool IsSeen() => Enumerable.Range(0, 20).Any(_ =>
        {
            // This moves the clock of the whole life, not of a copy. Any stops at the first
            // sighting, so a true answer may take one week, while a false one takes all 20.
            life.Progress.Calendar.TicksElapsed += 7 * GameConstants.TicksPerDay;
            return BattleData.Create(life, PlaceIds.NineBridges, BattleKind.PlaceVisit).Bystanders.Exists(unit => unit.TemplateId == seller);
        });
    }

    [Fact]
    public void WhatLiesHiddenIsFoundOnceAndMissedByThePlace()
    {
        var place = valley.Life.Territory.StateOf(PlaceIds.LeaningPines);
        var data = BattleData.Create(valley.Life, PlaceIds.LeaningPines, BattleKind.PlaceVisit);
        data.Crowd.Clear();
        data.AddHeroAlone(valley.Life);
        // Counted from the data before the start; afterwards the same number has to lie spread
        // over the areas.
        var finds = data.FieldItems.Count;
        Battle.Start(data);
        Assert.Equal(finds, HiddenThings);

        valley.WaitForCommand();
        var treasures = place.Treasures;
        // The area needs something hidden and a free spot, since the hero is put there directly
        // instead of walking.
        Battle.Areas.First(area => area.HiddenItems.Count > 0 && !area.IsFull).Place(Battle.HeroUnit!);
        Assert.True(Battle.HeroUnit!.Search());
        Assert.Equal(finds - 1, HiddenThings);
        // The find leaves two counts at once: the area's hidden items and the place's own
        // treasures, which outlast the visit.
        Assert.Equal(treasures - 1, place.Treasures);
    }

    [Fact]
    public void LookingEverywhereTakesAsLongAsWasSaid()
    {
        var data = BattleData.Create(valley.Life, PlaceIds.LeaningPines, BattleKind.PlaceVisit);
        data.Crowd.Clear();
        data.AddHeroAlone(valley.Life);
        Battle.Start(data);
        valley.WaitForCommand();
        var (hours, begin) = (Battle.Visit.HoursToFindAll, valley.Life.Progress.Calendar.TicksElapsed);
        var hero = Battle.HeroUnit!;
        // Goes for the nearest area still worth searching, measured afresh from where the hero now
        // stands. When none is left, MinBy gives null and the loop ends.
        while (Battle.Areas.Where(Battle.Visit.IsWorthSearching).MinBy(hero.Area!.StepsTo) is { } next)
        {
            // Searches if he is already there; otherwise he jumps to whichever reachable area lies
            // closest to the goal, so a far one takes several turns.
            Assert.True(next == hero.Area ? hero.Search() : hero.Jump(hero.ReachableAreas.MinBy(next.StepsTo)!));
            valley.WaitForCommand();
        }

        Assert.Equal(0, HiddenThings);
        // The forecast is an upper bound that may be too high by a third at most: if 9 was said,
        // anything from 6 to 9 passes.
        Assert.InRange(valley.Life.Progress.Calendar.TicksElapsed - begin, hours * 2 / 3, hours);
    }

    [Fact]
    public void WhatNoAreaHidesIsNotLookedForForEver()
    {
        var data = BattleData.Create(valley.Life, PlaceIds.NineBridges, BattleKind.PlaceVisit);
        data.AddHeroAlone(valley.Life);
        // The bell is slipped into the data of a town, and after the start no area may hold it.
        data.FieldItems.Add(valley.Life.Catalogues.Items.Make("item.goat-bell")!);
        Battle.Start(data);
        Assert.Equal(0, HiddenThings);
    }

    /// <summary>Nobody hides things in a town. But somebody may have lost one there.</summary>
    [Fact]
    public void OneLooksAroundOnlyWhereSomethingMayLie()
    {
        valley.StartAt(PlaceIds.NineBridges);
        valley.WaitForCommand();
        Assert.DoesNotContain(Battle.Areas, Battle.Visit.IsWorthSearching);

        // An event that wants an item brought is enough to make one area worth searching, even in
        // the middle of a visit; taking the event away undoes it at once.
        var task = new GameEvent { Id = "task.letter", ItemsToBring = new() { ["item.goat-bell"] = 1 } };
        valley.Life.Events.AddEvent(task);
        Assert.Single(Battle.Areas, Battle.Visit.IsWorthSearching);

        valley.Life.Events.RemoveEvent(task);
        Assert.DoesNotContain(Battle.Areas, Battle.Visit.IsWorthSearching);
    }

    [Fact]
    public void ATownIsFullOfPeopleWhoHaveSomethingToSay()
    {
        valley.StartAt(PlaceIds.NineBridges);
        valley.WaitForCommand();
        Assert.InRange(Battle.Visit.Tokens.Count, 5, 8);
        // As many different spots as tokens means that no two share one.
        Assert.Equal(Battle.Visit.Tokens.Count, Battle.Visit.Tokens.Select(token => token.Spot).Distinct().Count());

        // Loops over a copy, because a talk can take its token out of the list.
        foreach (var token in Battle.Visit.Tokens.ToArray())
        {
            var heard = valley.Read.Count;
            token.Touch();
            // Takes the last option at every choice, which keeps each talk short and accepts
            // nothing on the way.
            valley.Player.Decide = (_, options) => options.Count - 1;
            valley.Player.Listen(valley.Life.Dialogue);
            Assert.True(valley.Read.Count > heard);
        }
    }

    /// <summary>"Not now" means later, in a town as in a hall where there is more to talk about.</summary>
    [Theory]
    [InlineData(PlaceIds.NineBridges)]
    [InlineData(FactionIds.CopperToll)]
    public void WhoWasToldNotNowAsksAgain(string place)
    {
        valley.StartAt(place, place == PlaceIds.NineBridges ? BattleKind.PlaceVisit : BattleKind.HomeSeat);
        valley.WaitForCommand();
        // Takes somebody for whom an errand can really be picked; the flags set next then make
        // that errand the subject of the talk.
        var token = Battle.Visit.Tokens.First(token => token.Unit.Rank < 4 && valley.Life.Events.PickErrandOf(token.Unit) is not null);
        (token.HasErrand, token.WantsCompany) = (true, false);
        valley.Player.Decide = (_, options) => options.Count - 1;
        token.Touch();
        valley.Player.Listen(valley.Life.Dialogue);
        // The refusal must leave the event on the token, for the second talk has to hand out this
        // very one.
        var offered = token.OfferedEvent;
        Assert.NotNull(offered);

        // IndexOf gives -1 when the errand is not among the options, and Max turns that into 0. So
        // one rule picks the errand where it is listed and the first answer at any other choice.
        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().IndexOf(Texts.VisitTexts.Errand));
        token.Touch();
        valley.Player.Listen(valley.Life.Dialogue);
        Assert.Null(token.OfferedEvent);
        Assert.True(valley.Life.Events.HasEvent(offered.Id));
    }

    /// <summary>Whoever promises all that he is asked is never asked for the same thing twice.</summary>
    [Fact]
    public void NobodyAsksForWhatAnotherWasPromised()
    {
        // The first option at every choice stands for a yes to whatever is asked.
        valley.Player.Decide = (_, _) => 0;
        for (var visits = 0; visits < 60; visits++)
        {
            valley.Life.Progress.Calendar.TicksElapsed += 120;
            valley.StartAt(PlaceIds.NineBridges);
            // Both kinds count: those who still have an errand to tell and those whose offer is
            // already made. The copy lets tokens change while they talk.
            foreach (var token in Battle.Visit.Tokens.Where(token => token.HasErrand || token.OfferedEvent is not null).ToArray())
            {
                token.TellErrand();
                valley.Player.Listen(valley.Life.Dialogue);
            }

            Battle.EndBattle();
        }

        // Makes sure that enough promises are open at the end for a repeated request to have been
        // possible.
        Assert.True(valley.Life.Events.Active.Count > 5);
        Assert.DoesNotContain(Texts.EventTexts.AlreadyTaken, valley.Read);
    }

    [Fact]
    public void ATownHasOnlySoManyWhoStepUpByThemselves()
    {
        var town = valley.Life.Territory.StateOf(PlaceIds.NineBridges);
        // Stops when the town has no encounters left, or after 100 visits; the check below the
        // loop tells the two apart.
        for (var visits = 0; visits < 100 && town.EncountersLeft > 0; visits++)
        {
            valley.Life.Progress.Calendar.TicksElapsed += 120;
            valley.Life.Progress.Tasks.Active.Clear();
            valley.StartAt(PlaceIds.NineBridges);
            Battle.EndBattle();
        }

        Assert.Equal(0, town.EncountersLeft);
        // Read gathers the lines of all visits, so this counts the encounters of the whole run.
        Assert.InRange(valley.Read.Count(line => line == Texts.VisitTexts.SomebodyStepsUp), 5, 50);
    }

    [Fact]
    public void WhoeverStoodAboutStaysBehind()
    {
        valley.StartAt(PlaceIds.NineBridges);
        Battle.EndBattle();
        Assert.Empty(Battle.Visit.Tokens);
    }

    [Fact]
    public void DressingWoundsLeavesNobodyDeepInDebt()
    {
        var stocks = valley.Life.Progress.Stocks;
        valley.StartAt(PlaceIds.NineBridges);
        valley.WaitForCommand();
        valley.Life.Hero.Hp = 1;
        Battle.EndBattle();
        // With one hit point left the dressing costs more herbs than there are, and the debt halts
        // at -1000. At that floor, credit for even a single herb yields 0.
        Assert.Equal(-1000, stocks.Herbs);
        Assert.Equal(0, stocks.TakeOnCredit(Stock.Herbs, 1));
    }

    /// <summary>He may have been struck again before he had time to read what the last time cost.</summary>
    [Fact]
    public void WhoeverComesOutUnhurtReadsOfNoBandages()
    {
        for (var visit = 0; visit < 2; visit++)
        {
            valley.StartAt(PlaceIds.NineBridges);
            valley.WaitForCommand();
            // The first visit halves his hit points, the second divides by 1 and leaves them as
            // they are.
            valley.Life.Hero.Hp /= visit == 0 ? 2 : 1;
            Battle.EndBattle();
            // On the second round this also demands that the first visit's news of wounds has gone
            // from the untold ones.
            Assert.Equal(visit == 0, valley.Life.Progress.Untold.Exists(news => news.Subject == nameof(Wounds)));
        }
    }

    [Fact]
    public void GroundThatIsOursNeedsNoMoreClaiming()
    {
        var task = valley.TakeOn("story.plant-the-banner");
        valley.StartAt(task.Place!);
        Assert.Contains(task, valley.Life.Events.Active);

        Battle.EndBattle();
        // Ownership changes between two visits, and it is the start of the next one that drops the
        // task.
        valley.Life.Territory.StateOf(task.Place!).Owner = valley.Life.Hero.Faction;
        valley.StartAt(task.Place!);
        Assert.DoesNotContain(task, valley.Life.Events.Active);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1000000, true)]
    public void FriendshipTakesGoodwill(int goodwill, bool isFriend)
    {
        valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionVisit);
        valley.WaitForCommand();
        var token = Battle.Visit.Tokens.First(token => token.Unit.Rank > 0 && token.Unit.Gender != valley.Life.Hero.Gender);
        token.Unit.Goodwill = goodwill;
        // Without an errand or a wish for company of his own, the token leaves the choice of
        // subject to the hero.
        token.WantsCompany = token.HasErrand = false;

        token.Touch();
        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().IndexOf(Texts.VisitTexts.Friendship));
        valley.Player.Listen(valley.Life.Dialogue);
        Assert.Equal(isFriend, valley.Life.Factions.Friends.Contains(token.Unit));
    }

    /// <summary>Whoever can't pay for it hears so before he asks, and not with a friend on his arm. At home he needs none, whatever he owes.</summary>
    [Theory]
    [InlineData(PlaceIds.Duckford, 4999, false)]
    [InlineData(PlaceIds.Duckford, 5000, true)]
    [InlineData(FactionIds.CopperToll, -100, true)]
    public void NobodySaysYesToARoomThatIsTooDear(string place, int silver, bool goesAlong)
    {
        var life = valley.Life;
        valley.StartAt(place);
        valley.WaitForCommand();
        // Adds the difference, so that exactly `silver` remains: with 300 in hand and -100 wanted,
        // it adds -400. The cap is ignored so that it can't cut the sum.
        life.Progress.Stocks.Add(Stock.Silver, silver - life.Progress.Stocks.Silver, ignoreCap: true);
        var guest = life.Factions.MembersOf(FactionIds.RollingDrum).First(unit => unit.Gender != life.Hero.Gender);
        guest.BaseCharm = 0;

        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().IndexOf(Texts.VisitTexts.Company));
        new UnitToken(Battle, guest).Touch();
        valley.Player.Listen(life.Dialogue);

        Assert.Equal(goesAlong, valley.Read.Exists(line => Texts.VisitTexts.CompanyBegins.Contains(line)));
        // Exactly one of the two lines may appear. A room costs 5000 here, so 4999 falls short by
        // one.
        Assert.Equal(!goesAlong, valley.Read.Contains(string.Format(Texts.VisitTexts.RoomTooDear, 5000, silver)));
    }

    /// <summary>He can only say no, and nobody takes that for an answer.</summary>
    [Fact]
    public void WhoeverIsAskedWithoutSilverMayComeBackWithSome()
    {
        valley.StartAt(PlaceIds.Duckford);
        valley.WaitForCommand();
        var token = new UnitToken(Battle, valley.Life.Factions.MembersOf(FactionIds.RollingDrum)[0]) { WantsCompany = true };
        Battle.Visit.Tokens.Add(token);
        // The first round is one coin short and must leave the token standing, which the check at
        // the top of the second round confirms. The second pays in full, leaving no token and no
        // silver.
        foreach (var silver in new[] { 4999, 5000 })
        {
            Assert.Contains(token, Battle.Visit.Tokens);
            valley.Life.Progress.Stocks.Add(Stock.Silver, silver - valley.Life.Progress.Stocks.Silver);
            token.Touch();
            valley.Player.Listen(valley.Life.Dialogue);
        }

        Assert.DoesNotContain(token, Battle.Visit.Tokens);
        Assert.Equal(0, valley.Life.Progress.Stocks.Silver);
    }

    [Fact]
    public void WhoeverHoldsALostBookIsNotInvitedBeforeTheBout()
    {
        valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionVisit);
        valley.WaitForCommand();
        var token = Battle.Visit.Tokens.First(token => token.Unit.Rank is > 0 and < 5);
        token.WantsCompany = token.HasErrand = false;
        // The duel is tied to this member by his id, which makes him the one who can't be invited
        // yet.
        valley.Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = "book.shut-the-gate", MasterId = token.Unit.Id };

        token.Touch();
        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().IndexOf(Texts.VisitTexts.Invite));
        valley.Player.Listen(valley.Life.Dialogue);
        Assert.Contains(string.Format(Texts.VisitTexts.InviteAfterTheBout, token.Unit.DisplayName), valley.Read);
    }

    /// <summary>The task list shows the way from indoors, too.</summary>
    [Theory]
    [InlineData(PlaceIds.Duckford, true, false)]
    [InlineData(PlaceIds.Duckford, false, true)]
    [InlineData(null, true, true)]
    public void WhoeverPaidAtTheDoorIsNotLedOutUnasked(string? next, bool hasPaid, bool leaves)
    {
        valley.StartAt(FactionIds.RollingDrum, BattleKind.FactionVisit);
        valley.WaitForCommand();
        valley.Life.Progress.Map.PaidDoor = hasPaid ? FactionIds.RollingDrum : null;
        // The player refuses whenever he is asked. He therefore stays only in the case where a
        // question comes up: the door is paid and a next place is named.
        valley.Player.Agree = _ => false;
        Battle.Visit.RequestLeave(next);
        Assert.Equal(leaves, Battle.HasEnded);
    }

    [Fact]
    public void NobodyLeavesInSomebodyElsesTurn()
    {
        valley.StartAt(PlaceIds.LeaningPines);
        // The pattern also rules out null, so the run stops only when somebody other than the hero
        // is really acting.
        valley.RunUntil(() => Battle.ActingUnit is { IsHero: false });
        Battle.Visit.RequestLeave();
        Assert.False(Battle.HasEnded);
    }
}
