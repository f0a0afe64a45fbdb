using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A badge in the corner of whatever leads to news, there until the player has looked.</summary>
public sealed class NewsMark : Node
{
    private readonly MainHub hub;
    private readonly NoticeSlot[] slots;
    private readonly Badge badge = new();

    public NewsMark(MainHub hub, params NoticeSlot[] slots)
    {
        this.hub = hub;
        this.slots = slots;
        Anchor = Anchor.TopRight;
        Size = new(20);
        Position = new(4, -8);
        Add(badge);
    }

    /// <summary>Marks a button with what it leads to.</summary>
    public static T On<T>(T button, MainHub hub, params NoticeSlot[] slots)
        where T : Node
    {
        button.Add(new NewsMark(hub, slots));
        return button;
    }

    protected override void OnFrame(float seconds) => badge.Count = hub.NewsOf(slots);
}
