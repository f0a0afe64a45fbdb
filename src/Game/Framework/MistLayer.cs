namespace Mistvale.Screens;

/// <summary>One band of mist that drifts across the picture and comes round again.</summary>
public sealed class MistLayer : Node
{
    /// <summary>Mist is soft: its pictures hold a pixel for every two units, a quarter of what others do.</summary>
    private const float Coarseness = 4;

    private readonly string picture;
    private readonly float unitsPerSecond;
    private float shift;

    public MistLayer(string picture, float unitsPerSecond)
    {
        this.picture = picture;
        this.unitsPerSecond = unitsPerSecond;
        Fill = Fill.Both;
    }

    protected override void OnFrame(float seconds) => shift += unitsPerSecond * seconds;

    protected override void Draw(Painter painter)
    {
        var size = Stage.Services.Pictures.SizeOf(picture) * Coarseness;
        if (size.X <= 0)
            return;

        var scale = Math.Max(1, Bounds.Height / 720);
        var width = size.X * scale;
        var start = (shift % width + width) % width - width;
        for (var x = start; x < Bounds.Width; x += width)
            painter.Picture(picture, new(x, Bounds.Height - (size.Y * scale), width, size.Y * scale), new(0, 0, 1, 1));
    }
}
