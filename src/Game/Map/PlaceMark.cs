using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A place on the map: its houses, its name on paper, the banner of whoever holds it, and what waits there.</summary>
public sealed class PlaceMark : Pressable
{
    private const float Wide = 180;
    private const float High = 150;
    private const float Foot = 104;

    private readonly WorldMapLayout map;
    private readonly WorldMapPlace place;
    private readonly Label name = new("", TextStyle.Button) { Anchor = Anchor.Top, Margin = new(0, Foot + 4, 0, 0), MaxLines = 1 };
    private readonly Picture news = new("icons/menu.notice") { Size = new(26), Anchor = Anchor.Top, Position = new(-56, 14), Tint = Palette.Red };
    private readonly Badge tasks = new() { Anchor = Anchor.Top, Position = new(52, 18) };
    private string? holder;
    private string? attacker;

    public PlaceMark(WorldMapLayout map, WorldMapPlace place)
    {
        this.map = map;
        this.place = place;
        Name = place.Row.Id;
        Size = new(Wide, High);
        Position = new(place.Point.X - (Wide / 2), place.Point.Y - Foot + 14);
        CanFocus = false;
        Sound = null;
        Clicked = () => map.WalkTo(place);
        Add(name, tasks, news);
    }

    public void Refresh()
    {
        name.Text = place.Name;
        holder = place.Faction ?? place.State.Owner;
        attacker = place.State.Attacker;
        tasks.Count = map.Hub.Life.Events.Active.Count(task => task.Place == place.Id);
    }

    /// <summary>Whoever points at it has seen it.</summary>
    protected override void OnFrame(float seconds)
    {
        place.State.HasNews &= !IsHovered;
        news.Visible = place.State.HasNews;
    }

    protected override HoverTip? TipNow => new(
        place.Name,
        place.Faction is { } seat ? FactionCatalogue.TradeOf(seat) : "",
        map.Hub.Life.Hero.Level < place.RequiredLevel ? string.Format(MapTexts.LevelNeeded, place.RequiredLevel) : "");

    protected override void Draw(Painter painter)
    {
        var houses = MapPictures.HousesOf(place);
        var size = Stage.Services.Pictures.SizeOf(houses);
        var box = new Box((Wide - size.X) / 2, Foot - size.Y, size.X, size.Y);
        painter.Picture(houses, box, IsHovered ? Color.White : null);
        if (place.Faction is { } seat)
            painter.Picture(MapPictures.Roofs, box, FactionColours.Of(seat));

        var light = map.Hub.Daylight.Now;
        painter.Shine(houses + MapPictures.Lamps, box, Color.White * light.Lamps);

        DrawBanner(painter, holder, (Wide / 2) + (size.X / 2) - 8);
        DrawBanner(painter, attacker, (Wide / 2) - (size.X / 2) - 26);
        painter.Part(Kit.Plate, name.Area.Shrink(new(-12, -2)), light.OnPaper * map.Hub.Edging);
    }

    private static void DrawBanner(Painter painter, string? faction, float at)
    {
        if (faction is null)
            return;

        painter.Picture(MapPictures.Banner, new(at, Foot - 78, 34, 78), FactionColours.Of(faction));
        painter.Picture("icons/" + faction, new(at + 8, Foot - 70, 20, 20), Palette.LightText);
    }
}
