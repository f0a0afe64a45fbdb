using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>Somebody drawn in full: cloth in any colour, the ink over it, then the person's own head. Beasts and things are one picture.</summary>
public sealed class Figure
{
    /// <summary>The face of somebody who shall not be known.</summary>
    public const string Covered = "covered";

    private const string Ease = "ease";
    private const string Seat = "sit";
    private const string Blow = "-blow";
    private const float SheetWidth = 640;
    private const float SheetHeight = 704;
    private const float Ground = 652 / SheetHeight;

    /// <summary>Where the neck stands in each stance, on the sheet of 640 by 704 that bodies are drawn on.</summary>
    private static readonly Dictionary<string, Vector2> Necks = new()
    {
        ["palm"] = new(316, 270),
        ["sabre"] = new(318, 278),
        ["maul"] = new(312, 248),
        ["chain"] = new(308, 266),
        ["fan"] = new(304, 252),
        ["lance"] = new(306, 266),
        ["bow"] = new(304, 264),
        ["dart"] = new(306, 258),
        ["palm-blow"] = new(350, 284),
        ["sabre-blow"] = new(352, 288),
        ["maul-blow"] = new(346, 280),
        ["chain-blow"] = new(298, 280),
        ["fan-blow"] = new(334, 264),
        ["lance-blow"] = new(334, 282),
        ["bow-blow"] = new(304, 264),
        ["dart-blow"] = new(336, 276),
        [Ease] = new(310, 254),
        [Seat] = new(306, 388),
    };

    private readonly Unit unit;
    private readonly string head;
    private readonly Build build;
    private FightingStyle style;
    private bool isAtEase;
    private bool isSeated;
    private bool isStriking;
    private Pose wanted;
    private Pose shown;

    /// <param name="unit">Who it is.</param>
    /// <param name="style">What they fight with.</param>
    /// <param name="face">Whose head it wears; none: its own.</param>
    public Figure(Unit unit, FightingStyle style = FightingStyle.Hand, string? face = null)
    {
        this.unit = unit;
        this.style = style;
        head = "figures/heads/" + (face ?? unit.Portrait);
        build = Build.Of(unit);
        wanted = shown = Choose();
    }

    /// <summary>What it fights with, and so how it stands.</summary>
    public FightingStyle Style
    {
        get => style;
        set => Change(ref style, value);
    }

    /// <summary>Nobody fights: the weapon is put away, and the hands are in the sleeves.</summary>
    public bool IsAtEase
    {
        get => isAtEase;
        set => Change(ref isAtEase, value);
    }

    /// <summary>On a cushion, with a bowl in one hand.</summary>
    public bool IsSeated
    {
        get => isSeated;
        set => Change(ref isSeated, value);
    }

    /// <summary>The moment of the blow.</summary>
    public bool IsStriking
    {
        get => isStriking;
        set => Change(ref isStriking, value);
    }

    /// <summary>Whoever lies on the ground has none at his feet.</summary>
    public bool HasShadow { get; set; } = true;

    private bool IsPerson => unit.Kind == UnitKind.Person || unit.LooksHuman;

    /// <summary>The weapon's word for a style, as pictures and sounds are named.</summary>
    public static string WordOf(FightingStyle style) => style.WordId()["style.".Length..];

    /// <summary>Sends for everything that somebody needs to stand and strike in a style.</summary>
    public void Prepare(PictureStore pictures, FightingStyle way)
    {
        if (!IsPerson)
            return;

        foreach (var pose in (ReadOnlySpan<Pose>)[PoseOf(WordOf(way)), PoseOf(WordOf(way) + Blow)])
        {
            pictures.Prepare(pose.Cloth, pose.Ink);
            if (build.HasCoat)
                pictures.Prepare(pose.Coat);
        }
    }

    /// <param name="painter">Draws it.</param>
    /// <param name="box">The sheet; the feet stand near its lower edge.</param>
    /// <param name="robe">The colour of the cloth.</param>
    /// <param name="looksLeft">All are drawn looking right.</param>
    /// <param name="lift">How high the feet are above the ground. The shadow stays there.</param>
    public void Draw(Painter painter, Box box, Color robe, bool looksLeft, float lift = 0)
    {
        // Nobody is seen without head or body: until all of a new stance has come, the old one has to do.
        if (wanted != shown && IsWhole(painter, wanted))
            shown = wanted;
        if (!IsWhole(painter, shown))
            return;

        if (HasShadow)
            DrawShadow(painter, box, lift);
        var part = looksLeft ? new Vector4(1, 0, 0, 1) : new Vector4(0, 0, 1, 1);
        var sheet = box with { Y = box.Y - lift };
        var body = build.Fit(sheet, Ground);
        if (IsPerson)
        {
            painter.Picture(shown.Cloth, body, part, robe);
            if (build.HasCoat)
                painter.Picture(shown.Coat, body, part, Build.CoatOver(robe));
        }

        painter.Picture(shown.Ink, body, part);
        if (IsPerson)
            painter.Picture(head, HeadBox(body, sheet.Size, looksLeft), part);
    }

    /// <summary>Whether one sees something of him there. The same as for drawing him.</summary>
    public bool IsDrawnAt(Vector2 point, PictureStore pictures, Box box, bool looksLeft, float lift)
    {
        var sheet = box with { Y = box.Y - lift };
        var body = build.Fit(sheet, Ground);
        return Has(shown.Ink, body) || (IsPerson && (Has(shown.Cloth, body) || Has(head, HeadBox(body, sheet.Size, looksLeft))));

        bool Has(string picture, Box part)
        {
            var place = (point - part.Place) / part.Size;
            return pictures.IsDrawnAt(picture, looksLeft ? place with { X = 1 - place.X } : place);
        }
    }

    private static void DrawShadow(Painter painter, Box box, float lift)
    {
        const float Wide = .72f;
        const float High = .16f;
        const float HalfAsLarge = 140;
        var size = box.Size * new Vector2(Wide, High) / (1 + (lift / HalfAsLarge));
        painter.Picture("field/shadow", new(box.X + ((box.Width - size.X) / 2), box.Y + (box.Height * Ground) - (size.Y / 2), size.X, size.Y));
    }

    private bool IsWhole(Painter painter, in Pose pose) =>
        painter.Has(pose.Ink) && (!IsPerson || (painter.Has(pose.Cloth) && painter.Has(head) && (!build.HasCoat || painter.Has(pose.Coat))));

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        wanted = Choose();
    }

    private Pose Choose() => !IsPerson ? new("", "", "figures/" + (unit.FigurePicture ?? unit.Portrait), default)
        : isSeated ? PoseOf(Seat)
        : isAtEase ? PoseOf(Ease)
        : PoseOf(isStriking ? WordOf(style) + Blow : WordOf(style));

    private Pose PoseOf(string word)
    {
        var body = $"figures/{word}-{(unit.Gender == Gender.Woman ? "woman" : "man")}";
        return new(body + "-cloth", body + "-coat", body + "-ink", Necks[word]);
    }

    /// <summary>A head has a picture of its own, half as wide as the sheet, with its neck at a fixed spot. It is as large on everybody.</summary>
    private Box HeadBox(Box body, Vector2 sheet, bool looksLeft)
    {
        const float NeckFromLeft = 170 / 320f;
        const float NeckFromTop = 230 / 360f;
        var size = sheet * new Vector2(320 / SheetWidth, 360 / SheetHeight);
        var neck = shown.Neck / new Vector2(SheetWidth, SheetHeight);
        return new(
            body.X + (body.Width * (looksLeft ? 1 - neck.X : neck.X)) - (size.X * (looksLeft ? 1 - NeckFromLeft : NeckFromLeft)),
            body.Y + (body.Height * neck.Y) - (size.Y * NeckFromTop),
            size.X,
            size.Y);
    }

    private readonly record struct Pose(string Cloth, string Coat, string Ink, Vector2 Neck);
}
