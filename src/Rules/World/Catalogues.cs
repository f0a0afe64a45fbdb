namespace Mistvale.World;

/// <summary>All read-only tables of the game, loaded once when the program starts.</summary>
public sealed partial class Catalogues
{
    public required ArenaCatalogue Arenas { get; init; }

    public required PlaceCatalogue Places { get; init; }

    /// <summary>Reads and checks every table; a fault stops the start.</summary>
    public static Catalogues Load() => new()
    {
        Arenas = ArenaCatalogue.Load(),
        Places = PlaceCatalogue.Load(),
    };
}
