/*
 * Turns the command line into one run of a benchmark, trial or printout, and gives that run's
 * result back as the exit code. The switch matches the number and the words of the arguments,
 * parses the numbers and calls a single entry method. Whatever matches no pattern ends in Explain,
 * which prints the usage.
 */
using Mistvale.Bench;
using Mistvale.Player;
using Mistvale.World;

// This text is written by hand and not derived from the switch below, so a command that is added
// or changed there has to be changed here as well.
const string Usage = """
    start             how long until the title can be seen
    frame             what one frame costs, and what a second without any movement allocates
    fight             what one frame of a crowded fight costs
    guests FILE       lets one hero live in each hall and writes them down for the bouts: assets/data/guests.json
    unit NAME...      prints people as the player reads them, "unit 20" twenty at random
    battles N         lets the computer fight N battles against itself and says what wins too often
    forecasts N       lets N blows fall and compares them with what was foretold; names of moves and habits to show may follow
    visits N          sends N heroes anywhere in the valley and says which fights have no end
    sites N           lets N heroes grow up and says how they fare at each site when it first lets them in
    hub LEVEL LIFE N  lets a hero of that level and life play each fight of the hub's menu N times
    save FOLDER LEVEL writes a later life into a data folder, to look at screens with; a place and an hour from 0 to 11 may follow
    pages FOLDER      writes pictures of every page in windows of three shapes; parts of their names and a width may follow
    sitting FOLDER    walks one window through twenty places and most pages, with a picture of each, and says what memory that takes
    lives N           lets N heroes live, one after the other, and says whether they reach their heirs; "long" sends them the long road
    earnings N        lets N lines live and says what a day, a fight, a level and a life bring: prices are weighed against it
    worlds N YEARS    lets N worlds live, for ten years unless told otherwise, and says what they show
    press MINUTES     lets restless hands press the real screens, and says what broke; "press again SEED" does the same once more
    rules             measures the rules and says what is too slow
    """;

// Patterns match by length as well as by word, so "press 5" and "press again 5" cannot be
// confused. A slice such as ".. var wanted" may be empty: "save FOLDER 40" therefore falls back to
// Duckford at hour 9, and "worlds 3" to ten years. The argument for BareWindow is missing from the
// usage because StartBenchmark passes it when it starts this program a second time. A number that
// cannot be parsed throws before its run begins. The lists for "rules" are joined lazily, so each
// one is set up only when the one before it has been measured.
return args switch
{
    ["start"] => StartBenchmark.Run(),
    ["frame"] => FrameBenchmark.Measure(),
    ["fight"] => FightBenchmark.Run(),
    [BareWindow.Argument] => BareWindow.Open(),
    ["guests", var file] => Guests.Write(file),
    ["unit", .. var wanted] => UnitSheet.Print(wanted),
    ["sites", var count] => SiteTrials.Run(int.Parse(count)),
    ["battles", var count] => BattleTrials.Run(int.Parse(count)),
    ["forecasts", var count, .. var wanted] => Forecasts.Run(int.Parse(count), wanted),
    ["visits", var count] => VisitTrials.Run(int.Parse(count)),
    ["hub", var level, var life, var fights] => HubFights.Run(int.Parse(level), int.Parse(life), int.Parse(fights)),
    ["save", var folder, var level, .. var place] => SampleLife.Write(folder, int.Parse(level), place.FirstOrDefault() ?? PlaceIds.Duckford, int.Parse(place.ElementAtOrDefault(1) ?? "9")),
    ["pages", var folder, .. var wanted] => Gallery.Write(folder, wanted),
    ["sitting", var folder] => LongSitting.Run(folder),
    ["lives", var count] => Lives.Run(int.Parse(count)),
    ["lives", var count, "long"] => Lives.Run(int.Parse(count), onTheLongRoad: true),
    ["earnings", var count] => Earnings.Run(int.Parse(count)),
    ["worlds", var count] => Worlds.Run(int.Parse(count), years: 10),
    ["worlds", var count, var years] => Worlds.Run(int.Parse(count), int.Parse(years)),
    ["press", "again", var seed] => Presses.Again(int.Parse(seed)),
    ["press", var minutes] => Presses.Run(double.Parse(minutes)),
    ["rules"] => Measure.All(RosterTimes.All.Concat(WorldTimes.All).Concat(BattleTimes.All)),
    _ => Explain(),
};

// Answers 0, so asking for help, or calling with nothing, does not count as a failed run.
static int Explain()
{
    Console.WriteLine(Usage);
    return 0;
}
