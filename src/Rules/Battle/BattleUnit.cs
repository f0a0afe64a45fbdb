using System.Numerics;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// A unit on the field. What lives for one battle only lives here: points, charges, ailments, the goods
/// in hand. The unit itself keeps nothing of it but its wounds.
/// </summary>
public sealed partial class BattleUnit
{
    private static readonly SkillRow NoSkill = new(SkillId.None, 0, SkillBonuses.None);

    private IReadOnlyList<ActionSkill> moves;
    private FactionTrait? gift;

    public BattleUnit(BattleController battle, Unit unit, BattleSide side)
    {
        Battle = battle;
        Unit = unit;
        Side = side;
        Status = new StatusEffects(this);
        Links = new AllyLinks(this);
        Ai = new BattleUnitAi(this);
        Claim = new Claim(this);

        unit.ResetForBattle();
        Carried = BattleGear.For(this);
        PlainMove = Bind(new ActionSkill(new Skill(NoSkill)));
        moves = [.. unit.Equipped[0].Select(skill => Bind(MoveTable.Make(skill)))];
        if (!IsHero)
            moves = [.. moves.OrderBy(move => move.ChargeNeeded)];
    }

    public BattleController Battle { get; }

    public Unit Unit { get; }

    public bool IsHero => Unit.IsHero;

    public BattleSide Side { get; }

    /// <summary>Equal tags are allies.</summary>
    public string SideTag { get; set; } = "";

    public BattleArea? Area { get; internal set; }

    /// <summary>Its spot. Distances are measured from here, wherever an attack carries it.</summary>
    public Vector2 HomePosition { get; internal set; }

    /// <summary>Where its figure is just now.</summary>
    public Vector2 Position { get; internal set; }

    public bool FacesRight { get; internal set; }

    public StatusEffects Status { get; }

    /// <summary>What its faction taught it; more after a promotion, even in the middle of a fight.</summary>
    public BattleTrait? Trait
    {
        get
        {
            if (gift != Unit.FactionTrait)
                (gift, field) = (Unit.FactionTrait, BattleTrait.Of(this));

            return field;
        }
    }

    public BattleUnitAi Ai { get; }

    public Claim Claim { get; }

    /// <summary>Friends who lend it something while they stand.</summary>
    public AllyLinks Links { get; }

    /// <summary>Its temper. Whoever has none may learn one between two fights of a visit.</summary>
    public BattleSkill? Temper => field ??= Unit.Temper is { } temper ? Bind(BattleSkillTable.Make(temper)) : null;

    /// <summary>Its habit, likewise.</summary>
    public BattleSkill? Habit => field ??= Unit.Habit is { } habit ? Bind(BattleSkillTable.Make(habit)) : null;

    /// <summary>Both of them, as far as it has any.</summary>
    internal IEnumerable<BattleSkill> Slots => new[] { Temper, Habit }.OfType<BattleSkill>();

    /// <summary>Its moves, which charge as it fights. The hero may take up others between two commands, or put them in another order; those begin empty.</summary>
    public IReadOnlyList<ActionSkill> Moves
    {
        get
        {
            if (IsHero && !moves.Select(move => move.Skill).SequenceEqual(Unit.Equipped[0]))
                moves = [.. Unit.Equipped[0].Select((skill, slot) => moves.ElementAtOrDefault(slot) is { } move && move.Skill == skill ? move : Bind(MoveTable.Make(skill)))];

            return moves;
        }
    }

    /// <summary>The blow that anybody can strike, used when no move is ready.</summary>
    public ActionSkill PlainMove { get; }

    /// <summary>What it carries in this battle.</summary>
    public List<Item> Carried { get; }

    /// <summary>Weapon of the running action.</summary>
    public Weapon? Weapon { get; internal set; }

    public Weapon BareHand { get; } = new BareHand();

    /// <summary>The first shield that it carries.</summary>
    public Shield? Shield => Carried.Find(item => item is Shield) as Shield;

    /// <summary>Set by scripts.</summary>
    public float DamageTakenFactor { get; set; } = 1;

    public float DamageDealtFactor { get; set; } = 1;

    /// <summary>Its hit points do not change.</summary>
    public bool HpLocked { get; set; }

    /// <summary>Its hits count as pierced.</summary>
    public bool IsPiercing { get; set; }

    /// <summary>The other's temper does not react to its hits.</summary>
    public bool SkipsTemper { get; set; }

    /// <summary>Its last hit was dodged.</summary>
    public bool Missed { get; internal set; }

    /// <summary>Grows with each hit that it takes; in the end it guards.</summary>
    public int GuardMeter { get; internal set; }

    /// <summary>What its cloak has learnt since it last evaded.</summary>
    public int CloakCharge { get; internal set; }

    public BattleUnit? LastAttacker { get; internal set; }

    public BattleSide? LastAttackerSide { get; internal set; }

    /// <summary>A text that a script hangs on it.</summary>
    public string? CarriedToken { get; set; }

    /// <summary>Shown with its identity hidden.</summary>
    public bool IsCovered { get; internal set; }

    /// <summary>Somebody's savings are in it.</summary>
    public bool IsTreasureBearer => Unit.TemplateId == FigureIds.TreasureJar;

    /// <summary>
    /// Stays at one hit point while others stand for it: the hero while an ancestor of his is about,
    /// the master of the Unlit while there is a Wick.
    /// </summary>
    internal bool IsKeptAlive
    {
        get
        {
            if (IsHero)
                return Side.AncestorCount > 0;

            return Unit.TemplateId == FigureIds.MasterOfTheUnlit
                && Side.Reserve.Concat(Battle.Units.Select(other => other.Unit)).Any(unit => FigureIds.Wicks.Contains(unit.TemplateId));
        }
    }

    public float DistanceTo(BattleUnit other) => Vector2.Distance(HomePosition, other.HomePosition);

    public bool IsAllyOf(BattleUnit other) => SideTag == other.SideTag;

    /// <summary>A short line rises over it.</summary>
    public void ShowText(string text, TextTone tone) => Battle.Tell(new BattleEvent.TextRisen(this, text, tone));

    public override string ToString() => Unit.DisplayName;

    private T Bind<T>(T skill)
        where T : FieldSkill
    {
        skill.BindTo(this);
        return skill;
    }
}
