namespace Mistvale.Core;

/// <summary>
/// Keeps the one saved game and the save before it. A new save is written beside the old one and takes its
/// place when it is whole, so no moment of a write can lose what was saved before.
/// </summary>
public sealed class SaveStore
{
    private const string Current = "world.save";
    private const string Fresh = "world.save.new";
    private const string Backup = "world.save.backup";

    private readonly SaveFolder folder;
    private readonly byte[] key;
    private readonly ILog log;
    private readonly Lock gate = new();

    private byte[]? waiting;
    private Task? writing;
    private Exception? fault;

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

    /// <summary>Reads the newest whole save. One that cannot be read is set aside, never overwritten.</summary>
    public SaveReading Read()
    {
        Finish();
        var hadSave = HasSave;
        Tidy();
        if (Open(Current) is { } content)
            return new SaveReading(content, IsDamaged: false, IsWhole(Backup));

        return new SaveReading(null, hadSave, IsWhole(Backup));
    }

    /// <summary>What the newest save says, without tidying anything up; none when it can't be read.</summary>
    public byte[]? Peek()
    {
        Finish();
        return Open(Current);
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

    /// <summary>Why the last write failed, told once; none when it did not.</summary>
    public Exception? TakeFault() => Interlocked.Exchange(ref fault, null);

    /// <summary>Lets the save before the last take its place, and keeps the last as the backup when it is whole.</summary>
    public SaveReading RestoreBackup()
    {
        Finish();
        Tidy();
        if (Open(Backup) is { } content)
            Store(content);

        return Read();
    }

    /// <summary>The file of the newest save as it lies on the disk; none when there is no whole one.</summary>
    public byte[]? Export()
    {
        Finish();
        Tidy();
        return folder.Exists(Current) ? folder.Read(Current) : null;
    }

    /// <summary>Takes a file from elsewhere in the place of the game, which becomes the backup; refuses one that is not whole.</summary>
    public bool Replace(byte[] file)
    {
        Finish();
        Tidy();
        if (SaveFile.Open(file, key) is not { } content)
            return false;

        Store(content);
        return true;
    }

    /// <summary>Keeps a game that turned out to be of no use under another name.</summary>
    public void SetAside()
    {
        Finish();
        SetAside(Current);
    }

    /// <summary>Deletes the game. The backup goes first, or it would bring the game back.</summary>
    public void Delete()
    {
        Finish();
        foreach (var name in (string[])[Backup, Fresh, Current])
            folder.Delete(name);
    }

    private bool IsWhole(string name) => Open(name) is not null;

    private byte[]? Open(string name) => folder.Read(name) is { } file ? SaveFile.Open(file, key) : null;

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

            try
            {
                FinishInterruptedSwap();
                Store(content);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                log.Write($"The game could not be saved: {failure.Message}");
                Interlocked.Exchange(ref fault, failure);
            }
        }
    }

    private void Store(byte[] content)
    {
        folder.Write(Fresh, SaveFile.Seal(content, key));
        Swap();
    }

    private void Swap()
    {
        if (folder.Exists(Current))
            folder.Rename(Current, Backup);

        folder.Rename(Fresh, Current);
    }

    /// <summary>Finishes what was interrupted, and moves a game that cannot be read out of the way.</summary>
    private void Tidy()
    {
        FinishInterruptedSwap();
        if (!IsWhole(Current))
            SetAside(Current);
    }

    /// <summary>A whole file under the new name is newer than the rest and only lacks its place.</summary>
    private void FinishInterruptedSwap()
    {
        if (!folder.Exists(Fresh) || !IsWhole(Fresh))
            return;

        if (!IsWhole(Current))
            SetAside(Current);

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
        log.Write($"The saved game could not be read. It was kept as {AsideName(number)}.");
    }

    private static string AsideName(int number) => $"world.damaged-{number}";
}
