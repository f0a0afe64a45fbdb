/*
 * Starts movements on the node through Stage.Animations and returns the animation, so that more
 * can be chained to it. Stage throws while the node is on none, so call these from OnEnter on;
 * leaving the stage stops the node's animations.
 */
namespace Mistvale.Engine;

// Short chains of movements, as in label.FadeTo(0, .25f).Then(label.Remove).
public partial class Node
{
    public Animation Animate() => Stage.Animations.Start(this);

    public Animation FadeTo(float opacity, float seconds, Ease ease = Ease.Linear) => Animate().FadeTo(opacity, seconds, ease);

    public Animation MoveTo(float x, float y, float seconds, Ease ease = Ease.CubicOut) => Animate().MoveTo(x, y, seconds, ease);

    public Animation MoveBy(float x, float y, float seconds, Ease ease = Ease.CubicOut) => Animate().MoveBy(x, y, seconds, ease);

    public Animation ScaleTo(float scale, float seconds, Ease ease = Ease.CubicOut) => Animate().ScaleTo(scale, seconds, ease);

    public Animation RotateTo(float radians, float seconds, Ease ease = Ease.CubicOut) => Animate().RotateTo(radians, seconds, ease);
}
