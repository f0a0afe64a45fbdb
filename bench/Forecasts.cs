/*
 * Checks the forecasts of battle against what really happens. Run fights one seeded battle after
 * another until enough strikes are counted. Fight steps a battle and passes to Act whoever is
 * awaiting a command; Act picks a random weapon and target, and Compare stores forecast and
 * outcome through Note under several headings. Report then judges the median of each heading and
 * returns how many are off.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>
/// Lets all sorts of people strike each other with whatever they have, and compares each first strike with what was
/// foretold of it. The median of what came should be 100 of 100.
/// </summary>
internal sealed class Forecasts
{
    private const int MostRounds = 12;
    private const int FewestToJudge = 25;
    /// <summary>
    /// In points of a hundred, both ends allowed: medians from 97 to 103 pass.
    /// </summary>
    private const int Tolerance = 3;

    private readonly Catalogues tables = Catalogues.Load();
    private readonly Dictionary<string, List<Strike>> strikes = [];
    private int count;

    public static int Run(int wanted, string[] shown)
    {
        var trials = new Forecasts();
        for (var seed = 0; trials.count < wanted; seed++)
            trials.Fight(seed, wanted);

        return trials.Report(shown);
    }

    private void Fight(int seed, int wanted)
    {
        var battle = BattleTrials.Prepare(tables, seed, friends: 3, foes: 3);
        var dice = new RandomSource(seed);
        BattleUnit? asked = null;
        // Keeps the last unit that was asked for a command; other events leave it as it is.
        battle.Happened += told => asked = told is BattleEvent.CommandAwaited { Hero: var unit } ? unit : asked;
        while (battle is { HasEnded: false, Round: < MostRounds } && count < wanted)
        {
            // Repeated before each step, so that people who come onto the field later wait for
            // commands too.
            foreach (var unit in battle.Units)
                unit.Ai.AutoPlay = false;

            // The request may be out of date by now, so the unit must still be the one acting,
            // idle and on its feet. Otherwise the battle just steps on.
            if (asked is { IsBusy: false, IsDown: false } fighter && battle.ActingUnit == fighter)
            {
                asked = null;
                Act(battle, fighter, dice);
            }

            battle.Step();
        }
    }

    private void Act(BattleController battle, BattleUnit fighter, RandomSource dice)
    {
        var weapons = fighter.Carried.OfType<Weapon>().Append(fighter.BareHand);
        // Lists each usable pair of weapon and target, so one roll gives them equal chances. The
        // bare hand is among the weapons, and somebody without a weapon can still strike.
        var choices = weapons.SelectMany(weapon => battle.Units.Where(unit => fighter.CanUseOn(weapon, unit)).Select(unit => (weapon, unit))).ToArray();
        if (fighter.CanAct && choices.Length > 0)
            Compare(battle, fighter, choices[dice.Next(choices.Length)]);
        else if (!fighter.CanAct || dice.Pick(fighter.ReachableAreas) is not { } area || !fighter.Jump(area))
            fighter.SkipTurn();
    }

    /// <summary>Asks, strikes, and goes on until the first strike has fallen. All that it does, it does in one step.</summary>
    private void Compare(BattleController battle, BattleUnit fighter, (Weapon Weapon, BattleUnit Foe) choice)
    {
        var (weapon, foe) = choice;
        // Has to come before StartAction, while the field is still as the forecast sees it.
        var forecast = fighter.Foresee(weapon, foe);
        var (losses, hasFallen, isMiss) = (new Dictionary<BattleUnit, int>(), false, false);
        battle.Happened += Watch;
        // Watch already listens while the action starts. What it hears then, such as a change of
        // HP that is not the blow, is wiped before the loop.
        var hasBegun = fighter.StartAction(foe, weapon);
        (hasFallen, isMiss) = (false, false);
        losses.Clear();
        // Stops after the step in which the first blow, dodge or change of HP came. Events of that
        // same step are gathered together, later strikes of the action are left out.
        while (hasBegun && fighter.CurrentAction is not null && !hasFallen && !battle.HasEnded)
            battle.Step();

        battle.Happened -= Watch;
        // The action ended without a strike, so there is nothing to compare and nothing is
        // counted.
        if (!hasFallen)
            return;

        count++;
        var style = weapon.Style == FightingStyle.Hand ? "bare hand" : ((ItemKind)weapon.Style).ToString().ToLowerInvariant();
        // The leading digit sorts the headings and tells Report how to treat them; Report cuts off
        // the digit and the space before printing.
        Note($"1 {style}", new(forecast.Chance, !isMiss, forecast.Damage, losses.GetValueOrDefault(foe)));
        if (isMiss)
        {
            // A missed shot can still graze. It is noted with chance 0, which leaves the chance
            // column of that row empty.
            if (forecast.Graze > 0)
                Note("1 graze of a bow", new(0, true, forecast.Graze, losses.GetValueOrDefault(foe)));

            return;
        }

        foreach (var (other, loss) in forecast.Others)
            Note("1 whoever else is reached", new(0, true, loss, losses.GetValueOrDefault(other)));

        var strike = new Strike(forecast.Chance, true, forecast.Damage, losses.GetValueOrDefault(foe));
        Note($"2 gift of the striker: {fighter.Unit.Faction}", strike);
        Note($"3 gift of the struck: {foe.Unit.Faction}", strike);
        Note($"4 move: {forecast.Move.Id} ({weapon.Style})", strike);
        foreach (var skill in SlotsOf(fighter))
            Note($"5 striker's: {skill.Name}", strike);
        foreach (var skill in SlotsOf(foe))
            Note($"6 struck one's: {skill.Name}", strike);

        void Watch(BattleEvent told)
        {
            hasFallen |= told is BattleEvent.BlowLanded or BattleEvent.Dodged or BattleEvent.HpChanged;
            // A dodge by somebody else ends the waiting as well, but only the chosen foe's dodge
            // makes the strike a miss.
            isMiss |= told is BattleEvent.Dodged dodged && dodged.Target == foe;
            // Losses come as negative amounts and are added up as positive ones: -30 and then -12
            // make 42.
            if (told is BattleEvent.HpChanged { Amount: < 0 } change)
                losses[change.Unit] = losses.GetValueOrDefault(change.Unit) - change.Amount;
        }
    }

    private static IEnumerable<BattleSkill> SlotsOf(BattleUnit unit) => new[] { unit.Temper, unit.Habit }.OfType<BattleSkill>();

    private void Note(string what, Strike strike)
    {
        if (!strikes.TryGetValue(what, out var all))
            strikes[what] = all = [];

        all.Add(strike);
    }

    private int Report(string[] shown)
    {
        Console.WriteLine($"{count:N0} first strikes, each foretold before it fell\n");
        Console.WriteLine($"{"",-44} strikes   chance  hits   of 100 foretold came");
        var wrong = 0;
        foreach (var (what, all) in strikes.OrderBy(row => row.Key))
        {
            // Misses are left out of the median; they show in the column of hits alone.
            var landed = all.Where(strike => strike.Landed).Select(strike => strike.Share).Order().ToList();
            if (landed.Count < FewestToJudge)
                continue;

            var median = landed[landed.Count / 2];
            var isWrong = Math.Abs(median - 100) > Tolerance;
            wrong += isWrong ? 1 : 0;
            // Headings 4 to 6 are many, so they are printed only if they are off or if a given
            // text occurs in them. The count of wrong ones is taken before this and includes those
            // not shown.
            if (what[0] > '3' && !isWrong && !shown.Any(what.Contains))
                continue;

            var chance = all.Exists(strike => strike.Chance > 0) && what[0] == '1' ? $"{all.Average(strike => strike.Chance),4:0} % {100f * landed.Count / all.Count,4:0} %" : "";
            Console.WriteLine($"{what[2..],-44} {all.Count,7}  {chance,-14} {median,6:0}   (half of them {landed[landed.Count / 4]:0} to {landed[3 * landed.Count / 4]:0}) {(isWrong ? "!" : "")}");
        }

        Console.WriteLine(wrong == 0 ? "\nWhat is foretold is what comes." : $"\n{wrong} don't come as foretold.");
        return wrong;
    }

    /// <summary>
    /// Share turns a strike into a percentage: 40 foretold and 42 come give 105. Nothing foretold
    /// and nothing come is 100, and the divisor of at least 1 covers something coming where nothing
    /// was foretold.
    /// </summary>
    private readonly record struct Strike(int Chance, bool Landed, int Foretold, int Came)
    {
        /// <summary>Of a hundred foretold.</summary>
        public float Share => Foretold == Came ? 100 : 100f * Came / Math.Max(1, Foretold);
    }
}
