namespace Mistvale.World;

/// <summary>The running valley: who lives and holds where, what lies on the roads, where the hero is.</summary>
public sealed class WorldMap
{
    private const int MostChoices = 5;
    private const int TreasuresOnTheRoads = 5;

    private readonly Realm realm;
    private readonly Dictionary<string, WorldMapPlace> byRow;
    private readonly Dictionary<Road, RoadPoint> byRoad;
    private readonly TreasureHunt treasures;

    public WorldMap(Realm realm)
    {
        this.realm = realm;
        var table = realm.Catalogues.Places;
        Places = [.. table.Places.Where(place => place.Point is not null).Select(place => new WorldMapPlace(realm, place))];
        byRow = Places.ToDictionary(place => place.Row.Id);
        byRoad = table.Roads.ToDictionary(road => road, PointOn);
        treasures = new TreasureHunt(realm);
        Traveller = new Traveller(realm);
        realm.Messages.Subscribe<EnterPlace>(Enter);
    }

    public Traveller Traveller { get; }

    public IReadOnlyList<WorldMapPlace> Places { get; }

    public IReadOnlyCollection<RoadPoint> RoadPoints => byRoad.Values;

    /// <summary>The easiest of the places over which another hall's lamp hangs.</summary>
    public IReadOnlyList<string> HeldByOthers => Easiest(state => state.Owner is { } owner && owner != realm.Hero.Faction);

    /// <summary>The easiest of the places that a hall can hold.</summary>
    public IReadOnlyList<string> EasiestSites => Easiest(_ => true);

    /// <summary>Where somebody goes who wants to come by here.</summary>
    public WorldMapPlace PastIt(RoadPoint point)
    {
        var (from, to) = (byRow[point.Road.From], byRow[point.Road.To]);
        return Traveller.WayTo(to).Contains(point.Road) ? to : from;
    }

    /// <summary>Road points where treasure lies.</summary>
    public IEnumerable<RoadPoint> Treasures => RoadPoints.Where(HasTreasure);

    /// <summary>The place where the hero is, or was last.</summary>
    public WorldMapPlace? CurrentPlace => FindPlace(realm.Progress.CurrentPlace);

    /// <summary>What was chosen in a place's menu, until the visit begins.</summary>
    public PendingVisit? PendingVisit { get; set; }

    /// <summary>By the place's id, or a faction's for its seat.</summary>
    public WorldMapPlace? FindPlace(string? id)
    {
        if (id is null)
            return null;

        return byRow.GetValueOrDefault(id) ?? byRow.GetValueOrDefault(realm.Factions.FindFaction(id)?.HomePlace ?? "");
    }

    /// <summary>Where a thing lies about, is left behind or is sold.</summary>
    public IReadOnlyList<WorldMapPlace> SourcesOf(string item) =>
        [.. Places.Where(place => place.Row.Finds.Contains(item) || place.Row.Leavings.Contains(item) || place.Row.Counters.All.Any(good => good.ItemId == item))];

    public RoadPoint PointOf(Road road) => byRoad[road];

    public RoadPoint? FindRoadPoint(string? id) => id is null ? null : RoadPoints.FirstOrDefault(point => point.Id == id);

    public void SetCurrentPlace(WorldMapPlace place) => realm.Progress.CurrentPlace = place.Id;

    /// <summary>Opens the menu of the place where the hero stands.</summary>
    public void EnterCurrentPlace()
    {
        if (CurrentPlace is not { } place)
            return;

        // Whoever stands before the gate sees for himself.
        place.State.HasNews = false;
        realm.Untell(place.Id);
        new PlaceMenu(realm, place).Open();
    }

    /// <summary>A visit was chosen: questions of the contests, then the fight that the place calls for.</summary>
    public void Enter(EnterPlace visit) => new Arrival(realm).Begin(visit);

    /// <summary>Places have changed hands, and whoever holds more counts for more.</summary>
    public void TellOfNewHolders()
    {
        ForgetFormerHolders();
        realm.Factions.UpdateRanking();
        realm.Messages.Broadcast(new PlacesChanged());
    }

    /// <summary>Sites held by a faction: small ones count 1, middle ones 3, great ones 6.</summary>
    public int HolderWeight(string faction) =>
        Held().Where(state => state.IsHeldBy(faction)).Sum(state => state.SizeClass switch { 2 => 3, 3 => 6, _ => 1 });

    /// <summary>Sites of one size that the hero's faction holds or fights for; of any size without one.</summary>
    public int CountOwnSites(int? size = null) => Held().Count(state =>
        realm.Territory.IsOwnedByPlayer(state.Id) && (size is null || state.SizeClass == size));

    /// <summary>A beaten faction loses all that it holds.</summary>
    public void ReleaseHolder(string faction)
    {
        foreach (var state in realm.Progress.Map.Places.Values)
        {
            if (state.Owner == faction)
                state.Owner = state.Attacker == realm.Hero.Faction ? state.Attacker : null;
            else if (state.Attacker != faction)
                continue;
            else if (state.Owner != realm.Hero.Faction)
                state.Owner = null;

            state.Attacker = null;
        }

        TellOfNewHolders();
    }

    /// <summary>Scatters treasure over the roads until five lie there.</summary>
    public void SpawnTreasures()
    {
        var map = realm.Progress.Map;
        if (map.TreasuresLeft < TreasuresOnTheRoads)
            return;

        var free = RoadPoints.Where(point => point.Region is not null && !HasTreasure(point)).ToList();
        while (map.Treasures.Count < TreasuresOnTheRoads && free.Count > 0)
        {
            // A region first, then a road: so that each region gets its share.
            var region = realm.Random.Pick([.. free.Select(point => point.Region).Distinct()]);
            var point = realm.Random.Pick([.. free.Where(point => point.Region == region)])!;
            free.Remove(point);
            map.Treasures.Add(point.Id);
        }

        realm.Messages.Broadcast(new PlacesChanged());
    }

    /// <summary>Takes the treasure of a road point, if there is one.</summary>
    public void CollectTreasure(RoadPoint point)
    {
        if (!realm.Progress.Map.Treasures.Remove(point.Id))
            return;

        treasures.GiveNext();
        realm.Messages.Broadcast(new PlacesChanged());
    }

    private IReadOnlyList<string> Easiest(Func<PlaceState, bool> isMeant) =>
        [.. Places.Where(place => place.State.IsOrdinary && isMeant(place.State)).OrderBy(place => place.RequiredLevel).Take(MostChoices).Select(place => place.Id)];

    private bool HasTreasure(RoadPoint point) => realm.Progress.Map.Treasures.Contains(point.Id);

    private IEnumerable<PlaceState> Held() =>
        realm.Progress.Map.Places.Keys.Select(realm.Territory.StateOf).Where(state => state.IsOrdinary && state.Owner is not null);

    private RoadPoint PointOn(Road road)
    {
        var region = byRow[road.From].Region;
        return new RoadPoint(road, byRow[road.To].Region == region ? region : null);
    }

    /// <summary>Nobody reads of a lamp over a place where another one burns by now.</summary>
    private void ForgetFormerHolders()
    {
        var untold = realm.Progress.Untold;
        foreach (var report in untold.Where(news => news.Holdings is not null).ToArray())
        {
            var lines = report.Text.Split('\n').Zip(report.Holdings!).ToList();
            if (lines.RemoveAll(line => realm.Territory.StateOf(line.Second.Place).Holding != line.Second) == 0)
                continue;

            untold[untold.IndexOf(report)] = report with { Text = string.Join('\n', lines.Select(line => line.First)), Holdings = [.. lines.Select(line => line.Second)] };
        }

        untold.RemoveAll(news => news.Text == "");
    }
}
