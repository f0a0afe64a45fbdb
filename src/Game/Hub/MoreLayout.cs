/*
 * Lays out the hub's corners twice, as houses drawn on a strip of the map and as columns of doors
 * beneath them, both in the order of the list passed in. The road is built once and reads each
 * corner's news whenever it draws, so its lights follow the news without a rebuild. Refresh throws
 * the doors away and makes them anew, since a door takes its face, waiting word and tip only at
 * construction. Pressing a door closes this layout and then opens the entry.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Everything that the strip has no room for: five corners of the valley on one evening road, and below each the doors that
/// it has. Where something new waits, a light is on.
/// </summary>
public sealed class MoreLayout : BaseLayout
{
    /// <summary>
    /// Shared by the road and the row of doors. Both fill the width, so a different gap in one
    /// would shift the houses away from the doors that belong to them.
    /// </summary>
    private const float Gap = 10;

    private readonly IReadOnlyList<HubCorner> corners;
    private readonly Row doors = new() { Fill = Fill.Width, Spacing = Gap, Align = Align.Start };

    public MoreLayout(MainHub hub, IReadOnlyList<HubCorner> corners)
        : base(hub)
    {
        this.corners = corners;
        Format = PanelFormat.Spread;
        Title = HubTexts.More;
        Seal = "menu.more";
        Add(new Label(HubTexts.LightIsOn, TextStyle.Note) { Anchor = Anchor.TopRight, Margin = new(0, 44, 84, 0), Colour = Palette.SoftInk });
        Content.Add(new Column { Fill = Fill.Width, Spacing = 12, Children = [new Road(corners), doors] });
    }

    /// <summary>Who trades or tells at the inn is one press away, and so is the road that is told of there.</summary>
    protected override void OnShow()
    {
        // Pictures for pages that may be opened from here are asked for ahead of the press.
        LandView.Prepare(Stage.Services.Pictures, PlaceIds.HalfwayInn);
        Stage.Services.Pictures.Prepare(RingRoadLayout.Land);
    }

    protected override void Refresh()
    {
        // Without this, each further Refresh would add a second set of columns beside the first.
        doors.Clear();
        foreach (var corner in corners)
        {
            // A corner whose doors are all hidden still gets its column with the name, which keeps
            // the columns matched to the houses above.
            doors.Add(new Column
            {
                Fill = Fill.Width,
                Spacing = 8,
                Align = Align.Centre,
                Children =
                [
                    new Label(corner.Name, TextStyle.PlaceName),
                    .. corner.Doors.Where(door => door.IsShown()).Select(door => new Door(this, door)),
                ],
            });
        }
    }

    /// <summary>The houses stand on the map's own road, at an hour at which one sees who is still up.</summary>
    private sealed class Road : Row
    {
        // South of the fields, where the bridge is.
        private static readonly Vector4 Bend = new(.2826f, .637f, .6366f, .7175f);

        public Road(IReadOnlyList<HubCorner> corners)
        {
            Fill = Fill.Width;
            Height = 180;
            Spacing = Gap;
            Lighting = Daylight.At(0).OnMap;
            Children = [.. corners.Select(corner => new Houses(corner) { Fill = Fill.Both })];
        }

        protected override void Draw(Painter painter) => painter.Picture(Stage.Services.Pictures.BestOf(WorldMapLayout.Valley, WorldMapLayout.ValleyAfar), Bounds, Bend);

        protected override void DrawAbove(Painter painter) => painter.Part(Kit.PortraitOutline, Bounds);
    }

    private sealed class Houses(HubCorner corner) : Node
    {
        private const float Large = 1.3f;
        /// <summary>
        /// The ground line, measured from the top: 12 above the lower edge of the road's 180.
        /// </summary>
        private const float Foot = 168;
        private const float Small = .64f;

        /// <summary>
        /// How far the outer houses stand from the middle one; the negative Y lifts them, so they
        /// seem further back.
        /// </summary>
        private static readonly Vector2 Aside = new(56, -22);

        protected override void Draw(Painter painter)
        {
            // One house alone takes this size. In a group of three it is multiplied by Small as
            // well, which makes .832 of the picture's own size.
            var size = Stage.Services.Pictures.SizeOf(corner.Houses) * Large;
            var isLit = corner.News > 0;
            var foot = new Vector2(Bounds.Width / 2, Foot);
            // Only a list of exactly three halls, ordered left, right, middle, gives a group. Any
            // other count gives a single large house in the colour of the first hall, and an empty
            // list passes null.
            if (corner.Halls is not [var left, var right, var middle])
            {
                DrawOne(painter, size, foot, corner.Halls.FirstOrDefault(), isLit);
                return;
            }

            // The middle house is drawn last because it stands in front and may overlap the other
            // two. The factor -1 mirrors Aside to the left.
            DrawOne(painter, size * Small, foot + (Aside * new Vector2(-1, 1)), left, isLit);
            DrawOne(painter, size * Small, foot + Aside, right, isLit);
            DrawOne(painter, size * Small, foot, middle, isLit);
        }

        private void DrawOne(Painter painter, Vector2 size, Vector2 foot, string? hall, bool isLit)
        {
            // The foot is the middle of the lower edge, so a house of 100 by 80 with its foot at
            // (90, 168) starts at (40, 88).
            var box = new Box(foot - new Vector2(size.X / 2, size.Y), size);
            painter.Picture(corner.Houses, box);
            // Tests the list and not the hall: a corner without halls keeps its roofs as painted,
            // while a null inside a filled list still goes to FactionColours.
            if (corner.Halls.Count > 0)
                painter.Picture(MapPictures.Roofs, box, FactionColours.Of(hall));

            if (!isLit)
                return;

            // Lamps go on after house and roofs, or those would cover them. The glow sits 34 above
            // the foot whatever the size of the house.
            painter.Shine(corner.Houses + MapPictures.Lamps, box, Color.White);
            Lamplight.Draw(painter, foot - new Vector2(0, 34), 1.5f, .9f);
        }
    }

    /// <summary>Pale, and with a word about when, while it leads nowhere yet.</summary>
    private sealed class Door : ListRow
    {
        private readonly HubMenuEntry entry;
        private readonly string? waits;
        private readonly Badge news = new() { Anchor = Anchor.TopRight, Position = new(-3, -5) };

        public Door(MoreLayout layout, HubMenuEntry entry)
        {
            this.entry = entry;
            // Face and waiting word are read once here, so a change in either shows only after the
            // next Refresh. The badge alone is kept current, in OnFrame.
            var face = entry.Face();
            waits = entry.Waits();
            Height = 60;
            Tip = new HoverTip(entry.Caption, entry.News() > 0 ? $"{entry.Tip}\n{entry.WhatIsNew()}".TrimEnd() : entry.Tip);
            // The layout closes first; otherwise it would still be open when Open runs. A waiting
            // door has this action too.
            Clicked = () =>
            {
                layout.Close();
                entry.Open();
            };
            Add(
                new Picture(face is null ? "icons/" + entry.Icon : "portraits/small/" + face)
                {
                    Position = new(6, 12),
                    Size = new(34),
                    Tint = face is null ? Palette.Ink : Color.White,
                    Opacity = waits is null ? 1 : .4f,
                },
                new Column
                {
                    Fill = Fill.Both,
                    Padding = new(47, 4, 2, 0),
                    Children =
                    [
                        new Label(entry.Caption, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1, Colour = waits is null ? null : Palette.SoftInk },
                        new Label(waits ?? entry.Note, waits is null ? TextStyle.Second : TextStyle.Note) { Fill = Fill.Width, MaxLines = 1, Colour = Palette.SoftInk },
                    ],
                },
                news);
        }

        public override string Says => entry.Caption;

        protected override void OnFrame(float seconds) => news.Count = entry.News();

        /// <summary>It stands back until somebody points at it.</summary>
        protected override void Draw(Painter painter)
        {
            if (waits is null || IsHovered)
                base.Draw(painter);
        }
    }
}
