using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Paid for with health, if there is enough of it.</summary>
public sealed class PrickedMyOwnThumb(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        var price = Share(FractionA, Bearer.Hp);
        Action.BonusDamage = price + Share(FractionB, Bearer.BaseAttack);
        if (price < Bearer.Hp)
            Bearer.ChangeHp(-price);
    }

    public override int Strike() => StrikeAll();
}
