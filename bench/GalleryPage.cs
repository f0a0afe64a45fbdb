using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>A page of the game, and how a player comes to it.</summary>
/// <param name="Open">Shows it; whatever takes a moment on the way can be played.</param>
/// <param name="Seconds">How long one looks at it before the picture is taken.</param>
internal sealed record GalleryPage(string Name, Action<MistvaleGame, Action<float>> Open, float Seconds = 1)
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        new("title-settings", (game, _) =>
        {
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
            play(1.6f);
            new StageDriver(game.Stage).Press("This door");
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
        InLife("shop-hall", hub => new BookShopLayout(hub, Core.FactionIds.CopperToll)),
        InLife("shop-hall-smith", hub => new BookShopLayout(hub, Core.FactionIds.CopperToll), "Smith"),
        InLife("shop-library", hub => new LibraryLayout(hub, 1)),
        InLife("how-many", hub => new QuantityPicker("How many hours do you want to train?", 120, _ => { })),
        InLife("whispers", hub => new WhispersLayout(hub)),
        InLife("sieges", hub => new SiegeDrawLayout(hub)),
        InLife("bouts", hub => new ProfileDuelLayout(hub)),
        InLife("bouts-guest", hub =>
        {
            hub.Life.Duels.Invite();
            return new ProfileDuelLayout(hub);
        }),
        InLife("household", hub => new HouseholdLayout(hub)),
        InLife("household-children", hub => new HouseholdLayout(hub), "Children 3"),
        InLife("members", hub => new FactionMembersLayout(hub)),
        InLife("goals", hub => new GoalRewardsLayout(hub)),
        InLife("ranking", hub => new FactionRankingLayout(hub)),
        InLife("talents", hub => new TalentLayout(hub)),
        InLife("new-month", hub => new TalentDrawLayout(hub)),
        InLife("gifts", hub => new GiftLayout(hub, hub.Life.Factions.Friends[0])),
        InLife("settings", hub => new SettingsLayout(hub.Game, new Button("To the title", () => { }))),
        InLife("tales", hub => new ChallengeLayout(hub)),
        InLife("steps", hub => new GauntletLayout(hub)),
        Hours("hours-training", life => new OpenTraining(WithLore: false, 40)),
        Hours("hours-visit", life => new OpenVisit(life.Factions.Friends[0], 20)),
        Hours("hours-insight", _ => new OpenInsight(1), FactionIds.CopperToll),
        Hours("hours-work", life => new OpenCommission(life.Events.Commissions.Values.First())),
    ];

    private static PlaceShopLayout Town(MainHub hub, ShopCounter counter) => new(hub, hub.Life.Catalogues.Places.Find(PlaceIds.Duckford)!, counter);

    private static MainHub Enter(MistvaleGame game, Action<float> play)
    {
        if (game.Stage.Scene is not MainHub)
        {
            game.Continue();
            play(1.5f);
        }

        game.Stage.Panels.CloseAll();
        play(.3f);
        return (MainHub)game.Stage.Scene!;
    }

    private static GalleryPage InLife(string name, Func<MainHub, Panel> panel, string press = "") => new(name, (game, play) =>
    {
        var hub = Enter(game, play);
        hub.Show(panel(hub));
        if (press == "")
            return;

        play(.3f);
        new StageDriver(game.Stage).Press(press);
    });

    private static GalleryPage Hours(string name, Func<Playthrough, Message> wish, string? place = null) => new(name, (game, play) =>
    {
        var hub = Enter(game, play);
        hub.Life.Progress.CurrentPlace = place ?? PlaceIds.Duckford;
        hub.Life.Messages.Broadcast(wish(hub.Life));
    }, 6.4f);
}
