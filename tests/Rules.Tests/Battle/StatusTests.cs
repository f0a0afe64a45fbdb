using Mistvale.Battle;

namespace Mistvale.Tests.Battle;

/// <summary>What ails a unit, and for how long.</summary>
public sealed class StatusTests
{
    [Fact]
    public void PoisonTakesItsShareAtTheEndOfThreeTurns()
    {
        var field = new TestField();
        var foe = field.AddFoe(TestField.Somebody(hp: 10000));
        foe.Status.InflictPoison(10);

        // 1.2 % and 0.8 % for each point, of what is left.
        int[] left = [9080, 8245, 7487, 7487];
        Assert.All(left, hp =>
        {
            foe.Status.EndTurn();
            Assert.Equal(hp, foe.Hp);
        });
    }

    [Theory]
    [InlineData(false, 10, 6, 10)]
    [InlineData(false, 6, 10, 10)]
    [InlineData(true, 6, 10, 16)]
    public void TheStrongerAilmentStaysUnlessTheyAddUp(bool stacks, int first, int second, int strength)
    {
        var status = new TestField().AddFoe().Status;
        status.InflictWeakness(first, stacks);
        status.InflictWeakness(second, stacks);
        Assert.Equal(strength, status.Weakness.Strength);
    }

    [Fact]
    public void AWardSoothesAtOnceAndKeepsTheNextAway()
    {
        var status = new TestField().AddFoe().Status;
        status.InflictConfusion(10);
        status.GrantWeaknessWard(8, turns: 3);
        Assert.Equal(2, status.Confusion.Strength);

        status.InflictWeakness(8);
        Assert.False(status.Weakness.IsActive);
        status.InflictWeakness(9);
        Assert.Equal(1, status.Weakness.Strength);
    }

    [Fact]
    public void TheWeakStrikeSofterAndTheExposedAreHurtMore()
    {
        var field = new TestField();
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        var plain = foe.TakeHit(null, 1000, source: HitSource.Splash);
        foe.Status.InflictExposure(10);
        field.Hero.Status.InflictWeakness(10);

        // Nobody struck, so nobody's weakness counts; but whoever is exposed is exposed to the weather, too.
        Assert.Equal(plain, foe.TakeHit(null, 1000, source: HitSource.Splash));
        Assert.Equal(0.61f, foe.Status.ExposureStrength, 0.001f);
        Assert.Equal(0.31f, field.Hero.Status.WeaknessStrength, 0.001f);
    }

    [Fact]
    public void ThingsAreNeverIll()
    {
        var field = new TestField();
        var door = field.AddFoe(field.Realm.Units.Create("unit.wooden-door"));
        door.Status.InflictPoison(20);
        Assert.Equal(0, door.Status.NegativeTotal);
    }
}
