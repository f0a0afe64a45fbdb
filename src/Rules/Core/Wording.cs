namespace Mistvale.Core;

/// <summary>
/// Picks among the forms of a text, which stand in it one a paragraph, and never the same twice in a row.
/// It has dice of its own, so that nothing else depends on what was said.
/// </summary>
public sealed class Wording(RandomSource dice)
{
    private readonly Dictionary<string, int> last = [];

    public string OneOf(string text)
    {
        var forms = TextList.Paragraphs(text);
        var form = last.TryGetValue(text, out var said) && forms.Length > 1
            ? (said + dice.Next(1, forms.Length)) % forms.Length
            : dice.Next(0, forms.Length);
        last[text] = form;
        return forms[form];
    }
}
