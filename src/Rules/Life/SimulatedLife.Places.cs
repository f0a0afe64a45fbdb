/*
 * Plays out what happens once the hero is in a place, at a job or on a visit. LiveOn chooses the
 * way in: a waiting job goes to Work, a waiting partner to SpendDays, an open scene to
 * StayInPlace. StayInPlace steps the battle and calls Command when an order is due, which fights
 * on, looks around or leaves. Messages subscribed in the constructor set job and partner; either
 * one ends the stepping, and the method that takes it up clears it.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <content>What he does inside a place: fight, and when nobody is left to fight, whatever there is to do.</content>
public sealed partial class SimulatedLife
{
    /// <summary>A visit that takes longer than this has got stuck.</summary>
    private const int MostSteps = 2_000_000;

    /// <summary>
    /// Commands on a clear field that go to LookAround before the next one goes to Leave.
    /// </summary>
    private const int MostErrands = 4;

    private GameEvent? job;
    private Unit? partner;
    private string? plan;
    private bool isTired;
    /// <summary>
    /// Set by Leave when the battle still wants a command afterwards, and reset on entering a
    /// place.
    /// </summary>
    private bool isCornered;
    private int errands;
    private int steps;

    private void StayInPlace()
    {
        // Talk, a job or a partner also ends the loop, so that LiveOn can deal with it and come
        // back later.
        for (steps = 0; steps < MostSteps && life.Scene is not null && life.Dialogue.IsEmpty && job is null && partner is null; steps++)
        {
            life.Battle.Step();
            // Below 40 percent health he stops playing by himself, which lets Command decide on
            // leaving. While he channels, the switch waits.
            if (IsBeatenUp && life.Battle.HeroUnit is { IsChannelling: false } hero)
                hero.Ai.AutoPlay = false;
            if (life.Battle.AwaitsCommand)
                Command();
        }

        if (steps >= MostSteps)
            throw new InvalidOperationException($"{life.Battle.Data.Kind} at {life.Battle.Data.BattleName} does not end: {Describe(life.Battle)}");
    }

    private static string Describe(BattleController battle) =>
        $"round {battle.Round}, halted {battle.Halted}, acting {battle.ActingUnit?.Unit}, auto {battle.HeroUnit?.Ai.AutoPlay}, busy {battle.HeroUnit?.IsBusy}, channelling {battle.HeroUnit?.IsChannelling}, clear {battle.IsFieldClear}, "
        + string.Join(", ", battle.Units.Select(unit => $"{unit.Unit} {unit.Unit.Hp}/{unit.Unit.MaxHp} {unit.IsDown}")) + $" sides {string.Join('/', battle.Sides.Select(side => side.RemainingCount))}";

    /// <summary>
    /// Once cornered he no longer counts as beaten up; otherwise Command would ask to leave again
    /// and again instead of fighting.
    /// </summary>
    private bool IsBeatenUp => !isCornered && Hero.HpRatio < 0.4f;

    private void Command()
    {
        // The count rises only on a clear field, because the left side is tested first. Errands 0
        // to 3 look around; the fifth such command leaves.
        if (life.Battle.IsFieldClear && errands++ < MostErrands)
            LookAround();
        else if (life.Battle.IsFieldClear || IsBeatenUp)
            Leave();
        else
            FightOn();
    }

    private void FightOn()
    {
        var hero = life.Battle.HeroUnit!.Ai;
        hero.AutoPlay = true;
        hero.TakeTurn();
    }

    private void LookAround()
    {
        var battle = life.Battle;
        if (battle.Data.BattleName == Hero.Faction && UseOwnHall())
            return;

        if (battle.Tokens.Find(token => token.HasErrand || token.WantsCompany) is { } caller)
            caller.Touch();
    }

    /// <summary>Rises when he may; learns and trains when he can pay for it.</summary>
    private bool UseOwnHall()
    {
        foreach (var service in (AreaService[])[AreaService.PromotionHall, AreaService.TrainingGround])
        {
            if (!life.Battle.IsWanted(service))
                continue;

            if (service == AreaService.TrainingGround)
                Train();
            else
                new AreaServices(life.Battle).Use(service);

            return true;
        }

        // Tiers 1, 2 and 3 need rank 0, 2 and 4. At rank 3 the loop tries tiers 1 and 2, then
        // stops.
        for (var tier = 1; tier <= 3 && Hero.Rank >= (2 * tier) - 2; tier++)
        {
            var lessons = new HallLessons(life, tier);
            if (lessons.Offers.FirstOrDefault(offer => lessons.Refusal(offer) is null) is { } offer)
                return lessons.Learn(offer);
        }

        // This training still returns false, so LookAround goes on to the tokens.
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
        // Cleared even if no shift came about, or LiveOn would return to the same job forever.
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
        life.Battle.RequestLeave();

        // Some fights have no way out but through.
        isCornered = life.Scene is not null && life.Dialogue.IsEmpty && life.Battle.AwaitsCommand;
        // If he may not leave although the field is clear, the battle is ended as won.
        if (isCornered && life.Battle.IsFieldClear)
            life.Battle.EndBattle(lost: false, goHome: false);
    }

    /// <summary>Claims places, accepts what is offered, and never loads an old save.</summary>
    private int Decide(string question, IReadOnlyList<string> options)
    {
        var claim = options.ToList().IndexOf(BattleTexts.Claim);
        if (claim >= 0 && life.Battle.IsFieldClear)
            return claim;

        return options.ToList().FindIndex(option => option.Length > 0);
    }

    private void Watch(BattleEvent what)
    {
        if (what is BattleEvent.Ended ended)
            Record.Battle(ended.IsLost);
    }
}
