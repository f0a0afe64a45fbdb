using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>Draws somebody in full: cloth in the colour of the side, then the ink.</summary>
public static class Figures
{
    public static void Draw(Painter painter, Unit unit, Box box, Color side, bool looksLeft, ActionKind? style = null)
    {
        var part = looksLeft ? new Vector4(1, 0, 0, 1) : new Vector4(0, 0, 1, 1);
        if (unit.Kind != UnitKind.Person)
        {
            painter.Picture($"figures/{unit.FigurePicture ?? unit.Portrait}", box, part);
            return;
        }

        var picture = $"figures/{WordOf(style ?? ActionKind.Plain)}-{unit.FigurePicture ?? "plain"}";
        painter.Picture(picture + "-cloth", box, part, side);
        painter.Picture(picture + "-ink", box, part);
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
