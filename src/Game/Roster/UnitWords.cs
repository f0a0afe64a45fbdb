using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Skills;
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

    public static ValueLine PowerLine(Unit unit) => new("value.power", $"{unit.Power:N0}", icon: "menu.battle");

    public static ValueLine HitPointsLine(Unit unit) =>
        new("attribute.hit-points", $"{unit.MaxHp:N0}", SourcesOf(unit, stats => stats.MaxHp));

    /// <summary>How near somebody is to the hero's heart, and what that may lead to.</summary>
    public static ValueLine GoodwillLine(Playthrough life, Unit unit) =>
        new("value.goodwill", $"{unit.Goodwill:N0}", MayBeFriend(life, unit) ? string.Format(PersonTexts.GoodwillTip, unit.GoodwillPercent, unit.GoodwillChance) : "");

    /// <summary>What somebody lends the hero in a fight. Only friends do, and only those of his own hall come along.</summary>
    public static (string When, string Text)? HelpOf(Playthrough life, Unit unit)
    {
        var isFriend = life.Factions.Friends.Contains(unit);
        return (isFriend || MayBeFriend(life, unit)) && AllyBonus.Describe(unit.AllyBonusKind, unit.AllyBonusLevel) is { } help
            ? (isFriend && unit.Faction == life.Hero.Faction ? PersonTexts.AtYourSide : PersonTexts.AsAFriend, help)
            : null;
    }

    private static bool MayBeFriend(Playthrough life, Unit unit) =>
        unit.Gender != life.Hero.Gender && !life.IsHeroOutcast && life.Factions.FindUnit(unit.Id) == unit;

    public static ValueLine ElixirLine(Unit unit) =>
        new("value.elixirs", $"{unit.ElixirsTaken} / {unit.ElixirLimit}");

    /// <summary>What each attribute is good for.</summary>
    public static string AttributesExplained { get; } = string.Join('\n',
        ((string[])["attribute.hit-points", "attribute.attack", "attribute.defence", "attribute.agility", "attribute.spirit"]).Select(id => $"{Words.Name(id)}: {Words.Explain(id)}"));

    public static string GrowthText(CoreStats growth) =>
        string.Format(HeroTexts.Growth, growth.MaxHp, growth.Attack, growth.Defence, growth.Agility, growth.Spirit);

    /// <summary>What goes along into fights, the best moves first.</summary>
    public static IEnumerable<Skill> CarriedBy(Unit unit) =>
        unit.Equipped[0].OrderByDescending(move => move.Worth).Concat(unit.Equipped.Skip(1).SelectMany(slot => slot));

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
