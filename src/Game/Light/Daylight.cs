using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The light of the valley. It follows the calendar; a new hour fades in, and when time passes quickly it glides.</summary>
public sealed class Daylight(Playthrough life)
{
    private const float GlideSeconds = .7f;

    private bool hasBegun;

    public HourLight Now { get; private set; }

    /// <summary>On the first night in a new hall every lamp goes out but the hero's.</summary>
    private bool IsFirstNight =>
        life.Progress.Milestones.OpeningStoryPending && life.IsInBattle && life.Battle.Data?.Kind == BattleKind.HomeSeat;

    public void Update(float seconds)
    {
        var next = HourLight.At(DateStrip.HourOf(life.Progress.Calendar.TicksElapsed));
        if (IsFirstNight)
            next = HourLight.At(0) with { Blackout = 1 };

        Now = hasBegun ? HourLight.Between(Now, next, 1 - MathF.Exp(-seconds / GlideSeconds)) : next;
        hasBegun = true;
    }
}
