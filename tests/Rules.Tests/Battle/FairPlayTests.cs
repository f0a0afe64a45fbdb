/*
 * Sets up small fights and checks who gets a turn, a target, a remedy or a charge, and when the
 * hero's auto-play hands the command back. Most tests share the TestField made for each of them:
 * they add units, grant action points, then either let one unit's Ai take a single turn or step
 * the battle until a condition holds. The last three need places, visitors and messages, so they
 * start a battle inside a BattlingLife instead. Foes with a million health or no attack are there
 * to keep a fight from being decided before the check.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Nobody loses a turn, a friend or a gift to somebody else's, and nobody gets one twice.</summary>
public sealed class FairPlayTests
{
    private readonly TestField field = new();

    [Fact]
    public void AThrowerWhoFallsTakesNobodysTurnAlong()
    {
        var thrower = field.AddFoe(TestField.Knowing(TestField.Somebody(agility: 900), SkillId.NeedsALittleRoom));
        field.AddFoe();
        field.Hero.HpLocked = true;
        field.Battle.Field.HeroArea?.Place(field.Hero);
        // The thrower loses his health while his own effect is being shown, so he falls in the
        // middle of his action and not between two turns.
        field.Battle.Happened += told =>
        {
            if (told is BattleEvent.EffectShown { Effect: BattleEffect.Scatters })
                thrower.Unit.Hp = 0;
        };
        field.Hero.Area!.Neighbours[0].Place(thrower);

        field.Battle.Round = 2;
        field.Hero.SkipTurn();
        field.RunUntil(() => thrower.IsDown && field.Battle.AwaitsCommand);
        // The battle now waits for the hero. A hundred steps without a command must begin no turn;
        // one more TurnStarted would mean that the hero's own had been passed over.
        var turns = field.Events.OfType<BattleEvent.TurnStarted>().Count();
        for (var step = 0; step < 100; step++)
            field.Battle.Step();

        Assert.Equal(turns, field.Events.OfType<BattleEvent.TurnStarted>().Count());
    }

    [Theory]
    [InlineData("item.hedge-bow", true)]
    [InlineData("item.bean-lance", false)]
    public void ANeighbourShieldsNobodyFromArchers(string weapon, bool isStruckFromAfar)
    {
        var struck = new HashSet<BattleUnit>();
        var friend = field.AddFriend();
        var areas = field.Battle.Areas;
        // The archer and the hero stand next to each other at one end, and the friend in the area
        // with the most steps from there.
        var (here, there) = (areas[0], areas.MaxBy(area => area.StepsTo(areas[0]))!);
        // One shot shows only one target, so thirty are taken and the set keeps whoever was aimed
        // at. Each archer is withdrawn again, which leaves the first area free for the next.
        for (var shot = 0; shot < 30; shot++)
        {
            var shooter = TestField.Somebody();
            shooter.Reach = 400;
            shooter.Inventory.Bag.Add(field.Weapon(weapon));
            var archer = field.AddFoe(shooter);
            here.Place(archer);
            here.Neighbours[0].Place(field.Hero);
            there.Place(friend);
            archer.AddActionPoints(400);

            archer.Ai.TakeTurn();
            struck.Add(archer.CurrentTarget!);
            archer.Side.Withdraw(archer);
        }

        // The hero beside the archer has to be struck with either weapon; the friend far off only
        // with the bow.
        Assert.Equal((true, isStruckFromAfar), (struck.Contains(field.Hero), struck.Contains(friend)));
    }

    [Fact]
    public void AMoveWaitsForTheNextTurnHoweverQuicklyItCharges()
    {
        var lance = field.Weapon("item.bean-lance");
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        field.Hero.Unit.LearnSkill(TestWorld.Catalogues.Skills.MakeSkill(SkillId.BackStitch));
        var move = field.Hero.Moves[0];
        move.AddCharge(move.ChargeNeeded);
        field.Hero.AddActionPoints(200);
        field.Hero.StartAction(foe, lance);
        field.RunUntil(() => field.Battle.AwaitsCommand);

        // The move is fully charged again, yet MoveFor must answer with the plain one until
        // SkipTurn has ended this turn. Charge alone doesn't decide.
        move.AddCharge(move.ChargeNeeded);
        Assert.Equal(field.Hero.PlainMove, field.Hero.MoveFor(lance));
        field.Hero.SkipTurn();
        Assert.Equal(move, field.Hero.MoveFor(lance));
    }

    [Fact]
    public void MovesThatTradePlacesBeginAnew()
    {
        SkillId[] ids = [SkillId.LateFee, SkillId.MoneyBack, SkillId.ExactChange];
        foreach (var id in ids)
            field.Hero.Unit.LearnSkill(TestWorld.Catalogues.Skills.MakeSkill(id));
        foreach (var move in field.Hero.Moves)
            move.AddCharge(move.ChargeNeeded);

        // The list is changed directly and nobody tells the battle unit, so the trade has to show
        // when Moves is next read. Slots 0 and 2 lose their charge, while slot 1, which kept its
        // place, stays at 100.
        var carried = field.Hero.Unit.Equipped[0];
        (carried[0], carried[2]) = (carried[2], carried[0]);
        Assert.Equal([0, 100, 0], field.Hero.Moves.Select(move => move.ChargePercent));
    }

    [Fact]
    public void APromotionCountsAtOnce()
    {
        field.Hero.Unit.SetCoreStats(new(3000, 400, 300, 0, 100));
        // At his first rank a critical 1000 gains 45, at rank 2 it gains 75. The same battle unit
        // is asked both times, so a new rank needs no new fight.
        Assert.Equal(1045, field.Hero.Trait!.AdjustOutgoing(1000, critical: true));

        field.Hero.Unit.Rank = 2;
        Assert.Equal(1075, field.Hero.Trait.AdjustOutgoing(1000, critical: true));
    }

    [Fact]
    public void NobodyGivesARemedyToTheFallen()
    {
        var fallen = TestField.Somebody();
        var helper = TestField.Somebody();
        (fallen.Rank, helper.Rank, helper.Reach) = (2, 2, 9999);
        var friend = field.AddFriend(fallen);
        fallen.Hp = 0;
        field.AddFoe();
        // The same helper joins anew each time with one broth, a reach of 9999 and points to
        // spend, so neither distance nor an empty bag can be what keeps him from helping.
        for (var turn = 0; turn < 20; turn++)
        {
            var unit = field.AddFriend(helper);
            unit.Carried.Add(TestWorld.Catalogues.Items.Make("item.onion-broth")!);
            unit.AddActionPoints(400);
            unit.Ai.TakeTurn();
            unit.Side.Withdraw(unit);
        }

        Assert.True(friend.IsDown);
        Assert.DoesNotContain(field.Events, told => told is BattleEvent.TextRisen { Unit: var unit } && unit == friend);
    }

    [Fact]
    public void AHeroLeftAloneCallsOnceBeforeItIsTooLate()
    {
        // This foe neither hurts the hero nor falls soon, so the wound below is the only thing
        // that brings the hero's health down.
        field.AddFoe(TestField.Somebody(hp: 1000000, attack: 0));
        field.Battle.SetAuto(true);
        field.RunUntil(() => field.Battle.Round > 3);
        Assert.True(field.Hero.Ai.AutoPlay);

        field.Hero.Unit.Wound(2100);
        field.RunUntil(() => field.Battle.AwaitsCommand);
        Assert.Single(field.Events.OfType<BattleEvent.HeroCalled>());

        // The test has done nothing about the wound, yet once he is told to go on he must do so
        // for more than three rounds without handing back the command.
        field.Battle.SetAuto(true);
        var round = field.Battle.Round;
        field.RunUntil(() => field.Battle.Round > round + 3);
        Assert.True(field.Hero.Ai.AutoPlay);
    }

    /// <summary>Nobody has a rank on his first day, and a sip costs a blow: he takes it when it keeps him standing, and the plain one.</summary>
    [Theory]
    [InlineData(0.9f, false)]
    [InlineData(0.1f, true)]
    public void AHeroLeftAloneDrinksBeforeHeFalls(float health, bool drinks)
    {
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        // Health is measured in blows: with a loss of 300 the maximum is 3000, so 0.9 leaves him
        // nine blows and 0.1 only one.
        var loss = foe.ForeseePlain(field.Hero);
        field.Hero.Unit.SetCoreStats(field.Hero.Unit.Core with { MaxHp = 10 * loss });
        field.Hero.Unit.Hp = (int)(health * 10 * loss);
        field.Hero.Unit.Rank = 0;
        Item[] broths = [TestWorld.Catalogues.Items.Make("item.goose-broth")!, TestWorld.Catalogues.Items.Make("item.onion-broth")!];
        field.Hero.Carried.AddRange(broths);

        // Whatever strength a stone has, it strikes nobody.
        var stone = TestField.Somebody(attack: 9000);
        // Were its 9000 Attack counted as danger, the hero might drink at 0.9 as well.
        stone.Kind = UnitKind.BreathStone;
        field.AddFoe(stone);
        field.Hero.AddActionPoints(400);
        field.Hero.Ai.TakeTurn();

        // When he drinks, the goose broth is left. It comes first in the bag, so taking whatever
        // lies on top would fail here.
        Assert.Equal(drinks ? broths[..1] : broths, field.Hero.Carried.OfType<Remedy>());
    }

    /// <summary>Nobody falls with a better one in the bag because the plain one is too thin.</summary>
    [Fact]
    public void AHeroLeftAloneDrinksWhatKeepsHimStanding()
    {
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        var loss = foe.ForeseePlain(field.Hero);
        field.Hero.Unit.SetCoreStats(field.Hero.Unit.Core with { MaxHp = 3 * loss });
        // With a loss of 300 he has 100 of 900 left. A broth must give back more than 200 to carry
        // him through the next blow, and the onion broth staying behind shows that he took the
        // other.
        field.Hero.Unit.Hp = loss / 3;
        var plain = TestWorld.Catalogues.Items.Make("item.onion-broth")!;
        field.Hero.Carried.AddRange([plain, TestWorld.Catalogues.Items.Make("item.goose-broth")!]);
        field.Hero.AddActionPoints(400);

        field.Hero.Ai.TakeTurn();

        Assert.Equal([plain], field.Hero.Carried.OfType<Remedy>());
    }

    [Theory]
    [InlineData("item.hornet-jars", false)]
    [InlineData("item.nails", true)]
    public void AHeroLeftAloneThrowsNothingDear(string thrown, bool isThrown)
    {
        var foe = field.AddFoe(TestField.Somebody(hp: 1000000));
        field.Battle.Areas.MaxBy(area => area.StepsTo(field.Hero.Area!))!.Place(foe);
        // The bag is emptied first, so a count of zero afterwards can only mean that the one thing
        // put in was thrown.
        field.Hero.Carried.Clear();
        field.Hero.Carried.Add(TestWorld.Catalogues.Items.Make(thrown)!);
        field.Hero.AddActionPoints(400);

        field.Hero.Ai.TakeTurn();

        Assert.Equal(isThrown, field.Hero.Carried.Count == 0);
    }

    /// <summary>Nobody falls by ordinary blows in three hundred rounds here.</summary>
    [Fact]
    public void EvenTheToughestGiveWayInTheEnd()
    {
        field.Hero.Unit.SetCoreStats(new(1000000, 400, 300, 0, 0));
        field.Hero.Unit.HealFraction(1);
        var foe = field.AddFoe(TestField.Somebody(hp: 200000));
        // The limit of 150 rounds lets the test fail instead of running on when the foe doesn't
        // give way.
        while (field.Battle.Round < 150 && !foe.IsDown)
        {
            // Auto-play can be taken from him during a fight. Unless it is renewed the battle
            // waits for a command, the round stands still and this loop doesn't end.
            if (!field.Hero.Ai.AutoPlay)
                field.Battle.SetAuto(true);

            field.Battle.Step();
        }

        Assert.True(foe.IsDown);
    }

    [Fact]
    public void NobodyPoursBrothIntoWhoeverIsOutOfBreath()
    {
        field.AddFoe();
        field.Hero.Unit.Wound(2000);
        var broth = TestWorld.Catalogues.Items.Make("item.onion-broth")!;
        field.Hero.Carried.Add(broth);

        // Broth, wound and target are the same in both calls, so only the round can decide. The
        // refused broth must still be there for the second one.
        field.Battle.Round += 100;
        Assert.False(field.Hero.UseOn(broth, field.Hero));
        field.Battle.Round -= 100;
        Assert.True(field.Hero.UseOn(broth, field.Hero));
    }

    [Fact]
    public void NobodyStrikesAtAJarAllDayUnlessHeIsToldTo()
    {
        var jar = field.Realm.Units.Create(FigureIds.TreasureJar);
        jar.SetCoreStats(new(1000000, 0, 900, 0, 0));
        field.AddFoe(jar);
        var foe = field.AddFoe(TestField.Somebody(hp: 500, attack: 0));
        field.Battle.SetAuto(true);
        // Auto-play ends by itself once the jar is all that is left to strike, which is why the
        // other foe must be down by now.
        field.RunUntil(() => field.Battle.AwaitsCommand);
        Assert.True(foe.IsDown);

        // Told a second time, he keeps at the jar: more than three rounds pass and auto-play is
        // still on.
        field.Battle.SetAuto(true);
        var round = field.Battle.Round;
        field.RunUntil(() => field.Battle.Round > round + 3);
        Assert.True(field.Hero.Ai.AutoPlay);
    }

    [Fact]
    public void BystandersMakeRoomForWhoeverIsLeftStanding()
    {
        var valley = new BattlingLife();
        valley.StartAt(FactionIds.CopperToll);
        valley.RunUntil(() => valley.Battle.HeroUnit is not null);
        var (battle, hero) = (valley.Battle, valley.Battle.HeroUnit!);
        var bystander = battle.Visit.Tokens[0];
        // The hero is put on the very spot where a bystander stands, so that CheckFieldClear has
        // somebody to move.
        bystander.Spot!.Area.Place(hero, bystander.Spot);

        battle.CheckFieldClear();
        Assert.All(battle.Visit.Tokens, token => Assert.Null(token.Spot!.Unit));
        // As many different spots as tokens: nobody was moved onto another bystander.
        Assert.Equal(battle.Visit.Tokens.Count, battle.Visit.Tokens.Select(token => token.Spot).Distinct().Count());
    }

    [Fact]
    public void WhoeverComesForTheHeroNoLongerStandsAbout()
    {
        var valley = new BattlingLife();
        valley.StartAt(PlaceIds.Duckford);
        valley.RunUntil(() => valley.Battle.HeroUnit is not null);
        var visitor = valley.Battle.Visit.Tokens[0].Unit;
        valley.Life.Messages.Broadcast(new BandJoined([visitor], AnnouncedVisit.LongTable));
        Assert.DoesNotContain(valley.Battle.Visit.Tokens, token => token.Unit == visitor);
    }

    /// <summary>The Long Table comes while others still wait for their turn at a place that two halls want.</summary>
    [Fact]
    public void WhoeverComesWithABandIsMissedByHisOwn()
    {
        var valley = new BattlingLife();
        var place = valley.Life.Territory.StateOf(PlaceIds.LeaningPines);
        (place.Owner, place.Attacker) = (FactionIds.CopperToll, FactionIds.RollingDrum);
        valley.StartAt(place.Id, BattleKind.ContestedPlace);
        // The side is found by its reserve, since the visitor has to be somebody who is still
        // waiting and not on the field.
        var rivals = valley.Battle.Sides.First(side => side.Reserve.Exists(unit => unit.Faction == FactionIds.RollingDrum));
        var (visitor, waiting) = (rivals.Reserve[^1], rivals.Reserve.Count);

        valley.Life.Messages.Broadcast(new BandJoined([visitor], AnnouncedVisit.LongTable));
        Assert.Single(valley.Battle.Sides, side => side.Reserve.Contains(visitor));
        // Single counts sides and would miss a visitor entered twice in one reserve. The number
        // waiting, which must be what it was, would not.
        Assert.Equal(waiting, rivals.Reserve.Count);
    }
}
