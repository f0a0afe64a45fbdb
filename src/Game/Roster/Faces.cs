using Mistvale.Life;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whose face is shown: children have one of their own until they take the lamp.</summary>
public static class Faces
{
    private const int OfEachKind = 4;
    private const string Girl = "heir.girl";
    private const string Boy = "heir.boy";

    public static string? Of(Playthrough life, Unit unit) => life.Factions.Children.Contains(unit) ? OfChild(unit, life.Factions.Children) : unit.Portrait;

    /// <summary>Whether somebody is still as small as their face says.</summary>
    public static bool IsOfChild(string? portrait) => portrait is not null && (portrait.StartsWith(Girl, StringComparison.Ordinal) || portrait.StartsWith(Boy, StringComparison.Ordinal));

    /// <summary>The next one for whoever has older sisters or brothers; the youngest stands first.</summary>
    private static string OfChild(Unit child, List<Unit> children)
    {
        var older = children.Skip(children.IndexOf(child) + 1).Count(other => other.Gender == child.Gender);
        var face = child.Gender == Gender.Woman ? Girl : Boy;
        return older % OfEachKind == 0 ? face : $"{face}-{(older % OfEachKind) + 1}";
    }
}
