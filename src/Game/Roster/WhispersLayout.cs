/*
 * Shows the people in Whispers as houses in a street, with a window for each person that grows
 * darker as doubts run out. Refresh finds the listener, then builds houses hall by hall, and shows
 * a quiet note instead if there is nobody. The order matters: each Window compares its unit with
 * the listener while it is being made. Windows also share the label above the street, writing
 * their words into it when hovered and putting the general explanation back afterwards. LitPane
 * turns the share of doubts left into layers of light and dark.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// "Whispers": whom the Unlit have been to see, as a street at night with a house for each hall. The fewer doubts somebody
/// has left, the darker it is in the window; whom the hero has not met yet is a shadow on its paper.
/// </summary>
public sealed class WhispersLayout : BaseLayout
{
    private readonly Whispers whispers;
    private readonly Street street = new();
    private readonly EmptyNote quiet = new("stills/kettle");
    private readonly Label about = new("", TextStyle.Second) { Anchor = Anchor.TopRight, Width = 660, Margin = new(0, 30, 84, 0) };
    /// <summary>
    /// Whoever has the fewest doubts left among those who don't keep out, or null. Windows read it
    /// only in their constructor, so a change shows after the next Refresh.
    /// </summary>
    private Unit? listener;

    public WhispersLayout(MainHub hub)
        : base(hub)
    {
        whispers = new Whispers(hub.Life);
        Format = PanelFormat.Spread;
        Title = WhisperTexts.Title;
        Seal = "menu.visit";
        Add(about);
        Content.Add(street, quiet);
    }

    /// <summary>
    /// Only who leads a hall storms a seat, and a founder has nobody with him, so nobody there thinks again for it. The Unlit
    /// neither storm nor befriend.
    /// </summary>
    private string Explanation => Life switch
    {
        { IsHeroOutcast: true } => WhisperTexts.ForTheUnlit,
        { IsHeroLeader: true, IsHeroFounder: false, Progress.Milestones.Victory: false } => WhisperTexts.ForLeaders,
        _ => WhisperTexts.Explanation,
    };

    protected override void Refresh()
    {
        var shown = whispers.People;
        // With doubts of 3, 1 and 1 the second person is taken, since the sort keeps equals in
        // their order. If everybody keeps out or the list is empty, the default tuple has a null
        // Unit, and so has the listener.
        listener = shown.Where(person => !Whispers.KeepsOut(person.Whisper, person.Unit)).OrderBy(person => Whispers.DoubtsLeft(person.Whisper)).FirstOrDefault().Unit;
        street.Clear();
        // The union keeps the main halls first and in their order, each once, and then appends
        // halls that only occur among the people shown. A main hall therefore has its house even
        // with nobody to show.
        foreach (var hall in FactionIds.Main.Union(shown.Select(person => person.Unit.Faction!)))
        {
            var people = shown.Where(person => person.Unit.Faction == hall).OrderByDescending(person => person.Unit.Rank);
            // Seven people of a hall fill three houses of 3, 3 and 1, the highest ranks first. A
            // hall without people would yield no chunk at all, so an empty one stands in and still
            // gives it a house.
            foreach (var storeys in people.Chunk(House.Storeys).DefaultIfEmpty([]))
                street.Add(new House(this, hall, storeys));
        }

        about.Text = Explanation;
        // Goes by whether it is over, not by whether the street is shown, so the explanation also
        // stands beside the note that there is nobody.
        about.Visible = !whispers.IsOver;
        street.Visible = shown.Count > 0;
        quiet.Text = whispers.IsOver ? WhisperTexts.Over : WhisperTexts.Nobody;
        quiet.Visible = !street.Visible;
    }

    private sealed class Street : Row
    {
        private static readonly Vector4 Peaks = new(.08f, .17f, .68f, .93f);

        public Street()
        {
            Fill = Fill.Both;
            Align = Align.End;
            Padding = new(12, 36, 12, 10);
            Spacing = 4;
            Lighting = Daylight.At(10).InPlaces.Weakened(.75f);
        }

        protected override void Draw(Painter painter)
        {
            painter.Rectangle(Bounds, Palette.Hex(0x2A3350));
            painter.Picture(TitleScreen.Valley, Bounds, Peaks);
        }

        protected override void DrawAbove(Painter painter) => painter.Part(Kit.PortraitOutline, Bounds);
    }

    /// <summary>A roof in the hall's colour, its name below the eaves, and then its people, the highest at the top.</summary>
    private sealed class House : Column
    {
        /// <summary>
        /// The most windows a house gets. Refresh cuts the people into groups of this size; the
        /// constructor itself doesn't check.
        /// </summary>
        public const int Storeys = 3;

        /// <summary>
        /// Used for the padding as well as for the drawing, so the name starts 2 below the roof's
        /// edge, at 76. Change it in this one place to keep them together.
        /// </summary>
        private const float RoofHeight = 74;
        private static readonly Vector4 Tiles = new(.04f, .07f, .96f, .61f);

        private readonly string faction;

        public House(WhispersLayout layout, string faction, IEnumerable<(Whisper Whisper, Unit Unit)> people)
        {
            this.faction = faction;
            Fill = Fill.Width;
            Padding = new(0, RoofHeight + 2, 0, 0);
            Add(new Label(FactionCatalogue.NameOf(faction), TextStyle.PlaceName) { Fill = Fill.Width, Align = Align.Centre, TextScale = .74f, MaxLines = 1, Colour = Palette.TipHeading });
            foreach (var (whisper, unit) in people)
                Add(new Window(layout, whisper, unit));
        }

        protected override void Draw(Painter painter)
        {
            // The wall starts at 64, which is 10 above the lower edge of the roof. The roof is
            // painted last and covers that strip, so no gap shows between them.
            painter.Part(Kit.PortraitGround, Bounds.Shrink(new(5, RoofHeight - 10, 5, -2)), Palette.Hex(0x5A5670));
            painter.Part(Kit.PortraitFrame, Bounds.Shrink(new(5, RoofHeight - 10, 5, -2)), Palette.Hex(0x2E2A38));
            painter.Picture(MapPictures.Roofs, Bounds with { Height = RoofHeight }, Tiles, FactionColours.Of(faction));
        }
    }

    private sealed class Window : Pressable
    {
        private const float Pane = 80;

        private static readonly Light Shadow = new(Palette.Ink, Palette.Ink);

        private readonly WhispersLayout layout;
        private readonly string name;
        private readonly string words;

        public Window(WhispersLayout layout, Whisper whisper, Unit unit)
        {
            // Being met decides the name, the light on the face, the words and where a click
            // leads.
            var isMet = whisper.State != WhisperState.Unknown;
            var keepsOut = Whispers.KeepsOut(whisper, unit);
            var doubts = Whispers.DoubtsLeft(whisper);
            var rank = FactionCatalogue.RankTitle(unit.Faction, unit.Rank);
            name = isMet ? unit.DisplayName : rank;
            Fill = Fill.Width;
            Height = 138;
            // A stranger's page is opened with isUnknown, so that it doesn't give away the name
            // this window holds back.
            Clicked = isMet ? () => layout.Hub.ShowUnit(unit) : () => layout.Hub.Show(new UnitDetailLayout(layout.Hub, unit, isUnknown: true));
            // Put together once here, so goodwill and the hint about gifts are as they were at the
            // last Refresh. The hint is added only if the gifts have no refusal.
            words = isMet ? string.Format(WhisperTexts.Met, name, rank, unit.Goodwill, Whispers.Regard, new Gifts(layout.Life, unit).Refusal is null ? HouseTexts.GiftsHelp : "") : string.Format(WhisperTexts.Stranger, rank, FactionCatalogue.NameOf(unit.Faction!));
            this.layout = layout;
            // The light is the share of doubts left: 1 for all of them, 0 for none. The cast
            // matters, as whole numbers would divide to 0 for anything short of the full count.
            // Who keeps out is lit fully, whatever doubts are counted. The covered head is added
            // to each window but visible only at the listener's.
            Add(
                new LitPane(unit.Portrait ?? "", keepsOut ? 1 : doubts / (float)Whispers.MostDoubts)
                {
                    Size = new(Pane),
                    Anchor = Anchor.Top,
                    Margin = new(0, 8, 0, 0),
                    Frame = Palette.Ink,
                    Lighting = isMet ? Light.Plain : Shadow,
                },
                new Picture("figures/heads/covered") { Size = new(72, 81), Anchor = Anchor.Top, Position = new(-50, 26), Visible = unit == layout.listener },
                new Column
                {
                    Anchor = Anchor.Bottom,
                    Align = Align.Centre,
                    Children =
                    [
                        new Label(name, isMet ? TextStyle.Button : TextStyle.Note) { TextScale = isMet ? .82f : 1, MaxLines = 1, Colour = Palette.LightText },
                        new Label(keepsOut ? WhisperTexts.Retired : string.Format(WhisperTexts.DoubtsLeft, doubts), TextStyle.Second) { Colour = Palette.LightText },
                    ],
                });
        }

        public override string Says => name;

        /// <summary>What there is to say stands above the street: here a tip would hide the neighbours.</summary>
        protected override void OnTouchChanged() => layout.about.Text = IsHovered ? words : layout.Explanation;

        protected override void Draw(Painter painter)
        {
            if (IsHovered)
                painter.Part(Kit.PortraitGround, Bounds.Shrink(new(10, -2)), Palette.TipHeading * .25f);
        }
    }

    /// <summary>Paper with a lamp behind it, which burns more or less brightly.</summary>
    private sealed class LitPane(string id, float light) : Portrait(id)
    {
        private static readonly Color Glow = Palette.Hex(0xD08A40);
        private static readonly Color Warm = Palette.Hex(0xFFB43C) * .34f;
        private static readonly Color Dark = Palette.Hex(0x261F2B) * .82f;

        /// <summary>
        /// The order makes the effect: a glow behind the portrait, then the portrait, a warm tint,
        /// a dark layer and a last glow on top. At a light of 1 the dark layer vanishes and the
        /// glows have .8 and .3; at 0 the dark is full and both glows are gone.
        /// </summary>
        protected override void Draw(Painter painter)
        {
            Lamplight.Spread(painter, Bounds.Size / 2, Bounds.Size * 2.1f, Glow * (light * .8f));
            base.Draw(painter);
            painter.Part(Kit.PortraitGround, Bounds, Warm);
            // Light must not exceed 1, as a negative base with a broken exponent gives NaN. At .5
            // the dark has about .41 of its strength.
            painter.Part(Kit.PortraitGround, Bounds, Dark * MathF.Pow(1 - light, 1.3f));
            // Squared, so this glow fades faster than the one behind: at half the light it has
            // .075, a quarter of its .3.
            Lamplight.Spread(painter, Bounds.Size / 2, Bounds.Size * 1.6f, Glow * (light * light * .3f));
        }
    }
}
