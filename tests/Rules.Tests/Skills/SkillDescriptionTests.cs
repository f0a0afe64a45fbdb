/*
 * Compares the finished skill descriptions, with numbers and typographic signs filled in, word for
 * word with kept texts, then looks through the whole table for copies and gaps.
 */
using Mistvale.Skills;

namespace Mistvale.Tests.Skills;

public class SkillDescriptionTests
{
    private readonly SkillCatalogue skills = new();

    [Fact]
    public void TellsWhatTheSkillDoesAtItsLevel()
    {
        Assert.Equal(
            """
            Strikes 3 times. Before each blow you borrow 38% of the foe’s Defence and use it as Attack. Afterwards everything goes back to where it was.
            Goes with any weapon, but not with a bow or things to throw. Accuracy +28.
            """,
            skills.MakeSkill(SkillId.PutItBackAfterwards, 6).Description);
        // MakeSkill without a level gives level 1, and the terms used, here Daze and Perfect, are
        // explained below the bonuses.
        Assert.Equal(
            """
            Cuts 4 times, at whoever is handy. Every point of Daze in a foe adds 66, and a perfect cut leaves Daze 2.
            Accuracy −25. No foe is struck more than 3 times.
            Always: Attack +10, Sabre +8%. The same again at levels 7 and 13.
            Daze: Hurts itself and may walk off; its golden bars fill slowly.
            Perfect: struck by luck, with far more damage.
            """,
            skills.MakeSkill(SkillId.HeadFullOfFigures).Description);
        // The −47 is the PercentA that SkillTests expects of this skill at level 1.
        Assert.Contains("between −47% and +45%", skills.MakeSkill(SkillId.HotAndCold).Description);
    }

    [Fact]
    public void EverySkillHasADescriptionOfItsOwn()
    {
        // Only the first line counts, because bonuses and explained terms may well be the same for
        // several skills. A brace left in it would be a placeholder nobody filled.
        var texts = skills.Rows.Select(row => new Skill(row, 15).Description.Split('\n')[0]).ToList();

        Assert.Equal(texts.Count, texts.Distinct().Count());
        Assert.All(texts, text =>
        {
            Assert.InRange(text.Length, 10, 330);
            Assert.DoesNotContain('{', text);
        });
    }
}
