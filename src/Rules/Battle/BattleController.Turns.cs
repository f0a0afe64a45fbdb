using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>How a battle goes on: rounds, who enters, whose turn it is.</summary>
public sealed partial class BattleController
{
    private const int DeployPasses = 3;
    private const int ChanceOfTheCrowd = 39;
    private const int RoundsOfBreath = 100;

    /// <summary>For a hundred rounds everybody has healed as fast as they were struck. From now on nobody heals, and every wound goes deeper than those of the round before.</summary>
    internal int RoundsOutOfBreath => IsFightOpen ? Math.Max(0, Round - fight.LastFall - RoundsOfBreath + 1) : 0;

    /// <summary>How much of the pause between two turns is kept. A watcher in a hurry wants less; nobody fights differently for it.</summary>
    public float Breath { get; set; } = 1;

    /// <summary>One fixed step of 0.02 seconds.</summary>
    public void Step()
    {
        if (HasEnded)
            return;

        // What was begun to be told in this very step is still being read.
        var wasTold = Ending.IsTold;
        Clock.Step();
        ActingUnit?.Step();
        if (IsConcluding)
        {
            if (wasTold)
                Ending.GoOnWhenTold();

            return;
        }

        if (Halted || HasEnded || --fight.StepsToTurn > 0)
            return;

        WaitFor(BattleClock.TurnSeconds);
        if (ActingUnit is null && fight.Arriving == 0)
            GoOn();
    }

    private void WaitFor(float seconds) => fight.StepsToTurn = (int)MathF.Round(seconds / BattleClock.StepSeconds);

    /// <summary>Something else begins: the running turn is over, and the next step lets others enter.</summary>
    internal void BreakOffTurn()
    {
        ActingUnit?.EndTurn();
        ActingUnit = null;
        fight.IsRoundPending = true;
    }

    /// <summary>Others enter now, in the middle of a turn that goes on.</summary>
    internal void CallReinforcements()
    {
        fight.IsRoundPending = true;
        Deploy();
        if (ActingUnit is { IsBusy: false } unit)
            AskForCommand(unit);
    }

    /// <summary>The same unit goes on with its turn.</summary>
    internal void ContinueTurn()
    {
        Ending.ClearUp();
        if (ActingUnit is not { IsDown: false } unit || HeroUnit is { IsDown: true })
        {
            FinishTurn();
            return;
        }

        var pause = Ending.HasAnybodyFallen && unit.Ai.AutoPlay ? Breath * BattleClock.FallSeconds : 0;
        Ending.Judge();
        if (pause == 0)
            GoOnWith(unit);
        else
            Clock.After(pause, () => GoOnWith(unit));
    }

    /// <summary>The turn is over, whatever ended it. Whoever is next waits until the blow, and the fall, have been seen.</summary>
    internal void FinishTurn()
    {
        var wasFight = IsFightOpen && ActingUnit is { Unit.IsObject: false };
        Tell(new BattleEvent.TurnEnded(ActingUnit));
        ActingUnit = null;
        Ending.ClearUp();
        if (wasFight)
            WaitFor(Breath * (BattleClock.TurnSeconds + (Ending.HasAnybodyFallen ? BattleClock.FallSeconds : 0)));

        Ending.Judge();
    }

    /// <summary>Whoever has the turn is asked again, and else the next step brings somebody else.</summary>
    internal void GoOnAtOnce()
    {
        WaitFor(0);
        if (ActingUnit is { IsBusy: false } unit)
            AskForCommand(unit);
    }

    private void GoOnWith(BattleUnit unit)
    {
        if (ActingUnit == unit && !unit.IsBusy && !IsConcluding && !HasEnded)
            AskForCommand(unit);
    }

    private void GoOn()
    {
        if (!fight.IsRoundPending && PickNextUnit() is null)
            EndRound();

        if (fight.IsRoundPending && !Halted)
            BeginRound();

        if (ActingUnit is null && fight.Arriving == 0 && !Halted && !HasEnded && PickNextUnit() is { } next)
            StartTurn(next);
    }

    private void EndRound()
    {
        Round++;
        Tell(new BattleEvent.RoundStarted(Round));
        HomeGround?.BeginRound(this);
        Ending.LeaveOut(Realm.AdvanceTick);
        fight.IsRoundPending = true;
        if (IsFightOpen && Round == fight.LastFall + RoundsOfBreath)
            Realm.Mention(Script!.WornOut);

        Script?.OnRoundStart();
        foreach (var unit in Units)
            unit.FadeChanges();
    }

    private void BeginRound()
    {
        fight.IsRoundPending = false;
        if (fight.HasHeroEntered && HeroUnit is null)
        {
            EndBattle(WayOut.Lost);
            return;
        }

        Deploy();
        foreach (var unit in Units)
            unit.ActedThisRound = false;
    }

    /// <summary>The hero first, then whom the script brings in.</summary>
    private void Deploy()
    {
        if (HeroUnit is null && !DeployHero())
            EndBattle(WayOut.Lost);
        else
            Script!.OnDeploy();
    }

    private bool DeployHero()
    {
        if (HeroSide.DeployNext(animate: true) is not { IsHero: true } hero)
            return false;

        HeroUnit = hero;
        hero.Ai.AutoPlay = false;
        fight.HasHeroEntered = true;
        Tell(new BattleEvent.SidesChanged());
        return true;
    }

    /// <summary>Whoever lives here, and whoever else is about.</summary>
    internal void DeployByChance()
    {
        for (var pass = 0; pass < DeployPasses; pass++)
        {
            if (Units.Count < GameConstants.FieldLimit
                && HeroUnit!.Unit.Faction != Data.PlaceId
                && (Sides.Count < 3 || Random.Percent() < ChanceOfTheCrowd))
            {
                CrowdSide.DeployNext(animate: Round > 1);
            }

            var other = Random.Next(1, Sides.Count);
            if (Units.Count < GameConstants.FieldLimit && (other != 1 || Units.Count > 1))
                Sides[other].DeployNext(animate: Round > 1 || Sides[other] == HeroUnit!.Side);
        }
    }

    /// <summary>The quickest who has not acted in this round; of equals the one who came first.</summary>
    private BattleUnit? PickNextUnit()
    {
        BattleUnit? next = null;
        foreach (var unit in Units)
        {
            if (!unit.ActedThisRound && (next is null || unit.Agility > next.Agility))
                next = unit;
        }

        return next;
    }

    private void StartTurn(BattleUnit unit)
    {
        ActingUnit = unit;
        Tell(new BattleEvent.TurnStarted(unit));

        // Objects act in passing; nobody waits for a door.
        if (unit.Unit.IsObject)
            fight.StepsToTurn = 0;

        foreach (var other in Units.ToArray())
        {
            if (other != unit)
                other.TurnBegins(unit);
        }

        if (!unit.IsDown)
            unit.TurnBegins(unit);

        if (ActingUnit != unit || HasEnded)
            return;

        if (unit.IsDown)
            FinishTurn();
        else if (!unit.IsBusy)
            AskForCommand(unit);
    }

    private void AskForCommand(BattleUnit unit)
    {
        if (unit.IsHero)
        {
            FindTheJar(unit);
            CallForHelp(unit);
        }

        if (unit.Ai.AutoPlay)
            unit.Ai.TakeTurn();
        else
            Tell(new BattleEvent.CommandAwaited(unit));
    }
}
