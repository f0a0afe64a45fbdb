/*
 * Times two battle loads that need no window, and hands them to a harness as Measure values, with
 * a limit and an action. All is a lazy iterator: the tables are loaded and the battles prepared as
 * the caller walks through it. The first measure fights whole battles through Fight; the second
 * keeps one battle at the point where it waits for a command and steps it through Wait.
 */
using Mistvale.Battle;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>A large battle without a screen, and the steps in which nobody does anything.</summary>
internal static class BattleTimes
{
    private const int Battles = 20;
    private const int IdleSteps = 100_000;
    private const int WorthNaming = 10_000;

    /// <summary>A battle runs so many times as fast as the player sees it.</summary>
    private const int TimesTheScreen = 500;

    public static IEnumerable<Measure> All
    {
        get
        {
            var tables = Catalogues.Load();
            // One run beforehand counts the steps; times StepSeconds and 1000 they are the
            // milliseconds a player would watch, and a 500th of that is the limit.
            var screen = Fight(tables) * BattleClock.StepSeconds * 1000;
            yield return new Measure("20 battles of three against seven", screen / TimesTheScreen, () => Fight(tables));

            var battle = BattleTrials.Prepare(tables, seed: 1, friends: 3, foes: 7);
            // HeroUnit can still be null in the early steps, so automatic play is switched off
            // after every step until the battle asks for a command.
            while (!battle.AwaitsCommand)
            {
                battle.Step();
                battle.HeroUnit?.Ai.AutoPlay = false;
            }

            yield return new Measure("half an hour of waiting for the player", 5, () => Wait(battle));
        }
    }

    /// <summary>Answers the steps that it took.</summary>
    private static long Fight(Catalogues tables)
    {
        var steps = 0L;
        for (var seed = 0; seed < Battles; seed++)
        {
            var battle = BattleTrials.Prepare(tables, seed, friends: 3, foes: 7);
            for (; !battle.HasEnded; steps++)
                battle.Step();
        }

        return steps;
    }

    private static void Wait(BattleController battle)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < IdleSteps; i++)
            battle.Step();

        if (GC.GetAllocatedBytesForCurrentThread() - before > WorthNaming)
            throw new InvalidOperationException("A battle in which nobody acts asks for memory.");
    }
}
