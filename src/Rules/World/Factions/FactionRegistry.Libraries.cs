using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.World;

/// <content>What the halls teach.</content>
public sealed partial class FactionRegistry
{
    private const int LibrarySize = 24;
    private const int LibraryExtra = 9;

    /// <summary>The most skills that a hall without a school of its own gathers.</summary>
    private const int GatheredSkills = 23;

    /// <summary>Skills of these styles are so many that a hall teaches only some of them.</summary>
    private const int TaughtOfLargeSchool = 11;

    private const int FirstPrice = 600;
    private const int PriceStep = 400;

    private static readonly FightingStyle[] LargeSchools = [FightingStyle.Sabre, FightingStyle.Maul, FightingStyle.Fan];

    /// <summary>Rank that opens a shelf of the hall's library, the lowest being 1.</summary>
    public static int RankForShelf(int shelf) => 2 * (shelf - 1);

    /// <summary>Skills that still find room in the library of the hero's faction.</summary>
    public int FreeLibrarySlots =>
        LibrarySize + LibraryExtra - (PlayerFaction?.Library.Count ?? 0);

    private SkillCatalogue Skills => realm.Catalogues.Skills;

    public void BuildAllLibraries() => Factions.ForEach(BuildLibrary);

    /// <summary>Fills a library anew. Other halls show a guest little more than half of theirs.</summary>
    public void BuildLibrary(Faction faction)
    {
        var schools = realm.Catalogues.Factions[faction.Id].Schools;
        var taught = schools.Count == 0 ? GatherFromMembers(faction) : GatherFromSchool(faction, schools);
        if (!IsPlayerFaction(faction.Id))
            TrimRandomly(taught, (taught.Count / 2) + 4);
        else
            GreetBeginners(taught, realm.Catalogues.Factions[faction.Id].Weapons[0]);

        faction.Library.Clear();
        faction.Library.AddRange(ByGrade(taught.Select(row => row.Id)));
    }

    /// <summary>Adds a skill to the hero's hall and answers the tier, 1 to 3, in which it is taught.</summary>
    public int AddToPlayerLibrary(SkillId skill)
    {
        if (PlayerFaction is not { } faction)
            return 1;

        var taught = ByGrade(faction.Library.Append(skill)).ToList();
        faction.Library.Clear();
        faction.Library.AddRange(taught);

        var third = taught.Count / 3;
        return third == 0 ? 1 : Math.Min(3, (taught.LastIndexOf(skill) / third) + 1);
    }

    /// <summary>What the hero's hall offers in this tier, 1 to 3. The finer the skill, the dearer.</summary>
    public IReadOnlyList<SkillOffer> LibraryTier(int tier)
    {
        var library = PlayerFaction?.Library ?? [];
        var third = library.Count / 3;
        var (from, to) = tier switch
        {
            1 => (0, third),
            2 => (third, 2 * third),
            _ => (2 * third, library.Count),
        };
        return [.. Enumerable.Range(from, to - from)
            .Select(i => new SkillOffer(Skills.MakeSkill(library[i]), FirstPrice + (i / 3 * PriceStep)))];
    }

    /// <summary>Ids of the skills whose books are sold at the seat of this faction.</summary>
    public IReadOnlyList<string> SkillBooksAt(string faction) => realm.Catalogues.Factions[faction].Readings;

    /// <summary>Halls where this book can be had; none for books that only lie on the road.</summary>
    public IReadOnlyList<string> HallsWith(SkillBook book) => [.. FactionIds.Main.Where(faction => SkillBooksAt(faction).Any(skill => SkillBook.BookOf(skill) == book.Id))];

    /// <summary>Whoever has just come is sent here to learn something, and finds a move for what he carries.</summary>
    private void GreetBeginners(List<SkillRow> taught, FightingStyle weapon)
    {
        bool IsFirstMove(SkillRow row) => row is { IsListed: true, RequiredLevel: 1 } && row.Style == weapon;
        var first = taught.Find(IsFirstMove) ?? Skills.MovesOf(weapon).First(IsFirstMove);
        if (!taught.Remove(first))
            taught.RemoveAt(taught.Count - 1);

        taught.Insert(0, first);
    }

    private IEnumerable<SkillId> ByGrade(IEnumerable<SkillId> skills) => skills.OrderBy(id => Skills[id].Grade);

    private static List<SkillRow> GatherFromMembers(Faction faction) =>
        [.. faction.Members.SelectMany(unit => unit.Calling).Select(skill => skill.Row).Where(row => row.IsListed).Distinct().Take(GatheredSkills)];

    private List<SkillRow> GatherFromSchool(Faction faction, IReadOnlyList<FightingStyle> schools)
    {
        var own = schools.SelectMany(Skills.MovesOf).ToList();
        if (LargeSchools.Contains(schools[0]))
            TrimRandomly(own, TaughtOfLargeSchool);

        // What members brought along fills the shelves: up to nine tempers, habits and advice, then moves of other styles.
        var known = faction.Members.SelectMany(unit => unit.Calling).Select(skill => skill.Row).Distinct().ToList();
        var special = known.Where(row => row.Category != SkillCategory.Move).Take(LibraryExtra);
        var foreign = known.Where(row => row.Category == SkillCategory.Move && !schools.Contains(row.Style));
        return [.. own.Concat(special).Concat(foreign).Where(row => row.IsListed).Take(Math.Max(own.Count, LibrarySize))];
    }
}
