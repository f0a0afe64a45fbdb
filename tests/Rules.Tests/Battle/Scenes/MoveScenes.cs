/*
 * Plays single blows in a staged Scene and hands the resulting lines to KeptLines.Compare, one
 * list for weapons and one for moves. Both tests are queries that build a line per case, and Play
 * does the work behind each line: it equips a fighter, opens a Scene, lets him strike once and
 * returns what Tell reports. Weapon, move, charge, round and dice are the inputs, so a change in
 * the battle rules shows as a changed line.
 */
using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Each weapon and each move once, by the same hand against the same foes.</summary>
public class MoveScenes
{
    private static readonly ItemCatalogue Items = TestWorld.Catalogues.Items;

    [Fact]
    public void EveryWeaponLeavesItsOwnMark() => KeptLines.Compare("weapons.txt",
        from weapon in Items.Weapons.OfType<Weapon>().Where(weapon => weapon.Grade == 3 || weapon is ThrownWeapon).Prepend(new BareHand())
        from lucky in (bool[])[true, false]
        select $"{weapon.Name}{(lucky ? ", with luck" : "")}: {Play(weapon, TestWorld.Catalogues.Skills.MakeSkill(SkillId.ShutTheGate), charge: 0.5f, round: 3, Scene.FindDice(low: lucky))}");

    [Fact]
    public void EveryMoveKeepsItsPromise() => KeptLines.Compare("moves.txt",
        from round in (int[])[3, 4]
        from row in TestWorld.Catalogues.Skills.Rows
        where row.Category == SkillCategory.Move
        select $"{row.Name}, round {round}: {Play(WeaponFor(row, round), new Skill(row, 9), charge: 1, round, ((int)row.Id * 17) + round)}");

    private static string Play(Weapon weapon, Skill move, float charge, int round, int dice)
    {
        var fighter = TestField.Somebody(9000, 900, 300, 400, 200);
        fighter.Equipped[0].Add(move);
        var scene = new Scene(fighter, round);
        // One weapon of grade 2 for each kind, as a single copy.
        scene.Fighter.Carried.AddRange(Items.Weapons.Where(item => item.Grade == 2).DistinctBy(item => item.Kind).Select(item => item.Copy(1)));
        scene.Fighter.Status.InflictExposure(3);
        scene.Fighter.AddActionPoints(200);
        // The charge is a share of what the move needs, so 0.5 fills it halfway and 1 completely.
        scene.Fighter.Moves[0].AddCharge(scene.Fighter.Moves[0].ChargeNeeded * charge);

        // Begin takes the values that Tell later subtracts, so all preparation has to be done
        // before it.
        scene.Begin(dice);
        scene.Strike(weapon);
        return scene.Tell();
    }

    /// <summary>Arts of the palm go with everything: with a sabre in odd rounds, and in even ones with nothing.</summary>
    private static Weapon WeaponFor(SkillRow row, int round) => row.Style switch
    {
        FightingStyle.Hand when round % 2 == 0 => new BareHand(),
        FightingStyle.Hand or FightingStyle.Palm => FirstOf(ItemKind.Sabre),
        _ => FirstOf((ItemKind)row.Style),
    };

    private static Weapon FirstOf(ItemKind kind) => (Weapon)Items.Weapons.First(item => item.Kind == kind).Copy(9);
}
