namespace Mistvale.Engine;

/// <summary>Where on a picture something is drawn, roughly: enough to tell what a pointer is on.</summary>
internal sealed class Silhouette
{
    private const int Cells = 64;
    private const int LooksPerCell = 2;
    private const byte Solid = 128;

    private readonly ulong[] rows = new ulong[Cells];

    /// <param name="pixels">Four bytes each, the last of them its alpha.</param>
    public Silhouette(byte[] pixels, int width, int height)
    {
        const int Looks = Cells * LooksPerCell;
        for (var y = 0; y < Looks; y++)
        {
            for (var x = 0; x < Looks; x++)
            {
                if (pixels[((((y * height / Looks) * width) + (x * width / Looks)) * 4) + 3] >= Solid)
                    rows[y / LooksPerCell] |= 1UL << (x / LooksPerCell);
            }
        }
    }

    /// <param name="place">From 0 to 1, across and down.</param>
    public bool Covers(Vector2 place) =>
        place.X is >= 0 and < 1 && place.Y is >= 0 and < 1 && (rows[(int)(place.Y * Cells)] & (1UL << (int)(place.X * Cells))) != 0;
}
