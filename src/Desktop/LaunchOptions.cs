/*
 * Turns the command line into an immutable record that the launcher, the window and the screenshot
 * taker read. Parse goes through the arguments in pairs of name and value and copies the record
 * for each pair it understands. One bad pair rejects the whole line, and Program then prints
 * Usage.
 */
using Microsoft.Xna.Framework.Input;

namespace Mistvale.Desktop;

/// <summary>What the command line asks for. Players need none of it; tests and screenshots do.</summary>
internal sealed record LaunchOptions
{
    public const string Usage = """
        Mistvale [--data FOLDER] [--size 1280x720] [--after SECONDS] [--press WORDS | --key NAME | --screenshot FILE.png]… [--show offers] [--report start]

          --data        keeps log, preferences and saves in this folder
          --size        opens a window of this many pixels
          --press       presses the button that says these words once it is there
          --key         presses a key, as in "Enter"
          --screenshot  writes a picture of the window, and quits after the last one
          --after       waits so long before a picture, 1 second as a rule
          --show        "offers" opens the page on which a provider of reward offers is tried out
          --report      "start" tells when the first whole picture was on screen, and quits
        """;

    public string DataFolder { get; private init; } = UsualDataFolder();

    public WindowSize? Size { get; private init; }

    /// <summary>What is to be pressed and pictured, in this order.</summary>
    public IReadOnlyList<LaunchStep> Steps { get; private init; } = [];

    /// <summary>
    /// One value serves all pictures, wherever it stands on the line.
    /// </summary>
    public float After { get; private init; } = 1;

    /// <summary>Begin on the test page for reward offers.</summary>
    public bool ShowsOffers { get; private init; }

    /// <summary>Tell when the first picture was on screen, and quit.</summary>
    public bool ReportsStart { get; private init; }

    /// <summary>None when something in it is not understood.</summary>
    public static LaunchOptions? Parse(IReadOnlyList<string> arguments)
    {
        var options = new LaunchOptions();
        // Stops before a name without a value. For "--key Enter --size" it reads the first pair
        // and leaves "--size" over; the count of 3 is odd, so the last line returns null.
        for (var i = 0; i + 1 < arguments.Count; i += 2)
        {
            var value = arguments[i + 1];
            // A value that fails its "when" check falls through to the default, just like an
            // unknown name. Given twice, a plain option keeps its later value, while steps add up.
            switch (arguments[i])
            {
                case "--data" when value != "":
                    // Made absolute against the current folder here, so later code need not know
                    // where the program was started.
                    options = options with { DataFolder = Path.GetFullPath(value) };
                    break;
                case "--size" when WindowSize.Parse(value) is { } size:
                    options = options with { Size = size };
                    break;
                case "--press":
                    options = options with { Steps = [.. options.Steps, new LaunchStep.Press(value)] };
                    break;
                // The name must match the case of the Keys enum: "Enter" is understood, "enter" is
                // not.
                case "--key" when Enum.TryParse<Keys>(value, out var key):
                    options = options with { Steps = [.. options.Steps, new LaunchStep.Key(key)] };
                    break;
                case "--screenshot":
                    options = options with { Steps = [.. options.Steps, new LaunchStep.Picture(Path.GetFullPath(value))] };
                    break;
                case "--after" when float.TryParse(value, out var seconds):
                    options = options with { After = seconds };
                    break;
                case "--show" when value == "offers":
                    options = options with { ShowsOffers = true };
                    break;
                case "--report" when value == "start":
                    options = options with { ReportsStart = true };
                    break;
                default:
                    return null;
            }
        }

        return arguments.Count % 2 == 0 ? options : null;
    }

    private static string UsualDataFolder()
    {
        // DoNotVerify gives the path even when the folder does not exist yet; FolderLock creates
        // what is missing. Where the system names no such folder, the temporary one is used.
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(home == "" ? Path.GetTempPath() : home, "Mistvale");
    }
}
