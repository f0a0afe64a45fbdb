/*
 * Draws a slot and then four bonuses from the caller's dice, so reordering the draws changes which
 * piece a seed gives. Grade sets the size of the first bonus only; the others are rolled alike for
 * every grade. The amount tables rely on GearStat placing percentages before HitPoints and the
 * other flat values after it.
 */
using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>Makes worn gear.</summary>
public static class GearFactory
{
    public const int MostGrades = 4;

    private const int StatsOfAPiece = 4;

    /// <summary>A new piece with four bonuses; grades above 4 count as 4. The same dice give the same piece.</summary>
    public static GearPiece Roll(int grade, RandomSource random)
    {
        grade = Math.Min(grade, MostGrades);
        var pool = Enum.GetValues<GearStat>().ToList();
        var slot = (GearSlot)random.Next(0, 3);
        var stats = new List<GearBonus>();
        while (stats.Count < StatsOfAPiece)
        {
            var stat = random.Take(pool);
            stats.Add(new GearBonus(stat, stats.Count == 0 ? MainAmount(stat, grade) : LesserAmount(stat, random)));
        }

        return new GearPiece { Slot = slot, Grade = grade, RefinesLeft = GearPiece.RefinesOf(grade), Stats = stats };
    }

    /// <summary>Flat bonuses count in larger steps than percentages.</summary>
    internal static int RefineStep(GearStat stat) => stat switch
    {
        GearStat.HitPoints => 40,
        > GearStat.HitPoints => 10,
        _ => 1,
    };

    /// <summary>
    /// Grade 3 gives 800 hit points, 80 of another flat value, or 20 percent.
    /// </summary>
    private static int MainAmount(GearStat stat, int grade) => stat switch
    {
        GearStat.HitPoints => 200 * (grade + 1),
        > GearStat.HitPoints => 20 * (grade + 1),
        _ => 5 * (grade + 1),
    };

    /// <summary>
    /// The upper bound is exclusive: 80 to 300, 8 to 30, or 1 to 4.
    /// </summary>
    private static int LesserAmount(GearStat stat, RandomSource random) => stat switch
    {
        GearStat.HitPoints => random.Next(80, 301),
        > GearStat.HitPoints => random.Next(8, 31),
        _ => random.Next(1, 5),
    };
}
