using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Somebody in a list: face, name, what they are, and at the right what else there is to know or to do.</summary>
public sealed class PersonRow : ListRow
{
    private readonly Unit unit;
    private readonly Portrait face;

    public PersonRow(Unit unit, string role, Action clicked, params ReadOnlySpan<Node> more)
    {
        this.unit = unit;
        Clicked = clicked;
        face = new Portrait(unit.Portrait ?? "") { Size = new(56), Frame = FactionColours.Of(unit.Faction) };
        var row = new Row { Fill = Fill.Both, Padding = new(12, 0), Spacing = 14 };
        row.Add(
            face,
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

    /// <summary>Another face than the one that it will have in a fight.</summary>
    public string Face
    {
        init => face.Id = value;
    }

    public override string Says => unit.DisplayName;
}
