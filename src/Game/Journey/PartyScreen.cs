/*
 * Lays out the journey screen and connects the road's messages to what the player sees. The
 * constructor builds the map, the stop view and the talk around this one screen, through which
 * they reach the hub and the party's game. Entering the stage begins the listener and opens the
 * game, and leaving ends and closes them in the same order. While the listener is at work, a
 * request from the game becomes a panel on the hub, and an arrival moves the token, refreshes the
 * view and describes the new stop.
 */
using Mistvale.Core;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// The party's journey: the ring road with its stops, in the middle of it the place where the party stands, its purse
/// above and the talk below. While it is on show, what the road asks for opens here and not in the valley.
/// </summary>
public sealed class PartyScreen : Node
{
    /// <summary>The party sets out in the morning, and an hour goes by with every step.</summary>
    private const int FirstHour = 4;

    private readonly Listener listener;
    private readonly RingRoadLayout map;
    private readonly StopView stop;
    private readonly RoadTalk talk;
    private bool hasBegun;

    public PartyScreen(MainHub hub)
    {
        // Has to come first: the map's constructor already reads Hub and Game from this half-built
        // screen.
        Hub = hub;
        Fill = Fill.Both;
        map = new RingRoadLayout(this);
        stop = new StopView(this);
        talk = new RoadTalk(this);
        Add(map, stop, new PartyMenu(this));
        Add(
            new Button(PartyScreenTexts.Back, hub.EndJourney)
            {
                Icon = "icons/menu.place",
                Anchor = Anchor.TopLeft,
                Margin = new(16, 12, 0, 0),
                Tip = PartyScreenTexts.BackTip,
            },
            new PurseStrip(Game) { Anchor = Anchor.Top, Margin = new(0, 8, 0, 0) },
            new Row
            {
                Anchor = Anchor.TopRight,
                Margin = new(0, 10, 16, 0),
                Spacing = 8,
                Children = [ForgeTimer(), TripTimer()],
            },
            talk);
        listener = new(hub.Life);
        HearRequests();
    }

    public MainHub Hub { get; }

    public PartyJourney Game => Hub.Life.Party;

    /// <summary>
    /// Derived from the steps alone, so nothing else has to keep the time. Three steps give 3 + 4 =
    /// 7, and the remainder brings the count round to 0 when the sum reaches TicksPerDay.
    /// </summary>
    public int Hour => (Game.Progress.Steps + FirstHour) % GameConstants.TicksPerDay;

    /// <summary>Lets the player pick who fights, or who would.</summary>
    public void ShowFighters() => Hub.Show(new BattleSelectLayout(Hub));

    /// <summary>Answers whether the key means anything here. Escape goes where the button in the corner goes.</summary>
    public bool Press(KeyPress key)
    {
        // The talk is asked first, because Escape skips waiting lines there. Only an Escape it
        // declines ends the journey.
        if (talk.Press(key))
            return true;

        if (key.Key != Keys.Escape)
            return false;

        Hub.EndJourney();
        return true;
    }

    protected override void OnEnter()
    {
        listener.Begin();
        Game.Open();
    }

    protected override void OnLeave()
    {
        listener.End();
        Game.Close();
    }

    protected override void OnShow()
    {
        Refresh();
        // Showing the screen again refreshes it but must not greet twice, or the description of
        // the stop would replace the words on show.
        if (hasBegun)
            return;

        hasBegun = true;
        // Greet writes the description of the stop, and Read replaces it only if a spoken line is
        // first in the queue.
        talk.Greet();
        talk.Read();
    }

    protected override void OnFrame(float seconds)
    {
        // The map stays opaque while everything laid over it fades with the hub's frame.
        foreach (var part in Children)
            part.Opacity = part == map ? 1 : Hub.Frame.Shown;
    }

    private void HearRequests()
    {
        Opens<OpenGoods>(request => new PeddlerStallLayout(Hub, RoadStall.OfPeddler(Game, request.Goods), request.Keeper, request.Seller));
        Opens<OpenFactionGoods>(request => new PeddlerStallLayout(Hub, RoadStall.OfPeddler(Game, request.Goods), request.Keeper));
        Opens<OpenMerchant>(_ => new PeddlerStallLayout(Hub, RoadStall.OfMerchant(Game), "unit.tam-bargain", PartyScreenTexts.Merchant));
        Opens<OpenForge>(_ => new ForgeLayout(Hub));
        Opens<OpenBagToSell>(_ => new RoadSellingLayout(Hub));
        Opens<OpenAwards>(request => new AwardLayout(Hub, request.Choice));
        Opens<RequestDuel>(_ => new BattleSelectLayout(Hub));
        Opens<RequestTeamBattle>(_ => new BattleSelectLayout(Hub));
        Opens<ShowUnitProfile>(request => new UnitDetailLayout(Hub, request.Unit));
        // Read isn't called here: the talk runs it when the queue raises Shown or Resumed.
        listener.On<StopReached>(_ =>
        {
            map.WalkToStop();
            Refresh();
            talk.Greet();
        });
        listener.On<TeamBattleEnded>(fight => Hub.ShowNotice(fight.Won ? PartyScreenTexts.Won : PartyScreenTexts.Lost));
        listener.On<RosterChanged>(_ => Refresh());
        listener.On<PanelHidden>(_ => Refresh());
    }

    private void Refresh()
    {
        stop.Refresh();
        talk.Refresh();
    }

    /// <summary>
    /// The panel is made anew for each message, so it is built from the party's state at that
    /// moment.
    /// </summary>
    private void Opens<T>(Func<T, Panel> panel)
        where T : Message => listener.On<T>(request => Hub.Show(panel(request)));

    private TravelTimerLayout TripTimer() => new("menu.travel", PartyScreenTexts.TripTimer, () => Hub.Show(new TimedTravelLayout(Hub)))
    {
        // A trip that is over still counts as running, so its timer doesn't stop counting as such
        // when the time is up.
        IsRunning = () => Game.Trip.IsUnderWay || Game.Trip.IsOver,
        TimeLeft = () => Game.Trip.TimeLeft,
    };

    private TravelTimerLayout ForgeTimer()
    {
        // Collecting, the work and the time left all go through this one anvil, which the lambdas
        // keep alive.
        var anvil = new Anvil(Game);
        return new("menu.forge", PartyScreenTexts.ForgeTimer, anvil.Collect)
        {
            IsRunning = () => anvil.Work is not null,
            TimeLeft = () => anvil.TimeLeft,
        };
    }
}
