/*
 * Checks the tables of people and opponents for mistakes in their rows, not the code that reads
 * them. A close temper is reported when a unit has moves and all of them are ranged; the distant
 * one is reported when no move is ranged. Somebody without any move may therefore have a close
 * temper but not the distant one.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Roster;

public class UnitTableTests
{
    /// <summary>Tempers that only wake up at arm's length, or only from further away.</summary>
    private static readonly (SkillId Temper, bool IsClose)[] Distances =
    [
        (SkillId.SniffsOutWeakness, true),
        (SkillId.CorneredBadger, true),
        (SkillId.LeansOnEverybody, true),
        (SkillId.SharpTongue, true),
        (SkillId.BitterAllTheWayDown, true),
        (SkillId.NeverSwallowsAnInsult, true),
        (SkillId.SpitefulAim, false),
    ];

    [Fact]
    public void EveryHallHasSomebodyToLookUpToAndSomebodyToBeat() =>
        Assert.All(FactionIds.Main, hall =>
        {
            // Rows with no People are left out, so a hall can't meet the rule with somebody who is
            // not counted among its folk.
            var ranks = People.Templates.Rows.Where(row => row.People > 0 && row.Faction == hall).Select(row => row.Rank).ToList();
            Assert.Contains(ranks, rank => rank >= 5);
            Assert.Contains(ranks, rank => rank <= 2);
        });

    /// <summary>Whoever knows moves fights with their weapons; everybody else has hands, claws and teeth.</summary>
    [Fact]
    public void NobodyHasATemperThatHisWeaponsLeaveIdle() =>
        Assert.Empty(
            from row in People.Templates.Rows
            let skills = row.Skills.Select(id => People.Skills.MakeSkill(id)).ToList()
            let styles = skills.Where(skill => skill.Category == SkillCategory.Move).Select(skill => skill.Style).ToList()
            from rule in Distances
            where skills.Exists(skill => skill.Id == rule.Temper)
            where rule.IsClose ? styles.Count > 0 && styles.TrueForAll(style => style.IsRangedKind()) : !styles.Exists(style => style.IsRangedKind())
            select $"{row.Id} has no use for {rule.Temper}");

    /// <summary>
    /// Distinct keeps the first of each in order, so the two lists are equal only if no member is
    /// repeated.
    /// </summary>
    [Fact]
    public void NobodyStandsTwiceInAHallThatTakesChallenges() =>
        Assert.All(OpponentTables.Load(People.Templates).Groups, group => Assert.Equal(group.Members.Distinct(), group.Members));
}
