using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Paid for with health, if there is enough of it.</summary>
public sealed class PrickedMyOwnThumb(Skill skill) : ActionSkill(skill)
{
    private int Price => Share(FractionA, Bearer.Hp);

    public override int OpeningBonus(BattleUnit target) => Price + Share(FractionB, Bearer.BaseAttack);

    public override void OnBegin()
    {
        if (Price < Bearer.Hp)
            Bearer.ChangeHp(-Price, skill: this);
    }

    public override bool StrikesAll => true;
}
