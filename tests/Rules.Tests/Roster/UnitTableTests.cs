using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Roster;

public class UnitTableTests
{
    private static readonly UnitTemplates Units = UnitTemplates.Load(new SkillCatalogue());

    [Fact]
    public void ANewLifeGathersFifteenPeopleForEachOfTheSevenFactions()
    {
        Assert.Equal(105, Units.Rows.Sum(row => row.People));
    }

    [Fact]
    public void EverybodyWhoTakesChallengesExists()
    {
        var opponents = OpponentTables.Load(Units);

        Assert.Equal(12, opponents.Groups.Count);
        Assert.Equal(66, opponents.Pool.Count);
    }
}
