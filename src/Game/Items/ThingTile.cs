using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>A thing that lies there to be looked at: large, with its name below and what there is to know at a glance beside it.</summary>
public class ThingTile : ListRow
{
    public const float High = 108;

    private const float Pale = .5f;

    private readonly string name;
    private readonly string note;
    private readonly string icon;
    private readonly Column text;
    private readonly Picture shadow = new("field/shadow") { Position = new(7, 51), Size = new(66, 17), Opacity = 0 };

    /// <param name="note">In a few words what it does, for whoever looks around. A page beside it tells all about the chosen one.</param>
    /// <param name="isPale">It is not to be had now.</param>
    public ThingTile(string icon, string name, string note, bool isPale, params IEnumerable<Node> facts)
    {
        (this.icon, this.name, this.note) = (icon, name, note);
        Height = High;
        text = new Column
        {
            Anchor = Anchor.Left,
            Fill = Fill.Width,
            Children = [new Label(name, TextStyle.Button) { Fill = Fill.Width, TextScale = .85f, MaxLines = 2, IsToldBeside = true, Colour = isPale ? Palette.SoftInk : null }],
        };
        Add(
            shadow,
            new Picture(icon) { Position = new(10, 5), Size = new(60), Tint = Icons.TintOf(icon), Opacity = isPale ? Pale : 1 },
            new Column { Anchor = Anchor.TopRight, Align = Align.End, Margin = new(0, 4, 10, 0), Children = [.. facts] },
            new Node
            {
                Fill = Fill.Both,
                Margin = new(13, 64, 5, 3),
                Children = [text],
            });
    }

    /// <summary>Where tiles are wide, the note stands below the name for all to read.</summary>
    public bool IsWide
    {
        get;
        init
        {
            field = value;
            if (value)
                text.Add(new Label(note, TextStyle.Second) { Fill = Fill.Width, TextScale = .9f, MaxLines = 1, Colour = Palette.Ink });
        }
    }

    public override string Says => name;

    /// <summary>A book is known by what it teaches: its picture says already that it is one.</summary>
    public static string NameOf(Item item) => item is SkillBook book ? book.Skill.Name : item.Name;

    /// <summary>What isn't there yet throws none.</summary>
    protected override void OnFrame(float seconds) => shadow.Opacity = Stage.Services.Pictures.IsSettled(icon) ? 1 : 0;

    protected override HoverTip? TipNow => Untold is { Length: > 0 } more ? new HoverTip(name, more) : null;

    /// <summary>The note where nobody can read it yet, and otherwise the hard words in it.</summary>
    private string Untold => IsWide ? string.Join('\n', Words.AilmentsIn(note)) : IsChosen ? "" : note;
}
