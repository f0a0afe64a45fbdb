using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class WhispersTests
{
    [Fact]
    public void Only_who_was_met_has_a_name_and_every_raid_costs_doubts()
    {
        using var game = new HubFixture();
        var whispers = new Whispers(game.Life);
        var met = whispers.People[0].Unit;
        whispers.Meet(met);
        whispers.NoteRaid([met, met]);
        game.Show(new WhispersLayout(game.Hub));
        Assert.True(game.Player.Shows(met.DisplayName));
        Assert.True(game.Player.Shows("Doubts left: 14"));
        var stranger = whispers.People[1].Unit;
        Assert.False(game.Player.Shows(stranger.DisplayName));

        game.Player.Press(FactionCatalogue.RankTitle(stranger.Faction, stranger.Rank));
        Assert.True(game.Player.Shows("Somebody"));
        Assert.False(game.Player.Shows(stranger.DisplayName));
        game.Game.Stage.Panels.CloseAll();

        game.Life.Progress.Milestones.UnlitStayAway = true;
        game.Game.Stage.Panels.CloseAll();
        game.Show(new WhispersLayout(game.Hub));
        Assert.True(game.Player.Shows("The Unlit have stopped calling"));
    }
}
