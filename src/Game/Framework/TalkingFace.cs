namespace Mistvale.Screens;

/// <summary>Somebody in a talk, behind the edge of the paper: large while they speak, smaller while they listen.</summary>
public sealed class TalkingFace : Node
{
    private const float Large = 340;
    private const float Listening = .74f;
    private const float OfChildren = .62f;
    private const float Seconds = .18f;

    // The foot of a portrait runs dry; the paper covers it.
    private const float BehindPaper = 44;

    private readonly Picture picture;
    private bool speaks;
    private float stature = 1;

    public TalkingFace(Anchor corner, bool looksRight)
    {
        Anchor = corner;
        Size = new(Large);
        Margin = new(70, 0, 70, -BehindPaper);
        Pivot = new(looksRight ? 0 : 1, 1);
        picture = Add(new Picture("") { Size = Size, IsMirrored = looksRight, Visible = false, Pivot = new(.5f, (Large - BehindPaper) / Large) });
    }

    /// <summary>Whose face it is; none: nobody stands there.</summary>
    public string? Portrait
    {
        set
        {
            var id = value is null ? "" : "portraits/" + value;
            if (picture.Id == id)
                return;

            picture.Id = id;
            stature = Faces.IsOfChild(value) ? OfChildren : 1;
            picture.Visible = id != "";
            if (!IsOnStage)
                return;

            Opacity = 0;
            FadeTo(1, Seconds);
        }
    }

    public bool Speaks
    {
        get => speaks;
        set
        {
            speaks = value;
            ScaleTo(value ? 1 : Listening, Seconds);
        }
    }

    /// <summary>Where many answers make the paper high, the faces above it keep their hair.</summary>
    protected override void OnFrame(float seconds) => picture.Scale = new(stature * Math.Min(1, (Parent!.Bounds.Height + BehindPaper) / Large));
}
