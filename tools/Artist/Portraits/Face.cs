using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The facts of a face. What they leave open, the seed of its picture settles.</summary>
internal sealed record Face(bool IsWoman, AgeGroup Age, Hair Hair, Hat Hat = Hat.None, Beard Beard = Beard.None)
{
    public SKColor Robe { get; init; } = Palette.Of("#7C7560");

    public SKColor Collar { get; init; } = Palette.Of("#456A78");

    /// <summary>The breath of colour behind the head.</summary>
    public SKColor Ground { get; init; } = Palette.Of("#C6C3AE");

    public SKColor Skin { get; init; } = Palette.Of("#EFCFAE");

    public Extras Extras { get; init; }

    /// <summary>From narrow to broad, around 1.</summary>
    public float Breadth { get; init; } = 1;

    /// <summary>From 0, a pointed chin, to 1, a square one.</summary>
    public float Jaw { get; init; } = .5f;

    /// <summary>From 0, drooping eyes, to 1, eyes that rise.</summary>
    public float Eyes { get; init; } = .5f;

    /// <summary>From 0, a thread, to 1, a bush.</summary>
    public float Brows { get; init; } = .5f;

    /// <summary>From -1, amused, to 1, not amused.</summary>
    public float Mood { get; init; }

    public bool Has(Extras extra) => (Extras & extra) != 0;
}
