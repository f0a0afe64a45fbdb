using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>No loss is greater than the bearer's defence; the rest spills over every foe.</summary>
public sealed class OverflowSkill(Skill skill) : BattleSkill(skill)
{
    /// <summary>Each failed try at healing makes the next likelier, until the bearer's own turn.</summary>
    private const int BetterChance = 20;

    /// <summary>Two who spill at each other would never end.</summary>
    private bool isSpilling;

    public override int FilterHpChange(int amount)
    {
        if (amount >= 0)
            return amount;

        if (IsBearersTurn)
            return 0;

        var defence = Bearer.Defence;
        if (-amount <= defence)
            return amount;

        if (!isSpilling)
            Spill(-amount - defence);

        return -defence;
    }

    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (hit.Mode != HitMode.Pierced)
            return;

        if (!Rolls(Chance + ActionCounter))
            ActionCounter += BetterChance;
        else if (hit.Source != HitSource.Counter)
            Bearer.ChangeHp(AmountA);
    }

    private void Spill(int excess)
    {
        isSpilling = true;
        ShowNotice(Bearer, Name);
        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, (int)(FractionA * excess), HitMode.Pierced, HitSource.Counter, this);

        isSpilling = false;
    }
}
