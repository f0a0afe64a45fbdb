/*
 * Shows one menu entry and runs its Open when pressed. The caption and icon path are fixed at
 * construction, while the news count is polled from OnFrame and the face is asked for at each
 * Draw.
 */
namespace Mistvale.Screens;

/// <summary>A picture with a word below it, red under the pointer, and a number when there is news.</summary>
public sealed class MenuButton : Pressable
{
    private const float SecondsBetweenLooks = .25f;

    private readonly HubMenuEntry entry;
    private readonly string icon;
    private readonly Label caption;
    private readonly Badge news = new() { Anchor = Anchor.TopRight, Position = new(-14, 0) };
    private float untilLook;

    public MenuButton(HubMenuEntry entry)
    {
        this.entry = entry;
        icon = "icons/" + entry.Icon;
        Size = new(89, 68);
        Clicked = entry.Open;
        CanFocus = false;
        if (entry.Tip != "")
            Tip = new HoverTip(entry.Caption, entry.Tip);

        caption = new Label(entry.Caption, TextStyle.Tab) { Anchor = Anchor.Bottom, TextScale = .92f, MaxLines = 1 };
        Add(caption, news);
    }

    public override string Says => entry.Caption;

    /// <summary>
    /// Needs both a counted piece of news and a non-empty text about it; otherwise the tip set in
    /// the constructor, if any, stands.
    /// </summary>
    protected override HoverTip? TipNow => news.Count > 0 && entry.WhatIsNew() is { Length: > 0 } told ? new(entry.Caption, told) : base.TipNow;

    protected override void OnFrame(float seconds)
    {
        caption.Colour = IsHovered ? Palette.Red : Palette.Ink;
        // Starts at zero, so the first frame already counts; after that News is asked about four
        // times a second, not at every frame.
        untilLook -= seconds;
        if (untilLook > 0)
            return;

        untilLook = SecondsBetweenLooks;
        news.Count = entry.News();
    }

    protected override void Draw(Painter painter)
    {
        // Centred across the width: at 89 wide the picture starts at 26.5. A press drops it by 2.
        var box = new Box((Bounds.Width - 36) / 2, IsPressed ? 5 : 3, 36, 36);
        if (entry.Face() is { } face)
            painter.Picture("portraits/small/" + face, box);
        else
            painter.Picture(icon, box, IsHovered ? Palette.Red : Palette.Ink);
    }
}
