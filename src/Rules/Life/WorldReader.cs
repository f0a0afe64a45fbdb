using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>
/// Reads what <see cref="WorldWriter"/> wrote into a fresh life. Whoever or whatever nobody knows any more is
/// left out and logged; the rest of the world goes on.
/// </summary>
internal sealed class WorldReader(LifeHost host, JsonElement root)
{
    private static readonly WorldJson Json = WorldJson.Default;

    /// <summary>The whole life.</summary>
    /// <exception cref="JsonException">A part is missing or of the wrong kind: this is no saved world.</exception>
    public Playthrough Read()
    {
        var random = new RandomSource(0) { State = [.. Member(root, "random").EnumerateArray().Select(part => part.GetUInt64())] };
        var life = new Playthrough(host, ReadProgress(), random);
        ReadFactions(life);
        ReadTeam(life);
        return life;
    }

    public SaveData ReadProgress()
    {
        var lineage = Part(root, "lineage", Json.Lineage);
        var units = host.Catalogues.UnitsFor(lineage.Terms);
        var progress = new SaveData
        {
            Hero = units.Load(Member(root, "hero"), host.Log) ?? throw new JsonException("The hero cannot be read."),
            Seed = Number(root, "seed"),
            ShopSeed = Number(root, "shopSeed"),
            LastClockTime = Member(root, "lastClockTime").GetInt64(),
            CurrentPlace = Text(root, "currentPlace"),
            IsBeforeFight = root.TryGetProperty("isBeforeFight", out var isBefore) && isBefore.GetBoolean(),
            Calendar = Part(root, "calendar", Json.Calendar),
            Lineage = lineage,
            DailyShop = Part(root, "dailyShop", Json.DailyShop),
            Means = Part(root, "means", Json.Means),
            Milestones = Part(root, "milestones", Json.Milestones),
            Contests = Part(root, "contests", Json.Contests),
            Retinue = Part(root, "retinue", Json.Retinue),
            Bonuses = new BonusBoard { Offers = List(root, "bonuses", Json.BonusOffer) },
            Notables = List(root, "notables", Json.Notable),
            Gear = new GearRack { Capacity = Number(root, "gearCapacity"), Pieces = List(root, "gear", Json.GearPiece) },
            Tasks = Part(root, "tasks", Json.TaskLog),
            Map = Part(root, "map", Json.MapState),
            Party = Part(root, "party", Json.PartyProgress),
        };
        ReadStocks(progress.Stocks);
        progress.Tasks.Active.AddRange(List(root, "activeTasks", Json.GameEvent));
        List(root, "commissions", Json.GameEvent).ForEach(job => progress.Tasks.Commissions[job.Id] = job);
        progress.Tasks.Goals.AddRange(List(root, "goals", Json.TaskEntry));
        List(root, "places", Json.PlaceState).ForEach(place => progress.Map.Places[place.Id] = place);
        List(root, "notices", Json.NoticeSlot).ForEach(slot => progress.Notices[slot] = true);
        List(root, "standings", Json.FactionStanding).ForEach(progress.Standings.Add);
        return progress;
    }

    /// <summary>The people of the journey, if there was one.</summary>
    public void ReadTeam(Playthrough life)
    {
        if (root.TryGetProperty("team", out var team))
            life.Progress.Party.Team = ReadTeam(life, team);
    }

    private static JsonElement Member(JsonElement parent, string name) =>
        parent.TryGetProperty(name, out var member) ? member : throw new JsonException($"'{name}' is missing.");

    private static int Number(JsonElement parent, string name) => Member(parent, name).GetInt32();

    private static string? Text(JsonElement parent, string name) => Member(parent, name).GetString();

    private static T Part<T>(JsonElement parent, string name, JsonTypeInfo<T> type) =>
        Member(parent, name).Deserialize(type) ?? throw new JsonException($"'{name}' is empty.");

    private List<T> List<T>(JsonElement parent, string name, JsonTypeInfo<T> type) =>
        List(parent, name, entry => entry.Deserialize(type));

    /// <summary>Reads the entries one by one; a bad one costs nobody but itself.</summary>
    private List<T> List<T>(JsonElement parent, string name, Func<JsonElement, T?> read)
    {
        var entries = new List<T>();
        foreach (var element in Member(parent, name).EnumerateArray())
        {
            try
            {
                if (read(element) is { } entry)
                    entries.Add(entry);
            }
            catch (Exception fault) when (fault is JsonException or InvalidOperationException or FormatException)
            {
                host.Log.Write($"An entry of '{name}' was left out: {fault.Message}");
            }
        }

        return entries;
    }

    private void ReadStocks(Stocks stocks)
    {
        foreach (var entry in Member(root, "stocks").EnumerateObject())
        {
            if (Enum.TryParse<Stock>(entry.Name, out var stock))
                stocks.Restore(stock, entry.Value[0].GetInt32(), entry.Value[1].GetInt32());
        }
    }

    private void ReadFactions(Playthrough life)
    {
        var factions = life.Factions;
        factions.Factions.AddRange(List(root, "factions", entry => ReadFaction(life, entry)));
        factions.Children.AddRange(List(root, "children", entry => life.Units.Load(entry, host.Log)));
        factions.Ancestors.AddRange(List(root, "ancestors", entry => life.Units.Load(entry, host.Log)));
        factions.Friends.AddRange(List(root, "friends", entry => factions.FindUnit(entry.GetString())));
    }

    private Faction ReadFaction(Playthrough life, JsonElement entry)
    {
        var faction = new Faction(Text(entry, "id")!) { HomePlace = Text(entry, "homePlace"), Rival = Text(entry, "rival") };
        foreach (var id in List(entry, "library", skill => skill.GetString()))
        {
            if (host.Catalogues.Skills.TryFind(id, out var skill))
                faction.Library.Add(skill.Id);
        }

        faction.Members.AddRange(List(entry, "members", member => member.ValueKind == JsonValueKind.String ? life.Hero : life.Units.Load(member, host.Log)));
        return faction;
    }

    private Team ReadTeam(Playthrough life, JsonElement entry)
    {
        var team = new Team(life.Messages)
        {
            Money = Number(entry, "money"),
            Provisions = Number(entry, "provisions"),
            Merit = Number(entry, "merit"),
            Morale = Number(entry, "morale"),
            TrainingPoints = Number(entry, "trainingPoints"),
            Potential = Number(entry, "potential"),
            PlaceIndex = Number(entry, "placeIndex"),
            PlaceName = Text(entry, "placeName"),
            PlaceProgress = Number(entry, "placeProgress"),
            StepCount = Number(entry, "stepCount"),
            HasJoined = Member(entry, "hasJoined").GetBoolean(),
            Inventory = Inventory.Load(Member(entry, "inventory"), host.Catalogues.Items, host.Log),
        };
        team.Members.AddRange(List(entry, "members", member => life.Units.Load(member, host.Log)));
        return team;
    }
}
