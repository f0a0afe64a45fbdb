using Mistvale.Texts;

namespace Mistvale.Items;

/// <summary>Says what worn gear does.</summary>
internal static class GearDescription
{
    /// <summary>The values as a player wants to read them: attributes first, then edges, then wards.</summary>
    public static IReadOnlyList<GearStat> Order { get; } =
    [
        GearStat.HitPointsPercent, GearStat.AttackPercent, GearStat.DefencePercent, GearStat.AgilityPercent, GearStat.SpiritPercent,
        GearStat.HitPoints, GearStat.Attack, GearStat.Defence, GearStat.Agility, GearStat.Spirit,
        GearStat.MaulEdge, GearStat.SabreEdge, GearStat.LanceEdge, GearStat.ChainEdge, GearStat.FanEdge, GearStat.BowEdge,
        GearStat.MaulWard, GearStat.SabreWard, GearStat.LanceWard, GearStat.ChainWard, GearStat.FanWard, GearStat.BowWard,
        GearStat.CommonWard, GearStat.Composure, GearStat.PerfectForm,
    ];

    public static string Line(GearBonus bonus) =>
        string.Format(bonus.Stat < GearStat.HitPoints ? GearTexts.PercentLine : GearTexts.FlatLine, Name(bonus.Stat), bonus.Amount);

    /// <summary>As a title ends with it: "of Agility".</summary>
    public static string TitleWord(GearStat stat) => GearTexts.ResourceManager.GetString($"{Stem(stat)}Title")!;

    public static string Name(GearStat stat) => GearTexts.ResourceManager.GetString(Stem(stat))!;

    /// <summary>A value bears one name, whether it is raised by percent or by points.</summary>
    private static string Stem(GearStat stat) => $"{stat}".Replace("Percent", "");
}
