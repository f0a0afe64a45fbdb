using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Mistvale.Tests;

public class PictureNameTests
{
    /// <summary>What a screen names and nobody has drawn would be an empty spot, and a line in a log.</summary>
    [Fact]
    public void Every_picture_that_a_screen_names_is_there()
    {
        var root = Root();
        var screens = string.Concat(Directory.EnumerateFiles(Path.Combine(root, "src", "Game"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        var named = Regex.Matches(screens, @"""(icons/\w+\.[\w-]+)""").Select(name => name.Groups[1].Value)
            .Concat(Regex.Matches(screens, @"""(menu\.[\w-]+)""").SelectMany(name => new[] { "icons/" + name.Groups[1].Value, "seals/" + name.Groups[1].Value }));
        var missing = named.Distinct().Where(name => !File.Exists(Path.Combine(root, "assets", "pictures", name + ".png"))).ToList();
        Assert.Empty(missing);
    }

    private static string Root([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "..", "..");
}
