/*
 * Lends the action penetration from the bearer's base Defence, strikes all foes, and raises damage
 * by AmountC for each point of the target's NegativeTotal.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes every foe, and harder where something ails them.</summary>
public sealed class EverybodySitDown(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendPenetration(Share(FractionA, Bearer.BaseDefence));

    public override bool StrikesAll => true;

    public override int AdjustDamage(Hit hit, int damage)
    {
        // Cripple goes on before the total is read. A total of 2 with AmountC 3 turns 10 damage
        // into 16.
        hit.Target.Status.InflictCripple(AmountA);
        return damage + (hit.Target.Status.NegativeTotal * AmountC);
    }
}
