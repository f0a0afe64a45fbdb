namespace Mistvale.World;

/// <summary>The hero's walk over the map: from place to road point to place, a tick a hop.</summary>
public sealed class Traveller(Realm realm)
{
    /// <summary>Where the hero stands.</summary>
    public MapNode Node => throw new NotImplementedException();

    /// <summary>Where the walk leads; none when he stands.</summary>
    public WorldMapPlace? Target => throw new NotImplementedException();

    /// <summary>The next stop of the walk; none when it has ended or is held.</summary>
    public MapNode? NextHop => throw new NotImplementedException();

    public bool IsWalking => throw new NotImplementedException();

    public void WalkTo(WorldMapPlace target) => throw new NotImplementedException();

    /// <summary>
    /// Lands on the next stop: a tick passes, treasure is taken, and the walk goes on, waits or ends.
    /// The screen calls it when the figure has jumped, a simulated life at once.
    /// </summary>
    public void Hop() => throw new NotImplementedException();

    /// <summary>Something holds the hero up: he waits after the hop in progress.</summary>
    public void RequestStop() => throw new NotImplementedException();

    /// <summary>Goes on after a stop.</summary>
    public void Resume() => throw new NotImplementedException();

    /// <summary>Gives the walk up where he stands.</summary>
    public void StopWalk() => throw new NotImplementedException();

    private Realm Realm => realm;
}
