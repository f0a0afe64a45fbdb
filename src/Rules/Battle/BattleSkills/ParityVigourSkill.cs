/*
 * Heals allies as their turns start in odd rounds, and in even ones lends its bearer critical
 * chance for its own turn.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Heals friends in odd rounds; in even ones its bearer strikes truer.</summary>
public sealed class ParityVigourSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        if (IsOddRound)
            return;

        ActionCounter = Chance;
        Bearer.AddCritChance(ActionCounter);
        ShowNotice(Bearer, Name);
    }

    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsOddRound && IsAlly(starter))
            starter.ChangeHp(AmountA);
    }

    public override void OnOwnTurnEnd()
    {
        // ActionCounter holds what was lent; zeroing it keeps the next odd round from taking it
        // back twice.
        Bearer.AddCritChance(-ActionCounter);
        ActionCounter = 0;
    }
}
