/*
 * Reads the shared board and the arenas laid over it, and answers lookups by id. Load fills both
 * indexes before it calls Check, because Check finds neighbours through the index of areas. An
 * instance made without Load has empty indexes, so Has answers false and the lookups throw.
 */
using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The fields that battles are fought on: one board for all, and what each of the nine makes of it.</summary>
public sealed class ArenaCatalogue
{
    private const string File = "arenas.json";

    private Dictionary<string, Arena> arenas = [];
    private Dictionary<string, BoardArea> areas = [];

    public required IReadOnlyList<BoardArea> Board { get; init; }

    public required IReadOnlyList<Arena> Arenas { get; init; }

    /// <summary>Where the hero comes in.</summary>
    public BoardArea Entrance => Board.First(area => area.IsHeroStart);

    public Arena this[string id] => arenas[id];

    /// <summary>Reads and checks assets/data/arenas.json.</summary>
    public static ArenaCatalogue Load()
    {
        var catalogue = Table.Read(File, WorldTables.Default.ArenaCatalogue);
        catalogue.arenas = Table.Index(File, catalogue.Arenas, arena => arena.Id);
        catalogue.areas = Table.Index(File, catalogue.Board, area => area.Id);
        catalogue.Check();
        return catalogue;
    }

    public bool Has(string id) => arenas.ContainsKey(id);

    public BoardArea AreaOf(string id) => areas[id];

    private void Check()
    {
        foreach (var area in Board)
        {
            foreach (var neighbour in area.Neighbours)
            {
                // If a names b, b must name a. A neighbour that is not on the board at all fails
                // here too, with the same message.
                if (!areas.TryGetValue(neighbour, out var other) || !other.Neighbours.Contains(area.Id))
                    throw new TableException(File, area.Id, $"the way to '{neighbour}' does not lead back");
            }
        }

        foreach (var arena in Arenas)
        {
            // Order and number count as well: for a board of a, b, c, an arena with a, c, b or
            // only a, b is refused.
            if (!arena.Areas.Select(area => area.At).SequenceEqual(Board.Select(area => area.Id)))
                throw new TableException(File, arena.Id, "its areas are not those of the board, in their order");
        }
    }
}
