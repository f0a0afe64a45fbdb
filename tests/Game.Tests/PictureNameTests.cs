/*
 * Looks for pictures that are named but not drawn: once in the source of the game, read as plain
 * text, and once in the loaded tables. Both ways end in IsMissing, which asks for a PNG below
 * assets/pictures, so the tests need the source tree on disk.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Mistvale.Items;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Tests;

public class PictureNameTests
{
    /// <summary>What a screen names and nobody has drawn would be an empty spot, and a line in a log.</summary>
    [Fact]
    public void Every_picture_that_a_screen_names_is_there()
    {
        var root = Root();
        var screens = string.Concat(Directory.EnumerateFiles(Path.Combine(root, "src", "Game"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        // Only names written out whole between quotes are found. A menu name stands for two
        // pictures: "menu.bag" asks for icons/menu.bag and seals/menu.bag.
        var named = Regex.Matches(screens, @"""(icons/\w+\.[\w-]+)""").Select(name => name.Groups[1].Value)
            .Concat(Regex.Matches(screens, @"""(menu\.[\w-]+)""").SelectMany(name => new[] { "icons/" + name.Groups[1].Value, "seals/" + name.Groups[1].Value }));
        var missing = named.Distinct().Where(IsMissing).ToList();
        Assert.Empty(missing);
    }

    /// <summary>These names are put together from tables.</summary>
    [Fact]
    public void Every_job_and_every_book_has_its_picture()
    {
        var tables = Catalogues.Load();
        var jobs = tables.Events.Kinds.Select(kind => kind.Id).Where(id => id.StartsWith("work.", StringComparison.Ordinal)).Select(CommissionLayout.PictureOf);
        var books = tables.Skills.Rows.Select(skill => Icons.Of(new SkillBook(skill, isPage: false)));
        var missing = jobs.Concat(books).Distinct().Where(IsMissing).ToList();
        Assert.Empty(missing);
    }

    private static bool IsMissing(string picture) => !File.Exists(Path.Combine(Root(), "assets", "pictures", picture + ".png"));

    /// <summary>
    /// The compiler fills in the path of this source file, so call it without an argument. Two
    /// folders up from there lies the root.
    /// </summary>
    private static string Root([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "..", "..");
}
