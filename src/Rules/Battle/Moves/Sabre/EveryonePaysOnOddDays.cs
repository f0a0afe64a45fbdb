/*
 * Strikes all foes in odd rounds; in even ones it heals the allies first and then makes the base
 * strike.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Odd rounds are for the foes, even ones for the friends.</summary>
public sealed class EveryonePaysOnOddDays(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => IsOddRound;

    public override int Strike()
    {
        if (!IsOddRound)
        {
            // Measured by the bearer's Defence, so the healing does not depend on how the cut
            // goes.
            var share = Share(FractionB, Bearer.Defence);
            foreach (var ally in Allies)
                ally.ChangeHp(share);
        }

        return base.Strike();
    }

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Attack);
}
