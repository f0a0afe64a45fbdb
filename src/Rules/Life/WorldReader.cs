/*
 * Rebuilds a playthrough from the JSON document that WorldWriter produces, finding members by
 * name. Read makes the progress, with the hero in it, and the random source first, creates the
 * life from them, and then fills in factions and team, whose units are loaded through that life.
 * Small helpers turn gaps into zero, null, false, a new object or an empty list, so most damage
 * stays local. A hero who cannot be loaded ends the reading instead. A name changed here must
 * change in WorldWriter too, or the saved value is passed over.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>
/// Reads what <see cref="WorldWriter"/> wrote into a fresh life. Whatever is missing, unreadable or known to nobody
/// any more is left out and logged; the rest of the world goes on.
/// </summary>
internal sealed class WorldReader(LifeHost host, JsonElement root)
{
    private static readonly WorldJson Json = WorldJson.Default;

    /// <summary>The whole life.</summary>
    /// <exception cref="JsonException">There is no hero in it: this is no saved world.</exception>
    public Playthrough Read()
    {
        // The life must exist before factions and team are read: both use its units, and the
        // faction lists refer to its hero.
        var life = new Playthrough(host, ReadProgress(), ReadRandom());
        ReadFactions(life);
        ReadTeam(life);
        // Kept as bytes and not read into a life here; WorldWriter puts such bytes back under the
        // same name.
        if (Member(root, "beforeDefeat", JsonValueKind.Object) is { } before)
            life.KeepBeforeDefeat(JsonSerializer.SerializeToUtf8Bytes(before, Json.JsonElement));

        return life;
    }

    public SaveData ReadProgress()
    {
        // Lineage comes first because its terms decide which unit catalogue loads the hero.
        var lineage = Part(root, "lineage", Json.Lineage);
        var units = host.Catalogues.UnitsFor(lineage.Terms);
        var progress = new SaveData
        {
            Hero = ReadHero(units),
            Seed = Number(root, "seed"),
            ShopSeed = Number(root, "shopSeed"),
            LastClockTime = Seconds(root, "lastClockTime"),
            LastDate = Seconds(root, "lastDate"),
            CurrentPlace = Text(root, "currentPlace"),
            IsBeforeFight = Flag(root, "isBeforeFight"),
            IsInPlace = Flag(root, "isInPlace"),
            LostFight = Member(root, "lostFight", JsonValueKind.Object) is { } lost ? Salvage.Read(lost, Json.LostFight, "lostFight", host.Log) : null,
            Naming = Member(root, "naming", JsonValueKind.Object) is { } naming && Salvage.Read(naming, Json.Naming, "naming", host.Log) is { } asked && asked.Names.All(name => name is not null) ? asked : null,
            Calendar = Part(root, "calendar", Json.Calendar),
            Lineage = lineage,
            DailyShop = Part(root, "dailyShop", Json.DailyShop),
            Means = Part(root, "means", Json.Means),
            Milestones = Part(root, "milestones", Json.Milestones),
            Contests = Part(root, "contests", Json.Contests),
            Retinue = Part(root, "retinue", Json.Retinue),
            Bonuses = new BonusBoard { Offers = List(root, "bonuses", Json.BonusOffer) },
            Whispers = List(root, "notables", Json.Whisper),
            Untold = List(root, "untold", Json.News),
            Gear = new GearRack { Capacity = Number(root, "gearCapacity"), Pieces = List(root, "gear", ReadGear) },
            Tasks = Part(root, "tasks", Json.TaskLog),
            Map = Part(root, "map", Json.MapState),
            Party = Part(root, "party", Json.PartyProgress),
        };
        // From here on, contents saved in lists of their own are put into the objects made above.
        // Read entry by entry, a damaged task or place is lost alone and its owner stays.
        ReadStocks(progress.Stocks);
        progress.Tasks.Active.AddRange(List(root, "activeTasks", ReadTask));
        // Keyed by the id inside the entry; if two entries share an id, the later one wins.
        List(root, "commissions", ReadTask).ForEach(job => progress.Tasks.Commissions[job.Id] = job);
        progress.Tasks.Goals.AddRange(List(root, "goals", Json.Goal));
        List(root, "places", Json.PlaceState).ForEach(place => progress.Map.Places[place.Id] = place);
        List(root, "notices", Json.NoticeSlot).ForEach(slot => progress.Notices[slot] = true);
        List(root, "standings", Json.FactionStanding).ForEach(progress.Standings.Add);
        return progress;
    }

    /// <summary>Whoever stands in the hero's place is the hero, whatever else is damaged. Without a hall he goes back to his first one.</summary>
    private Unit ReadHero(UnitCatalogue units)
    {
        var hero = units.Load(root.GetProperty("hero"), host.Log) ?? throw new JsonException("The hero cannot be read.");
        // A unit not marked as hero is made one, and its calling is replaced by an empty one.
        if (!hero.IsHero)
            (hero.IsHero, hero.Calling) = (true, []);
        // A faction missing from the catalogue is replaced by way of the home index. A negative
        // index counts as 0, so -1 leads to the first main faction.
        if (!host.Catalogues.Factions.Rows.Any(row => row.Id == hero.Faction))
            hero.Faction = FactionIds.Main[Math.Max(0, hero.HomeFactionIndex)];

        return hero;
    }

    /// <summary>The people of the journey, if there was one.</summary>
    public void ReadTeam(Playthrough life)
    {
        // Without a saved team, Party.Team stays as the party part left it.
        if (Member(root, "team", JsonValueKind.Object) is { } team)
            life.Progress.Party.Team = ReadTeam(life, team);
    }

    private RandomSource ReadRandom()
    {
        // A number that cannot be read is dropped by List, which makes the array shorter and so
        // fails the length check below.
        var state = List(root, "random", part => new ulong?(part.GetUInt64())).OfType<ulong>().ToArray();
        var random = new RandomSource(Number(root, "seed"));
        // The saved state counts only when it has as many numbers as the generator expects.
        // Otherwise the generator starts again from the seed, which gives a valid sequence but not
        // the continued one.
        if (state.Length == random.State.Length)
            random.State = state;

        return random;
    }

    /// <summary>A task that nobody knows could be neither told nor done.</summary>
    private GameEvent? ReadTask(JsonElement entry) =>
        entry.Deserialize(Json.GameEvent) is { } task && host.Catalogues.Events.Find(task.Id) is not null
            ? task
            : throw new JsonException($"Nobody knows this task: {entry}");

    /// <summary>A piece that raises what nobody has could be neither worn nor described.</summary>
    private static GearPiece? ReadGear(JsonElement entry) =>
        entry.Deserialize(Json.GearPiece) is { } piece && Enum.IsDefined(piece.Slot) && piece.Stats is { Count: > 0 } stats && stats.TrueForAll(bonus => Enum.IsDefined(bonus.Stat))
            ? piece
            : throw new JsonException($"Nobody wears such things: {entry}");

    /// <summary>A member of this kind; one of another kind counts as missing.</summary>
    private static JsonElement? Member(JsonElement parent, string name, JsonValueKind kind) =>
        parent.ValueKind == JsonValueKind.Object && parent.TryGetProperty(name, out var member) && member.ValueKind == kind ? member : null;

    /// <summary>
    /// Zero stands for missing, for another kind, and for a number that is no int: both 1.5 and
    /// 3000000000 come back as 0.
    /// </summary>
    private static int Number(JsonElement parent, string name) =>
        Member(parent, name, JsonValueKind.Number) is { } member && member.TryGetInt32(out var number) ? number : 0;

    /// <summary>
    /// The same for long values, where 3000000000 is kept.
    /// </summary>
    private static long Seconds(JsonElement parent, string name) =>
        Member(parent, name, JsonValueKind.Number) is { } member && member.TryGetInt64(out var seconds) ? seconds : 0;

    /// <summary>
    /// A JSON null has a kind of its own, so the nulls that WorldWriter writes for absent names
    /// come back as null.
    /// </summary>
    private static string? Text(JsonElement parent, string name) => Member(parent, name, JsonValueKind.String)?.GetString();

    /// <summary>
    /// JSON has separate kinds for true and false; false, missing and any other value all give
    /// false.
    /// </summary>
    private static bool Flag(JsonElement parent, string name) => Member(parent, name, JsonValueKind.True) is not null;

    /// <summary>
    /// When nothing can be salvaged a new T takes its place, so callers need no null check. The
    /// parent must be a JSON object, since it is asked directly and not through Member.
    /// </summary>
    private T Part<T>(JsonElement parent, string name, JsonTypeInfo<T> type)
        where T : class, new() =>
        (parent.TryGetProperty(name, out var saved) ? Salvage.Read(saved, type, name, host.Log) : null) ?? new T();

    private List<T> List<T>(JsonElement parent, string name, JsonTypeInfo<T> type) =>
        List(parent, name, entry => entry.Deserialize(type));

    /// <summary>Reads the entries one by one; a bad one costs nobody but itself.</summary>
    private List<T> List<T>(JsonElement parent, string name, Func<JsonElement, T?> read)
    {
        var entries = new List<T>();
        if (Member(parent, name, JsonValueKind.Array) is not { } list)
        {
            // A missing list is logged, but an empty one is not; callers get an empty list either
            // way.
            host.Log.Write($"The list '{name}' is missing.");
            return entries;
        }

        foreach (var element in list.EnumerateArray())
        {
            // These three are what the JSON getters and readers throw on bad content: GetInt32
            // fails with InvalidOperationException on a string and with FormatException on 1.5.
            // Any other exception goes up to the caller. An entry read as null is skipped without
            // a log line.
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
        // The default element is no object, so without saved stocks every list below comes back
        // empty and no stock is restored.
        var saved = Member(root, "stocks", JsonValueKind.Object) ?? default;
        foreach (var stock in Enum.GetValues<Stock>())
        {
            // Takes exactly two numbers, the amount held and then the store level: [120, 3]
            // restores 120 at level 3. If one is unreadable, List drops it, the pattern fails and
            // the stock keeps what it had.
            if (List(saved, stock.ToString(), entry => new int?(entry.GetInt32())) is [int held, int level])
                stocks.Restore(stock, held, level);
        }
    }

    private void ReadFactions(Playthrough life)
    {
        var factions = life.Factions;
        factions.Factions.AddRange(List(root, "factions", entry => ReadFaction(life, entry)));
        factions.FillEmptyChairs();
        factions.Children.AddRange(List(root, "children", entry => life.Units.Load(entry, host.Log)));
        factions.Ancestors.AddRange(List(root, "ancestors", entry => life.Units.Load(entry, host.Log)));
        // Friends are saved as ids and looked up, so this has to follow the loading of the
        // factions. Ids that find nobody are left out.
        factions.Friends.AddRange(List(root, "friends", entry => factions.FindUnit(entry.GetString())));
    }

    private Faction ReadFaction(Playthrough life, JsonElement entry)
    {
        // Without an id the exception reaches List in ReadFactions, which leaves out this faction
        // and goes on with the next.
        var faction = new Faction(Text(entry, "id") ?? throw new JsonException("It has no name.")) { HomePlace = Text(entry, "homePlace"), Rival = Text(entry, "rival") };
        foreach (var id in List(entry, "library", skill => skill.GetString()))
        {
            // What was taught once, and is no longer, is on no shelf.
            if (host.Catalogues.Skills.TryFind(id, out var skill) && skill.IsListed)
                faction.Library.Add(skill.Id);
        }

        // A plain string among the members stands for the hero, whatever it says. Using life.Hero
        // keeps him one object in faction and life; loading him again would make a second hero.
        faction.Members.AddRange(List(entry, "members", member => member.ValueKind == JsonValueKind.String ? life.Hero : life.Units.Load(member, host.Log)));
        return faction;
    }

    private Team ReadTeam(Playthrough life, JsonElement entry)
    {
        // Missing numbers become 0. The two kinds of training points are added up: 40 and a
        // potential of 15 give 55. WorldWriter writes no potential, so its own saves add 0.
        var team = new Team(life.Messages)
        {
            Money = Number(entry, "money"),
            Provisions = Number(entry, "provisions"),
            Merit = Number(entry, "merit"),
            Morale = Number(entry, "morale"),
            // Older saves told lessons and insight apart.
            TrainingPoints = Number(entry, "trainingPoints") + (entry.TryGetProperty("potential", out var insight) ? insight.GetInt32() : 0),
            PlaceIndex = Number(entry, "placeIndex"),
            PlaceName = Text(entry, "placeName"),
            PlaceProgress = Number(entry, "placeProgress"),
            StepCount = Number(entry, "stepCount"),
            HasJoined = Flag(entry, "hasJoined"),
            Inventory = Inventory.Load(Member(entry, "inventory", JsonValueKind.Object) ?? default, host.Catalogues.Items, host.Log),
        };
        team.Members.AddRange(List(entry, "members", member => life.Units.Load(member, host.Log)));
        return team;
    }
}
