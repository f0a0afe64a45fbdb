using Mistvale.Battle;
using Mistvale.Screens;
using Mistvale.Texts;

namespace Mistvale.Tests;

public class SoundtrackTests
{
    [Fact]
    public void No_fight_is_heard_while_one_reads_how_it_ended()
    {
        using var game = BattleScreenTests.Fight();
        var (battle, panels) = (game.Life.Battle, game.Game.Stage.Panels);
        Assert.Equal("fight", HeardIn(game));
        for (var turn = 0; turn < 300 && panels.Top is not OutcomeLayout; turn++)
        {
            battle.SetAuto(true);
            foreach (var foe in battle.Units.Where(unit => unit is { IsHero: false, IsDown: false } && !battle.IsConcluding).ToArray())
                foe.TakeHit(battle.HeroUnit, 100_000_000, source: HitSource.Splash);

            game.Player.Wait(.5f);
        }

        game.Player.Wait(20);
        Assert.Equal("won", HeardIn(game));
        game.Player.Press(BattleScreenTexts.GoOn);
        game.Player.Wait(3);
        Assert.Equal("day", HeardIn(game));
    }

    [Fact]
    public void A_night_on_the_journey_sounds_like_one()
    {
        const int StepsToMidnight = 8;
        using var game = new HubFixture(life => life.Progress.Party.Steps = StepsToMidnight);
        game.Player.Wait(3);
        Assert.Equal("day", HeardIn(game));
        game.Hub.TellJourney();
        game.Player.Wait(5);
        Assert.Equal("night", HeardIn(game));
    }

    private static string? HeardIn(HubFixture game) => game.Game.Stage.Services.Music.Tune?.Id;
}
