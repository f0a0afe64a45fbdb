using Mistvale.Life;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whoever says a line, as the player sees them.</summary>
public sealed record Speaker(string Name, string Role, string? Portrait, string? Faction)
{
    /// <summary>By the id of a living unit, or of the row that people of that kind are made from.</summary>
    public static Speaker? Find(Playthrough life, string? id)
    {
        if (id is null)
            return null;

        if (life.FindPerson(id) is { } unit)
            return Of(life, unit);

        return life.Catalogues.Units.Find(id) is { } row ? new(row.Name, "", row.PortraitOf(id), row.Faction) : null;
    }

    public static Speaker Of(Playthrough life, Unit unit) =>
        new(unit.DisplayName, life.RoleOf(unit), Faces.Of(life, unit), unit.Faction);
}
