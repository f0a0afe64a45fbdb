using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Rules of an ordinary place: whoever lives there comes as chance has it, and defeated enemies are paid for.</summary>
public abstract class BattleMode(BattleController battle) : BattleScript(battle)
{
    private readonly BeatenFoe pay = new(battle);

    public override bool IsVisit => true;

    public override bool OffersClaim => true;

    public override void OnDeploy() => Battle.Arrivals.LetInByChance();

    /// <summary>Pays for a defeated enemy.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        if (Battle.HeroUnit is not { } hero || unit.IsAllyOf(hero))
            return;

        var state = Battle.Data.State;
        if (unit.Side == Battle.CrowdSide && state.IsOrdinary && !unit.IsTreasureBearer)
            state.AddDefenders(-1);

        var isCredited = IsCredited(unit, hero);
        if (unit.IsTreasureBearer)
        {
            state.EncountersLeft--;
            state.EncountersHad++;
            if (isCredited)
                pay.OpenJar();
        }
        else if (isCredited)
        {
            PayFor(unit);
        }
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
        Realm.Events.OfferUnit(Battle.Data.PlaceId, unit.Unit);
        Realm.Events.CheckDefeatedFactions(Battle.Data.PlaceId, Battle.Field.BeatenFactions);
        pay.Judge(unit.Unit);
    }
}
