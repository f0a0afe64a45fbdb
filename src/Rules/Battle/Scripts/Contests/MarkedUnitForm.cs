/*
 * Plays a contest in which all teams share one side and fight with borrowed weapons. Enter pours
 * the teams into the first one, Deploy fills the field from the reserve, and OnUnitPlaced arms
 * each unit and tags it as focus or chaser. isMarkFree links OnUnitFallen to OnRoundStart: a fall
 * frees the mark, and the next round start has a focus chosen. The contest is decided when one
 * unit is on the field and the reserve is empty.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// One carries the mark, and everybody wants it. All leave their bags at the edge of the wood and fight with what the
/// magpies have hidden there; whoever beats somebody takes a thing of his.
/// </summary>
internal sealed class MarkedUnitForm : ContestForm
{
    private const int WeaponGrade = 2;
    private const int ChanceOfRemedies = 6;

    private readonly Item[] weapons;
    private readonly Item[] thrown;
    private readonly Item[] remedies;
    private bool isMarkFree = true;

    public MarkedUnitForm(BattleController battle)
        : base(battle)
    {
        var items = battle.Realm.Catalogues.Items;
        weapons = [.. items.Weapons.Where(item => item is Weapon and not ThrownWeapon && item.Grade is WeaponGrade or WeaponGrade + 1)];
        thrown = [.. items.Weapons.Where(item => item is ThrownWeapon)];
        remedies = [.. items.BattleItems.Where(item => item is Remedy { Grade: WeaponGrade })];
    }

    public override GoalKind Goal => GoalKind.MarkedUnit;

    public override string Rules => ContestTexts.MarkedUnitRules;

    public override string Victory => ContestTexts.MarkedUnitWon;

    public override bool IsDecided => Battle.Units.Count == 1 && Battle.HeroSide.Reserve.Count == 0;

    private RandomSource Random => Battle.Random;

    public override void Enter(BattleData data, List<List<Unit>> teams) => teams.ForEach(data.Teams[0].AddRange);

    public override bool KeepsGearOutside => true;

    public override List<Item> GearFor(Unit unit) => [];

    public override void Deploy()
    {
        // The limit is not respected here, so the count in the loop is what caps the field; a null
        // from DeployNext ends it early.
        while (Battle.Units.Count < ContestBench.MostOnTheField(BattleKind.MarkedUnit) && Battle.HeroSide.DeployNext(animate: true, respectLimit: false) is not null)
        {
        }

        OnRoundStart();
    }

    public override void OnRoundStart()
    {
        if (!isMarkFree)
            return;

        isMarkFree = false;
        Battle.HeroSide.ChooseFocus();
    }

    public override void OnUnitPlaced(BattleUnit unit)
    {
        // The first unit placed finds no focus on the field and becomes it; while one stands
        // there, those who follow are chasers.
        unit.SideTag = Battle.Units.Exists(other => other.SideTag == BattleSide.FocusTag) ? BattleSide.ChaseTag : BattleSide.FocusTag;
        unit.Carried.Add(Random.Pick(weapons)!.Copy(1));
        // A roll of 6 or more gives a stack of thrown weapons, a lower one a few remedies. The
        // weapon went in first, which is the place Give looks at when it makes room.
        unit.Carried.Add(Random.Next(10) >= ChanceOfRemedies
            ? Random.Pick(thrown)!.Copy(Random.Next(20, 60))
            : Random.Pick(remedies)!.Copy(Random.Next(2, 6)));
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        // Set before the early return, so a focus is chosen anew even when nobody gets spoils. The
        // fall of a chaser frees the mark as well.
        isMarkFree = true;
        if (unit.LastAttacker is not { IsDown: false } victor || Random.Pick(unit.Carried) is not { } spoils)
            return;

        Give(victor.Carried, spoils);
        if (victor.IsHero)
            Battle.Log(string.Format(ContestTexts.Taken, spoils.Name));
    }

    /// <summary>A full bag loses its first thing, unless that is the weapon in hand.</summary>
    private static void Give(List<Item> bag, Item spoils)
    {
        // One piece is won, however large the stack: a bag that holds the thing already counts one
        // more and needs no room.
        if (bag.Find(item => item.Id == spoils.Id) is { } same)
        {
            same.Count++;
            return;
        }

        if (bag.Count >= GameConstants.BagLimit)
            bag.RemoveAt(bag[0] is Weapon ? 1 : 0);

        bag.Add(spoils.Copy(1));
    }
}
