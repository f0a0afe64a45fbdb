using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// The place that the hero is in: its ground, everyone who stands on it, and what the hero may do.
/// The rules move the figures; what nobody waits for (a lean, a shake, a rising number) is added here.
/// </summary>
public sealed class BattleScene : Node
{
    private readonly MainHub hub;
    private readonly BattleController battle;
    private readonly Node field = new() { Size = new(1280, 720), Anchor = Anchor.Centre };
    private readonly Node above = new() { Size = new(1280, 720), Anchor = Anchor.Centre };
    private readonly Dictionary<BattleUnit, FigureView> figures = [];
    private readonly Dictionary<UnitToken, TokenView> tokens = [];
    private readonly Dictionary<BattleArea, AreaRing> rings = [];
    private readonly Dictionary<Missile, MissileView> missiles = [];
    private readonly BattleHud hud;

    public BattleScene(MainHub hub)
    {
        this.hub = hub;
        battle = hub.Life.Battle;
        Fill = Fill.Both;
        Add(new ArenaGround(battle.Arena), field, above);
        foreach (var area in battle.Areas)
            field.Add(rings[area] = new AreaRing(this, area));

        foreach (var unit in battle.Units)
            Enter(unit);

        hud = new BattleHud(this);
        Add(hud);
    }

    public MainHub Hub => hub;

    public BattleController Battle => battle;

    public string PlaceName => hub.Life.Map.FindPlace(battle.Data.BattleName)?.Name ?? hub.Life.Catalogues.Places.Find(battle.Data.BattleName)?.Name ?? "";

    /// <summary>What the hero will use next: a weapon, a remedy, or nothing.</summary>
    public Item? SelectedItem { get; private set; }

    /// <summary>The hero's turn, and nothing of it under way.</summary>
    public bool CanCommand => battle.AwaitsCommand && !hub.IsTalking;

    /// <summary>Whether a press on this unit uses the chosen item on it.</summary>
    public bool IsTarget(BattleUnit unit) =>
        CanCommand && SelectedItem is { } item && battle.HeroUnit!.CanUseOn(item, unit);

    public void Select(Item? item) => SelectedItem = item;

    public void Press(BattleUnit unit)
    {
        if (!IsTarget(unit))
        {
            hub.Show(new BattleUnitDetailLayout(hub, unit));
            return;
        }

        battle.HeroUnit!.UseOn(SelectedItem!, unit);
    }

    public void Press(BattleArea area)
    {
        if (!CanCommand || battle.HeroUnit is not { } hero)
            return;

        if (hero.Area == area)
            battle.UseArea();
        else if (hero.ReachableAreas.Contains(area))
            hero.Jump(area);
    }

    protected override void OnEnter() => battle.Happened += Show;

    protected override void OnLeave() => battle.Happened -= Show;

    protected override void OnStep()
    {
        // A question, a panel or a talk holds the fight.
        if (Stage.Panels.Top is null)
            battle.Step();
    }

    protected override void OnFrame(float seconds)
    {
        foreach (var token in battle.Tokens)
        {
            if (!tokens.ContainsKey(token))
                field.Add(tokens[token] = new TokenView(this, token));
        }

        foreach (var (token, view) in tokens)
        {
            if (battle.Tokens.Contains(token))
                continue;

            view.Remove();
            tokens.Remove(token);
        }

        foreach (var (missile, view) in missiles)
        {
            if (!view.IsOver)
                continue;

            view.Remove();
            missiles.Remove(missile);
        }
    }

    private void Enter(BattleUnit unit)
    {
        if (!figures.ContainsKey(unit))
            field.Add(figures[unit] = new FigureView(this, unit));
    }

    private FigureView? Of(BattleUnit? unit) => unit is null ? null : figures.GetValueOrDefault(unit);

    private void Show(BattleEvent happened)
    {
        switch (happened)
        {
            case BattleEvent.UnitEntered entered:
                Enter(entered.Unit);
                if (entered.IsAnimated)
                    Of(entered.Unit)?.DropIn();
                break;
            case BattleEvent.UnitFell fell:
                Dismiss(fell.Unit, view => view.Fall());
                break;
            case BattleEvent.UnitWithdrawn left:
                Dismiss(left.Unit, view => view.Fade());
                break;
            case BattleEvent.UnitJumped jumped:
                Of(jumped.Unit)?.Leap();
                break;
            case BattleEvent.MissileLaunched launched:
                missiles[launched.Missile] = above.Add(new MissileView(launched.Unit, launched.Missile));
                break;
            case BattleEvent.BlowLanded blow:
                Of(blow.Attacker)?.Strike();
                above.Add(new BlowMark(blow.Attacker, blow.Target, blow.Style, blow.IsSideBlow));
                PlaySound(BattleSounds.Of(blow.Style));
                break;
            case BattleEvent.Dodged dodged:
                Of(dodged.Target)?.Dodge();
                Rise(dodged.Target, BattleScreenTexts.Missed, TextTone.Miss);
                break;
            case BattleEvent.HpChanged change:
                ShowHpChange(change);
                break;
            case BattleEvent.SkillNamed named:
                Rise(named.Unit, named.Skill.Name, TextTone.Skill);
                break;
            case BattleEvent.TextRisen text:
                Rise(text.Unit, text.Text, text.Tone);
                break;
            case BattleEvent.EffectShown effect:
                above.Add(new EffectMark(effect.Unit, effect.Effect));
                break;
            case BattleEvent.UnitSpoke spoke:
                above.Add(new SpeechBubble(spoke.Unit, spoke.Text));
                break;
            case BattleEvent.Ended ended:
                PlaySound(ended.IsLost ? "defeat" : "victory");
                break;
        }

        hud.Hear(happened);
    }

    private void ShowHpChange(BattleEvent.HpChanged change)
    {
        above.Add(new RisingNumber(change.Unit, change.Amount, change.IsCritical, change.IsPierced));
        if (change.Amount < 0)
            Of(change.Unit)?.Flinch();
    }

    private void Rise(BattleUnit unit, string text, TextTone tone) => above.Add(new RisingWord(unit, text, tone));

    private void Dismiss(BattleUnit unit, Action<FigureView> how)
    {
        if (figures.Remove(unit, out var view))
            how(view);
    }
}
