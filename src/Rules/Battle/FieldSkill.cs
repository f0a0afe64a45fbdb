using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>
/// A skill as its bearer has it on the field: its values at the level that counts here, and what it
/// remembers from one blow to the next. It goes with the battle; the skill itself never sees it.
/// </summary>
public abstract class FieldSkill(Skill skill)
{
    public Skill Skill => skill;

    public BattleUnit Bearer { get; private set; } = null!;

    public string Name => skill.Name;

    /// <summary>The skill's level, lowered on foreign ground.</summary>
    public int EffectiveLevel => throw new NotImplementedException();

    // The values, read anew each time; 0 where the skill has none.
    public int PercentA => throw new NotImplementedException();

    public int PercentB => throw new NotImplementedException();

    public int PercentC => throw new NotImplementedException();

    public float FractionA => PercentA / 100f;

    public float FractionB => PercentB / 100f;

    public float FractionC => PercentC / 100f;

    public int Chance => throw new NotImplementedException();

    public int ChanceB => throw new NotImplementedException();

    public int AmountA => throw new NotImplementedException();

    public int AmountB => throw new NotImplementedException();

    public int AmountC => throw new NotImplementedException();

    /// <summary>Strikes that follow the first.</summary>
    public int ChainCount => throw new NotImplementedException();

    /// <summary>Added to the bearer's accuracy.</summary>
    public int HitBonus => throw new NotImplementedException();

    /// <summary>How often one target may be struck in a chain; 0 for no limit.</summary>
    public int HitsPerTarget => throw new NotImplementedException();

    /// <summary>Slots that the hits of this skill pass over.</summary>
    public SlotRule SlotRule { get; set; }

    /// <summary>A count of the skill's own. Starts at 0 with each action, and with each turn of the bearer.</summary>
    public int ActionCounter { get; set; }

    /// <summary>A percentage that grows in the same time.</summary>
    public int ActionTally { get; set; }

    protected BattleController Battle => Bearer.Battle;

    public void BindTo(BattleUnit bearer) => Bearer = bearer;

    /// <summary>A roll against a percentage.</summary>
    protected bool Rolls(int chance) => Battle.Random.Percent() < chance;
}
