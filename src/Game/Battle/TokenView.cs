using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>A bystander. Press to talk; a mark above the head tells that they want something themselves.</summary>
public sealed class TokenView : Pressable
{
    private const float Wide = 150;
    private const float High = 166;

    private readonly BattleScene scene;
    private readonly UnitToken token;

    public TokenView(BattleScene scene, UnitToken token)
    {
        this.scene = scene;
        this.token = token;
        Name = token.Unit.DisplayName;
        Size = new(110, High + 24);
        CanFocus = false;
        Clicked = token.Touch;
        Held = () => scene.Hub.ShowUnit(token.Unit);
        Add(new Label(token.Unit.DisplayName, TextStyle.Second) { Anchor = Anchor.Bottom, Outline = Palette.MapPaper, MaxLines = 1, Colour = Palette.Ink });
    }

    protected override void OnFrame(float seconds)
    {
        Visible = token.IsShown && token.Spot is not null;
        if (token.Spot is not { } spot)
            return;

        Scale = new(spot.Area.Scale);
        Position = new(spot.Position.X - (Size.X / 2), spot.Position.Y - High + 14);
        Order = (int)spot.Position.Y;
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture("field/shadow", new((Size.X / 2) - 55, High - 24, 110, 40));
        var box = new Box((Size.X - Wide) / 2, 0, Wide, High);
        Figures.Draw(painter, token.Unit, box, FactionColours.Of(token.Unit.Faction), token.Spot!.Position.X > 640);
        if (token.HasErrand || token.WantsCompany || token.OfferedEvent is not null)
        {
            var bob = 3 * MathF.Sin((float)Stage.Time * 3);
            painter.Picture(token.WantsCompany ? "icons/sign.heart" : "icons/menu.tasks", new((Size.X / 2) - 14, -18 + bob, 28, 28), Palette.Red);
        }

        if (IsHovered)
            painter.Picture("field/ring", new((Size.X / 2) - 62, High - 28, 124, 46), Palette.OwnSide);
    }
}
