/*
 * Steps the battle of the place he is in and answers when it awaits a command: he fights while
 * foes stand, and on a clear field he searches, runs errands and then leaves. StayInPlace hands
 * control back to LiveOn once the scene closes, a dialogue opens, or a message has set job or
 * partner; LiveOn then calls Work or SpendDays, which clear that field so that the stay can
 * resume. Enter resets errands, searches and corneredUntil for each visit, and Watch notes in
 * defeats the places that IsSore later rules out.
 */
using Mistvale.Battle;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Player;

/// <content>What he does inside a place: fight, and when nobody is left to fight, whatever there is to do.</content>
public sealed partial class SimulatedLife
{
    /// <summary>A visit that takes longer than this has got stuck.</summary>
    private const int MostStepsOfAVisit = 2_000_000;

    private const int LongestFight = 300;
    private const int RoundsInACorner = 100;
    private const int MostErrands = 4;
    private const int MostSearches = 40;

    private GameEvent? job;
    private Unit? partner;
    /// <summary>
    /// Set by Enter, so the next SetOut after a visit rests before it picks another target.
    /// </summary>
    private bool isTired;
    /// <summary>
    /// The last round in which HasHadEnough stays false. Leave moves it on when he is not let out:
    /// asking in round 310 makes it 410, so he fights on and can have had enough again from 411.
    /// </summary>
    private int corneredUntil;
    /// <summary>
    /// Made before the first step, because Watch files the result under it while the steps are
    /// still running.
    /// </summary>
    private string fight = "";
    private int errands;
    private int searches;

    private void StayInPlace()
    {
        fight = $"{life.Battle.Data.Kind} {life.Battle.Script?.GetType().Name}";
        // Counted per call, so a talk or a job in between starts the count anew.
        var steps = 0;
        for (; steps < MostStepsOfAVisit && life.Scene is not null && life.Dialogue.IsEmpty && job is null && partner is null; steps++)
        {
            life.Battle.Step();
            if (life.Battle.AwaitsCommand && life.Dialogue.IsEmpty)
                Command();
        }

        if (steps >= MostStepsOfAVisit)
        {
            var field = string.Join(", ", life.Battle.Units.Select(unit => unit.Unit));
            throw new InvalidOperationException($"{life.Battle.Data.Kind} at {life.Battle.Data.PlaceId} does not end: {field}");
        }
    }

    /// <summary>Time to go, where nothing but a few more beasts is to be had, or nobody gets the better of anybody.</summary>
    private bool HasHadEnough =>
        life.Battle.Round > corneredUntil && ((Hero.HpRatio < 0.4f && life.Battle.Script is { IsVisit: true } or BountyScript) || life.Battle.Round > LongestFight);

    private void Command()
    {
        if (life.Battle.IsFieldClear && !HasHadEnough && Search())
            return;

        // The count goes up only on a clear field when no search was made: four calls look around,
        // seeing errands as 1 to 4, and the fifth leaves.
        if (life.Battle.IsFieldClear && errands++ < MostErrands)
            LookAround();
        else if (life.Battle.IsFieldClear || HasHadEnough)
            Leave();
        else
            sense.Command();
    }

    private void LookAround()
    {
        var battle = life.Battle;
        if (battle.Data.PlaceId == Hero.Faction)
        {
            if (errands == 1)
                CourtSomebody();
            if (CallSomebodyOut() || UseOwnHall())
                return;
        }

        if (errands == 1 && battle.Data.Place is { Kind: PlaceKind.Town } town)
            GoShopping(town);

        if (battle.Visit.Tokens.Find(token => token.HasErrand || token.WantsCompany) is { } caller)
            caller.Touch();
    }

    /// <summary>Where a bout is asked for, he takes on the weakest who counts.</summary>
    private bool CallSomebodyOut()
    {
        if (!life.Events.StoryWants(Deed.WonBout)
            || life.Battle.Visit.Tokens.Where(token => token.Unit.Faction == Hero.Faction && token.Unit.Rank >= Hero.Rank).MinBy(token => token.Unit.Power) is not { } token)
            return false;

        token.Leave();
        life.Messages.Broadcast(new ChallengeUnit(token.Unit));
        return true;
    }

    /// <summary>Rises when he may; learns and trains when he can pay for it.</summary>
    private bool UseOwnHall()
    {
        foreach (var service in (AreaService[])[AreaService.PromotionHall, AreaService.TrainingGround])
        {
            if (!life.Battle.Visit.IsWanted(service))
                continue;

            if (service == AreaService.TrainingGround)
                Train();
            else
                new AreaServices(life.Battle).Use(service);

            return true;
        }

        if (TakeLesson())
            return true;

        // Training for its own sake falls through to false, so LookAround still goes on to whoever
        // has an errand.
        if (Stocks.Grain > 3000 && life.Progress.Means.Stamina > 0)
            Train();

        return false;
    }

    private void Train()
    {
        var training = Training.Begin(life);
        for (var hour = 0; training is { IsOver: false } && hour < 3; hour++)
            training.Step();

        training?.Leave();
    }

    private void Work()
    {
        var shift = WorkShift.Begin(life, job!);
        // Left set, it would make LiveOn begin the same shift again. Cleared before the steps, it
        // leaves room for a commission that comes in during them.
        job = null;
        while (shift is { IsOver: false })
            shift.Step();

        if (shift is not null)
            Record.JobsDone++;
    }

    private void SpendDays()
    {
        var visit = Visit.Begin(life, partner!);
        partner = null;
        for (var day = 0; visit is { IsOver: false } && day < 12; day++)
            visit.Step();

        visit?.Leave();
    }

    private void Leave()
    {
        life.Battle.Visit.RequestLeave();

        // Some fights have no way out but through, at least for a while.
        if (life.Scene is null || !life.Dialogue.IsEmpty || !life.Battle.AwaitsCommand)
            return;

        corneredUntil = life.Battle.Round + RoundsInACorner;
        if (life.Battle.IsFieldClear)
            life.Battle.EndBattle();
    }

    /// <summary>Claims places, collects what they have gathered, accepts what is offered, and never loads an old save.</summary>
    private int Decide(string question, IReadOnlyList<string> options)
    {
        var collect = options.ToList().IndexOf(PlaceTexts.Collect);
        if (collect > 0 && life.Map.CurrentPlace!.State is { Defenders: > 14 } state && state.IsHeldBy(Hero.Faction) && !state.IsContested)
            return collect;

        if (intent is not null && options.ToList().IndexOf(intent) is >= 0 and var meant)
            return meant;

        var claim = options.ToList().IndexOf(BattleTexts.Claim);
        if (claim >= 0 && life.Battle.IsFieldClear)
            return claim;

        // The first option that is neither empty nor a way out of a duel or a fight, or -1 when
        // there is none.
        return options.ToList().FindIndex(option => option.Length > 0 && option != TownTaskTexts.DuelLeave && !ScriptedPlayer.EndsAFight(option));
    }

    private void Watch(BattleEvent what)
    {
        if (what is not BattleEvent.Ended ended)
            return;

        Record.Fight(fight, ended);
        // Having had enough counts like a loss, even if the fight was not lost. A later entry
        // overwrites the tick and starts the grudge anew.
        if (ended.IsLost || HasHadEnough)
            defeats[life.Battle.Data.PlaceId] = life.Progress.Calendar.TicksElapsed;
    }
}
