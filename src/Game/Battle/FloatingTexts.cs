namespace Mistvale.Screens;

/// <summary>
/// The short lines over everybody. A new one lifts those that would lie under it, over one head or over two that are close; nobody has more than
/// three, and none reaches the order of turns or lies on a name.
/// </summary>
public sealed class FloatingTexts : Node
{
    private const int MostOverOne = 3;
    private const float Apart = 2;
    private const float Belt = .3f;

    private readonly FieldView field;
    private readonly List<FloatingText> live = [];

    public FloatingTexts(FieldView field)
    {
        this.field = field;
        Fill = Fill.Both;
    }

    public bool AreOver(FigureView figure)
    {
        foreach (var text in live)
        {
            if (text.Over == figure && text.IsOnStage)
                return true;
        }

        return false;
    }

    public void Show(FigureView figure, FloatingText text)
    {
        live.RemoveAll(static old => !old.IsOnStage);
        (text.Over, text.Field) = (figure, field);
        if (text is HitNumber number && live.Exists(old => old is HitNumber sum && sum.Takes(number)))
            return;

        while (live.Count(old => old.Over == figure) >= MostOverOne)
            Drop(live.Find(old => old.Over == figure && !old.TakesItsTime) ?? live.First(old => old.Over == figure));

        Add(text);
        var ceiling = field.Ceiling;
        text.StandAt(new(figure.Top.X, Math.Max(figure.Top.Y, ceiling + text.Height)));

        // The name of somebody in the row behind is right over the head. From the belt up there is room for two lines, and one sees the face.
        if (field.HasPlateIn(text.Covers))
            text.StandAt(Vector2.Lerp(figure.Feet, figure.Top, Belt), Belt);
        MakeRoomFor(text, ceiling);
        live.Add(text);
    }

    /// <summary>The next blow begins: what was said about the last one goes.</summary>
    public void MakeWay()
    {
        foreach (var text in live)
            text.Hurry();
    }

    private void MakeRoomFor(FloatingText text, float ceiling)
    {
        for (var i = live.Count - 1; i >= 0; i--)
        {
            // Whoever is lifted may lift others, and some may have left meanwhile.
            if (i >= live.Count || live[i] == text || !live[i].Covers.Touches(text.Covers))
                continue;

            var other = live[i];
            other.Lift(other.Covers.Bottom + Apart - text.Covers.Y);
            if (other.Covers.Y < ceiling || field.HasPlateIn(other.Covers))
                Drop(other);
            else
                MakeRoomFor(other, ceiling);
        }
    }

    private void Drop(FloatingText text)
    {
        live.Remove(text);
        text.Remove();
    }
}
