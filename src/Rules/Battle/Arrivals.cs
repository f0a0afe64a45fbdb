using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>Who may come in now: at the start of each round the hero, if he isn't there, and then whom the script lets in.</summary>
public sealed class Arrivals(BattleController battle)
{
    private const int Passes = 3;
    private const int ChanceOfTheCrowd = 39;

    private bool hasHeroEntered;
    private int onTheirWay;

    /// <summary>Nobody acts before they stand.</summary>
    internal bool IsAnybodyComing => onTheirWay > 0;

    /// <summary>The hero was here, and found no way back in.</summary>
    internal bool IsHeroGone => hasHeroEntered && battle.HeroUnit is null;

    /// <summary>Whoever lives here, and whoever else is about.</summary>
    public void LetInByChance()
    {
        var (sides, units) = (battle.Sides, battle.Units);
        for (var pass = 0; pass < Passes; pass++)
        {
            if (units.Count < GameConstants.FieldLimit
                && battle.HeroUnit!.Unit.Faction != battle.Data.PlaceId
                && (sides.Count < 3 || battle.Random.Percent() < ChanceOfTheCrowd))
            {
                battle.CrowdSide.DeployNext(animate: battle.Round > 1);
            }

            var other = battle.Random.Next(1, sides.Count);
            if (units.Count < GameConstants.FieldLimit && (other != 1 || units.Count > 1))
                sides[other].DeployNext(animate: battle.Round > 1 || sides[other] == battle.HeroUnit!.Side);
        }
    }

    internal void LetIn()
    {
        if (battle.HeroUnit is null && !LetHeroIn())
            battle.EndBattle(WayOut.Lost);
        else
            battle.Script!.OnDeploy();
    }

    /// <summary>Puts a fallen hero back on his feet, in front of those who wait.</summary>
    internal void BringHeroBack()
    {
        battle.Field.HeroUnit = null;
        if (!battle.Sides.Contains(battle.HeroSide))
            battle.Sides.Insert(1, battle.HeroSide);

        battle.HeroSide.AddToReserve(battle.Realm.Hero, 0);
        LetHeroIn();
    }

    /// <summary>Somebody comes onto the field, wherever he comes from.</summary>
    internal void Enter(BattleUnit unit, bool animate)
    {
        battle.Units.Add(unit);
        if (animate)
        {
            onTheirWay++;
            battle.Clock.After(BattleClock.EntrySeconds, () => onTheirWay--);
        }

        battle.Tell(new BattleEvent.UnitEntered(unit, animate));
        battle.Script?.OnUnitPlaced(unit);
        if (!unit.IsHero)
            battle.CheckFieldClear();
    }

    private bool LetHeroIn()
    {
        if (battle.HeroSide.DeployNext(animate: true) is not { IsHero: true } hero)
            return false;

        battle.Field.HeroUnit = hero;
        hero.Ai.AutoPlay = false;
        hasHeroEntered = true;
        battle.Tell(new BattleEvent.SidesChanged());
        return true;
    }
}
