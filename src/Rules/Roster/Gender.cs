namespace Mistvale.Roster;

/// <summary>Picks names, words and pictures.</summary>
public enum Gender
{
    Man = 0,
    Woman = 1,
}
