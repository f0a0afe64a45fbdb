using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The hero in a fight: health, points, what he carries, how far his moves are, and the end of his turn.</summary>
public sealed class FightBar : NinePatch
{
    private const float SecondsToMakeWay = .18f;

    private readonly BattleScene scene;
    private readonly BattleController battle;
    private readonly Label level = new("", TextStyle.Second);
    private readonly Label health = new("", TextStyle.SmallAmount);
    private readonly ProgressBar healthBar = new() { Fill = Fill.Width };
    private readonly Row items = new() { Spacing = 6, Height = 46 };
    private readonly Row moves = new() { Spacing = 6, Height = 46, Fill = Fill.Width };
    private readonly Button search;
    private readonly Column commands = new() { Width = 168, Spacing = 8 };
    private readonly WaitingNote waiting;
    private IReadOnlyList<Item> shownItems = [];
    private IReadOnlyList<FieldSkill?> shownSkills = [];
    private int shownHealth = -1;
    private bool hadTurn;

    public FightBar(BattleScene scene)
        : base(Kit.Strip)
    {
        this.scene = scene;
        battle = scene.Battle;
        Anchor = Anchor.Bottom;
        Fill = Fill.Width;
        Height = 112;
        Margin = new(14, 0, 14, 10);
        TakesPointer = true;
        var hero = scene.Battle.Hero;
        search = new Button(BattleScreenTexts.LookAround, LookAround) { Fill = Fill.Width, Tip = new HoverTip(BattleScreenTexts.LookAround, BattleScreenTexts.SearchCosts) };
        EndTurn = new Button(BattleScreenTexts.EndTurn, Rest) { Fill = Fill.Width, Tip = new HoverTip(BattleScreenTexts.EndTurn, BattleScreenTexts.EndTurnTip) };
        commands.Add(search, EndTurn);
        waiting = new WaitingNote(scene);
        Points = new ActionPointBars(battle);
        Add(new Row
        {
            Fill = Fill.Both,
            Padding = new(12, 4, 16, 4),
            Spacing = 16,
            Children =
            [
                new HeroFace(scene),
                new Column
                {
                    Width = 176,
                    Spacing = 8,
                    Children =
                    [
                        new Row { Fill = Fill.Width, Spacing = 8, Children = [new Label(hero.DisplayName, TextStyle.Button) { MaxLines = 1, Fill = Fill.Width }, level] },
                        new Row { Fill = Fill.Width, Spacing = 8, Children = [healthBar, health] },
                        Points,
                    ],
                },
                new Column { Fill = Fill.Width, Spacing = 8, Children = [items, moves] },
                commands,
                waiting,
            ],
        });
    }

    public Button EndTurn { get; }

    public Node Points { get; }

    public Node FirstMove => moves.Children[0];

    public Node SecondItem => items.Children[Math.Min(1, items.Children.Count - 1)];

    public override bool KeepsTipsOut => true;

    /// <summary>Rests, whatever is left.</summary>
    public void Rest()
    {
        if (scene.Orders.IsAwaited && commands.HasBeenSeen)
            battle.HeroUnit!.SkipTurn();
    }

    /// <summary>Once for a double click: where nothing is left to find, the end of the turn moves up under it.</summary>
    private void LookAround()
    {
        battle.Visit.UseArea();
        commands.ComeUp();
    }

    /// <summary>What a number key chooses. No pointer rests there to be told why it can't be had.</summary>
    public bool ChooseItem(int number)
    {
        if (number < 1 || number > Math.Min(FightKeys.Numbers, items.Children.Count) || items.Children[number - 1] is not ItemButton button)
            return false;

        if (button.WhyNot is { } reason)
            scene.Hub.ShowNotice(reason);
        else
            scene.Orders.Take(button.Item);

        return true;
    }

    public void Refresh()
    {
        var hero = battle.HeroUnit;
        var isAwaited = scene.Orders.IsAwaited;
        if (isAwaited && !commands.Visible)
        {
            // Before the first turn there was a talk; and whoever was about to take over has his hand where the turn is ended.
            commands.ComeUp(hadTurn && !waiting.OffersToTakeOver ? Pointer.DoubleClickSeconds : ChapterDialogView.SecondsToLookUp);
            hadTurn = true;
        }

        level.Text = string.Format(PersonTexts.Level, scene.Battle.Hero.Level);
        commands.Visible = isAwaited;
        waiting.Visible = !isAwaited;
        waiting.Refresh();
        search.Visible = hero?.Area is { } area && battle.Visit.IsWorthSearching(area);
        RefreshItems(hero);
        RefreshMoves(hero);
    }

    protected override void OnFrame(float seconds)
    {
        // Somebody may speak in the middle of a turn, too. Space reads on, closes notices, and ends the turn.
        if (Stage.Panels.Top is { } above)
            commands.ComeUp(above is ChapterDialogView ? ChapterDialogView.SecondsToLookUp : Pointer.DoubleClickSeconds);

        // Once it is decided there is nothing to command, and the scroll that tells of it may need the room.
        Opacity = Math.Clamp(Opacity + ((battle.IsConcluding ? -seconds : seconds) / SecondsToMakeWay), 0, 1);

        // Nobody should read that first while there is anything to do.
        EndTurn.IsMain = !scene.Orders.HasMoreToDo;
        var hero = scene.Battle.Hero;
        healthBar.Value = hero.HpRatio;
        healthBar.Colour = hero.HpRatio < FieldView.BadlyHurt ? Palette.Red : Palette.Jade;
        if (shownHealth != hero.Hp)
        {
            shownHealth = hero.Hp;
            health.Text = $"{hero.Hp:N0}";
        }
    }

    /// <summary>Weapons and remedies in the order of the bag, the bare hand, and the shield that needs no hand.</summary>
    private void RefreshItems(BattleUnit? hero)
    {
        Item[] carried = hero is null ? [] : [.. hero.Carried.Where(item => item is not Shield), hero.BareHand, .. hero.Carried.OfType<Shield>()];
        if (!carried.SequenceEqual(shownItems))
        {
            shownItems = carried;
            items.Clear();
            for (var i = 0; i < carried.Length; i++)
                items.Add(new ItemButton(scene, carried[i], i < FightKeys.Numbers && carried[i] is not Shield ? i + 1 : 0));
        }

        foreach (var button in items.Children)
            ((ItemButton)button).Refresh();
    }

    private void RefreshMoves(BattleUnit? hero)
    {
        if (hero is null)
            return;

        FieldSkill?[] skills = [.. hero.Moves, hero.Temper, hero.Habit];
        if (!skills.SequenceEqual(shownSkills))
        {
            shownSkills = skills;
            moves.Clear();
            foreach (var skill in skills)
            {
                if (skill is ActionSkill move)
                    moves.Add(new MoveTile(scene, move));
                else if (skill is BattleSkill habit)
                    moves.Add(new HabitTile(habit));
            }
        }

        if (moves.Children.Count == 0)
            moves.Add(new Label(scene.Hub.Life.IsHeroOutcast ? BattleScreenTexts.NoMovesInTheDark : BattleScreenTexts.NoMoves, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk, MaxLines = 2 });
    }
}
