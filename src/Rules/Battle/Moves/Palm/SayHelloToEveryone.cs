using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A blow for every so many points of Attack.</summary>
public class SayHelloToEveryone(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Attack + target.Attack);

    public override void OnBegin() => ChainLeft = Bearer.Attack / AmountA;

    public override bool FindNext() => TurnToAnyone();
}
