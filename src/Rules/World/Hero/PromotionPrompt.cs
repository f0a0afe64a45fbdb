namespace Mistvale.World;

/// <summary>Whether the own seat reminds the hero that a higher rank is open.</summary>
public enum PromotionPrompt
{
    /// <summary>It is not, or nobody has noticed yet.</summary>
    None,

    /// <summary>He has been told, and is asked when he comes home.</summary>
    Due,

    /// <summary>He has been asked. The promotion hall is open all the same.</summary>
    Hidden,
}
