using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Rolls for itself whether its bearer evades a blow, in place of the plain roll. Four skills share it.</summary>
public sealed class EvasionSkill(Skill skill) : BattleSkill(skill)
{
    /// <summary>However slow the other is, the advantage has an end.</summary>
    private const int GreatestLead = 10;

    /// <summary>Whether the bearer evades; one roll with this skill's own bonus.</summary>
    public bool TriesToDodge(Hit hit) =>
        hit.Attacker is not null && !Bearer.RollHit(hit, BonusAgainst(hit.Attacker));

    /// <summary>The bearer evaded, by this skill or by the other one.</summary>
    public void AfterDodge(Hit hit)
    {
        if (Skill.Id == SkillId.StepsAsideForWasps)
        {
            hit.Attacker?.Status.InflictPoison(AmountA, stacks: false);
        }
        else if (Skill.Id == SkillId.AlreadyBehindYou)
        {
            Bearer.AddAttack((int)(FractionA * Bearer.Attack));
            Bearer.AddAgility((int)(FractionA * Bearer.Agility));
        }
    }

    /// <summary>The wasps see to everyone who is poisoned.</summary>
    public override void OnOwnTurnEnd()
    {
        if (Skill.Id != SkillId.StepsAsideForWasps || Bearer.IsDown)
            return;

        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, enemy.Status.Poison.Strength * AmountB, HitMode.Pierced, HitSource.Splash, cause: Name);

        ShowNotice(Bearer, Name);
    }

    private int BonusAgainst(BattleUnit attacker) => Skill.Id switch
    {
        SkillId.AlreadyBehindYou => (int)(Bearer.HpRatio * Chance),
        SkillId.HardToPinDown => (int)(Math.Min((float)Bearer.Agility / Math.Max(attacker.Agility, 1), GreatestLead) * AmountA),
        SkillId.JumpyWhenHurt => (int)((1 - Bearer.HpRatio) * Chance),
        _ => Chance,
    };
}
