using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes round among the foes until the first had his turns.</summary>
public sealed class TurnOfTheWheel(Skill skill) : RoundTrip(skill, 35)
{
    public override int BaseDamage => Share(FractionA, Bearer.AttackValue);
}
