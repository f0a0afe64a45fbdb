using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>What a thing is worth to whoever uses it: the one number that tells it from others of its kind.</summary>
/// <param name="Id">What it adds to, as the words know it.</param>
/// <param name="Format">How the number is written.</param>
public sealed record Strength(string Id, float Value, string Format = "+{0:N0}")
{
    /// <summary>Where its picture has another name than the word.</summary>
    public string Icon { get; init; } = Id;

    public string Amount => string.Format(Format, Value);

    /// <summary>"Attack +105".</summary>
    public string Text => $"{Words.Name(Id)} {Amount}";

    public static Strength? Of(Item item) => item switch
    {
        Weapon { AttackBonus: > 0 } weapon => new("attribute.attack", weapon.AttackBonus),
        Shield { BaseDefence: > 0 } shield => new("attribute.defence", shield.Defence),
        Remedy { HealPercent: > 0 } remedy => new("attribute.hit-points", remedy.HealPercent, "{0}%"),
        Remedy { BringsFrenzy: true } remedy => new("status.frenzy", remedy.Strength),
        Remedy { PoisonWardTurns: > 0 } remedy => new("status.clean-blood", remedy.Strength),
        Remedy { WeaknessWardTurns: > 0 } remedy => new("status.firm-hand", remedy.Strength),
        Remedy { HobbleWardTurns: > 0 } remedy => new("status.sure-foot", remedy.Strength),
        MenuConsumable food when IdOf(food.Effect) is { } id => new(id, food.Gain),
        _ => null,
    };

    /// <summary>What the owner carries into a fight for the same purpose.</summary>
    public static Item? Rival(Inventory owner, Item item) => item switch
    {
        ThrownWeapon => null,
        Weapon weapon => owner.Bag.OfType<Weapon>().Where(other => other is not ThrownWeapon && other.Style == weapon.Style).MaxBy(other => other.AttackBonus),
        Shield => owner.FirstShield,
        _ => null,
    };

    /// <summary>Whether it would do more than that. Of coats, cloaks and bucklers the finer one does: the plain ones have no number.</summary>
    public static bool IsBetter(Inventory owner, Item item) => Rival(owner, item) switch
    {
        null => false,
        Shield worn when worn.Id != item.Id => item.Grade > worn.Grade,
        var rival => Of(item)?.Value > Of(rival)?.Value,
    };

    private static string? IdOf(ConsumableEffect effect) => effect switch
    {
        ConsumableEffect.Grain => "resource.grain",
        ConsumableEffect.Attack => "attribute.attack",
        ConsumableEffect.Defence => "attribute.defence",
        ConsumableEffect.Agility => "attribute.agility",
        ConsumableEffect.Spirit => "attribute.spirit",
        ConsumableEffect.HitPoints => "attribute.hit-points",
        _ => null,
    };
}
