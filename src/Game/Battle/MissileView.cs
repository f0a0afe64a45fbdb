using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>An arrow or a thrown thing on its way, at the height of a hand.</summary>
public sealed class MissileView : Node
{
    private const float HandHeight = 90;
    private const float Wide = 72;
    private const float High = 24;

    private readonly BattleUnit shooter;
    private readonly Missile missile;
    private Vector2 last;

    public MissileView(BattleUnit shooter, Missile missile)
    {
        this.shooter = shooter;
        this.missile = missile;
        last = missile.Position;
        Size = new(Wide, High);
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
        if (way != Vector2.Zero)
            Rotation = MathF.Atan2(way.Y, way.X);

        last = missile.Position;
        Place();
    }

    protected override void Draw(Painter painter) => painter.Picture(missile.Thrown is null ? "effects/arrow" : "effects/thrown", Bounds);

    private void Place() => Position = new(missile.Position.X - (Wide / 2), missile.Position.Y - HandHeight - (High / 2));
}
