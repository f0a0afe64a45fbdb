/*
 * Turns goods, items, skills, talents and services into picture paths under "icons/", and tells
 * how to tint them. The Of overloads build a path from ids or fixed words and don't check that
 * such a picture exists. TintOf and IsColoured see only the finished path, so its prefix decides
 * the tint.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Which small picture stands for what.</summary>
public static class Icons
{
    /// <summary>
    /// Compared as prefixes, so "icons/item" also covers "icons/item.page".
    /// </summary>
    private static readonly string[] Coloured = ["icons/resource", "icons/item", "icons/purse", "icons/status"];

    /// <summary>Goods and states have their own colours; all other signs are white and take the ink's.</summary>
    public static Color TintOf(string icon) => IsColoured(icon) ? Color.White : Palette.Ink;

    public static bool IsColoured(string icon) => Array.Exists(Coloured, group => icon.StartsWith(group, StringComparison.Ordinal));

    public static string Of(Stock stock) => "icons/" + Words.IdOf(stock);

    /// <summary>
    /// The order of the arms matters: a page wins over its skill, and a reading skill over its
    /// category. A move's book goes by its weapon, so the style word "sabre" gives
    /// "icons/item.book-sabre".
    /// </summary>
    public static string Of(Item item) => item switch
    {
        SkillBook { IsPage: true } => "icons/item.page",
        SkillBook { Skill.Row: { IsReading: true } reading } => "icons/item." + reading.TextId["skill.".Length..],
        SkillBook { Skill: { Category: SkillCategory.Move } move } => $"icons/item.book-{Figure.WordOf(move.Style)}",
        SkillBook { Skill.Category: var kind } => $"icons/item.book-{WordOf(kind)}",
        _ => "icons/" + item.Id,
    };

    public static string Of(GearSlot slot) => $"icons/item.{slot.ToString().ToLowerInvariant()}";

    /// <summary>
    /// A portion without a Stock must name an item that the catalogue holds, as both are taken to
    /// be there.
    /// </summary>
    public static string Of(Realm realm, Portion part) =>
        part.Stock is { } stock ? Of(stock) : Of(realm.Catalogues.Items.Find(part.ItemId!)!);

    public static string Of(FightingStyle style) => "icons/style." + Figure.WordOf(style);

    public static string Of(SkillCategory category) => "icons/skill." + WordOf(category);

    public static string Of(StatusKind status) => "icons/" + status.WordId;

    /// <summary>
    /// Signs are borrowed from other groups, and the group sets the tint: GoodsRewards gives
    /// "icons/resource.grain", which keeps its colours, while SabreDamage gives
    /// "icons/style.sabre", which is inked. Kinds without an arm get the battle sign.
    /// </summary>
    public static string Of(BonusKind talent) => "icons/" + talent switch
    {
        BonusKind.PlaceGrowth => "value.talent",
        BonusKind.ChestDamage => "menu.treasure",
        BonusKind.WorkLuck => "menu.workshop",
        BonusKind.SabreDamage => "style.sabre",
        BonusKind.MaulDamage => "style.maul",
        BonusKind.LanceDamage => "style.lance",
        BonusKind.ChainDamage => "style.chain",
        BonusKind.FanDamage => "style.fan",
        BonusKind.BowDamage => "style.bow",
        BonusKind.Toughness => "attribute.defence",
        BonusKind.BeastDamage => "item.snowsill-wolfskin",
        BonusKind.GoodsRewards => "resource.grain",
        BonusKind.LoreRewards => "resource.lore",
        BonusKind.DefeatExperience => "menu.learn",
        BonusKind.SafePlaces => "menu.estate",
        BonusKind.HoldChance => "menu.collection",
        BonusKind.CheaperSkills => "menu.skills",
        BonusKind.FreeTraining => "menu.training",
        BonusKind.DoubleTreasure => "menu.travel",
        _ => "menu.battle",
    };

    public static string Of(AreaService service) => "icons/menu." + service switch
    {
        AreaService.PromotionHall => "promotion",
        AreaService.FactionHall => "library",
        AreaService.TrainingGround => "training",
        AreaService.WeaponCounter => "battle",
        AreaService.DearCounter => "treasure",
        AreaService.GoodsCounter => "pack",
        _ => "workshop",
    };

    /// <summary>
    /// Shared by skill signs and book pictures, so a changed word renames both. Books of moves
    /// don't come here, as they go by weapon.
    /// </summary>
    private static string WordOf(SkillCategory category) => category switch
    {
        SkillCategory.Move => "move",
        SkillCategory.Temper => "temper",
        SkillCategory.Habit => "habit",
        _ => "learning",
    };
}
