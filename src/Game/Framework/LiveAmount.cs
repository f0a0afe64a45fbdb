namespace Mistvale.Screens;

/// <summary>A number that keeps up with what it counts. Debts are red.</summary>
public sealed class LiveAmount(Func<int> amount) : Label("", TextStyle.Amount)
{
    /// <summary>As many signs as there is room for on every strip: "999,999".</summary>
    private const float RoomForSigns = 7;

    private int? shown;

    protected override void OnFrame(float seconds)
    {
        var now = amount();
        if (now == shown)
            return;

        shown = now;
        Text = $"{now:N0}";
        TextScale = Math.Min(1, RoomForSigns / Text.Length);
        Colour = now < 0 ? Palette.Red : null;
    }
}
