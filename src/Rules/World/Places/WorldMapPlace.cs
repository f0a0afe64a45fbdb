namespace Mistvale.World;

/// <summary>A place of the running world: its row, its state, and the faction that lives there.</summary>
public sealed class WorldMapPlace(Realm realm, Place row) : MapNode
{
    public Place Row => row;

    /// <summary>The place's id; a seat answers to the faction that lives there.</summary>
    public override string Id => Faction ?? row.Id;

    /// <summary>Whose seat it is.</summary>
    public string? Faction =>
        Kind == PlaceKind.Seat ? realm.Factions.Factions.Find(faction => faction.HomePlace == row.Id)?.Id : null;

    /// <summary>What it looks like there: a seat as its faction has made it.</summary>
    public string Land => Faction ?? row.Land;

    public PlaceState State => realm.Territory.StateOf(Id);

    public PlaceKind Kind => row.Kind;

    public int SizeClass => row.Size;

    public int RequiredLevel => row.Level;

    /// <summary>The hero is too weak to be let in.</summary>
    public bool IsShut => realm.Hero.Level < RequiredLevel;

    public override MapPoint Point => row.Point!.Value;

    public override string Region => row.Region!;

    public string Name => Faction is { } faction ? FactionCatalogue.NameOf(faction) : row.Name;

    public override string ToString() => Id;
}
