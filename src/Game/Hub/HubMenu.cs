using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The strip at the foot: what is needed all the time, and a button for all the rest.</summary>
public sealed class HubMenu : Strip
{
    private readonly MainHub hub;
    private readonly MenuButton more;

    public HubMenu(MainHub hub)
    {
        this.hub = hub;
        Anchor = Anchor.BottomLeft;
        Margin = new(12, 0, 0, 12);
        Padding = new(10, 4);
        Height = 76;
        foreach (var entry in HubMenuEntry.Always(hub))
            Add(new MenuButton(entry));

        var corners = HubCorner.All(hub);
        more = Add(new MenuButton(new("menu.more", HubTexts.More, () => hub.Show(new MoreLayout(hub, HubCorner.All(hub))))
        {
            News = () => corners.Sum(corner => corner.News),
            WhatIsNew = () => string.Join("\n", corners.SelectMany(corner => corner.Doors).Where(door => door.IsShown() && door.News() > 0).Select(door => door.Caption)),
        }));
    }

    /// <summary>The rest waits outside while the hero is inside a place.</summary>
    protected override void OnFrame(float seconds) => more.Visible = hub.Place is null;

    /// <summary>A page at the right leaves the strip and the hero's face in sight: whoever presses something else there is done with the page.</summary>
    public void TurnFrom(Panel page)
    {
        if (page is not { Format: PanelFormat.Page, CanClose: true, DimsBehind: false } || Stage.Panels.Open.Count > 1 || hub.IsTalking)
            return;

        var place = Stage.Pointer.Place;
        if (hub.Frame.Bars.Walk().OfType<Pressable>().FirstOrDefault(IsMeant) is not { } other || other.Says == page.Says)
            return;

        page.Close();
        if (Stage.Panels.Top is null)
            other.Press();

        bool IsMeant(Pressable button) => button is MenuButton or HeroPlate && button.IsShown && button.Bounds.Contains(button.FromStage(place));
    }

    /// <summary>Comes up again after a visit.</summary>
    public void Unfold()
    {
        Position = new(0, 90);
        MoveTo(0, 0, .4f);
    }
}
