using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Light blows, now here, now there, and back to the first.</summary>
public sealed class ComeBackAndShutIt(Skill skill) : RoundTrip(skill, 40)
{
    public override float Weight => FractionA;
}
