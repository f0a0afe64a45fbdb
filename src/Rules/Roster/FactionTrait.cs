/*
 * Turns a faction's name and a member's level into a set of fight numbers and a text that quotes
 * them. The constructor settles the kind first, then runs the one set-up method for it, which
 * fills the shared properties that it needs and leaves the rest at zero; what a percent, Rate or
 * Amount means therefore depends on Kind. Refill comes last, because it copies the charges just
 * set. After that only ChargesLeft and Accumulated can change, and Refill resets both. GrowthOf
 * stands apart: it needs no instance and finds its row through the same KindOf.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Roster;

/// <summary>
/// A faction's gift to one member: its numbers for the member's place, and the uses left in a fight.
/// What the numbers do to a blow is told where blows are.
/// </summary>
public sealed class FactionTrait
{
    private readonly string description;

    /// <param name="faction">Faction or hall that teaches it.</param>
    /// <param name="level">The member's rank + 1.</param>
    /// <param name="advanced">Taught in full.</param>
    public FactionTrait(string faction, int level, bool advanced)
    {
        Kind = KindOf(faction);
        IsAdvanced = advanced;
        // The set-up methods read IsAdvanced, and they fill the numbers as a side effect of
        // building the text, so both properties above must be set first. A faction without a trait
        // gets an empty text and zeros.
        description = Kind switch
        {
            FactionTraitKind.SaffronHive => SetUpHive(level),
            FactionTraitKind.QuietLedger => SetUpLedger(level),
            FactionTraitKind.PatientClay => SetUpClay(level),
            FactionTraitKind.RollingDrum => SetUpDrum(level),
            FactionTraitKind.CopperToll => SetUpToll(level),
            FactionTraitKind.AshenReed => SetUpReed(level),
            FactionTraitKind.WinterNeedle => SetUpNeedle(level),
            FactionTraitKind.BroomYard or FactionTraitKind.SideGate or FactionTraitKind.FeatherLoft => SetUpYard(level),
            FactionTraitKind.Unlit => SetUpUnlit(level),
            FactionTraitKind.BorrowedFire => SetUpFire(level),
            FactionTraitKind.OldSlippers => SetUpSlippers(level),
            _ => "",
        };
        Refill();
    }

    public FactionTraitKind Kind { get; }

    /// <summary>The stronger form, which several factions teach from the eleventh life on.</summary>
    public bool IsAdvanced { get; }

    /// <summary>Uses in one fight.</summary>
    public int Charges { get; private set; }

    /// <summary>
    /// Settable from outside; here only Refill writes it, back to Charges, so it starts at 0 for
    /// kinds whose set-up gives no Charges.
    /// </summary>
    public int ChargesLeft { get; set; }

    public int PrimaryPercent { get; private set; }

    public int SecondaryPercent { get; private set; }

    public int TertiaryPercent { get; private set; }

    /// <summary>
    /// As a factor: 35 percent gives 0.35. Dividing by 100f keeps the fraction, which whole-number
    /// division would lose.
    /// </summary>
    public float PrimaryRatio => PrimaryPercent / 100f;

    public float SecondaryRatio => SecondaryPercent / 100f;

    public float TertiaryRatio => TertiaryPercent / 100f;

    /// <summary>Points of an attribute that it moves.</summary>
    public int Amount { get; private set; }

    /// <summary>A chance, or a step of one, in percent.</summary>
    public int Rate { get; private set; }

    /// <summary>What it has gathered in the running fight.</summary>
    public float Accumulated { get; set; }

    /// <summary>What it does, with its numbers.</summary>
    public string Description => description;

    /// <summary>
    /// Null and unknown names give None, which the constructor turns into an empty trait and
    /// GrowthOf into the same row as Unlit.
    /// </summary>
    public static FactionTraitKind KindOf(string? faction) => faction switch
    {
        FactionIds.SaffronHive => FactionTraitKind.SaffronHive,
        FactionIds.QuietLedger => FactionTraitKind.QuietLedger,
        FactionIds.PatientClay => FactionTraitKind.PatientClay,
        FactionIds.RollingDrum => FactionTraitKind.RollingDrum,
        FactionIds.CopperToll => FactionTraitKind.CopperToll,
        FactionIds.AshenReed => FactionTraitKind.AshenReed,
        FactionIds.WinterNeedle => FactionTraitKind.WinterNeedle,
        FactionIds.BroomYard => FactionTraitKind.BroomYard,
        FactionIds.SideGate => FactionTraitKind.SideGate,
        FactionIds.FeatherLoft => FactionTraitKind.FeatherLoft,
        FactionIds.Outcasts => FactionTraitKind.Unlit,
        FactionIds.Founded => FactionTraitKind.BorrowedFire,
        FactionIds.OldSlippers => FactionTraitKind.OldSlippers,
        _ => FactionTraitKind.None,
    };

    /// <summary>What a faction's teaching adds with each level; without a faction one learns as the Unlit do.</summary>
    public static CoreStats GrowthOf(string? faction, bool advanced) => KindOf(faction) switch
    {
        FactionTraitKind.SaffronHive => advanced ? new(30, 2, 3, 2, 5) : new(20, 1, 2, 1, 4),
        FactionTraitKind.QuietLedger => advanced ? new(20, 4, 4, 4, 4) : new(10, 3, 3, 3, 3),
        FactionTraitKind.PatientClay => advanced ? new(50, 1, 5, 1, 2) : new(40, 1, 4, 0, 1),
        FactionTraitKind.RollingDrum => advanced ? new(60, 4, 2, 0, 2) : new(50, 3, 1, 0, 1),
        FactionTraitKind.CopperToll => advanced ? new(30, 4, 1, 2, 4) : new(20, 3, 1, 1, 3),
        FactionTraitKind.AshenReed => advanced ? new(10, 4, 1, 6, 1) : new(10, 3, 0, 5, 1),
        FactionTraitKind.WinterNeedle => advanced ? new(10, 4, 5, 3, 0) : new(10, 3, 4, 2, 0),
        FactionTraitKind.BroomYard or FactionTraitKind.SideGate or FactionTraitKind.FeatherLoft => new(10, 1, 1, 1, 1),
        FactionTraitKind.BorrowedFire or FactionTraitKind.OldSlippers => new(30, 3, 3, 3, 3),
        _ => new(20, 2, 2, 2, 2),
    };

    /// <summary>Ready for the next fight.</summary>
    public void Refill()
    {
        ChargesLeft = Charges;
        Accumulated = 0;
    }

    private string SetUpHive(int level)
    {
        // In full: one use up to level 4, two at level 5, three from level 6 on.
        Charges = IsAdvanced ? Math.Clamp(level - 3, 1, 3) : 1;
        PrimaryPercent = (10 * level) + 15;
        // The cut comes before the doubling, so the result is even: level 3 gives 4.5, cut to 4,
        // then 10, where 3 * level + 2 would give 11.
        SecondaryPercent = ((int)(1.5f * level) * 2) + 2;
        return string.Format(RosterTexts.TraitSaffronHive, PrimaryPercent, SecondaryPercent, Charges);
    }

    private string SetUpLedger(int level)
    {
        Charges = 3;
        // Falls as the level rises, from 10 at level 1 to 5 at level 6, while the second percent
        // climbs from 7 to 22.
        PrimaryPercent = 11 - level;
        SecondaryPercent = (3 * level) + 4;
        Rate = IsAdvanced ? 25 : 40;
        return string.Format(RosterTexts.TraitQuietLedger, PrimaryPercent, SecondaryPercent, Charges, Rate);
    }

    private string SetUpClay(int level)
    {
        PrimaryPercent = (40 * level) + 60;
        if (!IsAdvanced)
            return string.Format(RosterTexts.TraitPatientClay, PrimaryPercent);

        // Capped from level 8 on, where 6 * 8 + 44 = 92 is held to 90; the plain form leaves it at
        // 0.
        SecondaryPercent = Math.Min(90, (6 * level) + 44);
        return string.Format(RosterTexts.TraitPatientClayFull, PrimaryPercent, SecondaryPercent);
    }

    private string SetUpDrum(int level)
    {
        Charges = 1;
        // Cut, not rounded: level 1 gives 5.5 and so 5, level 2 gives 8. IsAdvanced changes the
        // text here, not the number.
        PrimaryPercent = (int)((2.5f * level) + 3);
        return string.Format(IsAdvanced ? RosterTexts.TraitRollingDrumFull : RosterTexts.TraitRollingDrum, PrimaryPercent);
    }

    private string SetUpToll(int level)
    {
        PrimaryPercent = (6 * level) + 14;
        SecondaryPercent = (15 * level) + 30;
        if (!IsAdvanced)
            return string.Format(RosterTexts.TraitCopperToll, PrimaryPercent, SecondaryPercent);

        TertiaryPercent = (4 * level) + 11;
        return string.Format(RosterTexts.TraitCopperTollFull, PrimaryPercent, SecondaryPercent, TertiaryPercent);
    }

    private string SetUpReed(int level)
    {
        PrimaryPercent = (5 * level) + 10;
        SecondaryPercent = IsAdvanced ? (3 * level) + 7 : (2 * level) + 5;
        Rate = (5 * level) + 20;
        return string.Format(RosterTexts.TraitAshenReed, PrimaryPercent, SecondaryPercent, Rate);
    }

    private string SetUpNeedle(int level)
    {
        PrimaryPercent = (8 * level) + 10;
        if (!IsAdvanced)
            return string.Format(RosterTexts.TraitWinterNeedle, PrimaryPercent);

        // Falls by 15 a level from 100 at level 1; at level 7 the formula would give 10, so the
        // floor of 15 holds from there on.
        SecondaryPercent = Math.Max(15, 115 - (15 * level));
        return string.Format(RosterTexts.TraitWinterNeedleFull, PrimaryPercent, SecondaryPercent);
    }

    private string SetUpYard(int level)
    {
        Amount = level;
        return string.Format(RosterTexts.TraitYard, Amount);
    }

    private string SetUpUnlit(int level)
    {
        // Levels 5 and 6 stand outside the formula, which would give 3 and 4 there. Elsewhere the
        // half is cut: level 3 gives 1 + 1 = 2.
        Charges = level switch { 5 => 4, 6 => 6, _ => (level / 2) + 1 };
        PrimaryPercent = 120 - (15 * level);
        Amount = 50 * level;
        return string.Format(RosterTexts.TraitUnlit, PrimaryPercent, Amount, Charges);
    }

    private string SetUpFire(int level)
    {
        PrimaryPercent = (5 * level) + 20;
        Rate = (8 * level) + 10;
        // This text takes Rate first and the percent second, unlike the other set-ups, where Rate
        // comes last.
        return string.Format(RosterTexts.TraitBorrowedFire, Rate, PrimaryPercent);
    }

    private string SetUpSlippers(int level)
    {
        Charges = 1;
        PrimaryPercent = level + 2;
        SecondaryPercent = (4 * level) + 16;
        return string.Format(RosterTexts.TraitOldSlippers, PrimaryPercent, SecondaryPercent);
    }
}
