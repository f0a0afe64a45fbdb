/*
 * Swaps the bearer's Attack and Spirit, then passes damage on to the unit nearest the one struck,
 * healing an ally and piercing a foe.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Attack and Spirit trade places, and the nearest one gets the same again.</summary>
public sealed class MouldAndCast(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        // Taken before either changes: 50 and 30 differ by 20 and become 30 and 50.
        var difference = Bearer.Attack - Bearer.Spirit;
        Bearer.AddSpirit(difference);
        Bearer.AddAttack(-difference);
        Action.BonusDamage = Share(FractionA, Bearer.Spirit);
    }

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        var nearest = Battle.Targets.OthersByDistance(unit)[0];
        if (nearest.IsAllyOf(Bearer))
            nearest.ChangeHp(damage);
        else
            nearest.TakeHit(Bearer, damage, HitMode.Pierced, HitSource.Splash, this, Action.IsCritical);
    }
}
