namespace Mistvale.Engine;

/// <summary>Tells whether the hand has moved since something came to lie below it. What slides below a hand that lies still hasn't been asked about.</summary>
public sealed class Attention
{
    private object? thing;
    private Vector2 place;
    private bool isDrawn;

    /// <summary>Asked at every frame, with what lies there now.</summary>
    public bool IsOn(object? now, Pointer pointer)
    {
        isDrawn = pointer.Place != place || (isDrawn && ReferenceEquals(now, thing));
        (thing, place) = (now, pointer.Place);
        return isDrawn;
    }
}
