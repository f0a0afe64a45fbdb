/*
 * Follows sieges from the drawing of a lot to their end, whether they run out, are broken or are
 * found already lost. Each test plays on a fresh BattlingLife, which brings the life, its battle
 * and a scripted player. Draw picks a seat, Territory.Step wears down the siege's time, and the
 * state of the seat tells how it ended. Some tests set a seat's siege by hand to start from a
 * chosen moment.
 */
using Mistvale.Core;
using Mistvale.Tests.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.Life;

/// <summary>Lots for sieges, and what becomes of them.</summary>
public sealed class SiegeLotsTests
{
    private readonly BattlingLife valley = new();

    /// <summary>
    /// Looks up the place anew at each call and is null once no siege runs, so a test that needs
    /// the seat afterwards must keep it in a local.
    /// </summary>
    private PlaceState? Besieged => valley.Life.Territory.BesiegedPlace;

    [Fact]
    public void TheDoorOfTheLadderOpensTheLots()
    {
        Assert.False(valley.Life.Sieges.AreHeld);
        new Gauntlet(valley.Life).PayDoor(DoorBargain.All[0]);
        Assert.True(valley.Life.Sieges.AreHeld);
    }

    /// <summary>Also when the valley is won in the meantime.</summary>
    [Fact]
    public void ASiegeLastsThreeDaysAndOnlyOneRunsAtATime()
    {
        valley.Life.Progress.Lineage.SpecialStage = 3;
        valley.Life.Sieges.Draw();
        var seat = Besieged!;
        // A second draw during a siege must not count, so Draws stays at 1.
        valley.Life.Sieges.Draw();
        valley.Life.Progress.Milestones.Victory = true;
        Assert.Equal(1, valley.Life.Sieges.Draws);

        var banner = "";
        // Subscribed before BeginStory, whose banner would otherwise be missed.
        valley.Life.Messages.Subscribe<BannerChanged>(line => banner = line.Text);
        valley.Life.BeginStory();
        Assert.Contains("3 days", banner);

        valley.Life.Visitors.Announce(AnnouncedVisit.LongTable, GameConstants.TicksPerDay * 9);
        // One of 36 ticks is gone, which leaves 35. At 12 a day that is not quite three days, so
        // the banner says 2.
        valley.Life.Territory.Step();
        Assert.Contains("9 days", banner);
        Assert.Contains("2 days", banner);
        valley.Life.Visitors.Clear();
        Assert.Contains("2 days", banner);

        // Starts at 1 because one step has already been made: 1 + 35 makes the 36 of three days.
        for (var tick = 1; tick < 36; tick++)
            valley.Life.Territory.Step();

        Assert.Null(Besieged);
        // The lot may fall on the hero's own seat, which is not lost when the time runs out;
        // another's is.
        Assert.Equal(seat.Id == valley.Life.Hero.Faction ? SiegeState.None : SiegeState.Lost, seat.Siege);
        Assert.Equal("", banner);
    }

    [Fact]
    public void NobodySitsOutASiegeFromWithin()
    {
        valley.Life.Progress.Lineage.SpecialStage = 3;
        var home = valley.Life.Territory.StateOf(valley.Life.Hero.Faction!);
        (home.Siege, home.SiegeTicksLeft) = (SiegeState.Running, 30);
        valley.StartAt(home.Id, BattleKind.HomeSeat);
        for (var hour = 0; hour < 30; hour++)
            valley.Life.AdvanceTick();

        // All 30 ticks would have ended the siege, but its time stands still while the hero fights
        // at that seat.
        Assert.Equal((SiegeState.Running, 30), (home.Siege, home.SiegeTicksLeft));
    }

    [Fact]
    public void NobodyDrawsAnotherLotByShakingTheBoxFirst()
    {
        var shaken = new BattlingLife();
        for (var draws = 0; draws < 5; draws++)
        {
            // Uses up a number from the life's dice before the draw. The seats must agree all the
            // same, so the lot may not depend on those dice.
            shaken.Life.Random.Next(7);
            Assert.Equal(DrawnSeat(valley), DrawnSeat(shaken));
        }

        static string DrawnSeat(BattlingLife valley)
        {
            valley.Life.Sieges.Draw();
            var seat = valley.Life.Territory.BesiegedPlace!;
            // Ends the siege by hand, since no new lot is drawn while one runs.
            seat.Siege = SiegeState.None;
            return seat.Id;
        }
    }

    [Theory]
    [InlineData(FactionIds.PatientClay)]
    [InlineData(FactionIds.CopperToll)]
    public void WhoBreaksASiegeKeepsWhatIsLeftBehind(string faction)
    {
        valley.Life.Hero.Rank = 5;
        valley.Life.Progress.Lineage.SpecialStage = 3;
        var seat = valley.Life.Territory.StateOf(faction);
        (seat.Siege, seat.SiegeTicksLeft) = (SiegeState.Running, 36);
        var amber = valley.Life.Progress.Stocks.Amber;

        valley.Life.Map.SetCurrentPlace(valley.Life.Map.FindPlace(faction)!);
        // The wording differs between another's seat and the hero's own, so either option will do;
        // with neither on offer the first is taken.
        valley.Player.Decide = (_, options) => Math.Max(0, options.ToList().FindIndex(option => option is "Join the siege" or "Send the besiegers home"));
        valley.Life.Map.EnterCurrentPlace();
        valley.Player.Listen(valley.Life.Dialogue);
        Assert.Equal(BattleKind.FactionAssault, valley.Battle.Data.Kind);
        // Fells whoever is not on the hero's side until the siege is broken, so the result does
        // not hang on his strength.
        valley.FellUntil(() => seat.Siege == SiegeState.None, unit => unit.SideTag != valley.Battle.HeroSide.SideTag);

        Assert.Equal(amber + 1500, valley.Life.Progress.Stocks.Amber);

        // At home nobody stays on the lawn; whoever stays at another's seat has hours to spend there.
        if (faction == FactionIds.CopperToll)
            valley.RunUntil(() => !valley.Life.IsInBattle);
        else
            valley.WaitForCommand();

        Assert.False(valley.Life.IsClockHeld);
    }

    [Fact]
    public void WhoComesTooLateTakesBackWhatWasTaken()
    {
        valley.Life.Hero.Rank = 5;
        valley.Life.Progress.Lineage.SpecialStage = 3;
        var seat = valley.Life.Territory.StateOf(FactionIds.PatientClay);
        // The siege is already lost here, so the assault goes against those who took the seat. It
        // must pay the same 1500 amber as breaking a siege in time.
        seat.Siege = SiegeState.Lost;
        var amber = valley.Life.Progress.Stocks.Amber;

        valley.StartAt(seat.Id, BattleKind.FactionAssault);
        valley.FellUntil(() => seat.Siege == SiegeState.None, unit => unit.SideTag != valley.Battle.HeroSide.SideTag);
        Assert.Equal(amber + 1500, valley.Life.Progress.Stocks.Amber);
    }
}
