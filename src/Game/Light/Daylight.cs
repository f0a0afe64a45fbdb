namespace Mistvale.Screens;

/// <summary>The light of one moment. Every share runs from 0 to 1.</summary>
/// <param name="Warmth">How much of dawn or dusk is in it.</param>
/// <param name="Night">How dark it is.</param>
/// <param name="Lamps">How brightly the lamps burn.</param>
/// <param name="Mist">How much of the roads the mist has taken.</param>
/// <param name="Blackout">Every lamp has gone out but one.</param>
/// <param name="Fog">How much of the whole valley the mist has taken.</param>
public readonly record struct Daylight(float Warmth, float Night, float Lamps, float Mist, float Blackout = 0, float Fog = 0)
{
    private static readonly Light LowSun = new(Palette.Hex(0xEDAE84), Palette.Hex(0xC9B4BC));
    private static readonly Light NightOnMap = new(Palette.Hex(0x3A4A70), Palette.Hex(0x5A678C));
    private static readonly Light NightInPlaces = new(Palette.Hex(0x2E3D5E), Palette.Hex(0x5B6684));
    private static readonly Light Darkest = new(Palette.Hex(0x1A2338), Palette.Hex(0x333C55));

    /// <summary>On the first night in a new hall every lamp goes out but the hero's.</summary>
    public static readonly Daylight Blackest = new(0, 1, 1, 0, Blackout: 1);

    /// <summary>The twelve hours of a day, from the first one after midnight.</summary>
    private static readonly Daylight[] Day =
    [
        new(0, 1, 1, .9f),
        new(0, 1, 1, 1),
        new(.7f, .45f, .7f, 1),
        new(.8f, 0, .2f, .6f),
        new(.2f, 0, 0, .2f),
        new(0, 0, 0, 0),
        new(0, 0, 0, 0),
        new(0, 0, 0, 0),
        new(.2f, 0, 0, 0),
        new(.9f, 0, .7f, .25f),
        new(.8f, .45f, 1, .6f),
        new(0, 1, 1, .8f),
    ];

    public Light OnMap => With(NightOnMap);

    /// <summary>Mist keeps some of the light that the land has lost.</summary>
    public Light OnMist => OnMap.Weakened(.62f);

    public Light InPlaces => Blend(With(NightInPlaces), Darkest, Blackout);

    /// <summary>Names and other paper that lies in the open are a little dimmer at night.</summary>
    public Color OnPaper => Color.Lerp(Color.White, Palette.Hex(0xC4C4CC), Night);

    /// <summary>What lies over the scene while somebody speaks: a breath of paper by day, of dark once the lamps burn.</summary>
    public Color Veil => Color.Lerp(Palette.MapPaper * .45f, Palette.Hex(0x141A28) * .3f, Lamps);

    public static Daylight At(int hour) => Day[hour];

    public static Daylight Between(Daylight from, Daylight to, float share) => new(
        float.Lerp(from.Warmth, to.Warmth, share),
        float.Lerp(from.Night, to.Night, share),
        float.Lerp(from.Lamps, to.Lamps, share),
        float.Lerp(from.Mist, to.Mist, share),
        float.Lerp(from.Blackout, to.Blackout, share),
        float.Lerp(from.Fog, to.Fog, share));

    private static Light Blend(Light from, Light to, float share) => new(Color.Lerp(from.Above, to.Above, share), Color.Lerp(from.Below, to.Below, share));

    private Light With(Light night) => Blend(LowSun.Weakened(Warmth), night, Night);
}
