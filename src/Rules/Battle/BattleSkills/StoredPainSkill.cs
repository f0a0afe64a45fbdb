/*
 * Adds up the damage its bearer takes, then at its turn start heals the bearer by one share of the
 * sum and strikes each foe with another.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Keeps count of its bearer's wounds and settles them at the next turn.</summary>
public sealed class StoredPainSkill(Skill skill) : BattleSkill(skill)
{
    private int stored;

    public override void AfterDamageTaken(Hit hit, int damage) => stored += damage;

    public override void OnOwnTurnStart()
    {
        if (stored < 1)
            return;

        Bearer.ChangeHp((int)(FractionA * stored));
        // Worked out before the loop, so wounds taken in answer don't raise the later strikes.
        var strike = (int)(FractionB * stored);
        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, strike, HitMode.Pierced, HitSource.Splash, this);

        stored = 0;
        ShowName();
    }

    internal override Action Remember()
    {
        // Copied to a local, because the lambda would otherwise read the field as it is when
        // undoing.
        var now = stored;
        return base.Remember() + (() => stored = now);
    }
}
