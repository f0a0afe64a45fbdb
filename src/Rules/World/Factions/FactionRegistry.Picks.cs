using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <content>Who is sent, met or asked. Where members are too few, new ordinary ones fill up.</content>
public sealed partial class FactionRegistry
{
    /// <summary>How far above the hero, in power and level, an opponent may stand.</summary>
    private const float FairShare = 1.2f;

    /// <summary>Whoever lies in wait on a road.</summary>
    private static readonly string[] SquadTemplates = ["unit.ditch-archer", "unit.ditch-knight", "unit.ditch-drummer", "unit.ditch-duke"];

    /// <summary>Members of at most this rank, highest rank first.</summary>
    public List<Unit> MembersUpToRank(string faction, int highestRank, int count) =>
        FillUp(MembersOf(faction).OrderBy(unit => unit.Rank).Reverse().Where(unit => unit.Rank <= highestRank), faction, count);

    /// <summary>Members of exactly this rank.</summary>
    public List<Unit> PickOfRank(string faction, int rank, int count) =>
        FillUp(MembersOf(faction).Where(unit => unit.Rank == rank), faction, count);

    /// <summary>Any member of this rank.</summary>
    public Unit RandomOfRank(string faction, int rank, RandomSource? random = null)
    {
        rank = Math.Min(rank, GameConstants.TopRank);
        var candidates = MembersOf(faction).Where(unit => unit.Rank == rank).Reverse().ToList();
        return (random ?? Random).Pick(candidates) ?? MakeOrdinaryMember(faction);
    }

    /// <summary>
    /// The first member of this rank, or whoever comes nearest to it: where the hero leads, the next in rank speaks for
    /// the hall. Of the hero's faction when none is named.
    /// </summary>
    public Unit FirstOfRank(int rank, string? faction = null)
    {
        faction ??= realm.Hero.Faction!;
        return MembersOf(faction).Where(unit => !unit.IsHero).MinBy(unit => Math.Abs(unit.Rank - rank)) ?? MakeOrdinaryMember(faction);
    }

    /// <summary>The best whom the faction has below this power.</summary>
    public Unit StrongestBelow(string faction, float power) =>
        MembersOf(faction).Where(unit => unit.Power < power).MaxBy(unit => unit.Power) ?? MakeOrdinaryMember(faction);

    /// <summary>Anybody at all; where a hall is empty, somebody will still answer the door.</summary>
    public Unit PickRandomMember(string faction, RandomSource random) => random.Pick(MembersOf(faction)) ?? MakeOrdinaryMember(faction);

    /// <summary>Members of the unit's faction that rank below it, the strongest first. A founder ranks above everybody.</summary>
    public List<Unit> JuniorsOf(Unit unit) =>
        [.. MembersOf(unit.Faction).Reverse().Where(member => realm.IsHeroFounder || member.Rank < unit.Rank)];

    /// <summary>Whom the faction sends against the hero: people of about his strength.</summary>
    /// <param name="powerLimit">For the Unlit: whoever is stronger than this comes as their boss.</param>
    public List<Unit> Opponents(string faction, int powerLimit, int count)
    {
        if (faction == FactionIds.Outcasts)
            return OutcastOpponents(powerLimit, count);

        var hero = realm.Hero;
        if (hero.Level < 6)
            return FillUp([], faction, count);

        var fair = MembersOf(faction).OrderBy(unit => unit.RawPower).Reverse()
            .Where(unit => unit.RawPower < FairShare * hero.RawPower && unit.Level < FairShare * hero.Level);
        return FillUp(hero.Level < 16 ? fair.Take(1) : fair, faction, count);
    }

    /// <summary>A squad of one kind, all at this level.</summary>
    public List<Unit> MakeTemplateSquad(int level, int count)
    {
        var template = Random.Pick(SquadTemplates)!;
        var squad = Enumerable.Range(0, count).Select(_ => realm.Units.CreateOneOf(template)).ToList();
        squad.ForEach(unit => unit.LevelUpTo(level));
        return squad;
    }

    /// <summary>Any faction but the hero's.</summary>
    public string RandomOtherFaction(RandomSource? random = null) =>
        (random ?? Random).Pick(OtherFactions().ToList()) ?? FactionIds.QuietLedger;

    public string RandomMainFactionExcept(string? faction) =>
        Random.Pick(FactionIds.Main.Where(id => id != faction).ToList())!;

    /// <summary>Up to so many factions that are not among the excluded.</summary>
    public List<string> PickOtherFactions(int count, params IReadOnlyCollection<string> excluded) =>
        TrimRandomly([.. Factions.Select(faction => faction.Id).Except(excluded)], count);

    /// <summary>Takes random entries out until at most so many are left.</summary>
    private List<T> TrimRandomly<T>(List<T> entries, int count)
    {
        while (entries.Count > Math.Max(0, count))
            Random.Take(entries);

        return entries;
    }

    private IEnumerable<string> OtherFactions() =>
        Factions.Select(faction => faction.Id).Where(id => !IsPlayerFaction(id));

    private List<Unit> FillUp(IEnumerable<Unit> members, string faction, int count)
    {
        var picked = members.Take(count).ToList();
        while (picked.Count < count)
            picked.Add(MakeOrdinaryMember(faction));

        return picked;
    }

    /// <summary>People of note whom the Unlit have talked round, strongest first, with strays from everywhere.</summary>
    private List<Unit> OutcastOpponents(int powerLimit, int count)
    {
        var band = new List<Unit>();
        Unit? boss = null;
        foreach (var unit in new Whispers(realm).Followers.OrderBy(unit => unit.RawPower).Reverse())
        {
            if (unit.RawPower > powerLimit)
                boss = unit;
            else
                band.Add(unit);

            if (band.Count >= count)
                break;
        }

        if (boss is not null)
            band.Insert(0, boss);

        while (band.Count < count)
            band.Add(MakeOrdinaryMember(Random.Pick(Factions)?.Id ?? FactionIds.Outcasts));

        Random.Shuffle(band);
        return band;
    }
}
