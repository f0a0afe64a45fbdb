using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>What a blow was said to do, and what it did. Nobody dodges, and nobody is lucky.</summary>
public class ForecastScenes
{
    /// <summary>Gives its own Attack away before it strikes.</summary>
    private const SkillId Muddled = SkillId.MouldAndCast;

    public static TheoryData<string, string> Cases => new()
    {
        { "unit.breath-stone", "item.duckford-sabre" },
        { "unit.breath-stone", "item.smoke-eggs" },
        { "unit.vey", "item.fence-maul" },
        { "unit.vey", "item.broken-tiles" },
        { "unit.vey", "item.fishhooks" },
    };

    [Fact]
    public void NoMovePromisesMoreThanItKeeps() =>
        Assert.Equal([Muddled], TestWorld.Catalogues.Skills.Rows.Where(row => row.Category == SkillCategory.Action && !Keeps(row)).Select(row => row.Id));

    [Theory]
    [MemberData(nameof(Cases))]
    public void ABlowTakesWhatWasForetold(string foe, string item)
    {
        var field = new TestField();
        var target = field.AddFoe(field.Realm.Units.Create(foe));
        target.Carried.Add(TestWorld.Catalogues.Items.Make("item.grandfathers-coat")!);
        var (hero, weapon) = (field.Hero, field.Weapon(item));
        hero.AddAccuracy(100000);
        hero.Unit.SetCoreStats(new(3000, 400, 300, 0, 200));
        field.Battle.Random.State = new RandomSource(Scene.FindDice(low: false)).State;

        var forecast = hero.Foresee(weapon, target);
        hero.StartAction(target, weapon);
        field.RunUntil(() => field.Battle.Blows.On(target).Any());
        var blow = field.Battle.Blows.On(target).First();

        Assert.InRange(forecast.Damage, blow.Damage * .9f, blow.Damage * 1.1f);
        Assert.Equal((hero, weapon.Name), (blow.By, blow.With));
    }

    [Fact]
    public void AMaulNamesEverybodyWhomItWillReach()
    {
        var scene = new Scene(TestField.Somebody(), round: 3);
        BattleUnit[] Reached(string weapon) => [.. scene.Fighter.Foresee((Weapon)TestWorld.Catalogues.Items.Make(weapon)!, scene.Near).Others];

        Assert.Equal([scene.Beside], Reached("item.fence-maul"));
        Assert.Empty(Reached("item.bean-lance"));
    }

    private static bool Keeps(SkillRow row)
    {
        var scene = new Scene(TestField.Knowing(TestField.Somebody(9000, 900, 300, 400, 200), row.Id, 9), round: 3);
        var kind = row.Style is FightingStyle.Hand or FightingStyle.Palm ? ItemKind.Sabre : (ItemKind)row.Style;
        var weapon = (Weapon)TestWorld.Catalogues.Items.Weapons.First(item => item.Kind == kind).Copy(9);
        scene.Fighter.Moves[0].AddCharge(scene.Fighter.Moves[0].ChargeNeeded);
        scene.Fighter.AddActionPoints(200);
        scene.Fighter.AddAccuracy(100000);

        var foretold = scene.Fighter.Foresee(weapon, scene.Near).Damage;
        scene.Begin(Scene.FindDice(low: false));
        scene.Strike(weapon);
        return foretold < 1.1f * scene.Battle.Blows.On(scene.Near).First().Damage;
    }
}
