/*
 * Builds the doors that the strip at the foot has no room for, grouped in corners. All calls one
 * private method per corner; HubMenu keeps one such list to add up News, and has a new one built
 * at each press of "More". Conditions and counts are functions that look at hub.Life when asked,
 * while notes and Halls are fixed when the list is built. IsShown takes a door away altogether,
 * and with it its share of News; Waits leaves it there and gives the reason why it is still shut,
 * or null once it is open.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Doors that belong together, and the houses behind them as they stand on the map.</summary>
public sealed record HubCorner(string Name, string Houses, IReadOnlyList<HubMenuEntry> Doors)
{
    /// <summary>Whose colours the roofs have, where a seat stands for a hall; one seat for each.</summary>
    public IReadOnlyList<string?> Halls { get; init; } = [];

    /// <summary>How much is new behind all of its doors.</summary>
    public int News => Doors.Where(door => door.IsShown()).Sum(door => door.News());

    /// <summary>What the button "More" unfolds.</summary>
    public static IReadOnlyList<HubCorner> All(MainHub hub)
    {
        // Halls are worked out here and don't follow a later change of faction; a new list does.
        // The hero's own faction is left out before three are taken: with A, B, C, D in Main and a
        // hero of B, the roofs are those of A, C and D. A hero whose faction is not in Main simply
        // gets the first three.
        var life = hub.Life;
        return
        [
            new(HubTexts.AtHome, "map/seat", AtHome(hub)) { Halls = [life.Hero.Faction] },
            new(HubTexts.TheHalls, "map/seat", TheHalls(hub)) { Halls = [.. FactionIds.Main.Where(hall => hall != life.Hero.Faction).Take(3)] },
            new(HubTexts.Contests, "map/place.anvil-fair", Contests(hub)),
            new(HubTexts.YourLamp, "map/place.old-lamp-house", YourLamp(hub)),
            new(HubTexts.AtTheInn, "map/place.halfway-inn", AtTheInn(hub)),
        ];
    }

    private static IReadOnlyList<HubMenuEntry> AtHome(MainHub hub) =>
    [
        new("menu.exchange", HubTexts.DailyShop, () => hub.Show(new DailyShopLayout(hub)))
        {
            // The number of jade is written into the text when the list is built, so a list that
            // is kept shows the old stock. News makes a new counter at each call and does not go
            // stale in that way.
            Note = string.Format(HubTexts.DailyShopNote, hub.Life.Progress.Stocks.Jade),
            Tip = HubTexts.DailyShopTip,
            News = () => NewsOf(new DailyShopCounter(hub.Life, hub.Game.Lives)),
        },
        new HubMenuEntry("menu.household", HubTexts.Household, () => hub.Show(new HouseholdLayout(hub)))
        {
            // Waits has to be set in these braces, before Tells is called: the count that Tells
            // makes asks the Waits of the entry it was called on. A Waits put on the copy
            // afterwards would shut the door, but its number would still go by the old one.
            Note = HubTexts.HouseholdNote,
            Tip = HubTexts.HouseholdTip,
            Waits = () => hub.Life.Factions is { Friends: [], Children: [], Ancestors: [] } ? HubTexts.HouseholdWaits : null,
        }.Tells(hub, NoticeSlot.Friends, NoticeSlot.Children, NoticeSlot.Ancestors),
        new HubMenuEntry("menu.members", HubTexts.Members, () => FactionMembersLayout.Open(hub))
        {
            Note = HubTexts.MembersNote,
            Tip = HubTexts.MembersTip,
            Waits = () => new Companions(hub.Life).Refusal is null ? null : HubTexts.MembersWaits,
        }.Tells(hub, NoticeSlot.Stayers),
    ];

    /// <summary>
    /// ForceWave is handed over as a method, so it belongs to the Territory of the moment when the
    /// list is built; the conditions beside it go through hub.Life each time. Without waves the
    /// door is gone, and in a quiet territory it stays and says why it waits.
    /// </summary>
    private static IReadOnlyList<HubMenuEntry> TheHalls(MainHub hub) =>
    [
        new HubMenuEntry("menu.ranking", HubTexts.Ranking, () => hub.Show(new FactionRankingLayout(hub))) { Note = HubTexts.RankingNote, Tip = HubTexts.RankingTip }
            .Tells(hub, NoticeSlot.RankingReward),
        new("menu.visit", HubTexts.Whispers, () => hub.Show(new WhispersLayout(hub)))
        {
            Note = HubTexts.WhispersNote,
            Tip = HubTexts.WhispersTip,
            Waits = () => new Whispers(hub.Life).IsOver ? HubTexts.WhispersWaits : null,
        },
        new("menu.wave", HubTexts.Wave, hub.Life.Territory.ForceWave)
        {
            Note = HubTexts.WaveNote,
            Tip = HubTexts.WaveTip,
            IsShown = () => hub.Life.Territory.HasWaves,
            Waits = () => hub.Life.Territory.IsQuiet ? HubTexts.WaveWaits : null,
        },
        new("menu.siege", HubTexts.Sieges, () => hub.Show(new SiegeDrawLayout(hub))) { Note = HubTexts.SiegesNote, Tip = HubTexts.SiegesTip, IsShown = () => hub.Life.Sieges.AreHeld },
    ];

    /// <summary>
    /// The two fights at the end treat an outcast hero differently. The seat battle is open to him
    /// even before the victory, though it never shows him a number; anybody else waits for the
    /// victory, and then News is 1. The master waits for the victory in both cases, and only the
    /// reason changes: an outcast reads NotForTheUnlit, others what AfterVictory says. Once it is
    /// won, both get in.
    /// </summary>
    private static IReadOnlyList<HubMenuEntry> Contests(MainHub hub) =>
    [
        new("menu.gauntlet", HubTexts.Steps, () => hub.Show(new GauntletLayout(hub)))
        {
            // No victory opens this one to an outcast hero: Waits asks for nothing else.
            Note = HubTexts.StepsNote,
            Tip = HubTexts.StepsTip,
            Waits = () => hub.Life.IsHeroOutcast ? HubTexts.NotForTheUnlit : null,
        },
        new("menu.bouts", HubTexts.Duels, () => hub.Show(new ProfileDuelLayout(hub))) { Note = HubTexts.DuelsNote, Tip = HubTexts.DuelsTip },
        new("menu.outcasts", HubTexts.Outcasts, hub.Life.OfferSeatBattle)
        {
            Note = HubTexts.OutcastsNote,
            Tip = HubTexts.OutcastsTip,
            IsShown = () => hub.Life.HasSeatInvitation,
            News = () => hub.Life is { HasSeatInvitation: true, IsHeroOutcast: false, Progress.Milestones.Victory: true } ? 1 : 0,
            Waits = () => hub.Life.IsHeroOutcast ? null : AfterVictory(hub.Life),
        },
        new("menu.master", HubTexts.Master, hub.Life.OfferMasterDuel)
        {
            Note = HubTexts.MasterNote,
            Tip = HubTexts.MasterTip,
            IsShown = () => hub.Life.WaitingMaster is not null,
            Waits = () => AfterVictory(hub.Life) is { } when ? hub.Life.IsHeroOutcast ? HubTexts.NotForTheUnlit : when : null,
            Face = () => hub.Life.Factions.FindUnit(hub.Life.WaitingMaster)?.Portrait,
        },
    ];

    /// <summary>
    /// Succession goes by the first case in WhenToHandOver that fits, so their order matters. An
    /// outcast without children is turned away even if MayHandOver is true; anybody else who may
    /// hand over waits only for a child. After that comes the rank still to be reached, and last
    /// the general reason, which differs for a founder. Since Tells asks Waits, the door has no
    /// number until all this is settled.
    /// </summary>
    private static IReadOnlyList<HubMenuEntry> YourLamp(MainHub hub) =>
    [
        new("menu.talents", HubTexts.Talents, () => hub.Show(new TalentLayout(hub))) { Note = HubTexts.TalentsNote, Tip = HubTexts.TalentsTip, News = () => TalentLayout.FreeIn(hub) },
        new HubMenuEntry("menu.goals", HubTexts.Goals, () => hub.Show(new GoalRewardsLayout(hub))) { Note = HubTexts.GoalsNote, Tip = HubTexts.GoalsTip }
            .Tells(hub, NoticeSlot.GoalsFirst, NoticeSlot.GoalsSecond, NoticeSlot.GoalsThird),
        new HubMenuEntry("menu.succession", HubTexts.Succession, hub.Life.BeginSuccession)
        {
            Note = HubTexts.SuccessionNote,
            Tip = HubTexts.SuccessionTip,
            Waits = () => WhenToHandOver(hub.Life),
        }.Tells(hub, NoticeSlot.Succession),
    ];

    /// <summary>
    /// The journey counts as news only if TripEnd is above zero and the trip is over; IsOver alone
    /// is not enough. The door to the outside pages is there only while an address for it is set.
    /// </summary>
    private static IReadOnlyList<HubMenuEntry> AtTheInn(MainHub hub) =>
    [
        new("menu.challenges", HubTexts.Tales, hub.ShowTales) { Note = HubTexts.TalesNote, Tip = HubTexts.TalesTip },
        new("menu.journey", HubTexts.Journey, hub.TellJourney)
        {
            Note = HubTexts.JourneyNote,
            Tip = HubTexts.JourneyTip,
            News = () => hub.Life.Progress.Party.TripEnd > 0 && hub.Life.Party.Trip.IsOver ? 1 : 0,
        },
        new("menu.notice", HubTexts.Notice, () => hub.Tips.ShowInfo(HubTexts.NoticeTitle, HubTexts.NoticeText)) { Note = HubTexts.NoticeNote, Tip = HubTexts.NoticeTip },
        new("menu.outside", HubTexts.OutsidePages, () => OutsidePages.Open(hub.Game.Addresses.MorePage, hub.Tips))
        {
            Note = HubTexts.OutsideNote,
            IsShown = () => hub.Game.Addresses.MorePage != "",
        },
    ];

    /// <summary>Nobody is promised a child who can't have one any more.</summary>
    private static string? WhenToHandOver(Playthrough life) => life switch
    {
        { Factions.Children: [], IsHeroOutcast: true } => HubTexts.NobodyToTakeIt,
        { MayHandOver: true } => life.Factions.Children is [] ? HubTexts.HeirWaits : null,
        { RankToHandOver: { } rank } => string.Format(HubTexts.SuccessionAtRank, FactionCatalogue.RankTitle(life.Hero.Faction, rank)),
        _ => life.IsHeroFounder ? HubTexts.AllSubdued : HubTexts.SuccessionWaits,
    };

    /// <summary>
    /// Null means that nothing stands in the way, so the result can be used as an answer to Waits
    /// just as it is.
    /// </summary>
    private static string? AfterVictory(Playthrough life) => life.Progress.Milestones.Victory ? null : HubTexts.AllSubdued;

    /// <summary>
    /// Both reasons count for themselves: a new day with a reward makes 2, either alone 1, neither
    /// 0.
    /// </summary>
    private static int NewsOf(DailyShopCounter stall) => (stall.HasNewDay ? 1 : 0) + (stall.HasReward ? 1 : 0);
}
