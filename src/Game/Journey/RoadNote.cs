namespace Mistvale.Screens;

/// <summary>A small sheet about the journey. It has the road to itself, so that it never lies across a talk.</summary>
public abstract class RoadNote : BaseLayout
{
    private const float Wide = 560;

    protected RoadNote(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Width = Wide;
    }
}
