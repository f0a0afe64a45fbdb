using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// A move: it charges in battle, and once ready it steers the action that it is used in. Each move with a
/// rule of its own is a class that bears its name; it overrides the moments that it changes.
/// </summary>
public class ActionSkill(Skill skill) : FieldSkill(skill)
{
    private float charge;

    /// <summary>In percent. What foes have drained below nothing reads as 0.</summary>
    public int ChargePercent => Math.Clamp((int)MathF.Ceiling(charge / ChargeNeeded * 100), 0, 100);

    /// <summary>Charged, and not used in this turn already.</summary>
    public bool IsReady => ChargePercent == 100 && !IsSpent;

    public int ChargeNeeded => Skill.Row.ChargeNeeded;

    /// <summary>Used in this turn already.</summary>
    public bool IsSpent { get; internal set; }

    /// <summary>Strikes that still follow in the running action; 0 ends the chain.</summary>
    public int ChainLeft { get; set; }

    /// <summary>What its blows begin from, before any bonus.</summary>
    public virtual int BaseDamage => Bearer.AttackValue;

    /// <summary>Below 1 for many light blows.</summary>
    public virtual float Weight => 1;

    /// <summary>What a thrown or shot thing does, as a factor.</summary>
    public virtual float FlightFactor => 1;

    /// <summary>Goes from one target straight to the next, and its missile flies on.</summary>
    public virtual bool RunsOn => false;

    /// <summary>A chain weapon finds hold even where the blow did nothing.</summary>
    public virtual bool GripsAnyway => false;

    /// <summary>Its blows are for every foe on the field.</summary>
    public virtual bool StrikesAll => false;

    /// <summary>Strikes that still follow once everybody has had his share of the chain.</summary>
    public virtual int Farewell => 0;

    /// <summary>Strikes that the action which has just begun can come to; 0 where luck alone decides.</summary>
    public virtual int MostStrikes => Math.Min(LongestChain, HitsPerTarget > 0 ? HitsPerTarget * Enemies.Count : UnitAction.MostStrikes);

    /// <summary>The same as far as the move itself ends it.</summary>
    protected virtual int LongestChain => ChainLeft + 1;

    protected UnitAction Action { get; private set; } = null!;

    protected BattleUnit Target => Action.Target;

    /// <summary>It can be used with this style of weapon.</summary>
    public bool Fits(FightingStyle style) => Skill.GoesWith(style);

    public void AddCharge(float amount)
    {
        if (Battle.HomeGround is { } ground && !ground.IsHost(Bearer))
            amount *= 1 - ground.ChargeCut;

        charge += amount;
    }

    /// <summary>What it adds to all of its blows, as things stand when the action begins.</summary>
    public virtual int OpeningBonus(BattleUnit target) => 0;

    /// <summary>What it adds to the next blow on this unit; none when that doesn't change it.</summary>
    public virtual int? BonusAgainst(BattleUnit unit) => null;

    /// <summary>The action begins; the chain has its length.</summary>
    public virtual void OnBegin()
    {
    }

    /// <summary>Strikes whom this move strikes: the target, unless it says otherwise. Answers the damage.</summary>
    public virtual int Strike() => StrikesAll ? StrikeAll() : Action.Hit(Target);

    /// <summary>A blow is about to fall on this unit: the target, or whoever stands beside him and is reached too.</summary>
    public virtual void BeforeHit(BattleUnit unit)
    {
    }

    /// <summary>A blow with this move is worked out. Answers the damage that goes on.</summary>
    public virtual int AdjustDamage(Hit hit, int damage) => Weight < 1 ? Share(Weight, damage) : damage;

    /// <summary>A blow did damage.</summary>
    public virtual void AfterDamage(BattleUnit unit, int damage)
    {
    }

    /// <summary>A blow fell, whatever it did.</summary>
    public virtual void AfterHit(BattleUnit unit, int damage)
    {
    }

    /// <summary>Turns to whom the next strike of the chain is for. No when there is nobody left for it.</summary>
    public virtual bool FindNext()
    {
        Action.FindNext();
        return true;
    }

    /// <summary>A chain weapon has just left somebody weak.</summary>
    public virtual void OnWeakened()
    {
    }

    /// <summary>The action is over or was broken off: gives back what the move had borrowed.</summary>
    public virtual void GiveBack()
    {
    }

    internal override Action Remember()
    {
        var now = (charge, IsSpent, ChainLeft, Action);
        return base.Remember() + (() => (charge, IsSpent, ChainLeft, Action) = now);
    }

    internal void Begin(UnitAction action)
    {
        Action = action;
        charge = 0;
        IsSpent = true;
        SlotRule = SlotRule.None;
        ResetScratch();
        ChainLeft = ChainCount;
        action.BonusDamage = OpeningBonus(Target);
        OnBegin();
    }

    /// <summary>The same blow on every enemy; answers the damage of all of them.</summary>
    protected int StrikeAll() => Enemies.Sum(Action.Hit);

    /// <summary>Turns to a random foe, as often as the move allows.</summary>
    protected bool TurnToAnyone()
    {
        Action.SwitchTarget();
        return true;
    }

    /// <summary>Raises or lowers one of the four attributes, whichever it is.</summary>
    protected void AddToOne(BattleUnit unit, int amount)
    {
        switch (Battle.Random.Next(4))
        {
            case 0: unit.AddAttack(amount); break;
            case 1: unit.AddDefence(amount); break;
            case 2: unit.AddAgility(amount); break;
            default: unit.AddSpirit(amount); break;
        }
    }

    /// <summary>A share of something, cut to a whole number.</summary>
    protected static int Share(float share, int of) => (int)(share * of);
}
