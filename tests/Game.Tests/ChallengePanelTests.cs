/*
 * Drives the screens for tales, the Twenty Steps, duels from pasted text and siege draws as a
 * player would. Most tests prepare progress in the callback given to HubFixture, then reach a
 * screen through the More menu or put its layout up with game.Show. They press buttons by their
 * visible text, let time pass with Wait, and compare what is shown with the state in game.Life.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class ChallengePanelTests
{
    [Fact]
    public void A_tale_is_chosen_told_and_left_again()
    {
        // With the King's Birthday noted as ended, The Last Performance can be started, while Two
        // Lamps still gives a reason why not.
        using var game = new HubFixture(life => new Tales(life).NoteEnd(Tales.KingsBirthday, 0));
        game.Player.Press("More");
        game.Player.Press("Tales");
        Assert.NotNull(((Pressable)game.Player.Find("Two Lamps")).WhyNot);

        game.Player.Press("The Last Performance");
        game.Player.Press("For children");
        game.Player.Wait(.5f);
        Assert.Equal(Tales.LastPerformance, game.Life.Battle.Data.PlaceId);
        Assert.True(game.Hub.IsTalking);

        // Talk is cleared before the battle is ended, and half a second later the list of tales
        // must be back by itself.
        game.Life.Dialogue.Clear();
        game.Life.Battle.EndBattle();
        game.Player.Wait(.5f);
        Assert.True(game.Player.Shows("Odd Ladle’s tales"));
    }

    /// <summary>He throws people about. What that costs nobody can say, and a blow of one point would be a lie.</summary>
    [Fact]
    public void Nobody_reads_that_the_oldest_of_the_lake_strikes_gently()
    {
        using var game = new HubFixture(life => life.Hero.SetCoreStats(new CoreStats(1_000_000, 1000, 1000, 1000, 1000)));
        new Tales(game.Life).Begin(Tales.Lakebottom, difficulty: 1);
        // Runs for at most 600 steps of a tenth of a second, a minute of stage time, and stops
        // once orders are awaited. While Place is still null the comparison with true fails, so
        // the loop goes on. Enter is pressed only while somebody talks.
        for (var frame = 0; frame < 600 && game.Hub.Place?.Orders.IsAwaited != true; frame++)
        {
            game.Player.Wait(.1f);
            if (game.Hub.IsTalking)
                game.Player.PressKey(Keys.Enter);
        }

        // Single also demands that exactly one unit of this template is in the battle.
        game.Hub.Place!.ShowUnit(game.Life.Battle.Units.Single(unit => unit.Unit.TemplateId == "unit.old-lakebottom"));
        game.Player.Wait(.5f);
        Assert.False(game.Player.Shows("A plain blow takes about 1 of yours"));
    }

    /// <summary>The last tale pays most, and its figures are the longest.</summary>
    [Fact]
    public void What_a_tale_pays_is_read_whole()
    {
        // Ending every tale but the last leaves that one still to be told.
        using var game = new HubFixture(life =>
        {
            foreach (var told in Tales.All.SkipLast(1))
                new Tales(life).NoteEnd(told, 0);
        });
        game.Show(new ChallengeLayout(game.Hub));
        Assert.True(game.Player.Shows("9 lucky lots"));
        // Walk goes through the parts of a tag, so a cut label is found however deep it sits. The
        // check before it proves that the pay is on the screen.
        Assert.DoesNotContain(game.Player.All<AmountTag>(), tag => tag.Walk().Any(part => part is Label { IsCut: true }));
    }

    [Fact]
    public void Only_the_next_step_is_climbed()
    {
        using var game = new HubFixture(life => life.Progress.Contests.GauntletStep = 2);
        // Two steps are climbed, so the next challenger has index 2 and is shown as Step 3. He is
        // fetched before the fight starts, and Assert.Same then asks for that very object, alone
        // in the reserve.
        var third = new Gauntlet(game.Life).Challengers[2];
        game.Player.Press("More");
        game.Player.Press("Twenty Steps");
        Assert.True(game.Player.Shows("Step 3"));
        game.Player.Press("Up one step");

        Assert.Same(third, Assert.Single(game.Life.Battle.CrowdSide.Reserve));
    }

    [Fact]
    public void A_hero_travels_as_text()
    {
        using var game = new HubFixture();
        game.Show(new ProfileDuelLayout(game.Hub));
        Assert.False(game.Player.Has("Sparring: 30%"));

        // The first paste has to come before the copy: it shows the refusal, which is put away
        // with Go on. After Copy as text the same button yields a hero, and the sparring button
        // that was missing at the start can be pressed.
        game.Player.Press("Paste a text");
        Assert.True(game.Player.Shows("Nobody can be made out in that text."));
        game.Player.Press("Go on");
        game.Player.Press("Copy as text");
        game.Player.Press("Paste a text");
        game.Player.Wait(.1f);
        game.Player.Press("Sparring: 30%");
        Assert.Equal(BattleKind.ProfileDuel, game.Life.Battle.Data.Kind);
    }

    [Fact]
    public void A_lot_is_drawn_once_and_compared()
    {
        using var game = new HubFixture(life => life.Progress.Lineage.SpecialStage = 3);
        game.Show(new SiegeDrawLayout(game.Hub));
        game.Player.Press("Draw a seal");
        game.Player.Wait(2);
        Assert.True(game.Player.Shows("The siege lasts 3 days"));
        // Once a seal is drawn, the button stays but carries a reason against a second draw.
        Assert.NotNull(((Pressable)game.Player.Find("Draw a seal")).WhyNot);

        game.Player.Press("Who drew how often?");
        game.Player.Wait(.2f);
        Assert.True(game.Player.Shows("1 ×"));
    }

    /// <summary>At a besieged gate there is nobody whom they could join.</summary>
    [Fact]
    public void None_of_the_Unlit_is_invited_to_a_siege()
    {
        using var game = new HubFixture(life =>
        {
            // The faction is made sure of before the hero is moved into it.
            life.Factions.EnsureFaction(FactionIds.Outcasts);
            life.Factions.TransferMember(life.Hero, FactionIds.Outcasts);
        });
        game.Show(new SiegeDrawLayout(game.Hub));
        Assert.False(game.Player.Shows("join"));

        game.Player.Press("Draw a seal");
        game.Player.Wait(2);
        // This shows that the draw went through, so the missing invitations below are not merely a
        // screen where nothing has happened yet.
        Assert.True(game.Player.Shows("The siege lasts 3 days"));
        Assert.False(game.Player.Shows("join"));
        Assert.False(game.Player.Shows("Show me the way"));
    }
}
