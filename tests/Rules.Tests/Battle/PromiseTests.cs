/*
 * Checks that the figures a player reads before a fight or a deal agree with what then happens in
 * a simulated life. Invitations and Deals map the name of a case to a routine that plays it, and
 * their keys are the theory data. Texts gather in valley.Read, where two regular expressions find
 * the numbers. For fights, a handler on Battle.Happened fills the counters, partly through Note,
 * and the test compares them with the last promise that was read. xUnit makes a new instance for
 * each case, so the counters begin at zero.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>What a card, a question or an answer promises is what happens: who comes to a fight, and what something costs and brings.</summary>
public sealed partial class PromiseTests
{
    /// <summary>
    /// Gifts, visits and training happen among the members and at the seat of Own, while Other
    /// holds or attacks the places that are fought over.
    /// </summary>
    private const string Own = FactionIds.CopperToll;
    private const string Other = FactionIds.RollingDrum;

    private readonly BattlingLife valley;
    /// <summary>
    /// Highest power among the foes that entered. Note raises this and the three maxima below it as
    /// foes come in.
    /// </summary>
    private int strongest;
    private int hardest;
    private int roundOfTheHardest;
    private int atOnce;
    private int count;
    /// <summary>
    /// Summed power of the allies that entered, without the hero. Only whether it is above zero
    /// matters, since it is checked against the sentence about companions.
    /// </summary>
    private int friends;

    public PromiseTests()
        : this(seed: 1)
    {
    }

    /// <summary>
    /// xUnit needs the public constructor without parameters. This one lets ShareOfTheToldBlow run
    /// the same invitation in many differently seeded lives.
    /// </summary>
    private PromiseTests(int seed) => valley = new BattlingLife(seed: seed);

    private bool IsOver => Battle.HasEnded || Battle.IsWon;

    private Playthrough Life => valley.Life;

    private BattleController Battle => valley.Battle;

    private Stocks Stocks => Life.Progress.Stocks;

    private Contests Contests => Life.Progress.Contests;

    /// <summary>
    /// An entry must see to it that the promise gets into valley.Read and that the fight starts, or
    /// is waiting in the dialogue that the test listens to afterwards. The dictionary is static, so
    /// a routine gets the instance to work on as its argument.
    /// </summary>
    private static readonly Dictionary<string, Action<PromiseTests>> Invitations = new()
    {
        ["a small place"] = test => test.EnterAfterReading(PlaceIds.ScarecrowField),
        ["a great place"] = test => test.EnterAfterReading(PlaceIds.GiantsDoorstep),
        ["a place with a leader"] = test => test.EnterAfterReading(PlaceIds.MushroomCourt),
        ["a held place"] = test => test.EnterAfterReading(PlaceIds.LeaningPines, Other),
        ["an own place that is wanted"] = test => test.EnterAfterReading(PlaceIds.LeaningPines, Own, Other),
        ["a place that others fight for"] = test => test.EnterAfterReading(PlaceIds.LeaningPines, FactionIds.WinterNeedle, Other),
        ["a place where a book was seen"] = test =>
        {
            // The place comes from the story event, so the event has to be taken on before its
            // place can be read.
            test.valley.TakeOn(EventIds.LostBook);
            test.EnterAfterReading(test.Life.Events.StoryEvent!.Place!);
        },
        ["a seat"] = test => test.StartAfterReading(Other, BattleKind.FactionAssault),
        ["a guest at a seat"] = test =>
        {
            test.valley.TakeOn(EventIds.UninvitedGuest);
            test.StartAfterReading(test.Life.Events.UninvitedGuestTask!.Place!, BattleKind.FactionTask);
        },
        ["the Bounty Barn"] = test => test.Open(PlaceIds.BountyBarn),
        ["Noon Stone"] = test => test.CompeteAfterReading(PlaceIds.NoonStone, BattleKind.DuelSeries),
        ["Anvil Fair"] = test => test.CompeteAfterReading(PlaceIds.AnvilFair, BattleKind.FreeForAll),
        ["Magpie Wood"] = test => test.CompeteAfterReading(PlaceIds.MagpieWood, BattleKind.MarkedUnit),
        ["Noon Stone as a founder"] = test =>
        {
            test.valley.Join(FactionIds.Founded, 3);
            test.CompeteAfterReading(PlaceIds.NoonStone, BattleKind.DuelSeries);
        },
        ["a step"] = test => test.Climb(7),
        ["the door behind the steps"] = test => test.Climb(Gauntlet.Steps),
        ["the Snuffed Hall"] = test =>
        {
            test.Life.Progress.Milestones.Victory = true;
            test.Life.OfferSeatBattle();
        },
        ["a trial of the Unlit"] = test =>
        {
            test.valley.Join(FactionIds.Outcasts, 3);
            test.Life.Progress.Means.AbsorbCharges = 0;
            test.Life.OfferSeatBattle();
        },
        ["a master with a book"] = test =>
        {
            test.Contests.PendingDuel = new PendingDuel { BookId = "book.heron-waits", MasterId = test.Life.Factions.FirstOfRank(5, Own).Id, Strength = 2 };
            test.Life.Progress.Milestones.Victory = true;
            test.Life.OfferMasterDuel();
        },
        ["a bout for a rank"] = test => test.TakeStep(EventIds.RankBout),
        ["a bout with an archer"] = test =>
        {
            foreach (var bags in test.Life.Factions.MembersOf(Own).Where(member => !member.IsHero).Select(member => member.Inventory))
            {
                // The bag is emptied before the bow goes in, so nothing else from it can be chosen
                // instead. The hero was filtered out above and keeps his things.
                bags.Bag.Clear();
                bags.AddById(test.Life.Catalogues.Items, "item.hedge-bow");
            }

            test.TakeStep(EventIds.RankBout);
        },
        ["a parcel"] = test => test.TakeStep(EventIds.SafePassage),
        ["a last stand"] = test => test.TakeStep(EventIds.LastStand),
        ["the Unlit on the road"] = test => test.Receive(FactionIds.Outcasts),
        ["the Long Table"] = test =>
        {
            test.valley.Join(FactionIds.Founded, 5);
            test.Receive(AnnouncedVisit.LongTable);
        },
        ["a promotion"] = test => test.AskToRise(2),
        ["the leader's chair"] = test => test.AskToRise(4),
        ["a tale"] = test => test.Hear(Tales.TwoLamps, 1),
        ["a tale of brothers"] = test => test.Hear(Tales.SameManThrice, 0),
        ["a tale with a crowd"] = test => test.Hear(Tales.LastPerformance, 0),
    };

    /// <summary>Each answers with the changes that its words have told, in their order.</summary>
    private static readonly Dictionary<string, Func<PromiseTests, int[]>> Deals = new()
    {
        ["a purse of jade"] = test => test.Give(gift => gift.Item is null, () => test.Stocks.Jade),
        ["a letter"] = test => test.Give(gift => gift.Item is not null, () => test.Life.Hero.Inventory.Find(ItemIds.LetterOfPraise)?.Count ?? 0),
        ["hours with a friend"] = test =>
        {
            // Filled by the callback once the number of hours is chosen. The loop below relies on
            // that having happened.
            Visit? visit = null;
            var (friend, herbs) = (test.Life.Factions.MembersOf(Own)[3], test.Stocks.Herbs);
            Visit.Ask(test.Life, friend, "How long?", hours => visit = Visit.Begin(test.Life, friend, hours));
            // BusyUntil is a point in time, but the words tell a duration. The start is therefore
            // noted before the visit is stepped through, and subtracted afterwards.
            var day = test.Life.Progress.Calendar.TicksElapsed;
            while (!visit!.IsOver)
                visit.Step();

            Assert.Contains(test.valley.Read, line => line.Contains(Mistvale.World.Calendar.DurationText(friend.BusyUntil - day)));
            // Lore and experience count together and are cut down to full tens, as integer
            // division drops the rest: 47 / 10 * 10 gives 40.
            return [visit.Hours, herbs - test.Stocks.Herbs, (visit.Tally.GetValueOrDefault("resource.lore") + visit.Tally.GetValueOrDefault("value.experience")) / 10 * 10];
        },
        ["hours in the yard"] = test =>
        {
            var grain = test.Stocks.Grain;
            // Set by the subscriber, which has to be in place before the training ground is used,
            // or the message would pass unheard. The second figure returned below is 100 - 73 =
            // 27, because .9 * .9 * .9 is .729.
            Training? training = null;
            test.Life.Messages.Subscribe<OpenTraining>(open => training = Training.Begin(test.Life, open.WithLore, open.Hours));
            test.valley.StartAt(Own);
            test.valley.WaitForCommand();
            new AreaServices(test.Battle).Use(AreaService.TrainingGround);
            test.valley.Player.Listen(test.Life.Dialogue);
            while (!training!.IsOver)
                training.Step();

            // Nine hours in ten are idle, or go to another weapon.
            return [grain - test.Stocks.Grain, 100 - (int)MathF.Round(100 * .9f * .9f * .9f)];
        },
        ["a founder's gift to a seat"] = test =>
        {
            test.valley.Join(FactionIds.Founded, 5);
            // The last option is the one that pays. It has to be set before StartAt, where the
            // question is asked.
            test.AlwaysAnswer(^1);
            Stock[] wanted = [Stock.Grain, Stock.Lore, Stock.Iron, Stock.Herbs];
            foreach (var stock in wanted)
                test.Stocks.Add(stock, 20000, ignoreCap: true);

            // Summed after the stocks were filled up, so the difference at the end is the gift
            // alone, whichever of the four stocks it was taken from.
            var before = wanted.Sum(stock => test.Stocks[stock]);
            test.valley.StartAt(Other, BattleKind.FactionAssault);

            // And half his strength, had he not paid.
            return [before - wanted.Sum(stock => test.Stocks[stock]), 50];
        },
        ["the savings of the Snuffed Hall"] = test =>
        {
            var jade = test.Stocks.Jade;
            test.AlwaysAnswer(^1);
            test.valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
            var hardest = 0f;
            // The condition also serves to look at the units: the highest damage factor is noted
            // before it is decided who falls, so allies count as well. The cast below drops the
            // fraction, so 2.9 would be compared as 2.
            test.valley.FellUntil(() => test.Battle.HasEnded, unit =>
            {
                hardest = Math.Max(hardest, unit.DamageDealtFactor);
                return !unit.IsAllyOf(test.Battle.HeroUnit!);
            });
            return [(int)hardest, test.Stocks.Jade - jade];
        },
        ["the hat behind the door"] = test =>
        {
            // Standing on the last step is what makes Climb lead to the door.
            test.Contests.GauntletStep = Gauntlet.Steps;
            var jade = test.Stocks.Jade;
            test.AlwaysAnswer(1);
            new Gauntlet(test.Life).Climb();
            test.valley.Player.Listen(test.Life.Dialogue);
            // Has to be read after the answer was given and before the fight is over, while the
            // price weighs on the hero. A factor of .7 becomes 70, the way a percentage is
            // written.
            var left = (int)MathF.Round(100 * test.Life.Hero.AttributeFactor);
            test.valley.FellUntil(() => test.Battle.HasEnded, unit => !unit.IsHero);
            return [left, test.Stocks.Jade - jade, test.Life.Hero.Inventory.Find(ItemIds.WickTrimmer)!.Count];
        },
    };

    /// <summary>
    /// The keys alone are handed to xUnit, as delegates would make no readable case names. A new
    /// entry in the dictionary becomes a test case by itself.
    /// </summary>
    public static TheoryData<string> Fights => [.. Invitations.Keys];

    public static TheoryData<string> Prices => [.. Deals.Keys];

    /// <summary>What somebody will have in his bag is drawn when the fight begins; the player reads about him before, and more than once.</summary>
    [Fact]
    public void WhoeverAsksTwiceWhatABlowWouldTakeIsToldTheSame()
    {
        // Twelve answers with only one distinct value among them are twelve equal answers.
        foreach (var member in Life.Factions.MembersOf(Other))
            Assert.Single(Enumerable.Range(0, 12).Select(_ => Ask(member)).Distinct());

        int Ask(Unit member)
        {
            // Moves the shared dice on between two questions, so a cost that was drawn from them
            // anew would soon differ.
            Life.Random.Next(2);
            return Life.CostOfABlow(member);
        }
    }

    [Theory]
    [MemberData(nameof(Prices))]
    public void WhatIsToldIsPaid(string deal)
    {
        // Brings a stock to 5000 from either side by adding the difference: 6200 in store adds
        // -1200. Enough is there for the deals, and changes start from a known level.
        foreach (var stock in Enum.GetValues<Stock>())
            Stocks.Add(stock, 5000 - Stocks[stock], ignoreCap: true);
        // Asked for a quantity, the player takes three, or fewer where fewer are allowed.
        valley.Player.Quantity = most => Math.Min(most, 3);
        var changes = Deals[deal](this);

        // One single line must hold exactly these numbers in this order. A further number in it,
        // or a missing one, makes the line fail, so what a routine returns has to follow the
        // wording.
        Assert.Contains(valley.Read, line => AnyNumber().Matches(line).Select(number => Parse(number.Value)).SequenceEqual(changes));
    }

    [Theory]
    [MemberData(nameof(Fights))]
    public void WhoeverIsToldComes(string invitation)
    {
        // With two juniors there is somebody who can come along, so the sentence about companions
        // can be tested both ways. Some invitations overwrite the rank.
        Life.Hero.Rank = 2;
        Life.Progress.Retinue.Juniors = 2;
        // Subscribed before the invitation runs, because an invitation may start the fight at once
        // and the first entries would be missed.
        Battle.Happened += told =>
        {
            // Passes over the hero himself, over objects, and over whoever enters before there is
            // a hero to measure sides and blows against.
            if (told is not BattleEvent.UnitEntered { Unit: { IsHero: false, Unit.IsObject: false } entered } || Battle.HeroUnit is not { } hero)
                return;

            if (hero.IsAllyOf(entered))
                friends += entered.Unit.Power;
            else
                Note(entered);
        };
        Invitations[invitation](this);
        // Works through the dialogue that the invitation left waiting. Where the promise or the
        // start of the fight lies in there, it comes only now.
        valley.Player.Listen(Life.Dialogue);
        // The last promise counts, as several may have been read on the way. Last throws if there
        // was none, so a silent invitation fails as well.
        var promise = Promise().Match(valley.Read.Last(line => Promise().IsMatch(line)));

        // First they come as they like, then all fall who do.
        valley.RunUntil(() => Battle.Round > 4 || IsOver);
        // Only foes are felled, so companions stay. This makes room for those still waiting, whom
        // the first four rounds need not have brought.
        valley.FellUntil(() => IsOver || Battle.IsFieldClear, unit => !unit.IsAllyOf(Battle.HeroUnit!));

        var (worth, many) = (Number(promise, "worth"), Number(promise, "many"));
        // Turns words into the number of foes on the field at once. With many at 6, "one by one"
        // gives 1, "together" gives 6, and a written 3 gives 3. Without the sentence both numbers
        // are 1.
        var some = promise.Groups["some"].Value switch { "one by one" => 1, "together" or "one after the other" => many, _ => Number(promise, "some") };

        // Where the strongest stayed at home, another one strikes. Whoever comes later finds another hero.
        var (least, most) = roundOfTheHardest == 1 ? (0.65f, 1.15f) : (0.4f, 1.7f);
        // The blow is compared only if the very foe that was told of came and the text named a
        // blow. For a told 200 the hardest may lie between 130 and 230 in the first round, and
        // between 80 and 340 later.
        if (strongest == worth && promise.Groups["blow"].Success)
            Assert.InRange(hardest, least * Number(promise, "blow"), most * Number(promise, "blow"));

        // Nobody stronger than promised may come, but the strongest may be up to three tenths
        // weaker: for 1,000 told, 700 to 1,000.
        Assert.InRange(strongest, 0.7f * worth, worth);
        // Companions must be mentioned exactly when they come, so silence about them is tested
        // too.
        Assert.Equal(promise.Groups["company"].Success, friends > 0);
        // "Together" is strict, as both bounds are then many. Otherwise half the number will do,
        // rounded down: 5 told allows 2 to 5.
        Assert.InRange(atOnce, promise.Groups["some"].Value == "together" ? many : some / 2, some);

        // Some fights are over when the one who matters has fallen.
        Assert.InRange(count, many / 3, many + 1);
    }

    /// <summary>Foes come from anywhere and strike from where they happen to stand, so the middle one of some fights counts.</summary>
    [Theory]
    [InlineData("a small place")]
    [InlineData("a bout for a rank")]
    [InlineData("a bout with an archer")]
    [InlineData("the Bounty Barn")]
    public void WhoeverStaysWhereHeBeginsIsStruckAsHardAsWasTold(string invitation)
    {
        // Each seed gets a life of its own, so no fight leaves traces in the next. Sorting 25
        // shares puts the median at index 12, where single odd fights carry no weight.
        var shares = Enumerable.Range(1, 25).Select(seed => new PromiseTests(seed).ShareOfTheToldBlow(invitation)).Order().ToList();

        Assert.InRange(shares[shares.Count / 2], 0.85f, 1.15f);
    }

    /// <summary>
    /// Lets the hero stand idle at his start until the foe of the told power begins a blow at him,
    /// and returns that blow as a share of the told one: 180 against 200 gives .9.
    /// </summary>
    private float ShareOfTheToldBlow(string invitation)
    {
        Life.Hero.Rank = 2;
        Invitations[invitation](this);
        valley.Player.Listen(Life.Dialogue);
        var promise = Promise().Match(valley.Read.Last(line => Promise().IsMatch(line)));
        var blow = 0;
        Battle.Happened += told =>
        {
            // Counts only while the hero is still in his starting area and the striker has the
            // promised power. The blow is foreseen from where both really stand, so the dice of
            // the actual hit play no part.
            if (told is BattleEvent.BlowBegan { Attacker: var striker, Target: { IsHero: true, Area.IsHeroStart: true } hero } && striker.Unit.Power == Number(promise, "worth"))
                blow = striker.ForeseePlain(hero);
        };
        while (blow == 0)
        {
            // A turn can be skipped only once the fight waits for the hero's command.
            valley.WaitForCommand();
            Battle.HeroUnit!.SkipTurn();
        }

        return (float)blow / Number(promise, "blow");
    }

    /// <summary>
    /// A sentence that is missing stands for one: a text without a count speaks of a single foe.
    /// </summary>
    private static int Number(Match promise, string what) => promise.Groups[what].Success ? Parse(promise.Groups[what].Value) : 1;

    /// <summary>
    /// Reads "12,400" as 12400 whatever the culture of the machine that runs the test.
    /// </summary>
    private static int Parse(string number) => int.Parse(number, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    private void Note(BattleUnit entered)
    {
        // The blow is told for where the hero comes in. Whoever has to come close for it stands beside him.
        var hero = Battle.HeroUnit!;
        // Both areas are kept and put back after the forecast, because the fight goes on with
        // these same units.
        var areas = (entered.Area, hero.Area);
        hero.Area = Battle.Field.Areas.First(area => area.IsHeroStart);
        // Whoever strikes from afar is measured without a place, everybody else in the area of the
        // hero.
        entered.Area = entered.HasEndlessReach || entered.HeldStyle.IsRangedKind() ? null : hero.Area;
        // The division takes out what currently changes the damage the hero suffers, which the
        // text could not know: 60 foreseen at a factor of .5 counts as 120.
        var blow = (int)(entered.ForeseePlain(hero) / hero.DamageTakenFactor);
        (entered.Area, hero.Area) = areas;
        // Equal blows keep the earlier round, which leads to the narrower bounds in the test if
        // that was the first.
        if (blow > hardest)
            (hardest, roundOfTheHardest) = (blow, Battle.Round);

        strongest = Math.Max(strongest, entered.Unit.Power);
        // Counted at an entry, since that is when the number of foes grows.
        atOnce = Math.Max(atOnce, Battle.Units.Count(unit => !unit.Unit.IsObject && !unit.IsAllyOf(Battle.HeroUnit!)));
        count++;
    }

    /// <summary>
    /// Only the worth is required. Companions, blow and numbers are optional sentences, but have to
    /// come in this order. The tests read the groups by name, so a change in the wording of the
    /// game has to be followed here.
    /// </summary>
    [GeneratedRegex(@"power of (?<worth>[\d,]+)\. Yours is .*?\.( Your companions add .*?(?<company>[\d,]+).*?\.)?( Where you begin, a plain blow of theirs takes about \D*(?<blow>[\d,]+)\D* of your [\d,]+ hit points\.)?( There are (?<many>\d+), and .*?(?<some>\d+|one by one|one after the other|together))?")]
    private static partial Regex Promise();

    /// <summary>
    /// The word boundary gives back a trailing comma, so "1,200, and" yields "1,200". A digit that
    /// runs into a letter, as in "3rd", is no match.
    /// </summary>
    [GeneratedRegex(@"\d[\d,]*\b")]
    private static partial Regex AnyNumber();

    /// <summary>Whatever he is asked, and he reads the answer first.</summary>
    private void AlwaysAnswer(Index which) => valley.Player.Decide = (_, options) =>
    {
        // The figures of a deal may stand in the answer itself, so its text joins what was read.
        valley.Read.Add(options[which]);
        // An index from the end is turned into a position: ^1 among three options is 2.
        return which.GetOffset(options.Count);
    };

    /// <summary>
    /// Gives the first gift that fits and returns what it cost and the goodwill it brought. The
    /// letters are added before anything is counted, so they do not show up as a change.
    /// </summary>
    private int[] Give(Func<Gift, bool> isMeant, Func<int> held)
    {
        Life.Hero.Inventory.AddById(Life.Catalogues.Items, ItemIds.LetterOfPraise, 5);
        var gifts = new Gifts(Life, Life.Factions.MembersOf(Own)[3]);
        var (before, goodwill) = (held(), gifts.Receiver.Goodwill);
        gifts.Give(gifts.Offers.First(isMeant));
        return [before - held(), gifts.Receiver.Goodwill - goodwill];
    }

    /// <summary>The card at the gate, as the screen shows it.</summary>
    private void ReadCard(string place) => valley.Read.Add(new PlaceMenu(Life, Life.Map.FindPlace(place)!).Opposition!.Against(Life));

    /// <summary>
    /// Owner and attacker are set before the card is read, so card and fight start from the same
    /// state. An attacker outweighs an owner: with both the place is contested, with an owner alone
    /// it is held, with neither it is a plain visit, and old claims are wiped out.
    /// </summary>
    private void EnterAfterReading(string place, string? owner = null, string? attacker = null)
    {
        var state = Life.Territory.StateOf(place);
        (state.Owner, state.Attacker) = (owner, attacker);
        ReadCard(place);
        valley.StartAt(place, attacker is not null ? BattleKind.ContestedPlace : owner is not null ? BattleKind.HeldPlace : BattleKind.PlaceVisit);
    }

    /// <summary>
    /// The card is read while the fight has not begun, as a player would do it.
    /// </summary>
    private void StartAfterReading(string place, BattleKind kind)
    {
        ReadCard(place);
        valley.StartAt(place, kind);
    }

    /// <summary>Whoever competes does so alone.</summary>
    private void CompeteAfterReading(string place, BattleKind kind)
    {
        // Keeps the two juniors of the test at home, and has to be set before the card is read, as
        // the card may mention companions.
        Life.Progress.Retinue.JoinBattles = false;
        StartAfterReading(place, kind);
    }

    /// <summary>
    /// Goes in through the menu of the place instead of StartAt, with nine safe conducts that are
    /// put into the bag only after the card was read.
    /// </summary>
    private void Open(string place)
    {
        ReadCard(place);
        Life.Hero.Inventory.AddById(Life.Catalogues.Items, ItemIds.SafeConduct, 9);
        new PlaceMenu(Life, Life.Map.FindPlace(place)!).Open();
    }

    private void Climb(int step)
    {
        // The step is stored first, because Climb takes no argument. The card has to be asked for
        // the same step, or it would tell of other foes.
        Contests.GauntletStep = step;
        var ladder = new Gauntlet(Life);
        valley.Read.Add(ladder.OppositionOn(step).Against(Life));
        ladder.Climb();
    }

    /// <summary>
    /// The same telling goes to the cast and to the tale, so that the foes read about are those who
    /// come.
    /// </summary>
    private void Hear(string tale, int telling)
    {
        valley.Read.Add(ChallengeScript.CastOf(tale).In(Life, telling).Against(Life));
        new Tales(Life).Begin(tale, telling);
    }

    /// <summary>
    /// Adds no text of its own: the promise has to come from the dialogue of the event. Listening
    /// and the choice of answers are arranged before the start, which may already ask.
    /// </summary>
    private void TakeStep(string id, params int[] answers)
    {
        var task = Life.Events.Build(id)!;
        valley.Player.Listen(Life.Dialogue);
        valley.Player.WillChoose(answers);
        valley.StartAt(task.Place!);
    }

    /// <summary>
    /// The visitors are announced before the hero is on the road, and the choice is offered once he
    /// is there.
    /// </summary>
    private void Receive(string visitors)
    {
        Life.Visitors.Announce(visitors, 0);
        valley.StartAt(PlaceIds.Roadside);
        Life.Visitors.OfferChoice();
    }

    /// <summary>
    /// A high level and many finished tasks go with the rank, so that the request leads to a fight.
    /// The services belong to a running battle, so it must first wait for a command.
    /// </summary>
    private void AskToRise(int rank)
    {
        Life.Hero.Rank = rank;
        Life.Hero.RaiseLevel(100);
        Life.Progress.Means.FactionTasksDone = 99;
        valley.StartAt(Own);
        valley.WaitForCommand();
        new AreaServices(Battle).AskToRise();
    }
}
