using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A look at where the party is: the ground, whoever would fight on it, and the shops beside it.</summary>
public sealed class StopView : Node
{
    private const float FigureWidth = 124;
    private const float FigureHeight = 136;

    /// <summary>The band of the ground's picture that fits the window: its floor with some of what stands behind.</summary>
    private static readonly Vector4 Part = new(.12f, .3f, .88f, .82f);

    private readonly PartyScreen screen;
    private readonly Label name = new("", TextStyle.PlaceName) { MaxLines = 1 };
    private readonly Label kind = new("", TextStyle.Note) { Colour = Palette.SoftInk };
    private readonly Row heading = new() { Anchor = Anchor.TopLeft, Margin = new(18, 6), Spacing = 12 };
    private readonly Row shops = new() { Anchor = Anchor.TopRight, Margin = new(0, 14, 18, 0), Spacing = 8 };
    private (Unit Unit, Figure Figure)[] party = [];
    private string ground = "";

    public StopView(PartyScreen screen)
    {
        this.screen = screen;
        Anchor = Anchor.Top;
        Margin = new(0, 142, 0, 0);
        Size = new(820, 206);
        heading.Add(name, kind);
        Add(new NinePatch(Kit.Plate) { Anchor = Anchor.TopLeft, Margin = new(8, 10, 0, 0), Children = [heading] }, shops);
    }

    public void Refresh()
    {
        var stop = screen.Game.Stop;
        name.Text = stop.Name;
        kind.Text = StopWords.KindOf(stop);
        ground = ArenaGround.PictureOf(screen.Game.ArenaHere);
        Stage.Services.Pictures.Prepare(ground);
        party = [.. screen.Game.Team.Fielded.Select(unit => (unit, new Figure(unit) { IsAtEase = true }))];
        shops.Clear();
        foreach (var shop in stop.Shops)
            shops.Add(new Button(shop.Name, () => screen.Game.Visit(shop)) { Height = 34, Icon = "icons/menu.shop", Tip = PartyScreenTexts.ShopTip });
    }

    protected override void Draw(Painter painter)
    {
        painter.Part(Kit.PlainPanel, Bounds);
        painter.Picture(ground, Bounds.Shrink(6), Part);
        for (var i = 0; i < party.Length; i++)
        {
            var middle = (Bounds.Width / 2) + ((i - ((party.Length - 1) / 2f)) * FigureWidth * 1.2f);
            var box = new Box(middle - (FigureWidth / 2), Bounds.Height - FigureHeight - 6, FigureWidth, FigureHeight);
            painter.Picture("map/ring", new(middle - 42, box.Y + FigureHeight - 26, 84, 28), Palette.OwnSide);
            party[i].Figure.Draw(painter, box, FactionColours.RobeOf(party[i].Unit.Faction), looksLeft: i > 1);
        }
    }
}
