/*
 * Checks where nodes come to lie and how large they become. Lay puts a node into one that fills
 * the stage and hands back the driver, with which a test can let time pass after a change. The
 * expected boxes are worked out by hand from sizes, margins, padding and spacing, so a new rule of
 * layout shows up here as other numbers.
 */
namespace Mistvale.Tests;

public class LayoutTests
{
    /// <summary>
    /// The expected scale is the smaller of width / 1280 and height / 720. For 960x720 that is .75
    /// and not 1, which makes the canvas 960 / .75 = 1280 wide and 720 / .75 = 960 high.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1, 1280, 720)]
    [InlineData(2560, 1440, 2, 1280, 720)]
    [InlineData(1720, 720, 1, 1720, 720)]
    [InlineData(960, 720, .75f, 1280, 960)]
    public void TheCanvasNeverHasLessThan1280By720Units(int pixelsWide, int pixelsHigh, float scale, float width, float height)
    {
        var stage = new Stage();
        stage.Resize(pixelsWide, pixelsHigh);
        Assert.Equal(scale, stage.PixelsPerUnit);
        Assert.Equal(new Vector2(width, height), stage.Size);
    }

    [Fact]
    public void ARowGivesWhatIsLeftToThoseThatFillIt()
    {
        Node name = new() { Size = new(100, 20) }, bar = new() { Height = 10, Fill = Fill.Width }, hidden = new() { Width = 50, Visible = false }, state = new() { Size = new(80, 40), Margin = new(6, 0) };
        Lay(new Row { Size = new(400, 60), Spacing = 10, Padding = new(20, 0), Children = [name, bar, hidden, state] });

        Assert.Equal(new Box(20, 20, 100, 20), name.Area);
        // Padding leaves 400 - 40 = 360. The name takes 100, the state 80 + 2 * 6 = 92 and two
        // gaps 20, so 148 remain for the bar. The hidden node costs neither width nor a gap. Each
        // node is centred in the height: (60 - 10) / 2 = 25.
        Assert.Equal(new Box(130, 25, 148, 10), bar.Area);
        Assert.Equal(new Box(294, 10, 80, 40), state.Area);
    }

    [Fact]
    public void ARowIsAsHighAsATextBecomesBesideWhatFollowsIt()
    {
        var row = new Row { Width = 400, Spacing = 10, Children = [new Flowing { Fill = Fill.Width }, new Node { Size = new(190, 20) }] };
        Lay(row);
        // The text gets 400 - 10 - 190 = 200 of width and so becomes 10,000 / 200 = 50 high.
        // Measured against the whole row it would be 25.
        Assert.Equal(50, row.Area.Height);
    }

    [Fact]
    public void AColumnGrowsWithItsChildrenAndItsParentWithIt()
    {
        var column = new Column { Spacing = 4, Children = [new Node { Size = new(100, 30) }, new Node { Size = new(60, 20), Fill = Fill.Width }] };
        var frame = new Node { Anchor = Anchor.BottomRight, Margin = 10, Children = [column] };
        var player = Lay(frame);
        // The heights 30 and 20 and a gap of 4 make 54; the widest child gives the width.
        Assert.Equal(new Vector2(100, 54), frame.Area.Size);
        Assert.Equal(new Vector2(1270, 710), frame.ToStage(frame.Bounds.Size));

        column.Add(new Node { Size = new(140, 40) });
        player.Wait(.1f);
        // Another gap of 4 and a height of 40 are added: 54 + 44 = 98.
        Assert.Equal(new Vector2(140, 98), frame.Area.Size);
    }

    [Fact]
    public void AGridSharesItsWidthAmongItsColumns()
    {
        Node first = new() { Fill = Fill.Both }, last = new() { Size = new(30, 50), Anchor = Anchor.Centre };
        Lay(new Grid { Width = 320, Columns = 3, Spacing = new(10, 6), Children = [first, new Node(), new Node(), last] });
        Assert.Equal(new Box(0, 0, 100, 50), first.Area);
        // Two gaps of 10 leave 300, so a column is 100 wide. The fourth child begins the second
        // row at 50 + 6 = 56, since the first row is as high as the second, and is centred at (100
        // - 30) / 2 = 35.
        Assert.Equal(new Box(35, 56, 30, 50), last.Area);
    }

    [Fact]
    public void PointsSurviveTheWayThroughTurnedAndScaledNodes()
    {
        var inner = new Node { Position = new(30, 40), Size = new(50, 50), Rotation = 1.2f, Scale = new(2, .5f) };
        Lay(new Node { Size = new(200, 100), Anchor = Anchor.Centre, Scale = new(.7f), Children = [inner] });
        // Turning and scaling there and back costs some precision, hence the tolerance.
        var there = inner.FromStage(inner.ToStage(new(7, 9)));
        Assert.Equal(7, there.X, .001f);
        Assert.Equal(9, there.Y, .001f);
    }

    private static StageDriver Lay(Node node) => new(new Node { Fill = Fill.Both, Children = [node] });

    /// <summary>Like a text: the narrower, the higher.</summary>
    private sealed class Flowing : Node
    {
        protected override Vector2 MeasureContent(Vector2 room) => new(room.X, 10_000 / room.X);
    }
}
