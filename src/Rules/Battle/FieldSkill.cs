using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>
/// A skill as its bearer has it on the field: its values at the level that counts here, and what it
/// remembers from one blow to the next. It goes with the battle; the skill itself never sees it.
/// </summary>
public abstract class FieldSkill(Skill skill)
{
    public Skill Skill => skill;

    public SkillId Id => skill.Id;

    public string Name => skill.Name;

    /// <summary>As something that softens a blow: its name alone might be anything.</summary>
    public string AsGuard => string.Format(BattleTexts.SkillAsGuard, skill.Category.Label().ToLowerInvariant(), skill.Name);

    public BattleUnit Bearer { get; private set; } = null!;

    /// <summary>The skill's level, lowered on foreign ground.</summary>
    public int EffectiveLevel
    {
        get
        {
            if (Battle.HomeGround is not { } ground || ground.IsHost(Bearer) || skill.Category == SkillCategory.Learning)
                return skill.Level;

            var cut = skill.Category == SkillCategory.Move ? ground.ActionSkillCut : ground.BattleSkillCut;
            return Math.Max(1, (int)((1 - (cut / 100f)) * skill.Level));
        }
    }

    // The values, read anew each time; 0 where the skill has none.
    public int PercentA => Values.PercentA;

    public int PercentB => Values.PercentB;

    public int PercentC => Values.PercentC;

    public float FractionA => Values.FractionA;

    public float FractionB => Values.FractionB;

    public float FractionC => Values.FractionC;

    public int Chance => Values.Chance;

    public int ChanceB => Values.ChanceB;

    public int AmountA => Values.AmountA;

    public int AmountB => Values.AmountB;

    public int AmountC => Values.AmountC;

    /// <summary>Strikes that follow the first.</summary>
    public int ChainCount => Values.ChainCount;

    /// <summary>Added to the bearer's accuracy.</summary>
    public int HitBonus => Values.HitBonus;

    /// <summary>How often one target may be struck in a chain; 0 for no limit.</summary>
    public int HitsPerTarget => skill.Row.HitsPerTarget;

    /// <summary>Slots that the hits of this skill pass over.</summary>
    public SlotRule SlotRule { get; set; }

    /// <summary>A count of the skill's own. Starts at 0 with each action, and with each turn of the bearer.</summary>
    public int ActionCounter { get; set; }

    /// <summary>A percentage that grows in the same time.</summary>
    public int ActionTally { get; set; }

    protected BattleController Battle => Bearer.Battle;

    /// <summary>Units of other sides, in order of entry; a copy, as blows may take some of them away.</summary>
    protected IReadOnlyList<BattleUnit> Enemies => [.. Battle.Units.Where(unit => !IsAlly(unit))];

    /// <summary>Units of the bearer's side, itself included.</summary>
    protected IReadOnlyList<BattleUnit> Allies => [.. Battle.Units.Where(IsAlly)];

    protected bool IsOddRound => Battle.RoundOfFight % 2 == 1;

    private SkillValues Values => skill.Row.ValuesAt(EffectiveLevel);

    /// <summary>A skill without rules for a fight is found out at the start.</summary>
    public static void Check(SkillCatalogue skills)
    {
        foreach (var row in skills.Rows)
        {
            if (row.Category == SkillCategory.Move)
                MoveTable.Make(new Skill(row));
            else if (row.Category != SkillCategory.Learning)
                BattleSkillTable.Make(new Skill(row));
        }
    }

    public void BindTo(BattleUnit bearer) => Bearer = bearer;

    protected bool IsAlly(BattleUnit unit) => unit.IsAllyOf(Bearer);

    /// <summary>A roll against a percentage.</summary>
    protected bool Rolls(int chance) => Battle.Random.Percent() < chance;

    /// <summary>Remembers all that a blow can change about it. The answer makes it as it was.</summary>
    internal virtual Action Remember()
    {
        var now = (SlotRule, ActionCounter, ActionTally);
        return () => (SlotRule, ActionCounter, ActionTally) = now;
    }

    internal void ResetScratch() => ActionCounter = ActionTally = 0;
}
