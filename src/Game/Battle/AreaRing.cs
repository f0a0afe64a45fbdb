/*
 * Lays a ring over one area, with size and place taken from it on creation. A click goes to the
 * scene, and pointing at the ring sets the PointedGround that the scene shares. How it looks is
 * asked of the scene's orders at each drawing.
 */
using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>One area of the ground: where a leap leads, and what the ground does to whoever stands there.</summary>
public sealed class AreaRing : Pressable
{
    private const float Wide = 208;
    private const float High = 88;
    private const float WiderForTwo = 1.2f;

    private readonly BattleScene scene;

    public AreaRing(BattleScene scene, BattleArea area)
    {
        this.scene = scene;
        Around = area;
        Name = area.Id;
        CanFocus = false;
        Sound = null;
        Size = new Vector2(area.Spots.Count > 1 ? Wide * WiderForTwo : Wide, High) * area.Scale;
        Position = area.Centre - (Size / 2);
        Clicked = () => scene.Press(area);
    }

    public BattleArea Around { get; }

    private bool IsOpen => scene.IsPeaceful ? scene.Orders.IsAwaited && scene.Battle.HeroUnit?.Area != Around : scene.Orders.CanLeapTo(Around);

    protected override void OnTouchChanged()
    {
        // On leaving, a ring clears only its own entry, so it can't wipe out that of a ring
        // entered just before.
        if (IsHovered)
            scene.PointedGround = Around;
        else if (scene.PointedGround == Around)
            scene.PointedGround = null;
    }

    protected override void Draw(Painter painter)
    {
        var isWay = scene.Orders.LeadsCloser(Around);
        var colour = isWay ? Rings.Target : IsOpen ? Rings.Open : Rings.Free;
        if (isWay || (IsHovered && IsOpen))
            painter.Picture(Rings.Fill, Bounds, colour * .4f);

        // A way closer pulses between .5 and 1. An open ring is full under the pointer; otherwise
        // it is faint in peace and clear in a fight.
        var strength = isWay ? .75f + (.25f * MathF.Sin((float)Stage.Time * 5)) : !IsOpen ? .22f : IsHovered ? 1 : scene.IsPeaceful ? .22f : .75f;
        painter.Picture(isWay ? Rings.Strong : Rings.Plain, Bounds, colour * strength);
    }
}
