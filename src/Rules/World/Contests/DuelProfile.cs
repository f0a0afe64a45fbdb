using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>
/// Another player's hero and the friends who stay with him, as they stand in a text. The text comes from outside, so
/// nothing in it is believed that couldn't have been reached by playing.
/// </summary>
/// <param name="Name">Under which the other player is met.</param>
/// <param name="Friends">By which his friends are made anew. Whoever is one of many has a number, and so the same face here.</param>
/// <param name="Power">What the other game thought of them all.</param>
/// <param name="Line">What was left on the table with him; empty for most.</param>
public sealed record DuelProfile(string Name, Unit Hero, IReadOnlyList<string> Friends, int Power, string Line = "")
{
    public const int LongestName = 16;

    private const int LongestLine = 120;

    private const int MostFriends = 10;
    private const int MostHp = 300000;
    private const int MostOfAnAttribute = 15000;
    private const int MostMastery = 1000;
    private const int MostOfARating = 300;
    private const int MostPenetration = 2000;

    /// <summary>Copies make gear stronger. So many of the finest cost a million silver.</summary>
    private const int MostOfAThing = 50;

    /// <summary>What each of the friends was worth there.</summary>
    public int PowerOfFriend { get; init; }

    /// <summary>What all who come are worth.</summary>
    public int Strength => Hero.Power + (PowerOfFriend * Friends.Count);

    /// <summary>The own hero as others will meet him.</summary>
    public static string Write(Realm realm, string name, int stake)
    {
        var friends = new Companions(realm).Gather().Select(friend => friend.Id);
        return Write(name, realm.Units.Save(realm.Hero).GetRawText(), friends, stake, PowerOf(realm)).ToJsonString();
    }

    /// <summary>What the own hero and his friends are worth to others.</summary>
    public static int PowerOf(Realm realm) => (2 * realm.Hero.Power) + new Companions(realm).Gather().Sum(friend => friend.Power);

    internal static JsonObject Write(string name, string hero, IEnumerable<string> friends, int stake, int power) => new()
    {
        ["name"] = name,
        ["hero"] = hero,
        ["roster"] = new JsonArray([.. friends.Select(friend => JsonValue.Create(friend))]).ToJsonString(),
        ["stake"] = stake,
        ["power"] = power,
    };

    /// <summary>Whoever stands in the text; none when it is broken or names no hero that anybody knows.</summary>
    public static DuelProfile? Read(Realm realm, string text)
    {
        try
        {
            if (JsonNode.Parse(text) is not JsonObject entries || Text(entries, "hero") is not { } saved)
                return null;

            using var document = JsonDocument.Parse(saved);
            if (!KnowsOnlySkills(document.RootElement) || realm.Units.Load(document.RootElement, realm.Log) is not { } hero)
                return null;

            Temper(realm, hero);
            string[] friends = Text(entries, "roster") is { Length: > 0 } list && JsonNode.Parse(list) is JsonArray ids
                ? [.. ids.Select(id => id is JsonValue value && value.TryGetValue(out string? known) ? known : "")]
                : [];
            var come = friends.Where(id => realm.Catalogues.Units.Find(id) is not null).Take(MostFriends);
            var power = entries["power"] is JsonValue number && number.TryGetValue(out int worth) ? Math.Max(0, worth) : 0;
            return new DuelProfile(Clean(Text(entries, "name")) ?? hero.DisplayName, hero, [.. come], power, Clean(Text(entries, "line"), LongestLine) ?? "")
            {
                // The other game counts its hero twice, and a founder has more friends than there is room for here.
                PowerOfFriend = Math.Max(0, power - (2 * hero.Power)) / Math.Max(1, friends.Length),
            };
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException or InvalidOperationException)
        {
            return null;
        }
    }

    private static bool KnowsOnlySkills(JsonElement hero) =>
        !hero.TryGetProperty("learned", out var learned) || learned.ValueKind != JsonValueKind.Array
        || learned.EnumerateArray().All(skill => skill.ValueKind == JsonValueKind.Object);

    private static string? Text(JsonObject entries, string name) =>
        entries[name] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    /// <summary>A name that fits on a line; none when nothing is left of it.</summary>
    private static string? Clean(string? name, int longest = LongestName)
    {
        var letters = new string([.. (name ?? "").Where(letter => !char.IsControl(letter) && letter is not ('[' or ']')).Take(longest)]).Trim();
        return letters == "" ? null : letters;
    }

    /// <summary>Fights as one of many here: with all that his skills gave him, and with no more than play can reach.</summary>
    private static void Temper(Realm realm, Unit hero)
    {
        hero.IsHero = true;
        var full = new CoreStats(hero.MaxHp, hero.Attack, hero.Defence, hero.Agility, hero.Spirit);
        var hand = new Masteries(
            HandFor(FightingStyle.Maul), HandFor(FightingStyle.Sabre), HandFor(FightingStyle.Lance),
            HandFor(FightingStyle.Chain), HandFor(FightingStyle.Fan), HandFor(FightingStyle.Bow));
        hero.IsHero = hero.IsAncestor = hero.IsHeir = false;
        hero.Masteries = hand;
        hero.SetCoreStats(new CoreStats(
            Math.Clamp(full.MaxHp, 1, MostHp),
            Limit(full.Attack, MostOfAnAttribute),
            Limit(full.Defence, MostOfAnAttribute),
            Limit(full.Agility, MostOfAnAttribute),
            Limit(full.Spirit, MostOfAnAttribute)));

        (hero.Accuracy, hero.Evasion) = (Limit(hero.Accuracy, MostOfARating), Limit(hero.Evasion, MostOfARating));
        (hero.CritChance, hero.DefenceIgnore) = (Limit(hero.CritChance, 100), Limit(hero.DefenceIgnore, 100));
        (hero.Penetration, hero.OwnCritDamage) = (Limit(hero.Penetration, MostPenetration), Limit(hero.OwnCritDamage, MostOfARating));

        hero.Rank = Limit(hero.Rank, GameConstants.TopRank);
        hero.Goodwill = 0;
        hero.GivenName = Clean(hero.GivenName);
        if (hero.Faction is not (FactionIds.Founded or FactionIds.Outcasts) && !FactionRegistry.IsMainFaction(hero.Faction))
            hero.Faction = FactionIds.Outcasts;
        if (realm.Catalogues.Units.Find(hero.Portrait ?? "") is null)
            hero.Portrait = realm.Catalogues.Units.Find(hero.TemplateId)!.Portrait;

        var bag = hero.Inventory.Bag;
        bag.RemoveRange(Math.Min(bag.Count, GameConstants.BagLimit), Math.Max(0, bag.Count - GameConstants.BagLimit));
        bag.RemoveAll(item => item.Count < 1);
        bag.ForEach(item => item.Count = Math.Min(item.Count, MostOfAThing));

        int HandFor(FightingStyle style) => (int)Math.Clamp(hero.Mastery(style) * 100, 0, MostMastery);
    }

    private static int Limit(int value, int most) => Math.Clamp(value, 0, most);
}
