namespace Mistvale.Screens;

/// <summary>
/// A picture that takes long to read, and a lot of memory. Until it is there one sees the same from afar, small and soon
/// read; and where there is no room for it, that stays.
/// </summary>
public sealed class Panorama : Node
{
    private const float SecondsToClear = .4f;

    private readonly Picture afar;
    private readonly Picture near;

    public Panorama(string near, string afar)
    {
        Add(this.afar = new Picture(afar) { Fill = Fill.Both }, this.near = new Picture(near) { Fill = Fill.Both, Opacity = 0 });
    }

    /// <summary>How far the fine picture has come up.</summary>
    public float Clearness => near.Opacity;

    /// <summary>Whether there is time to read the fine one.</summary>
    public bool MayClear { get; set; } = true;

    protected override void OnFrame(float seconds)
    {
        if (!afar.Visible || !MayClear || Stage.Services.Pictures.BestOf(near.Id, afar.Id) != near.Id)
            return;

        near.Opacity = Math.Min(1, near.Opacity + (seconds / SecondsToClear));
        afar.Visible = near.Opacity < 1;
    }
}
