using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A blow for every so many points of Attack.</summary>
public class SayHelloToEveryone(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        ChainLeft = Bearer.Attack / AmountA;
        Action.BonusDamage = Share(FractionA, Bearer.Attack + Target.Attack);
    }

    public override bool FindNext() => TurnToAnyone();
}
