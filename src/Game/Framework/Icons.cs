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

    public static string Of(Stock stock) => $"icons/resource.{stock.ToString().ToLowerInvariant()}";

    public static string Of(Item item) => "icons/item." + item switch
    {
        SkillBook book => book.IsPage ? "page" : "book",
        Remedy => item.Id.EndsWith("broth", StringComparison.Ordinal) ? "broth" : item.Id.EndsWith("tea", StringComparison.Ordinal) ? "tea" : "spirit",
        MenuConsumable food => food switch
        {
            { Id: ItemIds.SafeConduct } => "pass",
            { Id: ItemIds.ReadingSlip } => "slip",
            { Id: ItemIds.LetterOfPraise } => "letter",
            { Effect: ConsumableEffect.Exchange } => "trimmer",
            { Effect: ConsumableEffect.AllStores } => "goods",
            { IsElixir: true } => "jar",
            { Effect: ConsumableEffect.Grain } => "cake",
            _ => "gift",
        },
        { Category: ItemCategory.Keepsake } => "gift",
        { Category: ItemCategory.LostThing } => "thing",
        _ when item.Id.EndsWith("-oil", StringComparison.Ordinal) => "oil",
        _ => item.Kind switch
        {
            ItemKind.None when item is Weapon => "palm",
            ItemKind.None => item.Category.ToString().ToLowerInvariant(),
            ItemKind.Goods => "goods",
            _ => item.Kind.ToString().ToLowerInvariant(),
        },
    };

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

    public static string Of(StatusKind status) => "icons/status." + status switch
    {
        StatusKind.Cripple => "hobble",
        StatusKind.Confusion => "daze",
        StatusKind.PoisonWard => "clean-blood",
        StatusKind.CrippleWard => "sure-foot",
        StatusKind.WeaknessWard => "firm-hand",
        _ => status.ToString().ToLowerInvariant(),
    };

    public static string Of(AreaService service) => "icons/menu." + service switch
    {
        AreaService.PromotionHall => "promotion",
        AreaService.FactionHall => "library",
        AreaService.TrainingGround => "training",
        _ => "shop",
    };
}
