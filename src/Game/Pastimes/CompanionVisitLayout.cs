using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero spends time with somebody. They sit and sup, and take turns to tell.</summary>
public sealed class CompanionVisitLayout : PastimeLayout
{
    private const float SizeOfTheNewborn = .7f;
    private const float BeforeTable = 442;

    private readonly Idler[] friends;
    private int hours;

    public CompanionVisitLayout(MainHub hub, Visit visit)
        : base(hub, visit, string.Format(PastimeTexts.Visit, visit.Partner.DisplayName), "menu.visit", visit.Partner.Faction)
    {
        Scene.Show(HoursScene.Yard + "supper", HoursScene.Middle);
        friends = [Scene.Show(visit.Partner, HoursScene.Middle - HoursScene.FromTable).Sit(), Scene.Show(hub.Life.Hero, HoursScene.Middle + HoursScene.FromTable).Sit()];
    }

    protected override void Act(string? gained)
    {
        friends[hours++ % friends.Length].Lean();

        // Somebody has arrived in the night, and still wants a name.
        if (Life.Progress.Naming is { } naming && Life.Factions.Children.Find(child => child.Id == naming.ChildId) is { } newborn)
            Scene.Show(newborn, HoursScene.Middle, SizeOfTheNewborn, BeforeTable, Faces.Of(Life, newborn));
    }
}
