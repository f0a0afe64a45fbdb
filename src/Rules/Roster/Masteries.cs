/*
 * Holds six whole numbers, one for each weapon that can be mastered, as a value that is never
 * changed in place: the operators, With and Scaled each answer a new one. The indexer and With tie
 * a FightingStyle to its field, so both must keep the same pairs.
 */
using System.Text.Json.Serialization;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>How well each kind of weapon lies in somebody's hand; 100 is a master's hand.</summary>
[JsonConverter(typeof(MasteriesConverter))]
public readonly record struct Masteries(int Splash, int Leech, int Pierce, int Drain, int Siphon, int Missile)
{
    /// <summary>Of one weapon; bare hands and thrown things can't be mastered.</summary>
    public int this[FightingStyle style] => style switch
    {
        FightingStyle.Maul => Splash,
        FightingStyle.Sabre => Leech,
        FightingStyle.Lance => Pierce,
        FightingStyle.Chain => Drain,
        FightingStyle.Fan => Siphon,
        FightingStyle.Bow => Missile,
        _ => 0,
    };

    public static Masteries operator +(Masteries a, Masteries b) => new(
        a.Splash + b.Splash, a.Leech + b.Leech, a.Pierce + b.Pierce,
        a.Drain + b.Drain, a.Siphon + b.Siphon, a.Missile + b.Missile);

    public static Masteries operator *(Masteries masteries, int times) => new(
        masteries.Splash * times, masteries.Leech * times, masteries.Pierce * times,
        masteries.Drain * times, masteries.Siphon * times, masteries.Missile * times);

    public static Masteries All(int each) => new(each, each, each, each, each, each);

    /// <summary>
    /// A style that can't be mastered gives back the value unchanged, to match the 0 that the
    /// indexer reads for it.
    /// </summary>
    public Masteries With(FightingStyle style, int value) => style switch
    {
        FightingStyle.Maul => this with { Splash = value },
        FightingStyle.Sabre => this with { Leech = value },
        FightingStyle.Lance => this with { Pierce = value },
        FightingStyle.Chain => this with { Drain = value },
        FightingStyle.Fan => this with { Siphon = value },
        FightingStyle.Bow => this with { Missile = value },
        _ => this,
    };

    /// <summary>
    /// Each product is cut toward zero on its own, so halving 5 gives 2, and small values can
    /// vanish.
    /// </summary>
    public Masteries Scaled(float factor) => new(
        (int)(Splash * factor), (int)(Leech * factor), (int)(Pierce * factor),
        (int)(Drain * factor), (int)(Siphon * factor), (int)(Missile * factor));
}
