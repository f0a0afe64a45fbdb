/*
 * Drives a list of ten thousand items by pointer, wheel and keys in a space 370 high. The
 * constructor builds list and driver anew for each test, and a clicked row writes its name into
 * the shared record, which shows what was really pressed.
 */
namespace Mistvale.Tests;

public class ListTests
{
    private readonly List<string> pressed = [];
    private readonly LongList<int> list;
    private readonly StageDriver player;

    public ListTests()
    {
        list = new(item => new ListRow { Clicked = () => pressed.Add($"row {item}"), Children = [new Label($"row {item}")] })
        {
            Items = [.. Enumerable.Range(0, 10_000)],
            WhenEmpty = "Nobody came.",
        };
        player = new(new Node { Size = new(400, 370), Children = [list] });
    }

    [Fact]
    public void TenThousandRowsCostNoMoreThanThoseInView()
    {
        Assert.InRange(player.All<ListRow>().Count, 5, 7);
        list.ShowItem(7000);
        player.Wait(.1f);
        Assert.InRange(player.All<ListRow>().Count, 5, 8);
        player.Press("row 7000");
        Assert.Equal(["row 7000"], pressed);
    }

    [Fact]
    public void WheelDragAndKeysMoveIt()
    {
        player.Stage.Pointer.MoveTo(new(100, 100));
        player.Stage.Pointer.TurnWheel(-3);
        player.Wait(1);
        // Three turns of the wheel make 222, which is 74 for each.
        Assert.Equal(222, list.Offset.Y);

        player.Drag(list, 0, -100);
        // Dragging up by 100 moves the list on, 222 + 100 = 322, and must not count as a click on
        // the row under the pointer.
        Assert.Equal(322, list.Offset.Y);
        Assert.Empty(pressed);

        for (var i = 0; i < 30; i++)
            player.PressKey(Keys.Down);
        player.Wait(1);
        player.PressKey(Keys.Enter);
        // Cuts off "row " to get the number; Single also makes sure that Enter pressed just one
        // row.
        Assert.InRange(int.Parse(Assert.Single(pressed)[4..]), 30, 36);
        var marked = player.All<ListRow>().Single(row => row.HasFocus);
        // The lower edge of the focused row, seen from the list, lies within the view: the list
        // has followed the focus.
        Assert.InRange(list.FromStage(marked.ToStage(marked.Bounds.Size)).Y, 0, list.ViewHeight);
    }

    [Fact]
    public void ItTellsWhenItIsEmpty()
    {
        Assert.False(player.Shows("Nobody came."));
        list.Items = [];
        player.Wait(.1f);
        Assert.Equal(["Nobody came."], player.Texts);
    }
}
