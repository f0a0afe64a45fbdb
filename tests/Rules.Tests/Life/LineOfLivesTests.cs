/*
 * Plays whole lines of heroes, month after month, and checks rules that must hold whatever the
 * dice decide. The long test drives a SimulatedLine, hands over to the heir when a succession is
 * due, and gathers notices, month turns and the estate through subscriptions that Follow renews
 * for the new life. At month ends it checks the people, and the save too when the moment allows.
 * Three smaller tests cover the daily income and monthly refill, what a child inherits, and the
 * worth of treasures. Estate and Worth both count belongings through Things, so that helper
 * decides what counts as lost.
 */
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.Life;

/// <summary>
/// Lines of heroes live for three years and hand on the lamp. How it goes may change with every number; what is asked
/// here must hold however it goes.
/// </summary>
public sealed partial class LineOfLivesTests
{
    private const int Months = 36;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NobodyAndNothingIsLostOverTheYears(int seed)
    {
        // The local functions and handlers below capture these counters, so the sums run on across
        // lives although the line swaps its Life object.
        var line = new SimulatedLine(TestWorld.Catalogues, seed);
        var (lives, children, months, estate, notices) = (1, 0, 0, "", new List<string>());
        Follow();
        for (var month = 1; month <= Months; month++)
        {
            // The goal is counted from the start of the whole line, not from the current hero's
            // first day. An heir therefore has to carry the calendar on, or this loop would run
            // too long.
            while (line.Life.Progress.Calendar.TicksTotal < month * GameConstants.TicksPerMonth)
            {
                if (line.Hero.Succession is { } succession)
                {
                    // GoOn puts the heir's life in place of the old one. The first handover must
                    // give RunCount 2, because lives starts at 1 and is raised before the
                    // comparison.
                    line.GoOn();
                    Assert.Equal((succession.HeirId, ++lives), (line.Life.Hero.Id, line.Life.Progress.Lineage.RunCount));
                    // The text was taken at the handover from the old hero and the child together.
                    // Now the heir alone must own the same sums.
                    Assert.Equal(estate, Estate(line.Life, line.Life.Hero));
                    Follow();
                }

                line.Hero.LiveOn();
            }

            CheckPeople(line.Life);
            // A child at home is counted again at each month end. That does no harm, as the sum is
            // only asked whether it is above zero.
            children += line.Life.Factions.Children.Count;
            if (line is { Life.Scene: null, Hero.Succession: null })
                CheckSave(line.Life);
        }

        Assert.True(lives > 1 && children > 0, $"Nobody had an heir within {Months} months, so there was little to see.");
        // Room is left for one missed month turn per life and one more: with three lives, 32 to 36
        // will do.
        Assert.InRange(months, Months - lives - 1, Months);
        Assert.All(line.Record.Read.Concat(notices).Distinct(), text => Assert.DoesNotMatch(BadJoint(), text));

        // Subscriptions belong to one life's messages, so this has to run again after GoOn, or the
        // notices and months of the new life would go unheard.
        void Follow()
        {
            var life = line.Life;
            life.Messages.Subscribe<MonthTurned>(_ => months++);
            life.Messages.Subscribe<Notice>(notice => notices.Add(notice.Text));
            life.HandedOver += succession =>
            {
                // An heir born and crowned between two month ends would not show up in the monthly
                // count, so the handover counts as well.
                children++;
                estate = Estate(life, life.Hero, life.Factions.Children.Single(child => child.Id == succession.HeirId));
            };
        }
    }

    [Fact]
    public void ADayOnTheRoadPaysWhatTheHouseEarnsAndAMonthRefillsTheValley()
    {
        var life = TestWorld.NewLife();
        // Emptied first, so that whatever stands there at the end can only have come during these
        // thirty days.
        var site = life.Territory.StateOf("site.scarecrow-field");
        (site.Defenders, site.Treasures) = (0, 0);
        var months = 0;
        life.Messages.Subscribe<MonthTurned>(_ => months++);
        Stock[] earned = [Stock.Lore, Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];
        // Adds the difference to 100, which may be negative: a stock of 130 gets -30.
        foreach (var stock in earned)
            life.Progress.Stocks.Add(stock, 100 - life.Progress.Stocks[stock]);

        for (var day = 1; day <= 30; day++)
        {
            // ToArray fixes the sums before the day begins. Left lazy, the query would read the
            // stocks after the ticks and add the income twice.
            var expected = earned.Select(stock => life.Progress.Stocks[stock] + life.Events.Income(stock)).ToArray();
            for (var tick = 0; tick < GameConstants.TicksPerDay; tick++)
                life.AdvanceTick();

            // Sums are compared for the first nine days. The days after that run on to let the
            // month turn.
            if (day < 10)
                Assert.Equal(expected, earned.Select(stock => life.Progress.Stocks[stock]));
        }

        Assert.Equal(1, months);
        Assert.True(site is { Defenders: > 10, Treasures: > 10 });
    }

    [Fact]
    public void AChildTakesAfterBothParents()
    {
        // The parents differ on purpose in attack, defence and two masteries, and agree in the
        // rest, so that a child copied from one of them would fail.
        var life = TestWorld.NewLife();
        var partner = life.Factions.Factions[1].Members[3];
        (life.Hero.Growth, partner.Growth) = (new CoreStats(100, 10, 0, 20, 0), new CoreStats(100, 0, 10, 20, 0));
        (life.Hero.BornMasteries, partner.BornMasteries) = (new Masteries(100, 0, 60, 0, 0, 0), new Masteries(0, 100, 60, 0, 0, 0));
        (life.Hero.BaseCharm, partner.BaseCharm) = (40, 60);

        var child = new Birth(life, partner).Child;

        Assert.Equal(partner.Id, child.ParentId);
        // Where both have 100, up to a tenth more is allowed. Attack of 10 and 0 must give exactly
        // 5, and so must defence of 0 and 10.
        Assert.InRange(child.Growth!.Value.MaxHp, 100, 110);
        Assert.Equal((5, 5, 0), (child.Growth.Value.Attack, child.Growth.Value.Defence, child.Growth.Value.Spirit));
        Assert.InRange(child.Growth.Value.Agility, 20, 22);
        // The mean of 40 and 60 is 50, with 5 either way.
        Assert.InRange(child.BaseCharm, 45, 55);
        Assert.Equal(0, child.BornMasteries.Siphon);
        // The plain means would be 50, 50 and 60, so a range of 15 to 22 shows that masteries are
        // scaled down as well as mixed.
        Assert.All([child.BornMasteries.Splash, child.BornMasteries.Leech, child.BornMasteries.Pierce], share => Assert.InRange(share, 15, 22));
    }

    [Fact]
    public void NoTreasureOnTheRoadIsEmpty()
    {
        var life = TestWorld.NewLife();
        life.Progress.Map.TreasuresLeft = 200;
        var told = "";
        life.Messages.Subscribe<Notice>(notice => told = notice.Text);
        var hunt = new TreasureHunt(life);
        // GiveNext has to lower TreasuresLeft, or this loop would not end.
        while (life.Progress.Map.TreasuresLeft > 0)
        {
            var before = Worth(life);
            hunt.GiveNext();
            Assert.True(Worth(life) > before, $"Nothing came of it: {told}");
        }

        // A level weighs a million, so that a level gained still counts as a rise if the
        // experience falls back with it.
        static double Worth(Playthrough life) =>
            Enum.GetValues<Stock>().Sum(stock => (double)life.Progress.Stocks[stock]) + Things(life.Hero.Inventory).Sum(thing => thing.Count)
            + life.Hero.Experience + (life.Hero.Level * 1e6) + life.Progress.Gear.Pieces.Count;
    }

    /// <summary>
    /// Where a sentence shows that it was put together: "1 Safe-Conducts", "2 Ferry Cake", "the The", "a Auditor",
    /// "..", ": .", "1200", "-19".
    /// </summary>
    [GeneratedRegex(@"\b1 (?!is\b|has\b|herbs\b)[\w-]+s\b|\b\d+ [A-Z]\w+ (Cake|Oil)\b|\b[Tt]he The\b|\b[Aa] [AEIOU]|\.\.|[:,] [.,]|(?<![\d,.])\d{4,}| -\d")]
    private static partial Regex BadJoint();

    private static void CheckPeople(Playthrough life)
    {
        var members = life.Factions.Factions.SelectMany(faction => faction.Members).ToList();
        Assert.Equal(members.Count, members.DistinctBy(unit => unit.Id).Count());
        Assert.All(life.Factions.Factions, faction => Assert.All(faction.Members, unit => Assert.Equal(faction.Id, unit.Faction)));
        Assert.Equal(life.Factions.Children.Count, life.Factions.Children.DistinctBy(child => child.Id).Count());
        // With children there must be exactly one heir, and without children none.
        Assert.Equal(life.Factions.Children.Count > 0 ? 1 : 0, life.Factions.Children.Count(child => child.IsHeir));
        Assert.All(life.Factions.Children, child => Assert.NotNull(child.ParentId));
    }

    private static void CheckSave(Playthrough life)
    {
        // Writes the life, reads it back and writes it again; both texts must match. The reading
        // host gets the owner's id and a clock set to LastClockTime, so that neither a strange
        // owner nor passed time alters what is read.
        var written = life.Write();
        using var saved = JsonDocument.Parse(written);
        var host = new LifeHost
        {
            Catalogues = TestWorld.Catalogues,
            Prompts = new ScriptedPlayer(),
            Profile = new Profile { AccountId = saved.RootElement.GetProperty("owner").GetString()! },
            Clock = new ServerClock(new HandTurnedTime { Seconds = life.Progress.LastClockTime }),
        };
        Assert.Equal(Encoding.UTF8.GetString(written), Encoding.UTF8.GetString(new WorldReader(host, saved.RootElement).Read().Write()));
    }

    /// <summary>All that the heir takes on, to the last herb: things, gear, stores, days, and everybody who had the lamp.</summary>
    private static string Estate(Playthrough life, params Unit[] owners) => string.Join('\n', owners
        .SelectMany(unit => Things(unit.Inventory))
        .GroupBy(thing => thing.Id)
        .Select(thing => $"{thing.Key} {thing.Sum(item => item.Count)}")
        .Order(StringComparer.Ordinal)
        .Concat(life.Progress.Gear.Pieces.Select(piece => $"{piece.Slot} {piece.Grade}"))
        .Concat(Enum.GetValues<Stock>().Select(stock => $"{stock} {life.Progress.Stocks[stock]} of {life.Progress.Stocks.StoreLevel(stock)}"))
        .Concat(life.Factions.Ancestors.Select(unit => unit.Id))
        .Append($"Tick {life.Progress.Calendar.TicksTotal}"));

    /// <summary>
    /// Goes through five bags. The same item may lie in several of them, or with both owners, which
    /// is why Estate groups by id before it sums.
    /// </summary>
    private static IEnumerable<Item> Things(Inventory bags) => [.. bags.Bag, .. bags.Store, .. bags.Materials, .. bags.SkillBooks, .. bags.Consumables];
}
