using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A stop of the ring road: its houses, small. Pointing at it tells its name, what is sold there and what the way takes.</summary>
public sealed class StopMark : Pressable
{
    private const float Wide = 74;
    private const float High = 62;
    private const float Foot = 52;
    private const float Share = .58f;

    /// <summary>How much one sees of a hall that doesn't open yet.</summary>
    private const float BehindMist = .45f;

    private readonly PartyScreen screen;
    private readonly RouteStop stop;
    private readonly bool isSeat;

    public StopMark(PartyScreen screen, RouteStop stop)
    {
        this.screen = screen;
        this.stop = stop;
        isSeat = FactionRegistry.IsMainFaction(stop.Id);
        Name = stop.Id;
        Size = new(Wide, High);
        Position = new(stop.Point.X - (Wide / 2), stop.Point.Y - Foot + 8);
        CanFocus = false;
        Clicked = () => screen.Game.AskToTravel(stop);
    }

    public override string Says => stop.Name;

    protected override HoverTip? TipNow
    {
        get
        {
            var cost = screen.Game.TravelCost(stop);
            var way = stop == screen.Game.Stop ? PartyScreenTexts.Here : cost == 0 ? PartyScreenTexts.NextStop : string.Format(PartyScreenTexts.WayTakes, cost);
            var shops = string.Join(", ", stop.Shops.Select(shop => shop.Name));
            var strength = stop.Hall is { } hall ? string.Format(PartyScreenTexts.Strength, hall.Tier) : "";
            var door = IsBeaten ? PartyScreenTexts.Beaten : IsShut ? string.Format(PartyScreenTexts.OpensAt, stop.Hall!.Merit, screen.Game.Team.Merit) : "";
            return new(stop.Name, string.Join('\n', new[] { StopWords.KindOf(stop), strength, shops, door, way }.Where(line => line != "")));
        }
    }

    private bool IsShut => stop.Hall?.Merit > screen.Game.Team.Merit;

    private bool IsBeaten => screen.Game.Progress.ClearedGroups.Contains(stop.Id);

    protected override void Draw(Painter painter)
    {
        var houses = isSeat ? "map/seat" : "map/" + stop.Id;
        var size = Stage.Services.Pictures.SizeOf(houses) * (IsHovered ? Share * 1.08f : Share);
        var box = new Box(new((Wide - size.X) / 2, Foot - size.Y + 6), size);
        var light = Color.White * (IsShut ? BehindMist : 1);
        painter.Picture(houses, box, light);
        if (isSeat)
            painter.Picture(MapPictures.Roofs, box, FactionColours.Of(stop.Id) * (IsShut ? BehindMist : 1));
        if (IsBeaten)
            painter.Picture("icons/sign.tick", new(Wide - 24, Foot - 14, 24, 24), Palette.Red);
    }
}
