/*
 * Lets the hero fight for 6000 steps once for each skill row outside the Learning category, to
 * show that no skill brings a battle to a halt. Fighter makes a unit with the skill at level 15
 * and a weapon; the test adds two of them as foes and two as friends, fills their charges and sets
 * the hero to play by himself. Afterwards it reads the round reached, the blows struck and the
 * events told.
 */
using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Three against two, all with the same skill at its highest level, left to themselves for two minutes.</summary>
public class EverySkillTests
{
    [Fact]
    public void AFightGoesOnWhateverTheyKnow() =>
        Assert.All(TestWorld.Catalogues.Skills.Rows.Where(row => row.Category != SkillCategory.Learning), row =>
        {
            var field = new TestField();
            for (var i = 0; i < 2; i++)
            {
                field.AddFoe(Fighter(row));
                field.AddFriend(Fighter(row));
            }

            foreach (var move in field.Battle.Units.SelectMany(unit => unit.Moves))
                move.AddCharge(move.ChargeNeeded);

            field.Hero.HpLocked = true;
            field.Hero.Ai.AutoPlay = true;
            field.Hero.SkipTurn();
            for (var step = 0; step < 6000; step++)
                field.Battle.Step();

            // A battle stuck waiting for somebody would stop counting rounds and stay below 15.
            Assert.InRange(field.Battle.Round, 15, 999);

            // They all carry a weapon, so whatever else strikes says its name.
            Assert.DoesNotContain(field.Battle.Units.SelectMany(field.Battle.Blows.On), blow => blow is { By.IsHero: false } && blow.With == blow.By.BareHand.Name);
            if (row.Category == SkillCategory.Move)
                Assert.Contains(field.Events, happened => happened is BattleEvent.SkillNamed named && named.Skill.Id == row.Id);
        });

    private static Unit Fighter(SkillRow row)
    {
        var unit = TestField.Somebody(9000, 500, 300, 300, 300);
        unit.Equipped[(int)row.Category].Add(new Skill(row, 15));

        var weapons = TestWorld.Catalogues.Items.Weapons;
        // The cast takes the style's number for an item kind; where no weapon is of that kind, the
        // first sabre has to do.
        var weapon = weapons.FirstOrDefault(item => item.Kind == (ItemKind)row.Style) ?? weapons.First(item => item.Kind == ItemKind.Sabre);
        unit.Inventory.Bag.Add(weapon.Copy(9));
        return unit;
    }
}
