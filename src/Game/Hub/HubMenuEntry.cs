using Mistvale.Engine;
using Mistvale.Life;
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

    public string Tip { get; init; } = "";

    /// <summary>Somebody's portrait in place of the picture.</summary>
    public Func<string?> Face { get; init; } = () => null;

    /// <summary>Some fights keep it shut.</summary>
    public bool MayBeShut { get; init; }

    /// <summary>The one that tells more about such news.</summary>
    public static HubMenuEntry About(MainHub hub, NoticeSlot slot) =>
        Always(hub).Concat(Folded(hub)).First(entry => entry.Slots.Contains(slot));

    private HubMenuEntry Tells(MainHub hub, params NoticeSlot[] slots) => this with { Slots = slots, News = () => hub.NewsOf(slots) };

    private static int NewsOf(DailyShopCounter stall) => (stall.HasNewDay ? 1 : 0) + (stall.HasReward ? 1 : 0);

    /// <summary>The strip at the foot of the screen.</summary>
    public static IReadOnlyList<HubMenuEntry> Always(MainHub hub) =>
    [
        new HubMenuEntry("menu.hero", HubTexts.Hero, () => hub.ShowUnit(hub.Life.Hero)) { MayBeShut = true }.Tells(hub, NoticeSlot.Gear, NoticeSlot.Skills),
        new HubMenuEntry("menu.pack", HubTexts.Bag, () => hub.Show(new HeroBagLayout(hub))) { MayBeShut = true }.Tells(hub, NoticeSlot.Manuals, NoticeSlot.Consumables),
        new HubMenuEntry("menu.tasks", HubTexts.Tasks, () => hub.Show(new TaskListLayout(hub))) { MayBeShut = true }.Tells(hub, NoticeSlot.StoryTasks, NoticeSlot.Commissions),
        new("menu.estate", HubTexts.House, () => hub.Show(new ResourceLayout(hub))) { MayBeShut = true },
        new("menu.settings", HubTexts.Settings, () => hub.Show(new SettingsLayout(hub.Game, new Button(HubTexts.ToTitle, hub.Game.Leave)))),
    ];

    /// <summary>What the button "More" unfolds.</summary>
    public static IReadOnlyList<HubMenuEntry> Folded(MainHub hub) =>
    [
        new("menu.exchange", HubTexts.DailyShop, () => hub.Show(new DailyShopLayout(hub)))
        {
            News = () => NewsOf(new DailyShopCounter(hub.Life, hub.Game.Lives)),
            Tip = HubTexts.DailyShopTip,
        },
        new HubMenuEntry("menu.household", HubTexts.Household, () => hub.Show(new HouseholdLayout(hub))) { Tip = HubTexts.HouseholdTip }
            .Tells(hub, NoticeSlot.Friends, NoticeSlot.Children, NoticeSlot.Ancestors),
        new HubMenuEntry("menu.succession", HubTexts.Succession, hub.Life.BeginSuccession) { Tip = HubTexts.SuccessionTip }.Tells(hub, NoticeSlot.Succession),
        new HubMenuEntry("menu.members", HubTexts.Members, () => FactionMembersLayout.Open(hub)) { Tip = HubTexts.MembersTip }.Tells(hub, NoticeSlot.Stayers),
        new("menu.talents", HubTexts.Talents, () => hub.Show(new TalentLayout(hub))) { News = () => TalentLayout.FreeIn(hub), Tip = HubTexts.TalentsTip },
        new HubMenuEntry("menu.goals", HubTexts.Goals, () => hub.Show(new GoalRewardsLayout(hub))) { Tip = HubTexts.GoalsTip }
            .Tells(hub, NoticeSlot.GoalsFirst, NoticeSlot.GoalsSecond, NoticeSlot.GoalsThird),
        new HubMenuEntry("menu.ranking", HubTexts.Ranking, () => hub.Show(new FactionRankingLayout(hub))) { Tip = HubTexts.RankingTip }.Tells(hub, NoticeSlot.RankingReward),
        new("menu.challenges", HubTexts.Tales, hub.ShowTales) { Tip = HubTexts.TalesTip },
        new("menu.gauntlet", HubTexts.Steps, () => hub.Show(new GauntletLayout(hub))) { Tip = HubTexts.StepsTip },
        new("menu.bouts", HubTexts.Duels, () => hub.Show(new ProfileDuelLayout(hub))) { Tip = HubTexts.DuelsTip },
        new("menu.wave", HubTexts.Wave, hub.Life.Territory.ForceWave) { IsShown = () => hub.Life.Territory.HasWaves, Tip = HubTexts.WaveTip },
        new("menu.visit", HubTexts.Whispers, () => hub.Show(new RivalListLayout(hub))) { Tip = HubTexts.WhispersTip },
        new("menu.journey", HubTexts.Journey, hub.TellJourney) { Tip = HubTexts.JourneyTip },
        new("menu.siege", HubTexts.Sieges, () => hub.Show(new SiegeDrawLayout(hub))) { IsShown = () => hub.Life.Sieges.AreHeld, Tip = HubTexts.SiegesTip },
        new("menu.outcasts", HubTexts.Outcasts, hub.Life.OfferSeatBattle) { IsShown = () => hub.Life.HasSeatInvitation, Tip = HubTexts.OutcastsTip },
        new("menu.master", HubTexts.Master, hub.Life.OfferMasterDuel) { IsShown = () => hub.Life.WaitingMaster is not null, Face = () => hub.Life.Factions.FindUnit(hub.Life.WaitingMaster)?.Portrait, Tip = HubTexts.MasterTip },
        new("menu.notice", HubTexts.Notice, () => hub.Tips.ShowInfo(HubTexts.NoticeTitle, HubTexts.NoticeText)) { Tip = HubTexts.NoticeTip },
        new("menu.outside", HubTexts.OutsidePages, () => OutsidePages.Open(hub.Game.Addresses.MorePage, hub.Tips))
        {
            IsShown = () => hub.Game.Addresses.MorePage != "",
        },
    ];
}
