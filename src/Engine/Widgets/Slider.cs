/*
 * Holds a number and shows it as a knob on a track. Pointer, wheel and keys all end in the setter
 * of Value, which rounds, limits and reports. The centre of the knob travels the width less one
 * Knob; Draw and MoveKnob must agree on that, or the knob leaves the pointer.
 */
namespace Mistvale.Engine;

/// <summary>A value between two ends, dragged by its knob or moved by arrows and wheel.</summary>
public class Slider : Node
{
    private const float Knob = 20;
    private const float KnobPicture = 26;

    private float value;

    public Slider(float value = 0, Action<float>? changed = null)
    {
        // Past the setter, so the first value is neither rounded nor limited, and nothing is
        // reported.
        this.value = value;
        Changed = changed;
        TakesPointer = CanFocus = true;
    }

    public float Least { get; set; }

    public float Most { get; set; } = 1;

    /// <summary>The value moves by whole steps of this; 0 glides.</summary>
    public float Step { get; set; }

    public Action<float>? Changed { get; set; }

    public float Value
    {
        get => value;
        set
        {
            // Steps count from Least and not from 0: with Least 1 and Step 2, 4.2 becomes 5.
            var wanted = Step > 0 ? Least + MathF.Round((value - Least) / Step) * Step : value;
            // After the rounding, which may overshoot: from 0 to 11 by 4, 11 is rounded to 12 and
            // brought back. The inner Max keeps Clamp from throwing when Most is below Least.
            wanted = Math.Clamp(wanted, Least, Math.Max(Least, Most));
            if (this.value == wanted)
                return;
            this.value = wanted;
            Changed?.Invoke(wanted);
        }
    }

    private float Share => Most > Least ? Math.Clamp((value - Least) / (Most - Least), 0, 1) : 0;

    protected override Vector2 MeasureContent(Vector2 room) => new(200, 28);

    protected internal override void OnPress(Vector2 at) => MoveKnob(at.X);

    protected internal override bool OnDragStart(Vector2 at) => true;

    protected internal override void OnDrag(Vector2 at, Vector2 moved) => MoveKnob(at.X);

    protected internal override bool OnWheel(float notches)
    {
        Value += notches * SmallMove;
        return true;
    }

    protected internal override bool OnKey(KeyPress key)
    {
        switch (key.Key)
        {
            case Keys.Left:
                Value -= SmallMove;
                return true;
            case Keys.Right:
                Value += SmallMove;
                return true;
            case Keys.Home:
                Value = Least;
                return true;
            case Keys.End:
                Value = Most;
                return true;
            default:
                return false;
        }
    }

    protected override void Draw(Painter painter)
    {
        var middle = Bounds.Height / 2;
        var way = Bounds.Width - Knob;
        painter.Part(Kit.SliderTrack, new(Knob / 2, middle - 4, way, 8));
        if (Share > 0)
            painter.Part(Kit.SliderFill, new(Knob / 2, middle - 6, way * Share, 12));
        var knob = new Vector2(Knob / 2 + way * Share, middle) - new Vector2(KnobPicture / 2);
        painter.Picture(Kit.SliderKnob, new(knob, new(KnobPicture)), IsHovered || IsPressed ? Palette.ChosenRow : null);
    }

    private float SmallMove => Step > 0 ? Step : (Most - Least) / 20;

    /// <summary>
    /// At a width of 200 the way is 180, so x = 100 gives one half. The Max avoids a division by
    /// zero when there is no way.
    /// </summary>
    private void MoveKnob(float x) => Value = Least + (x - Knob / 2) / Math.Max(1, Bounds.Width - Knob) * (Most - Least);
}
