/*
 * Builds the strip of buttons at the foot of the party's screen. The entries from Always get a
 * button each, and one last button opens a MoreLayout with the groups from Folded. Layouts are
 * made inside the lambdas, so nothing is built before a press, and each press gets a new one.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What the party can do by itself, wherever it stands.</summary>
public sealed class PartyMenu : Strip
{
    public PartyMenu(PartyScreen screen)
    {
        var hub = screen.Hub;
        Anchor = Anchor.Bottom;
        Margin = new(0, 0, 0, 4);
        Padding = new(10, 4);
        Height = 76;
        foreach (var entry in Always(screen))
            Add(new MenuButton(entry));

        // Folded is called within the lambda, so its groups are built at the press. News is a
        // function rather than a number, so it can be asked again as time goes by. It makes the
        // same test as the rewards entry inside, so the two agree: 1 while the rewards are ready,
        // otherwise 0.
        Add(new MenuButton(new("menu.more", HubTexts.More, () => hub.Show(new MoreLayout(hub, Folded(hub)))) { News = () => hub.Life.Party.Rewards.IsReady ? 1 : 0 }));
    }

    /// <summary>
    /// The first entry hands the press to the screen's own ShowFighters, while the others open a
    /// layout on the hub. UnitInfoLayout is opened without a unit here, unlike from a figure of the
    /// party.
    /// </summary>
    private static IEnumerable<HubMenuEntry> Always(PartyScreen screen) =>
    [
        new("menu.companions", PartyScreenTexts.Friends, screen.ShowFighters) { Tip = PartyScreenTexts.FriendsTip },
        new("menu.training", PartyScreenTexts.Training, () => screen.Hub.Show(new UnitInfoLayout(screen.Hub))) { Tip = PartyScreenTexts.TrainingTip },
        new("menu.pack", PartyScreenTexts.Cart, () => screen.Hub.Show(new PackLayout(screen.Hub))) { Tip = PartyScreenTexts.CartTip },
        new("menu.recovery", PartyScreenTexts.Soup, () => screen.Hub.Show(new RecoveryLayout(screen.Hub))) { Tip = PartyScreenTexts.SoupTip },
        new("menu.travel", PartyScreenTexts.Trip, () => screen.Hub.Show(new TimedTravelLayout(screen.Hub))) { Tip = PartyScreenTexts.TripTip },
    ];

    /// <summary>
    /// Each corner has a heading, a picture and its entries. Only the corner of the halls is also
    /// given faction ids. An entry added here is reached through the button for more, and if it has
    /// news of its own, that button's News has to count it too, or nothing shows on the strip.
    /// </summary>
    private static IReadOnlyList<HubCorner> Folded(MainHub hub) =>
    [
        new(PartyScreenTexts.ByTheRoad, "map/place.halfway-inn",
        [
            new("menu.exchange", PartyScreenTexts.Coins, () => hub.Show(new ExchangeShopLayout(hub))) { Note = PartyScreenTexts.CoinsNote, Tip = PartyScreenTexts.CoinsTip },
            new("menu.rewards", PartyScreenTexts.BenchShort, () => hub.Show(new RewardLayout(hub)))
            {
                Note = PartyScreenTexts.BenchNote,
                Tip = PartyScreenTexts.BenchTip,
                News = () => hub.Life.Party.Rewards.IsReady ? 1 : 0,
            },
        ]),
        new(HubTexts.TheHalls, "map/seat",
        [
            new("menu.collection", PartyScreenTexts.HallsShort, () => hub.Show(new CollectionListLayout(hub))) { Note = PartyScreenTexts.HallsNote, Tip = PartyScreenTexts.HallsTip },
            new("menu.members", PartyScreenTexts.PeopleShort, () => hub.Show(new UnitCatalogueLayout(hub))) { Note = PartyScreenTexts.PeopleNote, Tip = PartyScreenTexts.PeopleTip },
        ])
        { Halls = [FactionIds.SaffronHive, FactionIds.AshenReed, FactionIds.CopperToll] },
        new(PartyScreenTexts.TheTale, "map/place.old-lamp-house",
        [
            new("menu.records", PartyScreenTexts.Records, () => hub.Show(new RecordsLayout(hub))) { Note = PartyScreenTexts.RecordsNote, Tip = PartyScreenTexts.RecordsTip },
            new("menu.settings", HubTexts.Settings, () => hub.Show(new JourneySettingsLayout(hub))) { Note = PartyScreenTexts.SettingsNote },
        ]),
    ];
}
