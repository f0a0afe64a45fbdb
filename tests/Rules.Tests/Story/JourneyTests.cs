/*
 * Sends a hero to each stop of the game in turn, with seeded dice making his choices, and checks
 * that no fight is left open and nobody's hit points leave their range.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class JourneyTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ALongJourneyVisitsEveryKindOfStop(int seed)
    {
        var road = Wayfarer.New(seed);
        var dice = new RandomSource(seed);
        // Empty options can't be chosen, so the dice pick only among the indexes that have text.
        road.Player.Decide = (_, options) => dice.Pick(Enumerable.Range(0, options.Count).Where(index => options[index].Length > 0).ToArray());
        road.Game.Progress.AddCoins(200);
        road.Listen();

        foreach (var stop in road.Game.Stops)
        {
            road.GoTo(stop.Id);
            road.Listen();
            for (var step = 0; step < 12; step++)
                road.Step();

            Assert.Null(road.Game.Fight);
            Assert.All(road.Game.Team.Members, unit => Assert.InRange(unit.Hp, 0, unit.MaxHp));
        }

        Assert.True(road.Fights > 10);
        Assert.Equal(1, road.Game.Team.Members.Count(unit => unit.IsHero));
    }
}
