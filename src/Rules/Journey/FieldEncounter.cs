/*
 * Fills a field stop with days that suit its ground. DaysIn gives one list of special events per
 * day, and the constructor joins each list with the same everyday events before handing it to
 * AddDay. The events are static and shared by all field stops, while the options around them are
 * made anew and carry the head count.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Farmland and footpaths: people in trouble, people who are trouble, and things in the grass.</summary>
internal sealed class FieldEncounter : RoadsideEncounter
{
    private const int ChanceOfRain = 3;

    private static readonly Foes Archers = new(RoadTexts.ArchersLabel, RoadTexts.ArchersOpening, "unit.ditch-archer");
    private static readonly Foes Knights = new(RoadTexts.KnightsLabel, RoadTexts.KnightsOpening, "unit.ditch-knight");
    private static readonly Foes Drummers = new(RoadTexts.DrummersLabel, RoadTexts.DrummersOpening, "unit.ditch-drummer");
    /// <summary>
    /// Asks 100 a head, so a count of two costs 200. No speaker for a lone toll is given, so a
    /// fight is against the duke even at a count of one.
    /// </summary>
    private static readonly Toll MudToll = new(RoadTexts.MudTollLabel, RoadTexts.MudTollOpening, RoadTexts.MudTollThanks, 100, "unit.king-of-this-ditch", "unit.ditch-duke");
    private static readonly Barter Barter = new();

    /// <summary>
    /// These come up on all grounds and go in without a count of their own. Since one object serves
    /// many days, an event here mustn't keep anything from one run to the next.
    /// </summary>
    private static readonly RoadEvent[] Everyday =
    [
        new RiskyForage(RoadTexts.MushroomsLabel, RoadTexts.MushroomsOpening, RoadTexts.MushroomsMishap, 30, "item.root-tea", 1),
        new Gather(),
        new TwoWays(RoadTexts.HonestyLabel, RoadTexts.HonestyOpening,
            new(RoadTexts.HonestyLeave, RoadTexts.HonestyLeft),
            new(RoadTexts.HonestyTake, RoadTexts.HonestyTaken, Provisions: 6, Morale: -4)),
        new TwoWays(RoadTexts.CartLabel, RoadTexts.CartOpening,
            new(RoadTexts.CartLift, RoadTexts.CartLifted, Provisions: 3, Morale: 2),
            new(RoadTexts.CartTurnips, RoadTexts.CartTurnipsTaken, Provisions: 8, Morale: -5)),
        new TwoWays(RoadTexts.LadderLabel, RoadTexts.LadderOpening,
            new(RoadTexts.LadderBetween, RoadTexts.LadderBetweenDone, Coppers: -20, Morale: 8, Hurt: 0.2f),
            new(RoadTexts.LadderCoats, RoadTexts.LadderCoatsDone, Coppers: 30, Morale: 3)),
        new Ordeal(),
        Windfall,
        new Search(),
    ];

    public FieldEncounter(PartyJourney game, RouteStop stop)
        : base(game, stop)
    {
        // One day is added per list, so the length of what DaysIn returns decides how many days
        // the stop has.
        foreach (var special in DaysIn(stop.Ground))
            AddDay(ChanceOfRain, special.Concat(Everyday.Select(something => new RoadOption(something))));
    }

    public override int Tier => Stop.Ground == RouteGround.Open ? 1 : 2;

    /// <summary>
    /// Each ground answers with three lists. Ice repeats the same one, because a single list would
    /// leave it with a single day. A number given with an event is its head count: on the marsh's
    /// third day the toll stands at 2 and asks 200 coppers, and drummers and archers come in
    /// threes. Grounds not named here share the last case.
    /// </summary>
    private static IEnumerable<RoadOption>[] DaysIn(RouteGround ground) => ground switch
    {
        RouteGround.Ice => [Times(4, Archers, 2), Times(4, Archers, 2), Times(4, Archers, 2)],
        RouteGround.Wood => [Times(2, Barter), [.. Times(2, Knights, 2), .. Times(2, MudToll)], [.. Times(1, Knights, 2), .. Times(2, MudToll)]],
        RouteGround.Marsh => [Times(2, Barter), [.. Times(2, Knights, 2), .. Times(2, MudToll)], [new(Drummers, 3), new(MudToll, 2), new(Archers, 3)]],
        RouteGround.Mountain =>
        [
            Times(2, Barter),
            [new(Drummers, 2), new(MudToll, 2), .. Times(2, Knights, 2), .. Times(2, MudToll)],
            [new(Knights, 2), .. Times(2, MudToll), new(Drummers, 3)],
        ],
        _ => [Times(2, Barter), [.. Times(2, Archers), .. Times(2, Knights)], [new(Archers), .. Times(2, Knights, 2)]],
    };
}
