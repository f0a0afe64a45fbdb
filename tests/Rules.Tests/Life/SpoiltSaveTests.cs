/*
 * Spoils one value of a well-filled save at a time and checks that the life still loads, plays on
 * and saves again without an exception. FullLife writes the sound save once, and Paths lists the
 * places in it where a value can be put. The test pairs drawn paths with drawn nonsense and adds
 * some fixed pairs. For each pair Spoil makes a changed copy, Load reads it, and Play lives in it.
 * Threads share the sound bytes, which they just read, and the bag of faults.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Tests.Life;

/// <summary>One value of a save makes no sense: a disk has slipped, somebody has tried to be clever, or a later build is gone again.</summary>
public sealed class SpoiltSaveTests : IDisposable
{
    private const int Seed = 1;
    private const int Tries = 300;
    private const int Hands = 3;

    /// <summary>
    /// Each entry is JSON text, so a string brings its own quotes. 3000000000 is a whole number
    /// that no int can hold.
    /// </summary>
    private static readonly string[] Nonsense = ["-7", "2147483647", "-2147483648", "3000000000", "0.5", "\"soup\"", "\"\"", "null", "true", "[]", "{}", "[null]", "[\"soup\"]"];

    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-spoilt-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A few hundred of some twelve thousand; the seed says which. Only the hero himself can't be done without.</summary>
    [Fact]
    public void OneSenselessValueStopsNobody()
    {
        var saved = FullLife();
        var random = new RandomSource(Seed);
        // The list patterns match a path of exactly that length: the hero as a whole and his id
        // are spared, while a path such as hero, isHero stays in the draw.
        var paths = Paths(JsonNode.Parse(saved)!).Where(path => path is not (["hero"] or ["hero", "id"] or ["version"] or ["owner"])).ToList();
        // Drawn on one thread before the parallel loop starts, so the order in which threads
        // finish can't change which pairs the seed yields.
        var spoilt = Enumerable.Range(0, Tries).Select(_ => (Path: random.Pick(paths)!, Value: random.Pick(Nonsense)!)).ToList();
        (object[], string)[] known = [(["gear", 0, "stats", 0, "stat"], "2147483647"), (["tasks", "timedEventId"], "\"soup\""), (["means", "captives"], "[null]"), (["map", "walk"], "null"), (["hero", "isHero"], "0.5")];

        var faults = new ConcurrentBag<string>();
        Parallel.ForEach([.. known, .. spoilt], new ParallelOptions { MaxDegreeOfParallelism = Hands }, one =>
        {
            try
            {
                var player = new ScriptedPlayer();
                Play(Load(Spoil(saved, one.Item1, one.Item2), player), player);
            }
            catch (Exception fault)
            {
                // Caught here so that one fault doesn't end the loop. The line reads like
                // "hero.isHero = 0.5: ..." and is enough to repeat the case.
                faults.Add($"{string.Join('.', one.Item1)} = {one.Item2}: {fault}");
            }
        });
        Assert.Empty(faults);
    }

    private byte[] FullLife()
    {
        var life = SampleLife.Write(folder, TestWorld.Catalogues, FactionIds.QuietLedger, seed: 7, level: 90, life =>
        {
            // Fills parts that may otherwise be empty, for Paths can find only what the save
            // contains.
            var progress = life.Progress;
            progress.CurrentPlace = PlaceIds.Duckford;
            progress.LostFight = new LostFight { Herbs = 5 };
            progress.Naming = new Naming { ChildId = life.Factions.Children[0].Id, Names = ["Dew", "Gate"] };
            progress.Contests.TaleGift = new TaleGift { Tale = Tales.TwoLamps, Difficulty = 2 };
            progress.Means.Captives.Add(life.Factions.Factions[0].Members[0].Id);
            progress.Gear.Pieces[0].IsWorn = true;
            progress.Retinue.Stayers.Add(life.Factions.Factions[0].Members[1].Id);
            progress.Tasks.VisitorsId = AnnouncedVisit.LongTable;
            progress.Tasks.TicksToVisit = 5;
            life.Territory.StateOf(PlaceIds.KiteCliffs).Owner = FactionIds.SaffronHive;
            life.Territory.StateOf(PlaceIds.KiteCliffs).Attacker = FactionIds.RollingDrum;
            life.Map.SpawnTreasures();
            life.Tell(new News("Somebody has moved the mountain.") { Place = PlaceIds.KiteCliffs });
        });
        return life.Write();
    }

    private static Playthrough Load(byte[] saved, ScriptedPlayer? player = null)
    {
        // The document is disposed on return, so the life must not keep any of its elements.
        using var document = JsonDocument.Parse(saved);
        return new WorldReader(TestWorld.Host(player), document.RootElement).Read();
    }

    /// <summary>A day of the valley, and a few things that a player does.</summary>
    private static void Play(Playthrough life, ScriptedPlayer player)
    {
        life.BeginStory();
        player.Listen(life.Dialogue);
        foreach (var piece in life.Progress.Gear.Pieces)
            player.Read.Add(piece.Title + piece.Description);

        for (var hour = 0; hour < GameConstants.TicksPerDay; hour++)
            life.AdvanceTick();

        using var simulation = new SimulatedLife(life, player);
        for (var step = 0; step < 6; step++)
            simulation.LiveOn();

        // A life that loads and plays but can't be written counts as a fault too.
        life.Write();
    }

    private static byte[] Spoil(byte[] saved, object[] path, string nonsense)
    {
        // Parsed anew for each case, because the steps below change the tree.
        var root = JsonNode.Parse(saved)!;
        var node = root;
        foreach (var step in path[..^1])
            node = step is int index ? node![index] : node![(string)step];

        // The walk stops at the parent, since a value is replaced through whatever holds it. For
        // "null" the parser returns a null node, which is written as null.
        if (path[^1] is int last)
            node!.AsArray()[last] = JsonNode.Parse(nonsense);
        else
            node![(string)path[^1]] = JsonNode.Parse(nonsense);

        return Encoding.UTF8.GetBytes(root.ToJsonString());
    }

    /// <summary>Every value and every part, of long lists the first and the last.</summary>
    private static IEnumerable<object[]> Paths(JsonNode? node, params object[] above)
    {
        if (above.Length > 0)
            yield return above;

        // A part is yielded before what is in it, so whole objects and lists get replaced as well.
        // {"a":[1,2,3]} gives a, then a.0 and a.2.
        IEnumerable<(object Step, JsonNode? Node)> parts = node switch
        {
            JsonObject entries => entries.Select(entry => ((object)entry.Key, entry.Value)),
            JsonArray { Count: > 0 } list => list.Index().Where(entry => entry.Index == 0 || entry.Index == list.Count - 1).Select(entry => ((object)entry.Index, entry.Item)),
            _ => [],
        };
        foreach (var (step, part) in parts)
        {
            foreach (var path in Paths(part, [.. above, step]))
                yield return path;
        }
    }
}
