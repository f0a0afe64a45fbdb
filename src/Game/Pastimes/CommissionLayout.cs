/*
 * Shows the hero at a paid job, with a movement that suits it. The constructor looks up the job's
 * way by its id, puts the picture of the work in the scene and places the hero to match. Each call
 * of Act then plays one movement of that way. A count of those calls, kept between them, sends the
 * ways that move about to one side and back by turns.
 */
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero works off a job: at it, beside it, or after it.</summary>
public sealed class CommissionLayout : PastimeLayout
{
    private const float ArmsLength = 130;
    private const float BesideIt = 204;
    private const float RopeHeight = 70;
    private const float OnRope = 84;
    private const float WalkSeconds = .8f;

    /// <summary>Some jobs stand in the way of fighters, too.</summary>
    private static readonly Dictionary<string, string> Figures = new()
    {
        ["work.spar-with-the-ox"] = "figures/unit.stone-ox",
        ["work.stand-in-the-door"] = "figures/unit.wooden-door",
        ["work.collect-old-debts"] = "figures/unit.wooden-door",
    };

    /// <summary>All others are a matter of pushing.</summary>
    private static readonly Dictionary<string, Way> Ways = new()
    {
        ["work.hold-the-ladder"] = Way.Stand,
        ["work.stir-the-pot"] = Way.Stand,
        ["work.copy-a-book"] = Way.Sit,
        ["work.listen-to-the-bell"] = Way.Sit,
        ["work.sit-up-with-the-sheep"] = Way.Sit,
        ["work.night-watch"] = Way.Walk,
        ["work.fiddle-at-a-wedding"] = Way.Walk,
        ["work.hire-threshers"] = Way.Walk,
        ["work.hire-diggers"] = Way.Walk,
        ["work.hire-gatherers"] = Way.Walk,
        ["work.carry-sacks"] = Way.Carry,
        ["work.bring-in-the-harvest"] = Way.Carry,
        ["work.chase-the-ducks"] = Way.Chase,
        ["work.walk-the-rope"] = Way.Balance,
        ["work.winter-bath"] = Way.Bathe,
    };

    private readonly Way way;
    private readonly Idler hero;
    private readonly Picture thing;
    private int hours;

    public CommissionLayout(MainHub hub, WorkShift shift, GameEvent job)
        : base(hub, shift, EventWords.TitleOf(job), "menu.workshop")
    {
        // An id that is not in the table yields the enum's zero value, which is Push.
        way = Ways.GetValueOrDefault(job.Id);
        thing = Scene.Show(PictureOf(job.Id), way == Way.Balance ? HoursScene.Middle : HoursScene.Right);
        var worker = hub.Life.Hero;
        // Starting places must suit the moves in Act. On the rope he begins at 860 - 84 = 776,
        // raised to 440 - 70 = 370, and his first walk takes him to 944. Those who walk, carry,
        // chase or push come in from 750 - 40 = 710.
        hero = way switch
        {
            Way.Sit => Scene.Show(worker, HoursScene.Right - BesideIt).Sit(),
            Way.Stand => Scene.Show(worker, HoursScene.Right - ArmsLength),
            Way.Balance => Scene.Show(worker, HoursScene.Middle - OnRope, y: HoursScene.Ground - RopeHeight).LeaveGround(),
            Way.Bathe => Scene.Show(worker, HoursScene.Right).StandBehind(),
            _ => Scene.Show(worker, HoursScene.Left - 40),
        };
    }

    private enum Way
    {
        /// <summary>
        /// Has to stay first: as value 0 it is what the lookup gives for jobs without an entry, and
        /// Act handles it in its default branch.
        /// </summary>
        Push,
        Stand,
        Sit,
        Walk,
        Carry,
        Chase,
        Balance,
        Bathe,
    }

    /// <summary>What there is to work at.</summary>
    public static string PictureOf(string job) => Figures.GetValueOrDefault(job) ?? HoursScene.Yard + job["work.".Length..];

    protected override void Act(string? gained)
    {
        // Counted up before the test, so the first call is odd and goes right, the second comes
        // back.
        var isOnHisWay = ++hours % 2 == 1;
        switch (way)
        {
            case Way.Stand or Way.Sit:
                hero.Lean();
                break;
            case Way.Bathe:
                hero.Shiver();
                break;
            case Way.Walk or Way.Carry:
                // The load shows only on the way back: the first walk goes empty-handed to 970 -
                // 130 = 840, the second brings the sack to 750 - 130 = 620.
                hero.Carries = way == Way.Carry && !isOnHisWay;
                hero.WalkTo((isOnHisWay ? HoursScene.Right : HoursScene.Left) - ArmsLength, WalkSeconds);
                break;
            case Way.Balance:
                hero.WalkTo(HoursScene.Middle + (isOnHisWay ? OnRope : -OnRope), WalkSeconds);
                break;
            case Way.Chase:
                Chase(isOnHisWay);
                break;
            default:
                hero.Strike(FightingStyle.Hand, thing);
                break;
        }
    }

    /// <summary>They are always where he has just been.</summary>
    private void Chase(bool goesRight)
    {
        // Hero and picture swap ends each time. At first he goes to 970, where the picture has
        // stood, while it leaves for 750.
        var (his, theirs) = goesRight ? (HoursScene.Right, HoursScene.Left) : (HoursScene.Left, HoursScene.Right);
        hero.WalkTo(his, WalkSeconds);
        thing.IsMirrored = goesRight;
        // Position is the picture's left edge, so half its width comes off to centre it: 304 wide,
        // it goes to 750 - 152 = 598. It takes as long as his walk, so both arrive together.
        thing.MoveTo(theirs - (thing.Size.X / 2), thing.Position.Y, WalkSeconds, Ease.Linear);
    }
}
