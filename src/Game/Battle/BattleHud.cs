/*
 * Lays the controls over the battle scene and keeps them in step with it. The scene passes the
 * events it hears to Hear, which writes a line to the log or hands a hint to the guide, and later
 * calls Refresh, which reads the state afresh and swaps the fight controls for the visit bar or
 * back. Buttons and keys act through the controller, the settings or the fight bar. Hiding the one
 * node that holds the turn strip, buttons and fight bar hides them all together.
 */
using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What frames the field: in a fight whose turn comes next and all that the hero can do, in peace the way out.</summary>
public sealed class BattleHud : Node
{
    private readonly BattleScene scene;
    private readonly BattleController battle;
    private readonly Node fight = new() { Fill = Fill.Both };
    private readonly TurnStrip turns;
    private readonly FightBar bar;
    private readonly VisitBar visit;
    private readonly PlaceTitle title;
    private readonly BattleLog log = new();
    private readonly Button auto;
    private readonly Button leave;
    private readonly Button speed;
    private readonly Button ask;
    private readonly GuidePointer guide;

    public BattleHud(BattleScene scene)
    {
        this.scene = scene;
        battle = scene.Battle;
        Fill = Fill.Both;
        turns = new TurnStrip(scene);
        bar = new FightBar(scene);
        visit = new VisitBar(scene);
        title = new PlaceTitle(scene);
        // The guide takes the fight bar and the leave button of the visit bar, so both must be
        // built before it.
        guide = new GuidePointer(scene, bar, visit.Leave);
        speed = new Button("", NextSpeed) { Width = 58, Tip = new HoverTip(BattleScreenTexts.Speed, BattleScreenTexts.SpeedTip), CanFocus = false };
        auto = new Button(BattleScreenTexts.Auto, ToggleAuto) { Width = 84, Tip = new HoverTip(BattleScreenTexts.Auto, BattleScreenTexts.AutoTip), CanFocus = false };
        leave = new Button(BattleScreenTexts.Leave, () => battle.Visit.RequestLeave()) { Width = 84, CanFocus = false };
        // The hint may be taken as present at a press, because Refresh shows this button only
        // while the script has one.
        ask = new Button("", () => scene.Hub.Tips.ShowTip(battle.Script!.Hint!)) { Name = "hint", Icon = "icons/menu.help", Width = 48, Tip = BattleScreenTexts.AboutFight, CanFocus = false, Anchor = Anchor.TopRight, Margin = new(0, 62, 14, 0) };
        var menu = new Button("", () => scene.Hub.Show(new FightMenuLayout(scene))) { Name = "menu", Icon = "icons/menu.more", Width = 48, Tip = BattleScreenTexts.Menu, CanFocus = false };
        fight.Add(
            turns,
            new Row { Anchor = Anchor.TopRight, Margin = new(0, 14, 14, 0), Spacing = 8, Children = [speed, auto, leave, menu] },
            ask,
            bar);
        Add(title, log, new GroundNote(scene, guide), fight, visit, guide);
    }

    public void Hear(BattleEvent happened)
    {
        if (happened is BattleEvent.Logged line)
        {
            // The log takes a side only while it is empty, and a line is aligned by that side as
            // it is written, so the place must be settled first.
            HangLog();
            log.Write(line.Text);
        }
        else if (happened is BattleEvent.HintShown hint)
            guide.Hint = hint.Hint;
    }

    /// <summary>Shows everything as it stands after what has happened.</summary>
    public void Refresh()
    {
        var isPeaceful = scene.IsPeaceful;
        fight.Visible = !isPeaceful;
        visit.Visible = isPeaceful;
        title.Stand(isPeaceful);
        HangLog();
        if (isPeaceful)
        {
            visit.Refresh();
            // The fight controls are hidden now and keep their old state until the first Refresh
            // of a fight.
            return;
        }

        turns.Refresh();
        bar.Refresh();
        auto.Text = battle.HeroUnit is { Ai.AutoPlay: true } ? BattleScreenTexts.TakeOverShort : BattleScreenTexts.Auto;
        ask.Visible = battle.Script?.Hint is not null;
        leave.WhyNot = scene.Orders.IsAwaited ? null : BattleScreenTexts.NotYourTurn;
        // Steps count from zero, so step 0 reads ×1 and step 2 reads ×3.
        speed.Text = $"×{scene.Hub.Game.Settings.SpeedStep + 1}";
    }

    /// <summary>Does what <see cref="FightKeys"/> say.</summary>
    public bool Press(KeyPress key)
    {
        if (scene.IsPeaceful)
            return false;

        // Any key but the one that ends the turn is turned into a place in the hand, and the bar
        // answers whether it meant anything.
        if (key.Key != FightKeys.EndTurn)
            return bar.ChooseItem(FightKeys.PlaceInHand(key.Key));

        bar.Rest();
        return true;
    }

    protected override void OnFrame(float seconds) => Opacity = scene.Hub.Frame.Shown;

    /// <summary>Under the plate or the name of the place; at the other side while the hero stands there, for much rises from him.</summary>
    private void HangLog()
    {
        const float UnderButtons = 128;
        // With no hero or no area under him this is false and the log stays left. A hero at stage
        // point (300, 200) sends it right, one at (480, 200) does not.
        var isHeroThere = battle.HeroUnit?.Area is { } area && scene.Field.ToStage(area.Centre) is { X: < 480, Y: < 400 };
        log.Hang(isHeroThere, isHeroThere ? UnderButtons : scene.IsPeaceful ? 112 : 50);
    }

    /// <summary>Whoever has found it needn't be told of it.</summary>
    private void ToggleAuto()
    {
        scene.Hub.Life.Progress.Milestones.LessonsHeard.Add(nameof(LessonTexts.Auto));
        // With no hero unit the pattern fails to match, so this asks for auto play to be on.
        battle.SetAuto(battle.HeroUnit is not { Ai.AutoPlay: true });
        Refresh();
    }

    private void NextSpeed()
    {
        GameSpeed.Change(scene.Hub.Game.Settings);
        scene.Hub.Game.SaveSettings();
        // The multiplier on the button is written only in Refresh.
        Refresh();
    }
}
