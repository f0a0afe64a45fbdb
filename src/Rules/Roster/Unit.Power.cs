using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>Mastery of weapons, and what it is worth in a fight.</summary>
public sealed partial class Unit
{
    /// <summary>As trained or grown; see the ratios below for what it is worth in the hand.</summary>
    public Masteries Masteries { get; set; }

    /// <summary>Mastery that it reaches at level 40, growing evenly before and after.</summary>
    public Masteries MasteryGrowth { get; private set; }

    /// <summary>What it had from birth. Children inherit from these.</summary>
    public Masteries BornMasteries { get; set; }

    /// <summary>Set by the scripts of single fights, and back to 1 after them.</summary>
    public float MasteryFactor { get; set; } = 1;

    public float MaulMastery => Mastery(FightingStyle.Maul);

    public float SabreMastery => Mastery(FightingStyle.Sabre);

    public float LanceMastery => Mastery(FightingStyle.Lance);

    public float ChainMastery => Mastery(FightingStyle.Chain);

    public float FanMastery => Mastery(FightingStyle.Fan);

    public float BowMastery => Mastery(FightingStyle.Bow);

    /// <summary>The mean of the five weapons for close fights.</summary>
    public float MasteryAverage => (MaulMastery + SabreMastery + LanceMastery + FanMastery + ChainMastery) / 5;

    /// <summary>What it is worth in a fight. Members of a faction stand in this order.</summary>
    public int Power => Kind == UnitKind.Beast ? RawPower / 2 : RawPower;

    public int RawPower
    {
        get
        {
            var moves = SkillWorth(Equipped[0]);
            var slots = SkillWorth(Equipped[1]) + SkillWorth(Equipped[2]);
            return (int)(((slots * 15) + ((moves * 9) + WorthOf(Stats)) + (Grade * Level)) / 3);
        }
    }

    /// <summary>How much stronger it would be, could it do so much more.</summary>
    public float PowerOf(CoreStats gain) => WorthOf(gain) / (Kind == UnitKind.Beast ? 6 : 3);

    private static float WorthOf(CoreStats body) =>
        (body.Attack * 2) + (body.Defence * 2.2f) + (body.Agility * 2.2f) + (body.Spirit * 2.2f) + (body.MaxHp * 0.28f);

    /// <summary>Lasting gains that it has taken, and may take in its life.</summary>
    public int ElixirsTaken { get; set; }

    public int ElixirLimit { get; set; } = 20;

    /// <summary>1 for a master's hand.</summary>
    public float Mastery(FightingStyle style) => (Masteries[style] + SkillGains.Mastery(style)) / 100f * MasteryFactor;

    /// <summary>Practice, which only the hero keeps.</summary>
    public void TrainMastery(FightingStyle style, int amount)
    {
        if (IsHero)
            Masteries = Masteries.With(style, Masteries[style] + amount);
    }

    /// <summary>Gives it these masteries from birth: what it reaches at level 40, in percent of a master's hand.</summary>
    public void SetMasteryGrowth(Masteries percent) => Masteries = BornMasteries = MasteryGrowth = percent;

    public void ScaleMasteries(float share) => Masteries = MasteryGrowth.Scaled(share);

    private static float SkillWorth(List<Skill> skills) => skills.Sum(skill => (skill.Grade * skill.Level) + 10);
}
