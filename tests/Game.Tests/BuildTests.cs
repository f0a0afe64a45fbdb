/*
 * Checks what makes people recognisable: portrait, build, coat and robe. Each test opens a
 * HubFixture and creates units through its Life.Units. LookOf joins portrait and Build into one
 * value, so two people count as alike when both parts are equal.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Screens;

namespace Mistvale.Tests;

public sealed class BuildTests
{
    private const int OnOneField = 8;

    /// <summary>By face, build and dress; and whoever is met again has not changed.</summary>
    [Theory]
    [InlineData("unit.lookout")]
    [InlineData("unit.ditch-knight")]
    [InlineData("unit.toll-porter")]
    public void No_two_of_a_crowd_on_the_field_look_alike(string kind)
    {
        using var game = new HubFixture();
        var units = game.Life.Units;
        var crowd = Enumerable.Range(0, 30).Select(_ => units.CreateOneOf(kind)).ToList();

        // The window slides by one: with 30 people and 8 to a field, first runs from 0 to 22.
        // Repeats further apart than a window are allowed.
        for (var first = 0; first + OnOneField <= crowd.Count; first++)
            Assert.Distinct(crowd.Skip(first).Take(OnOneField).Select(LookOf));

        // The look must come out the same after a save and a load.
        Assert.All(crowd, unit => Assert.Equal(LookOf(unit), LookOf(units.Load(units.Save(unit), new NoLog())!)));
    }

    /// <summary>Also when he has moved to another hall.</summary>
    [Fact]
    public void Somebody_wears_what_he_wears_on_his_portrait()
    {
        using var game = new HubFixture();
        var units = game.Life.Units;

        Assert.True(Build.Of(units.Create("unit.tam-bargain")).HasCoat);
        Assert.False(Build.Of(units.Create("unit.odd-ladle")).HasCoat);
        // The second unit is created in another hall, yet its robe must match.
        Assert.Equal(
            FactionColours.RobeOf(game.Life, units.Create("unit.clay-treader")),
            FactionColours.RobeOf(game.Life, units.Create("unit.mudlow", FactionIds.QuietLedger)));
    }

    private static (string?, Build) LookOf(Unit unit) => (unit.Portrait, Build.Of(unit));
}
