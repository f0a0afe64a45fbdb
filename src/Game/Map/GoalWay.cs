using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Where the story goes on: red steps along the roads, from the hero to the nearest place where its next step can be taken, and to a shut gate only when no other is left.</summary>
public sealed class GoalWay : Node
{
    private const float Stride = 24;
    private const float StepWidth = 20;

    private readonly MainHub hub;
    private readonly List<Vector2> steps = [];
    private MapNode? from;
    private GameEvent? task;

    public GoalWay(MainHub hub)
    {
        this.hub = hub;
        Fill = Fill.Both;
        Lighting = Light.Plain;
    }

    /// <summary>The next step of the story can be taken there.</summary>
    public static bool LeadsTo(MainHub hub, WorldMapPlace place) =>
        hub.Life.Events.StoryEvent is { } step && hub.Life.Events.PlacesOf(step).Contains(place.Id);

    /// <summary>A step that can be taken at several places leads on when one of them is done.</summary>
    public void Refresh() => from = null;

    protected override void OnFrame(float seconds)
    {
        var (node, step) = (hub.Life.Map.Traveller.Node, hub.Life.Events.StoryEvent);
        if (node == from && step == task)
            return;

        (from, task) = (node, step);
        steps.Clear();
        var ways = (step is null ? [] : hub.Life.Events.PlacesOf(step))
            .Select(hub.Life.Map.FindPlace).OfType<WorldMapPlace>()
            .Select(place => (place.IsShut, Roads: hub.Life.Map.Traveller.WayTo(place).ToList()));
        if (ways.OrderBy(way => way.IsShut).ThenBy(way => way.Roads.Count).FirstOrDefault().Roads is { } way)
            Walk(way);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var step in steps)
            painter.Picture("map/ring", new(step.X - (StepWidth / 2), step.Y - 4, StepWidth, 8), Palette.Red);
    }

    private void Walk(List<Road> way)
    {
        var here = hub.Life.Map.Traveller.LastPlace.Row.Id;
        foreach (var road in way)
        {
            var line = road.Line.Select(point => new Vector2(point.X, point.Y));
            Follow([.. road.From == here ? line : line.Reverse()]);
            here = road.EndBeyond(here);
        }
    }

    /// <summary>The houses at both ends are spared.</summary>
    private void Follow(Vector2[] line)
    {
        var left = Stride * 2;
        for (var i = 1; i < line.Length; i++)
        {
            var part = line[i] - line[i - 1];
            var length = part.Length();
            for (; left < length; left += Stride)
            {
                var step = line[i - 1] + (part * (left / length));
                if (Vector2.Distance(step, line[^1]) > Stride * 2)
                    steps.Add(step);
            }

            left -= length;
        }
    }
}
