/*
 * Drives scenes by simulated time and checks what has happened to them after so many seconds. One
 * test feeds a Stage frame by frame and counts fixed steps. The others hand a scene to a
 * StageDriver, start routines or movements on it and let time pass with Wait. Counter and Mayfly
 * are nodes that do their work in OnStep.
 */
namespace Mistvale.Tests;

public class TimeTests
{
    /// <summary>
    /// Ten seconds at speed 1 come to 500 steps, 50 a second, and speed 3 makes 1500 of them. At 1
    /// / 23 of a second a single frame has to carry more than two steps on average.
    /// </summary>
    [Theory]
    [InlineData(1 / 60f, 1, 500)]
    [InlineData(1 / 23f, 1, 500)]
    [InlineData(1 / 60f, 3, 1500)]
    public void FixedStepsKeepTheirPaceWhateverTheFramesDo(float frame, float speed, int steps)
    {
        var counter = new Counter();
        var stage = new Stage { Scene = counter, StepSpeed = speed };
        for (var i = 0; i < 10 / frame; i++)
            stage.Advance(frame);
        Assert.InRange(counter.Steps, steps - 3, steps + 3);
    }

    [Fact]
    public void ARoutineWaitsAndEndsWithItsNode()
    {
        var (scene, said) = (new Node(), new List<string>());
        var player = new StageDriver(scene);
        scene.Run(Speak());
        Assert.Equal(["At once."], said);

        player.Wait(2.1f);
        Assert.Equal(["At once.", "After two seconds."], said);

        // The second pause has 1.9 seconds left, so five more would let a routine that still ran
        // say "Never."
        scene.Visible = false;
        player.Wait(5);
        Assert.Equal(2, said.Count);

        IEnumerable<float> Speak()
        {
            said.Add("At once.");
            yield return 2;
            said.Add("After two seconds.");
            yield return 2;
            said.Add("Never.");
        }
    }

    [Fact]
    public void MovementsStartTogetherOrWaitForEachOther()
    {
        var scene = new Node { Opacity = 0 };
        var player = new StageDriver(scene);
        var done = 0;
        scene.FadeTo(1, .5f).MoveBy(0, -40, 1, Ease.Linear).Then().FadeTo(0, 1).Then(() => done++);

        player.Wait(.5f);
        // Both run from the start: the fade is over after half a second, the linear move halfway
        // to -40. The second fade waits for the longer one, begins at one second and stands at a
        // half after 1.5.
        Assert.Equal((1f, -20f), (scene.Opacity, MathF.Round(scene.Position.Y)));
        player.Wait(1);
        Assert.Equal((.5f, -40f, 0), (MathF.Round(scene.Opacity, 1), scene.Position.Y, done));
        player.Wait(.6f);
        Assert.Equal((0f, 1), (scene.Opacity, done));
    }

    [Fact]
    public void ANewMovementTakesThePlaceOfTheOld()
    {
        var scene = new Node();
        var player = new StageDriver(scene);
        scene.MoveTo(100, 0, 2).FadeTo(0, 2);
        player.Wait(1);
        scene.MoveTo(0, 50, .5f);
        player.Wait(2);
        // The new move ends the old one, while the fade, begun in the same chain, runs on to zero.
        Assert.Equal(new Vector2(0, 50), scene.Position);
        Assert.Equal(0, scene.Opacity);
    }

    [Fact]
    public void NodesMayComeAndGoWhileAllAreStepped()
    {
        var scene = new Node();
        var player = new StageDriver(scene);
        for (var i = 0; i < 20; i++)
            scene.Add(new Mayfly());
        player.Wait(1);
        Assert.Empty(scene.Children);
    }

    private sealed class Counter : Node
    {
        public int Steps { get; private set; }

        protected override void OnStep() => Steps++;
    }

    /// <summary>Leaves at its fifth step and takes a neighbour with it.</summary>
    private sealed class Mayfly : Node
    {
        private int age;

        protected override void OnStep()
        {
            if (++age < 5)
                return;
            // Read before Remove, because the neighbour is looked for through it afterwards.
            var parent = Parent!;
            Remove();
            if (parent.Children.Count > 0)
                parent.Children[0].Remove();
        }
    }
}
