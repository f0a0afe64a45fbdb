using Mistvale.Core;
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

    /// <summary>What so much of it does for whoever wears it.</summary>
    public static string Explain(GearBonus bonus) => bonus.Stat switch
    {
        < GearStat.MaulWard => $"{ExplainAttribute(bonus.Stat)} {string.Format(GearTexts.PercentTip, bonus.Amount)}",
        >= GearStat.HitPoints => $"{ExplainAttribute(bonus.Stat)} {GearTexts.FlatTip}",
        GearStat.Composure => string.Format(GearTexts.ComposureTip, bonus.Amount, GearBonuses.ComposureCap),
        var stat => string.Format(GearTexts.ResourceManager.GetString($"{stat}Tip")!, bonus.Amount, GearBonuses.WardCap),
    };

    /// <summary>As a title ends with it: "of Agility".</summary>
    public static string TitleWord(GearStat stat) => GearTexts.ResourceManager.GetString($"{Stem(stat)}Title")!;

    public static string Name(GearStat stat) => GearTexts.ResourceManager.GetString(Stem(stat))!;

    private static string ExplainAttribute(GearStat stat) =>
        Words.Explain(stat is GearStat.HitPoints or GearStat.HitPointsPercent ? "attribute.hit-points" : $"attribute.{Stem(stat).ToLowerInvariant()}");

    /// <summary>A value bears one name, whether it is raised by percent or by points.</summary>
    private static string Stem(GearStat stat) => $"{stat}".Replace("Percent", "");
}
