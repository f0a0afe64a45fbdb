using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero can do where he stands while nobody fights, and the way out.</summary>
public sealed class VisitBar : Strip
{
    private const float WidthOfUse = 176;
    private const float WidthWithCount = 246;

    private readonly BattleScene scene;
    private readonly Button act;
    private readonly Button everywhere;
    private readonly Button wait;

    public VisitBar(BattleScene scene)
    {
        this.scene = scene;
        Anchor = Anchor.BottomRight;
        Margin = new(0, 0, 14, 12);
        Padding = new(16, 0);
        Spacing = 12;
        Height = 76;
        act = new Button("", Act);
        Leave = new Button(BattleScreenTexts.Leave, AskToLeave) { Tip = new HoverTip(BattleScreenTexts.Leave, BattleScreenTexts.LeaveTip) };
        wait = new Button(BattleScreenTexts.Wait, () => scene.Orders.WhenFree(scene.Battle.Visit.Wait)) { Tip = new HoverTip(BattleScreenTexts.Wait, BattleScreenTexts.WaitTip) };
        everywhere = new Button(BattleScreenTexts.Everywhere, () => LookEverywhere(new Spoils(scene.Hub.Life)));
        Add(act, everywhere, wait, Leave);
    }

    public Button Leave { get; }

    public void Refresh()
    {
        var words = ServiceWords.Of(Service);
        act.Visible = IsAtHouse || WhereToLook is not null;
        wait.Visible = scene.Battle.Visit.CanWait;

        // Red is what leads on, and neither a look behind the barrels nor another house than the one where somebody waits.
        act.IsMain = IsAtHouse && (scene.Battle.Visit.IsWanted(Service) || !scene.Battle.Areas.Any(area => scene.Battle.Visit.IsWanted(area.Service)));
        var things = IsAtHouse ? 0 : scene.Battle.Visit.ThingsLeft;
        everywhere.Visible = things > 1 && act.Visible;
        if (everywhere.Visible)
            TellHowLong(scene.Battle.Visit.HoursToFindAll);

        act.Width = things > 0 ? WidthWithCount : WidthOfUse;
        act.Text = things > 0 ? string.Format(BattleScreenTexts.LookFor, words.Use, things) : words.Use;
        act.Tip = new HoverTip(words.Use, things > 0 ? $"{string.Format(BattleScreenTexts.ThingsLeft, things)} {words.Purpose}" : words.Purpose);
    }

    private AreaService Service => scene.Battle.HeroUnit?.Area?.Service ?? default;

    private bool IsAtHouse => Service != default;

    /// <summary>Here, or at the nearest ring with room for him where something still lies.</summary>
    private BattleArea? WhereToLook => scene.Battle.HeroUnit?.Area is { } here
        ? scene.Battle.Areas.Where(area => (area == here || !area.IsFull) && scene.Battle.Visit.IsWorthSearching(area)).MinBy(here.StepsTo)
        : null;

    /// <summary>Nobody counts the hours of a search that takes days.</summary>
    private void TellHowLong(int hours)
    {
        const int day = GameConstants.TicksPerDay;
        var time = Calendar.DurationText(hours < day ? hours : (hours + (day / 2)) / day * day);
        everywhere.Text = string.Format(BattleScreenTexts.EverywhereFor, BattleScreenTexts.Everywhere, time);
        everywhere.Tip = new HoverTip(BattleScreenTexts.Everywhere, string.Format(BattleScreenTexts.EverywhereTip, time));
    }

    /// <summary>Whoever is claiming the place would have to give that up first.</summary>
    private void AskToLeave()
    {
        if (scene.Battle.HeroUnit is { Claim.IsOn: true })
            scene.Battle.SetAuto(false);
        else
            scene.Orders.WhenFree(scene.Battle.Visit.RequestLeave);
    }

    private void Act()
    {
        if (IsAtHouse || WhereToLook is not { } area)
            scene.Orders.WhenFree(scene.Battle.Visit.UseArea);
        else
            scene.Orders.WalkTo(area, scene.Battle.Visit.UseArea);
    }

    /// <summary>Until nothing is left, somebody comes, or the player wants something else.</summary>
    private void LookEverywhere(Spoils finds)
    {
        if (WhereToLook is not { } area)
        {
            // The stores grow by themselves, too.
            var things = finds.Goods.Where(part => part.ItemId is not null).Select(scene.Hub.Life.Catalogues.Items.TextOf).ToList();
            if (things.Count > 0)
                scene.Hub.ShowNotice(string.Format(BattleScreenTexts.Enough, TextList.Join(things)));

            return;
        }

        scene.Orders.WalkTo(area, () =>
        {
            scene.Battle.Visit.UseArea();
            scene.Orders.WhenFree(() => LookEverywhere(finds));
        });
    }
}
