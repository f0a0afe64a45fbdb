/*
 * Names the pictures of panels and controls and, for those that stretch, fixes their margins, cuts
 * and substitute colours. Part builds each KitPart, and a painter draws it through Painter.Part;
 * the string constants are bare picture ids without cuts. Painter.Sheet joins both kinds, laying
 * Tile over one of the two panels.
 */
namespace Mistvale.Engine;

/// <summary>The pictures of which panels and controls are made.</summary>
public static class Kit
{
    /// <summary>
    /// Ids are paths below the picture folder without an ending; PictureStore tries .png first,
    /// then .jpg.
    /// </summary>
    public const string Tile = "kit/tile";
    public const string Seal = "kit/seal";
    public const string BarFill = "kit/bar-fill";
    public const string SliderKnob = "kit/slider-knob";
    public const string ToggleOff = "kit/toggle-off";
    public const string ToggleOn = "kit/toggle-on";

    /// <summary>
    /// Both panels share margin and cut, so a framed sheet takes the same room as a plain one.
    /// </summary>
    public static readonly KitPart Panel = Part("panel", 20, 60, Palette.Sheet);
    public static readonly KitPart PlainPanel = Part("panel-plain", 20, 60, Palette.Sheet);

    /// <summary>
    /// The four states share their numbers, so a button keeps its outline when its state changes.
    /// Change them together.
    /// </summary>
    public static readonly KitPart Button = Part("button-normal", 8, new(24, 22));
    public static readonly KitPart ButtonHover = Part("button-hover", 8, new(24, 22));
    public static readonly KitPart ButtonPressed = Part("button-pressed", 8, new(24, 22));
    public static readonly KitPart ButtonDisabled = Part("button-disabled", 8, new(24, 22));
    public static readonly KitPart MainButton = Part("main-button-normal", 8, new(24, 22), Palette.Red);
    public static readonly KitPart MainButtonHover = Part("main-button-hover", 8, new(24, 22), Palette.Red);
    public static readonly KitPart MainButtonPressed = Part("main-button-pressed", 8, new(24, 22), Palette.Red);

    public static readonly KitPart ChosenTab = Part("tab-chosen", 6, new(30, 0, 40, 0), Palette.Ink);
    public static readonly KitPart Row = Part("row-normal", 6, 20);
    public static readonly KitPart RowHover = Part("row-hover", 6, 20);
    public static readonly KitPart RowChosen = Part("row-chosen", 6, 20);
    /// <summary>
    /// A cut of zero holds nothing fixed in that direction, so the picture is stretched there over
    /// its full extent.
    /// </summary>
    public static readonly KitPart RowLine = Part("row-line", 0, new(20, 0));
    public static readonly KitPart Strip = Part("strip", new(12, 10), new(36, 30));
    public static readonly KitPart Plate = Part("plate", 4, new(14, 12));
    public static readonly KitPart Tip = Part("tip", new(16, 14), new(32, 30), Palette.TipGround);
    public static readonly KitPart TipLine = Part("tip-line", 0, new(20, 0));
    public static readonly KitPart TitleStroke = Part("title-stroke", 0, new(40, 0));
    public static readonly KitPart TextBox = Part("text-box", 6, 16);
    public static readonly KitPart BarFrame = Part("bar-frame", 2, new(6, 5));
    public static readonly KitPart SliderTrack = Part("slider-track", 0, new(12, 0));
    public static readonly KitPart SliderFill = Part("slider-fill", 0, new(12, 0));
    public static readonly KitPart ScrollTrack = Part("scroll-track", 0, new(0, 16));
    public static readonly KitPart ScrollThumb = Part("scroll-thumb", 2, new(0, 16), Palette.Ink);
    public static readonly KitPart Badge = Part("badge", 2, 11, Palette.Red);
    public static readonly KitPart PortraitGround = Part("portrait-ground", 6, 20);
    /// <summary>
    /// With a transparent substitute, a missing picture leaves visible what was drawn beneath it.
    /// </summary>
    public static readonly KitPart PortraitFrame = Part("portrait-frame", 6, 20, Color.Transparent);
    public static readonly KitPart PortraitOutline = Part("portrait-outline", 6, 20, Color.Transparent);
    public static readonly KitPart Focus = Part("focus", 6, 20, Color.Transparent);

    /// <summary>
    /// Part("row-normal", 6, 20) gives the id "kit/row-normal" and, with no colour named,
    /// Palette.Row. The default is null because a static readonly colour can't be a parameter's
    /// default value.
    /// </summary>
    private static KitPart Part(string file, Insets margin, Insets cut, Color? plain = null) =>
        new("kit/" + file, margin, cut) { Plain = plain ?? Palette.Row };
}
