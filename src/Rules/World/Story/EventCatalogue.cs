using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>All kinds of events: plain ones from the task table, and those that speak or branch.</summary>
public sealed class EventCatalogue
{
    private const string File = "tasks.json";

    private static readonly EventKind[] Told =
    [
        new LostJunior(), new SafePassage(), new RankBout(), new LostBook(), new LastStand(), new HouseDuties(),
        new UninvitedGuest(), new HandOnTheLamp(), new NextRank(), new LeadersChair(), new FirstNight(), new SameLamp(),
        new ReadOn(), new Company(), new Letter(), new RoadToClear(),
        new OtherHalf(),
    ];

    private readonly TaskTable table;
    private readonly Dictionary<string, EventKind> kinds;

    private EventCatalogue(TaskTable table)
    {
        this.table = table;
        kinds = Table.Index(File, table.Tasks.Select(KindOf).Concat(Told), kind => kind.Id);
    }

    public StorySchedule Story => table.Story;

    public IReadOnlyCollection<EventKind> Kinds => kinds.Values;

    /// <summary>The Twelve Lost Books.</summary>
    public IReadOnlyList<string> LostBooks => table.LostBooks;

    /// <summary>What the prize chest of the contests holds.</summary>
    public IReadOnlyList<string> Prizes => table.Prizes;

    /// <summary>Errands that a marked bystander may ask for.</summary>
    public IReadOnlyList<string> Errands => field ??= [.. table.Tasks.Where(row => row.Errand).Select(row => row.Id)];

    /// <summary>Reads and checks assets/data/tasks.json.</summary>
    public static EventCatalogue Load(ItemCatalogue items, UnitTemplates units, PlaceCatalogue places)
    {
        var catalogue = new EventCatalogue(Table.Read(File, WorldTables.Default.TaskTable));
        catalogue.CheckStory();
        foreach (var row in catalogue.table.Tasks)
        {
            foreach (var form in row.Forms.Append(row))
            {
                Check(row, form.Items?.Keys, id => items.Find(id) is not null);
                Check(row, form.Foes?.Keys, id => units.Find(id) is not null || id.StartsWith("faction.", StringComparison.Ordinal));
                Check(row, form.Place is null ? row.Places : [form.Place], id => places.Find(id) is not null);
            }

            Check(row, row.Givers, id => units.Find(id) is not null);
        }

        if (catalogue.LostBooks.Concat(catalogue.Prizes).FirstOrDefault(id => items.Find(id) is null) is { } unknown)
            throw new TableException(File, unknown, "there is no such thing");

        EventWords.Check(catalogue.Kinds);
        return catalogue;
    }

    /// <summary>None for an id that nobody knows any more.</summary>
    public EventKind? Find(string id) => kinds.GetValueOrDefault(id);

    /// <summary>The row of a plain task or job.</summary>
    public TaskRow? RowOf(string id) => (Find(id) as TableEvent)?.Row;

    /// <summary>Jobs that members of a rank have to give.</summary>
    public IReadOnlyList<string> JobsOf(int rank)
    {
        var band = rank switch
        {
            < 2 => 0,
            < 4 => 1,
            _ => 2,
        };
        return [.. table.Tasks.Where(row => row.Bands.Contains(band)).Select(row => row.Id)];
    }

    /// <summary>What somebody in a town may ask the hero to do.</summary>
    public IEnumerable<EventKind> TownTasksOf(string template) => kinds.Values.Where(kind => kind.Givers.Contains(template));

    /// <summary>Some rows have rules of their own, which no column tells.</summary>
    private static EventKind KindOf(TaskRow row) => row.Id switch
    {
        EventIds.SevenPromises => new SevenPromises(row),
        EventIds.WithoutALamp => new WithoutALamp(row),
        EventIds.ThreeInvitations => new ThreeInvitations(row),
        _ => new TableEvent(row),
    };

    private static void Check(TaskRow row, IEnumerable<string>? ids, Func<string, bool> isKnown)
    {
        if (ids?.FirstOrDefault(id => !isKnown(id)) is { } unknown)
            throw new TableException(File, row.Id, $"'{unknown}' is unknown");
    }

    private void CheckStory()
    {
        foreach (var id in Story.ShortRoads.Concat(Story.LongRoads).SelectMany(road => road))
        {
            if (!kinds.ContainsKey(id))
                throw new TableException(File, id, "the story leads to it, and it does not exist");
        }
    }
}
