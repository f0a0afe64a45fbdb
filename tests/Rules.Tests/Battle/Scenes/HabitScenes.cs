/*
 * Plays a fight of two rounds in which only the temper or habit of the near foe changes. One test
 * compares the tellings with the kept lines in habits.txt, the other makes sure that a row really
 * makes a difference. Both rest on Play, which tells the same for the same row and dice.
 */
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Two rounds in which everybody strikes. The foe in the middle has another temper or habit each time.</summary>
public class HabitScenes
{
    /// <summary>One has no rule, and nobody is offered it. The other acts as its bearer falls, and here nobody does.</summary>
    private static readonly SkillId[] Idle = [SkillId.NeverLeavesQuietly, SkillId.CountsTheStairs];

    private static IEnumerable<SkillRow> Rows =>
        TestWorld.Catalogues.Skills.Rows.Where(row => row.Category is SkillCategory.Temper or SkillCategory.Habit);

    /// <summary>
    /// The number of the skill serves as the dice, so a row keeps its own throw however the
    /// catalogue is sorted.
    /// </summary>
    [Fact]
    public void EveryTemperAndHabitTurnsTheFightItsOwnWay() =>
        KeptLines.Compare("habits.txt", Rows.Select(row => $"{row.Name}: {Play(row, (int)row.Id)}"));

    /// <summary>
    /// A row counts as idle only if its telling equals the plain one under all four dice. One
    /// difference is enough to show an effect.
    /// </summary>
    [Fact]
    public void NobodyFightsAsIfHeHadNone()
    {
        int[] dice = [1, 2, 3, 4];
        string[] plain = [.. dice.Select(dice => Play(null, dice))];
        Assert.Equal(Idle, Rows.Where(row => dice.Select(dice => Play(row, dice)).SequenceEqual(plain)).Select(row => row.Id));
    }

    private static string Play(SkillRow? row, int dice)
    {
        var fighter = TestField.Knowing(TestField.Somebody(20000, 600, 150, 400, 200), SkillId.HeavyPot);
        var bearer = TestField.Knowing(TestField.Somebody(14000, 500, 200, 150, 260), SkillId.HeavyPot);
        if (row is not null)
            bearer.Equipped[(int)row.Category].Add(new Skill(row, 9));

        var scene = new Scene(fighter, round: 3, bearer);
        scene.Fighter.Moves[0].AddCharge(500);
        scene.Hero.Status.InflictWeakness(4);
        scene.Begin(dice);
        // The first arm that fits wins. The near foe strikes the hero with a sabre in odd rounds
        // and shoots at the fighter in even ones, so habits for near and far both get their
        // chance. Whoever is not named goes for the fighter with bare hands.
        scene.PlayRounds(2, unit => unit switch
        {
            _ when unit == scene.Fighter => (scene.Near, Weapon("item.bean-lance")),
            _ when unit == scene.Friend => (scene.Near, Weapon("item.hedge-bow")),
            _ when unit == scene.Near && scene.Battle.Round % 2 == 1 => (scene.Hero, Weapon("item.duckford-sabre")),
            _ when unit == scene.Near => (scene.Fighter, Weapon("item.hedge-bow")),
            _ when unit == scene.Hero => (scene.Near, unit.BareHand),
            _ => (scene.Fighter, unit.BareHand),
        });
        return scene.Tell();
    }

    private static Weapon Weapon(string id) => (Weapon)TestWorld.Catalogues.Items.Make(id)!;
}
