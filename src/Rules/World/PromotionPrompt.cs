namespace Mistvale.World;

/// <summary>Whether the own seat reminds the hero that a higher rank is open.</summary>
public enum PromotionPrompt
{
    None,

    /// <summary>After a level or a faction task: ask when the hero may rise.</summary>
    Due,

    /// <summary>The player has put it off.</summary>
    Hidden,
}
