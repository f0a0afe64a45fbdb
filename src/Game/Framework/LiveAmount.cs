namespace Mistvale.Screens;

/// <summary>A number that keeps up with what it counts. Debts are red.</summary>
public sealed class LiveAmount(Func<int> amount) : Label("", TextStyle.Amount)
{
    private int? shown;

    protected override void OnFrame(float seconds)
    {
        var now = amount();
        if (now == shown)
            return;

        shown = now;
        Text = now.ToString("#,0;−#,0");
        Colour = now < 0 ? Palette.Red : null;
    }
}
