using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Adds weight, and nothing else.</summary>
public sealed class BigDrum(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => AmountA;
}
