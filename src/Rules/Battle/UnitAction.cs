using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// One attack being carried out. Each fighting style has its own; a unit makes it once and uses it again.
/// The move in use may change whom it strikes and how hard.
/// </summary>
public abstract class UnitAction(BattleUnit owner, FightingStyle style)
{
    /// <summary>No chain goes on for longer, whatever its move says.</summary>
    internal const int MostStrikes = 28;

    private int strikes;
    private int lentAccuracy;
    private int lentPenetration;
    private int lentCritDamage;

    public BattleUnit Owner => owner;

    public FightingStyle Style => style;

    /// <summary>Whom the next strike is for; a chain may change it.</summary>
    public BattleUnit Target { get; set; } = null!;

    public BattleUnit FirstTarget { get; private set; } = null!;

    public ActionSkill Move { get; private set; } = null!;

    /// <summary>What the move adds to a blow.</summary>
    public int BonusDamage { get; set; }

    /// <summary>What the faction's gift adds to it.</summary>
    public int TraitDamage { get; set; }

    public HitMode HitMode { get; set; }

    public bool IsCritical { get; private set; }

    /// <summary>The blow falls on somebody who stands beside its target.</summary>
    public bool IsSideBlow { get; protected set; }

    protected BattleController Battle => owner.Battle;

    /// <summary>What else a blow with this does, in a few words; none for a bare hand.</summary>
    internal virtual string? Promise => null;

    internal static UnitAction? Of(FightingStyle style, BattleUnit owner) => style switch
    {
        FightingStyle.Hand or FightingStyle.Palm => new PalmAction(owner, style),
        FightingStyle.Sabre => new SabreAction(owner),
        FightingStyle.Maul => new MaulAction(owner),
        FightingStyle.Chain => new ChainAction(owner),
        FightingStyle.Fan => new FanAction(owner),
        FightingStyle.Lance => new LanceAction(owner),
        FightingStyle.Bow => new BowAction(owner),
        FightingStyle.Dart => new DartAction(owner),
        _ => null,
    };

    /// <summary>One blow on one unit, as the style strikes it. Answers the damage.</summary>
    public abstract int Hit(BattleUnit unit);

    /// <summary>Turns to a random opponent, as often as the move allows; stays when there is none.</summary>
    public void SwitchTarget() => Target = Battle.Targets.PickTarget(owner, Move.HitsPerTarget) ?? Target;

    /// <summary>Turns to any other opponent, or to the owner himself.</summary>
    public void SwitchTargetOrSelf() =>
        Target = Battle.Targets.PickNextOrSelf(Target, owner, Move.HitsPerTarget) ?? Target;

    /// <summary>Where a chain goes on when its move doesn't say: at the same one.</summary>
    public virtual void FindNext()
    {
    }

    /// <summary>Lends the owner accuracy until the action is over.</summary>
    public void LendAccuracy(int amount)
    {
        owner.AddAccuracy(amount);
        lentAccuracy += amount;
    }

    public void LendPenetration(int amount)
    {
        owner.AddPenetration(amount);
        lentPenetration += amount;
    }

    public void LendCritDamage(int amount)
    {
        owner.AddCritDamage(amount);
        lentCritDamage += amount;
    }

    /// <summary>That was no blow, and the chain is no shorter for it.</summary>
    public void CountNothing()
    {
        strikes--;
        Move.ChainLeft++;
    }

    internal void Start(ActionSkill move, BattleUnit target)
    {
        if (move.Skill.Style == FightingStyle.Palm && this is not PalmAction)
        {
            owner.Run(owner.ActionFor(FightingStyle.Palm)!, move, target);
            return;
        }

        strikes = 0;
        foreach (var unit in Battle.Units)
            unit.HitTally = 0;
        if (move.HitsPerTarget > 0)
            target.HitTally = 1;

        foreach (var skill in owner.Slots)
            skill.BeforeAction();

        Begin(move, target);
        if (move.Id != SkillId.None)
            Battle.Tell(new BattleEvent.SkillNamed(owner, move.Skill));

        OnStart();
    }

    /// <summary>Turns to the target, and the move does what it does before anybody strikes.</summary>
    internal void Begin(ActionSkill move, BattleUnit target)
    {
        Move = move;
        Target = FirstTarget = owner.CurrentTarget = target;
        owner.IsPiercing = owner.SkipsTemper = IsCritical = false;
        BonusDamage = TraitDamage = 0;
        HitMode = HitMode.Normal;
        move.Begin(this);
    }

    /// <summary>Strikes as if it had come to the target already.</summary>
    internal void StrikeOnce()
    {
        Arrive();
        Move.Strike();
    }

    /// <summary>The next strike of the chain, on somebody who gets his breath back between two. No when it is over.</summary>
    internal bool StrikeAgain(BattleUnit unit)
    {
        unit.Unit.Hp = unit.MaxHp;
        if (!GoesOn())
            return false;

        Arrive();
        StrikeAndCount();
        return true;
    }

    /// <summary>One fixed step of the clock.</summary>
    internal abstract void Tick();

    /// <summary>Over or broken off: what the run had lent goes back.</summary>
    internal void GiveBack()
    {
        owner.IsPiercing = IsCritical = false;
        owner.AddAccuracy(-lentAccuracy);
        owner.AddPenetration(-lentPenetration);
        owner.AddCritDamage(-lentCritDamage);
        lentAccuracy = lentPenetration = lentCritDamage = 0;
        Move.GiveBack();
    }

    protected abstract void OnStart();

    /// <summary>The owner, or his missile, has come to the target.</summary>
    protected virtual void Arrive()
    {
        owner.Trait?.OnArrival(this);
        var chance = owner.CritChance + owner.Slots.Sum(skill => skill.CriticalBonus);
        IsCritical = Battle.Random.Percent() < chance;
    }

    /// <summary>Strikes, and ends the chain when nothing is left to strike, or nobody to do it.</summary>
    protected int StrikeAndCount()
    {
        var damage = Move.Strike();
        strikes++;
        if (strikes >= MostStrikes)
            Move.ChainLeft = 0;
        else if (Target.HitTally == TargetQueries.Spent)
            Move.ChainLeft = Math.Min(Move.ChainLeft, Move.Farewell);

        return damage;
    }

    /// <summary>Whether another strike of the chain follows, and then on whom. What strikes everybody goes on for as long as anybody stands.</summary>
    protected bool GoesOn()
    {
        if (Move.ChainLeft < 1 || owner.IsDown)
            return false;

        Move.ChainLeft--;
        return Move.FindNext() && (!Target.IsDown || (Move.StrikesAll && Battle.Units.Exists(unit => !unit.IsDown && !unit.IsAllyOf(owner))));
    }

    /// <summary>The move does what comes before a blow, and says what it adds to it.</summary>
    protected void Prepare(BattleUnit unit)
    {
        Move.BeforeHit(unit);
        BonusDamage = Move.BonusAgainst(unit) ?? BonusDamage;
    }

    /// <summary>The arm, the move and the faction's gift together.</summary>
    protected int TakeBlow(BattleUnit unit, HitSource source = HitSource.Close, float share = 1, bool unblockable = false) =>
        unit.TakeHit(owner, (int)(share * (Move.BaseDamage + BonusDamage + TraitDamage)), HitMode, source, Move, IsCritical, unblockable);

    protected bool Rolls(int chance) => Battle.Random.Percent() < chance;
}
