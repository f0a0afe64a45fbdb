namespace Mistvale.Skills;

/// <summary>
/// The numbers of a skill at one level. What each of them does is told by the rule that reads it; a skill without
/// one reads 0. Chances are percentages, compared with a roll from 0 to 99.
/// </summary>
public sealed record SkillValues(
    int PercentA = 0,
    int PercentB = 0,
    int PercentC = 0,
    int Chance = 0,
    int ChanceB = 0,
    int AmountA = 0,
    int AmountB = 0,
    int AmountC = 0,
    int ChainCount = 0,
    int HitBonus = 0)
{
    public float FractionA => PercentA / 100f;
    public float FractionB => PercentB / 100f;
    public float FractionC => PercentC / 100f;
}
