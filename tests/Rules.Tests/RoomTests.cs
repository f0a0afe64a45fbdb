/*
 * Reads the using lines of the rule sources and reports each room that leans on a later one.
 * Offences are gathered first, so one run names them all.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Mistvale.Tests;

public class RoomTests
{
    /// <summary>From the ground up: each room may lean on those before it.</summary>
    private static readonly string[] Rooms = ["Core", "Skills", "Items", "Roster", "World", "Battle", "Journey", "Life"];

    [Fact]
    public void RoomsLeanOnlyOnRoomsBelowThem()
    {
        var offences = new List<string>();
        foreach (var room in Rooms.Where(room => Directory.Exists(Path.Combine(RulesFolder(), room))))
        {
            // The room itself is included: for Items this is Core, Skills and Items. Texts is open
            // to each room.
            var open = Rooms[..(Array.IndexOf(Rooms, room) + 1)];
            foreach (var file in Directory.EnumerateFiles(Path.Combine(RulesFolder(), room), "*.cs", SearchOption.AllDirectories))
            {
                foreach (Match use in Regex.Matches(File.ReadAllText(file), @"^using (?:\w+ = )?Mistvale\.(\w+)", RegexOptions.Multiline))
                {
                    var target = use.Groups[1].Value;
                    if (target != "Texts" && !open.Contains(target))
                        offences.Add($"{Path.GetFileName(file)} in {room} uses {target}");
                }
            }
        }

        Assert.Empty(offences);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the sources are found whatever the
    /// working directory is.
    /// </summary>
    private static string RulesFolder([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "src", "Rules");
}
