/*
 * Knocks at each service in three places with each possible answer and compares the resulting
 * lines with the kept list in doors.txt. Every knock uses a new life, so nothing bought or opened
 * behind one door affects the next. The scripted player gives the answer under test once, and the
 * line tells which screens opened and what was paid.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Every door of a town, of the own hall and of another's, and every answer behind it.</summary>
public sealed class HouseDoorTests
{
    /// <summary>
    /// Answers 0 to 7 are tried for each door. Numbers beyond the options offered yield no line.
    /// </summary>
    private const int MostAnswers = 8;

    /// <summary>A visit to each, and what the visitor is there.</summary>
    private static readonly (string Place, BattleKind Visit)[] Places =
    [
        (PlaceIds.NineBridges, BattleKind.PlaceVisit),
        (FactionIds.CopperToll, BattleKind.HomeSeat),
        (FactionIds.RollingDrum, BattleKind.FactionVisit),
    ];

    [Fact]
    public void EveryDoorLeadsSomewhere() => KeptLines.Compare("doors.txt",
        from visit in Places
        from service in Enum.GetValues<AreaService>().Except([AreaService.None])
        from answer in Enumerable.Range(0, MostAnswers)
        let line = Knock(visit.Place, visit.Visit, service, answer)
        where line is not null
        select $"{visit.Place}, {service}{line}");

    /// <summary>What opens or changes hands; none where there is no such answer.</summary>
    private static string? Knock(string place, BattleKind visit, AreaService service, int answer)
    {
        var valley = new BattlingLife();
        var life = valley.Life;
        life.Hero.Rank = 2;
        life.Hero.RaiseLevel(100);
        life.Progress.Means.FactionTasksDone = 99;
        // Adding the difference brings each stock to 5000 whatever it began with.
        foreach (var stock in (Stock[])[Stock.Iron, Stock.Grain, Stock.Lore])
            life.Progress.Stocks.Add(stock, 5000 - life.Progress.Stocks[stock], ignoreCap: true);

        valley.StartAt(place, visit);
        valley.WaitForCommand();
        var opened = new List<string>();
        // Subscribed only after the visit has settled, so that messages from the arrival are not
        // counted as the door's doing.
        life.Messages.Subscribe<Message>(message => opened.Add(message.GetType().Name));
        string? pressed = null;
        valley.Player.Decide = (_, options) =>
        {
            // Only the first fitting choice gets the tested answer. Later questions, numbers out
            // of range and blank options get the last option, which is not recorded as pressed.
            if (pressed is not null || answer >= options.Count || options[answer].Length == 0)
                return options.Count - 1;

            pressed = options[answer];
            return answer;
        };
        var (conducts, iron) = (Conducts(), life.Progress.Stocks.Iron);
        new AreaServices(valley.Battle).Use(service);
        valley.Player.Listen(life.Dialogue);
        // A door that offers no choice is still recorded, but only once, under answer 0.
        if (answer > 0 && pressed is null)
            return null;

        // Changes are written with their sign: from 5000 to 4900 iron reads "iron -100".
        var paid = life.Progress.Stocks.Iron == iron ? "" : $"iron {life.Progress.Stocks.Iron - iron:+0;-0}, conducts {Conducts() - conducts:+0;-0}";
        var screens = string.Join(", ", opened.Where(name => name.StartsWith("Open", StringComparison.Ordinal) || name.StartsWith("Start", StringComparison.Ordinal)));
        var outcome = (screens + paid) is { Length: > 0 } deeds ? deeds : "words only";
        return $"{(pressed is null ? "" : $", \"{pressed}\"")}: {outcome}";

        int Conducts() => life.Hero.Inventory.Find(ItemIds.SafeConduct)?.Count ?? 0;
    }
}
