using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Decides a unit's turn for the computer, and for a hero who is left to himself.</summary>
public sealed class BattleUnitAi(BattleUnit unit)
{
    private const int ChanceOfTheNextWeapon = 55;
    private const float MostLeftToDrink = 0.5f;

    /// <summary>Silver that a hero who is left to himself throws away. What costs more is kept for whoever leads him.</summary>
    private const int MostToThrow = 100;

    /// <summary>For the hero: his turns are decided here.</summary>
    public bool AutoPlay { get; set; } = !unit.IsHero;

    private BattleController Battle => unit.Battle;

    /// <summary>One action. When points are left, the battle asks again.</summary>
    public void TakeTurn()
    {
        if (unit.IsBusy)
            return;

        if (unit.Claim.IsOn || unit.Unit.Reach == 0 || !unit.CanAct)
        {
            unit.EndTurn();
            return;
        }

        if (!HasOpponent())
            WalkAbout();
        else if (!DrinkInTime() && !HelpAlly() && !Attack())
            MoveCloser();
    }

    private bool HasOpponent() => Battle.Units.Exists(other => !other.IsAllyOf(unit) && !other.IsDown);

    /// <summary>
    /// A sip costs a blow. A hero who is left to himself takes one when the next round would fell him and the sip keeps
    /// him standing, whatever his rank, and the plainest that does.
    /// </summary>
    private bool DrinkInTime()
    {
        if (!unit.IsHero || unit.HpRatio >= MostLeftToDrink || !Battle.RemediesAllowed)
            return false;

        var broths = unit.Carried.OfType<Remedy>().Where(remedy => remedy.HealPercent > 0 && unit.GainsBy(remedy)).ToArray();
        if (broths.Length == 0)
            return false;

        var threat = Battle.Units.Where(other => !other.IsAllyOf(unit) && !other.IsDown && !other.Unit.IsObject).Sum(foe => foe.ForeseePlain(unit));
        return unit.Hp <= threat
            && broths.Where(broth => unit.Hp + unit.Foresee(broth) > threat).MinBy(broth => broth.Price) is { } enough
            && unit.UseRemedy(enough, unit);
    }

    /// <summary>People of some standing carry remedies for their own; who is better off goes without.</summary>
    private bool HelpAlly()
    {
        if (!Battle.RemediesAllowed || unit.Unit.Rank < 0 || !unit.Carried.Exists(item => item is Remedy))
            return false;

        foreach (var ally in Battle.Units)
        {
            if (ally.IsDown || !ally.IsAllyOf(unit) || ally.Unit.Rank < Math.Max(1, unit.Unit.Rank - 1) || ally.DistanceTo(unit) > unit.Unit.Reach)
                continue;

            if (FindRemedy(ally) is { } remedy)
                return unit.UseRemedy(remedy, ally);
        }

        return false;
    }

    private Remedy? FindRemedy(BattleUnit ally)
    {
        var remedies = unit.Carried.OfType<Remedy>();
        if (ally.HpRatio < Battle.Random.NextFloat() / 2)
            return remedies.FirstOrDefault(remedy => remedy.HealPercent > 0 && ally.GainsBy(remedy));

        if (ally.Status.NeededWard is not { } ward || ally.HpRatio >= Battle.Random.NextFloat() / 2)
            return null;

        return remedies.FirstOrDefault(remedy => ward switch
        {
            StatusKind.PoisonWard => remedy.PoisonWardTurns > 0,
            StatusKind.WeaknessWard => remedy.WeaknessWardTurns > 0,
            _ => remedy.HobbleWardTurns > 0,
        });
    }

    private bool Attack()
    {
        var anywhere = unit.HasEndlessReach ? Battle.Targets.PickTarget(unit) : null;
        if (unit.Unit.Kind == UnitKind.Beast)
            return Strike(anywhere ?? Nearest(), unit.BareHand);

        var beside = anywhere ?? Battle.Random.Pick(Beside());
        foreach (var move in unit.Moves)
        {
            if (move.IsReady && WeaponOf(weapon => Style(weapon) == move.Skill.Style) is { } weapon
                && Strike(Style(weapon).IsRangedKind() ? anywhere ?? Battle.Targets.PickTarget(unit) : beside, weapon))
            {
                return true;
            }
        }

        var close = WeaponOf(weapon => Style(weapon).IsCloseKind());
        var ranged = WeaponOf(weapon => Style(weapon).IsRangedKind());
        return ((close is not null || ranged is null) && Strike(beside, close ?? unit.BareHand))
            || (ranged is not null && Strike(Battle.Targets.PickTarget(unit), ranged));
    }

    private bool Strike(BattleUnit? target, Weapon weapon) => target is not null && unit.StartAction(target, weapon);

    private BattleUnit[] Beside() => [.. unit.UnitsInNeighbourAreas.Where(other => !other.IsAllyOf(unit) && !other.IsDown)];

    private BattleUnit? Nearest() => Beside().MinBy(unit.DistanceTo);

    /// <summary>Any weapon that fits, the first ones a little more often.</summary>
    private Weapon? WeaponOf(Func<Weapon, bool> fits)
    {
        Weapon? found = null;
        foreach (var item in unit.Carried)
        {
            if (item is not Weapon weapon || !fits(weapon) || (unit.IsHero && item is ThrownWeapon { Price: > MostToThrow }))
                continue;

            found = weapon;
            if (Battle.Random.Percent() > ChanceOfTheNextWeapon)
                break;
        }

        return found;
    }

    /// <summary>A leap on the shortest way to an opponent, as far as there is room.</summary>
    private void MoveCloser()
    {
        var goal = Battle.Targets.PickTarget(unit)?.Area;
        var next = goal is null ? null : unit.ReachableAreas.MinBy(goal.StepsTo);
        if (next is null || goal!.StepsTo(next) >= goal.StepsTo(unit.Area!) || !unit.Jump(next))
            Rest();
    }

    private void WalkAbout()
    {
        if (!unit.IsHero)
        {
            Rest();
            return;
        }

        if (unit.Area is { HiddenItems.Count: > 0 } && unit.Search())
            return;

        if (Battle.Random.Next(10) < 6 || Battle.Random.Pick(unit.ReachableAreas) is not { } next || !unit.Jump(next))
            Rest();
    }

    private void Rest()
    {
        if (!unit.IsHero || unit.ActionPoints <= BattleUnit.ActionCost || !unit.Search())
            unit.SkipTurn();
    }

    private static FightingStyle Style(Weapon weapon) => weapon.Style;
}
