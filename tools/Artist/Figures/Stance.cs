namespace Mistvale.Artist;

/// <summary>
/// How somebody stands who fights in one style, and how the blow itself looks. All face right; the rear arm is the one farther from the foe.
/// </summary>
internal sealed record Stance(string Style, Arm Rear, Arm Front, Spot Neck, Spot Hip, Leg RearLeg, Leg FrontLeg)
{
    public static readonly Stance[] All =
    [
        new("palm", new((274, 290), (232, 354), (284, 372)), new((352, 292), (412, 318), (478, 282)), (316, 270), (294, 438), new((224, 520), 166), new((386, 506), 430)),
        new("sabre", new((276, 296), (216, 232), (222, 148)), new((352, 304), (410, 336), (462, 320)), (318, 278), (292, 440), new((226, 528), 168), new((384, 516), 436)) { Weapon = [(432, 34)] },
        new("maul", new((272, 270), (238, 330), (292, 352)), new((350, 272), (398, 318), (396, 246)), (312, 248), (308, 426), new((270, 530), 242), new((356, 516), 384)) { Weapon = [(190, 478), (462, 128)] },
        new("chain", new((270, 288), (210, 254), (204, 178)), new((344, 288), (404, 318), (456, 282)), (308, 266), (298, 434), new((236, 522), 182), new((378, 510), 424)) { Weapon = [(206, 172), (236, 92), (330, 40), (452, 44), (548, 104), (590, 178)] },
        new("fan", new((266, 274), (212, 300), (178, 240)), new((340, 274), (398, 262), (452, 206)), (304, 252), (306, 428), new((276, 530), 252), new((346, 524), 374)),
        new("lance", new((264, 284), (222, 350), (250, 400)), new((342, 290), (396, 350), (428, 328)), (306, 266), (296, 438), new((230, 526), 174), new((376, 510), 424)) { Weapon = [(96, 500), (554, 262)] },
        new("bow", new((292, 290), (392, 290), (488, 276)), new((338, 290), (242, 300), (326, 276)), (304, 264), (292, 434), new((228, 522), 176), new((376, 510), 424)) { Weapon = [(328, 276)] },
        new("dart", new((268, 282), (214, 262), (196, 196)), new((342, 280), (402, 300), (462, 284)), (306, 258), (300, 430), new((244, 520), 198), new((372, 506), 414)),

        // The blow itself: the weight is on the front foot, and the weapon is where the foe was.
        new("palm", new((298, 306), (232, 330), (196, 392)), new((380, 304), (456, 302), (548, 282)), (350, 284), (306, 446), new((214, 548), 112), new((432, 524), 462)) { IsBlow = true },
        new("sabre", new((304, 306), (390, 292), (462, 348)), new((378, 314), (376, 392), (300, 398)), (352, 288), (304, 448), new((212, 550), 112), new((428, 526), 462)) { IsBlow = true, Weapon = [(606, 500)] },
        new("maul", new((292, 300), (292, 372), (358, 388)), new((370, 304), (436, 362), (428, 444)), (346, 280), (294, 440), new((222, 540), 150), new((394, 524), 410)) { IsBlow = true, Weapon = [(290, 330), (528, 560)] },
        new("chain", new((250, 300), (334, 272), (412, 290)), new((326, 302), (330, 380), (258, 396)), (298, 280), (252, 442), new((166, 546), 84), new((372, 522), 402)) { IsBlow = true, Weapon = [(416, 284), (448, 232), (506, 206), (556, 224), (586, 268)] },
        new("fan", new((290, 290), (352, 350), (432, 380)), new((364, 286), (434, 270), (502, 226)), (334, 264), (306, 434), new((246, 538), 190), new((392, 520), 424)) { IsBlow = true },
        new("lance", new((282, 302), (240, 366), (316, 376)), new((360, 304), (414, 366), (470, 342)), (334, 282), (290, 446), new((200, 548), 100), new((414, 524), 446)) { IsBlow = true, Weapon = [(120, 418), (548, 326)] },
        new("bow", new((292, 290), (392, 290), (488, 276)), new((338, 290), (254, 262), (184, 226)), (304, 264), (292, 434), new((228, 522), 176), new((376, 510), 424)) { IsBlow = true, Weapon = [(454, 274)] },
        new("dart", new((286, 298), (376, 262), (476, 284)), new((362, 300), (380, 380), (310, 396)), (336, 276), (298, 442), new((210, 546), 118), new((412, 522), 444)) { IsBlow = true },

        // Nobody fights: the hands are in the sleeves.
        new("ease", new((274, 276), (246, 344), (306, 380)), new((346, 278), (380, 346), (322, 386)), new(310, 254), new(308, 428), new((284, 530), 264), new((344, 528), 346)),

        // At a low table, with a bowl in one hand.
        new("sit", new((266, 408), (238, 480), (300, 528)), new((340, 410), (384, 480), (448, 456)), new(306, 388), new(300, 560), default, default),
    ];

    /// <summary>Not how one waits, but how one strikes.</summary>
    public bool IsBlow { get; init; }

    /// <summary>The ends of what is held, or its whole line: a blade's tip, a pole, a chain, the hand on the string.</summary>
    public Spot[] Weapon { get; init; } = [];

    public string Name => IsBlow ? Style + "-blow" : Style;

    /// <summary>Feet close together: the skirt hangs instead of flying back.</summary>
    public bool IsUpright => !IsBlow && Style is ("maul" or "fan" or "dart" or "ease" or "sit");

    /// <summary>On a cushion, with the feet under the skirt.</summary>
    public bool IsSeated => Style == "sit";
}

internal readonly record struct Arm(Spot Shoulder, Spot Elbow, Spot Hand);

internal readonly record struct Leg(Spot Knee, float Foot);
