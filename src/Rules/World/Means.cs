using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What this life has left to spend and has earned so far.</summary>
public sealed class Means
{
    public const int StartStamina = 120;
    public const int StartAbsorbCharges = 50;

    /// <summary>Training ticks left.</summary>
    public int Stamina { get; set; } = StartStamina;

    /// <summary>Beaten units that the hero may still absorb.</summary>
    public int AbsorbCharges { get; set; } = StartAbsorbCharges;

    /// <summary>A skill of another hall that the hero has seen and not written down yet, by its text id.</summary>
    public string? SkillInHead { get; set; }

    /// <summary>What the hero took up last; he draws it again in the next fight.</summary>
    public string? WeaponInHand { get; set; }

    /// <summary>Beaten people who are tied up until the hero has decided about them, by id.</summary>
    public List<string> Captives { get; set; } = [];

    /// <summary>Skills won by study as a member of a special faction.</summary>
    public int PrizeSkillCount { get; set; }

    /// <summary>Tasks done for the faction; rising in rank asks for them.</summary>
    public int FactionTasksDone { get; set; }

    public PromotionPrompt PromotionPrompt { get; set; }
}
