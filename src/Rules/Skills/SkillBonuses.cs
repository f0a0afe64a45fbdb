/*
 * Adds up what skills give for good and puts the sum into words. Of starts from None, multiplies
 * each skill's bonuses by its BonusSets and adds them field by field; Mastery then reads one
 * weapon's share from such a sum, and a style without a field of its own gets EveryMastery alone.
 * SkillDescription and SkillNotices put a value straight into string.Format, which calls ToString.
 * A new bonus has to be entered in the parameter list, both operators and ToString, or it drops
 * out of sums or texts.
 */
using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>What a skill gives its learner for good. Masteries are in percent of a full one.</summary>
public sealed record SkillBonuses(
    int HitPoints = 0,
    int Attack = 0,
    int Defence = 0,
    int Agility = 0,
    int Spirit = 0,
    int EveryMastery = 0,
    int SabreMastery = 0,
    int MaulMastery = 0,
    int LanceMastery = 0,
    int ChainMastery = 0,
    int FanMastery = 0,
    int BowMastery = 0)
{
    /// <summary>
    /// Records compare by value, so a result with only zeros equals this one too; callers test for
    /// that to leave out the line about bonuses.
    /// </summary>
    public static SkillBonuses None { get; } = new();

    /// <summary>
    /// Arguments go by position and are all int, so a swapped pair would still compile; keep the
    /// order of the parameter list.
    /// </summary>
    public static SkillBonuses operator +(SkillBonuses one, SkillBonuses other) => new(
        one.HitPoints + other.HitPoints,
        one.Attack + other.Attack,
        one.Defence + other.Defence,
        one.Agility + other.Agility,
        one.Spirit + other.Spirit,
        one.EveryMastery + other.EveryMastery,
        one.SabreMastery + other.SabreMastery,
        one.MaulMastery + other.MaulMastery,
        one.LanceMastery + other.LanceMastery,
        one.ChainMastery + other.ChainMastery,
        one.FanMastery + other.FanMastery,
        one.BowMastery + other.BowMastery);

    /// <summary>
    /// Zero times equals None: a raise from level 2 to 3 stays at one set and announces no gain,
    /// while 6 to 7 goes from one set to two and announces one.
    /// </summary>
    public static SkillBonuses operator *(SkillBonuses one, int times) => new(
        one.HitPoints * times,
        one.Attack * times,
        one.Defence * times,
        one.Agility * times,
        one.Spirit * times,
        one.EveryMastery * times,
        one.SabreMastery * times,
        one.MaulMastery * times,
        one.LanceMastery * times,
        one.ChainMastery * times,
        one.FanMastery * times,
        one.BowMastery * times);

    /// <summary>All that these skills give together, each as often as its level has earned.</summary>
    public static SkillBonuses Of(IEnumerable<Skill> skills) =>
        skills.Aggregate(None, (sum, skill) => sum + skill.Bonuses * skill.BonusSets);

    /// <summary>The mastery that it gives for one weapon, in percent.</summary>
    public int Mastery(FightingStyle kind) => EveryMastery + kind switch
    {
        FightingStyle.Sabre => SabreMastery,
        FightingStyle.Maul => MaulMastery,
        FightingStyle.Lance => LanceMastery,
        FightingStyle.Chain => ChainMastery,
        FightingStyle.Fan => FanMastery,
        FightingStyle.Bow => BowMastery,
        _ => 0,
    };

    /// <summary>As the player reads it: "Agility +20, Sabre +5%". Empty when nothing is given.</summary>
    public override string ToString()
    {
        (string Text, int Value)[] parts =
        [
            (SkillsTexts.BonusHitPoints, HitPoints),
            (SkillsTexts.BonusAttack, Attack),
            (SkillsTexts.BonusDefence, Defence),
            (SkillsTexts.BonusAgility, Agility),
            (SkillsTexts.BonusSpirit, Spirit),
            (SkillsTexts.BonusEveryWeapon, EveryMastery),
            (SkillsTexts.BonusSabre, SabreMastery),
            (SkillsTexts.BonusMaul, MaulMastery),
            (SkillsTexts.BonusLance, LanceMastery),
            (SkillsTexts.BonusChain, ChainMastery),
            (SkillsTexts.BonusFan, FanMastery),
            (SkillsTexts.BonusBow, BowMastery),
        ];
        // Only zeros are dropped, so a negative bonus is still shown.
        return string.Join(", ", parts.Where(part => part.Value != 0).Select(part => string.Format(part.Text, part.Value)));
    }
}
