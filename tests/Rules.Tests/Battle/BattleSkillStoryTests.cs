/*
 * Puts a few tempers and habits through situations that one call to a skill cannot show: stolen
 * stocks, evasion, two units that overflow at each other, and a throw across the field. The first
 * three tests build a SkillField and call the skill or its bearer directly, with the dice fixed
 * where they matter. The two about throwing share Thrower, which places the units, and Begin,
 * which has to come after any change to the areas because it runs the battle into the bearer's
 * turn.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Tempers and habits that need more of a battle than one moment.</summary>
public class BattleSkillStoryTests
{
    [Theory]
    [InlineData(SkillId.LightFingers, 1000, true)]
    [InlineData(SkillId.LightFingers, 5, true)]
    [InlineData(SkillId.LightFingers, 0, false)]
    [InlineData(SkillId.DeepPockets, 1000, true)]
    public void AWoundedHeroLosesWhatIsThere(SkillId id, int held, bool loses)
    {
        var field = new SkillField(id, level: 15).Roll(lucky: true);
        var stocks = field.Field.Realm.Progress.Stocks;
        Stock[] loot = id == SkillId.LightFingers ? [Stock.Grain] : [Stock.Silver, Stock.Iron];
        // Add takes a difference, so what is already there is subtracted: with 30 in stock and 5
        // wanted, it adds -25.
        foreach (var stock in loot)
            stocks.Add(stock, held - stocks[stock]);

        field.Skill.AfterDamageDealt(field.Blow() with { Target = field.Friend }, 100);

        Assert.Equal(loses, loot.Any(stock => stocks[stock] < held));
        // Of 1000 at least 400 must be left; of 5 the lower bound is 0, so a stock may run out but
        // not go below nothing.
        Assert.All(loot, stock => Assert.InRange(stocks[stock], Math.Max(0, held - 600), held));
    }

    /// <summary>A roll of 70 hits a plain unit at 83 percent; those who evade are out of reach by then.</summary>
    [Theory]
    [InlineData(SkillId.AlreadyBehindYou)]
    [InlineData(SkillId.HardToPinDown)]
    [InlineData(SkillId.JumpyWhenHurt)]
    [InlineData(SkillId.StepsAsideForWasps)]
    public void EvadesWhatWouldHitOthers(SkillId id)
    {
        var field = new SkillField(id);
        // Candidates are tried on a second source, so that the state handed to the battle is the
        // one from which the next Percent() gives 70.
        var state = Enumerable.Range(0, 9999).Select(seed => new RandomSource(seed)).First(random => new RandomSource(0) { State = random.State }.Percent() == 70).State;

        field.Battle.Random.State = state;
        Assert.True(field.Bearer.RollHit(field.BlowTaken()));

        // RollHit has drawn from the source by now; putting the state back lets the dodge meet the
        // same 70.
        field.Battle.Random.State = state;
        Assert.True(((EvasionSkill)field.Skill).TriesToDodge(field.BlowTaken()));
    }

    [Fact]
    public void TwoWhoOverflowAtEachOtherComeToAnEnd()
    {
        var field = new SkillField(SkillId.LetsTheBathRunOver, level: 15);
        var twin = TestField.Somebody(hp: 9000, attack: 900);
        twin.Habit = TestWorld.Catalogues.Skills.MakeSkill(SkillId.LetsTheBathRunOver, 15);
        var foe = field.Field.AddFoe(twin);

        field.Bearer.TakeHit(null, 1500, HitMode.Pierced, HitSource.Splash);

        // Its own wound and the one that came back, each no larger than its defence.
        Assert.Equal(2000 - (2 * field.Bearer.Defence), field.Bearer.Hp);
        // One point lost proves that the overflow reached the twin, one point left that the
        // exchange stopped before it fell.
        Assert.InRange(foe.Hp, 1, 8999);
    }

    [Fact]
    public void ThrowsThoseNearbyAcrossTheFieldAndRests()
    {
        var (field, bearer, foe) = Thrower();

        Begin(field, bearer);
        Assert.NotEqual(bearer.Area, foe.Area);
        Assert.True(foe.IsReturning && bearer.IsBusy);
        Assert.False(bearer.StartAction(foe, bearer.BareHand));

        field.RunUntil(() => !bearer.IsBusy);
        Assert.True(foe.Hp < foe.MaxHp && !foe.IsReturning);
        Assert.Equal(foe.HomePosition, foe.Position);
        // Reaching the hero's next command shows that the throw leaves nothing behind that blocks
        // the battle.
        field.RunUntil(() => field.Battle.AwaitsCommand);
    }

    [Fact]
    public void ThrowsNobodyWhereThereIsNoRoom()
    {
        var (field, bearer, foe) = Thrower();
        // With the foe entered in the free spots too, no area has room for somebody who is thrown.
        foreach (var spot in field.Battle.Areas.SelectMany(area => area.Spots).Where(spot => spot.IsFree))
            spot.Unit = foe;

        Begin(field, bearer);

        Assert.Equal((false, true), (foe.IsReturning, bearer.MayEndTurn));
    }

    private static (TestField Field, BattleUnit Bearer, BattleUnit Foe) Thrower()
    {
        var field = new TestField();
        var unit = TestField.Somebody(hp: 4000, defence: 600);
        unit.Temper = TestWorld.Catalogues.Skills.MakeSkill(SkillId.NeedsALittleRoom, 5);
        var bearer = field.AddFriend(unit);
        var foe = field.AddFoe();
        bearer.Area!.Neighbours.First(area => !area.IsFull).Place(foe);
        return (field, bearer, foe);
    }

    /// <summary>The bearer's turn in the first round comes right after the hero's.</summary>
    private static void Begin(TestField field, BattleUnit bearer)
    {
        field.Hero.SkipTurn();
        // The second condition ends the wait even if the bearer's turn is already over when it is
        // checked.
        field.RunUntil(() => field.Battle.ActingUnit == bearer || bearer.ActedThisRound);
    }
}
