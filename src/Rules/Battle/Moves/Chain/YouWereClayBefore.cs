using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes a part of one foe and throws it at all of them.</summary>
public sealed class YouWereClayBefore(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        var (attack, defence) = (Share(FractionA, Target.Attack), Share(FractionA, Target.Defence));
        var (agility, spirit) = (Share(FractionA, Target.Agility), Share(FractionA, Target.Spirit));
        Target.AddAttack(-attack);
        Target.AddDefence(-defence);
        Target.AddAgility(-agility);
        Target.AddSpirit(-spirit);
        Action.BonusDamage = Share(FractionB, attack + defence + agility + spirit);
    }

    public override int Strike() => StrikeAll();
}
