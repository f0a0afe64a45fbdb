/*
 * Adds a state to Pressable and shows it as a ticked box. A click turns IsOn first, then does what
 * every Pressable does, and runs Changed last, so Clicked already finds the new state. Setting
 * IsOn from code runs neither.
 */
namespace Mistvale.Engine;

/// <summary>A box to tick, with its words beside it.</summary>
public class Toggle : Pressable
{
    private const float BoxSize = 22;
    private static readonly Insets BoxMargin = 5;

    private readonly Label label;

    public Toggle(string text, bool isOn = false, Action<bool>? changed = null)
    {
        IsOn = isOn;
        Changed = changed;
        label = new(text) { Anchor = Anchor.Left, Margin = new(BoxSize + 12, 0, 6, 0) };
        Add(label);
    }

    public bool IsOn { get; set; }

    public Action<bool>? Changed { get; set; }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public override string Says => label.Says;

    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(BoxSize, 32));

    protected internal override void OnClick()
    {
        // When disabled nothing turns, but the base still has to run for the sound of refusal.
        if (IsEnabled)
            IsOn = !IsOn;
        base.OnClick();
        if (IsEnabled)
            Changed?.Invoke(IsOn);
    }

    protected override void Draw(Painter painter)
    {
        label.Colour = IsEnabled ? null : Palette.FaintInk;
        var box = new Box(0, (Bounds.Height - BoxSize) / 2, BoxSize, BoxSize);
        // The negative Shrink widens the box by 5 on each side, so the picture is 32 wide and
        // begins left of the bounds.
        painter.Picture(IsOn ? Kit.ToggleOn : Kit.ToggleOff, box.Shrink(-BoxMargin), IsEnabled ? null : Color.White * .5f);
    }
}
