namespace Mistvale.Core;

/// <summary>
/// Keeps the one saved game and the save before it. A new save is written beside the old one and takes its
/// place when it is whole, so no moment of a write can lose what was saved before. A disk that refuses is no
/// reason to stop: whatever is whole can be read, and the next save tries again.
/// </summary>
public sealed class SaveStore
{
    private const string Current = "world.save";
    private const string Fresh = "world.save.new";
    private const string Backup = "world.save.backup";

    private static readonly string[] All = [Backup, Fresh, Current];

    private readonly SaveFolder folder;
    private readonly byte[] key;
    private readonly ILog log;
    private readonly Lock gate = new();

    private byte[]? waiting;
    private Task? writing;
    private Exception? fault;
    private bool isTold;

    public SaveStore(string folder, byte[] key, ILog log)
        : this(new SaveFolder(folder), key, log)
    {
    }

    internal SaveStore(SaveFolder folder, byte[] key, ILog log)
    {
        this.folder = folder;
        this.key = key;
        this.log = log;
    }

    /// <summary>The save before the last is there, and whole.</summary>
    public bool HasBackup => IsWhole(Backup);

    /// <summary>There is a game, readable or not.</summary>
    public bool HasSave => folder.Exists(Current) || folder.Exists(Backup) || IsWhole(Fresh);

    /// <summary>Why the last write failed; none when the game lies on the disk.</summary>
    public Exception? Fault
    {
        get
        {
            lock (gate)
                return fault;
        }
    }

    /// <summary>Whether a game seems to lie in a folder, for whoever can't wait until it has been read.</summary>
    public static bool IsIn(string folder) => All.Any(name => Path.Exists(Path.Combine(folder, name)));

    /// <summary>Reads the newest whole save. One that is damaged is set aside, never overwritten.</summary>
    public SaveReading Read()
    {
        Finish();
        var hadSave = HasSave;
        Try(Tidy);
        var newest = Newest();
        var condition = newest.Condition == SaveCondition.Missing && hadSave ? SaveCondition.Damaged : newest.Condition;
        return new SaveReading(newest.Content, condition, HasBackup, newest.Why);
    }

    /// <summary>What the newest save says, without tidying anything up; none when it can't be read.</summary>
    public byte[]? Peek()
    {
        Finish();
        return Newest().Content;
    }

    /// <summary>
    /// Takes the bytes and returns at once; they are enciphered and written beside the game, one save after
    /// the other. When saves come faster than the disk, only the latest is written.
    /// </summary>
    public void Write(byte[] content)
    {
        lock (gate)
        {
            waiting = content;
            writing ??= Task.Run(WriteWaiting);
        }
    }

    /// <summary>Waits until everything is on the disk.</summary>
    public void Finish()
    {
        Task? running;
        lock (gate)
            running = writing;

        running?.Wait();
    }

    /// <summary>Why saving fails, told once until it works again; none when it does.</summary>
    public Exception? TakeFault()
    {
        lock (gate)
        {
            if (isTold)
                return null;

            isTold = fault is not null;
            return fault;
        }
    }

    /// <summary>Lets the save before the last take its place, and keeps the last as the backup when it is whole.</summary>
    public SaveReading RestoreBackup()
    {
        Finish();
        Try(Tidy);
        return Look(Backup).Content is { } content && !Try(() => Store(content))
            ? new SaveReading(content, SaveCondition.Whole, HasBackup: true)
            : Read();
    }

    /// <summary>The file of the newest save as it lies on the disk; none when there is no whole one.</summary>
    public byte[]? Export() => Peek() is { } content ? SaveFile.Seal(content, key) : null;

    /// <summary>Takes a file from elsewhere in the place of the game, which becomes the backup; refuses one that is not whole.</summary>
    /// <exception cref="IOException">The disk does not take it.</exception>
    /// <exception cref="UnauthorizedAccessException">Nothing may be written there.</exception>
    public bool Replace(byte[] file)
    {
        Finish();
        if (SaveFile.Open(file, key).Content is not { } content)
            return false;

        Tidy();
        Store(content);
        return true;
    }

    /// <summary>Keeps a game that turned out to be of no use under another name.</summary>
    public void SetAside()
    {
        Finish();
        Try(() => SetAside(Current));
    }

    /// <summary>Keeps the game and its backup under other names. Whoever looks finds an empty house.</summary>
    public void SetAllAside()
    {
        Finish();
        Try(() => Array.ForEach(All, SetAside));
    }

    /// <summary>Deletes the game. The backup goes first, or it would bring the game back. Answers no when the disk refuses.</summary>
    public bool Delete()
    {
        Finish();
        return Try(() => Array.ForEach(All, folder.Delete));
    }

    private bool IsWhole(string name) => Look(name).Condition == SaveCondition.Whole;

    private SavedFile Look(string name)
    {
        try
        {
            return folder.Read(name) is { } file ? SaveFile.Open(file, key) : new(SaveCondition.Missing);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return new(SaveCondition.Unreadable, Why: DiskWords.Of(failure));
        }
    }

    /// <summary>A whole file under the new name is newer than the rest and only lacks its place.</summary>
    private SavedFile Newest() => Look(Fresh) is { Condition: SaveCondition.Whole } fresh ? fresh : Look(Current);

    private void WriteWaiting()
    {
        while (true)
        {
            byte[] content;
            lock (gate)
            {
                if (waiting is null)
                {
                    writing = null;
                    return;
                }

                content = waiting;
                waiting = null;
            }

            Exception? failure = null;
            try
            {
                FinishInterruptedSwap();
                Store(content);
            }
            catch (Exception met)
            {
                failure = met;
            }

            lock (gate)
                (fault, isTold) = (failure, isTold && failure is not null);

            if (failure is not null)
                log.Write($"The game could not be saved: {failure.Message}");
        }
    }

    private void Store(byte[] content)
    {
        folder.Write(Fresh, SaveFile.Seal(content, key));
        Swap();
    }

    /// <summary>Only a whole game becomes the backup. Any other is kept under a name of its own.</summary>
    private void Swap()
    {
        if (IsWhole(Current))
            folder.Rename(Current, Backup);
        else
            SetAside(Current);

        folder.Rename(Fresh, Current);
    }

    /// <summary>Finishes what was interrupted, and moves a game that is damaged out of the way.</summary>
    private void Tidy()
    {
        FinishInterruptedSwap();
        if (Look(Current).Condition == SaveCondition.Damaged)
            SetAside(Current);
    }

    private void FinishInterruptedSwap()
    {
        if (IsWhole(Fresh))
            Swap();
    }

    private void SetAside(string name)
    {
        if (!folder.Exists(name))
            return;

        var number = 1;
        while (folder.Exists(AsideName(number)))
            number++;

        folder.Rename(name, AsideName(number));
        log.Write($"{name} was set aside as {AsideName(number)}.");
    }

    /// <summary>Answers whether the disk let it happen.</summary>
    private bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log.Write($"The save folder refuses: {failure.Message}");
            return false;
        }
    }

    private static string AsideName(int number) => $"world.damaged-{number}";
}
