/*
 * Runs a table of conversations in a hall and checks both what the hero is told and what follows.
 * Each entry holds the label he presses, the hall he stands in, a change to the starting state,
 * and the expected words or consequence. A test looks its entry up by name, builds a fresh scene,
 * applies the change, and only then lets the talk begin. The scene records the lines read and the
 * messages for visits, gifts and challenges, and the expectations are checked against those
 * records or against the life itself.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Who stands before whom in a hall, what the hero asks, and what he hears or what comes of it.</summary>
public sealed class HallTalkTests
{
    /// <summary>
    /// The life in each scene is created with this hall as its own, so an entry naming it takes
    /// place at the home seat, and any other entry is a visit.
    /// </summary>
    private const string Own = FactionIds.CopperToll;
    private const string Other = FactionIds.RollingDrum;

    /// <summary>A hero of rank 3 with charm 60 speaks to somebody of rank 2 who thinks little of him. Each line changes what it is about.</summary>
    private static readonly Dictionary<string, Talk> Talks = new()
    {
        ["a bout with a stranger"] = new(VisitTexts.Fight) { Leads = talk => talk.Battle.Units.Count == 2 },
        ["a bout with a recruit"] = new(VisitTexts.Fight) { Arrange = (_, unit) => unit.Rank = 0, Leads = talk => talk.Battle.Units.Count == 2 },
        ["company with somebody who is away"] = new(VisitTexts.Company) { Arrange = (life, unit) => unit.BusyUntil = life.Progress.Calendar.TicksElapsed + 36, Hears = VisitTexts.AwayFor },
        ["somebody with whom he has had tea"] = new(VisitTexts.Company) { Arrange = (life, unit) => unit.BusyUntil = life.Progress.Calendar.TicksElapsed + 36, Hears = VisitTexts.GreetAfterVisit },
        ["the leader after a lost fight for a rank"] = new(VisitTexts.Expel, Own)
        {
            Arrange = (life, unit) => (unit.Rank, life.Progress.Contests.Defeats[RankFight.StakeAt(Own)]) = (GameConstants.TopRank, 1),
            Hears = FactionCatalogue.WordAfterRankFight(Own),
        },
        ["company with somebody less charming"] = new(VisitTexts.Company) { Arrange = (_, unit) => unit.BaseCharm = 0, Leads = talk => talk.Heard<OpenVisit>() },
        ["company by a rank's charm"] = new(VisitTexts.Company)
        {
            Arrange = (life, unit) => (life.Hero.Rank, life.Hero.BaseCharm, unit.Rank, unit.BaseCharm) = (5, 85, 1, 62),
            Leads = talk => talk.Heard<OpenVisit>(),
        },
        ["friendship too early"] = new(VisitTexts.Friendship) { Hears = VisitTexts.NotYetFriends },
        ["friendship with an enemy"] = new(VisitTexts.Friendship) { Arrange = (_, unit) => unit.Goodwill = -1, Hears = HouseTexts.NoGiftsFromYou },
        ["company with an enemy"] = new(VisitTexts.Company) { Arrange = (_, unit) => unit.Goodwill = -7500, Hears = HouseTexts.NoGiftsFromYou },
        ["friendship in time"] = new(VisitTexts.Friendship) { Arrange = (_, unit) => unit.Goodwill = 100_000, Leads = talk => talk.Life.Factions.Friends.Contains(talk.Unit) },
        ["one friend too many"] = new(VisitTexts.Friendship)
        {
            Arrange = (life, _) => life.Factions.Friends.AddRange(life.Factions.MembersOf(FactionIds.AshenReed).Take(FactionRegistry.MostFriends)),
            Hears = VisitTexts.EnoughFriends,
        },
        ["a gift for an enemy"] = new(VisitTexts.Gift) { Arrange = (_, unit) => unit.Goodwill = -1, Hears = HouseTexts.NoGiftsFromYou },
        ["a gift out of reach"] = new(VisitTexts.Gift) { Arrange = (_, unit) => unit.BaseCharm = 85, Hears = HouseTexts.GiftTooForward },
        ["a gift upwards"] = new(VisitTexts.Gift) { Arrange = (_, unit) => unit.Rank = 4, Hears = VisitTexts.GiftUpwards, Leads = talk => talk.Heard<OpenGifts>() },
        ["a gift among men"] = new(VisitTexts.Gift)
        {
            Arrange = (life, unit) => unit.Gender = life.Hero.Gender,
            Leads = talk => talk.Heard<OpenGifts>() && !talk.Read.Exists(line => line.Contains("Go on?")),
        },
        ["an invitation for a leader"] = new(VisitTexts.Invite) { Arrange = (_, unit) => unit.Rank = 5, Hears = VisitTexts.InviteLeader },
        ["an invitation into a small hall"] = new(VisitTexts.Invite) { Arrange = (life, _) => life.Progress.Standings[Other].Power = 1_000_000, Hears = VisitTexts.HallTooSmall },
        ["an invitation too early"] = new(VisitTexts.Invite) { Arrange = (life, _) => life.Progress.Standings[Other].Power = 0, Hears = VisitTexts.InviteNeedsGoodwill },
        ["an invitation in time"] = new(VisitTexts.Invite)
        {
            Arrange = (life, unit) => (life.Progress.Standings[Other].Power, unit.Goodwill) = (0, 15_000),
            Leads = talk => talk.Unit.Faction == Own && !talk.Life.Factions.MembersOf(Other).Contains(talk.Unit),
        },
        ["sending a senior away"] = new(VisitTexts.Expel, Own) { Arrange = (_, unit) => unit.Rank = 3, Hears = VisitTexts.ExpelTooHigh },
        ["sending somebody away"] = new(VisitTexts.Expel, Own)
        {
            Arrange = (life, unit) => life.Factions.AddFriend(unit),
            Leads = talk => talk.Unit.Faction != Own && talk.Unit.Goodwill == -10_000 && talk.Life.Factions.Friends.Count == 0,
        },
    };

    /// <summary>
    /// Only the names go to the test runner. The entry with its delegates is fetched from the table
    /// inside the test, so a failing case is reported under a readable name.
    /// </summary>
    public static TheoryData<string> Names => [.. Talks.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void EachQuestionHasItsAnswer(string name)
    {
        var talk = Talks[name];
        var scene = new Scene(talk.Faction);
        // This has to follow the scene's constructor, which sets rank, goodwill and charm itself
        // and would overwrite whatever the entry arranged.
        talk.Arrange(scene.Life, scene.Unit);

        scene.Ask(talk.Press);

        // A text may hold several forms separated by blank lines, and one of them is enough. Names
        // and numbers are filled in where the braces stand, so only the longest stretch between
        // braces is looked for. In "Come back in {0} days, friend" that would be " days, friend".
        if (talk.Hears is { } words)
            Assert.Contains(scene.Read, line => words.Split("\n\n").Any(form => line.Contains(Longest(form))));
        // An entry with a consequence must see it come true. An entry without one falls back to
        // HasLed and expects false, so a refusal also fails here if a visit, gift or challenge
        // message was sent after all.
        Assert.Equal(talk.Leads is not null, (talk.Leads ?? (after => after.HasLed))(scene));
    }

    /// <summary>Whoever hears no still stands before the other, and may ask for something else.</summary>
    [Theory]
    [InlineData("company with somebody who is away")]
    [InlineData("friendship too early")]
    [InlineData("a gift for an enemy")]
    [InlineData("an invitation too early")]
    [InlineData("sending a senior away")]
    public void ARefusalEndsNoTalk(string name)
    {
        var talk = Talks[name];
        var scene = new Scene(talk.Faction);
        talk.Arrange(scene.Life, scene.Unit);
        // The player is not set to listen here, because he would answer the menu and go on to the
        // end. The test takes the greeting lines off by hand until something other than a plain
        // line comes first.
        new UnitToken(scene.Battle, scene.Unit).Touch();
        while (scene.Life.Dialogue.First is DialogueLine greeting)
            scene.Life.Dialogue.Remove(greeting);

        // Fails here if the greeting was followed by nothing or by something other than a choice.
        var menu = Assert.IsType<DialogueChoice>(scene.Life.Dialogue.First);
        // The label must equal an option exactly, whereas Ask is content with the beginning of
        // one.
        menu.Pick(menu.Options.ToList().IndexOf(talk.Press));

        // It must be the very same menu object, still at the front, and not a new one with equal
        // options.
        Assert.Same(menu, scene.Life.Dialogue.First);
    }

    /// <summary>The part of a text that no name or number breaks up.</summary>
    private static string Longest(string words) => words.Split('{', '}').MaxBy(part => part.Length)!;

    /// <summary>
    /// What one entry needs. Unless it says otherwise, the talk takes place in the other hall.
    /// </summary>
    private sealed record Talk(string Press, string Faction = Other)
    {
        /// <summary>
        /// Changes the life or the person spoken to before the first word. By default nothing
        /// changes, and the scene's own values decide the answer.
        /// </summary>
        public Action<Playthrough, Unit> Arrange { get; init; } = (_, _) => { };

        /// <summary>
        /// The text that must be read, with its placeholders still in it. Null skips the check of
        /// words and leaves the consequence alone to be judged.
        /// </summary>
        public string? Hears { get; init; }

        /// <summary>What has come of it; none where it ends with a refusal.</summary>
        public Func<Scene, bool>? Leads { get; init; }
    }

    /// <summary>
    /// One hero before one member of a hall, in a state where a single change is enough to tip an
    /// answer.
    /// </summary>
    private sealed class Scene
    {
        private readonly BattlingLife valley = new(Own);
        /// <summary>
        /// Filled only by the three kinds of message subscribed to in the constructor. Other
        /// consequences, such as a new friend or a change of hall, have to be read from the life.
        /// </summary>
        private readonly List<Message> told = [];

        /// <summary>
        /// Waits until the hero may give a command before touching ranks and feelings, so that the
        /// entries start from settled values.
        /// </summary>
        public Scene(string faction)
        {
            valley.StartAt(faction, faction == Own ? BattleKind.HomeSeat : BattleKind.FactionVisit);
            valley.WaitForCommand();
            // The sixth member in the list, so the hall needs at least six. With rank 2 against
            // the hero's 3, an entry such as the gift upwards only has to raise the member to 4.
            Unit = Life.Factions.MembersOf(faction)[5];
            (Unit.Rank, Unit.Goodwill, Unit.BaseCharm) = (2, 0, 60);
            // The two differ in gender by default, so the entry about a gift among men has to make
            // them alike.
            Unit.Gender = Life.Hero.Gender == Gender.Woman ? Gender.Man : Gender.Woman;
            (Life.Hero.Rank, Life.Hero.BaseCharm) = (3, 60);
            Life.Messages.Subscribe<OpenVisit>(told.Add);
            Life.Messages.Subscribe<OpenGifts>(told.Add);
            Life.Messages.Subscribe<ChallengeUnit>(told.Add);
            // Whatever was read on the way in is dropped, so that an expected text can only come
            // from the talk itself.
            Read.Clear();
        }

        public Playthrough Life => valley.Life;

        public BattleController Battle => valley.Battle;

        public Unit Unit { get; }

        public List<string> Read => valley.Read;

        /// <summary>
        /// True once a visit, a gift screen or a challenge was announced, whichever it was.
        /// </summary>
        public bool HasLed => told.Count > 0;

        public bool Heard<T>() => told.Exists(message => message is T);

        /// <summary>
        /// Holds the whole conversation, from stepping up to the member until the player has
        /// listened to the end.
        /// </summary>
        public void Ask(string what)
        {
            // This answers every choice that comes up, not just the first menu. Where no option
            // begins with the wanted label, as in a follow-up question, the last option is taken:
            // with three options that is index 2.
            valley.Player.Decide = (_, options) => options.ToList().FindIndex(option => option.StartsWith(what, StringComparison.Ordinal)) is >= 0 and var meant ? meant : options.Count - 1;
            new UnitToken(Battle, Unit).Touch();
            valley.Player.Listen(Life.Dialogue);
        }
    }
}
