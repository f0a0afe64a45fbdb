using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Stays where it is and sends something through the air.</summary>
public abstract class RangedAction(BattleUnit owner, FightingStyle style) : UnitAction(owner, style)
{
    /// <summary>Units that a missile flies in one step of the clock.</summary>
    private const float FlightStep = 27.2f;

    private const float StrikingDistance = 20;
    private const int RestSteps = (int)(BattleClock.PauseSeconds * 2 / BattleClock.StepSeconds);

    private int stepsToRest;

    /// <summary>What is in the air just now.</summary>
    public Missile? Missile { get; private set; }

    /// <summary>Id of the thrown thing; none for an arrow.</summary>
    protected abstract string? Thrown { get; }

    internal override void Tick()
    {
        if (Missile is null)
        {
            if (--stepsToRest == 0)
                Owner.EndAction();

            return;
        }

        var way = Target.HomePosition - Missile.Position;
        var length = way.Length();
        if (length > FlightStep)
            Missile.Position += way * (FlightStep / length);
        if (length - FlightStep >= StrikingDistance)
            return;

        Arrive();
        StrikeAndCount();
        if (Owner.CurrentAction == this)
            Land();
    }

    protected override void OnStart() => Launch();

    /// <summary>The missile has done its work: it flies on, another one follows, or the arm comes down.</summary>
    private void Land()
    {
        if (!GoesOn())
        {
            Missile = null;
            stepsToRest = RestSteps;
        }
        else if (!Move.RunsOn)
        {
            Launch();
        }
    }

    private void Launch()
    {
        Owner.FacesRight = Target.HomePosition.X >= Owner.HomePosition.X;
        Missile = new Missile(Thrown, Owner.HomePosition);
        Battle.Tell(new BattleEvent.MissileLaunched(Owner, Missile));
    }
}
