/*
 * Moves a fighter through a close attack, one small step per Tick. The motion state leads the way:
 * Approach ends in a strike, after which the unit runs on, bounces off for a new run, or returns.
 * The destination and speed serve the runs, and a countdown of steps serves the pause and the way
 * home. Deriving classes change what a strike does through Hit and can reuse Blow and Settle.
 */
using System.Numerics;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Runs up to the target, strikes, bounces off for the next strike of a chain, and goes home.</summary>
public abstract class CloseAction(BattleUnit owner, FightingStyle style) : UnitAction(owner, style)
{
    /// <summary>Share of the way that is covered in a second, so a run begins fast and ends softly.</summary>
    private const float RunSpeed = 16;

    /// <summary>
    /// A run covers a share of what is left and would never quite arrive, so coming closer than
    /// this counts as there.
    /// </summary>
    private const float StrikingDistance = 40;
    private const float BounceDistance = 260;
    private const float BounceHaste = 1.3f;
    /// <summary>
    /// Times become whole steps, with any fraction cut off.
    /// </summary>
    private const int PauseSteps = (int)(BattleClock.PauseSeconds / BattleClock.StepSeconds);
    private const int ReturnSteps = (int)(BattleClock.ReturnSeconds / BattleClock.StepSeconds);

    private Vector2 destination;
    private float speed;
    /// <summary>
    /// Counts down through the pause first and then the way back; only meaningful while the motion
    /// is Return.
    /// </summary>
    private int stepsHome;

    /// <summary>
    /// Takes for granted that the owner bears a weapon.
    /// </summary>
    protected Weapon Weapon => Owner.Weapon!;

    public override int Hit(BattleUnit unit)
    {
        Prepare(unit);
        return Settle(unit, Blow(unit));
    }

    internal override void Tick()
    {
        if (Owner.Motion == MotionState.Return)
            WalkHome();
        else
            Run();
    }

    protected override void OnStart()
    {
        // Approach leaves the speed alone, so once BounceOff has raised it to 16 * 1.3 = 20.8,
        // later runs of the chain keep that haste.
        speed = RunSpeed;
        Approach();
    }

    protected int Blow(BattleUnit unit)
    {
        var damage = TakeBlow(unit);
        if (damage > 0)
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));

        return damage;
    }

    /// <summary>
    /// The move's follow-up to a blow: AfterDamage for damage above 0, then AfterHit even for 0.
    /// </summary>
    protected int Settle(BattleUnit unit, int damage)
    {
        if (damage > 0)
            Move.AfterDamage(unit, damage);

        Move.AfterHit(unit, damage);
        return damage;
    }

    private void Approach()
    {
        Owner.Motion = MotionState.Approach;
        // Runs to where the target belongs and not to where it happens to be at the moment.
        destination = Target.HomePosition;
    }

    private void Run()
    {
        Owner.FacesRight = destination.X >= Owner.Position.X;
        // With a step of .01 seconds and a speed of 16 this covers 16% of the remaining way each
        // time.
        Owner.Position += (destination - Owner.Position) * BattleClock.StepSeconds * speed;
        if (Vector2.Distance(Owner.Position, destination) >= StrikingDistance)
            return;

        // The end of a bounce is only a turning point; the strike comes at the end of the approach
        // that follows.
        if (Owner.Motion == MotionState.BounceOff)
            Approach();
        else
            StrikeAndGoOn();
    }

    private void StrikeAndGoOn()
    {
        Arrive();
        StrikeAndCount();
        // The strike itself can end or replace this action. Going on would then overwrite the
        // motion of a unit that is no longer under its control.
        if (Owner.CurrentAction != this)
            return;

        if (!GoesOn())
        {
            Owner.Motion = MotionState.Return;
            stepsHome = PauseSteps + ReturnSteps;
        }
        else if (Move.RunsOn)
        {
            Approach();
        }
        else
        {
            BounceOff();
        }
    }

    /// <summary>Springs back to one side or the other for a new run.</summary>
    private void BounceOff()
    {
        speed = RunSpeed * BounceHaste;
        var side = Target.FacesRight ? 1 : -1;
        // From 0 to a quarter turn. At 0 the landing point is 130 off along negative Y, at the far
        // end 260 to the side that the target faces, and between them it follows a flattened arc.
        var angle = Battle.Random.NextFloat() * MathF.PI / 2;
        destination = Target.HomePosition + (new Vector2(side * MathF.Sin(angle), -MathF.Cos(angle) / 2) * BounceDistance);
        Owner.Motion = MotionState.BounceOff;
    }

    /// <summary>A breath, then back to its own spot, or into the place of whom it has beaten.</summary>
    private void WalkHome()
    {
        // Waits until the count falls below ReturnSteps, which takes PauseSteps ticks; the
        // remaining ReturnSteps ticks do the walking.
        if (--stepsHome >= ReturnSteps)
            return;

        // Passed only on the first step after the pause, so the choice between a new spot and the
        // old one is made once.
        if (!Owner.IsReturning)
        {
            // A beaten target that still has a spot in an area gives it up to the owner, and the
            // action ends there without a walk home.
            if (Target.IsDown && Target != Owner && Target.Area?.SpotOf(Target) is { } spot)
            {
                spot.Area.Place(Owner, spot);
                Owner.EndAction();
                return;
            }

            Owner.CurrentTarget = null;
            Owner.IsReturning = true;
        }

        // Dividing by the steps left makes them even and the last one exact: with four steps it
        // covers 1/4, 1/3, 1/2 and then all of what remains.
        Owner.Position += (Owner.HomePosition - Owner.Position) / (stepsHome + 1);
        if (stepsHome == 0)
        {
            Owner.IsReturning = false;
            Owner.EndAction();
        }
    }
}
