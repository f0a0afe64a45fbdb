namespace Mistvale.World;

/// <summary>What the gate of a place offers and asks: entering, fees, news, and collecting what a held place has gathered.</summary>
public sealed class PlaceMenu(Realm realm, WorldMapPlace place)
{
    /// <summary>Shows the menu, or the reason why there is none.</summary>
    public void Open() => throw new NotImplementedException();

    private Realm Realm => realm;

    private WorldMapPlace Place => place;
}
