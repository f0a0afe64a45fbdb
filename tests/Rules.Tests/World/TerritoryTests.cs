/*
 * Checks who holds the places on the map, who fights for them and what the hero hears of it. Most
 * tests set owner and attacker in the state of a place, let the halls march with ForceWave, and
 * then read the same state, the untold news or what the player was shown. ForceWave starts a wave
 * at once, while Step and AdvanceTick let time bring it. Other tests build battles with BattleData
 * and look at who stands on the field. The constructor gives every test a peopled playthrough
 * whose halls have their home places.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class TerritoryTests
{
    private readonly ScriptedPlayer player = new();
    private readonly Playthrough life;

    public TerritoryTests()
    {
        life = TestWorld.Peopled(host: TestWorld.Host(player));
        life.Factions.AssignHomePlaces();
    }

    private Territory Territory => life.Territory;

    /// <summary>
    /// The faces change in blocks of 84 ticks: 84 and 167 lie in the same block, since 167 / 84 is
    /// 1 in whole numbers, and 168 begins the next one. Each call to Faces creates the battle anew,
    /// so equal lists come from the time and not from a battle that was kept.
    /// </summary>
    [Fact]
    public void ATownShowsTheSameFacesForSevenDays()
    {
        life.Progress.Calendar.TicksElapsed = 84;
        var faces = Faces();
        life.Progress.Calendar.TicksElapsed = 167;
        Assert.Equal(faces, Faces());
        Assert.Equal(5, faces.Count);

        life.Progress.Calendar.TicksElapsed = 168;
        Assert.NotEqual(faces, Faces());

        List<string> Faces() => [.. BattleData.Create(life, PlaceIds.Evenlamp, BattleKind.PlaceVisit).Bystanders.Select(unit => unit.Id)];
    }

    /// <summary>
    /// Even with every member list empty, a visit to the town must show at least one bystander of a
    /// main faction, so these can't be drawn from the members alone.
    /// </summary>
    [Fact]
    public void AnEmptyHallStillSendsSomebodyToTown()
    {
        foreach (var faction in life.Factions.Factions)
            faction.Members.Clear();

        Assert.Contains(BattleData.Create(life, PlaceIds.Evenlamp, BattleKind.PlaceVisit).Bystanders, unit => FactionIds.Main.Contains(unit.Faction));
    }

    [Fact]
    public void APlaceThatWasFoughtOverHasFewerPeopleAndFinds()
    {
        // The numbers in the state of the place decide what stands on the field: 12 defenders make
        // a crowd of 12, and 4 treasures make 4 finds.
        var state = Territory.StateOf(PlaceIds.GiantsDoorstep);
        (state.Defenders, state.Treasures) = (12, 4);
        var battle = BattleData.Create(life, PlaceIds.GiantsDoorstep, BattleKind.PlaceVisit);

        Assert.Equal((12, 4, "unit.paper-giant"), (battle.Crowd.Count, battle.FieldItems.Count, battle.LeaderName));
        Assert.All(battle.Crowd, unit => Assert.Equal("unit.moss-bear", unit.TemplateId));
    }

    [Fact]
    public void ASeatIsFullOfItsMembers()
    {
        // In an assault on a seat the last member leads, and the crowd is 12 larger than the list
        // of members: 10 members would make 22. A mere visit to the same seat has no crowd at all.
        var assault = BattleData.Create(life, FactionIds.WinterNeedle, BattleKind.FactionAssault);
        var members = life.Factions.FindFaction(FactionIds.WinterNeedle)!.Members;

        Assert.Equal(members[^1], assault.LeadUnit);
        Assert.Equal(members.Count + 12, assault.Crowd.Count);
        Assert.Equal(12, assault.Bystanders.Count);
        Assert.Empty(BattleData.Create(life, FactionIds.WinterNeedle, BattleKind.FactionVisit).Crowd);
    }

    [Fact]
    public void AWaveSettlesWhatWasFoughtOverAndTheSameSeedMarchesTheSameWay()
    {
        // The second playthrough has to be prepared just as the constructor prepares the first;
        // otherwise the two waves would start from different maps.
        var other = TestWorld.Peopled();
        other.Factions.AssignHomePlaces();
        Assert.Equal(Wave(life), Wave(other));

        static List<string> Wave(Playthrough life)
        {
            // A place with an owner and an attacker is being fought over. The wave has to settle
            // it for the attacker, and the winner's power then lies above its base.
            var contested = life.Territory.StateOf(PlaceIds.KiteCliffs);
            (contested.Owner, contested.Attacker) = (FactionIds.PatientClay, FactionIds.SaffronHive);
            life.Hero.Rank = 1;
            life.Hero.RaiseLevel(50);
            life.Territory.ForceWave();

            Assert.Equal(FactionIds.SaffronHive, contested.Owner);
            Assert.True(life.Progress.Standings[FactionIds.SaffronHive] is var hive && hive.Power > hive.BasePower);
            var held = life.Progress.Map.Places.Values.Where(state => state.Owner is not null).ToList();
            // After one wave between two and five places have an owner, the settled one among
            // them, and all of these are ordinary places.
            Assert.InRange(held.Count, 2, 5);
            Assert.All(held, state => Assert.True(state.IsOrdinary));
            // Sorted, so that the comparison depends on who holds what and not on the order in
            // which the map lists its places.
            return [.. held.Select(state => $"{state.Id} {state.Owner} {state.Attacker}").Order()];
        }
    }

    /// <summary>Whoever was indoors for half a year hears how things stand, and what became of his own.</summary>
    [Fact]
    public void NobodyReadsTheReportOfTheWaveBeforeTheLast()
    {
        life.Hero.Rank = 1;
        // The alarm is no report of a wave, so it has to outlast both waves while the report of
        // the first gives way to that of the second.
        life.Tell(new News("Your roof leaks.") { Place = PlaceIds.KiteCliffs, IsAlarm = true });
        Territory.ForceWave();
        var first = life.Progress.Untold[^1];
        Territory.ForceWave();

        Assert.DoesNotContain(first, life.Progress.Untold);
        Assert.Equal(["Your roof leaks.", life.Progress.Untold[^1].Text], life.Progress.Untold.Select(news => news.Text));
    }

    /// <summary>What he has taken himself since then is no news to him, and no longer true.</summary>
    [Fact]
    public void NobodyReadsOfALampWhereHisOwnOneBurns()
    {
        life.Hero.Rank = 1;
        Territory.ForceWave();
        // Of all the news only the report of the wave carries holdings. Single also makes sure
        // that there is exactly one such report.
        var report = life.Progress.Untold.Single(news => news.Holdings is not null);
        // Takes the first place in the report and gives it to the hero's hall. TellOfNewHolders
        // then has to drop just the first line of the text: of three lines the last two stay, in
        // their order.
        var taken = Territory.StateOf(report.Holdings![0].Place);
        (taken.Owner, taken.Attacker) = (life.Hero.Faction, null);
        life.Map.TellOfNewHolders();

        Assert.Equal(report.Text.Split('\n').Skip(1), life.Progress.Untold.Where(news => news.Holdings is not null).SelectMany(news => news.Text.Split('\n')));
    }

    [Fact]
    public void NobodyIsWarnedOfThoseWhoAreInAlready()
    {
        life.Hero.Rank = 1;
        // The attacker is already in the place, so the wave settles the matter and the warning is
        // out of date. Single demands exactly one piece of news about the place and returns it,
        // and it must not be the warning.
        var state = Territory.StateOf("site.scarecrow-field");
        (state.Owner, state.Attacker) = (life.Hero.Faction, FactionIds.WinterNeedle);
        var warning = new News("They are on the road.") { Place = state.Id, Subject = state.Id, IsAlarm = true };
        life.Tell(warning);
        Territory.ForceWave();

        Assert.NotEqual(warning, Assert.Single(life.Progress.Untold, news => news.Place == state.Id));
    }

    /// <summary>He may have won there before he had time to read of it.</summary>
    [Fact]
    public void NobodyIsCalledToWhereHeHasBeen()
    {
        life.Tell(new News("They are on the road.") { Place = PlaceIds.KiteCliffs, Subject = PlaceIds.KiteCliffs, IsAlarm = true });
        // Entering the place takes away the news about it. The place must be set as the current
        // one first, since EnterCurrentPlace is given none.
        life.Progress.CurrentPlace = PlaceIds.KiteCliffs;
        life.Map.EnterCurrentPlace();

        Assert.Empty(life.Progress.Untold);
    }

    [Fact]
    public void AfterAWaveTheFactionsRestForTwoWeeks()
    {
        life.Hero.Rank = 1;
        // One tick before the wave is due, a single AdvanceTick has to set it off. That some place
        // now has an owner shows that the halls have marched.
        life.Progress.Map.WaveCountdown = 1;
        life.AdvanceTick();

        Assert.Contains(life.Progress.Map.Places.Values, state => state.Owner is not null);
        // The countdown is kept in ticks, so the bounds are multiplied by the ticks of a day: the
        // next wave is between 15 and 30 days away.
        Assert.InRange(life.Progress.Map.WaveCountdown, 15 * GameConstants.TicksPerDay, 30 * GameConstants.TicksPerDay);
    }

    /// <summary>Nobody fights on for years after the halls have stopped marching.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, Territory.StageOfSieges)]
    public void TheLastFightsForPlacesAreSettledAsWell(bool isWon, int stage)
    {
        // This is the only place with an owner, and the fight for it is open. Either victory or
        // the stage of sieges stops the marching, and both cases must still bring this fight to
        // its end.
        var contested = Territory.StateOf(PlaceIds.KiteCliffs);
        (contested.Owner, contested.Attacker) = (FactionIds.PatientClay, FactionIds.SaffronHive);
        life.Hero.Rank = 1;
        life.Progress.Milestones.Victory = isWon;
        life.Progress.Lineage.SpecialStage = stage;
        // Three months of steps leave time enough for waves. Since no other place may have an
        // owner afterwards, the loop also shows that nobody has marched anew.
        for (var tick = 0; tick < 3 * GameConstants.TicksPerMonth; tick++)
            Territory.Step();

        Assert.Equal(contested, Assert.Single(life.Progress.Map.Places.Values, state => state.Owner is not null));
        Assert.Equal((FactionIds.SaffronHive, null), (contested.Owner, contested.Attacker));
    }

    /// <summary>
    /// Gives the hero's hall no place or one. What the player reads first after the wave may speak
    /// of places of his only in the second case.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverRingsTheBellFearsOnlyForPlacesThatHeHas(int places)
    {
        life.Hero.Rank = 1;
        foreach (var site in Territory.SitesOfSize(1).Take(places))
            Territory.StateOf(site).Owner = life.Hero.Faction;

        Territory.ForceWave();
        Assert.Equal(places > 0, player.Read[0].Contains("places of yours"));
    }

    /// <summary>Only a founder has nobody who would hold the door until he comes.</summary>
    [Theory]
    [InlineData(FactionIds.CopperToll, true)]
    [InlineData(FactionIds.Outcasts, true)]
    [InlineData(FactionIds.Founded, false)]
    public void WhatIsMarchedOnIsFoughtOverOrLostAtOnce(string faction, bool isFoughtOver)
    {
        // The faction has to exist before the hero can be moved into it.
        life.Factions.EnsureFaction(faction);
        life.Factions.TransferMember(life.Hero, faction);
        life.Hero.Rank = 1;
        // All sites of size 1 go to the hero's faction, so that a wave against them has to meet a
        // place of his.
        foreach (var site in Territory.SitesOfSize(1))
            Territory.StateOf(site).Owner = faction;

        Territory.ForceWave();

        // A hall with people of its own has at least one place that is now contested. The founded
        // one has none to hold the door, so at least one of its places has changed hands at once.
        var states = Territory.SitesOfSize(1).Select(Territory.StateOf).ToList();
        Assert.Equal(isFoughtOver, states.Exists(state => state.IsContested));
        Assert.Equal(!isFoughtOver, states.Exists(state => state.Owner != faction));
        Assert.DoesNotContain(PlaceTexts.NobodyMarches, player.Read);
    }

    [Theory]
    [InlineData(FactionIds.CopperToll)]
    [InlineData(FactionIds.Founded)]
    public void AStubbornNeighbourHoldsOutForWhoeverHasHim(string faction)
    {
        life.Factions.EnsureFaction(faction);
        life.Factions.TransferMember(life.Hero, faction);
        life.Hero.Rank = 1;
        // Two chosen offers raise the chance to hold. With them ten waves in a row take no place
        // away, not even from the founded hall, which otherwise loses one in the first wave.
        life.Progress.Bonuses.Offers = [.. Enumerable.Repeat(new BonusOffer { Kind = BonusKind.HoldChance, IsChosen = true }, 2)];
        foreach (var site in Territory.SitesOfSize(1))
            Territory.StateOf(site).Owner = faction;

        for (var wave = 0; wave < 10; wave++)
            Territory.ForceWave();

        Assert.All(Territory.SitesOfSize(1), site => Assert.Equal(faction, Territory.StateOf(site).Owner));
    }

    /// <summary>However often somebody would like to have the place, it waits for whoever fights there.</summary>
    [Fact]
    public void NothingChangesHandsOverAFight()
    {
        life.Hero.Rank = 1;
        life.Progress.CurrentPlace = PlaceIds.BentOrchard;
        BattleData.StartBattle(life, PlaceIds.BentOrchard, BattleKind.PlaceVisit);
        // Chance has a part in where the halls march, and one wave might spare the place anyway.
        // Over 200 waves it would hardly stay untouched unless the running battle kept it out.
        for (var wave = 0; wave < 200; wave++)
        {
            Territory.ForceWave();
            Assert.Null(Territory.StateOf(PlaceIds.BentOrchard).Owner);
        }
    }

    /// <summary>
    /// When the holder falls, the place goes to the attacker only if that is the hero's own hall;
    /// otherwise nobody owns it. In both cases no attacker is left.
    /// </summary>
    [Theory]
    [InlineData(true, FactionIds.CopperToll)]
    [InlineData(false, FactionIds.RollingDrum)]
    public void ABeatenFactionLetsGoOfEverything(bool heroFightsForIt, string fellow)
    {
        var state = Territory.StateOf(PlaceIds.KiteCliffs);
        (state.Owner, state.Attacker) = (FactionIds.PatientClay, fellow);

        life.Map.ReleaseHolder(FactionIds.PatientClay);

        Assert.Equal((heroFightsForIt ? FactionIds.CopperToll : null, null), (state.Owner, state.Attacker));
    }

    [Fact]
    public void PlacesGrowBackToTheirCapAndTheRestOfThePeriodIsKept()
    {
        // Starts just below the cap with 28 defenders, which grow to 30 and no further. Of the 65
        // ticks 60 are used up, and the other 5 stay for the next call, so that no waiting is
        // lost.
        var state = Territory.StateOf(PlaceIds.BentOrchard);
        (state.Defenders, state.Treasures) = (28, 3);
        life.Progress.Calendar.GrowthTicks = 65;

        Territory.Grow();

        Assert.Equal((30, 8, 5), (state.Defenders, state.Treasures, life.Progress.Calendar.GrowthTicks));
    }

    [Fact]
    public void HeldPlacesWeighByTheirSize()
    {
        // Three places, one of them of size 2, count as 3 and 1 but weigh 10 together, so the
        // weight is not the number of places.
        foreach (var place in (string[])[PlaceIds.BentOrchard, PlaceIds.RimeSteps, PlaceIds.Ironsown])
            Territory.StateOf(place).Owner = FactionIds.CopperToll;

        Assert.Equal((10, 3, 1), (life.Map.HolderWeight(FactionIds.CopperToll), life.Map.CountOwnSites(), life.Map.CountOwnSites(2)));
        // A place held by the hero's own hall has no battle of its own here, but a visit to it can
        // still be created and stays a visit.
        Assert.Null(Territory.HeldPlaceBattle(PlaceIds.Ironsown));
        Assert.Equal(BattleKind.PlaceVisit, BattleData.Create(life, PlaceIds.Ironsown, BattleKind.PlaceVisit).Kind);
    }
}
