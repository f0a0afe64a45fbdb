/*
 * Closes lives at awkward moments, loads them again and checks what the save has kept. The
 * constructor sets up a temporary folder, a scripted player, a host with a store in that folder
 * and a slot on that host. Lives are built on the same host, so what Close writes is what
 * slot.Load reads back as a separate Playthrough, while the first object can be played on. Run
 * steps a battle until a condition holds, and Dispose lets the store finish before the folder
 * goes.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Life;

public sealed class SavingTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so no two cases share a folder or a save.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-life-").FullName;
    private readonly ScriptedPlayer player = new();
    private readonly LifeHost host;
    private readonly SaveSlot slot;

    public SavingTests()
    {
        host = TestWorld.Host(player, saves: new SaveStore(folder, new byte[32], new NoLog()));
        // The slot finds its store through the host, so the host has to be complete first.
        slot = new SaveSlot(host);
    }

    public void Dispose()
    {
        // Finish comes first, so that no write is still under way in the folder when it is
        // deleted.
        host.Saves!.Finish();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFightIsNeverSavedHalfDone()
    {
        var life = TestWorld.Peopled(host: host);
        var battle = new BattleData(PlaceIds.Roadside, BattleKind.PlaceVisit);
        battle.AddHeroAlone(life);
        battle.AddTeam([life.Units.Create("unit.marsh-rat")]);
        life.Progress.Stocks.Add(Stock.Merit, 7);

        life.Battle.Start(battle);
        // More than one unit means that the rat has joined the hero on the field, so the fight is
        // truly under way.
        Run(life, until: () => life.Battle.Units.Count > 1);
        life.Progress.Stocks.Add(Stock.Merit, 100);
        life.Close();
        // The 100 earned during the fight are missing, since the save holds the state from before
        // it. Once the battle has ended, Close writes the live state, and 7 + 100 gives 107.
        Assert.Equal(7, slot.Load().Life!.Progress.Stocks.Merit);

        life.Battle.EndBattle();
        life.Close();
        Assert.Equal(107, slot.Load().Life!.Progress.Stocks.Merit);
    }

    /// <summary>Nobody asks for these saves: hours pass, or the player stands before a counter for a minute.</summary>
    [Theory]
    [InlineData(GameConstants.TicksPerDay, 0.1)]
    [InlineData(0, 61)]
    public void ADayOrAMinuteIsSavedByItself(int hours, double seconds)
    {
        var life = TestWorld.NewLife(host: host);
        // This first save has no merit in it, so the 7 can only reach the slot through the Update
        // below.
        life.Close();
        life.Progress.Stocks.Add(Stock.Merit, 7);
        // One case passes a day of ticks and a mere 0.1 seconds, the other no tick and 61 seconds.
        // Either has to be enough for Update to save.
        for (var hour = 0; hour < hours; hour++)
            life.AdvanceTick();

        life.Update(seconds);
        // Waits for the store, so that Load does not look before the save is written.
        host.Saves!.Finish();
        Assert.Equal((7, hours), (slot.Load().Life!.Progress.Stocks.Merit, life.Progress.Calendar.TicksElapsed));
    }

    [Fact]
    public void WhoeverFoughtWithAMaulYesterdayDrawsItToday()
    {
        var life = TestWorld.NewLife(host: host);
        // The assignment yields the id it stores, so the maul is both remembered as the weapon in
        // hand and put into the bags.
        life.Hero.Inventory.AddById(life.Catalogues.Items, life.Progress.Means.WeaponInHand = "item.masons-maul");
        life.Close();

        Assert.Equal("item.masons-maul", new HeroSkills(slot.Load().Life!).InHand!.Id);
    }

    /// <summary>Closed in the middle of the fight that he paid for, the hero stands before the barn again.</summary>
    [Fact]
    public void ADoorThatWasPaidForStaysOpenUntilOneHasLeft()
    {
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.OpeningStoryPending = false;
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.SafeConduct, 12);
        life.Map.SetCurrentPlace(life.Map.FindPlace(PlaceIds.BountyBarn)!);
        // Counted after the gift, in case a new life already owns some; the checks below rest on
        // the difference alone.
        var had = Conducts(life);
        life.Map.EnterCurrentPlace();
        player.Listen(life.Dialogue);
        // The door is paid by now and the fight has begun, so Close falls between the payment and
        // the way out.
        Run(life, until: () => life.Battle.Units.Count > 1);
        life.Close();

        var again = slot.Load().Life!;
        again.BeginStory();
        again.Map.EnterCurrentPlace();
        player.Listen(again.Dialogue);
        // The door costs 5. A second charge after loading would leave 10 fewer, so 5 fewer shows
        // that the paid entry was remembered.
        Assert.Equal((had - 5, true), (Conducts(again), again.IsInBattle));

        again.Battle.EndBattle();
        again.Map.EnterCurrentPlace();
        // Ending the battle uses up the paid entry, so the next one costs another 5.
        Assert.Equal(had - 10, Conducts(again));

        static int Conducts(Playthrough life) => life.Hero.Inventory.Find(ItemIds.SafeConduct)?.Count ?? 0;
    }

    /// <summary>The next ones may wait at the next bend.</summary>
    [Fact]
    public void WhoTakesAnAmbushBackSetsOutAgainWhenHeIsReady()
    {
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.OpeningStoryPending = false;
        // Noted before he sets out, because this is where he must stand again after loading.
        var home = life.Map.Traveller.LastPlace;
        life.Map.Traveller.WalkTo(life.Map.FindPlace(PlaceIds.Hayloft)!);
        life.Map.Traveller.Hop();
        life.Map.Traveller.RequestStop();
        BattleData.StartBattle(life, PlaceIds.Roadside, BattleKind.Ambush, BattleParty.WithStayers);
        Run(life, until: () => life.Battle.Units.Count > 1);
        life.Hero.Hp = 0;
        Run(life, until: () => life.CanTakeBackDefeat);
        life.TakeBackDefeat();

        // There is no Close in this test, so the save must have been written along the way, by the
        // time the defeat is taken back.
        var again = slot.Load().Life!;
        again.BeginStory();
        Assert.Equal((home.Id, false), (again.Map.Traveller.Node.Id, again.Map.Traveller.IsWalking));
    }

    /// <summary>His hall had begun to tell him, and an older build left it at that.</summary>
    [Fact]
    public void WhoeverHasSetOutWithoutHisFirstTaskIsNotFetchedBack()
    {
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.OpeningStoryPending = false;
        // A step is open although the hero is already on the road. BeginStory must neither start
        // its fight nor stop the walk.
        life.Progress.Tasks.OpenStep = EventIds.ScarecrowThieves;
        life.Map.Traveller.WalkTo(life.Map.FindPlace(PlaceIds.Hayloft)!);
        life.Map.Traveller.Hop();
        life.Close();

        var again = slot.Load().Life!;
        again.BeginStory();
        Assert.Equal((false, true), (again.IsInBattle, again.Map.Traveller.IsWalking));
    }

    /// <summary>A friendly fight is lost, the visit goes on, and so does the saving.</summary>
    [Fact]
    public void WhatIsDoneAfterALostFightAtHomeIsSaved()
    {
        var life = TestWorld.NewLife(host: host);
        BattleData.StartBattle(life, life.Hero.Faction!, BattleKind.PlaceVisit, BattleParty.HeroAlone);
        Run(life, until: () => life.Battle.AwaitsCommand);
        // The cast holds because this battle was started at the hero's own faction. The brawl is
        // opened inside that running visit, not as a battle of its own.
        life.Messages.Broadcast(new StartPromotionBrawl(((FactionBattleData)life.Battle.Data).PromotionOpponents(life)));
        Run(life, until: () => life.Battle.Units.Count > 1);
        life.Hero.Hp = 0;
        // Both conditions are needed: the hero must be asked for a command again, and no opponents
        // may be left from the brawl.
        Run(life, until: () => life.Battle is { AwaitsCommand: true, IsFieldClear: true });
        life.Progress.Stocks.Add(Stock.Merit, 100);
        life.Close();

        // Compared with the live count, so the test does not depend on what else the visit has
        // paid.
        Assert.Equal(life.Progress.Stocks.Merit, slot.Load().Life!.Progress.Stocks.Merit);
    }

    [Fact]
    public void BetweenTwoWavesTheFightGoesOn()
    {
        var life = TestWorld.Peopled(host: host);
        var battle = new BattleData(PlaceIds.Roadside, BattleKind.PlaceVisit);
        battle.AddHeroAlone(life);
        // Eight are more than take the field at once, so some wait for the second wave.
        battle.AddTeam([.. Enumerable.Range(0, 8).Select(_ => life.Units.Create("unit.marsh-rat"))]);
        life.Progress.Stocks.Add(Stock.Merit, 7);

        life.Battle.Start(battle);
        Run(life, until: () => life.Battle.Units.Count > 1);
        life.Progress.Stocks.Add(Stock.Merit, 100);
        // Fells the rats now on the field; those still waiting are not among Units and stay alive.
        foreach (var rat in life.Battle.Units.Where(unit => !unit.IsHero))
            rat.Unit.Hp = 0;

        Run(life, until: () => life.Battle.AwaitsCommand);
        life.Battle.HeroUnit!.SkipTurn();
        Run(life, until: () => life.Battle.Units.Count == 1);
        // The hero stands alone for a moment, yet the fight is not over. A save that went by the
        // number of units would wrongly keep the 100 here, while the right answer is still 7.
        Assert.False(life.Battle.IsFieldClear);
        life.Close();
        Assert.Equal(7, slot.Load().Life!.Progress.Stocks.Merit);
    }

    [Fact]
    public void AFreedPlaceStaysFreeWhileItsBeastsStillStandAbout()
    {
        var life = TestWorld.NewLife(host: host);
        // With a million health the hero outlasts the up to 60000 steps below.
        life.Hero.SetCoreStats(new(1_000_000, 1000, 1000, 1000, 1000));
        var place = life.Territory.StateOf(PlaceIds.LeaningPines);
        place.Owner = FactionIds.RollingDrum;
        BattleData.StartBattle(life, PlaceIds.LeaningPines, BattleKind.HeldPlace);
        player.Listen(life.Dialogue);
        // This rat does not belong to the holders, so the loop does not fell it and it keeps the
        // fight open after the place is free.
        life.Battle.CrowdSide.AddToReserve(life.Units.Create("unit.marsh-rat"));
        for (var step = 0; step < 60000 && place.Owner is not null; step++)
        {
            foreach (var holder in life.Battle.Units.Where(unit => unit.Unit.Faction == FactionIds.RollingDrum))
                holder.Unit.Hp = 0;

            life.Battle.HeroUnit?.Ai.AutoPlay = true;
            // The hero passes his turn once he is free to act, so that he does not clear away the
            // rat himself.
            if (life.Battle is { ActingUnit: { IsHero: true, IsBusy: false } hero })
                hero.SkipTurn();

            life.Battle.Step();
        }

        // Without an open fight the check below would prove nothing. The freed place must be saved
        // even so, unlike merit earned in the middle of a fight.
        Assert.True(life.Battle.IsFightOpen);
        life.Close();
        Assert.Null(slot.Load().Life!.Territory.StateOf(PlaceIds.LeaningPines).Owner);
    }

    /// <summary>He has what he came for, goes home while others still stand there, and closes the game over the scroll.</summary>
    [Fact]
    public void WhoeverReadsThatHeHasWonHasWon()
    {
        var life = TestWorld.NewLife(host: host);
        life.Hero.SetCoreStats(new(1_000_000, 1000, 1000, 1000, 1000));
        life.Progress.Tasks.Active.Clear();
        life.Dialogue.Clear();
        var task = life.Events.Build(EventIds.ScarecrowThieves, fileDirectly: true)!;
        BattleData.StartBattle(life, task.Place!, BattleKind.PlaceVisit);
        // Takes the way home whenever it is offered. FindIndex gives -1 when it is not, and Max
        // turns that into the first option.
        player.Decide = (_, options) => Math.Max(0, options.ToList().FindIndex(option => option.StartsWith(BattleTexts.GoHomeNow, StringComparison.Ordinal)));
        Playthrough? again = null;
        life.Battle.Happened += told =>
        {
            // Lets through nothing but a won decision that comes while the fight is still open,
            // which is the moment the player reads of it.
            if (told is not BattleEvent.FightDecided { Outcome.End: FightEnd.Won } || !life.Battle.IsFightOpen)
                return;

            // Closing and loading inside the handler catches the state at the very moment of the
            // news, before the battle takes another step.
            life.Close();
            again = slot.Load().Life;
        };
        for (var step = 0; step < 60000 && again is null; step++)
        {
            // Leaves the enemies at most 1 health, so that any hit fells them. Min keeps a fallen
            // one at 0 instead of raising him: 40 becomes 1, and 0 stays 0.
            foreach (var thief in life.Battle.Units.Where(unit => unit.Side == life.Battle.CrowdSide))
                thief.Unit.Hp = Math.Min(thief.Hp, 1);

            life.Battle.SetAuto(true);
            life.Battle.Step();
            player.Listen(life.Dialogue);
        }

        Assert.False(again!.Events.HasEvent(task.Id));
        Assert.False(again.Progress.IsBeforeFight);
    }

    /// <summary>Felled in a tale, closed, opened, and closed again before anybody has said a word.</summary>
    [Fact]
    public void NobodyIsLeftLyingOnTheMap()
    {
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.OpeningStoryPending = false;
        new Tales(life).Begin(Tales.KingsBirthday, 1);
        player.Listen(life.Dialogue);
        Run(life, until: () => life.Battle.Units.Count > 1);
        life.Hero.Hp = 0;
        Run(life, until: () => life.Battle.IsConcluding);
        life.Close();
        // Writes the loaded life back before BeginStory has run, so whatever is still to be put
        // right must survive a second save.
        slot.Load().Life!.Close();

        var again = slot.Load().Life!;
        again.BeginStory();
        Assert.Equal(1, again.Hero.HpRatio);
        again.Close();
        // Once the story has gone on, the tale's place must be gone from the save as well.
        Assert.False(slot.Load().Life!.Progress.IsInPlace);
    }

    [Fact]
    public void AChildWaitsForItsNameUntilTheNextEvening()
    {
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.OpeningStoryPending = false;
        // The cap is ignored because the stores of a new life might not hold so many herbs.
        life.Progress.Stocks.Add(Stock.Herbs, 100_000, ignoreCap: true);
        var friend = life.Factions.PlayerFaction!.Members[^1];
        life.Factions.AddFriend(friend);
        friend.Goodwill = 10_000_000;
        for (var visit = Visit.Begin(life, friend)!; !visit.IsOver;)
            visit.Step();

        life.Close();
        var again = slot.Load().Life!;
        // Taken before BeginStory, because the naming is gone from the progress once a name is
        // chosen. Choice 2 counts from zero and means the third name.
        var names = again.Progress.Naming!.Names;
        again.BeginStory();
        player.WillChoose(2).Listen(again.Dialogue);

        Assert.Equal(names[2], Assert.Single(again.Factions.Children).GivenName);
        again.Close();
        Assert.Null(slot.Load().Life!.Progress.Naming);
    }

    /// <summary>Whoever quits while the heir is still choosing a name finds the old hero at home.</summary>
    [Fact]
    public void TheOldLifeIsKeptUntilTheNewOneBegins()
    {
        var life = TestWorld.NewLife(host: host);
        life.Progress.Milestones.SuccessionEarned = true;
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        life.BeginSuccession();
        ((ScriptedPlayer)host.Prompts).Listen(life.Dialogue);
        life.Close();

        var again = slot.Load().Life!;
        Assert.True(again.Hero.IsHero);
        // No ancestors means that the handover had not reached the save, although the succession
        // had begun in the live object.
        Assert.Empty(again.Factions.Ancestors);
    }

    /// <summary>For one evening the machine's date was a year ahead, and a party set out. It is back for supper all the same.</summary>
    [Fact]
    public void NobodyWaitsForADateThatWasWrongOnce()
    {
        const int Year = 365 * 86_400;
        // All hosts made by Sitting read this one time, so turning it moves the clock for later
        // sittings too.
        var time = new HandTurnedTime();
        time.Seconds += Year;
        var life = TestWorld.NewLife(host: Sitting());
        life.Party.Trip.Start(0);
        life.Close();

        time.Seconds -= Year;
        life = new SaveSlot(Sitting()).Load().Life!;
        // Loaded a year before the trip began, the party is still away. The Close after it keeps
        // what this load made of the trip.
        Assert.False(life.Party.Trip.IsOver);
        life.Close();

        time.Seconds += TimedTravel.Durations[0];
        // One trip's duration after the corrected date is enough. Had the wrong start been kept, a
        // whole year would have to pass first.
        Assert.True(new SaveSlot(Sitting()).Load().Life!.Party.Trip.IsOver);

        LifeHost Sitting() => new()
        {
            Catalogues = TestWorld.Catalogues,
            Prompts = player,
            Profile = host.Profile,
            Saves = host.Saves,
            Clock = new ServerClock(time),
        };
    }

    [Fact]
    public void WhateverIsWrongWithASaveIsToldAndNeverANewGame()
    {
        Assert.Equal(SlotState.Empty, slot.Load().State);

        var life = TestWorld.Peopled(host: host);
        life.Close();
        life.Close();
        host.Profile.AccountId = "somebody";
        Assert.Equal(SlotState.SomebodyElses, slot.Load().State);
        // Loading for anybody lets the new account in, and closing writes the save under that
        // account, so the plain Load after it is Ready.
        slot.Load(fromAnybody: true).Life!.Close();
        Assert.Equal(SlotState.Ready, slot.Load().State);
        host.Profile.AccountId = "0123456789ab";
        Assert.Equal(SlotState.Ready, slot.Load(fromAnybody: true).State);
        // This older life shares the host's profile, so its save now carries the id set just
        // above. The profile must hold that id again after the load below.
        life.Close();

        host.Profile.AccountId = "";
        Assert.Equal(SlotState.Ready, slot.Load().State);
        Assert.Equal("0123456789ab", host.Profile.AccountId);

        // A version with nothing behind it cannot be read as a life, so Load points to the backup
        // and does not report an empty slot.
        host.Saves!.Write("{\"version\":1}"u8.ToArray());
        Assert.Equal(SlotState.BackupLeft, slot.Load().State);
        Assert.Equal(SlotState.Ready, slot.RestoreBackup().State);

        // A higher version has a state of its own, so that the player is not told that the save is
        // broken.
        host.Saves.Write("{\"version\":99}"u8.ToArray());
        Assert.Equal(SlotState.FromNewerGame, slot.Load().State);

        slot.Delete();
        Assert.False(slot.HasSave);
    }

    /// <summary>
    /// Passes the hero's turns and steps the battle until the condition holds. The condition is
    /// checked before each step and once more at the end, so it must have no side effects, and 5000
    /// steps without success fail the test.
    /// </summary>
    private static void Run(Playthrough life, Func<bool> until)
    {
        for (var step = 0; step < 5000 && !until(); step++)
        {
            if (life.Battle.AwaitsCommand)
                life.Battle.HeroUnit!.SkipTurn();

            life.Battle.Step();
        }

        Assert.True(until());
    }
}
