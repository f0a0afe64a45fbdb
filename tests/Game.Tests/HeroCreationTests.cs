/*
 * Walks a newcomer from the door through name, road and talent to the finished hero, and checks
 * what would spoil that way: talent cards too tall for their row, and a second knock that picks a
 * talent unseen. The tests press what a player would and then read the life that comes of it or
 * the words on the screen.
 */
using Mistvale.Core;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class HeroCreationTests
{
    [Fact]
    public void A_stranger_chooses_a_door_and_sets_out()
    {
        using var game = new HubFixture();
        game.Game.MakeHero();
        game.Player.Wait(.5f);
        game.Player.Press("Patient Clay");
        Assert.True(game.Player.Shows("It’s mostly feet"));
        game.Player.Press(game.Player.The<TextBox>());
        // Selects the name already in the box, so that typing replaces it and does not add to it.
        game.Player.PressKey(Keys.A, control: true);
        game.Player.Type("Turnip");
        game.Player.PressKey(Keys.Enter);
        game.Player.Wait(.5f);

        // Setting out is refused while no talent is chosen, and the visit goes on from there.
        game.Player.Press("Set out");
        Assert.True(game.Player.Shows("You must be good at something"));
        game.Player.Press("Go on");
        game.Player.Press("A harder game, or a longer one");
        game.Player.Press("The long road");
        game.Player.Press("Done");
        game.Player.Wait(.5f);
        game.Player.Press("talent-1");
        game.Player.PressKey(Keys.Escape);
        game.Player.Press("This door");
        game.Player.Press("Set out");

        var life = game.Hub.Life;
        Assert.Equal(("Turnip", FactionIds.PatientClay, true), (life.Hero.GivenName, life.Hero.Faction, life.Progress.Tasks.TakesLongRoad));
    }

    /// <summary>A third line would burst the cards at the door, where there are three in a row.</summary>
    [Fact]
    public void Every_talent_says_in_one_line_what_it_does()
    {
        using var game = new HubFixture();
        // One card for each kind there is, so a new kind is measured here without being listed.
        var cards = Enum.GetValues<BonusKind>().Select(kind => new TalentCard([new BonusOffer { Kind = kind }], () => { }) { HasSign = true }).ToList();
        var sheet = new Panel { Width = 1120 };
        sheet.Content.Add(new Grid { Columns = 3, CellSize = new(0, 54), Spacing = new(8, 6), Fill = Fill.Width, Children = [.. cards] });
        game.Show(sheet);
        // Gathers the words of the offending cards, so that a failure names them.
        Assert.Empty(cards.Where(card => card.Walk().OfType<Label>().Any(label => label.Bounds.Height > 27)).Select(card => card.Says));
    }

    /// <summary>Where the door was there are talents now.</summary>
    [Fact]
    public void Whoever_knocks_twice_has_chosen_no_talent()
    {
        using var game = new HubFixture();
        game.Game.MakeHero();
        game.Player.Press("This door");
        // Only aims: the pointer rests where the talent lies, and the bare press and release right
        // after the door opens play the second knock.
        game.Player.MoveOver(game.Player.Find("talent-1"));
        game.Game.Stage.Pointer.Press();
        game.Game.Stage.Pointer.Release();
        game.Player.Press("Set out");
        Assert.True(game.Player.Shows("You must be good at something"));
    }
}
