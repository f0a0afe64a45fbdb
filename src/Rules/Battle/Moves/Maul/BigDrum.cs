using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A harder blow, and nothing else.</summary>
public sealed class BigDrum(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => AmountA;
}
