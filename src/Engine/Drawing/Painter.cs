namespace Mistvale.Engine;

/// <summary>Draws pictures, stretched parts and text in the units of the node whose turn it is.</summary>
public abstract class Painter
{
    // Pictures hold two pixels for each unit, to stay sharp on dense screens.
    internal const float PicturePixels = 2;

    private static readonly Vector4 Whole = new(0, 0, 1, 1);

    /// <summary>From the node's units to pixels of the window.</summary>
    protected Matrix3x2 Place { get; private set; } = Matrix3x2.Identity;

    protected float Opacity { get; private set; } = 1;

    public void Picture(string id, Box to, Color? tint = null) => Picture(id, to, Whole, tint);

    /// <param name="part">Upper left and lower right corner of what to show, as shares of the picture.</param>
    public abstract void Picture(string id, Box to, Vector4 part, Color? tint = null);

    /// <summary>Stretches a part of the kit so that its body fills the box.</summary>
    public abstract void Part(KitPart part, Box body, Color? tint = null);

    /// <summary>Repeats a seamless picture over the box.</summary>
    public abstract void Tile(string id, Box to);

    public abstract void Rectangle(Box box, Color colour);

    /// <param name="width">The width within which lines are aligned.</param>
    /// <param name="colour">Takes the place of every colour in the text.</param>
    public abstract void Text(TextBlock text, Vector2 at, float width = 0, Align align = Align.Start, Color? colour = null);

    internal abstract void PushClip(Box box);

    internal abstract void PopClip();

    internal State Enter(Matrix3x2 toParent, float opacity)
    {
        var before = new State(Place, Opacity);
        Place = toParent * Place;
        Opacity *= opacity;
        return before;
    }

    internal void Leave(State before) => (Place, Opacity) = (before.Place, before.Opacity);

    protected void Begin(float pixelsPerUnit) => (Place, Opacity) = (Matrix3x2.CreateScale(pixelsPerUnit), 1);

    internal readonly record struct State(Matrix3x2 Place, float Opacity);
}
