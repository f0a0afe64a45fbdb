using Mistvale.Journey;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The houses of a stop, on their foot: pale as long as its hall doesn't open, ticked once it is beaten.</summary>
public sealed class StopHouses(PartyJourney game, RouteStop stop, float scale) : Node
{
    private const float BehindMist = .45f;
    private const float Pointed = 1.08f;

    public bool IsShut => stop.Hall?.Merit > game.Team.Merit;

    /// <summary>How brightly they are lit. Nobody leaves a light on behind a shut door.</summary>
    public float Lamps { get; set; }

    public bool IsBeaten => game.IsBeaten(stop);

    protected override void Draw(Painter painter)
    {
        var isSeat = FactionRegistry.IsMainFaction(stop.Id);
        var houses = isSeat ? "map/seat" : "map/" + stop.Id;
        var size = Stage.Services.Pictures.SizeOf(houses) * (Parent is Pressable { IsHovered: true } ? scale * Pointed : scale);
        var box = new Box(size * new Vector2(-.5f, -1), size);
        var light = IsShut && !IsBeaten ? BehindMist : 1;
        painter.Picture(houses, box, Color.White * light);
        if (isSeat)
            painter.Picture(MapPictures.Roofs, box, FactionColours.Of(stop.Id) * light);
        if (Lamps > .01f && (IsBeaten || !IsShut))
            painter.Shine(houses + MapPictures.Lamps, box, Color.White * Lamps);
        if (IsBeaten)
            painter.Picture("icons/sign.tick", new(23 * scale, -34 * scale, 41 * scale, 41 * scale), Palette.Red);
    }
}
