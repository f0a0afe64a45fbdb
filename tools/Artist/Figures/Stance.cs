namespace Mistvale.Artist;

/// <summary>How somebody stands who fights in one style. All face right; the rear arm is the one farther from the foe.</summary>
internal sealed record Stance(string Style, Arm Rear, Arm Front, Spot Neck, Spot Hip, Leg RearLeg, Leg FrontLeg)
{
    public static readonly Stance[] All =
    [
        new("palm", new((274, 290), (232, 354), (284, 372)), new((352, 292), (412, 318), (478, 282)), (316, 270), (294, 438), new((224, 520), 166), new((386, 506), 430)),
        new("sabre", new((276, 296), (216, 232), (222, 148)), new((352, 304), (410, 336), (462, 320)), (318, 278), (292, 440), new((226, 528), 168), new((384, 516), 436)),
        new("maul", new((272, 270), (238, 330), (292, 352)), new((350, 272), (398, 318), (396, 246)), (312, 248), (308, 426), new((270, 530), 242), new((356, 516), 384)),
        new("chain", new((270, 288), (210, 254), (204, 178)), new((344, 288), (404, 318), (456, 282)), (308, 266), (298, 434), new((236, 522), 182), new((378, 510), 424)),
        new("fan", new((266, 274), (212, 300), (178, 240)), new((340, 274), (398, 262), (452, 206)), (304, 252), (306, 428), new((276, 530), 252), new((346, 524), 374)),
        new("lance", new((264, 284), (222, 350), (250, 400)), new((342, 290), (396, 350), (428, 328)), (306, 266), (296, 438), new((230, 526), 174), new((376, 510), 424)),
        new("bow", new((292, 290), (392, 290), (488, 276)), new((338, 290), (242, 300), (326, 276)), (304, 264), (292, 434), new((228, 522), 176), new((376, 510), 424)),
        new("dart", new((268, 282), (214, 262), (196, 196)), new((342, 280), (402, 300), (462, 284)), (306, 258), (300, 430), new((244, 520), 198), new((372, 506), 414)),

        // Nobody fights: the hands are in the sleeves.
        new("ease", new((274, 276), (246, 344), (306, 380)), new((346, 278), (380, 346), (322, 386)), new(310, 254), new(308, 428), new((284, 530), 264), new((344, 528), 346)),
    ];

    /// <summary>Feet close together: the skirt hangs instead of flying back.</summary>
    public bool IsUpright => Style is "maul" or "fan" or "dart" or "ease";
}

internal readonly record struct Arm(Spot Shoulder, Spot Elbow, Spot Hand);

internal readonly record struct Leg(Spot Knee, float Foot);
