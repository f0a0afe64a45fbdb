namespace Mistvale.World;

/// <summary>The hero's walk over the map: from place to road point to place, a tick a hop.</summary>
public sealed class Traveller(Realm realm)
{
    /// <summary>Seconds that the player sees him on the way from one stop to the next; in the valley it is an hour.</summary>
    public const float SecondsPerHop = .6f;

    private readonly RouteFinder routes = new(realm.Catalogues.Places);

    /// <summary>Where the hero stands.</summary>
    public MapNode Node => realm.Map.FindRoadPoint(Walk.RoadPoint) ?? (MapNode)LastPlace;

    /// <summary>Where the walk leads; none when he stands.</summary>
    public WorldMapPlace? Target
    {
        get => realm.Map.FindPlace(Walk.Target);
        private set => Walk.Target = value?.Id;
    }

    /// <summary>The next stop of the walk; none when it has ended or is held.</summary>
    public MapNode? NextHop
    {
        get => realm.Map.FindRoadPoint(Walk.NextHop) ?? (MapNode?)realm.Map.FindPlace(Walk.NextHop);
        private set => Walk.NextHop = value?.Id;
    }

    public bool IsWalking => Target is not null;

    /// <summary>Until the target.</summary>
    public int HopsLeft => Target is null ? 0 : HopsTo(Target);

    /// <summary>Where he has set out from, or stands. Whoever has not been anywhere yet begins in Duckford.</summary>
    public WorldMapPlace LastPlace => realm.Map.CurrentPlace ?? realm.Map.FindPlace(PlaceIds.Duckford)!;

    private WalkState Walk => realm.Progress.Map.Walk;

    /// <summary>From here to there. Each road has two: to its middle, and on.</summary>
    public int HopsTo(WorldMapPlace goal)
    {
        var hops = 2 * WayTo(goal).Count();
        return Node is RoadPoint ? hops - 1 : hops;
    }

    /// <summary>The roads from here to there; whoever is on one, or steps on it, walks it to its end first.</summary>
    public IEnumerable<Road> WayTo(WorldMapPlace goal)
    {
        var here = LastPlace.Row.Id;
        if ((Node as RoadPoint ?? NextHop as RoadPoint) is { } point)
        {
            yield return point.Road;
            here = point.Road.EndBeyond(here);
        }

        while (here != goal.Row.Id && routes.NextRoad(here, goal.Row.Id) is { } road)
        {
            yield return road;
            here = road.EndBeyond(here);
        }
    }

    /// <summary>
    /// Sets out. Whoever is on a road, or steps on it, goes on towards his old target; on the way to a place he may
    /// think again.
    /// </summary>
    public void WalkTo(WorldMapPlace target)
    {
        if (IsWalking && (NextHop ?? Node) is RoadPoint)
        {
            GoOn();
            return;
        }

        if (NextHop is null && Node == target)
            return;

        Target = target;
        if (NextHop is null)
            GoOn();
    }

    /// <summary>
    /// Lands on the next stop: a tick passes, treasure is taken, and the walk goes on, waits or ends.
    /// The screen calls it when the figure has jumped, a simulated life at once.
    /// </summary>
    public void Hop()
    {
        if (NextHop is not { } landed)
            return;

        PlaceAt(landed);
        realm.AdvanceTick();
        if (landed is RoadPoint point)
            realm.Map.CollectTreasure(point);

        // A fight that began with the tick may have put him elsewhere.
        if (Node == landed && !Walk.IsHeld)
            GoOn();
    }

    /// <summary>Something holds the hero up: he waits after the hop in progress.</summary>
    public void RequestStop() => Walk.IsHeld = IsWalking;

    /// <summary>Goes on after a stop.</summary>
    public void Resume()
    {
        Walk.IsHeld = false;
        GoOn();
    }

    /// <summary>Gives the walk up where he stands.</summary>
    public void StopWalk()
    {
        Target = null;
        NextHop = null;
        Walk.IsHeld = false;
    }

    /// <summary>Whoever is on a road stands where he came from.</summary>
    public void TurnBack()
    {
        if (Node is not RoadPoint)
            return;

        StopWalk();
        PlaceAt(LastPlace);
    }

    /// <summary>Puts the hero somewhere without a walk.</summary>
    public void PlaceAt(MapNode place)
    {
        NextHop = null;
        Walk.RoadPoint = (place as RoadPoint)?.Id;
        if (place is WorldMapPlace town)
            realm.Map.SetCurrentPlace(town);
    }

    private void GoOn()
    {
        if (Target is null || NextHop is not null)
            return;

        if (Node == Target)
        {
            StopWalk();
            realm.SaveSoon();
            return;
        }

        NextHop = Node switch
        {
            RoadPoint point => realm.Map.FindPlace(point.Road.EndBeyond(LastPlace.Row.Id)),
            WorldMapPlace place when routes.NextRoad(place.Row.Id, Target.Row.Id) is { } road => realm.Map.PointOf(road),
            _ => null,
        };
        if (NextHop is null)
            StopWalk();
    }
}
