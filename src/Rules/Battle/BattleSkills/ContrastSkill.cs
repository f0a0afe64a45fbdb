using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Whatever tells it from a foe is used: agility to strike, defence to heal.</summary>
public sealed class ContrastSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsAlly(starter) || starter.Unit.IsObject)
            return;

        if (IsOddRound)
            starter.TakeHit(Bearer, (int)(FractionA * Math.Abs(starter.Agility - Bearer.Agility)), source: HitSource.Splash, skill: this);
        else
            Bearer.ChangeHp((int)(FractionB * Math.Abs(starter.Defence - Bearer.Defence)));

        ShowName();
    }
}
