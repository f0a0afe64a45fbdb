using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Lance: may pass half the defence, and then no guard helps.</summary>
public sealed class LanceAction(BattleUnit owner) : CloseAction(owner, FightingStyle.Lance)
{
    internal override string? Promise => string.Format(ForecastTexts.Lance, Weapon.Chance);

    protected override void Arrive()
    {
        base.Arrive();
        HitMode = Rolls(Weapon.Chance) ? HitMode.Pierced : HitMode.Normal;
    }
}
