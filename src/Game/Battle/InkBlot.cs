/*
 * Centres a blot of 150 by 60 on the given point, lets it fade and grow in, holds it for a second,
 * fades it out over two, and removes itself.
 */
namespace Mistvale.Screens;

/// <summary>What is left where somebody fell, and dries up.</summary>
public sealed class InkBlot : Node
{
    public InkBlot(Vector2 feet)
    {
        Size = new(150, 60);
        Position = feet - (Size / 2);
    }

    protected override void OnEnter()
    {
        Opacity = 0;
        Scale = new(.5f);
        FadeTo(.8f, .4f).ScaleTo(1, .5f).Then().Wait(1).FadeTo(0, 2).Then(Remove);
    }

    protected override void Draw(Painter painter) => painter.Picture("effects/blot", Bounds, Palette.Ink * .7f);
}
