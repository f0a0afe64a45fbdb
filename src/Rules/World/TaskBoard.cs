namespace Mistvale.World;

/// <summary>The goals of a life, which pay jade and gear when they are claimed.</summary>
public sealed class TaskBoard(Realm realm)
{
    public IReadOnlyList<TaskEntry> Entries => throw new NotImplementedException();

    /// <summary>The tab that shows goals of this kind: ranks, places, contests.</summary>
    public static int GroupOf(TaskKind kind) => throw new NotImplementedException();

    public string TitleOf(TaskEntry entry) => throw new NotImplementedException();

    /// <summary>Something was reached; the first open goal that says so is done.</summary>
    public void ReportTask(TaskKind kind, int level) => throw new NotImplementedException();

    /// <summary>Pays a goal that is done; refuses when there is no room for the gear.</summary>
    public bool Claim(TaskEntry entry) => throw new NotImplementedException();

    private Realm Realm => realm;
}
