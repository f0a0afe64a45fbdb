namespace Mistvale.Screens;

/// <summary>A list at the left; at the right, as long as it may be, what there is to say about the one that is chosen.</summary>
internal sealed class ListAndPage : Row
{
    public ListAndPage(Node list, Node page)
    {
        Fill = Fill.Both;
        Spacing = 28;
        Align = Align.Start;
        Add(list, new ScrollView(page));
    }
}
