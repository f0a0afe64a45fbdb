using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The unit's own turn: what it may spend, and what it spends it on.</summary>
public sealed partial class BattleUnit
{
    public const int ActionCost = 100;

    private const int MostPoints = 400;
    private const float PointsPerAgility = 0.04f;

    private readonly Dictionary<FightingStyle, UnitAction> actions = [];

    /// <summary>0 to 400; an action costs 100.</summary>
    public int ActionPoints { get; private set; }

    public bool CanAct => ActionPoints >= ActionCost;

    public MotionState Motion { get; internal set; }

    public UnitAction? CurrentAction { get; private set; }

    public BattleUnit? CurrentTarget { get; internal set; }

    /// <summary>How often it was struck in the running chain.</summary>
    public int HitTally { get; internal set; }

    /// <summary>While clear, one of its skills is at work: its turn goes on, and it takes no command.</summary>
    public bool MayEndTurn { get; set; } = true;

    public bool ActedThisRound { get; internal set; }

    /// <summary>A command is being carried out.</summary>
    public bool IsBusy
    {
        get => field || !MayEndTurn;
        private set;
    }

    /// <summary>In the air, or on its way home.</summary>
    public bool IsReturning { get; set; }

    /// <summary>Adds to its points, or takes from them. However slow it is, it gains <paramref name="atLeast"/>.</summary>
    public void AddActionPoints(int amount, int atLeast = 0)
    {
        if (amount > 0)
        {
            // Who is alone has all the time in the world, and needs no more than one step of it.
            if (IsAlone)
            {
                if (CanAct)
                    return;

                amount = ActionCost - ActionPoints;
            }

            amount = (int)((1 - Status.GaugePenalty) * amount);
            if (Area is not null)
                amount = (int)((1 + (Area.Ground.Points / 100f)) * amount);
            amount = Math.Max(atLeast, amount);
        }

        var cap = Battle.HomeGround is { } ground && !ground.IsHost(this) ? Math.Min(ground.PointCap, MostPoints) : MostPoints;
        ActionPoints = Math.Clamp(ActionPoints + amount, 0, cap);
    }

    /// <summary>Charges all of its moves; with a negative scale it takes from them.</summary>
    public void ChargeMoves(float scale)
    {
        if (IsAlone)
            return;

        var gain = ChargeGain(scale);
        foreach (var move in Moves)
            move.AddCharge(gain);
    }

    /// <summary>Charges one of them, whichever it is.</summary>
    public void ChargeAnyMove(float scale)
    {
        if (!IsAlone)
            Battle.Random.Pick(Moves)?.AddCharge(ChargeGain(scale));
    }

    /// <summary>Attacks with a weapon that it carries. No when it can't start now.</summary>
    public bool StartAction(BattleUnit target, Weapon weapon)
    {
        if (Motion != MotionState.Idle || IsBusy || ActionFor(weapon.Style) is not { } action)
            return false;

        AddActionPoints(-ActionCost);
        if (IsStopped())
            return true;

        IsBusy = true;
        Weapon = weapon;
        UseUpOne(weapon);
        Battle.Tell(new BattleEvent.BlowBegan(this, target));
        Run(action, ChooseMove(action.Style), target);
        return true;
    }

    /// <summary>Leaps to another area. No while it is busy, or when there is no room.</summary>
    public bool Jump(BattleArea area, StandingSpot? spot = null)
    {
        if (IsBusy || IsReturning || area.IsFull)
            return false;

        AddActionPoints(-ActionCost);
        if (IsStopped())
            return true;

        if (Battle.Random.Percent() < Status.StrayChance)
        {
            ShowText(BattleTexts.Strays, TextTone.Damage);
            (area, spot) = (Battle.Field.AnyFreeArea() ?? area, null);
        }

        IsBusy = true;
        FlyTo(area, spot, () =>
        {
            IsBusy = false;
            EndAction();
        });
        return true;
    }

    /// <summary>Drinks a remedy or gives it to an ally nearby.</summary>
    public bool UseRemedy(Remedy remedy, BattleUnit target)
    {
        if (IsBusy || !Battle.RemediesAllowed || !Carried.Contains(remedy))
            return false;

        AddActionPoints(-ActionCost);
        target.Take(remedy);
        UseUpOne(remedy);
        EndAction();
        return true;
    }

    /// <summary>Looks for what lies hidden where it stands.</summary>
    public bool Search()
    {
        if (IsBusy || !CanAct || Area is not { CanBeSearched: true } area)
            return false;

        AddActionPoints(-ActionCost);
        new AreaSearch(Battle).Search(area);
        EndAction();
        return true;
    }

    /// <summary>Rests, whatever points are left.</summary>
    public void SkipTurn()
    {
        ShowText(BattleTexts.Rests, TextTone.Notice);
        EndTurn();
    }

    /// <summary>What it was doing is over. Its turn goes on while it has points for more.</summary>
    public void EndAction()
    {
        if (MayEndTurn && CanAct && !IsDown && Battle.ActingUnit == this)
        {
            DropAction();
            Battle.Turns.Continue();
        }
        else
        {
            EndTurn();
        }
    }

    /// <summary>Its turn is over, whatever points are left. Nobody ends the turn of another.</summary>
    public void EndTurn()
    {
        if (!MayEndTurn)
            return;

        DropAction();
        if (Battle.ActingUnit != this)
            return;

        Temper?.OnOwnTurnEnd();
        Habit?.OnOwnTurnEnd();
        Status.EndTurn();
        foreach (var move in Moves)
            move.IsSpent = false;

        Recover();
        Battle.Turns.Finish();
    }

    /// <summary>The turn of any unit begins; at its own it first gathers itself.</summary>
    internal void TurnBegins(BattleUnit starter)
    {
        if (starter == this && !GatherSelf())
            return;

        Temper?.OnTurnStart(starter);
        Habit?.OnTurnStart(starter);
    }

    /// <summary>Goes over to another action of its own, as palm arts do with any weapon.</summary>
    internal void Run(UnitAction action, ActionSkill move, BattleUnit target)
    {
        CurrentAction = action;
        Motion = MotionState.Approach;
        action.Start(move, target);
    }

    internal void Step() => CurrentAction?.Tick();

    internal void UseUpOne(Item item)
    {
        if (item is Weapon && item is not ThrownWeapon)
            return;

        item.Count--;
        if (item.Count < 1)
            Carried.Remove(item);
    }

    /// <summary>Leaps to a spot of an area; it belongs there at once, and lands a little later.</summary>
    internal void FlyTo(BattleArea area, StandingSpot? spot, Action landed)
    {
        var from = Position;
        FacesRight = area.Centre.X >= from.X;
        IsReturning = true;
        area.Place(this, spot);
        Position = HomePosition;
        Battle.Tell(new BattleEvent.UnitJumped(this, from));
        Battle.Clock.After(BattleClock.JumpSeconds, () =>
        {
            IsReturning = false;
            landed();
        });
    }

    /// <summary>The action of a style; each is made once, and there is none for coats and cloaks.</summary>
    internal UnitAction? ActionFor(FightingStyle style)
    {
        if (!actions.TryGetValue(style, out var action) && UnitAction.Of(style, this) is { } made)
            actions[style] = action = made;

        return action;
    }

    private bool IsAlone => Battle.Units.Count < 2;

    private int ChargeGain(float scale) => (int)(((Spirit * 0.2f) + 100) * scale * (1 - Status.ChargePenalty));

    /// <summary>Flags of the last turn go, ailments bite, points come. No when nothing is left to do.</summary>
    private bool GatherSelf()
    {
        Missed = SkipsTemper = IsPiercing = false;
        ActedThisRound = MayEndTurn = true;
        if (Claim.Ripen())
            return false;

        // Whoever has won stumbles about, and nobody falls over it.
        if (Status.Confusion.IsActive && !Battle.IsFieldClear)
            TakeHit(null, (int)(Status.ConfusionStrength * AttackValue), source: HitSource.Splash, cause: StatusKind.Confusion.Name);

        if (IsDown)
            return false;

        GatherPoints();
        return Wakes(Temper) && Wakes(Habit);
    }

    private void GatherPoints() => AddActionPoints((int)(Agility * PointsPerAgility) + ActionCost, atLeast: ActionCost);

    private bool Wakes(BattleSkill? skill)
    {
        skill?.ResetScratch();
        skill?.OnOwnTurnStart();
        if (!IsDown)
            return true;

        EndTurn();
        return false;
    }

    private bool IsStopped()
    {
        if (Battle.Random.Percent() >= Status.MoveFailChance)
            return false;

        ShowText(BattleTexts.Stumbles, TextTone.Damage);
        EndAction();
        return true;
    }

    /// <summary>The hero takes his first ready move, everybody else the one of greatest worth.</summary>
    private ActionSkill ChooseMove(FightingStyle style)
    {
        var ready = Moves.Where(move => move.IsReady && move.Fits(style));
        return (IsHero ? ready.FirstOrDefault() : ready.MaxBy(move => move.Skill.Worth)) ?? PlainMove;
    }

    private void DropAction()
    {
        IsBusy = false;
        Motion = MotionState.Idle;
        Position = HomePosition;
        var action = CurrentAction;
        CurrentAction = null;
        action?.GiveBack();
        Weapon = null;
    }

    /// <summary>Some ground lets a unit breathe, three times in ten.</summary>
    private void Recover()
    {
        if (!IsDown && Area is { Ground.Recovery: > 0 } area && Battle.Random.Next(10) > 6)
            ChangeHp((int)(area.Ground.Recovery / 100f * MaxHp));
    }

    private void Take(Remedy remedy)
    {
        var tone = remedy.BringsFrenzy ? TextTone.Damage : TextTone.Heal;
        ShowText(remedy.Name, tone);
        if (remedy.HealPercent > 0)
            ChangeHp(remedy.HealingFor(LostHp));
        else if (remedy.BringsFrenzy)
            Status.GrantFrenzy(remedy.Strength);
        else if (remedy.PoisonWardTurns > 0)
            Status.GrantPoisonWard(remedy.Strength, remedy.PoisonWardTurns);
        else if (remedy.WeaknessWardTurns > 0)
            Status.GrantWeaknessWard(remedy.Strength, remedy.WeaknessWardTurns);
        else if (remedy.HobbleWardTurns > 0)
            Status.GrantCrippleWard(remedy.Strength, remedy.HobbleWardTurns);
    }
}
