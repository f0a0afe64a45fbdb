using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <content>How the factions stand to each other and to the hero.</content>
public sealed partial class FactionRegistry
{
    private const string HeroHearth = "hearth.barleydown";

    /// <summary>What each held place adds to a faction's power.</summary>
    private const float ShareOfAPlace = 0.02f;

    /// <summary>Whether the hero has subdued every other faction.</summary>
    public bool AllSubdued => SubduedCount >= SeatsToSubdue;

    public int SubduedCount => Factions.Count(faction => realm.Progress.Standings[faction.Id].IsSubdued);

    /// <summary>A founder has no hall among the seven.</summary>
    public int SeatsToSubdue => realm.IsHeroFounder ? GameConstants.MainFactionCount : GameConstants.MainFactionCount - 1;

    /// <summary>The seven by power, weakest first, as of the last update.</summary>
    public IReadOnlyList<FactionStanding> Ranking =>
        [.. FactionIds.Main.Select(id => realm.Progress.Standings[id]).OrderBy(standing => standing.PowerRank)];

    /// <summary>A well-known faction and a high rank make its people more charming.</summary>
    public int CharmOf(Unit unit) =>
        unit.Faction is { } faction ? unit.CharmAt(realm.Progress.Standings[faction].PowerRank) : unit.BaseCharm;

    /// <summary>Works out power and place of the seven main factions.</summary>
    public void UpdateRanking()
    {
        foreach (var id in FactionIds.Main)
        {
            var standing = realm.Progress.Standings[id];
            standing.Power = (int)(((realm.Map.HolderWeight(id) * ShareOfAPlace) + 1) * standing.BasePower);
        }

        var place = 0;
        foreach (var standing in FactionIds.Main.Select(id => realm.Progress.Standings[id]).OrderBy(standing => standing.Power).ToList())
            standing.PowerRank = place++;
    }

    /// <summary>Sworn enemies come in pairs; the hero's own faction has none yet.</summary>
    public void PairRivals()
    {
        var others = FactionIds.Main.Where(id => !IsPlayerFaction(id)).Select(FindFaction).OfType<Faction>().ToList();
        foreach (var pair in others.Chunk(2).Where(pair => pair.Length == 2))
        {
            pair[0].Rival = pair[1].Id;
            pair[1].Rival = pair[0].Id;
        }
    }

    /// <summary>The factions draw lots for the hearths. The hero's always gets the one in the middle.</summary>
    public void AssignHomePlaces()
    {
        var hearths = realm.Catalogues.Places.Places
            .Where(place => place.Kind == PlaceKind.Seat && place.Id != HeroHearth)
            .Select(place => place.Id)
            .ToList();
        foreach (var faction in Factions)
            faction.HomePlace = IsPlayerFaction(faction.Id) ? HeroHearth : Random.Take(hearths);

        realm.Messages.Broadcast(new PlacesChanged());
    }
}
