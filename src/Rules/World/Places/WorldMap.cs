namespace Mistvale.World;

/// <summary>The running valley: who lives and holds where, what lies on the roads, where the hero is.</summary>
public sealed class WorldMap(Realm realm)
{
    public Traveller Traveller { get; } = new(realm);

    public IReadOnlyList<WorldMapPlace> Places => throw new NotImplementedException();

    /// <summary>Road points where something lies.</summary>
    public IEnumerable<RoadPoint> Treasures => throw new NotImplementedException();

    public IReadOnlyList<RoadPoint> RoadPoints => throw new NotImplementedException();

    /// <summary>The place where the hero is, or was last.</summary>
    public WorldMapPlace? CurrentPlace => throw new NotImplementedException();

    /// <summary>First faction whose seat is under siege.</summary>
    public string? BesiegedSeat => throw new NotImplementedException();

    /// <summary>What was chosen in a place's menu, until the visit begins.</summary>
    public PendingVisit? PendingVisit { get; set; }

    /// <summary>By the place's id, or a faction's for its seat.</summary>
    public WorldMapPlace? FindPlace(string? id) => throw new NotImplementedException();

    public void SetCurrentPlace(WorldMapPlace place) => throw new NotImplementedException();

    /// <summary>Puts the hero back where he was before a fight.</summary>
    public void ReturnToCurrentPlace() => throw new NotImplementedException();

    /// <summary>Opens the menu of the place where the hero stands.</summary>
    public void EnterCurrentPlace() => throw new NotImplementedException();

    /// <summary>A visit was chosen: questions of the gated places, then the fight that the place calls for.</summary>
    public void Enter(EnterPlace visit) => throw new NotImplementedException();

    /// <summary>Binds each faction to the seat that it was dealt.</summary>
    public void SettleFactions() => throw new NotImplementedException();

    /// <summary>Sites held by a faction: small ones count 1, middle ones 3, great ones 6.</summary>
    public int HolderWeight(string faction) => throw new NotImplementedException();

    /// <summary>Sites of one size that the hero's faction holds or fights for; of any size without one.</summary>
    public int CountOwnSites(int? size = null) => throw new NotImplementedException();

    /// <summary>A beaten faction loses all that it holds.</summary>
    public void ReleaseHolder(string faction) => throw new NotImplementedException();

    /// <summary>Scatters treasure over the roads until five lie there.</summary>
    public void SpawnTreasures() => throw new NotImplementedException();

    private Realm Realm => realm;
}
