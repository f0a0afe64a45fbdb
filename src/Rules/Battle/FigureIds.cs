namespace Mistvale.Battle;

/// <summary>Units that the rules of a battle know by their row.</summary>
internal static class FigureIds
{
    /// <summary>Somebody's savings stand in it.</summary>
    public const string TreasureJar = "unit.water-jar";

    public const string MasterOfTheUnlit = "unit.nobody-dusk";

    public const string OddLadle = "unit.odd-ladle";

    /// <summary>While one of these stands, their master does not fall.</summary>
    public static IReadOnlyList<string> Wicks { get; } = ["unit.wick-ember", "unit.wick-soot"];
}
