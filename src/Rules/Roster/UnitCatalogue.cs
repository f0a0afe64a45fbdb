using System.Text.Json;
using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Makes people, beasts and things for one life of the valley.</summary>
public sealed class UnitCatalogue(UnitTemplates templates, LifeTerms terms)
{
    public UnitTemplates Templates => templates;

    /// <summary>
    /// Somebody new: "unit.borrack", or "unit.borrack-2" for a second one of the kind.
    /// It belongs to the faction that is given, else to the one of its row.
    /// </summary>
    public Unit Create(string id, string? faction = null) => throw new NotImplementedException($"{terms}");

    /// <summary>A challenger with the full strength of its row, whatever its level.</summary>
    public Unit CreateChallenger(string id) => throw new NotImplementedException();

    public JsonElement Save(Unit unit) => throw new NotImplementedException();

    /// <summary>Reads a saved unit; what nobody knows any more is logged and left out. None when nothing of it can be read.</summary>
    public Unit? Load(JsonElement saved, ILog log) => throw new NotImplementedException();
}
