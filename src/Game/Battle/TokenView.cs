/*
 * Puts a bystander on the field at the spot its token holds. The constructor takes the first spot
 * and Place turns it into position, scale and order; later the frame step compares spots and calls
 * Place again when the token has moved. The ring is drawn in Draw and the sign in DrawAbove, both
 * from the token's present state. GoAway ends it.
 */
using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>A bystander. A press begins a talk; a sign over the head tells that they want something themselves.</summary>
public sealed class TokenView : Pressable
{
    private const float Wide = 100;
    private const float NameWidth = 150;
    private const float BelowFeet = 4;

    // The sign hangs beside the head: above it, it would lie at the feet of whoever stands behind.
    private const float BesideHead = 36;
    private const float LowerThanHead = 44;

    private readonly BattleScene scene;
    private readonly Label name;
    private readonly float head;
    private StandingSpot spot;

    public TokenView(BattleScene scene, UnitToken token)
    {
        this.scene = scene;
        Token = token;
        Name = token.Unit.DisplayName;
        Size = new(Wide, FigureView.BodyHeight + 10);
        // Puts the pivot at the feet, 10 above the lower edge, so that scaling leaves them on the
        // spot. Height comes from the Size set just before.
        Pivot = new(.5f, FigureView.BodyHeight / Height);
        CanFocus = false;
        Clicked = () => token.Touch();
        Held = () => scene.Hub.ShowUnit(token.Unit);
        // How far below the node's top the head begins: a build of .9 leaves a tenth of the body's
        // height free.
        head = FigureView.BodyHeight * (1 - Build.Of(token.Unit).Tall);
        // The token must already have a spot when its view is made. Place and the direction of the
        // look below both read it.
        spot = token.Spot!;
        Place();
        Add(
            new FigureBody(token.Unit, scene.Hub.Game.Settings.MotionOn)
            {
                Cloth = FactionColours.RobeOf(scene.Hub.Life, token.Unit),
                IsAtEase = true,
                LooksLeft = spot.Position.X > 640,
            },
            name = new Label(token.Unit.DisplayName, TextStyle.Second)
            {
                Width = NameWidth,
                Align = Align.Centre,
                Outline = Palette.MapPaper,
                Colour = Palette.Ink,
                MaxLines = 1,
            });
    }

    public UnitToken Token { get; }

    /// <summary>Turns to its own affairs.</summary>
    public void GoAway()
    {
        // Nobody can start a talk with a figure that is already fading.
        TakesPointer = false;
        FadeTo(0, .4f).Then(Remove);
    }

    /// <summary>
    /// The name hangs outside the node's own bounds, so a press on it is tested separately.
    /// </summary>
    protected override bool IsAt(Vector2 point) => base.IsAt(point) || UnitPlate.HangsAt(point, Size, spot);

    protected override void OnFrame(float seconds)
    {
        name.Opacity = scene.Hub.Frame.Shown;
        // The name is wider than the figure and starts at -25 to stay centred. On a second spot it
        // hangs one line lower, clear of its neighbour's.
        name.Position = new((Wide - NameWidth) / 2, Height + BelowFeet - 2 + (spot.IsSecond ? UnitPlate.LineHeight : 0));
        // A token without a spot leaves the view where it last stood.
        if (Token.Spot is { } now && now != spot)
        {
            spot = now;
            Place();
        }
    }

    protected override void Draw(Painter painter)
    {
        // A hostile bystander has the ring all the time, others only while pointed at.
        if (IsHovered || Token.IsHostile)
            painter.Picture(Rings.Plain, new((Wide / 2) - 74, FigureView.BodyHeight - 27, 148, 54), Token.IsHostile ? Palette.FoeSide : Rings.Open);
    }

    protected override void DrawAbove(Painter painter)
    {
        // Wanting company goes before an errand or an event, as there is room for one sign only.
        var icon = Token.WantsCompany ? "icons/sign.heart" : Token.HasErrand || Token.OfferedEvent is not null ? "icons/menu.tasks" : null;
        if (icon is not null)
            NewsBob.Draw(painter, icon, (Wide / 2) + BesideHead, head + LowerThanHead, (float)Stage.Time);
    }

    private void Place()
    {
        Position = new(spot.Position.X - (Wide / 2), spot.Position.Y - FigureView.BodyHeight);
        Scale = new(spot.Area.Scale);
        // Whoever stands lower on the screen gets the higher order: y 480 gives 60, y 400 gives
        // 50. Spots less than 8 apart may share one.
        Order = (int)(spot.Position.Y / 8);
    }
}
