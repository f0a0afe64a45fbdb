using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The light of the valley. It follows the calendar; a new hour fades in, and when time passes quickly it glides.</summary>
public sealed class DaylightClock
{
    private const float GlideSeconds = .7f;

    private readonly Playthrough life;
    private bool hasBegun;
    private bool areLampsOut;

    public DaylightClock(Playthrough life)
    {
        this.life = life;
        life.Messages.Subscribe<LampsWentOut>(_ => areLampsOut = true);
    }

    public Daylight Now { get; private set; }

    /// <summary>The first of a line has come through the mist, and has not knocked anywhere yet.</summary>
    private bool IsOnTheFirstRoad => life.Progress is { Milestones.OpeningStoryPending: true, Lineage.RunCount: 1 } && !life.IsInBattle;

    /// <param name="seconds">Since the last frame.</param>
    /// <param name="hourTold">The hour in a tale that is told meanwhile; none while the valley is on show.</param>
    public void Update(float seconds, int? hourTold = null)
    {
        areLampsOut &= life.Progress.Milestones.OpeningStoryPending;
        var next = hourTold is { } hour ? Daylight.At(hour) : areLampsOut ? Daylight.Blackest : Daylight.At(life.Progress.Calendar.Hour) with { Fog = IsOnTheFirstRoad ? 1 : 0 };
        Now = hasBegun ? Daylight.Between(Now, next, 1 - MathF.Exp(-seconds / GlideSeconds)) : next;
        hasBegun = true;
    }
}
