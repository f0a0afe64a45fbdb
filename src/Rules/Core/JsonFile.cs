/*
 * Reads and writes one JSON file so that a fault of the disk or of the content ends in a log line
 * instead of an exception. Read falls back to a fresh object, and moves content that can't be
 * parsed aside first. Write fills a second file and only then swaps it in.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Mistvale.Core;

/// <summary>A small file of settings. A broken one is as good as none, and kept under another name.</summary>
internal static class JsonFile
{
    public static T Read<T>(string path, JsonTypeInfo<T> type, ILog log)
        where T : new()
    {
        try
        {
            // A file that holds only the JSON word null parses without a fault, yet gives no
            // object, and so ends in the default below.
            if (File.Exists(path) && JsonSerializer.Deserialize(File.ReadAllBytes(path), type) is { } content)
                return content;
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Write($"{Path.GetFileName(path)} could not be read: {fault.Message}");
            // Only bad content is moved away; a file that was merely locked or forbidden stays
            // where it is.
            if (fault is JsonException)
                SetAside(path, log);
        }

        return new T();
    }

    /// <summary>Writes beside the old file and then takes its place.</summary>
    public static void Write<T>(string path, T content, JsonTypeInfo<T> type, ILog log)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes($"{path}.new", JsonSerializer.SerializeToUtf8Bytes(content, type));
            // The old file stays whole until the new one is complete, so a write that breaks off
            // costs only the newest state.
            File.Move($"{path}.new", path, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            log.Write($"{Path.GetFileName(path)} could not be written: {fault.Message}");
        }
    }

    private static void SetAside(string path, ILog log)
    {
        try
        {
            // ChangeExtension swaps the last extension: profile.json becomes profile.broken.json,
            // replacing an earlier one.
            File.Move(path, Path.ChangeExtension(path, ".broken.json"), overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            log.Write($"Nor could it be set aside: {fault.Message}");
        }
    }
}
