/*
 * Checks what the party does with its means between fights: soup, training, stalls, beds, road
 * coins, sales, skills and the smith's work. A typical test makes a new party, sets provisions,
 * money or wounds to an exact amount, runs one service and compares what was spent with what was
 * gained. Several amounts lie right at a limit, such as one copper short. Services that take a
 * callback for their end get an empty one, and those that ask for a number are answered through
 * the player's Quantity.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class PartyMeansTests
{
    /// <summary>
    /// One provision heals 10 hit points, or 5 when a fight is near: a wound of 25 costs 3 or 5.
    /// Two provisions heal 20 of the 25 and leave 5. Wounds of 1 and of 400 cost nothing here and
    /// stay as they are.
    /// </summary>
    [Theory]
    [InlineData(false, 10, 25, 3, 0)]
    [InlineData(false, 2, 25, 2, 5)]
    [InlineData(true, 10, 25, 5, 0)]
    [InlineData(false, 10, 1, 0, 1)]
    [InlineData(false, 10, 400, 0, 400)]
    public void SoupHealsAsFarAsThePotGoesAndHalfAsWellBeforeAFight(bool isFightNear, int provisions, int wound, int spent, int left)
    {
        var party = TestWorld.NewLife().Party;
        party.Open();
        var friend = party.Team.Members.First(unit => !unit.IsHero);
        // Adding the difference sets the pot to the exact number, whatever a new party starts
        // with. The same is done with money and morale further down.
        party.Team.AddProvisions(provisions - party.Team.Provisions);
        friend.Wound(wound);
        if (isFightNear)
            party.AskToFight(tier: 1, _ => { }, count: 1, "unit.toll-porter");

        new PartySoup(party).Tend(friend, () => { });

        Assert.Equal((provisions - spent, left), (party.Team.Provisions, friend.MaxHp - friend.Hp));
    }

    [Fact]
    public void WhoeverIsHurtComesHurtToTheFight()
    {
        var life = TestWorld.NewLife();
        life.Party.Open();
        var friend = life.Party.Team.Fielded.First(unit => !unit.IsHero);
        friend.Hp = 1;
        life.Party.AskToFight(tier: 1, _ => { }, count: 3, "unit.toll-porter", "unit.toll-porter", "unit.toll-porter");
        life.Party.StartFight();

        // The friend need not be among the units when the fight starts, so the battle is stepped
        // until he appears. After 1000 steps the loop gives up, and the check below then fails.
        for (var step = 0; step < 1000 && Fighter() is null; step++)
            life.Battle.Step();

        Assert.InRange(Fighter()!.Unit.HpRatio, 0, 0.1f);

        // Looks for the friend by template, since the unit in the battle need not be the same
        // object.
        BattleUnit? Fighter() => life.Battle.Units.Find(unit => unit.Unit.TemplateId == friend.TemplateId);
    }

    /// <summary>Whoever has none left should know how many to look for.</summary>
    [Theory]
    [InlineData(5, 3)]
    [InlineData(2, 2)]
    [InlineData(0, 3)]
    public void APriceInSoupGoesAsFarAsThePotUnlessThatIsEmpty(int provisions, int price)
    {
        // A wound of 24 needs 3 provisions, at 10 points each and rounded up. With 2 in the pot
        // the price is 2, and with an empty pot it is the full 3 again. Nobody else is hurt, so
        // the price for all is the same.
        var party = Wayfarer.New().Game;
        party.Team.AddProvisions(provisions - party.Team.Provisions);
        var friend = party.Team.Members[1];
        friend.Wound(24);

        var soup = new PartySoup(party);
        Assert.Equal((price, price), (soup.CostFor(friend), soup.CostForAll));
    }

    [Fact]
    public void SoupForAllStopsWhenThePotIsEmpty()
    {
        var party = Wayfarer.New().Game;
        party.Team.AddProvisions(3 - party.Team.Provisions);
        // The first wound takes all 3 provisions, so nothing is left for the second, which stays
        // at 20.
        party.Team.Members[1].Wound(24);
        party.Team.Members[2].Wound(20);

        new PartySoup(party).TendAll(() => { });

        Assert.Equal((0, 0, 20), (party.Team.Provisions, party.Team.Members[1].MaxHp - party.Team.Members[1].Hp, party.Team.Members[2].MaxHp - party.Team.Members[2].Hp));
    }

    /// <summary>
    /// One point past 500 hit points lifts the price from 15 to 26, and one past 50 attack lifts it
    /// from 17 to 26. In the last row the price is the value plus one.
    /// </summary>
    [Theory]
    [InlineData(500, 50, 15, 17)]
    [InlineData(501, 51, 26, 26)]
    [InlineData(7001, 201, 7002, 202)]
    public void TheBetterSomebodyIsTheDearerTheNextStep(int hitPoints, int attack, int hitPointPrice, int attackPrice)
    {
        var friend = Wayfarer.New().Game.Team.Members.First(unit => !unit.IsHero);
        friend.SetCoreStats(new CoreStats(hitPoints, attack, 1, 1, 1));

        Assert.Equal(hitPointPrice, PartyTraining.PriceOf(friend, PartyExercise.HitPoints));
        Assert.Equal(attackPrice, PartyTraining.PriceOf(friend, PartyExercise.All[1]));
    }

    [Fact]
    public void TrainingBringsThePowerThatItPromisesAndTheBestBargainComesFirst()
    {
        var road = Wayfarer.New();
        road.Game.Team.AddTrainingPoints(5000);
        var training = new PartyTraining(road.Game);
        var friend = road.Game.Team.Members[1];
        friend.SetCoreStats(new CoreStats(800, 40, 51, 49, 40));
        // Checked before the training below, which changes the stats that the order depends on.
        Assert.Equal(["attribute.attack", "attribute.agility", "attribute.defence", "attribute.hit-points"], PartyTraining.BestFirst(friend).Select(exercise => exercise.Id));

        foreach (var exercise in PartyExercise.All)
        {
            // Read again for each exercise, because the ones before it have already raised his
            // power. The promise for ten steps may differ by 1 from what the ten single steps
            // bring.
            var (before, promised) = (friend.Power, friend.PowerOf(exercise.Gain * 10));
            for (var step = 0; step < 10; step++)
                Assert.True(training.Train(friend, exercise));

            Assert.InRange(friend.Power - before, promised - 1, promised + 1);
        }
    }

    [Fact]
    public void LongTrainingEndsWithTheLessonsAndNobodyOutgrowsTheRound()
    {
        var road = Wayfarer.New();
        var (team, training, attack) = (road.Game.Team, new PartyTraining(road.Game), PartyExercise.All[1]);
        var friend = team.Members.First(unit => !unit.IsHero);
        friend.SetCoreStats(new CoreStats(400, 40, 40, 40, 40));
        // The steps from 40 to 43 cost 14, 14 and 15 lessons. The last 10 don't pay for a fourth,
        // so they are left over although the player asks for as many as he may have.
        team.AddTrainingPoints(14 + 14 + 15 + 10);
        road.Player.Quantity = limit => limit;

        training.TrainLong(friend, attack, () => { });
        Assert.Equal((43, 10), (friend.Attack, team.TrainingPoints));

        team.AddTrainingPoints(1000);
        // Now there are plenty of lessons, so the refusal at 90 attack can only come from the
        // limit of the round.
        friend.SetCoreStats(new CoreStats(400, 90, 40, 40, 40));
        Assert.Equal(string.Format(PartyTexts.TrainedOut, 90), training.Refusal(friend, attack));
    }

    [Fact]
    public void WhatIsBoughtFromABlanketIsGoneAndTheRestKeepsItsPrice()
    {
        var road = Wayfarer.New();
        road.Game.Team.AddMoney(5000);
        var stall = RoadStall.OfPeddler(road.Game, ["item.nails", "item.onion-broth"]);
        var (nails, broth, money) = (stall.Wares[0], stall.Wares[1], road.Game.Team.Money);
        // A peddler asks between the plain price and twice that, so the test reckons with the
        // price on the blanket and not with a fixed one.
        Assert.InRange(nails.Price, nails.Item.Price, nails.Item.Price * 2);
        road.Player.Quantity = _ => 3;

        stall.Buy(nails, () => { });

        Assert.Equal([broth], stall.Wares);
        Assert.Equal((money - (3 * nails.Price), 3), (road.Game.Team.Money, road.Game.Team.Inventory.Find("item.nails")!.Count));
        Assert.Equal(12, RoadStall.OfMerchant(road.Game).Wares.Count);
    }

    /// <summary>Entrance is 40 coppers, and tea 25.</summary>
    [Fact]
    public void TheRoofIsPaidForBeforeAnybodyAsksHowMany()
    {
        var road = Wayfarer.New();
        var party = road.Game;
        var whenAsked = 0;
        road.Player.Quantity = _ =>
        {
            whenAsked = party.Team.Money;
            return 1;
        };
        party.Dialogue.Clear();
        new CoveredMarket().Run(party.Journey.Here, 1);
        // Takes away the line that stands before the choice of stalls, so that the choice can be
        // picked directly.
        party.Dialogue.RemoveFirst();
        var stalls = (DialogueChoice)party.Dialogue.First!;

        // 64 is one copper less than roof and tea together. The pick takes nothing and leaves the
        // choice standing, so it can be tried again with 65.
        party.Team.AddMoney(64 - party.Team.Money);
        stalls.Pick(1);
        Assert.Equal((64, true), (party.Team.Money, party.Dialogue.Contains(stalls)));

        party.Team.AddMoney(1);
        stalls.Pick(1);
        // When the number is asked for, the 40 are already paid and 25 are left, just enough for
        // one tea.
        Assert.Equal((25, 0, false), (whenAsked, party.Team.Money, party.Dialogue.Contains(stalls)));
        Assert.NotNull(party.Team.Inventory.Find("item.bark-tea"));
    }

    [Fact]
    public void WhoeverCanHardlyStandIsToldWhatABadgerHasLeftHim()
    {
        var road = Wayfarer.New();
        var leader = road.Game.Team.Leader!;
        road.Game.Dialogue.Clear();
        leader.Hp = 5;
        // A chance above 100 makes the mishap certain. The leader has 5 hit points and keeps 1, so
        // the text has to name the 4 that he really lost.
        new RiskyForage("", "Mushrooms.", "{0} hit points.", chanceOfMishap: 101, "item.root-tea", 1).Run(road.Game.Journey.Here, 1);
        road.Listen();

        Assert.Equal(1, leader.Hp);
        Assert.Contains("4 hit points.", road.Player.Read);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(50, 150)]
    public void OnlyTheWoundedPayForABed(int wound, int coppers)
    {
        var road = Wayfarer.New();
        var (team, friend) = (road.Game.Team, road.Game.Team.Members[1]);
        road.Game.Dialogue.Clear();
        // Everybody is healed first, so the wound set below is the only one to pay for: 50 points
        // cost 150 coppers.
        team.HealAll(1);
        friend.Wound(wound);
        var money = team.Money;

        new Inn().Run(road.Game.Journey.Here, 1);
        road.Player.WillChoose(1, 0);
        road.Listen();

        Assert.Equal((coppers, 1), (money - team.Money, friend.HpRatio));
    }

    [Fact]
    public void TheFirstParcelComesOnceAfterARoundAndAGoodMoodNeverSpoilsABetterOne()
    {
        var party = Wayfarer.New().Game;
        var (exchange, first, mood) = (new CoinExchange(party), CoinExchange.Parcels[0], CoinExchange.Parcels[3]);
        party.Progress.AddCoins(500);
        var money = party.Team.Money;

        // No round has been finished yet, so this purchase has to change neither money nor coins.
        exchange.Buy(first, () => { });
        Assert.Equal((money, 500), (party.Team.Money, party.Progress.Coins));

        // One finished round allows one purchase: the first brings 10000 coppers for 100 coins,
        // and the second changes nothing.
        party.Progress.AddCycle();
        exchange.Buy(first, () => { });
        exchange.Buy(first, () => { });
        Assert.Equal((money + 10000, 400), (party.Team.Money, party.Progress.Coins));

        party.Team.AddMorale(130 - party.Team.Morale);
        // Morale is already at 130, so the parcel is refused, and its price must not be taken
        // either.
        exchange.Buy(mood, () => { });
        Assert.Equal((130, 400), (party.Team.Morale, party.Progress.Coins));
    }

    /// <summary>A full cart saves a part of the price, and leaves the single things worth buying.</summary>
    [Fact]
    public void WhatRoadCoinsBuySinglyIsWorthNearlyAsMuchAsInTheCart()
    {
        var cart = CoinExchange.Parcels.Single(parcel => parcel.Id == "parcel.bundle");
        var singly = cart.Contents.Sum(part =>
        {
            // Finds the parcel that holds this thing and nothing else. Single throws if there is
            // none or more than one, so a part of the cart that can't be bought singly fails the
            // test.
            var parcel = CoinExchange.Parcels.Single(parcel => parcel.Contents is [var only] && only.Id == part.Id);
            // Multiplied before it is divided, so the whole-number division drops a remainder just
            // once for each part.
            return part.Count * parcel.Price / parcel.Contents[0].Count;
        });

        Assert.InRange(cart.Price, singly * 2 / 3, singly);
    }

    [Fact]
    public void SilverGoesHomeAndNobodySellsTheLastWeapons()
    {
        var road = Wayfarer.New();
        var (team, pack, stocks) = (road.Game.Team, new PartyPack(road.Game), road.Life.Progress.Stocks);
        var (coppers, silver) = (team.Money, stocks.Silver);
        var fan = team.Inventory.Find("item.straw-fan")!;
        // The party has no weapon to spare at the start, so even the straw fan can't be sold.
        Assert.Equal(PartyTexts.NoSpareWeapon, pack.SellRefusal(fan));

        team.Inventory.AddById(TestWorld.Catalogues.Items, "item.hedge-bow", 2);
        team.Inventory.AddById(TestWorld.Catalogues.Items, "item.bean-lance");
        pack.Sell(team.Inventory.Find("item.hedge-bow")!, () => { });

        Assert.Equal((coppers, silver + 1800), (team.Money, stocks.Silver));
        // Bag and store are counted together: after the sale there is exactly one weapon for each
        // member.
        Assert.Equal(team.Members.Count, team.Inventory.Bag.Concat(team.Inventory.Store).OfType<Weapon>().Count());
    }

    /// <summary>Coppers are for the road. Whatever they buy there for a fixed price brings no silver.</summary>
    [Theory]
    [InlineData("item.onion-broth")]
    [InlineData("item.walking-cake")]
    [InlineData("item.hornet-jars")]
    public void NobodyCarriesSoupHomeForSilver(string bought)
    {
        var party = Wayfarer.New().Game;
        var item = party.Team.Inventory.AddById(TestWorld.Catalogues.Items, bought)!;

        Assert.Equal(PartyTexts.NobodyBuys, new PartyPack(party).SellRefusal(item));
    }

    /// <summary>
    /// The fee is the upper bound for the worth of all prizes of a hall, so a challenge can't be
    /// used to buy things cheaply.
    /// </summary>
    [Fact]
    public void NoChallengeBuysDearerPrizesThanItself() => Assert.All(
        TestWorld.Catalogues.Route.Halls,
        hall => Assert.InRange(hall.Prizes.Sum(WorthOf), 0, hall.ChallengeFee));

    [Fact]
    public void AFriendChoosesWhatHeCarriesAndTheHeroOfTheValleyKeepsHisOwn()
    {
        var road = Wayfarer.New();
        var friend = road.Game.Team.Members.First(unit => !unit.IsHero);
        // A copy, so that a change to the hero's own list would show in the comparison at the end.
        var before = road.Life.Hero.Equipped[0].ToArray();
        foreach (var id in new[] { "book.shut-the-gate", "book.late-fee", "book.big-drum", "book.flat-note" })
            friend.LearnSkill(TestWorld.Catalogues.Skills.MakeSkill(((SkillBook)TestWorld.Catalogues.Items.Find(id)!).Skill.Id));

        // The first skill that he knows but does not carry. Carry puts it in the second place, and
        // the number carried stays at 3.
        var late = friend.Learned[0].Except(friend.Equipped[0]).First();
        Assert.True(new HeroSkills(road.Life, friend).Carry(late, 1));

        Assert.Equal((late, 3), (friend.Equipped[0][1], friend.Equipped[0].Count));
        Assert.Equal(before, road.Life.Hero.Equipped[0]);
    }

    /// <summary>He has gained by it for as long as he knew it; his friends only fight with what they know.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverLeadsIsToldWhatHeLosesWithASkill(bool leads)
    {
        var road = Wayfarer.New();
        var told = new List<string>();
        road.Life.Messages.Subscribe<Notice>(notice => told.Add(notice.Text));
        var member = road.Game.Team.Members.First(unit => unit.IsHero == leads);
        var (carried, spare) = (TestWorld.Catalogues.Skills.MakeSkill(SkillId.EarlyRiser), TestWorld.Catalogues.Skills.MakeSkill(SkillId.CalmWhenBleeding));
        member.LearnSkill(carried);
        member.LearnSkill(spare);

        // Read after both skills are learned, so the comparison shows the effect of forgetting
        // alone.
        var before = member.MaxHp;
        new HeroSkills(road.Life, member).Forget(spare);
        Assert.Equal((leads, leads), (member.MaxHp < before, told[^1].Contains("You lose")));
    }

    [Fact]
    public void TheSmithKeepsACoatForFiveMinutesAndGivesItBackBetter()
    {
        var time = new HandTurnedTime();
        var party = Wayfarer.New(time: time).Game;
        party.Team.AddMoney(5000);
        var bags = party.Team.Inventory;
        var coat = (Shield)bags.AddById(TestWorld.Catalogues.Items, "item.kiln-coat")!;
        var plain = bags.AddById(TestWorld.Catalogues.Items, "item.felt-coat")!;
        var anvil = new Anvil(party);
        Assert.DoesNotContain(plain, anvil.Pieces);

        anvil.Begin(anvil.Pieces.First(piece => piece == coat));
        // Collecting at once has to do nothing: the coat is still with the smith and not in the
        // bags.
        anvil.Collect();
        Assert.Null(bags.Find(coat.Id));

        // One second more than five minutes. The coat then comes back with 4 more defence, and the
        // anvil is free.
        time.Seconds += 301;
        anvil.Collect();
        Assert.Equal(74 + 4, ((Shield)bags.Find(coat.Id)!).Defence);
        Assert.Null(anvil.Work);
    }

    [Fact]
    public void ABookTeachesOneOfThemAndFallsApart()
    {
        var party = Wayfarer.New().Game;
        var pack = new PartyPack(party);
        var book = (SkillBook)party.Team.Inventory.AddById(TestWorld.Catalogues.Items, "book.flat-note")!;
        var reader = pack.Learners(book).First();

        pack.Teach(reader, book);

        Assert.True(reader.Knows(book.Skill.Id));
        Assert.Empty(party.Team.Inventory.SkillBooks);
        // The book is gone from the bags, but the object can still be asked about: its reader is
        // no longer among those who could learn from it.
        Assert.DoesNotContain(reader, pack.Learners(book));
        Assert.Equal(PartyTexts.NobodyBuys, pack.SellRefusal(book));
    }

    /// <summary>In coppers. Lessons, provisions and friends are for the road and can't be sold.</summary>
    private static int WorthOf(Award award) =>
        award.Id == "purse.coppers" ? award.Count : (TestWorld.Catalogues.Items.Find(award.Id)?.Price ?? 0) * award.Count;
}
