using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mistvale.Engine;

/// <summary>Small things that the program remembers from run to run, by name.</summary>
public sealed partial class Preferences
{
    private readonly string? path;
    private readonly Action<string> log;
    private readonly Dictionary<string, string> values = [];
    private bool changed;

    /// <param name="path">The file; without one nothing is kept.</param>
    public Preferences(string? path = null, Action<string>? log = null)
    {
        this.path = path;
        this.log = log ?? (_ => { });
        if (path is null || !File.Exists(path))
            return;
        try
        {
            var read = JsonSerializer.Deserialize(File.ReadAllBytes(path), PreferencesJson.Default.DictionaryStringString) ?? throw new JsonException("It is empty.");
            values = read.Where(entry => entry.Value is not null).ToDictionary();
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            SetAside(fault);
        }
    }

    /// <summary>Where a file that could not be read lies now; none as a rule. The player should be told.</summary>
    public string? BrokenFile { get; private set; }

    public string Get(string name, string otherwise) => values.GetValueOrDefault(name, otherwise);

    /// <summary>The value of that name, or the other one where there is none of this kind.</summary>
    public T Get<T>(string name, T otherwise) where T : IParsable<T> =>
        values.TryGetValue(name, out var text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public void Set<T>(string name, T value) where T : notnull
    {
        var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        if (values.TryGetValue(name, out var before) && before == text)
            return;
        values[name] = text;
        changed = true;
    }

    public void Remove(string name) => changed |= values.Remove(name);

    /// <summary>Writes them if anything changed. The window does so now and then, and when it closes.</summary>
    public void Save()
    {
        if (!changed || path is null)
            return;
        changed = false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var beside = path + ".new";
            File.WriteAllBytes(beside, JsonSerializer.SerializeToUtf8Bytes(values, PreferencesJson.Default.DictionaryStringString));
            File.Move(beside, path, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            log($"The preferences were not written: {fault.Message}");
        }
    }

    private void SetAside(Exception fault)
    {
        var broken = Path.ChangeExtension(path!, ".broken.json");
        log($"The preferences could not be read and were set aside as {broken}: {fault.Message}");
        try
        {
            File.Move(path!, broken, overwrite: true);
            BrokenFile = broken;
        }
        catch (Exception again) when (again is IOException or UnauthorizedAccessException)
        {
            log($"Nor could they be moved: {again.Message}");
            BrokenFile = path;
        }
    }

    [JsonSerializable(typeof(Dictionary<string, string>))]
    [JsonSourceGenerationOptions(WriteIndented = true)]
    private sealed partial class PreferencesJson : JsonSerializerContext;
}
