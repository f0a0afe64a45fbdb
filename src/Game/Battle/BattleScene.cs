using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// The place that the hero is in. While nobody fights it is a place to walk about, look into corners and talk;
/// when somebody does, it is a field with a bar of weapons.
/// </summary>
public sealed class BattleScene : Node
{
    private readonly BattleHud hud;
    private Spoils? spoils;
    private bool isStale = true;
    private bool hasOpened;

    public BattleScene(MainHub hub)
    {
        Hub = hub;
        Battle = hub.Life.Battle;
        Fill = Fill.Both;
        Orders = new HeroOrders(hub);
        Field = new FieldView(this);
        hud = new BattleHud(this);
        Add(new ArenaGround(Battle.Arena), Field, hud);
    }

    public MainHub Hub { get; }

    public BattleController Battle { get; }

    public HeroOrders Orders { get; }

    public FieldView Field { get; }

    /// <summary>Nobody fights the hero here.</summary>
    public bool IsPeaceful { get; private set; }

    /// <summary>Whoever the player points at, on the field or in the order of turns.</summary>
    public BattleUnit? PointedAt { get; set; }

    /// <summary>The ground that he points at, where nobody stands in the way.</summary>
    public BattleArea? PointedGround { get; set; }

    /// <summary>Uses what the hero holds on somebody, or says what is in the way.</summary>
    public void Press(BattleUnit unit)
    {
        if (Orders.UseOn(unit))
            return;

        if (!Orders.IsAwaited || unit.IsDown)
            return;

        if (Battle.HeroUnit!.IsAllyOf(unit))
            ShowUnit(unit);
        else
            Orders.LookForAWay(unit);
    }

    /// <summary>Answers whether the key means anything here.</summary>
    public bool Press(KeyPress key) => hud.Press(key);

    public void ShowUnit(BattleUnit unit) => Hub.Show(new BattleUnitDetailLayout(Hub, unit));

    /// <summary>Opens something that holds the fight, or says why nobody waits for it now.</summary>
    public void Pause(Action open)
    {
        if (Battle.WhyNoPause is { } reason)
            Hub.Tips.ShowTip(reason);
        else
            open();
    }

    /// <summary>Leaps there; in peace it may take more than one leap.</summary>
    public void Press(BattleArea area)
    {
        if (IsPeaceful)
            Orders.WalkTo(area);
        else
            Orders.LeapTo(area);
    }

    protected override void OnEnter()
    {
        Battle.Happened += Hear;
        Refresh();
    }

    protected override void OnLeave() => Battle.Happened -= Hear;

    protected override void OnStep()
    {
        // A question, a panel or a talk holds the fight.
        if (Stage.Panels.Top is null)
            Battle.Step();
    }

    protected override void OnFrame(float seconds)
    {
        if (isStale)
            Refresh();
    }

    private void Hear(BattleEvent happened)
    {
        isStale = true;
        if (happened is BattleEvent.Ended ended)
            End(ended);
        else
            Field.Hear(happened);

        hud.Hear(happened);
    }

    /// <summary>Everything that depends on what has happened, and not on the moment.</summary>
    private void Refresh()
    {
        isStale = false;
        var isPeaceful = Battle.HeroUnit is null ? NobodyWaits : Battle.IsFieldClear;
        if (isPeaceful != IsPeaceful || !hasOpened)
            ChangePeace(isPeaceful);

        Orders.Refresh();
        Orders.GoOn(isPeaceful);
        Field.Refresh();
        hud.Refresh();
        Hub.ShowBars(isPeaceful);
    }

    /// <summary>Before the hero has entered: whoever is about to come in will tell.</summary>
    private bool NobodyWaits => Battle.Script is null && Battle.Sides.TrueForAll(side => side == Battle.HeroSide || side.IsBeaten);

    private void ChangePeace(bool isPeaceful)
    {
        var wasFight = hasOpened && !IsPeaceful;
        (IsPeaceful, hasOpened) = (isPeaceful, true);
        if (!isPeaceful)
        {
            spoils ??= new Spoils(Hub.Life);
            PlaySound("battle-begins");
        }
        else if (wasFight && !Battle.IsHeroDown && !Battle.HasEnded)
        {
            ShowOutcome(BattleScreenTexts.Victory, "victory");
        }
    }

    private void End(BattleEvent.Ended ended)
    {
        if (ended.IsLost)
            ShowOutcome(BattleScreenTexts.Defeat, "defeat");
        else if (spoils is null)
            return;
        else if (ended.IsLeft)
            ShowOutcome(BattleScreenTexts.Enough, "reward");
        else
            ShowOutcome(BattleScreenTexts.Victory, "victory");
    }

    private void ShowOutcome(string word, string sound)
    {
        PlaySound(sound);
        Stage.Notices.Add(new OutcomeView(Hub.Life, word, spoils));
        spoils = null;
    }
}
