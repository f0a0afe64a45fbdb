using Mistvale.Engine;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero works off a job: up and down the yard, or at whatever has to be dealt with.</summary>
public sealed class CommissionLayout : PastimeLayout
{
    private static readonly Dictionary<string, string> Things = new()
    {
        ["work.spar-with-the-ox"] = "figures/unit.stone-ox",
        ["work.stand-in-the-door"] = "figures/unit.wooden-door",
        ["work.winter-bath"] = "figures/unit.water-jar",
    };

    private readonly Idler hero;
    private readonly Picture? thing;
    private int hours;

    public CommissionLayout(MainHub hub, WorkShift shift, GameEvent job)
        : base(hub, shift, EventWords.TitleOf(job), "menu.workshop")
    {
        if (Things.TryGetValue(job.Id, out var picture))
            thing = Scene.Show(picture);

        hero = Scene.Show(hub.Life.Hero, HoursScene.Left);
    }

    protected override void Act(string? gained)
    {
        hours++;
        if (thing is not null)
            hero.Strike(FightingStyle.Hand, thing);
        else
            hero.WalkTo(hours % 2 == 0 ? HoursScene.Left : HoursScene.Right, .8f);
    }
}
