using System.Collections;
using System.Resources;
using System.Text.RegularExpressions;
using Mistvale.World;

namespace Mistvale.Tests.Core;

/// <summary>Nearly everything can be told at any hour, and the clock stands beside it.</summary>
public sealed partial class HoursInTextsTests
{
    /// <summary>Told at their own hour, within a tale, or by somebody who means another day.</summary>
    private static readonly string[] KnowTheirHour =
    [
        "Greetings", "TwoLampsTurn", "TwoLampsEnding", "event.same-lamp.forgotten", "unit.ditch-knight.line",
    ];

    [Fact]
    public void NobodySaysTonightAtNoon()
    {
        var rules = typeof(Realm).Assembly;
        var texts = rules.GetManifestResourceNames()
            .Where(name => name.EndsWith(".resources", StringComparison.Ordinal))
            .SelectMany(name => new ResourceReader(rules.GetManifestResourceStream(name)!).Cast<DictionaryEntry>())
            .ToList();

        Assert.NotEmpty(texts);
        Assert.Equal(KnowTheirHour.Order(), texts.Where(text => text.Value is string words && Hour().IsMatch(words)).Select(text => (string)text.Key).Order());
    }

    [GeneratedRegex(@"\btonight\b|\bthis (morning|afternoon|evening)\b|\bmidnight\b|\bgood evening\b|\bgetting dark\b", RegexOptions.IgnoreCase)]
    private static partial Regex Hour();
}
