/*
 * Builds the rows of the skills that are learnt outside of fights, in two groups. Advice is
 * written out by hand, with fixed bonuses and no formula, so its figures don't change with level.
 * Readings are generated from a run of consecutive skill ids and carry an empty bonus. Rows joins
 * the two and gives both the same category.
 */
using static Mistvale.Skills.SkillId;

namespace Mistvale.Skills;

/// <summary>Skills that are known and never carried into a fight. Advice makes its listener stronger for good; a reading is its own reward.</summary>
internal static class Learnings
{
    /// <summary>
    /// Advice comes first, then the readings, 15 and 24 rows. The spread runs the whole query at
    /// once, so the caller gets a finished list, but each read of the property builds a new one.
    /// </summary>
    public static IEnumerable<SkillRow> Rows => [.. Advice.Concat(Readings).Select(row => row with { Category = SkillCategory.Learning })];

    /// <summary>
    /// A row raises either EveryMastery or the masteries it names, never both. Bonuses that are
    /// left out keep their defaults. The category is missing here because Rows adds it.
    /// </summary>
    private static SkillRow[] Advice =>
    [
        new(GrandmothersAdvice, 7, new(HitPoints: 250, Attack: 15, Defence: 15, Agility: 15, Spirit: 15, EveryMastery: 4)),
        new(APortersGoodSense, 2, new(HitPoints: 80, Attack: 6, Defence: 6, EveryMastery: 1)),
        new(BakersEarlyStart, 3, new(HitPoints: 100, Attack: 9, Spirit: 8, EveryMastery: 2)),
        new(RoofersFootwork, 2, new(HitPoints: 80, Attack: 6, Agility: 5, LanceMastery: 2, MaulMastery: 2)),
        new(ACooksPatience, 3, new(HitPoints: 70, Attack: 3, Defence: 3, Spirit: 6, BowMastery: 2, FanMastery: 2)),
        new(FerrymansRule, 2, new(HitPoints: 60, Attack: 5, Spirit: 8, BowMastery: 2, SabreMastery: 2)),
        new(AWeaversSecondLook, 3, new(Defence: 5, Agility: 5, Spirit: 5, ChainMastery: 2, FanMastery: 2)),
        new(ACartersShortCut, 2, new(HitPoints: 50, Agility: 8, Spirit: 6, SabreMastery: 2, ChainMastery: 2, FanMastery: 2)),
        new(BlacksmithsPosture, 4, new(HitPoints: 100, Defence: 10, LanceMastery: 2, MaulMastery: 2)),
        new(AFiddlersWrist, 4, new(Attack: 4, Defence: 4, Agility: 8, Spirit: 4, ChainMastery: 2, FanMastery: 2)),
        new(BailiffsWhisper, 6, new(Attack: 15, SabreMastery: 4)),
        new(BellFoundersSupper, 6, new(HitPoints: 150, MaulMastery: 4)),
        new(ANightWatchmansCoat, 6, new(Defence: 15, ChainMastery: 4)),
        new(BeeThiefsApology, 6, new(Agility: 15, FanMastery: 4)),
        new(ALamplightersEye, 4, new(Spirit: 15, LanceMastery: 3, BowMastery: 2)),
    ];

    /// <summary>
    /// Counts 24 ids upwards from FirstReadingOfTheRain, so these must stay next to each other in
    /// SkillId. The cast checks nothing: a member put in between would become a reading and push
    /// the last one out, and a number without a member would pass silently. IsReading tells these
    /// rows from advice, which shares their category.
    /// </summary>
    private static IEnumerable<SkillRow> Readings =>
        Enumerable.Range((int)FirstReadingOfTheRain, 24).Select(id => new SkillRow((SkillId)id, 0, new SkillBonuses()) { IsListed = false, IsReading = true });
}
