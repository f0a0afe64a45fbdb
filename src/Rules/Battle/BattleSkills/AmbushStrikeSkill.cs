/*
 * A foe's turn start draws one ranged hit from the bearer, sized by its spirit and perhaps made
 * critical by a single roll.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Throws something at every foe whose turn begins.</summary>
public sealed class AmbushStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsAlly(starter))
            return;

        var strike = FractionA * Bearer.Spirit;
        var critical = Rolls(Chance);
        if (critical)
            strike *= 1 + (Bearer.CritDamage / 100f);

        // The fraction is cut only here: 30.5 with CritDamage 50 becomes 45.
        starter.TakeHit(Bearer, (int)strike, source: HitSource.Ranged, critical: critical, cause: Name);
        ShowEffect(starter, BattleEffect.SkillStruck);
        ShowName();
    }
}
