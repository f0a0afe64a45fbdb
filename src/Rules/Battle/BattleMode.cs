using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Rules of an ordinary battle: pays for defeated enemies, and may act before the battle does.</summary>
public abstract class BattleMode(BattleController battle)
{
    protected BattleController Battle => battle;

    /// <summary>Who leaves a foreign place may claim it instead.</summary>
    public virtual bool OffersChannelling => true;

    /// <summary>Before the sides are built: teams that are added here take part.</summary>
    public virtual void OnBattleCreated(BattleData data)
    {
    }

    /// <summary>Each message, before the battle handles it.</summary>
    public virtual void OnMessage(Message message)
    {
    }

    /// <summary>The sides stand. True when the mode will resume the battle itself.</summary>
    public virtual bool OnOpening(BattleData data) => false;

    /// <summary>The battle is about to go on; the mode may halt it again.</summary>
    public virtual void OnResume()
    {
    }

    /// <summary>Each deployment. True when nobody else shall enter by chance.</summary>
    public virtual bool OnDeployWave(bool afterRevival) => false;

    /// <summary>Pays for a defeated enemy.</summary>
    public virtual void OnUnitFallen(BattleUnit unit) => throw new NotImplementedException();

    /// <summary>A defeat that the player is paid for.</summary>
    protected virtual void OnEnemyDefeated(BattleUnit unit)
    {
    }

    /// <summary>The player asks to leave. True when the mode refuses, or asks for itself.</summary>
    public virtual bool OnLeaveRequest() => false;

    /// <summary>The battle is about to end. True when it goes on instead.</summary>
    public virtual bool OnBattleEnd(bool heroDown, int healingCost) => false;
}
