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
    int LeechMastery = 0,
    int SplashMastery = 0,
    int PierceMastery = 0,
    int DrainMastery = 0,
    int SiphonMastery = 0,
    int MissileMastery = 0)
{
    public static SkillBonuses None { get; } = new();

    public static SkillBonuses operator +(SkillBonuses one, SkillBonuses other) => new(
        one.HitPoints + other.HitPoints,
        one.Attack + other.Attack,
        one.Defence + other.Defence,
        one.Agility + other.Agility,
        one.Spirit + other.Spirit,
        one.EveryMastery + other.EveryMastery,
        one.LeechMastery + other.LeechMastery,
        one.SplashMastery + other.SplashMastery,
        one.PierceMastery + other.PierceMastery,
        one.DrainMastery + other.DrainMastery,
        one.SiphonMastery + other.SiphonMastery,
        one.MissileMastery + other.MissileMastery);

    public static SkillBonuses operator *(SkillBonuses one, int times) => new(
        one.HitPoints * times,
        one.Attack * times,
        one.Defence * times,
        one.Agility * times,
        one.Spirit * times,
        one.EveryMastery * times,
        one.LeechMastery * times,
        one.SplashMastery * times,
        one.PierceMastery * times,
        one.DrainMastery * times,
        one.SiphonMastery * times,
        one.MissileMastery * times);

    /// <summary>All that these skills give together, each as often as its level has earned.</summary>
    public static SkillBonuses Of(IEnumerable<Skill> skills) =>
        skills.Aggregate(None, (sum, skill) => sum + skill.Bonuses * skill.BonusSets);

    /// <summary>The mastery that it gives for one weapon, in percent.</summary>
    public int Mastery(ActionKind kind) => EveryMastery + kind switch
    {
        ActionKind.Leech => LeechMastery,
        ActionKind.Splash => SplashMastery,
        ActionKind.Pierce => PierceMastery,
        ActionKind.Drain => DrainMastery,
        ActionKind.Siphon => SiphonMastery,
        ActionKind.Missile => MissileMastery,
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
            (SkillsTexts.BonusSabre, LeechMastery),
            (SkillsTexts.BonusMaul, SplashMastery),
            (SkillsTexts.BonusLance, PierceMastery),
            (SkillsTexts.BonusChain, DrainMastery),
            (SkillsTexts.BonusFan, SiphonMastery),
            (SkillsTexts.BonusBow, MissileMastery),
        ];
        return string.Join(", ", parts.Where(part => part.Value != 0).Select(part => string.Format(part.Text, part.Value)));
    }
}
