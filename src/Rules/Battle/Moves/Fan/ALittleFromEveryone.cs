/*
 * Strikes all foes and, after damage, moves up to AmountA of each attribute from the struck unit
 * into the bearer's Attack alone.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes every foe and takes a little of each attribute.</summary>
public sealed class ALittleFromEveryone(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => true;

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        // With AmountA 5 and a Defence of 3 only 3 are taken, so the bearer is not credited with
        // more than was there.
        var defence = Math.Min(AmountA, unit.Defence);
        var attack = Math.Min(AmountA, unit.Attack);
        var agility = Math.Min(AmountA, unit.Agility);
        var spirit = Math.Min(AmountA, unit.Spirit);
        unit.AddDefence(-defence);
        unit.AddAttack(-attack);
        unit.AddAgility(-agility);
        unit.AddSpirit(-spirit);
        Bearer.AddAttack(defence + attack + agility + spirit);
    }
}
