/*
 * Shapes of the item table and of a saved inventory, with the generated JSON readers for both. The
 * table refuses properties it does not know. Inventory.Load looks up the five saved lists by their
 * camel-case names, so a renamed parameter of SavedInventory must be renamed there too.
 */
using System.Text.Json.Serialization;

namespace Mistvale.Items;

/// <summary>The item table as it stands in its file.</summary>
internal sealed record ItemTable(
    IReadOnlyList<Item> Weapons,
    IReadOnlyList<Item> BattleItems,
    IReadOnlyList<Item> Materials,
    IReadOnlyList<Item> Consumables);

/// <summary>An inventory as it is saved.</summary>
internal sealed record SavedInventory(
    IReadOnlyList<SavedItem> Bag,
    IReadOnlyList<SavedItem> Store,
    IReadOnlyList<SavedItem> Materials,
    IReadOnlyList<SavedItem> SkillBooks,
    IReadOnlyList<SavedItem> Consumables);

/// <summary>
/// Only id and count are saved; the rest comes from the catalogue. An entry that lacks either fails
/// to read, and Inventory.Load leaves it out.
/// </summary>
internal sealed record SavedItem(string Id, int Count);

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, RespectRequiredConstructorParameters = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(ItemTable))]
internal sealed partial class ItemJson : JsonSerializerContext;

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, RespectRequiredConstructorParameters = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(SavedInventory))]
[JsonSerializable(typeof(SavedItem))]
internal sealed partial class SavedItemJson : JsonSerializerContext;
