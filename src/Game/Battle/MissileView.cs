/*
 * Draws a missile that is moved elsewhere: each frame reads its position, turns the view along the
 * way flown since the last frame and puts it there. The view lasts only while the shooter's
 * current action is a RangedAction with this same missile.
 */
using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>An arrow or a thrown thing on its way, at the height of a hand. Whatever has no feathers tumbles.</summary>
public sealed class MissileView : Node
{
    private const float HandHeight = 90;
    private const float Wide = 72;
    private const float High = 24;
    private const float ThingSize = 44;
    private const float TurnsPerSecond = 2.2f;

    private readonly BattleUnit shooter;
    private readonly Missile missile;
    private readonly Picture? tumbling;
    private Vector2 last;

    public MissileView(BattleUnit shooter, Missile missile)
    {
        this.shooter = shooter;
        this.missile = missile;
        last = missile.Position;
        Size = new(Wide, High);
        // Half its size to the right of the anchor, the thing has its middle on the front end of
        // the strip.
        if (missile.Thrown is { } thing)
            Add(tumbling = new Picture("effects/" + thing) { Size = new(ThingSize), Anchor = Anchor.Right, Position = new(ThingSize / 2, 0) });

        Place();
    }

    protected override void OnFrame(float seconds)
    {
        if (shooter.CurrentAction is not RangedAction { Missile: { } flying } || flying != missile)
        {
            Remove();
            return;
        }

        var way = missile.Position - last;
        // Without movement the old angle stays; Atan2 of a zero vector would swing the view round
        // to the right.
        if (way != Vector2.Zero)
            Rotation = MathF.Atan2(way.Y, way.X);

        last = missile.Position;
        tumbling?.Rotation += seconds * TurnsPerSecond * MathF.Tau;
        Place();
    }

    protected override void Draw(Painter painter) => painter.Picture(missile.Thrown is null ? "effects/arrow" : "effects/flight", Bounds);

    /// <summary>
    /// Centres the view 90 above the missile's spot: a missile at (500, 600) puts the corner at
    /// (464, 498).
    /// </summary>
    private void Place() => Position = new(missile.Position.X - (Wide / 2), missile.Position.Y - HandHeight - (High / 2));
}
