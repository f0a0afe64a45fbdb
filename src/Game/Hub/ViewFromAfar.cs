namespace Mistvale.Screens;

/// <summary>The valley as the title shows it. Whoever comes into a life has it before him until he can see where he is.</summary>
public sealed class ViewFromAfar : Node
{
    private const float SecondsToArrive = .4f;

    private readonly Func<bool> hasArrived;
    private bool isGoing;

    /// <param name="hasArrived">Whether there is ground under his feet.</param>
    public ViewFromAfar(Func<bool> hasArrived)
    {
        this.hasArrived = hasArrived;
        Fill = Fill.Both;
        Order = 1;
    }

    protected override void OnFrame(float seconds)
    {
        if (isGoing)
            return;

        // Nobody can mean what lies behind it.
        Parent!.ComeUp();
        if (!hasArrived())
            return;

        isGoing = true;
        FadeTo(0, SecondsToArrive).Then(Remove);
    }

    protected override void Draw(Painter painter) => TitleScreen.DrawValley(painter, this);
}
