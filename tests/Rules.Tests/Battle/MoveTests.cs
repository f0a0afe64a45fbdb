/*
 * Plays single moves on a small test field and checks how often they strike, whom they reach and
 * what they leave behind. Most tests give a unit one move, charge it fully, start an action with a
 * weapon and step the unit until the action is over. The results are then read from the field's
 * recorded events or from the units themselves. Where dice could hide a mistake, the same scene is
 * repeated over a range of seeds.
 */
using Mistvale.Battle;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Moves that lend, blows that go on to the next, things that are used up.</summary>
public sealed class MoveTests
{
    [Theory]
    [InlineData(SkillId.BorrowedEveryonesCoat, "item.bean-lance")]
    [InlineData(SkillId.PollenOnTheSleeve, "item.straw-fan")]
    public void WhatWasBorrowedComesBackWhenTheMoveIsBrokenOff(SkillId move, string weapon)
    {
        var field = new TestField();
        var thief = field.AddFoe(TestField.Knowing(TestField.Somebody(hp: 1000000, attack: 500, defence: 500), move, level: 5));
        // Filled to exactly what the move needs, so that it is ready when the action starts.
        thief.Moves[0].AddCharge(thief.Moves[0].ChargeNeeded);
        field.Hero.HpLocked = true;
        var coat = field.Hero.Defence;

        Assert.True(thief.StartAction(field.Hero, field.Weapon(weapon)));
        // Stops at the first change to the hero's defence, while the move is still under way. If
        // nothing is ever borrowed, the loop gives up after 200 steps.
        for (var step = 0; step < 200 && field.Hero.Defence == coat; step++)
            thief.Step();

        // Proves that something was really taken. Without this, the comparison at the end would
        // also hold for a move that did nothing.
        Assert.True(field.Hero.Defence < coat);
        thief.EndTurn();
        // Both sides must be settled: the hero has his defence again, and the thief is back at the
        // attack of 500 he was made with.
        Assert.Equal((coat, 500), (field.Hero.Defence, thief.Attack));
    }

    [Fact]
    public void AChainStrikesNobodyMoreOftenThanItMay()
    {
        var field = new TestField();
        BattleUnit[] foes = [field.AddFoe(), field.AddFoe(), field.AddFoe()];
        var struck = new List<BattleUnit>();
        // Three foes with two hits each allow six picks, after which there is no target left. The
        // limit of 99 ends the loop if the picking never runs dry, and the counts below then fail.
        while (field.Battle.Targets.PickTarget(field.Hero, hitsPerTarget: 2) is { } next && struck.Count < 99)
            struck.Add(next);

        Assert.All(foes, foe => Assert.Equal(2, struck.Count(unit => unit == foe)));
    }

    [Fact]
    public void ARoundTripGoesOnWhenItsFirstStopHasFallen()
    {
        // Blows are added up over all seeds, because a single run may miss and prove little.
        var blows = 0;
        for (var seed = 1; seed <= 20; seed++)
        {
            var field = new TestField(seed);
            var runner = field.AddFriend(TestField.Knowing(TestField.Somebody(attack: 500), SkillId.NeedleComesBack, level: 15));
            runner.Moves[0].AddCharge(runner.Moves[0].ChargeNeeded);
            // With 1 Hp and no defence, the first stop falls to any blow that lands, which is the
            // situation under test.
            var first = field.AddFoe(TestField.Somebody(hp: 1, defence: 0));
            foreach (var other in (BattleUnit[])[field.AddFoe(), field.AddFoe()])
                other.HpLocked = true;

            Assert.True(runner.StartAction(first, field.Weapon("item.bean-lance")));
            RunOut(runner);

            Assert.Null(runner.CurrentAction);
            blows += field.Events.OfType<BattleEvent.BlowLanded>().Count();
        }

        // Twenty runs must give more than 80 landed blows, an average above four. A trip that
        // ended with its first stop would fall short.
        Assert.True(blows > 20 * 4, $"It was over after {blows / 20f} blows.");
    }

    [Theory]
    [InlineData(SkillId.WholeHiveTurnsOut)]
    [InlineData(SkillId.PrickedMyOwnThumb)]
    [InlineData(SkillId.TheyAreStillDancing)]
    public void WhatStrikesEverybodyGoesOnWhenTheFirstHasFallen(SkillId move)
    {
        var field = new TestField();
        var runner = field.AddFriend(TestField.Knowing(TestField.Somebody(attack: 500), move));
        runner.Moves[0].AddCharge(runner.Moves[0].ChargeNeeded);
        // So much accuracy keeps misses out of the count, which has to be exact.
        runner.AddAccuracy(99999);
        var first = field.AddFoe(TestField.Somebody(hp: 1, defence: 0));
        var other = field.AddFoe();
        other.HpLocked = true;

        // The skill's style and the item's kind are matched by number, so each move gets the first
        // weapon in the catalogue that suits it.
        Assert.True(runner.StartAction(first, (Weapon)TestWorld.Catalogues.Items.Weapons.First(item => item.Kind == (ItemKind)runner.Moves[0].Skill.Style)));
        RunOut(runner);

        // Only full blows on the survivor count. Blows on the fallen first foe and side blows are
        // left out, and the action must have come to its end.
        Assert.Equal((null, 3), (runner.CurrentAction, field.Events.OfType<BattleEvent.BlowLanded>().Count(blow => blow.Target == other && !blow.IsSideBlow)));
    }

    /// <summary>Four blows are one foe's share. After the last, one strikes once more or goes home to catch one's breath.</summary>
    [Theory]
    [InlineData(SkillId.ClayIsNeverTired, 5, 0)]
    [InlineData(SkillId.RunAlongNow, 4, 4)]
    public void AChainTakesOneMoreStepWhenNobodyIsLeftForIt(SkillId move, int blows, int rests)
    {
        var field = new TestField();
        var runner = field.AddFriend(TestField.Knowing(TestField.Somebody(attack: 5000), move, level: 15));
        var skill = runner.Moves[0];
        skill.AddCharge(skill.ChargeNeeded);
        runner.AddAccuracy(99999);
        var foe = field.AddFoe();
        // The foe must outlast an attack of 5000, or the chain would end for want of a target and
        // not because his share is used up.
        foe.HpLocked = true;

        Assert.True(runner.StartAction(foe, field.Weapon("item.well-chain")));
        RunOut(runner);

        Assert.Equal((null, blows), (runner.CurrentAction, field.Events.OfType<BattleEvent.BlowLanded>().Count()));
        // Each rest adds the skill's AmountA to the attack, so the gain divided by it gives the
        // number of rests. Four rests leave the attack at 5000 plus four times that amount.
        Assert.Equal(rests, (runner.Attack - 5000) / skill.AmountA);
    }

    /// <summary>Also when it is the last blow that leaves somebody weak.</summary>
    [Fact]
    public void AChainStrikesNoMoreOftenThanForetold()
    {
        for (var seed = 1; seed <= 40; seed++)
        {
            var field = new TestField(seed);
            var runner = field.AddFriend(TestField.Knowing(TestField.Somebody(attack: 500), SkillId.ClayIsNeverTired));
            runner.Moves[0].AddCharge(runner.Moves[0].ChargeNeeded);
            var foe = field.AddFoe();
            foe.HpLocked = true;

            Assert.True(runner.StartAction(foe, field.Weapon("item.well-chain")));
            // Read after the action has started but before the first step, so it is the promise
            // made beforehand that the blows are held to.
            var most = runner.Moves[0].MostStrikes;
            RunOut(runner);

            // At least one blow must land, so a chain that never struck cannot pass as one that
            // kept its limit.
            Assert.InRange(field.Events.OfType<BattleEvent.BlowLanded>().Count(), 1, most);
        }
    }

    /// <summary>With three things in the bag, nobody reads of a dozen throws.</summary>
    [Fact]
    public void AsManyThrowsAreForetoldAsThereAreThingsToThrow()
    {
        var field = new TestField();
        var thrower = field.AddFriend(TestField.Knowing(TestField.Somebody(), SkillId.WhoThrewThat, level: 9));
        thrower.Moves[0].AddCharge(thrower.Moves[0].ChargeNeeded);
        var foe = field.AddFoe();
        foe.HpLocked = true;
        // Exactly three, so that the supply and not the move sets the number of throws.
        var eggs = (Weapon)field.Weapon("item.smoke-eggs").Copy(3);
        thrower.Carried.Add(eggs);

        // Looking ahead must use nothing up: three throws are foretold, and all three eggs are
        // still there afterwards.
        Assert.Equal((3, 3), (thrower.Foresee(eggs, foe).Strikes, eggs.Count));
        Assert.True(thrower.StartAction(foe, eggs));
        RunOut(thrower);
        // Launches are counted, not hits, so a throw that misses still counts as one.
        Assert.Equal(3, field.Events.OfType<BattleEvent.MissileLaunched>().Count());
    }

    [Fact]
    public void NobodyIsStruckMoreSoftlyForWhatHeHasLost()
    {
        var field = new TestField();
        var tailor = field.AddFriend(TestField.Knowing(TestField.Somebody(), SkillId.UnpickedLining));
        field.Hero.AddDefence(-200);
        // The hero stands 200 below his usual defence, and the bonus must stop at zero and not
        // turn negative.
        Assert.Equal(0, tailor.Moves[0].OpeningBonus(field.Hero));
    }

    /// <summary>Palm arts hand the attack on to bare hands, and it is still one attack.</summary>
    [Theory]
    [InlineData(SkillId.EmptyYourPockets)]
    [InlineData(SkillId.ShutTheGate)]
    public void LuckComesOnceForEachAttack(SkillId move)
    {
        var field = new TestField();
        // The inner call gives the move, which therefore comes first and is the one charged below.
        // Luck is added after it.
        var lucky = field.AddFriend(TestField.Knowing(TestField.Knowing(TestField.Somebody(), move), SkillId.LuckHasATemper));
        lucky.Moves[0].AddCharge(lucky.Moves[0].ChargeNeeded);

        Assert.True(lucky.StartAction(field.AddFoe(), field.Weapon("item.duckford-sabre")));
        // A second naming of the luck skill would mean that the hand-over to bare hands was
        // counted as a new attack.
        Assert.Single(field.Events.OfType<BattleEvent.SkillNamed>(), named => named.Skill.Id == SkillId.LuckHasATemper);
    }

    [Fact]
    public void FriendsWhoAreCalledOnTheWayTakeNobodysBlow()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            var field = new TestField(seed);
            var runner = field.AddFriend(TestField.Knowing(TestField.Somebody(attack: 500), SkillId.CallTheOthersIn));
            runner.Moves[0].AddCharge(runner.Moves[0].ChargeNeeded);
            runner.AddAccuracy(99999);
            // Three friends stand by, so the move has somebody to call.
            for (var friend = 0; friend < 3; friend++)
                field.AddFriend();

            var foe = field.AddFoe();
            foe.HpLocked = true;
            Assert.True(runner.StartAction(foe, runner.BareHand));
            RunOut(runner);

            // Five blows must land whatever the seed, so the friends neither use up a blow nor add
            // one.
            Assert.Equal((null, 5), (runner.CurrentAction, field.Events.OfType<BattleEvent.BlowLanded>().Count()));
        }
    }

    [Fact]
    public void ALanceKeepsNoMoveFromPassingHalfTheDefence()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            var field = new TestField(seed);
            var bearer = field.AddFriend(TestField.Knowing(TestField.Somebody(), SkillId.NowCarryTheBigOne));
            bearer.Moves[0].AddCharge(bearer.Moves[0].ChargeNeeded);
            bearer.AddAccuracy(99999);
            Assert.True(bearer.StartAction(field.AddFoe(TestField.Somebody(hp: 100000)), field.Weapon("item.bean-lance")));
            RunOut(bearer);

            // The last change of Hp in the fight is the one that must be marked as pierced.
            Assert.True(field.Events.OfType<BattleEvent.HpChanged>().Last().IsPierced);
        }
    }

    /// <summary>Wounded, the foe takes less from everybody else: a part of it by temper, a part by habit.</summary>
    [Theory]
    [InlineData(SkillId.BigDrum, true, true)]
    [InlineData(SkillId.AllAccountsAreSettled, true, false)]
    [InlineData(SkillId.SwansDoNotKnock, false, false)]
    public void SomeMovesPassByTemperOrHabit(SkillId move, bool isTemperFelt, bool isHabitFelt)
    {
        // Strikes the same blow at a foe who knows the given skill, or none for null, and returns
        // the damage of the first hit. All else is equal, so a difference comes from that skill.
        int DamageTo(SkillId? skill)
        {
            var foe = TestField.Somebody(hp: 100000, defence: 0);
            var scene = new Scene(TestField.Knowing(TestField.Somebody(attack: 500, agility: 99999), move), round: 3, skill is { } id ? TestField.Knowing(foe, id) : foe);
            // Takes 50000 of the foe's 100000, because both skills are to be judged on somebody
            // wounded.
            scene.Near.Unit.Wound(50000);
            scene.Fighter.Moves[0].AddCharge(99999);
            scene.Fighter.AddAccuracy(99999);
            scene.Fighter.AddActionPoints(200);
            scene.Begin(Scene.FindDice(low: false));
            scene.Strike((Weapon)TestWorld.Catalogues.Items.Weapons.First(item => item.Kind == (ItemKind)scene.Fighter.Moves[0].Skill.Style));
            return scene.Battle.Blows.On(scene.Near).First().Damage;
        }

        var plain = DamageTo(null);
        // Less damage than the plain blow means the skill was felt. For a move that passes by
        // both, neither result may be lower.
        Assert.Equal((isTemperFelt, isHabitFelt), (DamageTo(SkillId.CalmWhenBleeding) < plain, DamageTo(SkillId.OpensAllTheCurtains) < plain));
    }

    [Theory]
    [InlineData("item.nails", 4)]
    [InlineData("item.duckford-sabre", 5)]
    public void OnlyWhatIsThrownIsUsedUp(string id, int left)
    {
        var field = new TestField();
        var weapon = (Weapon)field.Realm.Catalogues.Items.Make(id, 5)!;
        field.Hero.Carried.Add(weapon);
        // The count is checked straight after the start, without a single step, so a thrown thing
        // is already gone by then: five nails become four, while the sabre stays at five.
        Assert.True(field.Hero.StartAction(field.AddFoe(), weapon));
        Assert.Equal(left, weapon.Count);
    }

    /// <summary>Strikes until it is done, or never will be.</summary>
    private static void RunOut(BattleUnit striker)
    {
        // The limit keeps a move that never ends from hanging the test. A test that needs the end
        // proven checks afterwards that no action is left.
        for (var step = 0; step < 6000 && striker.CurrentAction is not null; step++)
            striker.Step();
    }
}
