using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero works off a job.</summary>
public sealed class CommissionLayout(MainHub hub, WorkShift shift, GameEvent job)
    : PastimeLayout(hub, shift, EventWords.TitleOf(job), "menu.workshop", hub.Life.Hero);
