/*
 * Closes the story with a painted valley, a few words that depend on how the hero's life stands,
 * and the portraits of the latest lamp carriers. The constructor lays everything out once and
 * chooses the words then. Refresh fills only the row of faces and plays the sound, while the
 * nested Evening paints the valley and its houses by itself.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// The last page of the story: the evening itself, everybody who carried the lamp, who made all this, and what is left to do.
/// </summary>
public sealed class EightLampsLayout : BaseLayout
{
    private const float FaceSize = 76;
    private const float Apart = 6;
    /// <summary>
    /// The column beside the text is made just wide enough for this many: 7 * (76 + 4 + 6) - 6 =
    /// 596, the last face having no gap after it.
    /// </summary>
    private const int MostFaces = 7;

    private readonly Row faces = new() { Spacing = Apart };

    public EightLampsLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        DimsBehind = IsOnlyRead = true;
        Title = ChallengeTexts.EightLamps;
        Seal = "menu.succession";
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 18,
            Children =
            [
                new Evening(),
                new Row
                {
                    Fill = Fill.Width,
                    Spacing = 32,
                    Align = Align.Start,
                    Children =
                    [
                        new Column { Fill = Fill.Width, Spacing = 14, Children = [new Label(ChallengeTexts.EightLampsLit) { Fill = Fill.Width }, new Label(LeftToDo) { Fill = Fill.Width }] },
                        new Column
                        {
                            Width = (MostFaces * (FaceSize + 4 + Apart)) - Apart,
                            Spacing = 10,
                            Children =
                            [
                                new Label(ChallengeTexts.CarriedBy, TextStyle.Name),
                                faces,
                                new Label(ChallengeTexts.MadeBy, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk },
                            ],
                        },
                    ],
                },
            ],
        });
        Footer.Add(new Button(ChallengeTexts.GoOn, Close) { IsMain = true });
    }

    /// <summary>
    /// Being an outcast counts first, so an outcast without a child reads the words for outcasts.
    /// The constructor asks for this once, and a later Refresh does not change it.
    /// </summary>
    private string LeftToDo =>
        Life.IsHeroOutcast ? ChallengeTexts.LeftToDoInTheDark
        : Life.Factions.Children.Count == 0 ? ChallengeTexts.LeftToDoWithoutAChild
        : ChallengeTexts.LeftToDo;

    protected override void Refresh()
    {
        // Without this a second refresh would put the same people into the row again.
        faces.Clear();
        // The hero is appended last and TakeLast drops from the front, so he is in the row however
        // many came before him. With nine ancestors there are ten people, and the first three are
        // left out.
        foreach (var unit in Life.Factions.Ancestors.Append(Life.Hero).TakeLast(MostFaces))
            faces.Add(FaceOf(unit));

        PlaySound("lamp");
    }

    /// <summary>
    /// The 4 added to the face is the same that the constructor counts with for the column, so both
    /// have to change together.
    /// </summary>
    private static Column FaceOf(Unit unit) => new()
    {
        Width = FaceSize + 4,
        Align = Align.Centre,
        Children =
        [
            new Portrait(unit.Portrait ?? "") { Size = new(FaceSize), Frame = FactionColours.Of(unit.Faction) },
            new Label(unit.DisplayName, TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre, MaxLines = 2 },
        ],
    };

    /// <summary>The valley of the title, with a light in each of the seven halls, and one more.</summary>
    private sealed class Evening : Node
    {
        private const string Houses = "map/seat";
        private const float Foot = 136;
        private const float Nearer = 18;
        private const float Left = 26;
        private const float Right = 150;

        // From the first peak to the pine, with whoever stands below it.
        private static readonly Vector4 Meadows = new(.12f, .44f, .88f, .887f);
        /// <summary>
        /// The houses stand from left to right in this order, the outcasts last, and their number
        /// sets the distance between them.
        /// </summary>
        private static readonly IReadOnlyList<string> Halls = [.. FactionIds.Main, FactionIds.Outcasts];

        public Evening()
        {
            Fill = Fill.Width;
            Height = 260;
            Lighting = Daylight.At(10).InPlaces;
        }

        protected override void Draw(Painter painter)
        {
            // Meadows gives the cut in shares of the picture: from 12 to 88 percent of its width
            // and from 44 to 88.7 percent of its height.
            painter.Picture(TitleScreen.Valley, Bounds, Meadows);
            var size = Stage.Services.Pictures.SizeOf(Houses) * .9f;
            // Each hall gets an equal share of what the two margins leave. At a width of 876 and
            // with seven halls that is (876 - 26 - 150) / 7 = 100.
            var step = (Bounds.Width - Left - Right) / Halls.Count;
            foreach (var (i, hall) in Halls.Index())
            {
                // They stand in a wide bow, so that none hides behind the next.
                var aside = ((i + .5f) / Halls.Count * 2) - 1;
                // The middle of seven has an aside of 0 and stands at Foot. The first has about
                // -.86, whose square moves it some 13 down, and the last the same, since the
                // square loses the sign.
                var foot = new Vector2(Left + (step * (i + .5f)), Foot + (Nearer * aside * aside));
                // The foot is the middle of the lower edge, so the box reaches half a width to
                // either side and a whole height up.
                var box = new Box(foot - new Vector2(size.X / 2, size.Y), size);
                // House, coloured roof and lit windows share one box and are painted in this
                // order, so that roof and light lie over the walls.
                painter.Picture(Houses, box);
                painter.Picture(MapPictures.Roofs, box, FactionColours.Of(hall));
                painter.Shine(Houses + MapPictures.Lamps, box, Color.White);
                Lamplight.Draw(painter, foot - new Vector2(0, 24), 1.6f, .8f);
            }
        }

        protected override void DrawAbove(Painter painter) => painter.Part(Kit.PortraitOutline, Bounds);
    }
}
