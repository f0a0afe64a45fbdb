/*
 * Sets the chain by the number of opponents, and cripples each target just before striking it with
 * penetration drawn from that Cripple.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A blow for each foe; the slower one is, the deeper it goes.</summary>
public sealed class ThornsFindTheSlow(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => ChainLeft = Battle.Targets.CountOpponents(Bearer) + ChainCount;

    public override int Strike()
    {
        if (Battle.Random.Percent() > 50)
            Target.Status.InflictCripple(AmountA);
        else
            Target.Status.InflictCripple(AmountB, stacks: true);

        var depth = Target.Status.Cripple.Strength * AmountC;
        // Lent for this one blow. The depth is kept in a variable so that exactly the same amount
        // comes off again, even if the blow changes the Cripple.
        Bearer.AddPenetration(depth);
        var damage = base.Strike();
        Bearer.AddPenetration(-depth);
        return damage;
    }

    public override bool FindNext() => TurnToAnyone();
}
