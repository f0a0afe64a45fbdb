namespace Mistvale.Roster;

/// <summary>A learnt skill as a save keeps it.</summary>
internal sealed record SavedSkill(string Id, int Level = 1);
