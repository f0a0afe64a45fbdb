/*
 * Follows the light of the hub through the opening story and through a fight. Both tests set
 * progress before the hub is used, let time pass and read Hub.Daylight.Now; the second compares it
 * with the lighting that the battle place holds for itself.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class DaylightTests
{
    [Fact]
    public void At_midnight_of_the_first_evening_every_lamp_goes_out_and_by_the_end_of_the_talk_they_burn_again()
    {
        using var game = new HubFixture(life => life.Progress.Milestones.OpeningStoryPending = true);
        var player = game.Player;
        player.Wait(1);
        game.ReadUntil(() => player.Shows(LifeTexts.SkipPractice));
        Assert.Equal(1, game.Hub.Daylight.Now.Fog);
        player.Press(LifeTexts.SkipPractice);
        // Light changes gradually, so each check follows a wait. Fog is given a tolerance of .1,
        // and the lamps count as out above .95 and as lit below .05.
        player.Wait(2);
        Assert.Equal(0, game.Hub.Daylight.Now.Blackout);
        Assert.Equal(0, game.Hub.Daylight.Now.Fog, .1f);

        game.ReadUntil(() => player.Shows("Whose light is that?"));
        player.Wait(4);
        Assert.True(game.Hub.Daylight.Now.Blackout > .95f);

        game.ReadUntil(() => !game.Life.Progress.Milestones.OpeningStoryPending);
        player.Wait(4);
        Assert.True(game.Hub.Daylight.Now.Blackout < .05f);
    }

    [Fact]
    public void A_fight_keeps_the_light_that_it_began_in_and_its_people_their_own_colours()
    {
        using var game = new HubFixture(life => life.Progress.Calendar.TicksElapsed = 2);
        BattleData.StartBattle(game.Life, "site.scarecrow-field", BattleKind.PlaceVisit);
        game.Player.Wait(2);
        var place = game.Hub.Place!;
        Assert.False(place.IsPeaceful);
        Assert.Equal(Light.Plain, place.Ground.OnPeople);

        // The lighting is remembered before the calendar moves from 2 to 8. After four seconds the
        // hub has no night left, while the ground must still equal the remembered value.
        var night = place.Ground.Lighting;
        game.Life.Progress.Calendar.TicksElapsed += 6;
        game.Player.Wait(4);
        Assert.Equal(0, game.Hub.Daylight.Now.Night, 1e-2);
        Assert.Equal(night, place.Ground.Lighting);
    }
}
