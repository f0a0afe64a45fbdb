namespace Mistvale.World;

/// <summary>Who holds which place: waves of conquest, sieges, and how places grow back.</summary>
public sealed class TerritoryService(Realm realm)
{
    /// <summary>A place that the map should show when a battle is over.</summary>
    public string? FocusPlace { get; set; }

    /// <summary>The siege that the player watches.</summary>
    public PlaceState? BesiegedPlace { get; set; }

    /// <summary>Can be owned: no seat, no town, no special place.</summary>
    public bool IsOrdinaryPlace(string id) => throw new NotImplementedException();

    /// <summary>One of the seven towns that belong to nobody.</summary>
    public bool IsKeyPlace(string id) => PlaceIds.Towns.Contains(id);

    /// <summary>A band that follows the hero may join a fight there.</summary>
    public bool AllowsArrivals(string id) => throw new NotImplementedException();

    /// <summary>The banner may count down while the hero is there.</summary>
    public bool ShowsCountdown(string id) => throw new NotImplementedException();

    /// <summary>The state of a place, made when it is first asked for.</summary>
    public PlaceState StateOf(string id) => throw new NotImplementedException();

    /// <summary>The hero's faction holds it or fights for it.</summary>
    public bool IsOwnedByPlayer(string id) => throw new NotImplementedException();

    public string RandomKeyPlace() => throw new NotImplementedException();

    public string RandomOtherKeyPlace(string? exclude) => throw new NotImplementedException();

    /// <summary>One of the three towns farthest from the place; the same for three days.</summary>
    public string FarKeyPlace(string? from) => throw new NotImplementedException();

    /// <summary>A site of the size that suits the hero's record against rival factions.</summary>
    public string RandomTierPlace() => throw new NotImplementedException();

    /// <summary>The fight for a place that others hold; none when nobody disputes it.</summary>
    public BattleData? HeldPlaceBattle(string id) => throw new NotImplementedException();

    /// <summary>One tick.</summary>
    public void Step() => throw new NotImplementedException();

    /// <summary>The next wave comes at once.</summary>
    public void ForceWave() => throw new NotImplementedException();

    /// <summary>Calls the next wave when no place is contested, or none held.</summary>
    public void ArmNextWave(bool anyOwner) => throw new NotImplementedException();

    /// <summary>Defenders and treasures of the places grow back.</summary>
    public void Grow() => throw new NotImplementedException();

    private Realm Realm => realm;
}
