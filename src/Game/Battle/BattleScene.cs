using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// The place that the hero is in. While nobody fights it is a place to walk about, look into corners and talk;
/// when somebody does, it is a field with a bar of weapons.
/// </summary>
public sealed class BattleScene : Node
{
    private const float SameSpot = 12;
    private const float SecondsForALevel = 1;

    private readonly BattleHud hud;
    private readonly Curtain curtain;
    private bool isStale = true;
    private bool wasHeld;
    private bool hasOpened;
    private bool isOver;
    private float stepsDue;
    private double calmUntil;
    private Vector2 struckAt = new(float.NaN);

    public BattleScene(MainHub hub)
    {
        Hub = hub;
        Battle = hub.Life.Battle;
        Fill = Fill.Both;
        Opacity = 0;
        TakesPointer = true;
        Orders = new HeroOrders(hub);
        Field = new FieldView(this);
        hud = new BattleHud(this);
        Ground = new ArenaGround(this);
        curtain = new Curtain(() => Ground.IsThere);
        Add(Ground, Field, hud);
    }

    public MainHub Hub { get; }

    public BattleController Battle { get; }

    public HeroOrders Orders { get; }

    public FieldView Field { get; }

    public ArenaGround Ground { get; }

    /// <summary>Nobody fights the hero here.</summary>
    public bool IsPeaceful { get; private set; }

    /// <summary>Whoever the player points at, on the field or in the order of turns.</summary>
    public BattleUnit? PointedAt
    {
        get;
        set
        {
            field = value;
            Orders.LookAt(value);
        }
    }

    /// <summary>The ground that he points at, where nobody stands in the way.</summary>
    public BattleArea? PointedGround { get; set; }

    /// <summary>Uses what the hero holds on somebody, or says what is in the way.</summary>
    public void Press(BattleUnit unit)
    {
        // What fades here is no field any more.
        if (isOver)
            return;

        var isSameSpot = Vector2.Distance(Stage.Pointer.Place, struckAt) < SameSpot;
        if (Orders.UseOn(unit))
        {
            struckAt = Stage.Pointer.Place;
            return;
        }

        if (!Orders.IsAwaited || unit.IsDown)
            return;

        if (!Battle.HeroUnit!.IsAllyOf(unit))
        {
            if (!Orders.PutRemedyAway())
                Orders.LookForAWay(unit);
        }
        else if (Orders.RemedyFor(unit) is not null)
        {
            if (!Orders.CanUseOn(unit))
                Orders.LookForAWay(unit);
        }
        else if (!isSameSpot)
        {
            // Whoever strikes once more where the foe stood has no question about whoever stands there now.
            ShowUnit(unit);
        }
    }

    /// <summary>Answers whether the key means anything here.</summary>
    public bool Press(KeyPress key) => hud.Press(key);

    public void ShowUnit(BattleUnit unit)
    {
        Hub.Life.Progress.Milestones.UnitInfoSeen |= !unit.IsHero;
        Hub.Show(new BattleUnitDetailLayout(Hub, unit));
    }

    /// <summary>Opens something that holds the fight, or says why nobody waits for it now.</summary>
    public void Pause(Action open)
    {
        if (Battle.HeroUnit?.WhyNoPause is { } reason)
            Hub.Tips.ShowTip(reason);
        else
            open();
    }

    /// <summary>Leaps there; in peace it may take more than one leap.</summary>
    public void Press(BattleArea area)
    {
        if (isOver)
            return;

        if (IsPeaceful)
            Orders.WalkTo(area);
        else if (!Orders.LeapTo(area) && Orders.IsAwaited && Battle.HeroUnit!.Area != area)
            PlaySound("refusal");
    }

    /// <summary>It is over here.</summary>
    /// <param name="next">Where the hero is now. One sees what was here until there is ground behind it.</param>
    public void Withdraw(BattleScene? next = null)
    {
        isOver = true;

        // What comes next is set up behind it.
        Order = 1;
        hud.Visible = false;
        MakeWay(next);
    }

    protected override void OnEnter()
    {
        Battle.Happened += Hear;
        Refresh();
    }

    protected override void OnLeave() => Battle.Happened -= Hear;

    protected override void OnStep()
    {
        // A question, a panel or a talk holds the fight, and nobody is struck before one can see it.
        if (Stage.Panels.Top is not null || isOver || Opacity < 1)
            return;

        // However fast a fight goes, a new level and the last blow are seen at the pace of a blow.
        stepsDue += Battle.IsConcluding || Stage.Time < calmUntil ? 1 / Stage.StepSpeed : 1;
        if (stepsDue < 1)
            return;

        stepsDue--;
        Battle.Breath = GameSpeed.Of(Hub.Game.Settings).Breath;
        Battle.Step();
    }

    protected override void OnFrame(float seconds)
    {
        if (!isOver && curtain.Rises(seconds))
            FadeTo(1, .3f);

        // Whatever was open may have changed what he carries, and he has the word again.
        var isHeld = Stage.Panels.Top is not null;
        isStale |= wasHeld && !isHeld;
        wasHeld = isHeld;
        if (isStale && !isOver)
            Refresh();
    }

    private void MakeWay(BattleScene? next)
    {
        if (next is { IsOnStage: true, Opacity: <= 0, Ground.IsThere: false })
            After(0, () => MakeWay(next));
        else
            FadeTo(0, .3f).Then(Remove);
    }

    private void Hear(BattleEvent happened)
    {
        isStale = true;
        switch (happened)
        {
            case BattleEvent.Ended:
                // Whatever is told from now on is about another place.
                Battle.Happened -= Hear;
                break;
            case BattleEvent.HeroRose when Stage.Panels.Top is not null:
                // A new level is told over the panel instead.
                break;
            case BattleEvent.HeroRose:
                calmUntil = Stage.Time + SecondsForALevel;
                Field.Hear(happened);
                break;
            case BattleEvent.FightDecided decided:
                ShowOutcome(decided.Outcome);
                break;
            default:
                Field.Hear(happened);
                break;
        }

        hud.Hear(happened);
    }

    /// <summary>Everything that depends on what has happened, and not on the moment.</summary>
    private void Refresh()
    {
        isStale = false;
        var isPeaceful = Battle.HeroUnit is null ? NobodyWaits : Battle is { IsFieldClear: true, IsConcluding: false };
        if (isPeaceful != IsPeaceful || !hasOpened)
            ChangePeace(isPeaceful);

        Orders.Refresh();
        Orders.GoOn(isPeaceful);
        Field.Refresh();
        hud.Refresh();
        Hub.Frame.Bars.Visible = isPeaceful;
    }

    /// <summary>Before the hero has entered: whoever is about to come in will tell.</summary>
    private bool NobodyWaits => Battle.Script is { IsVisit: true } && Battle.Sides.TrueForAll(side => side == Battle.HeroSide || side.IsBeaten);

    private void ChangePeace(bool isPeaceful)
    {
        (IsPeaceful, hasOpened) = (isPeaceful, true);
        if (isPeaceful)
            return;

        Orders.Draw();
        PlaySound("battle-begins");
    }

    /// <summary>What there is to read about it holds the place, as any notice does.</summary>
    private void ShowOutcome(Outcome outcome)
    {
        if (outcome.End == FightEnd.Left)
        {
            SayGoodbye(outcome);
            return;
        }

        Hub.Game.Soundtrack.EndFight(outcome.End == FightEnd.Lost);
        Stage.Panels.Show(new OutcomeLayout(Hub.Life, outcome, Field.SideAwayFromHero));
    }

    /// <summary>Whoever leaves wants to be gone: what he has got by now is told in passing.</summary>
    private void SayGoodbye(Outcome outcome)
    {
        foreach (var line in outcome.Lines)
            Hub.ShowNotice(line);

        if (outcome.Spoils is not { } spoils)
            return;

        List<string> gains = [.. spoils.Goods.Select(Hub.Life.Catalogues.Items.TextOf)];
        if (spoils.Experience > 0)
            gains.Insert(0, string.Format(PlaceTexts.Experience, spoils.Experience));
        if (gains.Count == 0)
            return;

        Hub.ShowNotice(string.Format(BattleScreenTexts.Enough, TextList.Join(gains)));
        PlaySound("reward");
    }
}
