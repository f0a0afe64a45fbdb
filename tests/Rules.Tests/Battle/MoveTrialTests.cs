/*
 * Checks MoveTrial.Of, which works out what a move would do with a weapon the hero carries and
 * gives null when none of them suits it. One test tries the catalogue's moves on a single shared
 * field and compares the battle before and after. The other adds weapons to one bag step by step,
 * so its checks depend on the order in which they were added.
 */
using Mistvale.Battle;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

public sealed class MoveTrialTests
{
    [Fact]
    public void EveryMoveCanBeTriedAndNobodyNotices()
    {
        var field = new TestField();
        string[] weapons = ["item.hedge-bow", "item.duckford-sabre", "item.fence-maul", "item.bean-lance", "item.well-chain", "item.straw-fan", "item.smoke-eggs"];
        field.Hero.Carried.AddRange(weapons.Select(field.Weapon));
        field.Realm.Hero.Hp = 1000;
        // The units are copied and the bag is flattened to text, so that a change to the live
        // lists shows up as a difference below. The dice state is kept too, because a trial that
        // drew from the realm's dice would alter the blows that follow.
        var (dice, units, bag) = (field.Realm.Random.State, field.Battle.Units.ToArray(), string.Join(", ", field.Hero.Carried));
        foreach (var row in TestWorld.Catalogues.Skills.Rows.Where(row => row.Category == SkillCategory.Move))
        {
            var trial = MoveTrial.Of(field.Battle, new Skill(row))!;
            Assert.True(trial.Damage < 28 * trial.PlainDamage && trial.BlowsToFill > 0, row.TextId);
        }

        Assert.Equal(1000, field.Realm.Hero.Hp);
        Assert.Equal(dice, field.Realm.Random.State);
        Assert.Equal(units, field.Battle.Units);
        Assert.Equal(bag, string.Join(", ", field.Hero.Carried));
    }

    /// <summary>Whoever only has a bow learns nothing about blows that he can't strike.</summary>
    [Fact]
    public void AllStrikesOfAMoveCountWithTheFirstWeaponThatGoesWithIt()
    {
        var field = new TestField();
        field.Hero.Carried.Add(field.Weapon("item.hedge-bow"));
        var move = TestWorld.Catalogues.Skills.MakeSkill(SkillId.ShutTheGate);
        Assert.Null(MoveTrial.Of(field.Battle, move));

        // The bow still lies first in the bag, so the trial has to pass over it to reach the
        // sabre.
        field.Hero.Carried.Add(field.Weapon("item.duckford-sabre"));
        var trial = MoveTrial.Of(field.Battle, move)!;
        Assert.Equal(FightingStyle.Sabre, trial.Weapon.Style);
        Assert.True(trial.Damage > 2 * trial.PlainDamage);

        // Of several he takes the one that he draws anyway.
        field.Hero.Carried.Add(field.Weapon("item.fence-maul"));
        // The maul was added after the sabre, so going by the bag alone would give the sabre
        // again. Naming the maul as the weapon in hand puts it first.
        field.Realm.Progress.Means.WeaponInHand = "item.fence-maul";
        Assert.Equal(FightingStyle.Maul, MoveTrial.Of(field.Battle, move)!.Weapon.Style);
    }
}
