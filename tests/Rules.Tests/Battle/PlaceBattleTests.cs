/*
 * Plays whole fights at places through BattlingLife, which joins a game, its battle and a scripted
 * player. A test sets owners, standings, tasks and answers first, then opens the fight with
 * StartAt and drives it on by felling chosen units until a condition holds. Results are read from
 * the territory, the stocks, the active tasks and the lines the player has read. Answers must be
 * in place before the call that raises the question, and values to compare before the fight
 * changes them.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Fights for places, and visitors who come in the middle of them.</summary>
public sealed class PlaceBattleTests
{
    private const string Place = PlaceIds.LeaningPines;
    private const string Holder = FactionIds.RollingDrum;

    /// <summary>
    /// Positions in the list of answers, as the scripted player returns them.
    /// </summary>
    private const int Fight = 0;
    private const int Wait = 1;

    /// <summary>
    /// xUnit makes a new instance for each test case, so owners, tasks and answers set in one don't
    /// reach the next.
    /// </summary>
    private readonly BattlingLife valley = new();

    private BattleController Battle => valley.Battle;

    /// <summary>
    /// Looked up anew at each use, so the conditions passed to FellUntil see the owner change while
    /// the fight runs.
    /// </summary>
    private PlaceState State => valley.Life.Territory.StateOf(Place);

    private Unit Hero => valley.Life.Hero;

    /// <summary>
    /// The size of the garrison goes with the hero's own rank: at rank 3 he meets ten led by a rank
    /// 3, at rank 1 eight led by a rank 2.
    /// </summary>
    [Theory]
    [InlineData(FactionIds.CopperToll, 3, 10, 3)]
    [InlineData(FactionIds.Outcasts, 1, 8, 2)]
    public void WhoBeatsAllThatHoldAPlaceFreesIt(string faction, int rank, int count, int leaderRank)
    {
        valley.Join(faction, rank);
        State.Owner = Holder;
        valley.StartAt(Place, BattleKind.HeldPlace);

        // Read straight after the start, while the holders are still together in reserve with
        // their leader in front.
        var force = Battle.Sides[2].Reserve;
        Assert.Equal(count, force.Count);
        Assert.Equal(leaderRank, force[0].Rank);
        Assert.All(force.Skip(1), unit => Assert.True(unit.Rank < leaderRank));

        var relation = valley.Life.Progress.Standings[Holder].Relation;
        // Only the holders are felled. Whoever else is on the field may go on standing without
        // keeping the place from being freed.
        valley.FellUntil(() => State.Owner is null, unit => unit.Unit.Faction == Holder);
        Assert.True(valley.Life.Progress.Standings[Holder].Relation < relation);
    }

    [Fact]
    public void WhoBeatsBothWhoQuarrelOverAPlaceFreesIt()
    {
        (State.Owner, State.Attacker) = (Holder, FactionIds.WinterNeedle);
        valley.StartAt(Place, BattleKind.ContestedPlace);

        // Sides that belong to no main faction, and the hero's own, are filtered out. Order makes
        // the check independent of how the sides are arranged, so the expected pair has to be in
        // sorted order as well.
        Assert.Equal([Holder, FactionIds.WinterNeedle], Battle.Sides.Select(side => side.FactionName).Intersect(FactionIds.Main.Except([Hero.Faction])).Order());
        // Both conditions are needed, since beating one of the two could settle the quarrel and
        // still leave the place with an owner.
        valley.FellUntil(() => State is { Owner: null, IsContested: false }, unit => unit.Unit.Faction is Holder or FactionIds.WinterNeedle);
    }

    [Fact]
    public void ThereIsNoWayOutOfAHeldPlaceButOneCanLieDown()
    {
        State.Owner = Holder;
        valley.StartAt(Place, BattleKind.HeldPlace);
        valley.WaitForCommand();

        Battle.Visit.RequestLeave();
        Assert.Contains(BattleTexts.GiveUpQuestion, valley.Read);
        // He is down as soon as the request returns, without a further step. The fight then has to
        // run on until he is at home, the place whose id is that of his faction.
        Assert.True(Battle.IsHeroDown);
        valley.RunUntil(() => Battle.Data.PlaceId == Hero.Faction);
    }

    [Fact]
    public void WhoClaimsWhatTheStoryAsksForHasDoneIt()
    {
        var task = valley.TakeOn("story.plant-the-banner");
        valley.StartAt(task.Place!);
        // The round condition keeps the wait from ending in the opening round, whatever
        // IsFieldClear says before the foes have come out.
        valley.FellUntil(() => Battle.IsFieldClear && Battle.Round > 1, unit => !unit.IsHero);
        valley.WaitForCommand();
        var read = valley.Read.Count;
        // Win settles the claim at once, without the fight that Begin would start. The number of
        // lines read is noted just before, so only what the claim itself says is counted.
        Battle.HeroUnit!.Claim.Win();

        Assert.DoesNotContain(task, valley.Life.Events.Active);

        // First what the place brings, then what that was good for.
        Assert.Equal(2, valley.Read.Count - read);
        Assert.Contains(EventWords.TitleOf(task), valley.Read[^1]);
    }

    [Fact]
    public void WhoClaimsAPlaceIsPaidForItAndItsBeastsLeaveGrainAndLore()
    {
        var stocks = valley.Life.Progress.Stocks;
        valley.StartAt(PlaceIds.GiantsDoorstep);
        // Passing days bring grain as well, so time is stopped before the stocks are noted. What
        // is added afterwards comes from the fight.
        valley.Life.IsTimeStopped = true;
        var (merit, grain, lore) = (stocks.Merit, stocks.Grain, stocks.Lore);
        valley.FellUntil(() => Battle.IsFieldClear && Battle.Round > 1, unit => !unit.IsHero);
        Assert.True(stocks.Grain > grain && stocks.Lore > lore);

        valley.WaitForCommand();
        Battle.HeroUnit!.Claim.Begin();
        valley.FellUntil(() => Battle.Data.State.Owner == Hero.Faction, unit => !unit.IsHero);
        // A place of size class 2 pays 200 + 300 * 2 = 800. The sum has to match exactly, so the
        // beasts felled on the way may not add merit of their own.
        Assert.Equal(merit + 200 + (300 * Battle.Data.State.SizeClass), stocks.Merit);
    }

    /// <summary>He was on his way out, and has only lit a lamp first.</summary>
    [Theory]
    [InlineData(PlaceIds.Duckford)]
    [InlineData(null)]
    public void WhoeverClaimsAPlaceOnHisWayGoesOnFromThere(string? next)
    {
        valley.StartAt(PlaceIds.GiantsDoorstep);
        valley.FellUntil(() => Battle.IsFieldClear && Battle.Round > 1, unit => !unit.IsHero);
        valley.WaitForCommand();
        // The question comes up inside RequestLeave, so the answer is set first. This one claims
        // the place before he goes, and the destination has to be remembered through the whole
        // claim.
        valley.Player.WillChoose(1);
        Battle.Visit.RequestLeave(next);
        valley.FellUntil(() => Battle.Data.State.Owner == Hero.Faction, unit => !unit.IsHero);
        // With auto play off the fight stops to wait for a command, which is how the loop below
        // notices that he stays. The limit of 1000 steps turns a fight that does neither into a
        // failed check instead of a hang.
        Battle.HeroUnit!.Ai.AutoPlay = false;
        for (var step = 0; step < 1000 && !Battle.HasEnded && !Battle.AwaitsCommand; step++)
            Battle.Step();

        // With a destination the battle ends and that place becomes the focus. With null there is
        // nowhere to go on to, so he stays and the battle remains open.
        Assert.Equal((next, next is not null), (valley.Life.Territory.FocusPlace, Battle.HasEnded));
    }

    [Fact]
    public void WhoeverMayHoldNoMorePlacesLeavesTheNextOneUnasked()
    {
        // This one place already fills what his rank allows, so no claim is offered and
        // RequestLeave ends the battle at once.
        State.Owner = Hero.Faction;
        valley.StartAt(PlaceIds.GiantsDoorstep);
        valley.FellUntil(() => Battle.IsFieldClear && Battle.Round > 1, unit => !unit.IsHero);
        valley.WaitForCommand();
        valley.Player.WillChoose(2);
        Battle.Visit.RequestLeave();

        Assert.True(Battle.HasEnded);
    }

    /// <summary>They ask him for any place, and he has as many as his rank allows.</summary>
    [Fact]
    public void WhatTheStoryAsksForFindsRoom()
    {
        State.Owner = Hero.Faction;
        // He owns as much as in the test above, but the task makes room for one more place. The
        // claim is offered again, and the answer below starts it.
        valley.TakeOn("story.first-ground");
        valley.StartAt(PlaceIds.GiantsDoorstep);
        valley.FellUntil(() => Battle.IsFieldClear && Battle.Round > 1, unit => !unit.IsHero);
        valley.WaitForCommand();
        valley.Player.WillChoose(1);
        Battle.Visit.RequestLeave();

        Assert.True(Battle.HeroUnit!.Claim.IsOn);
    }

    [Fact]
    public void FriendsAreLetIn()
    {
        State.Owner = Holder;
        valley.Life.Progress.Standings[Holder].Relation = 600;
        // The holders put their question while the battle opens, so the answer has to be ready
        // before StartAt.
        valley.Player.WillChoose(1);
        valley.StartAt(Place, BattleKind.HeldPlace);

        // Being let in means that the fight runs without the holders as a side, and that the place
        // remains theirs.
        Assert.False(Battle.Halted);
        Assert.DoesNotContain(Battle.Sides, side => side.FactionName == Holder);
        Assert.Equal(Holder, State.Owner);
    }

    /// <summary>Their lamp comes down for his, and nobody has to be hurt for it.</summary>
    [Fact]
    public void WhoeverIsLetInAndClaimsThePlaceHasFreedIt()
    {
        State.Owner = Holder;
        var task = valley.TakeOn(EventIds.HoldTheRoads);
        // Two questions come in this test. This answer is for the holders at the gate, and the
        // later one claims the place when he asks to leave.
        valley.Player.WillChoose(Wait);
        valley.StartAt(Place, BattleKind.HeldPlace);
        valley.FellUntil(() => Battle.IsFieldClear && Battle.Round > 1, unit => !unit.IsHero);
        valley.WaitForCommand();
        valley.Player.WillChoose(1);
        Battle.Visit.RequestLeave();
        valley.FellUntil(() => State.Owner == Hero.Faction, unit => !unit.IsHero);

        Assert.DoesNotContain(task, valley.Life.Events.Active);
    }

    [Fact]
    public void WhoeverWaitsIsLetInToo()
    {
        State.Owner = Holder;
        // Unlike in the test of the friends, no relation is raised here. Waiting alone has to open
        // the gate.
        valley.Player.WillChoose(Wait);
        valley.StartAt(Place, BattleKind.HeldPlace);

        Assert.Contains(PlaceFightTexts.Waited, valley.Read);
        Assert.DoesNotContain(Battle.Sides, side => side.FactionName == Holder);
    }

    [Fact]
    public void OwnPeopleAreHelped()
    {
        Hero.Rank = 2;
        var task = valley.TakeOn("story.first-ground");
        (State.Owner, State.Attacker) = (Hero.Faction, Holder);
        valley.StartAt(Place, BattleKind.ContestedPlace);

        // The defenders fight on the hero's side, so they stand in his reserve, and the attackers
        // form a side of their own.
        Assert.Equal(7, Battle.HeroSide.Reserve.Count);
        Assert.Equal(5, Battle.Sides[2].Reserve.Count);
        valley.FellUntil(() => !State.IsContested, unit => unit.Unit.Faction == Holder);
        // The place was theirs from the start. Ending the quarrel keeps it so, and that is enough
        // for the task about first ground.
        Assert.Equal(Hero.Faction, State.Owner);
        Assert.DoesNotContain(task, valley.Life.Events.Active);

        // Whoever lives there fights on, and the scroll still says what it was about.
        valley.Read.Clear();
        // The lines were cleared just before, so the one sought below must come from the end of
        // the whole fight and not from the moment the attackers were beaten.
        valley.FellUntil(() => Battle.IsFieldClear, unit => !unit.IsHero);
        Assert.Contains(valley.Read, line => line.Contains("is yours"));
    }

    [Fact]
    public void ThePrisonersOfTheUnlitAreKeptUntilSomebodyDecides()
    {
        valley.Join(FactionIds.Outcasts, 4);
        valley.Life.Progress.Means.AbsorbCharges = 1;
        State.Owner = Holder;

        // Everybody is asked to give up his strength; who can't be, is let go.
        valley.Player.Decide = (question, _) => question == "" ? Fight : 1;
        valley.StartAt(Place, BattleKind.HeldPlace);
        valley.FellUntil(() => State.Owner is null, unit => unit.Unit.Faction == Holder);

        // There is one charge for several prisoners. The first use spends it, and the line below
        // shows that somebody was let go as well.
        Assert.Equal(0, valley.Life.Progress.Means.AbsorbCharges);
        Assert.Contains(valley.Read, line => line.Contains("walks until out of sight"));
    }

    [Fact]
    public void NobodyLeavesPrisonersBehindByMistake()
    {
        valley.Join(FactionIds.Outcasts, 4);
        State.Owner = Holder;
        valley.StartAt(Place, BattleKind.HeldPlace);
        // Stops while holders are still left but something has been read, so that prisoners have
        // been taken and nobody has yet decided about them.
        valley.FellUntil(() => valley.Read.Count > 0 && Battle.Sides[2].RemainingCount < 3, unit => unit.Unit.Faction == Holder);

        // Agree answers the yes-or-no questions. A no must leave the battle open, so that the same
        // EndBattle can be called again and succeed after a yes.
        valley.Player.Agree = _ => false;
        Battle.EndBattle();
        Assert.False(Battle.HasEnded);

        valley.Player.Agree = _ => true;
        Battle.EndBattle();
        Assert.True(Battle.HasEnded);
    }

    /// <summary>However many the hero has brought along, there is room for whoever knows the way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void ALostJuniorIsTakenHome(int companions)
    {
        // With six juniors along the hero's side is well filled, and the lost one must still find
        // a spot on the field.
        valley.Life.Progress.Retinue.Juniors = companions;
        var task = valley.TakeOn(EventIds.LostJunior);
        valley.StartAt(task.Place!);
        // The round ends the wait even if he doesn't turn up, and the check below then fails with
        // a clear reason.
        valley.RunUntil(() => Battle.Round > 2 || Battle.Units.Exists(unit => unit.Unit.Id == task.UnitId));
        Assert.Contains(Battle.Units, unit => unit.Unit.Id == task.UnitId);

        // Only the junior is felled, and that alone takes the hero away from the place. The task
        // stays active, so it isn't lost with this fight.
        valley.FellUntil(() => Battle.Data.PlaceId != task.Place, unit => unit.Unit.Id == task.UnitId);
        Assert.Contains(task, valley.Life.Events.Active);

        // He is told once that somebody fell.
        var junior = valley.Life.Factions.FindUnit(task.UnitId)!.DisplayName;
        // His fall has a line of its own, so the general one about fallen friends must not name
        // him a second time.
        Assert.Contains(string.Format(PlaceFightTexts.CompanionHurt, junior), valley.Read);
        Assert.DoesNotContain(string.Format(BattleTexts.FriendsFell, junior), valley.Read);

        valley.WaitForCommand();
        Assert.False(Battle.IsWon);
    }

    /// <summary>The orchard is full of boars, and nobody is left alone with the rest of them.</summary>
    [Fact]
    public void WhoeverHasHisJuniorBackSeesTheFightThroughAndGoesAhead()
    {
        var task = valley.TakeOn(EventIds.LostJunior);
        valley.StartAt(task.Place!);
        // Only the crowd is felled, so the task is done while the junior is still on the field and
        // boars may be left.
        valley.FellUntil(() => !valley.Life.Events.Active.Contains(task), unit => unit.Side == Battle.CrowdSide);
        Assert.Contains(Battle.Units, unit => unit.Unit.Id == task.UnitId);

        valley.FellUntil(() => Battle.IsFieldClear, unit => unit.Side == Battle.CrowdSide);
        var round = Battle.Round;
        // More than a full round passes after the field is clear, time enough for him to be put
        // back in line or for the hero to be taken home. Neither may happen.
        valley.RunUntil(() => Battle.Round > round + 1);
        // The reserve holds units and the field holds battle units, hence the plain Id here and
        // the longer way to it above.
        Assert.DoesNotContain(Battle.HeroSide.Reserve, unit => unit.Id == task.UnitId);
        Assert.Equal(task.Place, Battle.Data.PlaceId);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void NobodyGoesToHisFirstFightAlone(int life, bool isAccompanied)
    {
        // The task and the place are the same in both cases, so the count of lives alone decides
        // whether somebody comes along.
        valley.Life.Progress.Lineage.RunCount = life;
        valley.StartAt(valley.TakeOn(EventIds.ScarecrowThieves).Place!);
        valley.RunUntil(() => Battle.Round > 2);
        // The hero counts among the units on the field, so company means more than one.
        Assert.Equal(isAccompanied, Battle.HeroSide.FieldUnits.Count > 1);
    }

    /// <summary>When it is clear what he owes, and not a second time. From the yard he comes home again.</summary>
    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(2, 1, false)]
    [InlineData(1, 30, false)]
    public void WhoeverSkippedTheLessonIsAskedOnceMore(int defeat, int level, bool isAsked)
    {
        Hero.LevelUpTo(level);
        for (var fall = 1; fall <= defeat; fall++)
        {
            // The mark is set before the first fall only. If asking him clears it, the or with
            // false at the second fall leaves it cleared, and he isn't asked twice.
            valley.Life.Progress.Milestones.LessonSkipped |= fall == 1;
            valley.Read.Clear();
            valley.StartAt(PlaceIds.MushroomCourt);
            valley.FellUntil(() => Battle.Data.PlaceId != PlaceIds.MushroomCourt, unit => unit.IsHero);
            // Plays out the talk that waits after the fall. The lines are cleared at the start of
            // each pass, so the check after the loop sees the last fall alone.
            valley.Player.Listen(valley.Life.Dialogue);
        }

        Assert.Equal(isAsked, valley.Read.Contains(LifeTexts.OddLadleAsksAgain));
        if (!isAsked)
            return;

        // Being asked takes him straight to the yard. Ending that battle has to lead home and not
        // back to the court where he fell.
        Assert.Equal(PlaceIds.PracticeYard, Battle.Data.PlaceId);
        Battle.EndBattle();
        Assert.Equal(Hero.Faction, Battle.Data.PlaceId);
    }

    /// <summary>A fight is weighed with everybody who will stand in it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverComesAlongCounts(bool comes)
    {
        valley.Life.Progress.Retinue.Juniors = 2;
        valley.Life.Progress.Retinue.JoinBattles = comes;
        var foes = new PlaceMenu(valley.Life, valley.Life.Map.FindPlace("site.scarecrow-field")!).Opposition!;
        // Worked out apart from the menu: two juniors of 1500 each would make 3000.
        var company = 2 * new Companions(valley.Life).PowerOfJuniors;
        Assert.Equal(comes ? company : 0, foes.Company);
        // Searched for with the same grouping of digits as the text uses, so 3000 is sought as
        // 3,000 under English settings.
        Assert.Equal(comes, foes.Against(valley.Life).Contains($"{company:N0}", StringComparison.Ordinal));

        // Nobody goes to his first fight alone.
        valley.TakeOn(EventIds.ScarecrowThieves);
        // The figures from before the task were kept. The company must now be greater whether the
        // juniors come or not, since the first fight brings somebody besides them.
        Assert.True(new PlaceMenu(valley.Life, valley.Life.Map.FindPlace(PlaceIds.ScarecrowField)!).Opposition!.Company > foes.Company);
    }

    /// <summary>He may go home with what he came for, or fight on as he did. Whatever happens after that, the scroll says that it is done.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverHasWhatHeCameForMayGoHome(bool goes)
    {
        var task = valley.TakeOn(EventIds.LostJunior);
        valley.StartAt(task.Place!);
        valley.WaitForCommand();
        Battle.SetAuto(true);
        // Picks the answer by its opening words, as its position may vary. FindIndex gives -1 when
        // a question has no such answer, and Max turns that into the first one.
        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().FindIndex(option => option.StartsWith(goes ? BattleTexts.GoHomeNow : BattleTexts.FightOn, StringComparison.Ordinal)));
        // Any paragraph of the text will do, as it isn't known which one he gets to read. The step
        // limit ends a fight in which it never comes.
        for (var step = 0; step < 60000 && !TextList.Paragraphs(BattleTexts.HaveWhatWeCameFor).Any(valley.Read.Contains); step++)
        {
            // The foes are left with one point of health but not felled outright, so they still go
            // down by blows struck in the fight itself.
            foreach (var foe in Battle.Units.Where(unit => unit.Side == Battle.CrowdSide && !unit.IsDown))
                foe.Unit.Hp = Math.Min(foe.Hp, 1);

            Battle.Step();
            valley.Player.Listen(valley.Life.Dialogue);
        }

        // The loop stops as soon as the text is read. One more step lets the answer take effect
        // before anything is checked.
        Battle.Step();
        Assert.DoesNotContain(task, valley.Life.Events.Active);
        // Going home sets the traveller on his way to the place named after his faction. Fighting
        // on leaves him without a destination.
        Assert.Equal(goes ? Hero.Faction : null, valley.Life.Map.Traveller.Target?.Id);
        // Whoever fights on keeps both the open fight and the auto play he had switched on.
        // Whoever goes home may not have both.
        Assert.NotEqual(goes, Battle.IsFightOpen && Battle.Auto.IsOn);
        // He fights on and is beaten himself. The task was done before that, so the line below
        // must be there all the same.
        if (!goes)
            valley.FellUntil(() => Battle.Data.PlaceId != task.Place, unit => unit.IsHero);

        Assert.Contains(valley.Read, line => line == $"{EventWords.TitleOf(task)}: done.");
        if (!goes)
            return;

        // It is a walk like any other, and he reads how it ended before anybody greets him.
        while (valley.Life.Map.Traveller.IsWalking)
            valley.Life.Map.Traveller.Hop();

        valley.Life.Map.Enter(new EnterPlace(Hero.Faction!));
        var greeting = valley.Read.FindIndex(TextList.Paragraphs(EventTexts.WelcomeHome).Contains);
        // A line that isn't found has the index -1. Starting the range at 0 therefore catches a
        // missing report, and a missing greeting fails too, because nothing lies between 0 and -1.
        Assert.InRange(valley.Read.FindIndex(line => line.Contains($"{EventWords.TitleOf(task)}: done. You get", StringComparison.Ordinal)), 0, greeting);
    }

    /// <summary>With an older hand beside him he would beat the whole field, and meet nobody for days who is a match for him.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverCameAlongToHisFirstFightBringsHimHome(bool stands)
    {
        valley.StartAt(valley.TakeOn(EventIds.ScarecrowThieves).Place!);
        // The fellow comes out after the hero, so he can only be picked once there are two on the
        // field.
        valley.RunUntil(() => Battle.HeroSide.FieldUnits.Count > 1);
        var fellow = Battle.HeroSide.FieldUnits.Find(unit => !unit.IsHero)!;
        if (!stands)
            valley.FellUntil(() => Battle.HeroSide.FieldUnits.Count == 1, unit => unit == fellow);

        // Whoever closes the game while they talk about his victory has won.
        Battle.Happened += told => Assert.False(told is BattleEvent.FightDecided && valley.Read.Contains(BattleTexts.FirstFightWon));
        // The watcher was added just before, so it sees the decision however it falls. If the
        // fight is decided after the talk of victory has begun, its check fails.
        valley.FellUntil(() => Battle.HasEnded || Battle.IsFieldClear, unit => unit.Side == Battle.CrowdSide);
        // Only a fellow who still stands leads him home. Without one no destination is set.
        Assert.Equal(stands ? Hero.Faction : null, valley.Life.Map.Traveller.Target?.Id);
    }

    /// <summary>Nobody asks him whether he would rather go, so a notice says that it is done. Several may fall at one blow.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhoeverHasOnlyAJarLeftHearsThatHisTaskIsDone(int thieves)
    {
        var notices = new List<string>();
        // Subscribed before the task is taken, so that no notice is missed.
        valley.Life.Messages.Subscribe<Notice>(notice => notices.Add(notice.Text));
        var task = valley.TakeOn(EventIds.ScarecrowThieves);
        valley.StartAt(task.Place!);
        var (crowd, jar) = (Battle.CrowdSide.Reserve, valley.Life.Units.Create(FigureIds.TreasureJar));
        jar.SetCoreStats(new(1000000, 0, 900, 0, 0));
        // Cuts the crowd down from the front to the number wanted, then puts the jar first. With
        // two thieves the list reads jar, thief, thief.
        crowd.RemoveRange(0, crowd.Count - thieves);
        crowd.Insert(0, jar);
        // The last in the list is a thief and not the jar. One beaten thief is enough for the
        // task, so with two of them the second goes beyond what is asked.
        task.UnitsToBeat![crowd[^1].Faction!] = 1;
        // Waits until the whole crowd has left the reserve, so that both thieves are on the field
        // and can fall together.
        valley.RunUntil(() => crowd.Count == 0);
        // The jar is spared. It has to be the last one standing, since that is the case in which
        // the question about going home isn't put.
        valley.FellUntil(() => Battle.CrowdSide.FieldUnits.Count == 1, unit => unit.Side == Battle.CrowdSide && unit.Unit != jar);

        Assert.Contains(string.Format(EventTexts.DoneInAFight, EventWords.TitleOf(task)), notices);
    }

    /// <summary>Whoever looked elsewhere misses somebody when it is over.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheScrollTellsOfWhoeverCameAlongAndFell(bool hasNamesake)
    {
        valley.StartAt(valley.TakeOn(EventIds.ScarecrowThieves).Place!);
        valley.RunUntil(() => Battle.HeroSide.FieldUnits.Count > 1);
        var fellow = Battle.HeroSide.FieldUnits.Find(unit => !unit.IsHero)!;
        if (hasNamesake)
            Battle.HeroSide.PlaceExtraUnit(valley.Life.Units.Create(fellow.Unit.TemplateId));

        // Everybody but the hero is felled, so the fellow and a namesake, if there is one, both
        // count among the fallen.
        valley.FellUntil(() => fellow.IsDown && Battle.IsFieldClear, unit => !unit.IsHero);
        // A namesake is made from the same template and would bear the same name. Two fallen are
        // therefore given as a number, and a single one by name.
        Assert.Contains(hasNamesake ? string.Format(BattleTexts.ManyFriendsFell, 2) : string.Format(BattleTexts.FriendsFell, fellow.Unit.DisplayName), valley.Read);
    }

    [Fact]
    public void NobodyKeepsAPromiseByBeingCarriedIn()
    {
        valley.Join(FactionIds.Outcasts, 1);
        var towns = valley.Life.Catalogues.Places.Towns;
        // Every town gets a promise, one of them of another kind, so it doesn't matter to which of
        // them he is carried.
        GameEvent[] promises =
        [
            new() { Id = "task.two-new-tricks", Place = towns[0], Count = 1 },
            .. towns.Skip(1).Select(town => new GameEvent { Id = EventIds.Company, Place = town, Count = 1 }),
        ];
        valley.Life.Progress.Tasks.Active.AddRange(promises);

        valley.StartAt(PlaceIds.MushroomCourt);
        valley.FellUntil(() => towns.Contains(Battle.Data.PlaceId), unit => unit.IsHero);
        // The whole list is compared in its order, so a promise that was kept, dropped or moved
        // would show.
        Assert.Equal(promises, valley.Life.Events.Active);
    }

    [Fact]
    public void AGuestOnTheRoadDrawsAnAmbush()
    {
        Hero.LevelUpTo(60);
        var promise = valley.TakeOn(EventIds.Company);
        Assert.Contains("must not be beaten", valley.Life.Events.Words.Describe(promise));
        valley.StartAt(PlaceIds.Roadside, BattleKind.Ambush);
        var ambushers = Battle.Sides[2].Reserve;
        // Counts different units, so that the same ambusher standing in the band three times
        // wouldn't pass.
        Assert.Equal(3, ambushers.Distinct().Count());

        // Whoever can't last longer than a blow or two never arrives anywhere.
        Assert.True(Battle.HeroSide.Reserve[1].Power >= ambushers[0].Power);

        // One cart across the road is enough.
        Assert.False(valley.Life.Scene!.AdmitsBand(FactionIds.Outcasts));

        var guest = Battle.HeroSide.Reserve[1];
        // Only the guest is felled. With his fall the company task is over, though the ambush
        // itself goes on.
        valley.FellUntil(() => valley.Life.Events.CompanyTask is null, unit => unit.Unit == guest);

        // The scroll says once that he fell.
        valley.FellUntil(() => Battle.IsWon, unit => unit.Side == Battle.Sides[^1]);
        // His fall is already told through the broken promise, so the general line about fallen
        // friends must leave him out.
        Assert.DoesNotContain(string.Format(BattleTexts.FriendsFell, guest.DisplayName), valley.Read);
    }

    [Fact]
    public void WhatTheLastFallBringsStandsOnTheScroll()
    {
        Outcome? scroll = null;
        // Keeps the last outcome that was announced; other events hand the old value back.
        Battle.Happened += told => scroll = told is BattleEvent.FightDecided decided ? decided.Outcome : scroll;
        valley.StartAt(PlaceIds.Roadside, BattleKind.Ambush);
        valley.Read.Clear();
        valley.WaitForCommand();
        // Two thefts of the same stock have to become one line: 70 + 50 = 120.
        Battle.Scroll.NotePlunder(Stock.Silver, 70);
        Battle.Scroll.NotePlunder(Stock.Silver, 50);
        valley.FellUntil(() => Battle.IsWon, unit => !unit.IsHero);

        Assert.Contains(string.Format(BattleTexts.Plundered, "120 silver"), scroll!.Lines);
        Assert.Contains(PlaceFightTexts.AmbushBeaten, scroll.Lines);
        // The same text stands on the scroll as well, yet among the lines he reads it may come
        // only once.
        Assert.Single(valley.Read, PlaceFightTexts.AmbushBeaten);
    }

    [Fact]
    public void AThiefIsSeenAtWork()
    {
        BattleEvent.Stolen? theft = null;
        // Keeps the first theft. Other events give null in the cast and leave it as it was.
        Battle.Happened += told => theft ??= told as BattleEvent.Stolen;
        // A full stock of grain gives the boar something to take.
        valley.Life.Progress.Stocks.Add(Stock.Grain, 1000);
        valley.StartAt(PlaceIds.BentOrchard);
        valley.RunUntil(() => theft is not null);
        Assert.Equal(("unit.bristle-boar", Stock.Grain), (theft!.Thief.Unit.TemplateId, theft.What.Stock!.Value));
    }

    [Fact]
    public void WhoBreaksAJarHasWhatWasInIt()
    {
        var found = new List<BattleEvent.Found>();
        Battle.Happened += told => found.AddRange(told is BattleEvent.Found find ? [find] : []);
        valley.StartAt(PlaceIds.ScarecrowField);
        // Counted before the jar is broken. It then goes to the front of the crowd, so that it
        // comes out early.
        var (jar, had) = (valley.Life.Units.Create(FigureIds.TreasureJar), Things());
        Battle.CrowdSide.AddToReserve(jar, 0);
        valley.FellUntil(() => found.Count > 0, unit => unit.Unit == jar);

        Assert.True(Things() > had, $"The jar held {found[0].What}.");

        // Adds up the pieces and not the entries, so a find that only makes an existing stack
        // larger counts too.
        int Things() => new[] { Hero.Inventory.SkillBooks, Hero.Inventory.Consumables, Hero.Inventory.Materials, Hero.Inventory.Bag, Hero.Inventory.Store }.Sum(list => list.Sum(thing => thing.Count));
    }

    [Fact]
    public void WhoLeavesAJarBehindIsWarnedOfNobody()
    {
        valley.StartAt(PlaceIds.ScarecrowField);
        var jar = valley.Life.Units.Create(FigureIds.TreasureJar);
        jar.SetCoreStats(new(1000000, 0, 900, 0, 0));
        Battle.CrowdSide.AddToReserve(jar, 0);
        // The others are felled and the jar is spared, which leaves the one state in which the
        // gentler question is put.
        valley.FellUntil(() => Battle.Field.IsOnlyAJarLeft, unit => !unit.IsHero && unit.Unit != jar);
        valley.WaitForCommand();
        Battle.Visit.RequestLeave();

        // The last line read has to be the one about the jar. A warning about foes still standing
        // would take its place here.
        Assert.StartsWith(BattleTexts.LeaveAJar, valley.Read[^1]);
    }

    /// <summary>A fight of a whole day, and no foe leaves anything.</summary>
    [Fact]
    public void TheIncomeOfTheDayIsNoBooty()
    {
        var spoils = new Spoils(valley.Life);
        Hero.Rank = 3;
        var grain = valley.Life.Progress.Stocks.Grain;
        // Runs through a whole day, so that the daily income falls inside the calls to LeaveOut,
        // which keeps what they bring out of the spoils.
        for (var hour = 0; hour < GameConstants.TicksPerDay; hour++)
            spoils.LeaveOut(valley.Life.AdvanceTick);

        // Shows that income did come in. Without it the empty list below would prove nothing.
        Assert.True(valley.Life.Progress.Stocks.Grain > grain);
        Assert.Empty(spoils.Goods);
    }

    [Fact]
    public void VisitorsWhoAreLeftStandingComeAgain()
    {
        valley.Join(FactionIds.Founded, 5);
        var visits = valley.Life.Visitors;
        visits.Announce(AnnouncedVisit.LongTable, 0);
        valley.StartAt(Place);
        // The choice is offered after the fight has begun, so the guests arrive in the middle of
        // it.
        visits.OfferChoice();

        // Waits until somebody from a main faction stands on the field. Ending the battle earlier
        // would leave no visitor behind.
        valley.RunUntil(() => Battle.Units.Exists(unit => FactionIds.Main.Contains(unit.Unit.Faction)));
        Battle.EndBattle();
        // The visit is still there but no longer counts as started, so it can begin again.
        Assert.False(visits.Current!.IsStarted);
    }
}
