using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>Who is who.</content>
public partial class Realm
{
    /// <summary>Anyone alive whom the world keeps: the hero, members of factions, kin, friends, ancestors.</summary>
    public Unit? FindPerson(string? id)
    {
        if (id is null)
            return null;

        if (id == Hero.Id)
            return Hero;

        return Factions.FindUnit(id)
            ?? Factions.Friends.Find(unit => unit.Id == id)
            ?? Factions.Children.Find(unit => unit.Id == id)
            ?? Factions.Ancestors.Find(unit => unit.Id == id);
    }

    /// <summary>Somebody of rank, and not one of those who fill a crowd and are gone when nobody looks.</summary>
    public bool Keeps(Unit unit) => unit.Rank > 0 && FindPerson(unit.Id) == unit;

    /// <summary>What somebody is to the world: "Gatemaster of the Copper Toll". A hero whom all factions follow is more than that, also on the wall, and one who still asks for a bed nothing yet.</summary>
    public string RoleOf(Unit unit)
    {
        if (unit.IsKeeper || (unit == Hero && IsHeroKeeper))
            return unit.Faction == FactionIds.Founded ? FactionTexts.LighterOfLamps : FactionTexts.KeeperOfTheValley;

        if (unit.Faction is null || (unit == Hero && Progress.Milestones.OpeningStoryPending))
            return "";

        // Whoever fills a crowd bears a title as his name.
        var title = Factions.IsOrdinary(unit) ? "" : FactionCatalogue.RankTitle(unit.Faction, unit.Rank);
        var faction = FactionCatalogue.NameOf(unit.Faction);
        return title == "" ? faction : string.Format(FactionTexts.RankOfFaction, title, faction);
    }
}
