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

    private readonly PartyScreen screen;
    private readonly RouteStop stop;
    private readonly StopHouses houses;

    public StopMark(PartyScreen screen, RouteStop stop)
    {
        this.screen = screen;
        this.stop = stop;
        Name = stop.Id;
        Size = new(Wide, High);
        Position = new(stop.Point.X - (Wide / 2), stop.Point.Y - Foot + 8);
        CanFocus = false;
        Clicked = () =>
        {
            // By the time that the party has said yes, one can see where it goes.
            Stage.Services.Pictures.Prepare(ArenaGround.PictureOf(screen.Game.LandAt(stop)));
            screen.Game.AskToTravel(stop);
        };
        houses = Add(new StopHouses(screen.Game, stop, Share) { Position = new(Wide / 2, Foot + 6) });
    }

    public override string Says => stop.Name;

    protected override void OnFrame(float seconds) => houses.Lamps = Daylight.At(screen.Hour).Lamps;

    protected override HoverTip? TipNow
    {
        get
        {
            var cost = screen.Game.TravelCost(stop);
            var way = stop == screen.Game.Stop ? PartyScreenTexts.Here : cost == 0 ? PartyScreenTexts.NextStop : string.Format(PartyScreenTexts.WayTakes, cost);
            var shops = string.Join(", ", stop.Shops.Select(shop => shop.Name));
            var strength = stop.Hall is { } hall ? string.Format(PartyScreenTexts.Strength, hall.Tier) : "";
            var door = houses.IsBeaten ? PartyScreenTexts.Beaten : houses.IsShut ? string.Format(PartyScreenTexts.OpensAt, stop.Hall!.Merit) : "";
            return new(stop.Name, string.Join('\n', new[] { StopWords.KindOf(stop), strength, shops, door, way }.Where(line => line != "")));
        }
    }
}
