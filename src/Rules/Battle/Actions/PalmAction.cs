using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Palm: bare hands, and the arts that go with any weapon.</summary>
public sealed class PalmAction(BattleUnit owner, FightingStyle style) : CloseAction(owner, style)
{
    /// <summary>Nothing in the hand holds it to one foe.</summary>
    public override void FindNext() => SwitchTarget();
}
