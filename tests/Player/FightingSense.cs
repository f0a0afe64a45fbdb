using Mistvale.Battle;
using Mistvale.Items;

namespace Mistvale.Player;

/// <summary>
/// How a sensible player fights with his hero: drink before it is too late, fell whoever can be felled, else strike
/// where it counts most, and close in when nobody is near.
/// </summary>
public sealed class FightingSense(BattleController battle)
{
    private const float TimeForAFlask = 0.45f;

    /// <summary>Gives the hero one command. Whoever has points left is asked again.</summary>
    public void Command()
    {
        var hero = battle.HeroUnit!;
        if (!Drink(hero) && !Strike(hero) && !CloseIn(hero))
            hero.SkipTurn();
    }

    private static bool Drink(BattleUnit hero) =>
        hero.HpRatio < TimeForAFlask
        && hero.Carried.OfType<Remedy>().MaxBy(remedy => remedy.HealPercent) is { HealPercent: > 0 } flask
        && hero.UseOn(flask, hero);

    private bool Strike(BattleUnit hero)
    {
        var blows =
            from foe in battle.Units
            from weapon in hero.Carried.OfType<Weapon>()
            where hero.CanUseOn(weapon, foe)
            select (weapon, foe, Worth: WorthOf(hero.Foresee(weapon, foe), foe));
        return blows.OrderByDescending(blow => blow.Worth).FirstOrDefault() is (not null, not null, _) best && hero.UseOn(best.weapon, best.foe);
    }

    /// <summary>The share of the foe that the blow takes; what is left of him still strikes back.</summary>
    private static float WorthOf(BlowForecast blow, BattleUnit foe) => Math.Min(1, (float)blow.Damage * blow.Strikes / foe.Hp) * blow.Chance;

    private bool CloseIn(BattleUnit hero)
    {
        var foes = battle.Units.Where(unit => !unit.IsDown && !unit.IsAllyOf(hero)).Select(foe => foe.Area!).ToList();
        if (foes.Count == 0)
            return false;

        int Way(BattleArea from) => foes.Min(area => area.StepsTo(from));
        return hero.ReachableAreas.MinBy(Way) is { } next && Way(next) < Way(hero.Area!) && hero.Jump(next);
    }
}
