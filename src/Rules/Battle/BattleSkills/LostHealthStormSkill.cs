/*
 * Hits each foe as its bearer's turn starts, for a share of that foe's own MaxHp that grows with
 * the health the bearer has lost; even rounds also cut four attributes, and every third round
 * heals the bearer.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The less health its bearer has left, the harder every foe is struck at its turn.</summary>
public sealed class LostHealthStormSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        foreach (var enemy in Enemies)
        {
            // With HpRatio 0.25, MaxHp 1000 and FractionA 0.2 the strike is 150; at full health it
            // is 0.
            var strike = (int)((1 - Bearer.HpRatio) * enemy.MaxHp * FractionA);
            enemy.TakeHit(Bearer, strike, source: HitSource.Splash, skill: this);
            if (!IsOddRound)
                Wither(enemy);
        }

        if (Battle.RoundOfFight % 3 == 0)
            Bearer.ChangeHp((int)(FractionB * Bearer.MaxHp));

        ShowName();
    }

    private void Wither(BattleUnit enemy)
    {
        enemy.AddAttack(-(int)(FractionC * enemy.Attack));
        enemy.AddDefence(-(int)(FractionC * enemy.Defence));
        enemy.AddAgility(-(int)(FractionC * enemy.Agility));
        enemy.AddSpirit(-(int)(FractionC * enemy.Spirit));
    }
}
