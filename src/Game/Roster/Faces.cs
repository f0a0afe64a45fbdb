using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whose face is shown: children have one of their own until they take the lamp.</summary>
public static class Faces
{
    public static string? Of(Playthrough life, Unit unit) =>
        !life.Factions.Children.Contains(unit) ? unit.Portrait
        : unit.Gender == Gender.Woman ? "heir.girl"
        : "heir.boy";
}
