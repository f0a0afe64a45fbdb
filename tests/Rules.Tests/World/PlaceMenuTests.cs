/*
 * Checks what happens at the gate of a place: fees, warnings, letters and the harvest. A test sets
 * up the realm, tells the scripted player which entry to choose and opens a PlaceMenu, which
 * changes the bag and the events or asks for a battle. The requests end up in a list instead of
 * being fought, so its contents show whether and why the hero got in. Choices are given as
 * positions in the menu, so its order matters here.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class PlaceMenuTests
{
    private readonly ScriptedPlayer player = new();
    private readonly Realm life;
    private readonly List<BattleData> battles = [];

    /// <summary>
    /// Takes over the progress of a peopled life but generates the factions anew for this realm.
    /// The seats get their places before the tests look them up by faction.
    /// </summary>
    public PlaceMenuTests()
    {
        // A realm without a battlefield: what would be fought is only looked at.
        life = new Realm(TestWorld.Catalogues, TestWorld.Peopled().Progress, new RandomSource(1), player);
        new FactionGenerator(life).Generate();
        life.Factions.AssignHomePlaces();
        life.Messages.Subscribe<StartBattle>(request => battles.Add(request.Battle));
    }

    /// <summary>
    /// From a relation of 600 on the visit is free. One point less costs one safe-conduct, 100
    /// costs five, and the fee stops at 15 however bad things are.
    /// </summary>
    [Theory]
    [InlineData(600, 0)]
    [InlineData(599, 1)]
    [InlineData(100, 5)]
    [InlineData(-949, 15)]
    [InlineData(-5000, 15)]
    public void StrangersPayToVisitASeat(int relation, int fee)
    {
        var seat = life.Map.FindPlace(FactionIds.AshenReed)!;
        life.Progress.Standings[FactionIds.AshenReed].Relation = relation;
        var menu = new PlaceMenu(life, seat);
        Assert.Equal(fee, menu.GuestFee);

        // Twenty cover even the highest fee of 15, so no case fails for want of them.
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.SafeConduct, 20);
        player.WillChoose(1);
        menu.Open();

        Assert.Equal(20 - fee, life.Hero.Inventory.Find(ItemIds.SafeConduct)!.Count);
        Assert.Equal(BattleKind.FactionVisit, Assert.Single(battles).Kind);
    }

    [Fact]
    public void WithoutTheFeeNobodyEntersAndNothingIsTaken()
    {
        // Four are too few for the relation the realm starts with. They must all be left, as part
        // of a fee isn't taken.
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.SafeConduct, 4);
        player.WillChoose(1);
        new PlaceMenu(life, life.Map.FindPlace(FactionIds.AshenReed)!).Open();

        Assert.Empty(battles);
        Assert.Equal(4, life.Hero.Inventory.Find(ItemIds.SafeConduct)!.Count);
    }

    /// <summary>The Unlit and founders have no smith at home who would take their iron.</summary>
    [Theory]
    [InlineData(FactionIds.Outcasts)]
    [InlineData(FactionIds.Founded)]
    public void WhoeverHasNoHallIsSentWhereTheFeeIsSold(string faction)
    {
        life.Factions.EnsureFaction(faction);
        life.Factions.TransferMember(life.Hero, faction);
        player.WillChoose(1);
        new PlaceMenu(life, life.Map.FindPlace(FactionIds.AshenReed)!).Open();

        Assert.Contains(player.Read, line => line.EndsWith("Every town sells them for silver.", StringComparison.Ordinal));
        // The advice has to be true: in each town the dear counter is the one that sells
        // safe-conducts.
        Assert.All(life.Catalogues.Places.Towns, town => Assert.Equal(ShopCounter.Dear, life.Catalogues.Places.Find(town)!.Counters.SellerOf(ItemIds.SafeConduct)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void NobodyIsWarnedOffAPlaceThatStandsEmpty(int defenders, bool isWarned)
    {
        var place = life.Map.FindPlace(PlaceIds.GiantsDoorstep)!;
        // He is high enough in level to be let in but has weak stats, set after the rise so that
        // it can't improve them. Whether he is warned then depends on the defenders alone.
        life.Hero.RaiseLevel(place.RequiredLevel);
        life.Hero.SetCoreStats(new CoreStats(100, 10, 10, 10, 10));
        place.State.Defenders = defenders;
        new PlaceMenu(life, place).Open();

        Assert.Equal(isWarned, player.Read.Contains(PlaceTexts.GreatSizeNote));
    }

    [Fact]
    public void ALetterIsHandedInAtTheGateAndCostsNothing()
    {
        var letter = new GameEvent { Id = "task.letter", Place = FactionIds.AshenReed, Count = 1 };
        life.Events.AddEvent(letter);
        // Two tasks wait at the same gate. The letter comes first in the menu, and handing it in
        // starts no fight.
        life.Events.AddEvent(new GameEvent { Id = EventIds.UninvitedGuest, Place = FactionIds.AshenReed, Count = 1 });
        player.WillChoose(0);
        new PlaceMenu(life, life.Map.FindPlace(FactionIds.AshenReed)!).Open();

        Assert.DoesNotContain(letter, life.Events.Active);
        Assert.Empty(battles);

        // With the letter gone the other task has moved up to position 0, and the same choice now
        // leads to a battle.
        player.WillChoose(0);
        new PlaceMenu(life, life.Map.FindPlace(FactionIds.AshenReed)!).Open();
        Assert.Equal(BattleKind.FactionTask, Assert.Single(battles).Kind);
    }

    [Fact]
    public void AHeroWhoIsTooGreenIsToldSo()
    {
        new PlaceMenu(life, life.Map.FindPlace(PlaceIds.EelStairs)!).Open();
        // The refusal is the one line he reads, and it names the level he needs.
        Assert.Contains("level 2", Assert.Single(player.Read));
        Assert.Empty(battles);
    }

    [Fact]
    public void WhatAPlaceHasGatheredIsCollectedOnce()
    {
        var place = life.Map.FindPlace(PlaceIds.ScarecrowField)!;
        // The field has to belong to the hero's hall before he can collect from it.
        place.State.Owner = life.Hero.Faction;
        var (before, level, experience) = (Stores(), life.Hero.Level, life.Hero.Experience);

        new PlaceHarvest(life, place).Offer();
        var after = Stores();
        new PlaceHarvest(life, place).Offer();

        // 30 things, at a quarter of 75 to 295 each.
        Assert.InRange(after[0] - before[0], 562, 2212);
        Assert.All(after.Zip(before), store => Assert.True(store.First > store.Second));
        // Tuples compare the level first and the experience second. Going from level 5 with 900 to
        // level 6 with 20 thus counts as a gain, though the experience alone has fallen.
        Assert.True((life.Hero.Level, life.Hero.Experience).CompareTo((level, experience)) > 0);
        // The second offer found nothing more to give.
        Assert.Equal(after, Stores());
        Assert.Equal((0, 0), (place.State.Defenders, place.State.Treasures));
        Assert.NotEmpty(life.Hero.Inventory.Materials);
        // Completions held back during the harvest have to be released again, or later tasks would
        // stay open.
        Assert.False(life.Events.HoldCompletions);

        // Reads the four stocks into a new array, so that before and after can be compared. Iron
        // comes first, which the range check on after[0] relies on.
        int[] Stores() => [.. new[] { Stock.Iron, Stock.Herbs, Stock.Grain, Stock.Lore }.Select(stock => life.Progress.Stocks[stock])];
    }
}
