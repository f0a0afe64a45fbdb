/*
 * Plays two short stays at each stop of the route and compares the resulting lines with a kept
 * text, so that a change in prices, prizes or fights shows as a changed line. Each stay has a new
 * road and dice seeded from its stop and number, so no stay influences another.
 */
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Tests;

/// <summary>A short stay at each stop of the ring, each with people and dice of its own: what is in purse and bags afterwards, and how everybody is.</summary>
public class JourneyScenes
{
    private const int Steps = 14;

    [Fact]
    public void EveryStopLeavesItsMark() => KeptLines.Compare("stops.txt",
        from stop in TestWorld.Catalogues.Route.Stops
        from stay in (int[])[1, 2]
        select $"{stop.Name}, stay {stay}: {Stay(stop, (stop.Index * 7) + stay)}");

    private static string Stay(RouteStop stop, int seed)
    {
        var road = Wayfarer.New(seed);
        var (team, dice) = (road.Game.Team, new RandomSource(seed));
        // Blank options can't be picked, so the dice draw among the indexes of those with text: of
        // "a", "" and "c" they draw 0 or 2.
        road.Player.Decide = (_, options) => dice.Pick(Enumerable.Range(0, options.Count).Where(index => options[index].Length > 0).ToArray());
        road.Game.Progress.AddCoins(200);
        team.AddMoney(600);
        // These 50 are taken off again where the wins are written.
        team.AddMerit(50);
        road.Listen();
        road.GoTo(stop.Id);
        road.Listen();
        for (var step = 0; step < Steps; step++)
            road.Step();

        var bags = team.Inventory;
        return string.Join("; ",
        [
            $"coppers {team.Money}, provisions {team.Provisions}, morale {team.Morale}, lessons {team.TrainingPoints}, coins {road.Game.Progress.Coins}, wins {team.Merit - 50} of {road.Fights}",
            .. team.Members.Select(unit => $"{unit.DisplayName} {unit.Hp}/{unit.MaxHp}"),
            string.Join(", ", bags.Bag.Concat(bags.Store).Concat(bags.Materials).Concat(bags.Consumables).Concat(bags.SkillBooks).Select(item => $"{item.Name} × {item.Count}")),
        ]);
    }
}
