/*
 * Checks poison, weakness, confusion, exposure and wards on units standing in a TestField.
 * Ailments are inflicted directly through a unit's Status, and the tests then read their strength
 * or let a turn or a blow show their effect. Each test sets up a field of its own, so nothing
 * carries over.
 */
using Mistvale.Battle;
using Mistvale.World;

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
        // Ten points take 1.2 + 10 × 0.8 = 9.2 percent, and the fraction of a loss is dropped:
        // 920, then 835, then 758. The fourth value repeats the third because the poison has run
        // out.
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

        // The ward of 8 has already cut the confusion from 10 to 2 and is not used up by it: a
        // weakness of 8 vanishes, and of 9 only 1 remains.
        status.InflictWeakness(8);
        Assert.False(status.Weakness.IsActive);
        status.InflictWeakness(9);
        Assert.Equal(1, status.Weakness.Strength);
    }

    /// <summary>800 of a blow of 400; 0.31 of the weak one's force and 0.61 of the exposed one's hide are gone.</summary>
    [Theory]
    [InlineData(false, false, 800)]
    [InlineData(true, false, 601)]
    [InlineData(false, true, 1288)]
    [InlineData(true, true, 968)]
    public void TheWeakStrikeSofterAndTheExposedAreHurtMore(bool isWeak, bool isExposed, int damage)
    {
        var field = new TestField();
        var (striker, foe) = (field.Hero, field.AddFoe(TestField.Somebody(hp: 1000000, defence: 0)));
        field.Stand(striker, Terrain.Water);
        field.Stand(foe, Terrain.Water);
        striker.Status.InflictWeakness(isWeak ? 10 : 0);
        foe.Status.InflictExposure(isExposed ? 10 : 0);

        // Exposure multiplies what weakness has left: 800 × 1.61 = 1288, and 601 × 1.61 is about
        // 968.
        Assert.Equal(damage, foe.TakeHit(striker, 400, source: HitSource.Splash));
    }

    /// <summary>Whoever has won with his last breath keeps it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheConfusedStrikeThemselvesDownOnlyInAFight(bool isFought)
    {
        var field = new TestField();
        if (isFought)
            field.AddFoe();

        field.Hero.Status.InflictConfusion(10);
        // So few hit points that his own blow is enough to fell him.
        field.Hero.Unit.Hp = 10;
        field.Hero.TurnBegins(field.Hero);
        Assert.Equal(isFought, field.Hero.IsDown);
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
