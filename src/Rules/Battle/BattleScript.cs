using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Rules of a special battle. It brings its own fighters, decides who enters when, and may speak,
/// hold or end the battle. By default nothing happens, and nobody enters but the hero.
/// </summary>
public abstract class BattleScript(BattleController battle)
{
    /// <summary>Beaten sides leave the battle; a script that counts on their order keeps them.</summary>
    public virtual bool RemovesBeatenSides => true;

    /// <summary>When nobody opposes the hero, his allies stay on the field instead of resting.</summary>
    public virtual bool KeepsAllies => false;

    /// <summary>The player may not leave now.</summary>
    public virtual bool BlocksLeave => false;

    /// <summary>The hero fights with what he has in hand; his pages stay shut until it is over.</summary>
    public virtual bool ShutsBelongings => false;

    /// <summary>What the player is told when he wants to leave; none for the usual question.</summary>
    public virtual string? LeaveWarning => null;

    /// <summary>What the player is told about this fight when he asks; none when there is nothing to know.</summary>
    public virtual string? Hint => null;

    /// <summary>What it costs to lose.</summary>
    public virtual DefeatCost Defeat => DefeatCost.Healing;

    /// <summary>The valley never hears of this fight: nobody is paid, nursed or carried home for it.</summary>
    public virtual bool IsApart => false;

    protected BattleController Battle => battle;

    protected Realm Realm => battle.Realm;

    /// <summary>What a unit fights with in place of its own things; none lets it keep them.</summary>
    public virtual List<Item>? GearFor(Unit unit) => null;

    /// <summary>Before the sides are built: teams that are added here take part.</summary>
    public virtual void OnSetUp(BattleData data)
    {
    }

    /// <summary>The sides stand. True when the script will resume the battle itself.</summary>
    public virtual bool OnStart(BattleData data) => false;

    /// <summary>Each round, after the hero was put on the field: who else enters.</summary>
    public virtual void OnDeploy()
    {
    }

    public virtual void OnUnitPlaced(BattleUnit unit)
    {
    }

    /// <summary>After a fall, when everything else is settled. Later falls call again.</summary>
    public virtual void OnUnitFallen(BattleUnit unit)
    {
    }

    /// <summary>From the second round on.</summary>
    public virtual void OnRoundStart()
    {
    }

    /// <summary>Once, whatever the way out: gives back what the script changed. The answer goes out with a victory.</summary>
    public virtual bool OnEnd() => false;

    /// <summary>A fight apart is over, and its field is empty.</summary>
    public virtual void OnFieldLeft()
    {
    }
}
