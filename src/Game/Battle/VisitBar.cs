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
        act = new Button("", () => scene.Orders.WhenFree(scene.Battle.UseArea)) { Width = 170 };
        Leave = new Button(BattleScreenTexts.Leave, () => scene.Orders.WhenFree(scene.Battle.RequestLeave)) { Tip = new HoverTip(BattleScreenTexts.Leave, BattleScreenTexts.LeaveTip) };
        wait = new Button(BattleScreenTexts.Wait, () => scene.Orders.WhenFree(scene.Battle.Wait)) { Tip = new HoverTip(BattleScreenTexts.Wait, BattleScreenTexts.WaitTip) };
        Add(act, wait, Leave);
    }

    public Button Leave { get; }

    public void Refresh()
    {
        var area = scene.Battle.HeroUnit?.Area;
        var words = ServiceWords.Of(area?.Service ?? default);
        act.Visible = area is not null && (area.Service != default || scene.Battle.IsWorthSearching(area));
        wait.Visible = scene.Battle.CanWait;

        // Red is what leads on, and not a look behind the barrels.
        act.IsMain = area ?.Service > 0;
        act.Text = words.Use;
        act.Tip = new HoverTip(words.Use, words.Purpose);
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
