/*
 * Holds a list of named recipes, each of which brings a running game to one screen, with a second
 * delegate to let time pass on the way. Pages in a life go through Enter, which reaches the hub
 * and closes what is open; Look then shows a panel and may press something on it. Asked, Told and
 * Hours act on the life instead, and leave it to the game to put something on the screen. The
 * pages can be opened one after the other in the same game, so what one changes in the life is
 * still there for the next. That makes the order of the list matter.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>A page of the game, and how a player comes to it.</summary>
/// <param name="Open">Shows it; whatever takes a moment on the way can be played.</param>
/// <param name="Seconds">How long one looks at it before the picture is taken.</param>
internal sealed record GalleryPage(string Name, Action<MistvaleGame, Action<float>> Open, float Seconds = 1)
{
    /// <summary>
    /// Names do more than label: LongSitting leaves out those that begin with "title" or
    /// "new-hero", and puts the rest into the names of its picture files. A new page that needs no
    /// life should keep to one of these beginnings.
    /// </summary>
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        new("title-settings", (game, _) =>
        {
            // The title pages do not go through Enter, which would continue a life. So they close
            // the panels of the page before by themselves, and only then show the title and their
            // own panel over it.
            game.Stage.Panels.CloseAll();
            game.ShowTitle();
            game.Stage.Panels.Show(new SettingsLayout(game) { Anchor = Anchor.Centre, Margin = default });
        }),
        new("title-sign-in", (game, _) =>
        {
            game.Stage.Panels.CloseAll();
            game.ShowTitle();
            game.Stage.Panels.Show(new SignInScreen(game));
        }),
        new("title-saved-life", (game, _) =>
        {
            game.Stage.Panels.CloseAll();
            game.ShowTitle();
            game.Stage.Panels.Show(new SaveSlotScreen(game));
        }),
        new("new-hero", (game, _) => game.MakeHero(), 1.6f),
        new("new-hero-talents", (game, play) =>
        {
            game.MakeHero();
            // The first screen gets 1.6 seconds, as long as the page "new-hero" is looked at,
            // before anything on it is pressed.
            play(1.6f);
            new StageDriver(game.Stage).Press("This door");
        }),
        new("new-hero-way", (game, play) =>
        {
            game.MakeHero();
            play(1.6f);
            new StageDriver(game.Stage).Press("This door");
            // The second press needs what the first one opens, so a little time has to pass
            // between them. A new driver is made for each press.
            play(.4f);
            new StageDriver(game.Stage).Press("A harder game, or a longer one");
        }),

        InLife("more", hub => new MoreLayout(hub, HubCorner.All(hub))),
        InLife("hero", hub => new HeroDetailLayout(hub)),
        InLife("skills", hub => new SkillLayout(hub)),
        InLife("gear", hub => new GearLayout(hub)),
        InLife("bag", hub => new HeroBagLayout(hub)),
        InLife("bag-books", hub => new HeroBagLayout(hub), "Books"),
        InLife("bag-home", hub => new HeroBagLayout(hub), "For home"),
        InLife("tasks", hub => new TaskListLayout(hub)),
        InLife("jobs", hub => new TaskListLayout(hub), "Jobs 3"),

        // Before other hours pass: then somebody else does the jobs.
        Hours("hours-work", life => new OpenCommission(life.Events.Commissions.Values.First())),
        InLife("stores", hub => new ResourceLayout(hub)),
        InLife("building", hub => new EstateLayout(hub)),
        InLife("workshop", hub => new WorkshopLayout(hub, isKitchen: false)),
        InLife("kitchen", hub => new WorkshopLayout(hub, isKitchen: true)),
        InLife("shop-goods", hub => Town(hub, ShopCounter.Goods)),
        InLife("shop-weapons", hub => Town(hub, ShopCounter.Weapons)),
        InLife("shop-materials", hub => Town(hub, ShopCounter.Materials)),
        InLife("shop-dear", hub => Town(hub, ShopCounter.Dear)),
        InLife("shop-selling", hub => new SellingLayout(hub, hub.Life.Catalogues.Places.Find(PlaceIds.Duckford)!, ShopCounter.Goods)),
        InLife("shop-daily", hub => new DailyShopLayout(hub)),
        InLife("shop-hall", hub => new BookShopLayout(hub, FactionIds.CopperToll)),
        InLife("shop-hall-readings", hub => new BookShopLayout(hub, FactionIds.CopperToll), "Readings"),
        InLife("shop-library", hub => new LibraryLayout(hub, 1)),
        InLife("how-many", hub => new QuantityPicker(VisitTexts.TrainingHours, 35, _ => { }, hours => Training.PriceOf(hub.Life, Stock.Grain, hours, FightingStyle.Sabre))),
        InLife("whispers", hub => new WhispersLayout(hub)),
        InLife("sieges", hub => new SiegeDrawLayout(hub)),
        InLife("sieges-drawn", hub => new SiegeDrawLayout(hub), "Draw a seal") with { Seconds = 3 },
        InLife("bouts", hub => new ProfileDuelLayout(hub)),
        InLife("bouts-guest", hub =>
        {
            // The invitation comes before the layout is built, so that the layout finds it in the
            // life. It is not taken back afterwards.
            hub.Life.Duels.Invite();
            return new ProfileDuelLayout(hub);
        }),
        InLife("household", hub => new HouseholdLayout(hub)),
        InLife("household-children", hub => new HouseholdLayout(hub), "Children 3"),
        InLife("members", hub => new FactionMembersLayout(hub)),
        InLife("goals", hub => new GoalRewardsLayout(hub)),
        InLife("goals-places", hub => new GoalRewardsLayout(hub), "Places"),
        InLife("goals-contests", hub => new GoalRewardsLayout(hub), "Contests"),
        InLife("ranking", hub => new FactionRankingLayout(hub)),
        InLife("talents", hub => new TalentLayout(hub)),
        InLife("new-month", hub => new TalentDrawLayout(hub)),
        InLife("gifts", hub => new GiftLayout(hub, hub.Life.Factions.Friends[0])),
        InLife("settings", hub => new SettingsLayout(hub.Game, new Button("To the title", () => { }))),
        InLife("member", hub => new UnitDetailLayout(hub, hub.Life.Factions.Friends[0])),
        InLife("pockets", hub => new ItemListLayout("Vey Rowan’s things", [.. hub.Life.Hero.Inventory.Bag])),
        InLife("lamps", hub => new EightLampsLayout(hub)),
        new("question", (game, play) =>
        {
            var hub = Enter(game, play);
            // The hub asks this question itself, so there is no panel to hand to InLife. All three
            // places have to be on the map: a missing one would go into the list as null.
            hub.GoToOneOf([.. new[] { PlaceIds.AnvilFair, PlaceIds.NoonStone, PlaceIds.Duckford }.Select(place => hub.Life.Map.FindPlace(place)!)], "Ramshorn Tin", ShopTexts.WhereTo);
        }),
        InLife("tales", hub => new ChallengeLayout(hub)),
        InLife("steps", hub => new GauntletLayout(hub)),
        InLife("steps-door", hub =>
        {
            // The step is set before the layout is built, for the layout is given only the hub and
            // has to read the life. It stays at Gauntlet.Steps for the pages that follow.
            hub.Life.Progress.Contests.GauntletStep = Gauntlet.Steps;
            return new GauntletLayout(hub);
        }),
        Asked("gate-place", life => Gate(life, PlaceIds.GiantsDoorstep)),
        Asked("gate-seat", life => Gate(life, FactionIds.RollingDrum)),
        Asked("gate-contest", life => life.Map.Enter(new EnterPlace(PlaceIds.AnvilFair))),
        Asked("gate-barn", life => Gate(life, PlaceIds.BountyBarn)),
        Asked("ask-present", life =>
        {
            // Takes the first friend and the first offer there is for him, so the life needs at
            // least one friend, and something that can be given.
            var gifts = new Gifts(life, life.Factions.Friends[0]);
            gifts.Give(gifts.Offers[0]);
        }),
        Asked("ask-visit", life => Visit.Ask(life, life.Factions.Friends[0], string.Format(HouseholdTexts.VisitQuestion, life.Factions.Friends[0].DisplayName), _ => { })),
        Asked("ask-snuffed-hall", life => life.OfferSeatBattle()),
        Asked("ask-nothing", life => life.Prompts.Tip(LifeTexts.SeatRefused)),
        Hours("hours-training", life => new OpenTraining(WithLore: false, 40)),
        Hours("hours-visit", life => new OpenVisit(life.Factions.Friends[0], 20)),
        Hours("hours-insight", _ => new OpenInsight(1), FactionIds.CopperToll),
        Hours("hours-reading", life => new OpenTraining(WithLore: true, 40)),
        Hours("hours-waiting", life => new OpenWaiting(new Waiting(life, 36, () => { }))) with { Seconds = 1.6f },
        OnTheRoad("road", null),
        OnTheRoad("road-people", hub => new BattleSelectLayout(hub)),
        OnTheRoad("road-training", hub => new UnitInfoLayout(hub)),
        OnTheRoad("road-skills", hub => new SkillLayout(hub, owner: hub.Life.Party.Team.Members[0])),
        OnTheRoad("road-cart", hub => new PackLayout(hub)),
        OnTheRoad("road-selling", hub => new RoadSellingLayout(hub)),
        OnTheRoad("road-book", hub => new ReadBookLayout(hub, (SkillBook)hub.Life.Party.Team.Inventory.SkillBooks[^1], () => { })),
        OnTheRoad("road-soup", hub => new RecoveryLayout(hub)),
        OnTheRoad("road-trip", hub => new TimedTravelLayout(hub)),
        OnTheRoad("road-talk", null, "Look around"),
        OnTheRoad("road-more", null, "More"),
        OnTheRoad("road-coins", hub => new ExchangeShopLayout(hub)),
        OnTheRoad("road-bench", hub => new RewardLayout(hub)),
        OnTheRoad("road-halls", hub => new CollectionListLayout(hub)),
        OnTheRoad("road-everybody", hub => new UnitCatalogueLayout(hub)),
        OnTheRoad("road-records", hub => new RecordsLayout(hub)),
        OnTheRoad("road-settings", hub => new JourneySettingsLayout(hub)),
        OnTheRoad("road-peddler", hub => new PeddlerStallLayout(hub, RoadStall.OfPeddler(hub.Life.Party, hub.Life.Catalogues.PartyGoods.Shops[0].Goods), "unit.apothecary-jug", "Cuts and cures")),
        OnTheRoad("road-merchant", hub => new PeddlerStallLayout(hub, RoadStall.OfMerchant(hub.Life.Party), "unit.tam-bargain", "Tam Bargain’s finds")),
        OnTheRoad("road-anvil", hub => new ForgeLayout(hub)),
        OnTheRoad("road-prizes", hub => new AwardLayout(hub, new AwardChoice(hub.Life.Party, "Pick two", 2, hub.Life.Catalogues.Route.Halls[3].Prizes))),
        new("road-hall", (game, play) =>
        {
            var hub = Enter(game, play);
            var party = hub.Life.Party;
            // Goes to the first stop that has a hall not yet cleared. Stops without a hall are
            // passed over by the null test, which must come first because the second test reads
            // the hall's Id. Where all are cleared, First throws an InvalidOperationException,
            // which LongSitting reports before it goes on.
            party.TravelTo(party.Stops.First(stop => stop.Hall is not null && !party.Progress.ClearedGroups.Contains(stop.Hall.Id)));
            if (hub.Journey is null)
                hub.TellJourney();
        }),

        // Nobody leaves this fight: it comes last.
        Told("talk-door", "once", life =>
        {
            // Climb takes its step from the life, so the step is set first. Told runs both lines
            // while the dialogue is hushed, then skips ahead to the line with "once" in it.
            life.Progress.Contests.GauntletStep = Gauntlet.Steps;
            new Gauntlet(life).Climb();
        }),
    ];

    /// <summary>
    /// All counters are shown for the same town, so these pages differ only in the counter.
    /// </summary>
    private static PlaceShopLayout Town(MainHub hub, ShopCounter counter) => new(hub, hub.Life.Catalogues.Places.Find(PlaceIds.Duckford)!, counter);

    /// <summary>
    /// Gives the hub with no panel open, whatever the page before has left. Every page that plays
    /// in a life starts here.
    /// </summary>
    private static MainHub Enter(MistvaleGame game, Action<float> play)
    {
        // Only a game that is not yet in the hub is continued. From the second such page on this
        // is skipped, and the life goes on as the last page left it.
        if (game.Stage.Scene is not MainHub)
        {
            game.Continue();
            play(1.5f);
        }

        game.Stage.Panels.CloseAll();
        play(.3f);
        // After Continue the hub must have become the scene within the 1.5 seconds played above;
        // the cast fails on any other scene.
        return (MainHub)game.Stage.Scene!;
    }

    /// <summary>
    /// The panel is built when the page is opened, not when the list is made, so it shows the life
    /// as it is then, and each opening gets a new one.
    /// </summary>
    private static GalleryPage InLife(string name, Func<MainHub, Panel> panel, string press = "") => new(name, (game, play) =>
    {
        var hub = Enter(game, play);
        Look(hub, panel, press, play);
    });

    /// <summary>
    /// Like InLife, but on a journey. A null panel leaves the journey's own screen in view, as for
    /// "road", or lets the press work on it, as for "road-talk" and "road-more".
    /// </summary>
    private static GalleryPage OnTheRoad(string name, Func<MainHub, Panel>? panel, string press = "") => new(name, (game, play) =>
    {
        var hub = Enter(game, play);
        // A journey that an earlier page has begun to tell is kept; TellJourney is called only
        // where there is none.
        if (hub.Journey is null)
            hub.TellJourney();
        play(.5f);
        Look(hub, panel, press, play);
    });

    /// <summary>
    /// Shows the panel, if any, then presses, if there is something to press. "bag-books", for
    /// example, shows the bag, waits .3 seconds and presses "Books"; "bag" stops after the first
    /// step.
    /// </summary>
    private static void Look(MainHub hub, Func<MainHub, Panel>? panel, string press, Action<float> play)
    {
        if (panel is not null)
            hub.Show(panel(hub));
        if (press == "")
            return;

        // The panel has only just been handed to the hub, so it gets a moment to appear before the
        // driver looks for the words on it.
        play(.3f);
        new StageDriver(hub.Stage).Press(press);
    }

    /// <summary>
    /// Takes the id of a place or of a faction, as "gate-seat" does, for both are looked up on the
    /// map. An id that the map does not know must not be given.
    /// </summary>
    private static void Gate(Playthrough life, string place) => new PlaceMenu(life, life.Map.FindPlace(place)!).Open();

    /// <summary>
    /// Shows no panel of its own: whatever is seen comes from what the action sets off in the life.
    /// </summary>
    private static GalleryPage Asked(string name, Action<Playthrough> ask) => new(name, (game, play) => ask(Enter(game, play).Life));

    /// <summary>A talk, from the line on that has this word in it.</summary>
    private static GalleryPage Told(string name, string word, Action<Playthrough> begin) => Asked(name, life =>
    {
        // The hush lasts only while the talk is begun, so its lines can gather without being
        // shown. It has ended before the first of them is removed.
        using (life.Dialogue.Hush())
            begin(life);

        // Drops lines from the front until one contains the word, with upper and lower case told
        // apart. It also stops at the first entry that is not a DialogueLine, and when nothing is
        // left, so a word that never comes does not make it run on for ever.
        while (life.Dialogue.First is DialogueLine line && !line.Text.Contains(word, StringComparison.Ordinal))
            life.Dialogue.RemoveFirst();

        life.Dialogue.Show();
    });

    /// <summary>
    /// Sends the life a message that asks for some hours to be spent. These pages are looked at for
    /// 6.4 seconds unless "with" says otherwise, as it does for "hours-waiting".
    /// </summary>
    private static GalleryPage Hours(string name, Func<Playthrough, Message> wish, string? place = null) => new(name, (game, play) =>
    {
        var hub = Enter(game, play);
        // The place is set before the wish is made and sent, so both find the hero there. Without
        // a place it is Duckford, and the hero is not taken back afterwards.
        hub.Life.Progress.CurrentPlace = place ?? PlaceIds.Duckford;
        hub.Life.Messages.Broadcast(wish(hub.Life));
    }, 6.4f);
}
