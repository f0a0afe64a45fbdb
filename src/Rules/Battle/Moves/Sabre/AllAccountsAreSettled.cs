using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Everybody on the field pays in, and every foe is paid out. Habits make no difference.</summary>
public sealed class AllAccountsAreSettled(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Battle.Units.Sum(unit => unit.AttributeSum));

    public override void OnBegin()
    {
        SlotRule = SlotRule.PassesHabit;
        Action.LendAccuracy(Chance);
    }

    public override bool StrikesAll => true;
}
