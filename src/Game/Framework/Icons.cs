using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Which small picture stands for what.</summary>
public static class Icons
{
    private static readonly string[] Coloured = ["icons/resource", "icons/item", "icons/purse", "icons/status"];

    /// <summary>Goods and states have their own colours; all other signs are white and take the ink's.</summary>
    public static Color TintOf(string icon) =>
        Array.Exists(Coloured, group => icon.StartsWith(group, StringComparison.Ordinal)) ? Color.White : Palette.Ink;

    public static string Of(Stock stock) => "icons/" + Words.IdOf(stock);

    public static string Of(Item item) => item is SkillBook book ? book.IsPage ? "icons/item.page" : "icons/item.book" : "icons/" + item.Id;

    public static string Of(GearSlot slot) => $"icons/item.{slot.ToString().ToLowerInvariant()}";

    public static string Of(Realm realm, Portion part) =>
        part.Stock is { } stock ? Of(stock) : Of(realm.Catalogues.Items.Find(part.ItemId!)!);

    public static string Of(ActionKind style) => "icons/style." + Figure.WordOf(style);

    public static string Of(SkillCategory category) => "icons/skill." + category switch
    {
        SkillCategory.Action => "move",
        SkillCategory.BattleFirst => "temper",
        SkillCategory.BattleSecond => "habit",
        _ => "learning",
    };

    public static string Of(StatusKind status) => "icons/" + status.WordId;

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
}
