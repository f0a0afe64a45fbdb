using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;

namespace Mistvale.Tests.Life;

/// <summary>Months of a life, as a simulated player spends them.</summary>
public class OngoingWorldTests
{
    private const int Months = 6;
    private const int StepsCompared = 8;

    [Fact]
    public void TheSameSeedGivesTheSameWorld()
    {
        var (one, other) = (Begin(), Begin());
        one.Simulation.LiveUntil(2 * GameConstants.TicksPerMonth);
        other.Simulation.LiveUntil(2 * GameConstants.TicksPerMonth);

        Assert.Equal(Describe(one.Life), Describe(other.Life));

        static (Playthrough Life, SimulatedLife Simulation) Begin()
        {
            var player = new ScriptedPlayer();
            var life = NewLife(player, seed: 5);
            return (life, new SimulatedLife(life, player));
        }
    }

    /// <summary>On the road, at home or in the middle of a plan: whoever loads goes on exactly like whoever never stopped.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ASaveChangesNothing(int seed)
    {
        var player = new ScriptedPlayer();
        var life = NewLife(player, seed);
        for (var month = 1; month <= Months; month++)
        {
            using (var earlier = new SimulatedLife(life, player))
            {
                earlier.LiveUntil(month * GameConstants.TicksPerMonth);
                while (life.Scene is not null || !life.Dialogue.IsEmpty)
                    earlier.LiveOn();
            }

            var newcomer = new ScriptedPlayer();
            using var saved = JsonDocument.Parse(life.Write());
            var loaded = new WorldReader(TestWorld.Host(newcomer), saved.RootElement).Read();

            // What was asked lately is forgotten overnight, so it is forgotten by both.
            life.Wording = new Wording(RandomSource.From(life.Progress.Seed, life.Progress.Calendar.TicksTotal));
            using var simulation = new SimulatedLife(life, player);
            using var twin = new SimulatedLife(loaded, newcomer);
            for (var step = 0; step < StepsCompared; step++)
            {
                simulation.LiveOn();
                twin.LiveOn();
            }

            Assert.Equal(Describe(life), Describe(loaded));
        }
    }

    private static Playthrough NewLife(ScriptedPlayer player, int seed)
    {
        var life = TestWorld.NewLife(seed, host: TestWorld.Host(player));
        life.BeginStory();
        return life;
    }

    /// <summary>All but how its news are worded: that has dice of its own.</summary>
    private static string Describe(Playthrough life)
    {
        var world = JsonNode.Parse(life.Write())!.AsObject();
        world.Remove("untold");
        return world.ToJsonString();
    }
}
