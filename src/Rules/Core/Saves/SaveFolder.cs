namespace Mistvale.Core;

/// <summary>The folder of the saved game. Each call is one step that a power cut may interrupt.</summary>
internal class SaveFolder(string path)
{
    private const int SharingViolation = unchecked((int)0x80070020);
    private const int LockViolation = unchecked((int)0x80070021);

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(50);

    public bool Exists(string name) => Path.Exists(At(name));

    /// <summary>None when there is no such file. A folder in its place is as good as an empty file.</summary>
    public byte[]? Read(string name) => Directory.Exists(At(name)) ? [] : Exists(name) ? File.ReadAllBytes(At(name)) : null;

    /// <summary>Writes a file and waits until it is on the disk.</summary>
    public virtual void Write(string name, byte[] content)
    {
        Directory.CreateDirectory(path);
        using var file = new FileStream(At(name), FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Gives a file another name, in the place of whatever bore it. Whoever reads it at that moment gets a second to finish.</summary>
    public void Rename(string name, string newName)
    {
        for (var left = Patience; ; left -= Pause)
        {
            try
            {
                Move(name, newName);
                return;
            }
            catch (Exception fault) when (left > TimeSpan.Zero && IsHeld(fault))
            {
                Thread.Sleep(Pause);
            }
        }
    }

    protected virtual void Move(string name, string newName)
    {
        if (Directory.Exists(At(name)))
            Directory.Move(At(name), At(newName));
        else
            File.Move(At(name), At(newName), overwrite: true);
    }

    public virtual void Delete(string name)
    {
        if (Exists(name))
            File.Delete(At(name));
    }

    /// <summary>A virus scanner or a backup has the file open. Only Windows minds.</summary>
    internal static bool IsHeld(Exception fault) =>
        fault is IOException { HResult: SharingViolation or LockViolation } || (OperatingSystem.IsWindows() && fault is UnauthorizedAccessException);

    private string At(string name) => Path.Combine(path, name);
}
