/*
 * Yields the measures for making a world, advancing a long-lived one, and writing and loading its
 * save. They share one line, one folder and one store, and each runs before the next is prepared,
 * so they have to be worked in the order they are yielded. After the last one the size of the save
 * is checked and the folder removed.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>A new world, and what a line of thirty years takes: its ticks, its save, its load.</summary>
internal static class WorldTimes
{
    private const int Years = 30;
    private const int Ticks = 1000;
    private const int LargestSave = 1 << 20;

    public static IEnumerable<Measure> All
    {
        get
        {
            var tables = Catalogues.Load();
            yield return new Measure("a new world", 100, () => _ = new SimulatedLine(tables, 1));

            var line = new SimulatedLine(tables, 1);
            // Lived before the measure is handed out, so these thirty years are not timed.
            line.LiveUntil(Years * GameConstants.TicksPerYear);
            var life = line.Life;
            yield return new Measure($"{Ticks} ticks", 0.02 * Ticks, () =>
            {
                // The life is not set back between rounds, so each round goes on where the last
                // one stopped.
                for (var tick = 0; tick < Ticks; tick++)
                    life.AdvanceTick();
            });

            var folder = Directory.CreateTempSubdirectory("mistvale-bench-").FullName;
            var store = new SaveStore(folder, new byte[32], new NoLog());
            var host = new LifeHost { Catalogues = tables, Prompts = new ScriptedPlayer(), Saves = store };
            yield return new Measure("a save holds up the frame", 5, () => life.Write());
            yield return new Measure("a save is on the disk", 100, () =>
            {
                store.Write(life.Write());
                store.Finish();
            });
            // Reads what the measure before it left on the disk.
            yield return new Measure("a save is loaded", 150, () => _ = new SaveSlot(host).Load().Life ?? throw new InvalidDataException("The save cannot be read."));

            var largest = new DirectoryInfo(folder).EnumerateFiles().Max(file => file.Length);
            Directory.Delete(folder, recursive: true);
            // The limit is 1,048,576 bytes. The folder is already gone here, so a save that is too
            // large leaves nothing behind.
            if (largest > LargestSave)
                throw new InvalidDataException($"A save takes {largest} bytes.");
        }
    }
}
