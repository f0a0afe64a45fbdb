using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>Something that takes no room at home: how much of it there is and what it is for. Pressing it leads to where it is spent.</summary>
public sealed class PurseRow : ListRow
{
    /// <param name="spend">None where it is spent by itself.</param>
    public PurseRow(string id, int held, Action? spend)
    {
        Height = 42;
        Name = Words.Name(id);
        TakesPointer = CanFocus = spend is not null;
        Clicked = spend;
        var icon = "icons/" + id;
        Add(
            new Picture(icon) { Size = new(26), Position = new(6, 8), Tint = Icons.TintOf(icon) },
            new Column
            {
                Fill = Fill.Width,
                Margin = new(40, 0, 8, 0),
                Children =
                [
                    new Row
                    {
                        Fill = Fill.Width,
                        Children = [new Label(Name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 }, new Label($"{held:N0}", TextStyle.SmallAmount)],
                    },
                    new Label(Words.Explain(id), TextStyle.Note) { MaxLines = 1, TextScale = .9f, Colour = Palette.SoftInk, Margin = new(0, -4, 0, 0) },
                ],
            });
    }

    public override string Says => Name;
}
