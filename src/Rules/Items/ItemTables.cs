using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mistvale.Items;

/// <summary>The item table as it stands in its file.</summary>
internal sealed record ItemTable(
    IReadOnlyList<Item> Weapons,
    IReadOnlyList<Item> BattleItems,
    IReadOnlyList<Item> Materials,
    IReadOnlyList<Item> Consumables);

/// <summary>An inventory as it is saved. Each entry is read by itself, so that one bad one spoils no other.</summary>
internal sealed record SavedInventory(
    IReadOnlyList<JsonElement> Bag,
    IReadOnlyList<JsonElement> Store,
    IReadOnlyList<JsonElement> Materials,
    IReadOnlyList<JsonElement> SkillBooks,
    IReadOnlyList<JsonElement> Consumables);

internal sealed record SavedItem(string Id, int Count);

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(ItemTable))]
[JsonSerializable(typeof(SavedInventory))]
[JsonSerializable(typeof(SavedItem))]
internal sealed partial class ItemJson : JsonSerializerContext;
