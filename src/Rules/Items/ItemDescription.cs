/*
 * Fills the sentences of ItemTexts with an item's numbers. Shields, remedies and consumables call
 * in from their Describe and get one line each; an empty string means nothing to say, and
 * Item.Description drops it. ItemCatalogue reads the description of each row while it loads, so a
 * text that asks for more numbers than it is given here fails then.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Items;

/// <summary>Says in words what an item does. The numbers are those that the rules use.</summary>
internal static class ItemDescription
{
    /// <summary>
    /// ItemCatalogue refuses a row above this. A higher limit needs a new arm in GradeName too,
    /// where everything outside 1 to 5 gets the sixth name.
    /// </summary>
    public const int MostGrades = 6;

    public static string GradeName(int grade) => grade switch
    {
        1 => ItemTexts.Grade1,
        2 => ItemTexts.Grade2,
        3 => ItemTexts.Grade3,
        4 => ItemTexts.Grade4,
        5 => ItemTexts.Grade5,
        _ => ItemTexts.Grade6,
    };

    /// <summary>What the weapon's way of fighting makes of its numbers.</summary>
    public static string WeaponStyle(Weapon weapon) => weapon switch
    {
        ThrownWeapon thrown => Thrown(thrown),
        { Kind: ItemKind.Sabre } => string.Format(ItemTexts.Sabre, weapon.Thirst, Percent(weapon.PerfectShare)),
        // The arm strikes everybody in full; only what the weapon adds is shared.
        { Kind: ItemKind.Maul } => string.Format(ItemTexts.Maul, Percent((1 + weapon.SideShare) / 2)),
        { Kind: ItemKind.Chain } => string.Format(ItemTexts.Chain, weapon.DefenceTaken, Percent(weapon.DefenceShare), weapon.Chance, weapon.Weakness),
        { Kind: ItemKind.Fan } => string.Format(ItemTexts.Fan, weapon.Chance, Percent(weapon.HealShare), Percent(weapon.AttributeShare)),
        { Kind: ItemKind.Lance } => string.Format(ItemTexts.Lance, weapon.Chance),
        { Kind: ItemKind.Bow } => string.Format(ItemTexts.Bow, weapon.Drift * 3 / 2, weapon.Graze),
        _ => "",
    };

    /// <summary>
    /// Keeps the order of the array and skips what is zero or less: an attack bonus of 12 and a
    /// critical chance of 5 give two parts, no bonus gives an empty string.
    /// </summary>
    public static string WeaponValues(Weapon weapon)
    {
        (int Value, string Text)[] values =
        [
            (weapon.AttackBonus, ItemTexts.Attack),
            (weapon.LifestealPercent, ItemTexts.Lifesteal),
            (weapon.DefenceIgnorePercent, ItemTexts.DefenceIgnore),
            (weapon.Penetration, ItemTexts.Penetration),
            (weapon.AccuracyBonus, ItemTexts.Accuracy),
            (weapon.CritChance, ItemTexts.CritChance),
        ];
        return string.Join(ItemTexts.ListSeparator, values.Where(value => value.Value > 0).Select(value => string.Format(value.Text, value.Value)));
    }

    public static string ShieldStyle(Shield shield) => shield.Kind switch
    {
        ItemKind.Cloak => string.Format(ItemTexts.Cloak, shield.Evasion, shield.EvasionPerHit, Percent(shield.HealShare)),
        ItemKind.Buckler => string.Format(ItemTexts.Buckler, shield.Chance, Percent(shield.ReturnShare)),
        _ => string.Format(ItemTexts.Coat, Percent(shield.SoftenShare)),
    };

    /// <summary>
    /// Defence counts the copies: base 40 and 5 per copy show 55 for three, but 40 for a catalogue
    /// row, whose Count is 0. Without a base there is no line, whatever a copy adds.
    /// </summary>
    public static string ShieldDefence(Shield shield) =>
        shield.BaseDefence < 1 ? "" : string.Format(ItemTexts.ShieldDefence, shield.Defence, shield.DefencePerCopy);

    /// <summary>
    /// The first arm that matches is the whole answer: with HealPercent 30 and PoisonWardTurns 2
    /// only the healing is told.
    /// </summary>
    public static string Remedy(Remedy remedy) => remedy switch
    {
        { HealPercent: > 0 } => string.Format(ItemTexts.Heals, remedy.HealPercent),
        { BringsFrenzy: true } => string.Format(ItemTexts.BringsFrenzy, remedy.Strength),
        { PoisonWardTurns: > 0 } => string.Format(ItemTexts.WardsPoison, remedy.Strength, remedy.PoisonWardTurns),
        { WeaknessWardTurns: > 0 } => string.Format(ItemTexts.WardsWeakness, remedy.Strength, remedy.WeaknessWardTurns),
        { HobbleWardTurns: > 0 } => string.Format(ItemTexts.WardsHobble, remedy.Strength, remedy.HobbleWardTurns),
        _ => "",
    };

    /// <summary>
    /// An exchange takes its numbers from the constants of MenuConsumable, so Gain is not shown for
    /// it.
    /// </summary>
    public static string Consumable(MenuConsumable item) => item.Effect switch
    {
        ConsumableEffect.Grain => string.Format(ItemTexts.GivesGrain, item.Gain),
        ConsumableEffect.AllStores => string.Format(ItemTexts.GivesAllStores, item.Gain),
        ConsumableEffect.Attack => string.Format(ItemTexts.RaisesAttack, item.Gain),
        ConsumableEffect.Defence => string.Format(ItemTexts.RaisesDefence, item.Gain),
        ConsumableEffect.Agility => string.Format(ItemTexts.RaisesAgility, item.Gain),
        ConsumableEffect.Spirit => string.Format(ItemTexts.RaisesSpirit, item.Gain),
        ConsumableEffect.HitPoints => string.Format(ItemTexts.RaisesHitPoints, item.Gain),
        ConsumableEffect.AllAttributes => string.Format(ItemTexts.RaisesAll, item.Gain, item.HitPointGain),
        ConsumableEffect.Exchange => string.Format(ItemTexts.Exchanged, MenuConsumable.ExchangeSet, MenuConsumable.ExchangeExperience),
        _ => "",
    };

    private static string Thrown(ThrownWeapon thrown)
    {
        var text = thrown.Effect switch
        {
            ThrownEffect.Hobble => ItemTexts.ThrownHobble,
            ThrownEffect.Exposure => ItemTexts.ThrownExposure,
            ThrownEffect.Poison => ItemTexts.ThrownPoison,
            ThrownEffect.Weakness => ItemTexts.ThrownWeakness,
            _ => ItemTexts.ThrownPlain,
        };
        var effect = string.Format(text, thrown.FirstDose);
        // AilmentsIn is given the sentence with its dose filled in, but without the share, which
        // is added only afterwards. If it finds nothing, the join leaves the sentence unchanged.
        effect = string.Join(' ', [effect, .. Words.AilmentsIn(effect)]);
        return thrown.HitPointShare > 0 ? $"{effect} {string.Format(ItemTexts.ThrownShare, Percent(thrown.HitPointShare))}" : effect;
    }

    /// <summary>
    /// Rounds before the cast, which alone would cut the decimals off. Exact halves go to the even
    /// number: 0.125 gives 12, 0.375 gives 38.
    /// </summary>
    private static int Percent(float share) => (int)MathF.Round(share * 100);
}
