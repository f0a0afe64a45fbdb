/*
 * Rolls gear from seeded dice and checks its bonuses, its refining and the sum of what is worn.
 * Pieces rolled from equal seeds are compared, so that a result depending on anything but the dice
 * would show.
 */
using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Tests.Items;

public sealed class GearTests
{
    /// <summary>
    /// Refines rise by three a grade from 10 to 16, but grade 7 has 20 and not 28.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(2, 13)]
    [InlineData(3, 16)]
    [InlineData(7, 20)]
    public void APieceIsRolledTheSameFromTheSameDice(int grade, int refines)
    {
        var piece = GearFactory.Roll(grade, new RandomSource(43));
        var twin = GearFactory.Roll(grade, new RandomSource(43));

        Assert.Equal(piece.Stats, twin.Stats);
        Assert.Equal(4, piece.Stats.Select(bonus => bonus.Stat).Distinct().Count());
        Assert.Equal((refines, 1), (piece.RefinesLeft, piece.RefineLevel));
    }

    [Fact]
    public void RefiningRaisesALesserBonusAndCannotBeTriedAgainForMore()
    {
        var piece = GearFactory.Roll(2, new RandomSource(7));
        var twin = GearFactory.Roll(2, new RandomSource(7));
        var main = piece.Stats[0];
        var before = piece.Stats.ToList();

        // Refine is given no dice, so the gain must follow from the piece itself. The twin gets
        // the same one, and trying again from an earlier state wins nothing better.
        var gain = piece.Refine();

        Assert.Equal(gain, twin.Refine());
        Assert.Equal(main, piece.Stats[0]);
        Assert.Equal(gain.Amount, piece.Stats.Sum(bonus => bonus.Amount) - before.Sum(bonus => bonus.Amount));
        Assert.Equal((12, 2), (piece.RefinesLeft, piece.RefineLevel));
    }

    /// <summary>
    /// A brace left over would be a gap in the wording that no value has filled.
    /// </summary>
    [Fact]
    public void EveryValueSaysWhatItDoes() =>
        Assert.All(Enum.GetValues<GearStat>(), stat => Assert.DoesNotContain("{", new GearBonus(stat, 7).Explanation));

    [Fact]
    public void WardsAddUpToTheirCapAndNothingWornHurts()
    {
        // The wards of 30 + 30 and the composure of 30 + 45 must end at their caps, and the attack
        // of -5 at 0.
        GearPiece[] worn =
        [
            new() { Stats = [new(GearStat.MaulWard, 30), new(GearStat.Composure, 30), new(GearStat.Attack, -5)] },
            new() { Stats = [new(GearStat.MaulWard, 30), new(GearStat.Composure, 45), new(GearStat.BowEdge, 12)] },
        ];
        var sum = new GearBonuses(worn);

        Assert.Equal((GearBonuses.WardCap, GearBonuses.ComposureCap), (sum.Ward(ItemKind.Maul), sum[GearStat.Composure]));
        Assert.Equal((12, 0, 0, 0), (sum.Edge(ItemKind.Bow), sum.Edge(ItemKind.Palm), sum.Ward(ItemKind.Palm), sum[GearStat.Attack]));
    }
}
