using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Throws on while there is something to throw, harder each time.</summary>
public sealed class WhoThrewThat(Skill skill) : ActionSkill(skill)
{
    public override float FlightFactor => 1 + (ActionTally / 100f);

    /// <summary>As long as there is something to throw. The first one has left the hand.</summary>
    protected override int LongestChain => Math.Min(base.LongestChain, Bearer.Weapon!.Count + 1);

    public override bool FindNext()
    {
        if (Bearer.Weapon is not { Count: > 0 } weapon)
            return false;

        Bearer.UseUpOne(weapon);
        ActionTally += PercentA;
        return TurnToAnyone();
    }
}
