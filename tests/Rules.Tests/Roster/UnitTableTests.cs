using Mistvale.Roster;

namespace Mistvale.Tests.Roster;

public class UnitTableTests
{
    [Fact]
    public void ANewLifeGathersFifteenPeopleForEachOfTheSevenFactions()
    {
        Assert.Equal(105, People.Templates.Rows.Sum(row => row.People));
    }

    [Fact]
    public void EverybodyWhoTakesChallengesExists()
    {
        var opponents = OpponentTables.Load(People.Templates);

        Assert.Equal(12, opponents.Groups.Count);
        Assert.Equal(66, opponents.Pool.Count);
    }
}
