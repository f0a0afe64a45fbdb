using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes from one to the next until enough of them are weak. The last one gets another blow to remember it by.</summary>
public sealed class ClayIsNeverTired(Skill skill) : ActionSkill(skill)
{
    public override bool RunsOn => true;

    public override bool GripsAnyway => true;

    public override int Farewell => 1;

    public override int MostStrikes => base.MostStrikes + Farewell;

    public override int Strike()
    {
        Bearer.ChangeHp(Share(FractionA, Bearer.Defence));
        return Target == Bearer ? 0 : base.Strike();
    }

    public override int? BonusAgainst(BattleUnit unit) =>
        Share(FractionB * unit.Status.Weakness.Strength, Bearer.Defence);

    public override void OnWeakened()
    {
        if (ActionCounter++ == AmountA && ChainLeft > 0)
            ChainLeft = Farewell;
    }

    public override bool FindNext()
    {
        if (ChainLeft > 0)
            Action.SwitchTargetOrSelf();

        return true;
    }
}
