using System.Numerics;
using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>
/// A unit on the field. What lives for one battle only lives here: changed values, points, charges,
/// the goods in hand. The unit itself keeps nothing of it but its wounds.
/// </summary>
public sealed partial class BattleUnit(BattleController battle, Unit unit)
{
    public BattleController Battle => battle;

    public Unit Unit => unit;

    public bool IsHero => unit.IsHero;

    public BattleSide Side { get; internal set; } = null!;

    /// <summary>Equal tags are allies.</summary>
    public string SideTag { get; set; } = "";

    public BattleArea? Area { get; internal set; }

    public BattleArea? PreviousArea { get; internal set; }

    /// <summary>Its spot. Distances are measured from here, wherever an attack carries it.</summary>
    public Vector2 HomePosition { get; internal set; }

    /// <summary>Where its figure is just now.</summary>
    public Vector2 Position { get; internal set; }

    public bool FacesRight { get; internal set; }

    public StatusEffects Status => throw new NotImplementedException();

    public BattleUnitAi Ai => throw new NotImplementedException();

    /// <summary>What its faction taught it for fights.</summary>
    public TraitEffect Trait => field ??= new TraitEffect(this);

    /// <summary>Its temper.</summary>
    public BattleSkill? FirstSlot { get; private set; }

    /// <summary>Its habit.</summary>
    public BattleSkill? SecondSlot { get; private set; }

    /// <summary>Its moves, which charge as it fights.</summary>
    public List<ActionSkill> Moves { get; } = [];

    /// <summary>What it carries in this battle.</summary>
    public List<Item> Carried { get; private set; } = [];

    /// <summary>Weapon of the running action.</summary>
    public Weapon? Weapon { get; internal set; }

    /// <summary>The first shield that it carries.</summary>
    public Shield? Shield { get; private set; }

    /// <summary>0 to 400; an action costs 100.</summary>
    public int ActionPoints { get; private set; }

    public MotionState Motion { get; internal set; }

    public UnitAction? CurrentAction { get; internal set; }

    public BattleUnit? CurrentTarget { get; internal set; }

    /// <summary>How often it was struck in the running chain.</summary>
    public int HitTally { get; internal set; }

    /// <summary>Set by scripts.</summary>
    public float DamageTakenFactor { get; set; } = 1;

    public float DamageDealtFactor { get; set; } = 1;

    /// <summary>Its hit points do not change.</summary>
    public bool HpLocked { get; set; }

    /// <summary>Its hits count as pierced.</summary>
    public bool IsPiercing { get; set; }

    /// <summary>The other's first slot does not react to its hits.</summary>
    public bool SkipsFirstSlot { get; set; }

    /// <summary>Its last hit was dodged.</summary>
    public bool Missed { get; internal set; }

    /// <summary>While clear, its turn goes on whatever happens.</summary>
    public bool MayEndTurn { get; set; } = true;

    public bool ActedThisRound { get; internal set; }

    /// <summary>A command is being carried out.</summary>
    public bool IsBusy { get; internal set; }

    /// <summary>In the air, or on its way home.</summary>
    public bool IsReturning { get; set; }

    /// <summary>Every unit but the hero.</summary>
    public bool IsAutoControlled => !IsHero;

    /// <summary>Claims the place: 30 own turns in which it only stands and bleeds.</summary>
    public bool IsChannelling { get; private set; }

    public int ChannelTurnsLeft { get; private set; }

    public int GuardMeter { get; internal set; }

    public BattleUnit? LastAttacker { get; internal set; }

    public BattleSide? LastAttackerSide { get; internal set; }

    /// <summary>A text that a script hangs on it.</summary>
    public string? CarriedToken { get; set; }

    /// <summary>Fights under somebody else's name.</summary>
    public bool IsOutsider { get; internal set; }

    /// <summary>Shown with its identity hidden.</summary>
    public bool IsCovered { get; internal set; }

    public int Hp => throw new NotImplementedException();

    public int MaxHp => throw new NotImplementedException();

    public int LostHp => MaxHp - Hp;

    public float HpRatio => (float)Hp / MaxHp;

    public bool IsDown => Hp < 1;

    public float DistanceTo(BattleUnit other) => Vector2.Distance(HomePosition, other.HomePosition);
}
