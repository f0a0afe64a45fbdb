/*
 * Measures how hard each site is for heroes who have only just reached its level, and for the same
 * heroes some levels later. Run grows several lines in parallel, and GrowUp stops each line at
 * every goal, saves it and lets Try fight with a copy loaded from that save. The visits gather in
 * one concurrent bag, which Tell reads only after all lines are done. The line itself never fights
 * these battles, so one visit cannot change the next.
 */
using System.Collections.Concurrent;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>
/// Lets heroes grow up, and sends each to every site as soon as it lets him in, and once more when he has learnt a
/// little. A site should ask for more than the one before, and for less when one comes back.
/// </summary>
internal sealed class SiteTrials
{
    private const int LevelsLater = 10;
    private const int MostYears = 15;
    private const int MostThreads = 4;
    private const int MostSteps = 500_000;
    private const float TimeToGo = 0.35f;

    private static readonly Catalogues Tables = Catalogues.Load();

    private readonly ConcurrentBag<Visit> visits = [];

    private static IEnumerable<Place> Sites => Tables.Places.Places.Where(place => place.Kind == PlaceKind.Site).OrderBy(place => place.Level);

    public static int Run(int count)
    {
        var trials = new SiteTrials();
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = MostThreads }, trials.GrowUp);
        Console.WriteLine($"{"",-26} at once: lost, felled by the fourth, half and three fourths of them, rounds, levels gained");
        foreach (var site in Sites)
            Console.WriteLine($"{site.Id,-22} {site.Level,3} {trials.Tell(site.Id, isLater: false)}   {LevelsLater} levels later {trials.Tell(site.Id, isLater: true)}");

        return 0;
    }

    /// <summary>
    /// Sums up one row of the table. With ten visits the sorted list is read at places 2, 5 and 7,
    /// for the fourth, the half and the three fourths. Percentages are cut to whole numbers: one
    /// lost of three gives 33.
    /// </summary>
    private string Tell(string site, bool isLater)
    {
        var all = visits.Where(visit => visit.Site == site && visit.IsLater == isLater).ToList();
        // Without this the divisions and averages below would fail on an empty list.
        if (all.Count == 0)
            return "nobody came so far";

        var felled = all.Select(visit => visit.Felled).Order().ToList();
        return $"{100 * all.Count(visit => visit.IsLost) / all.Count,3} % {felled[felled.Count / 4],3} {felled[felled.Count / 2],2} {felled[3 * felled.Count / 4],2}"
            + $" {all.Average(visit => visit.Rounds),3:0} {all.Average(visit => visit.Levels),4:0.0}";
    }

    private void GrowUp(int seed)
    {
        // Each line has a folder of its own, so lines that run side by side do not overwrite each
        // other's saves.
        var folder = Directory.CreateTempSubdirectory("mistvale-sites-").FullName;
        var saves = new SaveStore(folder, new byte[32], new NoLog());
        var line = new SimulatedLine(Tables, seed);
        var goals = Sites.SelectMany(site => new[] { (site.Id, site.Level, IsLater: false), (site.Id, Level: site.Level + LevelsLater, IsLater: true) });
        // The line only ever moves forward, so the goals of all sites are mixed and sorted: a
        // return to a site of level 20 comes at 30, perhaps after the first visit to another.
        foreach (var (site, level, isLater) in goals.OrderBy(goal => goal.Level))
        {
            // Goals that follow ask for at least this level, so a line that cannot reach this one
            // gives up the rest.
            if (!line.LiveUntil(life => life.Hero.Level >= level && life.Scene is null, MostYears * GameConstants.TicksPerYear))
                break;

            saves.Write(line.Life.Write());
            saves.Finish();
            visits.Add(Try(saves, site, isLater));
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A copy of the hero goes there, fights as long as it is wise, and comes home.</summary>
    private static Visit Try(SaveStore saves, string site, bool isLater)
    {
        var player = new ScriptedPlayer();
        var life = new SaveSlot(new LifeHost { Catalogues = Tables, Prompts = player, Saves = saves }).Load().Life!;
        // The site is set to the same state for each visit, without owner or attacker and with
        // full defenders, whatever had become of it in that world.
        var state = life.Territory.StateOf(site);
        (state.Owner, state.Attacker, state.Defenders) = (null, null, GameConstants.PlaceStockCap);
        life.Progress.Tasks.Active.Clear();
        life.Progress.CurrentPlace = site;

        var (before, felled, isLost) = (life.Hero.Level, 0, false);
        // Listens before the battle starts, so that nothing told at the start is missed.
        life.Battle.Happened += told =>
        {
            felled += told is BattleEvent.UnitFell fallen && fallen.Unit.Side == life.Battle.CrowdSide ? 1 : 0;
            isLost |= told is BattleEvent.Ended { IsLost: true };
        };
        BattleData.StartBattle(life, site, BattleKind.PlaceVisit);
        var sense = new FightingSense(life.Battle);
        for (var step = 0; step < MostSteps && !life.Battle.HasEnded; step++)
        {
            player.Listen(life.Dialogue);
            life.Battle.Step();
            if (!life.Battle.AwaitsCommand)
                continue;

            // He leaves when nobody is left to fight, or when he is below 35 % health with no
            // healing remedy in the bag. While he has one, he fights on.
            if (life.Battle.IsFieldClear || (life.Hero.HpRatio < TimeToGo && !life.Hero.Inventory.Bag.Exists(item => item is Remedy { HealPercent: > 0 })))
                life.Battle.EndBattle();
            else
                sense.Command();
        }

        return new Visit(site, isLater, isLost, felled, life.Battle.Round, life.Hero.Level - before);
    }

    private sealed record Visit(string Site, bool IsLater, bool IsLost, int Felled, int Rounds, int Levels);
}
