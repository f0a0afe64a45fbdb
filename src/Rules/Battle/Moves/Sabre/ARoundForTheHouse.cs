/*
 * Weakens its own cuts by a share of the bearer's AttackValue, and turns part of the damage dealt
 * into a boost for the whole side.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Holds back, and lets its side drink from the wounds.</summary>
public sealed class ARoundForTheHouse(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Bearer.Status.ClearRandomNegative();

    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) => -Share(FractionA, Bearer.AttackValue);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        var round = Share(FractionB, damage);
        foreach (var ally in Allies)
            Serve(ally, round);
    }

    private void Serve(BattleUnit ally, int round)
    {
        // ChainLeft picks the gift: Attack at 2, Defence at 1, Agility at 0. At other values the
        // allies get nothing.
        switch (ChainLeft)
        {
            case 2: ally.AddAttack(round); break;
            case 1: ally.AddDefence(round); break;
            case 0: ally.AddAgility(round); break;
        }
    }
}
