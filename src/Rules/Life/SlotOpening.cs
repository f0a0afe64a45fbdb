namespace Mistvale.Life;

/// <summary>The saved life, or what kept it shut.</summary>
/// <param name="Why">What the disk said when it did not hand the life over.</param>
public sealed record SlotOpening(Playthrough? Life, SlotState State, string Why = "");
