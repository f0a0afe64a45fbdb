/*
 * Tries fights and promotions before their conditions are met and checks that no opponent appears.
 * Each entry sets up a life and asks for the fight itself; the test then plays the dialogue, lets
 * any battle run for a while and looks at who is on the field.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Fights that have to be earned. The hero asks for them too soon, and says yes to whatever he is asked.</summary>
public sealed class LockedDoorTests
{
    private const string Own = FactionIds.CopperToll;

    /// <summary>
    /// Each action both prepares the life and knocks, so the test needs nothing but the name.
    /// </summary>
    private static readonly Dictionary<string, Action<BattlingLife>> Doors = new()
    {
        ["the Snuffed Hall, while the valley is dark"] = valley => valley.Life.OfferSeatBattle(),
        ["a trial of the Unlit, with nobody's strength"] = valley =>
        {
            valley.Join(FactionIds.Outcasts, 3);
            valley.Life.OfferSeatBattle();
        },
        ["the master with the book, while the valley is dark"] = valley =>
        {
            // The duel has to be pending before it is offered, so that the offer has a book and a
            // master to refer to.
            valley.Life.Progress.Contests.PendingDuel = new PendingDuel { BookId = "book.heron-waits", MasterId = valley.Life.Factions.FirstOfRank(5, Own).Id, Strength = 2 };
            valley.Life.OfferMasterDuel();
        },
        ["a promotion, and nothing done for the hall"] = valley => AskToRise(valley, rank: 2, level: 100, tasks: 0),
        ["a promotion as a beginner"] = valley => AskToRise(valley, rank: 2, level: 0, tasks: 99),
        ["the leader's chair, and nothing done for the hall"] = valley => AskToRise(valley, rank: 4, level: 100, tasks: 0),
        ["the Bounty Barn without a Safe-Conduct"] = valley => new PlaceMenu(valley.Life, valley.Life.Map.FindPlace(PlaceIds.BountyBarn)!).Open(),
    };

    public static TheoryData<string> Names => [.. Doors.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void NobodyComesOutBeforeItIsEarned(string door)
    {
        var valley = new BattlingLife();
        Doors[door](valley);
        valley.Player.Listen(valley.Life.Dialogue);
        // A battle is given up to 500 steps in which an opponent could still come out. The limit
        // also ends a battle that would go on for good.
        for (var step = 0; step < 500 && valley.Life.IsInBattle; step++)
            valley.Battle.Step();

        Assert.DoesNotContain(valley.Battle.Units, unit => !unit.IsHero);
        // An empty field alone would also pass if the request had done nothing at all, so the hero
        // must have been told something.
        Assert.NotEmpty(valley.Read);
    }

    /// <summary>
    /// Keeps the conditions apart: level 100 with 0 tasks tests the missing service, level 0 with
    /// 99 tasks the missing experience. The hero must be in his hall and ready for a command before
    /// he asks, because the request goes through the battle there.
    /// </summary>
    private static void AskToRise(BattlingLife valley, int rank, int level, int tasks)
    {
        valley.Life.Hero.Rank = rank;
        valley.Life.Hero.RaiseLevel(level);
        valley.Life.Progress.Means.FactionTasksDone = tasks;
        valley.StartAt(Own);
        valley.WaitForCommand();
        new AreaServices(valley.Battle).AskToRise();
    }
}
