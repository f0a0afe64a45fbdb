namespace Mistvale.Roster;

/// <summary>The unit table.</summary>
public sealed class UnitTemplates
{
    public IReadOnlyList<UnitTemplate> Rows => throw new NotImplementedException();

    public UnitTemplate? Find(string id) => throw new NotImplementedException();
}
