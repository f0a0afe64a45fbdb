using Microsoft.Xna.Framework.Input;
using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What frames the field: whose turn comes next, what just happened, and everything the hero can do now.</summary>
public sealed class BattleHud : Node
{
    private readonly BattleScene scene;
    private readonly BattleController battle;
    private readonly TurnStrip turns;
    private readonly BattleLog log = new();
    private readonly Row items = new() { Spacing = 6 };
    private readonly Row skills = new() { Spacing = 6 };
    private readonly Portrait face;
    private readonly Label health = new("", TextStyle.SmallAmount) { Anchor = Anchor.TopRight };
    private readonly ProgressBar healthBar = new() { Width = 180 };
    private readonly PointBars points;
    private readonly Button act;
    private readonly Button wait;
    private readonly Button auto;
    private readonly Button leave;
    private readonly Button speed;
    private readonly Node waiting;
    private readonly Row menu = new() { Position = new(14, 52), Spacing = 6 };
    private readonly GuideHint hints = new();
    private string shownBag = "";

    public BattleHud(BattleScene scene)
    {
        this.scene = scene;
        battle = scene.Battle;
        Fill = Fill.Both;
        var hero = scene.Hub.Life.Hero;
        turns = new TurnStrip(battle);
        points = new PointBars(battle);
        face = new Portrait(hero.Portrait ?? "") { Size = new(96), Frame = FactionColours.Of(hero.Faction) };
        act = new Button("", battle.UseArea) { Width = 150 };
        wait = new Button(BattleScreenTexts.EndTurn, EndTurn) { IsMain = true, Width = 150, Tip = new HoverTip(BattleScreenTexts.EndTurn, BattleScreenTexts.EndTurnTip) };
        auto = new Button(BattleScreenTexts.Auto, ToggleAuto) { Tip = new HoverTip(BattleScreenTexts.Auto, BattleScreenTexts.AutoTip), Width = 90 };
        leave = new Button(BattleScreenTexts.Leave, battle.RequestLeave) { Width = 90 };
        speed = new Button("", NextSpeed) { Width = 64, Tip = new HoverTip(BattleScreenTexts.Speed, BattleScreenTexts.SpeedTip) };
        waiting = new Label(BattleScreenTexts.OthersTurn, TextStyle.Note) { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, 128), Outline = Palette.MapPaper };
        Add(
            new Label(scene.PlaceName, TextStyle.PlaceName) { Position = new(20, 20), Outline = Palette.MapPaper, MaxLines = 1, Width = 310 },
            turns,
            menu,
            new Row { Anchor = Anchor.TopRight, Margin = new(0, 14, 14, 0), Spacing = 8, Children = [speed, auto, leave] },
            log,
            hints,
            waiting,
            Bar(hero.DisplayName));
        foreach (var entry in HubMenuEntry.Always(scene.Hub))
            menu.Add(new Button("", entry.Open) { Name = entry.Caption, Icon = "icons/" + entry.Icon, Tip = entry.Caption, Width = 48, CanFocus = false });
    }

    public void Hear(BattleEvent happened)
    {
        switch (happened)
        {
            case BattleEvent.Logged line:
                log.Write(line.Text);
                break;
            case BattleEvent.HintShown hint:
                hints.Show(hint.Hint);
                break;
            case BattleEvent.CommandAwaited:
                ChooseUsualWeapon();
                break;
        }

        turns.Refresh();
    }

    protected override void OnFrame(float seconds)
    {
        var hero = battle.HeroUnit;
        var canCommand = scene.CanCommand;
        healthBar.Value = scene.Hub.Life.Hero.HpRatio;
        health.Text = $"{scene.Hub.Life.Hero.Hp} / {scene.Hub.Life.Hero.MaxHp}";
        waiting.Visible = !canCommand && !battle.IsFieldClear && hero?.Ai.AutoPlay != true;
        auto.Text = hero?.Ai.AutoPlay == true ? BattleScreenTexts.Stop : BattleScreenTexts.Auto;
        auto.Visible = !battle.IsFieldClear;
        menu.Visible = battle.IsFieldClear;
        speed.Text = $"×{scene.Hub.Game.Settings.SpeedStep + 1}";
        wait.Visible = !battle.IsFieldClear;
        wait.WhyNot = canCommand ? null : BattleScreenTexts.NotYourTurn;
        leave.WhyNot = canCommand ? null : BattleScreenTexts.NotYourTurn;
        RefreshAct(hero, canCommand);
        RefreshBag(hero);
    }

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key == Keys.Space && wait.IsEnabled)
        {
            EndTurn();
            return true;
        }

        var number = key.Key - Keys.D1;
        if (number < 0 || number >= items.Children.Count)
            return false;

        ((Pressable)items.Children[number]).Clicked?.Invoke();
        return true;
    }

    private Node Bar(string heroName)
    {
        var bar = new NinePatch(Kit.Strip) { Anchor = Anchor.Bottom, Fill = Fill.Width, Height = 108, Margin = new(14, 0, 14, 10) };
        bar.Add(new Row
        {
            Fill = Fill.Both,
            Padding = new(12, 6),
            Spacing = 16,
            Align = Align.Centre,
            Children =
            [
                face,
                new Column
                {
                    Width = 184,
                    Spacing = 7,
                    Children = [new Node { Size = new(180, 26), Children = [new Label(heroName, TextStyle.Button) { MaxLines = 1, Width = 118 }, health] }, healthBar, points],
                },
                new Column { Fill = Fill.Width, Spacing = 6, Children = [items, skills] },
                new Column { Spacing = 8, Children = [act, wait] },
            ],
        });
        return bar;
    }

    private void RefreshAct(BattleUnit? hero, bool canCommand)
    {
        var area = hero?.Area;
        act.Text = area is null ? "" : area.Service != AreaService.None ? AreaWords.UseOf(area.Service) : BattleScreenTexts.Search;
        act.Visible = area is not null && (area.Service != AreaService.None || area.CanBeSearched);
        act.WhyNot = canCommand ? null : BattleScreenTexts.NotYourTurn;
    }

    private void RefreshBag(BattleUnit? hero)
    {
        var carried = hero?.Carried ?? [];
        var now = string.Join('|', carried.Select(item => $"{item.Id}{item.Count}"));
        if (now == shownBag && items.Children.Count > 0)
            return;

        shownBag = now;
        items.Clear();
        skills.Clear();
        if (hero is null)
            return;

        items.Add(new BattleItemButton(scene, hero.BareHand));
        foreach (var item in carried)
            items.Add(new BattleItemButton(scene, item));

        foreach (var move in hero.Moves)
            skills.Add(new SkillCharge(move));
    }

    /// <summary>The weapon of last time, so that one press on a foe is enough.</summary>
    private void ChooseUsualWeapon()
    {
        var hero = battle.HeroUnit!;
        if (scene.SelectedItem is Weapon held && (held == hero.BareHand || hero.Carried.Contains(held)))
            return;

        scene.Select(hero.Carried.OfType<Weapon>().FirstOrDefault() ?? hero.BareHand);
    }

    private void EndTurn() => battle.HeroUnit?.SkipTurn();

    private void ToggleAuto() => battle.SetAuto(battle.HeroUnit?.Ai.AutoPlay != true);

    private void NextSpeed()
    {
        scene.Hub.Game.Settings.NextSpeedStep();
        scene.Hub.Game.SaveSettings();
    }
}
