namespace Mistvale.Engine;

/// <summary>
/// Where the program writes down what happened, for whoever looks into a fault. The run before is kept beside it.
/// A disk that is full costs lines, never the program.
/// </summary>
public sealed class LogFile : IDisposable
{
    private const long MostCharacters = 4 << 20;

    private readonly Lock gate = new();
    private readonly StreamWriter? writer;
    private long written;

    public LogFile(string path)
    {
        Path = path;
        try
        {
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
            if (File.Exists(path))
                File.Move(path, System.IO.Path.ChangeExtension(path, ".before.log"), overwrite: true);
            writer = new(File.Open(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // A folder that can't be written to is no reason not to play.
            Console.Error.WriteLine($"No log at {path}: {fault.Message}");
        }
    }

    public string Path { get; }

    public void Write(string line)
    {
        lock (gate)
        {
            if (writer is null || written > MostCharacters)
                return;
            written += line.Length;
            Try(() => writer.WriteLine(DateTime.Now.ToString("HH:mm:ss.fff  ") + line));
        }
    }

    public void Dispose()
    {
        lock (gate)
            Try(() => writer?.Dispose());
    }

    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ObjectDisposedException)
        {
            // There is nowhere left to write it down.
        }
    }
}
