using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What the hero can do where he stands while nobody fights, and the way out.</summary>
public sealed class VisitBar : Row
{
    private readonly BattleScene scene;
    private readonly Button act;
    private readonly Button wait;

    public VisitBar(BattleScene scene)
    {
        this.scene = scene;
        Anchor = Anchor.BottomRight;
        Margin = new(0, 0, 14, 12);
        Padding = new(16, 0);
        Spacing = 12;
        Height = 76;
        act = new Button("", Act) { Width = 170 };
        Leave = new Button(BattleScreenTexts.Leave, () => scene.Orders.WhenFree(scene.Battle.RequestLeave)) { Tip = new HoverTip(BattleScreenTexts.Leave, BattleScreenTexts.LeaveTip) };
        wait = new Button(BattleScreenTexts.Wait, () => scene.Orders.WhenFree(scene.Battle.Wait)) { Tip = new HoverTip(BattleScreenTexts.Wait, BattleScreenTexts.WaitTip) };
        Add(act, wait, Leave);
    }

    public Button Leave { get; }

    public void Refresh()
    {
        var area = scene.Battle.HeroUnit?.Area;
        var words = ServiceWords.Of(area?.Service ?? default);
        act.Visible = area?.Service > 0 || WhereToLook is not null;
        act.Held = area?.Service > 0 ? null : LookEverywhere;
        wait.Visible = scene.Battle.CanWait;

        // Red is what leads on, and not a look behind the barrels.
        act.IsMain = area?.Service > 0;
        act.Text = words.Use;
        act.Tip = new HoverTip(words.Use, words.Purpose);
    }

    /// <summary>Here, or at the nearest ring where something may still lie.</summary>
    private BattleArea? WhereToLook => scene.Battle.HeroUnit?.Area is { } here ? scene.Battle.Areas.Where(scene.Battle.IsWorthSearching).MinBy(here.StepsTo) : null;

    private void Act()
    {
        if (scene.Battle.HeroUnit?.Area?.Service > 0 || WhereToLook is not { } area)
            scene.Orders.WhenFree(scene.Battle.UseArea);
        else
            scene.Orders.WalkTo(area, scene.Battle.UseArea);
    }

    /// <summary>Until nothing is left, somebody comes, or the player wants something else.</summary>
    private void LookEverywhere()
    {
        if (WhereToLook is not { } area)
            return;

        scene.Orders.WalkTo(area, () =>
        {
            scene.Battle.UseArea();
            scene.Orders.WhenFree(LookEverywhere);
        });
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
