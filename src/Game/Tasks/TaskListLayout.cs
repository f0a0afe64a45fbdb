/*
 * Shows promised tasks, jobs and open offers under three tabs. The first two share a list with a
 * page beside it, where a TaskCard and a view of the ground describe the chosen task; offers have
 * a view of cards instead. Refresh is the centre: tabs, answered offers and the two task events
 * lead to it, and it decides which view is seen and keeps the choice valid. Choose then brings
 * rows, buttons, card and ground into line with that choice.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero has promised: the next step of the story first, then errands, jobs, and what people here still ask.</summary>
public sealed class TaskListLayout : BaseLayout
{
    /// <summary>
    /// Indices of the tabs, in the order of the words that Refresh sets. Whatever lies above Jobs
    /// is treated as the tab of offers.
    /// </summary>
    private const int Tasks = 0;
    private const int Jobs = 1;
    private const float ListWidth = 396;

    private readonly Tabs tabs;
    private readonly ListAndPage page;
    private readonly LongList<GameEvent> list;
    private readonly YardView ground;
    private readonly TaskCard card;
    private readonly CardListView offers;
    private readonly EmptyNote nothing = new("stills/chair");
    private readonly Button drop;
    private readonly Button go;
    /// <summary>
    /// Null when there is nothing to choose. The two buttons use it without a check, which holds
    /// because Choose hides both for null.
    /// </summary>
    private GameEvent? chosen;

    public TaskListLayout(MainHub hub)
        : base(hub)
    {
        Title = TaskScreenTexts.Title;
        Seal = "menu.tasks";
        Format = PanelFormat.Spread;
        // Made without words, since they carry counts and are set on each Refresh.
        tabs = new Tabs(_ => Refresh());
        list = new LongList<GameEvent>(MakeRow) { Width = ListWidth, Fill = Fill.Height };
        ground = new YardView(hub);
        card = new TaskCard(hub) { Fill = Fill.Width, RewardsInRow = 3 };
        page = new ListAndPage(list, new Column { Fill = Fill.Both, Spacing = 14, Children = [card, ground] });
        offers = new CardListView(hub, Refresh);
        drop = new Button(TaskScreenTexts.Drop, () => Life.Events.Drop(chosen!));
        go = new Button(TaskScreenTexts.Go, () => hub.GoTo(chosen!)) { IsMain = true };
        Content.Add(new Column { Fill = Fill.Both, Spacing = 12, Children = [tabs, new Node { Fill = Fill.Both, Children = [page, offers, nothing] }] });
        Footer.Add(drop, go);
        RefreshOn<TaskAdded>();
        RefreshOn<TasksChanged>();
    }

    /// <summary>
    /// Commissions are copied into a new list on each read. The tab of offers gets the listed tasks
    /// too, so there is a choice even while the page is hidden.
    /// </summary>
    private IReadOnlyList<GameEvent> Shown => tabs.Chosen == Jobs ? [.. Life.Events.Commissions.Values] : Life.Events.Listed;

    protected override void Refresh()
    {
        var waiting = Life.Battle.Visit.OpenOffers;
        tabs.Words =
        [
            string.Format(TaskScreenTexts.TasksTab, Life.Events.Active.Count),
            string.Format(TaskScreenTexts.JobsTab, Life.Events.Commissions.Count),
            string.Format(TaskScreenTexts.OffersTab, waiting.Count),
        ];
        offers.Show(waiting);
        // This and the next line exclude each other by the tab, and the note fills in when neither
        // holds, so exactly one of the three is visible.
        offers.Visible = tabs.Chosen > Jobs && waiting.Count > 0;
        page.Visible = Footer.Visible = tabs.Chosen <= Jobs && Shown.Count > 0;
        nothing.Visible = !offers.Visible && !page.Visible;
        nothing.Text = tabs.Chosen switch
        {
            Tasks => TaskScreenTexts.NoTasks,
            Jobs => TaskScreenTexts.NoJobs,
            _ => TaskScreenTexts.NoOffers,
        };
        list.Items = Shown;
        // The choice survives as long as its task is still shown; after a drop or a change of tab
        // the first one takes over, or null if the list is empty.
        Choose(Shown.Contains(chosen) ? chosen : Shown.FirstOrDefault());
        // Opening the screen counts as having seen both kinds, whichever tab is in front.
        Life.Progress.Notices[NoticeSlot.StoryTasks] = Life.Progress.Notices[NoticeSlot.Commissions] = false;
    }

    private void Choose(GameEvent? task)
    {
        // Must come before the list is refreshed: MakeRow compares each task with this field to
        // mark the chosen row.
        chosen = task;
        list.Refresh();
        drop.Visible = task is not null && EventBook.CanDrop(task);
        // The pattern fails for null as well, so neither a job nor an empty choice offers a way.
        go.Visible = task is { IsCommission: false };
        // A reason here bars the button and explains itself; null leaves it free.
        go.WhyNot = task is null || Hub.KnowsWay(task) ? null : TaskScreenTexts.NobodyKnowsWhere;
        if (task is null)
            return;

        card.Show(task);
        // A job has one scene of its own, while other tasks may have several places and show the
        // first. Without a place the empty string is looked up.
        ground.Land = Life.Catalogues.Places.LandOf(task.IsCommission ? JobScenery.PlaceOf(Life, task) : Life.Events.PlacesOf(task).FirstOrDefault() ?? "");
        if (task.IsCommission)
            ground.Show(Life.Hero, CommissionLayout.PictureOf(task.Id), blow: null);
        else
            ground.Empty();
    }

    private ListRow MakeRow(GameEvent task)
    {
        // A job tells how long it still runs. Others join the first step left and the place, and
        // empty parts are dropped before joining, so a task without a place shows its step with no
        // stray dot.
        var note = task.IsCommission
            ? string.Format(TaskScreenTexts.RunsOut, Calendar.DurationText(task.TicksLeft))
            : string.Join(" · ", Life.Events.Words.StillToDo(task).Take(1).Append(TaskWords.PlaceOf(Life, task)).Where(part => part != ""));
        return new ListRow
        {
            IsChosen = task == chosen,
            Clicked = () => Choose(task),
            Children =
            [
                new Picture(task.IsStory ? "seals/menu.notice" : task.IsCommission ? "icons/menu.workshop" : "icons/menu.tasks")
                {
                    // Both sizes share one middle line, 33 from the edge: 11 + 44 / 2 for the
                    // story and 16 + 34 / 2 for the rest. Change size and margin together.
                    Size = new(task.IsStory ? 44 : 34),
                    Anchor = Anchor.Left,
                    Margin = new(task.IsStory ? 11 : 16, 0, 0, 0),
                    Tint = task.IsStory ? Color.White : Palette.Ink,
                },
                new Column
                {
                    Anchor = Anchor.Left,
                    Margin = new(66, 0, 10, 0),
                    Children = [new Label(EventWords.TitleOf(task), TextStyle.Name) { MaxLines = 1 }, new Label(note, TextStyle.Second) { MaxLines = 1 }],
                },
            ],
        };
    }
}
