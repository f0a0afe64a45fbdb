namespace Mistvale.Screens;

/// <summary>A heading and something to read.</summary>
public sealed class PlainLayout : Panel
{
    public PlainLayout(string title, string text)
    {
        Title = title;
        Format = PanelFormat.Page;
        Content.Add(new ScrollView(new Label(text) { Fill = Fill.Width }));
    }
}
