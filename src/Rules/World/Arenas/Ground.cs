using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What one kind of ground does for those who stand on it. All numbers are percentages.</summary>
public sealed record Ground
{
    private static readonly TableTexts Texts = new("Arenas");

    private static readonly Dictionary<Terrain, Ground> Grounds = new()
    {
        [Terrain.Wall] = new("terrain.wall") { Guard = 20, Attack = -20, Points = -20 },
        [Terrain.OpenGround] = new("terrain.open-ground") { Exposure = 20, Attack = 20, Points = 20 },
        [Terrain.Rocks] = new("terrain.rocks") { Evasion = 25, Resource = Stock.Iron },
        [Terrain.Ledge] = new("terrain.ledge") { Hit = 25, Resource = Stock.Iron },
        [Terrain.Thicket] = new("terrain.thicket") { Critical = 25, Exposure = 25, Resource = Stock.Herbs },
        [Terrain.Spring] = new("terrain.spring") { Recovery = 5, Status = 25, Resource = Stock.Herbs },
        [Terrain.Fog] = new("terrain.fog") { Hit = -50, Critical = 30 },
        [Terrain.Water] = new("terrain.water") { Points = -25 },
        [Terrain.Rooftop] = new("terrain.rooftop") { Attack = 30, Points = 30, Hit = 30 },
    };

    private readonly string id;

    private Ground(string id) => this.id = id;

    public string Name => Texts.Get(id, "name");

    public string Description => Texts.Get(id, "description");

    /// <summary>Less damage taken here.</summary>
    public int Guard { get; private init; }

    /// <summary>More damage taken here.</summary>
    public int Exposure { get; private init; }

    /// <summary>More damage dealt from here.</summary>
    public int Attack { get; private init; }

    /// <summary>More action points.</summary>
    public int Points { get; private init; }

    /// <summary>How well others evade what is struck from here.</summary>
    public int Evasion { get; private init; }

    /// <summary>How well one aims from here.</summary>
    public int Hit { get; private init; }

    /// <summary>Added to the chance of a critical hit.</summary>
    public int Critical { get; private init; }

    /// <summary>Share of the hit points that may come back at the end of a turn.</summary>
    public int Recovery { get; private init; }

    /// <summary>Whatever ails one here ails one more.</summary>
    public int Status { get; private init; }

    /// <summary>What a search may turn up beside the hidden things.</summary>
    public Stock? Resource { get; private init; }

    public static Ground Of(Terrain terrain) => Grounds[terrain];
}
