/*
 * Builds a scene with the hero well to the left and up to two members of the current place's
 * faction in front, who strike in turn. PastimeLayout steps the hours and calls Act once after
 * each one that was not broken off.
 */
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero watches another hall at practice, from where one sees little and is seen less.</summary>
public sealed class InsightLayout : PastimeLayout
{
    private readonly IReadOnlyList<FightingStyle> schools;
    private readonly Idler[] members;
    private int bout;

    public InsightLayout(MainHub hub, Insight insight)
        : base(hub, insight, PastimeTexts.Insight, "menu.learn")
    {
        Prospect = string.Format(PastimeTexts.InsightProspect, hub.Life.Held(new Portion(ItemIds.ReadingSlip, 1)));
        var faction = hub.Life.Progress.CurrentPlace!;
        schools = hub.Life.Catalogues.Factions.Rows.FirstOrDefault(row => row.Id == faction)?.Schools ?? [];
        Scene.Show(hub.Life.Hero, HoursScene.Left - 250, 1.3f, HoursScene.Ground - 40);
        members = [.. hub.Life.Factions.MembersOf(faction).Take(2).Select((member, i) => Scene.Show(member, i == 0 ? HoursScene.Left : HoursScene.Right))];
    }

    /// <summary>They take turns.</summary>
    protected override void Act(string? gained)
    {
        // With two members and several schools, bouts 0 and 1 show the first style and bouts 2 and
        // 3 the second. Without schools the blow is Hand.
        if (members.Length > 0)
            members[bout % members.Length].Strike(schools.Count > 0 ? schools[bout / 2 % schools.Count] : FightingStyle.Hand);

        bout++;
    }
}
