using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Holds the weaker ones in place.</summary>
public sealed class PinnedToThePattern(Skill skill) : ActionSkill(skill)
{
    public override int Strike() => Rolls(Chance) ? StrikeAll() : base.Strike();

    public override void BeforeHit(BattleUnit unit)
    {
        Action.BonusDamage = AmountC;
        if (unit.Attack >= Bearer.Attack)
            return;

        unit.AddActionPoints(-AmountA);
        unit.AddAgility(-AmountB);
    }
}
