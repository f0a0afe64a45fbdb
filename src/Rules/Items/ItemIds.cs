namespace Mistvale.Items;

/// <summary>Items that rules know by name.</summary>
public static class ItemIds
{
    /// <summary>What everybody fights with who holds nothing.</summary>
    public const string BareHand = "item.bare-hand";

    /// <summary>Ends a quarrel on the road, opens a closed gate, pays for a visit.</summary>
    public const string SafeConduct = "item.safe-conduct";

    /// <summary>The present that anybody is glad of.</summary>
    public const string LetterOfPraise = "item.letter-of-praise";

    /// <summary>The manual shelf and the study of foreign skills ask for it.</summary>
    public const string ReadingSlip = "item.reading-slip";

    /// <summary>The prize of the Twenty Steps.</summary>
    public const string WickTrimmer = "item.wick-trimmer";
}
