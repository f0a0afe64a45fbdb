using Mistvale.Engine;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero's figure on the map. It jumps from stop to stop; the walk itself is a rule.</summary>
public sealed class TravellerToken : Node
{
    private const float HopSeconds = .6f;
    private const float HopHeight = 34;

    /// <summary>How much of the night reaches somebody who carries a lamp.</summary>
    private const float NearLamp = .55f;

    private readonly WorldMapLayout map;
    private readonly Figure hero;
    private MapNode? from;
    private MapNode? to;
    private float hopped;
    private bool looksLeft;

    public TravellerToken(WorldMapLayout map)
    {
        this.map = map;
        hero = new Figure(map.Hub.Life.Hero);
        Size = new(84, 92);
    }

    public void StandAt(MapNode node)
    {
        from = node;
        to = null;
        Position = PlaceOf(node.Point.X, node.Point.Y);
    }

    protected override void OnStep()
    {
        var traveller = map.World.Traveller;
        if (to is null)
        {
            if (traveller.NextHop is not { } next || map.Hub.IsTalking || Stage.Panels.Top is not null)
                return;

            from = traveller.Node;
            to = next;
            hopped = 0;
            looksLeft = to.Point.X < from.Point.X;
            PlaySound("step");
            map.LookAt(to.Point);
            map.ShowButtons();
        }

        hopped += Stage.StepSeconds / HopSeconds;
        if (hopped >= 1)
        {
            to = null;
            traveller.Hop();
            StandAt(traveller.Node);
            map.ShowButtons();
            return;
        }

        var share = hopped;
        var x = from!.Point.X + ((to.Point.X - from.Point.X) * share);
        var y = from.Point.Y + ((to.Point.Y - from.Point.Y) * share);
        Position = PlaceOf(x, y - (HopHeight * 4 * share * (1 - share)));
    }

    protected override void Draw(Painter painter)
    {
        var light = map.Hub.Daylight.Now;
        Lighting = light.OnMap.Weakened(NearLamp);
        if (light.Lamps > .01f)
            Lamplight.Draw(painter, new(42, 56), 2.2f, light.Lamps);

        painter.Picture("map/ring", new(6, 70, 72, 26), Palette.OwnSide);
        hero.Draw(painter, new(0, 0, 84, 92), Palette.OwnSide, looksLeft);
    }

    private Vector2 PlaceOf(float x, float y) => new(x - (Size.X / 2), y - Size.Y + 12);
}
