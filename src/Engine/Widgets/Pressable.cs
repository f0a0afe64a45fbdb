namespace Mistvale.Engine;

/// <summary>Anything that can be pressed, whatever it looks like.</summary>
public class Pressable : Node
{
    private bool wasHeld;

    public Pressable() => TakesPointer = CanFocus = true;

    public Action? Clicked { get; set; }

    /// <summary>Runs when it is held for a second or clicked with the right button.</summary>
    public Action? Held { get; set; }

    /// <summary>Why it can't be pressed now, told to whoever points at it. None: it can.</summary>
    public string? WhyNot { get; set; }

    public bool IsEnabled => WhyNot is null;

    /// <summary>The sound of a click; none for those that sound otherwise.</summary>
    public string? Sound { get; set; } = "press";

    /// <summary>Does what a click does.</summary>
    public void Press() => OnClick();

    protected internal override HoverTip? TipNow =>
        string.IsNullOrEmpty(WhyNot) ? Tip : Tip is { } tip ? tip with { WhyNot = WhyNot } : new HoverTip(WhyNot);

    protected internal override void OnPress(Vector2 at) => wasHeld = false;

    protected internal override void OnClick()
    {
        // Whoever held it has had his answer, and only takes the finger off.
        if (wasHeld)
        {
            wasHeld = false;
            return;
        }

        if (!IsEnabled)
        {
            PlaySound("refusal");
            return;
        }

        if (Sound is not null)
            PlaySound(Sound);
        Clicked?.Invoke();
    }

    protected internal override void OnHold()
    {
        if (!IsEnabled || Held is null)
            return;

        wasHeld = IsPressed;
        Held();
    }

    /// <summary>Enter is for what is marked, and not for whatever was clicked last.</summary>
    protected internal override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Enter || !Stage.Keyboard.ShowsFocus)
            return false;
        OnClick();
        return true;
    }
}
