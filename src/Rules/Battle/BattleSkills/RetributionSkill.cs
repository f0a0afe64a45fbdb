using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Gathers the healing that its bearer receives and pays it out to every foe in even rounds.</summary>
public sealed class RetributionSkill(Skill skill) : BattleSkill(skill)
{
    private int gathered;

    public override int FilterHpChange(int amount)
    {
        gathered += Math.Max(amount, 0);
        return amount;
    }

    public override void OnOwnTurnEnd()
    {
        if (IsOddRound)
            return;

        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, (int)(FractionA * gathered), HitMode.Pierced, HitSource.Splash, this);

        gathered = 0;
        ShowNotice(Bearer, Name);
    }

    internal override Action Remember()
    {
        var now = gathered;
        return base.Remember() + (() => gathered = now);
    }
}
