using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The valley from above: drag it, press a place to walk there, enter where the hero stands.</summary>
public sealed class WorldMapLayout : Node
{
    public const string Valley = "map/world";

    /// <summary>The same, small and soon read: nobody stands on bare paper until the fine one is there.</summary>
    public const string ValleyAfar = "map/world-afar";

    public const float LandWidth = 2560;
    public const float LandHeight = 1920;

    private const int NorthernEdge = 180;

    private static readonly Vector2 TargetSize = new(176, 60);
    private static readonly Vector2 ButtonSize = new(120, 42);

    private readonly MainHub hub;
    private readonly ScrollView view;
    private readonly Node ground = new() { Size = new(LandWidth, LandHeight) };
    private readonly Node mist = new() { Fill = Fill.Both };
    private readonly Node treasures = new() { Fill = Fill.Both, Order = 2 };
    private readonly Dictionary<string, PlaceMark> marks = [];
    private readonly TravellerToken token;
    private readonly Button enter;
    private readonly Button go;
    private readonly Picture targetMark = new("map/target") { Size = TargetSize, Visible = false, Lighting = Light.Plain };
    private readonly Listener listener;
    private readonly string[] pictures;
    private readonly Curtain curtain;
    private readonly GoalWay goalWay;
    private WorldMapPlace? target;
    private bool isOnlyPassing;
    private bool mustCentre;

    public WorldMapLayout(MainHub hub)
    {
        this.hub = hub;
        Fill = Fill.Both;
        pictures = [ValleyAfar, .. MapPictures.Of(World.Places), Valley];
        curtain = new Curtain(() => Stage.Services.Pictures.IsSettled(ValleyAfar), () => !Stage.Services.Pictures.IsBusy);
        token = new TravellerToken(this) { Order = 5 };
        enter = new Button(MapTexts.Enter, EnterCurrentPlace) { IsMain = true, Order = 6, Visible = false };
        go = new Button(MapTexts.Go, TravelToTarget) { IsMain = true, Order = 6, Visible = false, Held = TravelInOneGo, Tip = MapTexts.GoTip };
        ground.Add(new Panorama(Valley, ValleyAfar) { Fill = Fill.Both }, new LampedRoads(hub, token), goalWay = new GoalWay(hub));
        foreach (var place in World.Places)
            ground.Add(marks[place.Row.Id] = new PlaceMark(this, place) { Order = 1 });

        ground.Add(treasures, new FirstEvening(hub, token) { Order = 4 }, token, enter, go, targetMark);
        view = new ScrollView(ground) { Directions = Fill.Both };
        Add(view, mist);
        if (hub.Game.Settings.MotionOn)
            mist.Add(new MistLayer("map/mist-far", 6), new MistLayer("map/mist-near", -6));

        listener = new(hub.Life);
        listener.On<PlacesChanged>(_ => RefreshPlaces());
        listener.On<TaskAdded>(_ => RefreshPlaces());
        listener.On<TasksChanged>(_ => RefreshPlaces());
    }

    public MainHub Hub => hub;

    public WorldMap World => hub.Life.Map;

    /// <summary>It can be seen whole: the land, and the houses on it.</summary>
    public bool IsThere => curtain.IsUp;

    /// <summary>Walks there at once.</summary>
    public void WalkTo(WorldMapPlace place)
    {
        if (place == World.CurrentPlace && !World.Traveller.IsWalking)
        {
            EnterCurrentPlace();
            return;
        }

        target = null;
        LandView.Prepare(Stage.Services.Pictures, place.Land);
        World.Traveller.WalkTo(place);
        if (World.Traveller.Target != place)
            hub.ShowNotice(MapTexts.OnTheRoad);

        ShowButtons();
    }

    /// <summary>Scrolls to a place and offers to go there: for tasks, tips and lists.</summary>
    public void SelectTarget(string placeId)
    {
        if (World.FindPlace(placeId) is not { } place)
            return;

        target = place;
        isOnlyPassing = false;
        LookAt(place.Point);
        ShowButtons();
    }

    public void CentreOnHero()
    {
        token.StandAt(World.Traveller.Node);
        mustCentre = true;
        LayOutAgain();
        ShowButtons();
    }

    /// <summary>He has come another stop further, faster than he walks.</summary>
    public void FollowHero()
    {
        token.StandAt(World.Traveller.Node);
        LookAt(World.Traveller.Node.Point);
    }

    /// <summary>He has risen a level.</summary>
    public void GlowAtHero()
    {
        var glow = token.Add(new Picture("effects/promoted") { Size = new(160), Position = new((token.Size.X - 160) / 2, -40), Scale = new(.7f) });
        glow.ScaleTo(1, .25f).FadeTo(0, 1.2f, Ease.CubicIn).Then(glow.Remove);
    }

    /// <summary>Keeps the hero in sight, unless the player looks at where he might go.</summary>
    public void LookAtStop(MapNode stop)
    {
        if (target is null)
            LookAt(stop.Point);
    }

    /// <summary>Glides there.</summary>
    public void LookAt(MapPoint point) => view.GlideTo(Corner(point));

    /// <summary>Everybody comes back to it, and then it is there: its land takes the longest to read of all pictures.</summary>
    public void KeepPictures() => Stage.Services.Pictures.Prepare(pictures);

    /// <summary>Sends for the land, which will soon be looked at.</summary>
    public static void Prepare(PictureStore pictures) => pictures.Prepare(ValleyAfar, Valley);

    public void ShowButtons()
    {
        var here = World.Traveller.IsWalking ? null : World.CurrentPlace;
        if (here == target)
            target = null;

        enter.Visible = here is not null;
        if (here is not null)
        {
            enter.Position = Beside(here.Point);

            // Red leads to what was chosen, else to the next step of the story, and anywhere while there is none.
            enter.IsMain = target is null && (hub.Life.Events.StoryEvent is null || GoalWay.LeadsTo(hub, here));
            LandView.Prepare(Stage.Services.Pictures, here.Land);
        }

        go.Visible = targetMark.Visible = target is not null;
        if (target is { } far)
        {
            // Nobody is sent for days to a gate that stays shut.
            go.Text = far.IsShut && !isOnlyPassing ? string.Format(MapTexts.Shut, far.RequiredLevel) : MapTexts.Go;
            go.WhyNot = isOnlyPassing ? null : marks[far.Row.Id].Refusal;
            go.Position = Beside(far.Point);
            targetMark.Position = new Vector2(far.Point.X, far.Point.Y) - (TargetSize / 2);
        }

        foreach (var place in World.Places)
            marks[place.Row.Id].IsUnderButton = (place == target || place == here) && IsFreeAbove(place.Point);
    }

    protected override void OnFrame(float seconds)
    {
        var light = hub.Daylight.Now;
        ground.Lighting = light.OnMap;
        mist.Lighting = light.OnMist;
        mist.Opacity = .3f + (.15f * light.Mist);
        enter.Opacity = IsForPressing(enter) ? hub.Frame.Shown : 0;
        go.Opacity = IsForPressing(go) ? hub.Frame.Shown : 0;
        if (!curtain.Rises(seconds))
            return;

        // Half of what the menu opens happens at home.
        if (hub.Life.Hero.Faction is { } home)
            LandView.Prepare(Stage.Services.Pictures, hub.Life.Catalogues.Places.LandOf(home));
    }

    protected override void ArrangeContent()
    {
        base.ArrangeContent();
        if (!mustCentre)
            return;

        mustCentre = false;
        view.Offset = CornerAtHero();
        if (target is { } far)
            LookAt(far.Point);
    }

    protected override void OnShow()
    {
        listener.Begin();
        RefreshPlaces();
        CentreOnHero();
    }

    protected override void OnHide() => listener.End();

    /// <summary>Above the roof, or else below the name.</summary>
    private Vector2 Beside(MapPoint point) => IsFreeAbove(point) ? AboveRoof(point) : new(point.X - 60, point.Y + 50);

    private static Vector2 AboveRoof(MapPoint point) => new(point.X - 60, point.Y - 118);

    /// <summary>The stocks hang at the upper edge of the valley, and elsewhere treasure may lie on the road up.</summary>
    private bool IsFreeAbove(MapPoint point) =>
        point.Y >= NorthernEdge && !World.Treasures.Any(lost => LostBox.AreaAt(lost.Point).Touches(new Box(AboveRoof(point), ButtonSize)));

    /// <summary>Beside a notice it would look like an answer to it, and nobody would hear the press.</summary>
    private bool IsForPressing(Button button) => Stage.Panels.Top is not { Format: PanelFormat.Note } && hub.Frame.IsBesidePage(button);

    private void EnterCurrentPlace()
    {
        if (!World.Traveller.IsWalking && !hub.IsTalking)
            World.EnterCurrentPlace();
    }

    private void TravelToTarget()
    {
        if (target is { } place)
            WalkTo(place);
    }

    /// <summary>The same way and the same hours, without watching every step.</summary>
    private void TravelInOneGo()
    {
        var place = target;
        TravelToTarget();
        if (World.Traveller.IsWalking && World.Traveller.Target == place)
            hub.Show(new TravelProgressLayout(hub));
    }

    /// <summary>What lies on the road is anybody's, even where the gate behind it is shut.</summary>
    private void ShowWayPast(RoadPoint point)
    {
        SelectTarget(World.PastIt(point).Row.Id);
        isOnlyPassing = true;
        ShowButtons();
    }

    private void RefreshPlaces()
    {
        foreach (var mark in marks.Values)
            mark.Refresh();

        goalWay.Refresh();
        treasures.Clear();
        foreach (var point in World.Treasures)
        {
            treasures.Add(new LostBox
            {
                Position = LostBox.AreaAt(point.Point).Place,
                Clicked = () => ShowWayPast(point),
            });
        }
    }

    /// <summary>The hero stands in the middle, and a little lower if the way leads to a place that the stocks would cover.</summary>
    private Vector2 CornerAtHero()
    {
        const float UnderStocks = 70;
        const float MostLower = 130;
        var corner = Corner(World.Traveller.Node.Point);
        var covered = World.Places
            .Where(place => GoalWay.LeadsTo(hub, place) && place.Point.X > corner.X && place.Point.X < corner.X + Stage.Size.X)
            .Select(place => corner.Y + UnderStocks - marks[place.Row.Id].Position.Y)
            .FirstOrDefault(by => by is > 0 and < MostLower);
        return corner - new Vector2(0, covered);
    }

    private Vector2 Corner(MapPoint point) => new(point.X - (Stage.Size.X / 2), point.Y - (Stage.Size.Y / 2));
}
