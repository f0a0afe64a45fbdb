using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>An arrow or a thrown thing on its way.</summary>
public sealed class MissileView : Node
{
    private readonly BattleUnit shooter;
    private readonly Missile missile;
    private Vector2 last;

    public MissileView(BattleUnit shooter, Missile missile)
    {
        this.shooter = shooter;
        this.missile = missile;
        last = missile.Position;
        Size = new(64, 20);
    }

    public bool IsOver => (shooter.CurrentAction as RangedAction)?.Missile != missile;

    protected override void OnFrame(float seconds)
    {
        var way = missile.Position - last;
        if (way != Vector2.Zero)
            Rotation = MathF.Atan2(way.Y, way.X);

        last = missile.Position;
        Position = new(missile.Position.X - 32, missile.Position.Y - 100);
    }

    protected override void Draw(Painter painter) =>
        painter.Picture(missile.Thrown is null ? "effects/arrow" : "effects/thrown", Bounds);
}
