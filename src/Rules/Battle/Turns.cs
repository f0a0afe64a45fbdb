namespace Mistvale.Battle;

/// <summary>Who is next: rounds, turns, and how long everybody waits between two of them.</summary>
public sealed class Turns(BattleController battle)
{
    private const int RoundsOfBreath = 100;

    private bool isRoundDue = true;
    private int stepsToNext;

    /// <summary>Rounds of this visit that passed before anybody stood against the hero.</summary>
    private int quietRounds;

    /// <summary>The round in which somebody fell last, or the fight began.</summary>
    private int lastFall;

    public int Round { get; internal set; } = 1;

    /// <summary>The same counted from the first round in which somebody stood against the hero. A stroll before it makes nobody stronger.</summary>
    public int RoundOfFight => Round - quietRounds;

    /// <summary>Whose turn it is; between two of them nobody's.</summary>
    public BattleUnit? Acting { get; private set; }

    /// <summary>One whole round, as quick as everybody is now. Doors and stones act in passing.</summary>
    public IEnumerable<BattleUnit> Order =>
        battle.Units.Where(unit => !unit.IsDown && !unit.Unit.IsObject).OrderByDescending(unit => unit.Agility);

    /// <summary>Who still has a turn in this round, whoever has it now first.</summary>
    public IEnumerable<BattleUnit> Left => Order
        .Where(unit => unit == Acting || !unit.ActedThisRound)
        .OrderByDescending(unit => unit == Acting);

    /// <summary>No turn begins.</summary>
    internal bool IsHalted { get; set; } = true;

    /// <summary>For a hundred rounds everybody has healed as fast as they were struck. From now on nobody heals, and every wound goes deeper than those of the round before.</summary>
    internal int RoundsOutOfBreath => battle.IsFightOpen ? Math.Max(0, Round - lastFall - RoundsOfBreath + 1) : 0;

    internal void Step()
    {
        if (--stepsToNext > 0)
            return;

        WaitFor(BattleClock.TurnSeconds);
        if (Acting is null && !battle.Arrivals.IsAnybodyComing)
            GoOn();
    }

    /// <summary>Somebody stands against the hero from now on.</summary>
    internal void CountFromHere() => (quietRounds, lastFall) = (Round - 1, Round);

    internal void NoteFall() => lastFall = Round;

    /// <summary>Something else begins: the running turn is over, and the next step lets others enter.</summary>
    internal void BreakOff()
    {
        Acting?.EndTurn();
        Acting = null;
        isRoundDue = true;
    }

    /// <summary>Others enter now, in the middle of a turn that goes on.</summary>
    internal void CallReinforcements()
    {
        isRoundDue = true;
        battle.Arrivals.LetIn();
        AskAgain();
    }

    /// <summary>Whoever has the turn goes on with it at once, and else somebody begins the next.</summary>
    internal void GoOnAtOnce()
    {
        WaitFor(0);
        AskAgain();
    }

    /// <summary>The same unit goes on with its turn.</summary>
    internal void Continue()
    {
        battle.Ending.ClearUp();
        if (Acting is not { IsDown: false } unit || battle.HeroUnit is { IsDown: true })
        {
            Finish();
            return;
        }

        var pause = battle.Ending.HasAnybodyFallen && unit.Ai.AutoPlay ? battle.Breath * BattleClock.FallSeconds : 0;
        battle.Ending.Judge();
        if (pause == 0)
            GoOnWith(unit);
        else
            battle.Clock.After(pause, () => GoOnWith(unit));
    }

    /// <summary>The turn is over, whatever ended it. Whoever is next waits until the blow, and the fall, have been seen.</summary>
    internal void Finish()
    {
        var wasFight = battle.IsFightOpen && Acting is { Unit.IsObject: false };
        battle.Tell(new BattleEvent.TurnEnded(Acting));
        Acting = null;
        battle.Ending.ClearUp();
        if (wasFight)
            WaitFor(battle.Breath * (BattleClock.TurnSeconds + (battle.Ending.HasAnybodyFallen ? BattleClock.FallSeconds : 0)));

        battle.Ending.Judge();
    }

    /// <summary>Nobody's turn goes on.</summary>
    internal void Clear() => Acting = null;

    private void WaitFor(float seconds) => stepsToNext = (int)MathF.Round(seconds / BattleClock.StepSeconds);

    private void GoOnWith(BattleUnit unit)
    {
        if (Acting == unit && !unit.IsBusy && !battle.IsConcluding && !battle.HasEnded)
            AskForCommand(unit);
    }

    private void GoOn()
    {
        if (!isRoundDue && PickNext() is null)
            EndRound();

        if (isRoundDue && !IsHalted)
            BeginRound();

        if (Acting is null && !battle.Arrivals.IsAnybodyComing && !IsHalted && !battle.HasEnded && PickNext() is { } next)
            Begin(next);
    }

    private void EndRound()
    {
        Round++;
        battle.Tell(new BattleEvent.RoundStarted(Round));
        battle.HomeGround?.BeginRound(battle);
        battle.Scroll.LeaveOut(battle.Realm.AdvanceTick);
        isRoundDue = true;
        if (battle.IsFightOpen && Round == lastFall + RoundsOfBreath)
            battle.Realm.Mention(battle.Script!.WornOut);

        battle.Script?.OnRoundStart();
        foreach (var unit in battle.Units)
            unit.FadeChanges();
    }

    private void BeginRound()
    {
        isRoundDue = false;
        if (battle.Arrivals.IsHeroGone)
        {
            battle.EndBattle(WayOut.Lost);
            return;
        }

        battle.Arrivals.LetIn();
        foreach (var unit in battle.Units)
            unit.ActedThisRound = false;
    }

    /// <summary>The quickest who has not acted in this round; of equals the one who came first.</summary>
    private BattleUnit? PickNext()
    {
        BattleUnit? next = null;
        foreach (var unit in battle.Units)
        {
            if (!unit.ActedThisRound && (next is null || unit.Agility > next.Agility))
                next = unit;
        }

        return next;
    }

    private void Begin(BattleUnit unit)
    {
        Acting = unit;
        battle.Tell(new BattleEvent.TurnStarted(unit));

        // Objects act in passing; nobody waits for a door.
        if (unit.Unit.IsObject)
            WaitFor(0);

        foreach (var other in battle.Units.ToArray())
        {
            if (other != unit)
                other.TurnBegins(unit);
        }

        if (!unit.IsDown)
            unit.TurnBegins(unit);

        if (Acting != unit || battle.HasEnded)
            return;

        // What begins with a turn may have felled others, and decided the fight.
        if (unit.IsDown)
            Finish();
        else if (!unit.IsBusy)
            Continue();
    }

    private void AskAgain()
    {
        if (Acting is { IsBusy: false } unit)
            AskForCommand(unit);
    }

    private void AskForCommand(BattleUnit unit)
    {
        if (unit.IsHero)
            battle.Auto.ConsiderHandingBack(unit);

        if (unit.Ai.AutoPlay)
        {
            unit.Ai.TakeTurn();
            return;
        }

        battle.Tell(new BattleEvent.CommandAwaited(unit));
        unit.Claim.GoOnFromHere();
    }
}
