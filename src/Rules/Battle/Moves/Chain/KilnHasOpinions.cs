/*
 * Rolls the chain length and the bonus once, in OnBegin.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Luck decides how often it strikes, and how hard.</summary>
public sealed class KilnHasOpinions(Skill skill) : ActionSkill(skill)
{
    protected override int LongestChain => AmountC;

    public override void OnBegin()
    {
        Bearer.Status.GrantFrenzy(AmountA);
        ChainLeft = Battle.Random.Next(AmountB, AmountC);
        // Lies between the two fractions: with 0.2 and 0.6, a roll of 0.5 gives 0.4.
        var heat = FractionA + (Battle.Random.NextFloat() * (FractionB - FractionA));
        Action.BonusDamage = Share(heat, Bearer.AttackValue);
    }

    public override bool FindNext() => TurnToAnyone();
}
