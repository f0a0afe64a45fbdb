using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// The screen of a running life: the map or a place, what the player sees all the time, and the panels above.
/// It decides nothing; it shows the playthrough and passes presses on.
/// </summary>
public sealed partial class MainHub : Node
{
    private const float SecondsOfQuiet = 1.5f;

    private readonly ChapterDialogView talk;
    private readonly Node view = new() { Fill = Fill.Both };
    private readonly List<Panel> openBefore = [];
    private readonly HashSet<string> heard = [];
    private readonly Listener listener;
    private BattleData? shownPlace;
    private int rank;
    private bool isMonthNew;

    /// <summary>How long the valley still lies there, without a word, before the story's last page.</summary>
    private float? quiet;

    public MainHub(MistvaleGame game, Playthrough life)
    {
        Game = game;
        Life = life;
        rank = life.Hero.Rank;
        Fill = Fill.Both;
        Daylight = new DaylightClock(life);
        Map = new WorldMapLayout(this);
        Frame = new HubFrame(this);
        talk = new ChapterDialogView(this);
        Add(view, Frame, new ViewFromAfar(HasArrived));
        view.Add(Map);
        listener = new(life);
        HearRequests();
    }

    public MistvaleGame Game { get; }

    public Playthrough Life { get; }

    public WorldMapLayout Map { get; }

    /// <summary>What the hour does to the valley, the map and the places alike.</summary>
    public DaylightClock Daylight { get; }

    /// <summary>What lies around the map and the places.</summary>
    public HubFrame Frame { get; }

    public TipLayout Tips => Game.Tips;

    /// <summary>The place that the hero is in, or none while the map is shown.</summary>
    public BattleScene? Place { get; private set; }

    /// <summary>The party's journey while it is told; none while the valley is on show.</summary>
    public PartyScreen? Journey { get; private set; }

    /// <summary>A talk is being read.</summary>
    public bool IsTalking => talk.IsOpen;

    /// <summary>A page is about to open by itself. Whoever walked on could be called away from it, and it doesn't come again.</summary>
    public bool HasPageComing => isMonthNew || quiet is not null;

    public T Show<T>(T panel)
        where T : Panel
    {
        panel.PressedBeside = () => Frame.Menu.TurnFrom(panel);
        return Stage.Panels.Show(panel);
    }

    /// <summary>A line that rises over everything and fades.</summary>
    public void ShowNotice(string text) => Stage.Notices.Add(new RisingNotice(text));

    /// <summary>Whether nobody has read this line since the window was opened. What it counts doesn't matter.</summary>
    public bool HearsFirst(string line) => heard.Add(string.Concat(line.Where(char.IsLetter)));

    /// <summary>How many of these the player has not looked at yet.</summary>
    public int NewsOf(params ReadOnlySpan<NoticeSlot> slots)
    {
        var count = 0;
        foreach (var slot in slots)
            count += Life.Progress.Notices[slot] ? 1 : 0;

        return count;
    }

    /// <summary>The hero's inventory, or whoever else a click on a person is about.</summary>
    public void ShowUnit(Unit unit)
    {
        Life.Progress.Milestones.UnitInfoSeen |= !unit.IsHero;
        Show<Panel>(unit.IsHero ? new HeroDetailLayout(this) : new UnitDetailLayout(this, unit));
    }

    /// <summary>No fight is saved half done, and whoever has been at it for a while should know.</summary>
    public void GoToTitle()
    {
        if (Life is { IsInBattle: true, Battle.IsFightOpen: true })
            Tips.AskConfirm(BattleTexts.LeaveForNothing, Game.Leave);
        else
            Game.Leave();
    }

    protected override void OnEnter()
    {
        listener.Begin();
        if (Life.Progress.Party.IsBeingTold)
            TellJourney();

        After(.6f, BeginStory);
    }

    protected override void OnLeave() => listener.End();

    protected override bool OnKey(KeyPress key) => Place?.Press(key) ?? Journey?.Press(key) ?? false;

    protected override void OnFrame(float seconds)
    {
        Life.Update(seconds);
        if (Journey is not null)
            Life.Party.Update(seconds);

        Map.KeepPictures();
        LookForRoad(seconds);
        Daylight.Update(seconds, Journey?.Hour);
        if (Life.IsInBattle && shownPlace != Life.Battle.Data)
            EnterPlace();
        else if (!Life.IsInBattle && Place is not null)
            LeavePlace();

        // What one comes from is seen until the place stands whole before it.
        if (Place is { Opacity: >= 1 })
            HideWhatIsBehind();

        Frame.Tray.Update(seconds);
        if (Life.Hero.Rank > rank)
            PlaySound("rise");

        rank = Life.Hero.Rank;

        // A new month's talents wait until there is nothing else to read.
        if (isMonthNew && Stage.Panels.Top is null && !IsTalking && Place is not { IsPeaceful: false })
        {
            isMonthNew = false;
            Show(new TalentDrawLayout(this));
        }

        if (quiet is not null && Place is null && Stage.Panels.Top is null && !IsTalking && (quiet -= seconds) <= 0)
        {
            quiet = null;
            Show(new EightLampsLayout(this));
        }

        Frame.MakeWay(seconds);
        openBefore.Clear();
        openBefore.AddRange(Stage.Panels.Open);
    }

    /// <summary>Nobody is told of a road that he can't see yet.</summary>
    private void BeginStory()
    {
        if (HasArrived())
            Life.BeginStory();
        else
            After(0, BeginStory);
    }

    /// <summary>Over the hero, unless the place shows it there itself.</summary>
    private void ShowLevel()
    {
        if (Life.IsInBattle && Stage.Panels.Top is null)
            return;

        ShowNotice(string.Format(BattleScreenTexts.LevelReached, Life.Hero.Level));
        PlaySound("rise");
        if (Place is null)
            Map.GlowAtHero();
    }

    private void EnterPlace()
    {
        // What lay open on the map has no business in there; what the place has to say came up just now.
        foreach (var panel in openBefore)
        {
            if (panel is QuestionPanel or (BaseLayout and not ChapterDialogView))
                panel.Close();
        }

        var before = Place;
        shownPlace = Life.Battle.Data;
        Stage.Keyboard.Focus = null;
        Place = view.Add(new BattleScene(this));
        before?.Withdraw(Place);
    }

    private bool HasArrived() => Place is { } place ? place.Opacity >= 1 : Journey is not null || (road is null && Map.IsThere);

    private void HideWhatIsBehind()
    {
        Map.Visible = false;
        Journey?.Visible = false;
    }

    private void LeavePlace()
    {
        Place?.Withdraw();
        Place = null;
        shownPlace = null;
        if (Journey is not null)
        {
            Frame.Bars.Visible = false;
            Journey.Visible = true;
            return;
        }

        Map.Visible = true;
        Map.CentreOnHero();
        Frame.Bars.Visible = true;
        Frame.Menu.Unfold();
        if (Life.Territory.FocusPlace is not { } next)
            return;

        Life.Territory.FocusPlace = null;
        Map.SelectTarget(next);
    }
}
