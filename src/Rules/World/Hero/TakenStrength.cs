using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What one of the Unlit has taken in from those whom he beat, and what the Snuffed Hall wants to see.</summary>
public sealed class TakenStrength(Realm realm)
{
    private const int AskedPerRank = 10;

    public int Taken => Means.StartAbsorbCharges - realm.Progress.Means.AbsorbCharges;

    public int Asked => AskedPerRank * realm.Hero.Rank;

    public bool Suffices => Taken >= Asked;

    /// <summary>
    /// Where members of the seven are met who have some to give: at places that their halls hold or fight for, or else at
    /// home. The last of a hall keeps his.
    /// </summary>
    public IReadOnlyList<string> Sources
    {
        get
        {
            string[] halls = [.. FactionIds.Main.Where(hall => realm.Factions.MembersOf(hall).Count > 1)];
            string[] held = [.. realm.Progress.Map.Places.Values
                .Where(state => halls.Contains(state.Owner) && realm.Territory.IsOrdinaryPlace(state.Id) && state.RequiredLevel <= realm.Hero.Level)
                .Select(state => state.Id)];
            return held.Length > 0 ? held : halls;
        }
    }
}
