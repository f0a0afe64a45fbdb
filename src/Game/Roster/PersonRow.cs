using Mistvale.Engine;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Somebody in a list: face, name, what they are, and at the right what else there is to know or to do.</summary>
public sealed class PersonRow : ListRow
{
    private readonly Unit unit;

    public PersonRow(Unit unit, string role, Action clicked, params ReadOnlySpan<Node> more)
    {
        this.unit = unit;
        Clicked = clicked;
        var row = new Row { Fill = Fill.Both, Padding = new(12, 0), Spacing = 14 };
        row.Add(
            new Portrait(unit.Portrait ?? "") { Size = new(56), Frame = FactionColours.Of(unit.Faction) },
            new Column
            {
                Fill = Fill.Width,
                Children =
                [
                    new Label(unit.DisplayName, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 },
                    new Label(role, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1, Visible = role != "" },
                ],
            });
        foreach (var node in more)
            row.Add(node);

        Add(row);
    }

    public override string Says => unit.DisplayName;
}
