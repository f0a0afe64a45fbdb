/*
 * Plays a fight to its end and keeps a copy of the saved world at the last blow, at the decision
 * and at each question afterwards. Begin sets a fight up by name, Watch takes the copies through
 * Close, and GoOnToTheEnd finishes the live game, then loads and finishes each copy and compares
 * the outcomes. They share one save store, one live game and the list of copies, so Begin, Watch,
 * the felling and GoOnToTheEnd must follow in that order. Other tests close the game in the middle
 * of a fight and check what loading gives back, or compare line-ups with kept lines.
 */
using System.Text.Json.Nodes;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>
/// Whatever a fight brings stays, whenever the game is closed over it: with the last blow, before the word, before the
/// talk, at each question. Whoever loads finds the life that he would have had after reading to the end.
/// </summary>
public sealed class ClosedGameTests : IDisposable
{
    /// <summary>
    /// Count looks at this hall even in fights for which Begin lets the hero join another faction,
    /// so "in the own hall" means this one, whatever he belongs to by then.
    /// </summary>
    private const string Own = FactionIds.CopperToll;
    private const string Other = FactionIds.RollingDrum;

    /// <summary>Where he stands, what the clock says, draws that nobody has made yet, and news, which are worded by chance.</summary>
    private static readonly string[] Elsewhere = ["random", "currentPlace", "isInPlace", "lastClockTime", "lastDate", "untold"];

    /// <summary>
    /// xUnit builds a new instance for each test case, so each row writes into a folder of its own
    /// and rows cannot load one another's worlds.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-closed-").FullName;
    /// <summary>
    /// The live game and the loaded ones use the same store, so a world written here is what the
    /// next SaveSlot loads.
    /// </summary>
    private readonly SaveStore saves;
    private readonly BattlingLife valley;
    /// <summary>
    /// Also the sign that the last blow has fallen: the felling stops once something is in here,
    /// and Watch copies no question before that.
    /// </summary>
    private readonly List<(string When, byte[] World)> closed = [];

    /// <summary>What he answers, before and after: the first thing, unless a fight is about another.</summary>
    private int answer;

    /// <summary>
    /// Rank 5 is only the starting point that most rows count from; Begin sets another rank where a
    /// fight needs it, as with 0 for "a promotion" and 4 for "the leader's chair".
    /// </summary>
    public ClosedGameTests()
    {
        saves = new SaveStore(folder, new byte[32], new NoLog());
        valley = new BattlingLife(saves: saves);
        Life.Progress.Milestones.OpeningStoryPending = false;
        Life.Hero.Rank = 5;
    }

    /// <summary>Every kind of fight, and what it is for.</summary>
    public static TheoryData<string, string> Fights => new()
    {
        { "a place", "" },
        { "a held place", "places held -1" },
        { "a contested place", "" },
        { "captives of the Unlit", "places held -1, in the other hall -5, strength to bear -5" },
        { "the last seat", "seats +1, whispers -4, victory +1" },
        { "a seat again", "gear +1, seats +1" },
        { "a siege joined", "amber +1500, seats +1, sieges -1, whispers -3" },
        { "the own hall besieged", "amber +1500, sieges -1" },
        { "a guest who talks too much", "merit +4000" },
        { "the third bout for a rank", "merit +3000, bouts +1, whispers -1, may hand on +1" },
        { "a parcel", "merit +600" },
        { "a last stand", "merit +6000, guards -1" },
        { "a copy of a book", "merit +1000, sightings +1" },
        { "a book taken home", "merit +3000" },
        { "a book kept", "rank -3, merit +3000, books +1, in the own hall -2, friends -2" },
        { "a trial of the Unlit", "rank +1" },
        { "the chair of the Unlit", "rank +1, Snuffed Hall +1" },
        { "the Snuffed Hall", "jade +1000, Snuffed Hall +1" },
        { "a short tale", "jade +1000, lots +2, tales +1" },
        { "a long tale", "jade +2250, lots +4, tales +1" },
        { "a step", "trimmers +4, steps +1" },
        { "the door behind the steps", "jade +1200, trimmers +6, steps +1" },
        { "a master with a book", "books +1" },
        { "Noon Stone", "merit +6300" },
        { "Anvil Fair", "merit +6300" },
        { "Magpie Wood", "merit +6300" },
        { "Noon Stone as a founder", "rank +1" },
        { "a promotion", "rank +1" },
        { "the leader's chair", "rank +1, in the own hall -1" },
        { "a bout in the yard", "" },
        { "guards who saw him look", "skills of the hall +1" },
        { "a friend who gives his strength", "in the other hall -1, strength to bear -1" },
    };

    private Playthrough Life => valley.Life;

    private BattleController Battle => valley.Battle;

    private Contests Contests => Life.Progress.Contests;

    /// <summary>
    /// The store finishes first, because a write still under way in the folder could make the
    /// recursive delete fail.
    /// </summary>
    public void Dispose()
    {
        saves.Finish();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Takes the numbers before and after the fight and spells out the differences. A merit of 600
    /// more reads "merit +600", one guard fewer reads "guards -1", and an empty string means that
    /// nothing counted has changed.
    /// </summary>
    [Theory]
    [MemberData(nameof(Fights))]
    public void WhatWasWonStaysWon(string fight, string brings)
    {
        Begin(fight);
        // Counted after Begin, so what the set-up itself changes is no gain: the seats that "the
        // last seat" hands out beforehand do not show, only the one won.
        var before = Count();
        // Has to come before the first blow: its handlers fill the list that ends the felling in
        // the next line.
        Watch();
        // Objects are left standing, as they are no foes whose fall decides anything here.
        valley.FellUntil(() => closed.Count > 0, unit => !unit.IsAllyOf(Battle.HeroUnit!) && !unit.Unit.IsObject);
        GoOnToTheEnd();

        // The two counts are paired by position, not by name, which works because Count lists its
        // entries in a fixed order.
        var gains = Count().Zip(before, (now, then) => (now.What, Gain: now.Number - then.Number)).Where(change => change.Gain != 0);
        Assert.Equal(brings, string.Join(", ", gains.Select(change => $"{change.What} {change.Gain:+#;-#}")));
    }

    /// <summary>
    /// Here the hero himself is felled. There is no list of losses to compare; the assertions are
    /// those in GoOnToTheEnd, which hold each loaded game against the live one.
    /// </summary>
    [Theory]
    [InlineData("a place")]
    [InlineData("the last seat")]
    [InlineData("the own hall besieged")]
    [InlineData("a copy of a book")]
    [InlineData("a short tale")]
    [InlineData("Noon Stone")]
    [InlineData("the leader's chair")]
    public void WhatWasLostStaysLost(string fight)
    {
        Begin(fight);
        Watch();
        valley.FellUntil(() => closed.Count > 0, unit => unit.IsHero);
        GoOnToTheEnd();
    }

    /// <summary>Whoever takes a fight back has in hand again what he paid for it: a gift at a seat, or slips for a skill that somebody saw him learn.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFightThatIsTakenBackGivesItsPriceBack(bool isForSeat)
    {
        Stock[] gifts = [Stock.Grain, Stock.Lore, Stock.Iron, Stock.Herbs];
        // Far more than any gift should need, and past the cap, so that a lack of goods cannot
        // decide which answers are open.
        Array.ForEach(gifts, gift => Life.Progress.Stocks.Add(gift, 10_000, ignoreCap: true));
        Life.Hero.Inventory.AddById(Life.Catalogues.Items, ItemIds.ReadingSlip, 1000);
        // Taken after the goods are handed out and before anything is paid, as this is the sum
        // that loading must bring back.
        var had = Purse(Life);
        if (isForSeat)
            BringAGift();
        else
            BeSeenLearning();

        // The game is closed only when the fight is open and somebody else is on the field, so the
        // price has been paid and nothing is decided yet.
        valley.RunUntil(() => Battle.IsFightOpen && Battle.Units.Count > 1);
        Life.Close();
        // Without this the next check would pass as well if no price had ever been taken.
        Assert.NotEqual(had, Purse(Life));
        Assert.Equal(had, Purse(new SaveSlot(TestWorld.Host(saves: saves)).Load().Life!));

        // Adds the four stocks and the slips into one number. The slips must be in the inventory,
        // which the thousand given above make sure of.
        int Purse(Playthrough life) => gifts.Sum(gift => life.Progress.Stocks[gift]) + life.Hero.Inventory.Find(ItemIds.ReadingSlip)!.Count;
    }

    /// <summary>
    /// The two choices are queued before the start, because the questions they answer come up while
    /// the assault begins.
    /// </summary>
    private void BringAGift()
    {
        valley.Join(FactionIds.Founded, 5);
        valley.Player.WillChoose(1, 1);
        valley.StartAt(Other, BattleKind.FactionAssault);
    }

    /// <summary>
    /// Learns step by step in the foreign hall, taking option 1 while the share in the outlook is
    /// above one half and option 2 otherwise: 0.6 gives 1, exactly 0.5 gives 2. The share is read
    /// anew at each question, and the talk that follows is read at the end.
    /// </summary>
    private void BeSeenLearning()
    {
        valley.StartAt(Other, BattleKind.FactionVisit);
        valley.WaitForCommand();
        var insight = new Insight(Life, 3);
        valley.Player.Decide = (_, _) => insight.Outlook.Share > 0.5 ? 1 : 2;
        while (!insight.IsOver)
            insight.Step();

        valley.Player.Listen(Life.Dialogue);
    }

    /// <summary>They are on their way, and he stands on the road by himself: that is a fight as well, and can be taken back.</summary>
    [Fact]
    public void WhoeverLiesDownBeforeAnybodyHasComeMayGoBack()
    {
        // Whether anybody has arrived yet depends on the seed, so seeds are tried from 1 upwards
        // until one leaves the hero alone on the field.
        var seed = 1;
        var road = Raid(seed);
        while (road.Battle.Units.Count > 1)
            road = Raid(++seed);

        Assert.True(road.Battle.IsFightOpen);
        var canGoBack = false;
        // The chance to go back need only be there at one of the questions, so it is gathered with
        // |= and not overwritten by later ones. Answering 0 each time lets the story run on.
        road.Player.Decide = (_, _) =>
        {
            canGoBack |= road.Life is { Progress.LostFight: not null, CanTakeBackDefeat: true };
            return 0;
        };
        road.Battle.Visit.RequestLeave();
        // The defeat is over once the battle data speak of another place than the roadside.
        road.RunUntil(() => road.Battle.Data.PlaceId != PlaceIds.Roadside);
        Assert.True(canGoBack);
    }

    /// <summary>
    /// While the raid runs, a whisper has already counted it. The first check proves that; the
    /// second shows that a game closed at this point loads with the counts at zero, so the raid
    /// fought again does not add to its own earlier count.
    /// </summary>
    [Fact]
    public void ARaidThatIsTakenBackIsCountedOnce()
    {
        var road = Raid(1);
        Assert.Contains(road.Life.Progress.Whispers, whisper => whisper.Raids > 0);

        road.Life.Close();
        var again = new SaveSlot(TestWorld.Host(saves: saves)).Load().Life!;
        Assert.All(again.Progress.Whispers, whisper => Assert.Equal(0, whisper.Raids));
    }

    /// <summary>
    /// Puts the hero on the road before the visit is announced and the clock moves, so that they
    /// meet him there and not at a place. Returns with the fight waiting for his command. Each call
    /// makes a new life from its seed, but they share the store.
    /// </summary>
    private BattlingLife Raid(int seed)
    {
        var road = new BattlingLife(seed: seed, saves: saves);
        road.Life.Map.Traveller.PlaceAt(road.Life.Map.RoadPoints.First());
        road.Life.Visitors.Announce(FactionIds.Outcasts, 1);
        road.Life.AdvanceTick();
        road.Player.Listen(road.Life.Dialogue);
        road.WaitForCommand();
        return road;
    }

    /// <summary>They are asked about while others still fight; whoever closes the game over the first finds all of them, and the place that he won.</summary>
    [Fact]
    public void CaptivesWaitForTheirAnswer()
    {
        Begin("captives of the Unlit");
        // Used in place of Watch: one copy is enough, taken at the first question that finds
        // captives tied, before it is answered.
        valley.Player.Decide = (_, options) =>
        {
            if (closed.Count == 0 && Tied(Life) > 0)
                Close("the first of them");

            return Answer(options);
        };
        valley.FellUntil(() => closed.Count > 0, unit => !unit.IsAllyOf(Battle.HeroUnit!) && !unit.Unit.IsObject);
        Assert.Equal(0, Tied(Life));

        // The live game has gone on since, so the copy is put back for the next load to find.
        saves.Write(closed[0].World);
        var asked = 0;
        var player = new ScriptedPlayer { Decide = (_, options) => Answer(options) };
        var again = new SaveSlot(TestWorld.Host(player, saves)).Load().Life!;
        // Read before the story begins, since each answer takes a captive off the list. The
        // counting player is also put in only now, so that questions during loading would not be
        // counted.
        var waiting = Tied(again);
        player.Decide = (_, options) =>
        {
            asked++;
            return Answer(options);
        };
        again.BeginStory();
        player.Listen(again.Dialogue);
        Assert.True(waiting > 0);
        // One question for each captive and none left over: with three waiting, this expects three
        // asked and zero tied.
        Assert.Equal((waiting, 0), (asked, Tied(again)));
        Assert.Null(again.Territory.StateOf(PlaceIds.LeaningPines).Owner);
    }

    private static int Tied(Playthrough life) => life.Progress.Means.Captives.Count;

    /// <summary>When the hero is first asked what to do: who stands against whom, and what the script has done to them.</summary>
    [Fact]
    public void EveryFightIsAgainstThoseWhoBelongThere() => KeptLines.Compare("fights.txt", Fights.Select(row => row.Data.Item1).Concat(["a short tale at its truest", "the Snuffed Hall at its worst"]).Select(fight =>
    {
        // Begin changes ranks, owners and standings, so each fight gets a world of its own, which
        // is disposed of before the next one is made.
        using var scene = new ClosedGameTests();
        scene.Life.Factions.AddAncestor(scene.Life.Units.Create("unit.vey"));
        scene.Begin(fight);
        scene.valley.WaitForCommand();
        return $"{fight}: {scene.LineUp()}";
    }));

    /// <summary>
    /// Leaves out sides with nobody on the field or in reserve, which Describe could not name, and
    /// mentions the home ground only if it makes the hosts stronger. A guard of 0.2 reads "20%".
    /// </summary>
    private string LineUp()
    {
        var sides = Battle.Sides.Where(side => side.FieldUnits.Any() || side.Reserve.Count > 0).Select(Describe);
        var ground = Battle.HomeGround is { HostPower: > 0 } home ? $"; hosts take {home.HostGuard:0%} less and strike {home.HostPower:0%} harder" : "";
        return string.Join(" against ", sides) + ground;
    }

    /// <summary>
    /// Counts field and reserve together and names the side after its strongest member. Objects are
    /// in the number but weigh 0, so they give the name only if there is nobody else. The side must
    /// not be empty. Striking factors other than 1 are told once each: 1, 1.5 and 1.5 give a single
    /// "striking 1.5 times as hard".
    /// </summary>
    private static string Describe(BattleSide side)
    {
        Unit[] people = [.. side.FieldUnits.Select(unit => unit.Unit), .. side.Reserve];
        var factors = side.FieldUnits.Select(unit => unit.DamageDealtFactor).Where(factor => factor != 1).Distinct().Select(factor => $", striking {factor:0.0} times as hard");
        return $"{people.Length} {KindOf(people.MaxBy(unit => unit.IsObject ? 0 : unit.Power)!)}{string.Concat(factors)}";
    }

    /// <summary>Which hall, which member and which beast are drawn by chance; everybody else has a name, and figures of a tale their strength.</summary>
    private static string KindOf(Unit strongest) => strongest switch
    {
        { IsHero: true } => "with the hero",
        { Scripted: true } => $"led by {strongest.DisplayName} of {strongest.MaxHp} hit points",
        { Faction: Own } => "of his own hall",
        { Faction: { } faction } when FactionIds.Main.Contains(faction) => "of another hall",
        { Kind: UnitKind.Beast } => "who live there",
        _ => $"led by {strongest.DisplayName}",
    };

    /// <summary>What a fight is for. What each foe leaves behind is another matter.</summary>
    private List<(string What, int Number)> Count()
    {
        var (progress, inventory) = (Life.Progress, Life.Hero.Inventory);
        // The order must be the same at each call, as the entries are later paired by position.
        // Seats are whole hundreds of the summed conquest, so 100 and 60 make 1. What is only true
        // or false counts as 1 or 0, and so appears as +1 when a fight brings it about.
        return
        [
            ("rank", Life.Hero.Rank),
            ("jade", progress.Stocks.Jade),
            ("lots", progress.Stocks.Lots),
            ("amber", progress.Stocks.Amber),
            ("merit", progress.Stocks.Merit),
            ("trimmers", inventory.Find(ItemIds.WickTrimmer)?.Count ?? 0),
            ("books", inventory.SkillBooks.Count),
            ("gear", progress.Gear.Pieces.Count),
            ("seats", progress.Standings.Sum(standing => standing.Conquest) / 100),
            ("places held", progress.Map.Places.Values.Count(place => place.Owner is not null)),
            ("sieges", progress.Map.Places.Values.Count(place => place.Siege != SiegeState.None)),
            ("bouts", Contests.TownDuelsWon),
            ("sightings", Contests.LostBooksSought),
            ("steps", Contests.GauntletStep),
            ("tales", Contests.TaleStages.Count),
            ("guards", progress.Lineage.SeatGuardsLeft),
            ("in the own hall", Life.Factions.MembersOf(Own).Count),
            ("in the other hall", Life.Factions.MembersOf(Other).Count),
            ("skills of the hall", Life.Factions.FindFaction(Own)!.Library.Count),
            ("friends", Life.Factions.Friends.Count),
            ("whispers", progress.Whispers.Count),
            ("strength to bear", progress.Means.AbsorbCharges),
            ("victory", progress.Milestones.Victory ? 1 : 0),
            ("Snuffed Hall", progress.Milestones.SeatBattleWon ? 1 : 0),
            ("may hand on", progress.Milestones.SuccessionEarned ? 1 : 0),
        ];
    }

    /// <summary>
    /// Sets the world up first and starts the fight last, because the fight is built from ranks,
    /// owners and standings as they are then. An unknown name throws, so a row in Fights without a
    /// case here fails at once.
    /// </summary>
    private void Begin(string fight)
    {
        switch (fight)
        {
            case "a place":
                valley.StartAt(PlaceIds.GiantsDoorstep);
                break;
            case "a held place":
                Hold(PlaceIds.LeaningPines, Other, null);
                valley.StartAt(PlaceIds.LeaningPines, BattleKind.HeldPlace);
                break;
            case "a contested place":
                Hold(PlaceIds.LeaningPines, Own, Other);
                valley.StartAt(PlaceIds.LeaningPines, BattleKind.ContestedPlace);
                break;
            case "captives of the Unlit":
                // The same place and holder as in "a held place"; only belonging to the Unlit
                // differs, and with it come captives and what is done with them.
                valley.Join(FactionIds.Outcasts, 4);
                Hold(PlaceIds.LeaningPines, Other, null);
                valley.StartAt(PlaceIds.LeaningPines, BattleKind.HeldPlace);
                break;
            case "the last seat":
                // Each main hall but one counts as taken, so this victory completes them and the
                // row expects "victory +1" besides the seat.
                foreach (var faction in FactionIds.Main.Where(faction => faction != Other))
                    Life.Progress.Standings[faction].Conquest = 100;
                Life.Progress.Whispers.Add(new Whisper { UnitId = Life.Factions.MembersOf(Other)[0].Id });
                valley.StartAt(Other, BattleKind.FactionAssault);
                break;
            case "a seat again":
                // The seat is already worth one full hundred, so "seats +1" means that the sum
                // reaches the next.
                Life.Progress.Standings[Other].Conquest = 100;
                valley.StartAt(Other, BattleKind.FactionAssault);
                break;
            case "a siege joined":
                Besiege(Other);
                valley.StartAt(Other, BattleKind.FactionAssault);
                break;
            case "the own hall besieged":
                Besiege(Own);
                // Started directly, because the attackers have to be named as a team; the opening
                // talk is then read here.
                BattleData.StartBattle(Life, Own, BattleKind.FactionAssault, BattleParty.WithStayers, teams: [Life.Factions.MembersOf(Other)]);
                valley.Player.Listen(Life.Dialogue);
                break;
            case "a guest who talks too much":
                valley.TakeOn(EventIds.UninvitedGuest);
                valley.StartAt(Life.Events.UninvitedGuestTask!.Place!, BattleKind.FactionTask);
                break;
            case "the third bout for a rank":
                // Two bouts are behind him, so the one that follows is the third.
                Contests.TownDuelsWon = 2;
                TakeStep(EventIds.RankBout);
                break;
            case "a parcel":
                TakeStep(EventIds.SafePassage);
                break;
            case "a last stand":
                TakeStep(EventIds.LastStand);
                break;
            case "a copy of a book":
                TakeStep(EventIds.LostBook);
                break;
            case "a book taken home":
                // With two sightings behind him the same step leads to the book itself and not to
                // a copy. What he answers then decides between this row and "a book kept".
                Contests.LostBooksSought = 2;
                TakeStep(EventIds.LostBook);
                break;
            case "a book kept":
                Contests.LostBooksSought = 2;
                // Friends from his own hall, so that the row can show whom he loses by keeping the
                // book. The list is fixed before the loop, as adding friends while walking through
                // the members might disturb the walk.
                foreach (var friend in Life.Factions.MembersOf(Own).Where(unit => !unit.IsHero).Take(4).ToList())
                    Life.Factions.AddFriend(friend);
                TakeStep(EventIds.LostBook);
                answer = 1;
                break;
            case "a trial of the Unlit":
                // The next fights share place and kind. What they bring depends on whether he
                // belongs to the Unlit, and at which rank: 3 makes it a trial, 4 brings the chair,
                // and a stranger gets the jade.
                valley.Join(FactionIds.Outcasts, 3);
                valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
                break;
            case "the chair of the Unlit":
                valley.Join(FactionIds.Outcasts, 4);
                valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
                break;
            case "the Snuffed Hall":
                valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
                break;
            // Not among the rows of Fights; only the line-ups ask for it. The choice is queued
            // first, as it is made on the way in.
            case "the Snuffed Hall at its worst":
                valley.Player.WillChoose(2);
                valley.StartAt(PlaceIds.SnuffedHall, BattleKind.OutcastsSeat);
                break;
            case "a short tale":
                new Tales(Life).Begin(Tales.KingsBirthday, 1);
                valley.Player.Listen(Life.Dialogue);
                break;
            case "a short tale at its truest":
                new Tales(Life).Begin(Tales.KingsBirthday, 2);
                valley.Player.Listen(Life.Dialogue);
                break;
            case "a long tale":
                new Tales(Life).Begin(Tales.LeakingTower, 2);
                valley.Player.Listen(Life.Dialogue);
                break;
            case "a step":
                new Gauntlet(Life).Climb();
                valley.Player.Listen(Life.Dialogue);
                break;
            case "the door behind the steps":
                // Sets the count to the full number of steps, so the climb leads to the door; the
                // row still expects the count to rise by one.
                Contests.GauntletStep = Gauntlet.Steps;
                new Gauntlet(Life).Climb();
                valley.Player.Listen(Life.Dialogue);
                break;
            case "a master with a book":
                Contests.PendingDuel = new PendingDuel { BookId = "book.heron-waits", MasterId = Life.Factions.FirstOfRank(5, Other).Id };
                Life.Progress.Milestones.Victory = true;
                Life.OfferMasterDuel();
                valley.Player.Listen(Life.Dialogue);
                break;
            case "Noon Stone":
                valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
                break;
            case "Anvil Fair":
                valley.StartAt(PlaceIds.AnvilFair, BattleKind.FreeForAll);
                break;
            case "Magpie Wood":
                valley.StartAt(PlaceIds.MagpieWood, BattleKind.MarkedUnit);
                break;
            case "Noon Stone as a founder":
                valley.Join(FactionIds.Founded, 3);
                valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
                break;
            case "a promotion":
                Life.Hero.Rank = 0;
                valley.StartAt(Own);
                // The opponents come from the data of the running visit, so the hall must be
                // entered first, and with the low rank already set.
                valley.Tell(new StartPromotionBrawl(((FactionBattleData)Battle.Data).PromotionOpponents(Life)));
                break;
            case "the leader's chair":
                Life.Hero.Rank = 4;
                // A duel with a master of the same hall is pending as well, yet the row expects
                // only the rank and one member fewer, and no book.
                Contests.PendingDuel = new PendingDuel { BookId = "book.heron-waits", MasterId = Life.Factions.FirstOfRank(5, Own).Id };
                valley.StartAt(Own);
                valley.Tell(new StartFinalPromotion(Life.Factions.MembersUpToRank(Own, 5, 6)));
                break;
            case "a bout in the yard":
                valley.StartAt(Own);
                valley.WaitForCommand();
                valley.Tell(new ChallengeUnit(Life.Factions.MembersOf(Own)[^1]));
                break;
            case "guards who saw him look":
                var skill = Life.Catalogues.Skills.MakeSkill(SkillId.ShutTheGate);
                // Taken out of the hall's library beforehand: if the skill were there already, the
                // count could not rise by one.
                Life.Factions.PlayerFaction!.Library.Remove(skill.Id);
                valley.StartAt(Other, BattleKind.FactionVisit);
                valley.Tell(new InsightGained(Noticed: true, skill, Tier: 1));
                break;
            case "a friend who gives his strength":
                valley.Join(FactionIds.Outcasts, 2);
                valley.StartAt(Other, BattleKind.FactionVisit);
                valley.Tell(new StartHandicapDuel(Life.Factions.MembersOf(Other)[^1], 0.6f));
                break;
            default:
                throw new ArgumentException(fight);
        }
    }

    /// <summary>
    /// Overwrites both at once, so null for the attacker also ends an earlier contest.
    /// </summary>
    private void Hold(string place, string owner, string? attacker) =>
        (Life.Territory.StateOf(place).Owner, Life.Territory.StateOf(place).Attacker) = (owner, attacker);

    /// <summary>
    /// Leaves the siege running with ticks to spare, so that it is still there when the fight
    /// starts and Count can see it go.
    /// </summary>
    private void Besiege(string faction)
    {
        Life.Progress.Lineage.SpecialStage = 3;
        var seat = Life.Territory.StateOf(faction);
        (seat.Siege, seat.SiegeTicksLeft) = (SiegeState.Running, 36);
    }

    /// <summary>
    /// The event must be one that can be built now and has a place. Answers are queued after its
    /// first talk is read, so they go to the questions on the way into the fight.
    /// </summary>
    private void TakeStep(string id, params int[] answers)
    {
        var task = Life.Events.Build(id)!;
        valley.Player.Listen(Life.Dialogue);
        valley.Player.WillChoose(answers);
        valley.StartAt(task.Place!);
    }

    /// <summary>From the last blow on, whatever would lie on the disk is kept: at each thing that happens, and at each question.</summary>
    private void Watch()
    {
        Battle.Happened += told =>
        {
            if (told is BattleEvent.LastBlowFell or BattleEvent.FightDecided)
                Close(told.GetType().Name);
        };
        // Questions during the fight are only answered. Once the last blow has fallen, the world
        // is copied before the answer is given, so a loaded game has to come to that question by
        // itself.
        valley.Player.Decide = (question, options) =>
        {
            if (closed.Count > 0)
                Close($"'{question}{string.Join('/', options)}'");

            return Answer(options);
        };
    }

    /// <summary>
    /// Falls back to the first option where the wanted one is blank. With answer 1 each question
    /// must therefore offer at least two options.
    /// </summary>
    private int Answer(IReadOnlyList<string> options) => options[answer].Length > 0 ? answer : 0;

    /// <summary>
    /// The live game plays on after this. The bytes are read back at once, because the next close
    /// replaces what is in the store.
    /// </summary>
    private void Close(string when)
    {
        Life.Close();
        closed.Add((when, saves.Read().Content!));
    }

    /// <summary>Reads everything, leaves the place, and compares.</summary>
    private void GoOnToTheEnd()
    {
        // The live game is finished and described first; what it ends with is the measure for each
        // copy.
        Leave(valley.Player, Life);
        var expected = Describe(Life.Write());
        foreach (var (when, world) in closed)
        {
            saves.Write(world);
            var player = new ScriptedPlayer { Decide = (_, options) => Answer(options) };
            var again = new SaveSlot(TestWorld.Host(player, saves)).Load().Life!;
            again.BeginStory();
            Leave(player, again);
            var found = Describe(again.Write());
            // Compared part by part, so that a failure names the part and the moment of closing. A
            // part missing from the loaded game fails here too, by its key.
            foreach (var (part, value) in expected)
                Assert.True(value == found[part], $"Closed at {when}, '{part}' differs: {Difference(value, found[part])}");
        }
    }

    /// <summary>
    /// Reads twice, since ending the battle can bring up more talk. A clock still held at the end
    /// would mean that something waits for the player.
    /// </summary>
    private static void Leave(ScriptedPlayer player, Playthrough life)
    {
        player.Listen(life.Dialogue);
        if (life.IsInBattle)
            life.Battle.EndBattle();

        player.Listen(life.Dialogue);
        Assert.False(life.IsClockHeld);
    }

    /// <summary>
    /// Splits the world into its top-level parts as JSON text, without those that may rightly
    /// differ. As text is compared, the order inside a part counts as well.
    /// </summary>
    private static Dictionary<string, string> Describe(byte[] world) =>
        JsonNode.Parse(world)!.AsObject().Where(part => !Elsewhere.Contains(part.Key)).ToDictionary(part => part.Key, part => part.Value!.ToJsonString());

    /// <summary>
    /// Counts the equal characters at the start: "abcd" and "abXd" give 2. If one text is the
    /// beginning of the other, this is the length of the shorter.
    /// </summary>
    private static string Difference(string expected, string found)
    {
        var at = expected.Zip(found).TakeWhile(pair => pair.First == pair.Second).Count();
        return $"…{Cut(expected, at)}… and not …{Cut(found, at)}…";
    }

    /// <summary>
    /// Up to 60 characters on either side, kept within the text: position 10 of 200 gives
    /// characters 0 to 70.
    /// </summary>
    private static string Cut(string text, int at) => text[Math.Max(0, at - 60)..Math.Min(text.Length, at + 60)];
}
