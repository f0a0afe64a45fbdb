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

        for (var first = 0; first + OnOneField <= crowd.Count; first++)
            Assert.Distinct(crowd.Skip(first).Take(OnOneField).Select(LookOf));

        Assert.All(crowd, unit => Assert.Equal(LookOf(unit), LookOf(units.Load(units.Save(unit), new NoLog())!)));
    }

    [Fact]
    public void Somebody_wears_a_coat_where_his_portrait_does()
    {
        using var game = new HubFixture();

        Assert.True(Build.Of(game.Life.Units.Create("unit.tam-bargain")!).HasCoat);
        Assert.False(Build.Of(game.Life.Units.Create("unit.odd-ladle")!).HasCoat);
    }

    private static (string?, Build) LookOf(Unit unit) => (unit.Portrait, Build.Of(unit));
}
