using System.Runtime.CompilerServices;
using Mistvale.Battle;
using Mistvale.Core;

namespace Mistvale.Tests;

public class RequestTests
{
    /// <summary>A message that asks for a panel, and that no screen listens to, would be a press that does nothing.</summary>
    [Fact]
    public void Every_panel_that_rules_ask_for_has_a_screen_that_shows_it()
    {
        var screens = string.Concat(Directory.EnumerateFiles(ScreensFolder(), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        var unheard = typeof(BattleController).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Message)) && (type.Name.StartsWith("Open") || type.Name.StartsWith("Show")))
            .Select(type => type.Name)
            .Where(name => !screens.Contains($"<{name}>("));
        Assert.Empty(unheard);
    }

    private static string ScreensFolder([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "src", "Game");
}
