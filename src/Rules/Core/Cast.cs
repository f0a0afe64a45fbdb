using System.Collections;

namespace Mistvale.Core;

/// <summary>Who speaks in a written talk: the part, and the id of the unit that plays it. "tale" is the narrator.</summary>
public sealed class Cast : IEnumerable<KeyValuePair<string, string?>>
{
    public const string Narrator = "tale";

    private readonly Dictionary<string, string?> parts = new() { [Narrator] = null };

    public string? this[string part] => parts[part];

    public void Add(string part, string? speaker) => parts[part] = speaker;

    public bool Has(string part) => parts.ContainsKey(part);

    public IEnumerator<KeyValuePair<string, string?>> GetEnumerator() => parts.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
