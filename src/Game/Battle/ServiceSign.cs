using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>The board that hangs over a house, or stands before one that others stand behind. A press leads the hero there and in.</summary>
public sealed class ServiceSign : Pressable
{
    // High enough for the names of those who stand in the row behind.
    private const float OverHeads = 190;
    private const float High = 36;

    /// <summary>Above it may hang what the player reads about the place.</summary>
    private const float BesideBoard = 20;

    // Lower than the names of those who stand here.
    private const float BelowFeet = 44;

    /// <summary>How far to either side somebody behind would have the board across the body.</summary>
    private const float Aside = 150;

    private readonly BattleScene scene;
    private readonly BattleArea area;
    private readonly float top;
    private bool isWanted;

    public ServiceSign(BattleScene scene, BattleArea area)
    {
        this.scene = scene;
        this.area = area;
        top = area.Centre.Y + (SomebodyStandsBehind ? BelowFeet * area.Scale : (-OverHeads * area.Scale) - High);
        var words = ServiceWords.Of(area.Service);
        CanFocus = false;
        Tip = new HoverTip(words.Name, words.Purpose);
        Clicked = () => scene.Orders.WalkTo(area, scene.Battle.Visit.UseArea);
        Add(new Row
        {
            Height = High,
            Padding = new(10, 0, 14, 0),
            Spacing = 8,
            Children = [new Picture(Icons.Of(area.Service)) { Size = new(26), Tint = Palette.Ink }, new Label(words.Name, TextStyle.Tab) { Colour = Palette.Ink }],
        });
    }

    private bool SomebodyStandsBehind => scene.Battle.Areas.Any(other =>
        MathF.Abs(other.Centre.X - area.Centre.X) < Aside
        && other.Centre.Y < area.Centre.Y
        && other.Centre.Y > area.Centre.Y - (OverHeads * area.Scale) - High);

    /// <summary>A task or a rise in rank may wait inside.</summary>
    public void Refresh() => isWanted = scene.Battle.Visit.IsWanted(area.Service);

    protected override void OnFrame(float seconds) =>
        Position = new(area.Centre.X - (Bounds.Width / 2), top);

    protected override void Draw(Painter painter)
    {
        painter.Part(IsHovered ? Kit.RowHover : Kit.Plate, Bounds);
        if (isWanted)
            NewsBob.Draw(painter, "icons/menu.tasks", -BesideBoard, Bounds.Height - 1, (float)Stage.Time);
    }
}
