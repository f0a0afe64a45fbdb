using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Fills the valley for a new life: who is born, who joins which faction, who leads.</summary>
public sealed class FactionGenerator(Realm realm)
{
    private const int FactionSize = 15;

    /// <summary>People who stay with the faction of their family; the rest mingle.</summary>
    private const int KeptByFamily = 9;

    private const int FirstPower = 1300;

    /// <summary>Lowest and highest level by place in the faction, strongest first; the last band holds for all others.</summary>
    private static readonly (int From, int To, int Count)[] LevelBands =
        [(110, 120, 1), (85, 100, 3), (60, 75, 3), (38, 50, 3), (18, 27, int.MaxValue)];

    private readonly RandomSource random = realm.Random;

    /// <summary>Works on factions that are still empty.</summary>
    /// <param name="heirPortrait">Face of the new hero; nobody else may wear it.</param>
    public void Generate(string? heirPortrait = null)
    {
        var people = BearPeople(heirPortrait).GroupBy(unit => unit.Faction!).ToDictionary(family => family.Key, family => family.ToList());
        Mingle(people);

        var order = FactionIds.Main.ToList();
        random.Shuffle(order);
        for (var i = 0; i < order.Count; i++)
        {
            realm.Factions.Factions.Add(Found(order[i], people[order[i]]));
            realm.Progress.Standings[order[i]].BasePower = FirstPower + (((10 * i) + 150) * i);
        }

        new Whispers(realm).Begin();
    }

    private List<Unit> BearPeople(string? heirPortrait)
    {
        var names = new GivenNamePool(random);
        var people = new List<Unit>();
        foreach (var row in realm.Catalogues.Units.Rows)
        {
            for (var copy = 1; copy <= row.People; copy++)
            {
                var unit = realm.Units.Create(copy == 1 ? row.Id : $"{row.Id}-{copy}");
                if (unit.Portrait == heirPortrait)
                    TakeAfter(unit, realm.Factions.MakeOrdinaryMember(unit.Faction!));

                unit.GivenName = names.Draw(unit.Gender);
                unit.Growth = RollGrowth();
                people.Add(unit);
            }
        }

        return people;
    }

    /// <summary>The heir's face is his own. Whoever would have had it looks like a cousin, and is the same person otherwise.</summary>
    private static void TakeAfter(Unit unit, Unit cousin) => (unit.Portrait, unit.Gender) = (cousin.Portrait, cousin.Gender);

    /// <summary>Later lives meet stronger people.</summary>
    private CoreStats RollGrowth()
    {
        var run = realm.Progress.Lineage.RunCount;
        var points = random.Next(Math.Min(run + 20, 70), Math.Min(run + 50, 100) + 1);
        var shares = new int[5];
        Array.Fill(shares, 1);
        for (var left = points - shares.Length; left > 0; left--)
            shares[random.Next(shares.Length)]++;

        return new CoreStats(10 * shares[0], shares[1], shares[2], shares[3], shares[4]);
    }

    /// <summary>Large families send their youngest to the Ledger, which lends them on to whoever is short of people.</summary>
    private void Mingle(Dictionary<string, List<Unit>> people)
    {
        var pool = people[FactionIds.QuietLedger];
        var others = FactionIds.Main.Skip(1).Select(id => people[id]).ToList();
        foreach (var family in others)
        {
            random.Shuffle(family);
            if (family.Count <= KeptByFamily)
                continue;

            pool.AddRange(family.Skip(KeptByFamily));
            family.RemoveRange(KeptByFamily, family.Count - KeptByFamily);
        }

        random.Shuffle(pool);
        foreach (var family in others)
        {
            while (family.Count < FactionSize && pool.Count > 0)
                family.Add(random.Take(pool)!);

            // Whoever was born into the first place keeps it; everybody else has the same hopes, also those on loan.
            var first = family[0];
            family.RemoveAt(0);
            random.Shuffle(family);
            family.Insert(0, first);
        }
    }

    private Faction Found(string id, List<Unit> people)
    {
        var faction = new Faction(id);
        var home = FactionIds.Main.ToList().IndexOf(id);
        for (var i = 0; i < people.Count; i++)
        {
            people[i].HomeFactionIndex = home;
            people[i].Faction = id;
            people[i].LevelUpTo(RollLevel(i));
        }

        // Their first levels only tell who is the strongest by nature. That order stays.
        faction.Members.AddRange(people.OrderBy(unit => unit.RawPower));
        for (var i = 0; i < faction.Members.Count; i++)
        {
            var unit = faction.Members[^(i + 1)];
            unit.ResetToLevel(RollLevel(i));
            unit.RebuildSkills();
            unit.ScaleSkillsAndMasteries();
        }

        FactionRegistry.AssignRanks(faction.Members, hasLeader: true);
        return faction;
    }

    private int RollLevel(int place)
    {
        foreach (var (from, to, count) in LevelBands)
        {
            if (place < count)
                return random.Next(from, to + 1);

            place -= count;
        }

        return 1;
    }
}
