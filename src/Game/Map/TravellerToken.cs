/*
 * Shows the hero on the map and turns the traveller's route into visible hops. Each step either
 * waits for the next hop, moves the figure along an arc, or lands. The traveller's own position
 * changes on landing and not before, and the figure is then set to the node he reports.
 */
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero's figure on the map. It jumps from stop to stop; the walk itself is a rule.</summary>
public sealed class TravellerToken : Node
{
    private const float HopHeight = 34;

    private static readonly Vector2 BesideHouses = new(-74, 8);

    /// <summary>How much of the night reaches somebody who carries a lamp.</summary>
    private const float NearLamp = .55f;

    private readonly WorldMapLayout map;
    private readonly Figure hero;
    private readonly Color robe;
    private MapNode? from;
    /// <summary>
    /// Null while he stands; otherwise the stop he is in the air towards.
    /// </summary>
    private MapNode? to;
    private float hopped;
    private bool looksLeft;

    public TravellerToken(WorldMapLayout map)
    {
        this.map = map;
        hero = new Figure(map.Hub.Life.Hero);
        robe = FactionColours.RobeOf(map.Hub.Life, map.Hub.Life.Hero);
        Size = new(84, 92);
    }

    /// <summary>
    /// Also breaks off a hop in progress, because clearing the target makes the next step start
    /// afresh.
    /// </summary>
    public void StandAt(MapNode node)
    {
        from = node;
        to = null;
        Position = PlaceOf(SpotAt(node));
    }

    protected override void OnStep()
    {
        var traveller = map.World.Traveller;
        if (to is null)
        {
            // Talk, a coming page or an open panel holds back the next hop, but one already begun
            // is finished.
            if (map.Hub.IsTalking || map.Hub.HasPageComing || Stage.Panels.Top is not null || traveller.NextHop is not { } next)
                return;

            from = traveller.Node;
            to = next;
            hopped = 0;
            looksLeft = to.Point.X < from.Point.X;
            PlaySound("step");
            map.LookAtStop(to);
            map.ShowButtons();
        }

        hopped += Stage.StepSeconds / Traveller.SecondsPerHop;
        if (hopped >= 1)
        {
            to = null;
            // The rule moves first, so that the new node and the buttons are read after the
            // arrival.
            traveller.Hop();
            StandAt(traveller.Node);
            map.ShowButtons();
            if (traveller.NextHop is null)
                PlaySound("arrive");

            return;
        }

        var share = hopped;
        var spot = Vector2.Lerp(SpotAt(from!), SpotAt(to), share);
        // The height is 0 at both ends and full in the middle: 34 at share .5, 25.5 at .25.
        Position = PlaceOf(spot - new Vector2(0, HopHeight * 4 * share * (1 - share)));
    }

    protected override void Draw(Painter painter)
    {
        var light = map.Hub.Daylight.Now;
        Lighting = light.OnMap.Weakened(NearLamp);
        if (light.Lamps > .01f)
            Lamplight.Draw(painter, new(42, 56), 2.2f, light.Lamps);

        painter.Picture("map/ring", new(6, 70, 72, 26), Palette.OwnSide);
        hero.Draw(painter, new(0, 0, 84, 92), robe, looksLeft);
    }

    /// <summary>At a place he stands before its left corner, where he hides nothing.</summary>
    private static Vector2 SpotAt(MapNode node) =>
        new Vector2(node.Point.X, node.Point.Y) + (node is WorldMapPlace ? BesideHouses : Vector2.Zero);

    /// <summary>
    /// His feet are 12 above the lower edge of the figure, centred; the mist on the roads counts on
    /// the same 12.
    /// </summary>
    private Vector2 PlaceOf(Vector2 spot) => new(spot.X - (Size.X / 2), spot.Y - Size.Y + 12);
}
