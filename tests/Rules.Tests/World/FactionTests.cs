/*
 * Checks that the faction registry keeps its halls in order through generation, moves, transfers
 * and the cutting of libraries, and that it keeps the hero's children and ancestors. xUnit makes a
 * new instance of the class for every test case, so each starts with its own Playthrough and may
 * empty halls or change ranks freely. A hall's leader stands last in its member list, and several
 * tests fetch him by that position.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class FactionTests
{
    private readonly Playthrough life = TestWorld.Peopled();

    private FactionRegistry Factions => life.Factions;

    [Fact]
    public void ANewLifeFillsSevenFactionsWithLeadersAndLearners()
    {
        Assert.Equal(FactionIds.Main.Order(), Factions.Factions.Select(faction => faction.Id).Order());
        Assert.Equal(105, Factions.Factions.Sum(faction => faction.Members.Count));
        Assert.All(Factions.Factions, faction =>
        {
            // Exactly ten members of a hall hold a rank other than 1, whatever its size: in a hall
            // of 15, five are of rank 1.
            Assert.Equal(faction.Members.Count - 10, faction.Members.Count(unit => unit.Rank == 1));
            Assert.Equal(5, faction.Members[^1].Rank);
            Assert.InRange(faction.Members[^1].Level, 110, 120);
            Assert.All(faction.Members, unit => Assert.Equal(faction.Id, unit.Faction));
        });
        Assert.Equal(21, life.Progress.Whispers.Count);
        Assert.Equal(105, Factions.Factions.SelectMany(faction => faction.Members).DistinctBy(unit => unit.Id).Count());
        Assert.Equal([1300, 1460, 1640, 1840, 2060, 2300, 2560], life.Progress.Standings.Select(standing => standing.BasePower).Order());
    }

    /// <summary>A Clay Treader isn't called a Lump beside it.</summary>
    [Fact]
    public void WhoeverIsNamedAfterARankBearsNoOther() => Assert.All(
        FactionIds.Main,
        hall => Assert.Equal(FactionCatalogue.NameOf(hall), life.RoleOf(Factions.MakeOrdinaryMember(hall))));

    [Fact]
    public void NobodyPaysForTheNamesOfAHallThatTheUnlitHaveEmptied()
    {
        Factions.FindFaction(FactionIds.PatientClay)!.Members.Clear();
        var ranking = new FactionRanking(life);

        // The hero's own hall is left out of the search, so the expected list holds only while he
        // belongs to a hall other than the emptied one.
        Assert.Equal([FactionIds.PatientClay], FactionIds.Main.Where(hall => hall != life.Hero.Faction && ranking.IsOpen(hall, FactionArchive.Members)));
    }

    [Fact]
    public void TheSameSeedGivesTheSamePeopleAndLibraries()
    {
        var other = TestWorld.Peopled();

        Assert.Equal(Portrait(life), Portrait(other));

        // The lines are joined as they come, so a member or library skill in another place fails
        // the comparison just as a different person would.
        static string Portrait(Playthrough life) => string.Join('\n', life.Factions.Factions.SelectMany(faction =>
            faction.Members.Select(unit => $"{unit} {unit.Level} {unit.RawPower}").Concat(faction.Library.Select(id => id.ToString()))));
    }

    [Fact]
    public void WhoeverMovesIsRankedAnewAndNobodyOutranksAHeroWhoLeads()
    {
        var strongest = Factions.FindFaction(FactionIds.SaffronHive)!.Members[^1];
        life.Hero.Rank = 5;

        Factions.Move(strongest, life.Hero.Faction!);

        Assert.DoesNotContain(strongest, Factions.MembersOf(FactionIds.SaffronHive));
        Assert.Equal(5, Factions.MembersOf(FactionIds.SaffronHive)[^1].Rank);
        // The arrival led his old hall, yet he loses rank 5 here because the hero already holds
        // it.
        Assert.DoesNotContain(Factions.MembersOf(life.Hero.Faction), unit => unit.Rank == 5);
        Assert.Equal(3, Factions.MembersOf(life.Hero.Faction).Count(unit => unit.Rank == 4));
    }

    [Theory]
    [InlineData(FactionIds.Founded)]
    [InlineData(FactionIds.Outcasts)]
    [InlineData(FactionIds.SaffronHive)]
    public void AHallThatTheHeroLedHasALeaderAgainOnceHeHasGone(string goal)
    {
        var hall = life.Hero.Faction!;
        life.Hero.Rank = 5;
        Factions.RerankPlayerFactionAsLeader();
        // While the hero leads, no listed member has rank 5, so the search falls back to one of
        // rank 4.
        Assert.Equal(4, Factions.FirstOfRank(5, hall).Rank);

        Factions.TransferMember(life.Hero, goal);

        Assert.Equal(Factions.MembersOf(hall)[^1], Factions.FirstOfRank(5, hall));
        Assert.Equal(5, Factions.FirstOfRank(5, hall).Rank);
    }

    [Fact]
    public void NewcomersToTheUnlitStandBehindTheirLeader()
    {
        var people = Factions.FindFaction(FactionIds.RollingDrum)!.Members.ToList();
        foreach (var unit in (Unit[])[people[2], people[5], people[^1]])
            Factions.TransferMember(unit, FactionIds.Outcasts);

        // The first arrival keeps the last place and later ones are put in just before him: [2],
        // then [5, 2], then [5, last, 2]. Not even the former leader of the Drum displaces him.
        Assert.Equal([people[5], people[^1], people[2]], Factions.MembersOf(FactionIds.Outcasts));
        Assert.Equal(people.Except(Factions.MembersOf(FactionIds.Outcasts)).ToHashSet(), [.. Factions.MembersOf(FactionIds.RollingDrum)]);
    }

    [Fact]
    public void WhoeverWasBornWithTheHeirsFaceIsHimselfWithAnother()
    {
        var mother = Factions.MembersOf(FactionIds.SaffronHive)[^1];
        var other = TestWorld.Peopled();
        // Emptied first, or the people generated by Peopled would still be among those checked
        // below.
        other.Factions.Factions.Clear();
        new FactionGenerator(other).Generate(mother.Portrait);

        var people = other.Factions.Factions.SelectMany(faction => faction.Members).ToList();
        Assert.DoesNotContain(people, unit => unit.Portrait == mother.Portrait);
        var twin = Assert.Single(people, unit => unit.Id == mother.Id);
        Assert.Equal((mother.Title, mother.Grade), (twin.Title, twin.Grade));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(8, 1)]
    public void YoungHeroesMeetBeginners(int level, int mostKnown)
    {
        life.Hero.RaiseLevel(level);

        var opponents = Factions.Opponents(FactionIds.PatientClay, powerLimit: 0, count: 4);

        Assert.Equal(4, opponents.Count);
        // Opponents whom the registry can't find by id are not members of it. At level 1 all four
        // must be such strangers, at level 8 at least three.
        Assert.InRange(opponents.Count(unit => Factions.FindUnit(unit.Id) is not null), 0, mostKnown);
        Assert.Equal(4, opponents.Distinct().Count());
    }

    /// <summary>The story sends everybody there with 600 merit in the first days.</summary>
    [Fact]
    public void EveryHallTeachesABeginnerAMoveForWhatHeCarries()
    {
        foreach (var (hall, seed) in FactionIds.Main.SelectMany(hall => Enumerable.Range(0, 15).Select(seed => (hall, seed))))
        {
            var life = TestWorld.NewLife(seed, hall);
            // Item kinds and skill styles are separate enums compared by number, so their values
            // must stay aligned for this match to mean anything.
            Assert.Contains(life.Factions.LibraryTier(1), offer =>
                offer is { RequiredLevel: 1, Cost: 600 } && life.Hero.Inventory.Bag.Exists(item => (int)item.Kind == (int)offer.Skill.Style));
        }
    }

    [Fact]
    public void LibrariesAreCutForGuestsAndTaughtInThreeTiers()
    {
        Assert.All(Factions.Factions, faction => Assert.InRange(faction.Library.Count, 4, 33));
        var own = Factions.PlayerFaction!;
        // The hall needs at least ten entries here, or RemoveRange would get a negative count and
        // throw.
        own.Library.RemoveRange(10, own.Library.Count - 10);

        // Ten entries split into 3, 3 and 4: what doesn't divide evenly goes to the last tier.
        Assert.Equal([3, 3, 4], Enumerable.Range(1, 3).Select(tier => Factions.LibraryTier(tier).Count));
        Assert.Equal([1400, 1400, 1400, 1800], Factions.LibraryTier(3).Select(offer => offer.Cost));
        // With ten entries left, 23 free slots put the limit at 33, the upper bound checked above.
        Assert.Equal(23, Factions.FreeLibrarySlots);
    }

    [Fact]
    public void TheFirstChildIsTheHeirAndTheNineteenthAncestorPushesOutTheFirst()
    {
        var first = life.Units.Create("unit.vey-child-1");
        Factions.AddChild(first);
        Factions.AddChild(life.Units.Create("unit.vey-child-2"));
        Assert.Equal([false, true], Factions.Children.Select(child => child.IsHeir));

        var line = Enumerable.Range(1, 19).Select(i => life.Units.Create($"unit.vey-{i}")).ToList();
        line.ForEach(Factions.AddAncestor);
        // Eighteen remain, in the order they were added; the nineteenth drops the one added first.
        Assert.Equal(line[1..], Factions.Ancestors);
    }
}
