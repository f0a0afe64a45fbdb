/*
 * The ground of the stop picks a table of three days, and the constructor makes a stage of each
 * through AddDay, which may add rain and adds the bench. Repeated entries make a thing likelier,
 * while an entry's count tells how many there are of it. As the days go on, the beasts tend to
 * come in greater numbers.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Country that belongs to nobody who could be asked.</summary>
internal sealed class WildsEncounter : RoadsideEncounter
{
    private const int ChanceOfRain = 3;
    private const string Trader = "unit.tam-bargain";

    private static readonly Forage Berries = new(RoadTexts.BerriesLabel, RoadTexts.BerriesOpening, 44, "item.barleydown-apples", 3, null, "item.hushwood-resin", "item.hushwood-kindling", "item.fogfen-eelskin");
    private static readonly Forage Herbs = new(RoadTexts.HerbsLabel, RoadTexts.HerbsOpening, 49, "item.nettle-tea", 2, null, "item.bark-tea", "item.burrs", "item.burrs");
    /// <summary>
    /// Honey, the toss and the cart are on each day of the other grounds, but not on the ice.
    /// </summary>
    private static readonly RiskyForage Honey = new(RoadTexts.HoneyLabel, RoadTexts.HoneyOpening, RoadTexts.HoneyMishap, 49, "item.duckford-honey", 2);
    private static readonly CoinToss Toss = new();
    private static readonly Counter Cart = new(RoadTexts.CartCounterLabel, Trader, RoadTexts.CartCounterOpening, OfferKind.Roadside);

    /// <summary>
    /// The beasts hold no number of their own; it comes from the option, so one object serves for a
    /// single wolf and for three.
    /// </summary>
    private static readonly Foes Wolves = new(RoadTexts.WolvesLabel, RoadTexts.WolvesOpening, "unit.grey-wolf");
    private static readonly Foes Foxes = new(RoadTexts.FoxesLabel, RoadTexts.FoxesOpening, "unit.mist-fox");
    private static readonly Foes Boars = new(RoadTexts.BoarsLabel, RoadTexts.BoarsOpening, "unit.bristle-boar");
    private static readonly Foes Toads = new(RoadTexts.ToadsLabel, RoadTexts.ToadsOpening, "unit.mud-toad");
    private static readonly Foes Lamps = new(RoadTexts.LampsLabel, RoadTexts.LampsOpening, "unit.stray-lamp");
    private static readonly Foes Vipers = new(RoadTexts.VipersLabel, RoadTexts.VipersOpening, "unit.thorn-viper");

    public WildsEncounter(PartyJourney game, RouteStop stop)
        : base(game, stop)
    {
        // The windfall is added here for all grounds, which is why the tables below leave it out.
        foreach (var day in DaysIn(stop.Ground))
            AddDay(ChanceOfRain, day.Append(new RoadOption(Windfall)));
    }

    /// <summary>
    /// Ice, wood and marsh are 2.
    /// </summary>
    public override int Tier => Stop.Ground == RouteGround.Open ? 1 : 2;

    /// <summary>
    /// Marsh and open ground share the last arm and differ only on the third day, through LastFoes.
    /// Times(3, Wolves, 2) is three entries of two wolves each, and writing an entry out twice, as
    /// with the foxes, weighs the same as Times(2, ...). The first day on the ice has seven entries
    /// here; windfall and bench make nine, three of them berries, and rain would be a tenth.
    /// </summary>
    private static IEnumerable<RoadOption>[] DaysIn(RouteGround ground) => ground switch
    {
        RouteGround.Ice =>
        [
            [.. Times(3, Berries), new(Herbs), .. Times(2, Foxes), new(Wolves, 2)],
            [.. Times(3, Berries), new(Herbs), .. Times(3, Wolves, 2)],
            [.. Times(3, Berries), new(Herbs), .. Times(3, Wolves, 3)],
        ],
        RouteGround.Wood =>
        [
            [new(Berries), .. Times(2, Honey), new(Herbs), new(Foxes), new(Boars), new(Toads, 2), new(Toss), new(Cart)],
            [new(Berries), .. Times(2, Honey), new(Herbs), .. Times(2, Boars, 2), new(Lamps, 2), new(Toss), new(Cart)],
            [.. Times(2, Boars, 2), new(Lamps, 2), new(Berries), new(Herbs), .. Times(2, Honey), new(Toss), new(Cart)],
        ],
        _ =>
        [
            [.. Times(3, Berries), .. Times(2, Herbs), new(Honey), new(Toads), new(Foxes), new(Vipers), new(Foxes), new(Toss), new(Cart)],
            [.. Times(3, Berries), new(Herbs), new(Honey), new(Vipers, 2), .. Times(2, Toads, 2), new(Vipers, 2), new(Toss), new(Cart)],
            [.. LastFoes(ground), new(Berries), new(Honey), new(Herbs), new(Toss), new(Cart)],
        ],
    };

    /// <summary>What comes out at last: of the marsh whatever lives in it, and elsewhere what has strayed from it.</summary>
    private static IEnumerable<RoadOption> LastFoes(RouteGround ground) => ground == RouteGround.Marsh
        ? [new(Lamps, 3), new(Toads, 3), new(Vipers, 2)]
        : [new(Foxes, 3), .. Times(2, Toads, 2)];
}
