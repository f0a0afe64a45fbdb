using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A page about somebody, read from left to right: who it is, how strong, and what it can do.</summary>
public abstract class PersonLayout : BaseLayout
{
    private const string UnknownMan = "unit.unlit-whisper";
    private const string UnknownWoman = "unit.wick-ember";

    protected PersonLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Yard = new YardView(hub) { Visible = false };
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 16,
            Children = [new Row { Fill = Fill.Both, Spacing = 24, Align = Align.Start, Children = [Person, Values, new ScrollView(new Column { Fill = Fill.Both, Spacing = 16, Children = [Skills, Yard] })] }, Others],
        });
    }

    protected Column Person { get; } = new() { Width = 212, Spacing = 8 };

    protected Column Values { get; } = new() { Width = 260 };

    protected Column Skills { get; } = new() { Fill = Fill.Width, Spacing = 6 };

    /// <summary>Where there is room below the skills, one sees them.</summary>
    protected YardView Yard { get; }

    /// <summary>Whom else one may look at, at the foot of the page.</summary>
    protected Column Others { get; } = new() { Fill = Fill.Width, Visible = false };

    /// <summary>Shown in place of a face that nobody has seen.</summary>
    public static string UnknownFace(Unit unit) => unit.Gender == Gender.Woman ? UnknownWoman : UnknownMan;

    protected override void Refresh()
    {
        Person.Clear();
        Values.Clear();
        Skills.Clear();
    }

    /// <summary>The face, and a sign for man or woman in its corner.</summary>
    protected static Node FaceOf(Unit unit, string? portrait = null)
    {
        var face = new Portrait(portrait ?? unit.Portrait ?? "") { Size = new(212, 198), Frame = portrait == UnknownFace(unit) ? Palette.SoftInk : FactionColours.Of(unit.Faction) };
        if (unit.Kind == UnitKind.Person)
        {
            var isWoman = unit.Gender == Gender.Woman;
            face.Add(new Picture(isWoman ? "icons/sign.woman" : "icons/sign.man")
            {
                Size = new(24),
                Anchor = Anchor.TopLeft,
                Margin = 9,
                Tint = Palette.SoftInk,
                Tip = isWoman ? PersonTexts.Woman : PersonTexts.Man,
            });
        }

        return face;
    }

    /// <summary>Rank and faction. Pointing at them tells how high that rank is.</summary>
    protected Label RoleLabel(Unit unit)
    {
        var label = RoleLabel(Life.RoleOf(unit));
        if (label.Text != "" && !Life.Factions.IsOrdinary(unit) && Title(unit.Rank) is { Length: > 0 } title)
            label.Tip = new HoverTip(title, string.Format(PersonTexts.RankTip, Math.Min(unit.Rank, GameConstants.TopRank) + 1, GameConstants.TopRank + 1, Title(0), Title(GameConstants.TopRank)));

        return label;

        string Title(int rank) => FactionCatalogue.RankTitle(unit.Faction, rank);
    }

    protected static Label RoleLabel(string role) => new(role, TextStyle.Button) { Fill = Fill.Width, Align = Align.Centre };

    protected static Label Heading(string text, bool isFirst = false) =>
        new(text, TextStyle.Name) { Margin = new(0, isFirst ? 0 : 12, 0, 0) };

    /// <summary>What the teaching of the faction comes to, in a few words; empty where nothing is taught.</summary>
    protected static string GiftOf(Unit unit) => unit.FactionTrait is { Description: not "" } ? FactionCatalogue.GiftOf(unit.Faction!) : "";

    protected void ShowFactionGift(Unit unit)
    {
        if (GiftOf(unit) is { Length: > 0 } gift)
            ShowNote(PersonTexts.FactionGift, gift, unit.FactionTrait!.Description);
    }

    /// <summary>Something to read below the skills.</summary>
    /// <param name="rule">All there is to know about it, on pointing; none when the text says it.</param>
    protected void ShowNote(string heading, string text, string? rule = null) => Skills.Add(
        new Label(heading, TextStyle.Name) { Margin = new(0, 4, 0, 0) },
        new Label(text, TextStyle.Second) { Fill = Fill.Width, MaxLines = 3, Tip = new HoverTip(heading, rule ?? text) });
}
