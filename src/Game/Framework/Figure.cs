using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>Somebody drawn in full: cloth in any colour, the ink over it, then the person's own head. Beasts and things are one picture.</summary>
public sealed class Figure
{
    private const string Ease = "ease";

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
        [Ease] = new(310, 254),
    };

    private readonly Unit unit;
    private readonly string head;
    private ActionKind style;
    private bool isAtEase;
    private Vector2 neck;
    private string cloth = "";
    private string ink = "";

    public Figure(Unit unit, ActionKind style = ActionKind.Plain)
    {
        this.unit = unit;
        this.style = style;
        head = "figures/heads/" + unit.Portrait;
        TakeStance();
    }

    /// <summary>What it fights with, and so how it stands.</summary>
    public ActionKind Style
    {
        get => style;
        set
        {
            if (style == value)
                return;

            style = value;
            TakeStance();
        }
    }

    /// <summary>Nobody fights: the weapon is put away, and the hands are in the sleeves.</summary>
    public bool IsAtEase
    {
        get => isAtEase;
        set
        {
            if (isAtEase == value)
                return;

            isAtEase = value;
            TakeStance();
        }
    }

    private bool IsPerson => unit.Kind == UnitKind.Person;

    /// <summary>The weapon's word for a style, as pictures and sounds are named.</summary>
    public static string WordOf(ActionKind style) => style.WordId()["style.".Length..];

    public void Draw(Painter painter, Box box, Color robe, bool looksLeft)
    {
        var part = looksLeft ? new Vector4(1, 0, 0, 1) : new Vector4(0, 0, 1, 1);
        if (IsPerson)
            painter.Picture(cloth, box, part, robe);

        painter.Picture(ink, box, part);
        if (IsPerson)
            painter.Picture(head, HeadBox(box, looksLeft), part);
    }

    private void TakeStance()
    {
        if (!IsPerson)
        {
            ink = "figures/" + (unit.FigurePicture ?? unit.Portrait);
            return;
        }

        var word = isAtEase ? Ease : WordOf(style);
        var body = $"figures/{word}-{(unit.Gender == Gender.Woman ? "woman" : "man")}";
        (cloth, ink, neck) = (body + "-cloth", body + "-ink", Necks[word]);
    }

    /// <summary>A head has a picture of its own, half as wide as the body's, with its neck at a fixed spot.</summary>
    private Box HeadBox(Box body, bool looksLeft)
    {
        const float NeckFromLeft = 170 / 640f;
        const float NeckFromTop = 230 / 704f;
        const float Wide = 320 / 640f;
        const float High = 360 / 704f;
        var left = (neck.X / 640) - NeckFromLeft;
        return new(
            body.X + (body.Width * (looksLeft ? 1 - left - Wide : left)),
            body.Y + (body.Height * ((neck.Y / 704) - NeckFromTop)),
            body.Width * Wide,
            body.Height * High);
    }
}
