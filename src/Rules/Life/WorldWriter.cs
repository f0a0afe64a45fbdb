/*
 * Writes a realm as one UTF-8 JSON document that WorldReader can turn back into a life. Write puts
 * down plain values and progress first, then the hero, the factions with their people, the team
 * and whatever optional parts exist, all through one JSON writer into the buffer. Part and List
 * cover what has a JSON type description, while units, stocks, factions and the team have code of
 * their own. WorldReader finds members by name, so names matter here and their order does not.
 */
using System.Buffers;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>Writes a life down as one document. <see cref="WorldReader"/> reads it.</summary>
internal sealed class WorldWriter(Realm realm)
{
    /// <summary>Raised when older builds could not make sense of what is written.</summary>
    public const int Version = 1;

    /// <summary>
    /// 262144 bytes to start with; the buffer grows when a world needs more.
    /// </summary>
    private const int UsualSize = 1 << 18;

    private static readonly WorldJson Json = WorldJson.Default;

    /// <summary>
    /// Lives as long as the writer and is not emptied between calls, so take a new WorldWriter for
    /// each document.
    /// </summary>
    private readonly ArrayBufferWriter<byte> buffer = new(UsualSize);

    /// <param name="owner">Account whose game it is.</param>
    /// <param name="beforeDefeat">The world to which the hero may still go back, written in the same way.</param>
    public byte[] Write(string owner, byte[]? beforeDefeat)
    {
        var progress = realm.Progress;
        // Leaving this block flushes the JSON writer. The buffer holds the whole document only
        // after that, which is why it is read outside.
        using (var json = new Utf8JsonWriter(buffer))
        {
            json.WriteStartObject();
            json.WriteNumber("version", Version);
            json.WriteString("owner", owner);
            json.WriteNumber("seed", progress.Seed);
            json.WriteNumber("shopSeed", progress.ShopSeed);
            json.WriteNumber("lastClockTime", progress.LastClockTime);
            json.WriteNumber("lastDate", progress.LastDate);
            json.WriteString("currentPlace", progress.CurrentPlace);
            json.WriteBoolean("isBeforeFight", progress.IsBeforeFight);
            json.WriteBoolean("isInPlace", progress.IsInPlace);
            // The exact state lets the random sequence go on where it stopped. WorldReader takes
            // it only with the full count of numbers.
            List(json, "random", realm.Random.State, json.WriteNumberValue);

            Part(json, "calendar", progress.Calendar, Json.Calendar);
            Part(json, "lineage", progress.Lineage, Json.Lineage);
            Part(json, "dailyShop", progress.DailyShop, Json.DailyShop);
            Part(json, "means", progress.Means, Json.Means);
            Part(json, "milestones", progress.Milestones, Json.Milestones);
            Part(json, "contests", progress.Contests, Json.Contests);
            Part(json, "retinue", progress.Retinue, Json.Retinue);
            WriteStocks(json, progress.Stocks);
            // Only raised notices are written; WorldReader sets each one it finds to true.
            List(json, "notices", progress.Notices.Raised, Json.NoticeSlot);
            List(json, "untold", progress.Untold, Json.News);
            List(json, "bonuses", progress.Bonuses.Offers, Json.BonusOffer);
            List(json, "notables", progress.Whispers, Json.Whisper);
            List(json, "standings", progress.Standings, Json.FactionStanding);
            json.WriteNumber("gearCapacity", progress.Gear.Capacity);
            List(json, "gear", progress.Gear.Pieces, Json.GearPiece);
            Part(json, "tasks", progress.Tasks, Json.TaskLog);
            List(json, "activeTasks", progress.Tasks.Active, Json.GameEvent);
            // The keys are not saved, because WorldReader takes them again from the id of each
            // task.
            List(json, "commissions", progress.Tasks.Commissions.Values, Json.GameEvent);
            List(json, "goals", progress.Tasks.Goals, Json.Goal);
            Part(json, "map", progress.Map, Json.MapState);
            List(json, "places", progress.Map.Places.Values, Json.PlaceState);

            json.WritePropertyName("hero");
            // The one place where the hero is written in full; among faction members he is just an
            // id.
            UnitCatalogue.Write(json, realm.Hero);
            List(json, "factions", realm.Factions.Factions, faction => WriteFaction(json, faction));
            List(json, "children", realm.Factions.Children, unit => UnitCatalogue.Write(json, unit));
            List(json, "ancestors", realm.Factions.Ancestors, unit => UnitCatalogue.Write(json, unit));
            // Ids are enough, since WorldReader looks the friends up after loading the factions.
            List(json, "friends", realm.Factions.Friends.Select(friend => friend.Id), json.WriteStringValue);

            Part(json, "party", progress.Party, Json.PartyProgress);
            // Team, lost fight, naming and the world before defeat are left out when null, and
            // WorldReader takes a missing name as none.
            if (progress.Party.Team is { } team)
                WriteTeam(json, team);

            if (progress.LostFight is { } lost)
                Part(json, "lostFight", lost, Json.LostFight);
            if (progress.Naming is { } naming)
                Part(json, "naming", naming, Json.Naming);
            if (beforeDefeat is not null)
            {
                json.WritePropertyName("beforeDefeat");
                // Already a finished JSON document, so it goes in as it is. Nothing checks it
                // here: the caller must hand over well-formed UTF-8 JSON, or the whole save
                // becomes unreadable.
                json.WriteRawValue(beforeDefeat, skipInputValidation: true);
            }

            json.WriteEndObject();
        }

        // A copy, so the result does not depend on the buffer afterwards.
        return buffer.WrittenSpan.ToArray();
    }

    private static void Part<T>(Utf8JsonWriter json, string name, T part, JsonTypeInfo<T> type)
    {
        json.WritePropertyName(name);
        JsonSerializer.Serialize(json, part, type);
    }

    private static void List<T>(Utf8JsonWriter json, string name, IEnumerable<T> entries, JsonTypeInfo<T> type) =>
        List(json, name, entries, entry => JsonSerializer.Serialize(json, entry, type));

    /// <summary>
    /// The callback must write exactly one JSON value per entry. No entries still give an empty
    /// array, which WorldReader tells apart from a missing list.
    /// </summary>
    private static void List<T>(Utf8JsonWriter json, string name, IEnumerable<T> entries, Action<T> write)
    {
        json.WriteStartArray(name);
        foreach (var entry in entries)
            write(entry);

        json.WriteEndArray();
    }

    private static void WriteStocks(Utf8JsonWriter json, Stocks stocks)
    {
        json.WriteStartObject("stocks");
        foreach (var stock in Enum.GetValues<Stock>())
        {
            // Stored under the enum name, as in "[120, 3]" for 120 held at store level 3.
            // Reordering the enum does no harm, but a renamed stock no longer finds its saved
            // numbers.
            json.WriteStartArray(stock.ToString());
            json.WriteNumberValue(stocks[stock]);
            json.WriteNumberValue(stocks.StoreLevel(stock));
            json.WriteEndArray();
        }

        json.WriteEndObject();
    }

    private void WriteFaction(Utf8JsonWriter json, Faction faction)
    {
        json.WriteStartObject();
        json.WriteString("id", faction.Id);
        json.WriteString("homePlace", faction.HomePlace);
        json.WriteString("rival", faction.Rival);
        // Skills are saved by their text id, which WorldReader looks up in the skill catalogue.
        List(json, "library", faction.Library, skill => json.WriteStringValue(realm.Catalogues.Skills[skill].TextId));
        List(json, "members", faction.Members, unit => WriteMember(json, unit));
        json.WriteEndObject();
    }

    /// <summary>The hero has been written already.</summary>
    private void WriteMember(Utf8JsonWriter json, Unit unit)
    {
        // The bare string is the sign by which WorldReader puts in the hero it has already loaded;
        // other members are written as whole units.
        if (unit == realm.Hero)
            json.WriteStringValue(unit.Id);
        else
            UnitCatalogue.Write(json, unit);
    }

    /// <summary>
    /// The names must match those in WorldReader.ReadTeam; a number it does not find comes back as
    /// 0.
    /// </summary>
    private static void WriteTeam(Utf8JsonWriter json, Team team)
    {
        json.WriteStartObject("team");
        json.WriteNumber("money", team.Money);
        json.WriteNumber("provisions", team.Provisions);
        json.WriteNumber("merit", team.Merit);
        json.WriteNumber("morale", team.Morale);
        json.WriteNumber("trainingPoints", team.TrainingPoints);
        json.WriteNumber("placeIndex", team.PlaceIndex);
        json.WriteString("placeName", team.PlaceName);
        json.WriteNumber("placeProgress", team.PlaceProgress);
        json.WriteNumber("stepCount", team.StepCount);
        json.WriteBoolean("hasJoined", team.HasJoined);
        json.WritePropertyName("inventory");
        team.Inventory.Save().WriteTo(json);
        List(json, "members", team.Members, unit => UnitCatalogue.Write(json, unit));
        json.WriteEndObject();
    }
}
