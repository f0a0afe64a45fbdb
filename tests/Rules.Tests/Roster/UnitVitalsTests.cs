/*
 * Pins how hit points and gear act on each other: a new maximum rescales wounds, a lock stops
 * every change tried here, and worn pieces add to the stats until another takes their slot.
 */
using Mistvale.Items;

namespace Mistvale.Tests.Roster;

public class UnitVitalsTests
{
    /// <summary>
    /// Out of 100, 50 becomes 100 of 200 and 25 of 50. Zero comes out as 1, not 0.
    /// </summary>
    [Theory]
    [InlineData(50, 200, 100)]
    [InlineData(1, 200, 2)]
    [InlineData(0, 200, 1)]
    [InlineData(100, 50, 50)]
    [InlineData(50, 50, 25)]
    public void WoundsKeepTheirShareWhenTheMaximumChanges(int hp, int newMaximum, int expected)
    {
        var unit = People.Somebody(maxHp: 100);
        unit.Hp = hp;

        unit.SetMaxHpBase(newMaximum, fill: false);

        Assert.Equal(expected, unit.Hp);
    }

    [Fact]
    public void NothingHealsWhileHitPointsAreLocked()
    {
        var unit = People.Somebody();
        unit.Hp = 30;
        unit.HpLocked = true;

        unit.Heal(50);
        unit.Wound(10);
        Assert.Equal(30, unit.Hp);
    }

    [Fact]
    public void WornGearRaisesAndTakingItOffGivesBack()
    {
        var unit = People.Somebody(maxHp: 1000, attributes: 200);
        var sash = Piece(GearSlot.Sash, (GearStat.HitPointsPercent, 10), (GearStat.Attack, 40));
        unit.Wear(sash);
        Assert.Equal((1100, 240), (unit.MaxHp, unit.Attack));

        // The second sash pushes the first out of the slot: 200 × 1.5 = 300, without the earlier
        // 40 or the extra hit points.
        unit.Wear(Piece(GearSlot.Sash, (GearStat.AttackPercent, 50)));
        Assert.Equal((1000, 300), (unit.MaxHp, unit.Attack));
        Assert.False(sash.IsWorn);
    }

    [Theory]
    [InlineData(1500)]
    [InlineData(1000)]
    public void ChangingGearNeitherWoundsNorHeals(int hp)
    {
        var unit = People.Somebody(maxHp: 1000);
        var (stout, plain) = (Piece(GearSlot.Sash, (GearStat.HitPoints, 500)), Piece(GearSlot.Sash));
        unit.Wear(stout);
        unit.Hp = hp;

        // The plain sash leaves a maximum of 1000, yet after changing back a hero who had 1500
        // must have 1500 again.
        unit.Gain(() => unit.Wear(plain));
        unit.Gain(() => unit.Wear(stout));

        Assert.Equal(hp, unit.Hp);
    }

    private static GearPiece Piece(GearSlot slot, params (GearStat Stat, int Amount)[] stats) =>
        new() { Slot = slot, Stats = [.. stats.Select(stat => new GearBonus(stat.Stat, stat.Amount))] };
}
