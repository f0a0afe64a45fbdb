using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Rules of an ordinary battle: pays for defeated enemies, and may act before the battle does.</summary>
public abstract class BattleMode(BattleController battle)
{
    private readonly DefeatPay pay = new(battle);

    /// <summary>Who leaves a foreign place may claim it instead.</summary>
    public virtual bool OffersChannelling => true;

    /// <summary>Beaten sides leave the battle; a mode that counts on their order keeps them.</summary>
    public virtual bool RemovesBeatenSides => true;

    /// <summary>What it costs to lose.</summary>
    public virtual DefeatCost Defeat => DefeatCost.Healing;

    protected BattleController Battle => battle;

    protected Realm Realm => battle.Realm;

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
    public virtual void OnUnitFallen(BattleUnit unit)
    {
        if (Battle.HeroUnit is not { } hero || unit.IsAllyOf(hero))
            return;

        var state = Battle.Data.State;
        if (unit.Side == Battle.CrowdSide && state.IsOrdinary && !unit.IsTreasureBearer)
            state.AddDefenders(-1);

        var isCredited = IsCredited(unit, hero);
        if (unit.IsTreasureBearer)
        {
            state.ChestsLeft--;
            state.ChestsTaken++;
            if (isCredited)
                pay.OpenJar();
        }
        else if (isCredited)
        {
            PayFor(unit);
        }
    }

    /// <summary>The player asks to leave. True when the mode refuses, or asks for itself.</summary>
    public virtual bool OnLeaveRequest() => false;

    /// <summary>The battle is about to end. True when it goes on instead.</summary>
    public virtual bool OnBattleEnd(bool heroDown, int healingCost) => false;

    /// <summary>The hero has been carried home, and hears what became of it all.</summary>
    public virtual void AfterDefeat()
    {
    }

    /// <summary>The hero's side struck the last blow, or the fallen one had nobody else to blame.</summary>
    protected virtual bool IsCredited(BattleUnit fallen, BattleUnit hero) =>
        fallen.LastAttacker?.IsAllyOf(hero) ?? (!hero.IsDown && fallen.LastAttackerSide == hero.Side);

    /// <summary>A defeat that the player is paid for.</summary>
    protected virtual void OnEnemyDefeated(BattleUnit unit)
    {
    }

    protected virtual int ExperienceFor(BattleUnit unit) => pay.ExperienceFor(unit.Unit);

    private void PayFor(BattleUnit unit)
    {
        OnEnemyDefeated(unit);
        pay.Pay(unit, ExperienceFor(unit));
        Realm.Events.OfferUnit(Battle.Data.BattleName, unit.Unit);
        Realm.Events.CheckDefeatedFactions(Battle.Data.BattleName, Battle.BeatenFactions);
        pay.Judge(unit.Unit);
    }
}
