using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>Draws somebody in full: cloth in the colour of the side, then the ink, then the person's own head.</summary>
public static class Figures
{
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
    };

    public static void Draw(Painter painter, Unit unit, Box box, Color side, bool looksLeft, ActionKind? style = null)
    {
        var part = looksLeft ? new Vector4(1, 0, 0, 1) : new Vector4(0, 0, 1, 1);
        if (unit.Kind != UnitKind.Person)
        {
            painter.Picture($"figures/{unit.FigurePicture ?? unit.Portrait}", box, part);
            return;
        }

        var word = WordOf(style ?? ActionKind.Plain);
        var body = $"figures/{word}-{(unit.Gender == Gender.Woman ? "woman" : "man")}";
        painter.Picture(body + "-cloth", box, part, side);
        painter.Picture(body + "-ink", box, part);
        painter.Picture("figures/heads/" + unit.Portrait, HeadBox(box, Necks[word], looksLeft), part);
    }

    /// <summary>A head has a picture of its own, half as wide as the body's, with its neck at a fixed spot.</summary>
    private static Box HeadBox(Box body, Vector2 neck, bool looksLeft)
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

    /// <summary>The weapon's word for a style, as pictures and sounds are named.</summary>
    public static string WordOf(ActionKind style) => style switch
    {
        ActionKind.Leech => "sabre",
        ActionKind.Splash => "maul",
        ActionKind.Drain => "chain",
        ActionKind.Siphon => "fan",
        ActionKind.Pierce => "lance",
        ActionKind.Missile => "bow",
        ActionKind.Throw => "dart",
        _ => "palm",
    };
}
