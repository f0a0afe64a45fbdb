using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A point on the paper, written as a plain pair: <c>(12, 40)</c>.</summary>
internal readonly record struct Spot(float X, float Y)
{
    public static implicit operator Spot((float X, float Y) pair) => new(pair.X, pair.Y);

    public static implicit operator Spot(SKPoint point) => new(point.X, point.Y);

    public static implicit operator SKPoint(Spot spot) => new(spot.X, spot.Y);

    public static Spot operator +(Spot a, Spot b) => new(a.X + b.X, a.Y + b.Y);

    public static Spot operator -(Spot a, Spot b) => new(a.X - b.X, a.Y - b.Y);

    public static Spot operator *(Spot a, float factor) => new(a.X * factor, a.Y * factor);

    public float Length => MathF.Sqrt(X * X + Y * Y);

    /// <summary>The same direction, one unit long.</summary>
    public Spot Unit => this * (1 / MathF.Max(Length, 1e-4f));

    /// <summary>A quarter turn: what stands upright on this direction.</summary>
    public Spot Turned => new(-Y, X);

    public Spot Towards(Spot other, float share) => this + (other - this) * share;

    public static Spot OnCircle(Spot centre, float angle, float radius) =>
        new(centre.X + MathF.Cos(angle) * radius, centre.Y + MathF.Sin(angle) * radius);
}
