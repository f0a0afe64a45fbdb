using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One way out of the hub. Its place in these lists is its place on the screen.</summary>
public sealed record HubMenuEntry(string Icon, string Caption, Action Open)
{
    public Func<bool> IsShown { get; init; } = () => true;

    /// <summary>The news that are told behind it.</summary>
    public IReadOnlyList<NoticeSlot> Slots { get; init; } = [];

    /// <summary>How much of it is new.</summary>
    public Func<int> News { get; init; } = () => 0;

    /// <summary>The same in words, line by line.</summary>
    public Func<string> WhatIsNew { get; init; } = () => "";

    public string Tip { get; init; } = "";

    /// <summary>The same in a few words, where there is room for them.</summary>
    public string Note { get; init; } = "";

    /// <summary>When it will lead somewhere; none where it does so already. Whoever presses it before is told why.</summary>
    public Func<string?> Waits { get; init; } = () => null;

    /// <summary>Somebody's portrait in place of the picture.</summary>
    public Func<string?> Face { get; init; } = () => null;

    /// <summary>Some fights keep it shut.</summary>
    public bool MayBeShut { get; init; }

    /// <summary>The one that tells more about such news.</summary>
    public static HubMenuEntry About(MainHub hub, NoticeSlot slot) =>
        Always(hub).Concat(HubCorner.All(hub).SelectMany(corner => corner.Doors)).First(entry => entry.Slots.Contains(slot));

    /// <summary>The same, with a number while somebody has yet to look at such news. Where nobody gets in yet, nothing new waits.</summary>
    public HubMenuEntry Tells(MainHub hub, params NoticeSlot[] slots) => this with
    {
        Slots = slots,
        News = () => Waits() is null ? hub.NewsOf(slots) : 0,
        WhatIsNew = () => string.Join("\n", slots.Where(slot => hub.Life.Progress.Notices[slot]).Select(NoticeWords.Of).Distinct()),
    };

    /// <summary>The strip at the foot of the screen.</summary>
    public static IReadOnlyList<HubMenuEntry> Always(MainHub hub) =>
    [
        new HubMenuEntry("menu.hero", HubTexts.Hero, () => hub.ShowUnit(hub.Life.Hero)) { MayBeShut = true }.Tells(hub, [.. Notices.OfGear, .. Notices.OfSkills]),
        new HubMenuEntry("menu.pack", HubTexts.Bag, () => hub.Show(new HeroBagLayout(hub))) { MayBeShut = true }.Tells(hub, NoticeSlot.Manuals, NoticeSlot.Consumables),
        new HubMenuEntry("menu.tasks", HubTexts.Tasks, () => hub.Show(new TaskListLayout(hub))) { MayBeShut = true }.Tells(hub, NoticeSlot.StoryTasks, NoticeSlot.Commissions),
        new HubMenuEntry("menu.estate", HubTexts.House, () => hub.Show(new ResourceLayout(hub))) { MayBeShut = true }.Tells(hub, NoticeSlot.Stores),
        new("menu.settings", HubTexts.Settings, () => hub.Show(new SettingsLayout(hub.Game, new Button(HubTexts.ToTitle, hub.GoToTitle)))),
    ];
}
