using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What the pages about people have in common: the same value reads the same everywhere.</summary>
public static class UnitWords
{
    private static readonly (string Id, Func<CoreStats, int> Of)[] Attributes =
    [
        ("attribute.attack", stats => stats.Attack),
        ("attribute.defence", stats => stats.Defence),
        ("attribute.agility", stats => stats.Agility),
        ("attribute.spirit", stats => stats.Spirit),
    ];

    /// <summary>Rank and faction; pointing at it tells what the faction taught.</summary>
    public static Label RoleLabel(Playthrough life, Unit unit) => new(life.RoleOf(unit), TextStyle.Button)
    {
        Fill = Fill.Width,
        Align = Align.Centre,
        Tip = unit.FactionTrait is { Description: not "" } trait ? new HoverTip(PersonTexts.FactionGift, trait.Description) : null,
    };

    public static ValueLine PowerLine(Unit unit) => new("value.power", $"{unit.Power:N0}", icon: "menu.battle");

    public static IEnumerable<ValueLine> AttributeLines(Unit unit) =>
        Attributes.Select(value => new ValueLine(value.Id, $"{value.Of(unit.Stats):N0}", SourcesOf(unit, value.Of)));

    public static HoverTip TipOf(Unit unit, string id, Func<CoreStats, int> value) =>
        new(Words.Name(id), $"{Words.Explain(id)}\n{SourcesOf(unit, value)}".TrimEnd());

    /// <summary>How much of a value is inborn and trained, and how much comes from skills and from gear.</summary>
    private static string SourcesOf(Unit unit, Func<CoreStats, int> value)
    {
        var (all, own, learned) = (value(unit.Stats), value(unit.Core), value(unit.StatsFromSkills));
        return all == own ? "" : string.Format(PersonTexts.Sources, own, learned, all - own - learned);
    }
}
