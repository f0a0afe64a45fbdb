using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One of the seven doors to knock at: the hall as it stands on the map, its name and its weapon. A light burns in the chosen one.</summary>
public sealed class HallDoor : Pressable
{
    private const string Houses = "map/seat";
    private const float Foot = 84;
    private const float Chosen = 1.16f;
    private const float Pointed = 1.08f;

    private readonly string faction;
    private readonly Label name;

    public HallDoor(string faction, string weapon, Action chosen)
    {
        this.faction = faction;
        Name = faction;
        Fill = Fill.Width;
        Height = 130;
        Clicked = chosen;
        name = new Label(Says, TextStyle.Button) { Anchor = Anchor.Bottom, MaxLines = 1, Margin = new(0, 0, 0, 20), Outline = Palette.MapPaper };
        Add(name, new Label(weapon, TextStyle.Note) { Anchor = Anchor.Bottom, MaxLines = 1, Outline = Palette.MapPaper });
    }

    public bool IsChosen { get; set; }

    public override string Says => FactionCatalogue.NameOf(faction);

    /// <summary>Whoever points at a door may choose it next.</summary>
    protected override void OnTouchChanged() => LandView.Prepare(Stage.Services.Pictures, faction);

    protected override void Draw(Painter painter)
    {
        name.Colour = IsChosen ? null : Palette.SoftInk;
        var size = Stage.Services.Pictures.SizeOf(Houses) * (.8f * (IsChosen ? Chosen : IsHovered ? Pointed : 1));
        var box = new Box((Bounds.Width - size.X) / 2, Foot - size.Y, size.X, size.Y);
        painter.Picture(Houses, box);
        painter.Picture(MapPictures.Roofs, box, FactionColours.Of(faction));
        if (!IsChosen)
            return;

        painter.Shine(Houses + MapPictures.Lamps, box, Color.White);
        Lamplight.Draw(painter, new(Bounds.Width / 2, Foot - 20), 1.6f, .8f);
    }
}
