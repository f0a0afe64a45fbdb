namespace Mistvale.World;

/// <summary>
/// An heir comes with the same lamp, and is expected. Where the life before had lit the eighth, he has to hear why it is
/// dark again: there are eight halls, and lots are drawn for seven hearths.
/// </summary>
public sealed class SameLamp : OpeningTalk
{
    private const string Forgotten = "forgotten";
    private const string ForgottenAgain = "forgotten-again";

    public override string Id => EventIds.SameLamp;

    public override IReadOnlyList<string> NeededTexts => [.. base.NeededTexts, Forgotten, ForgottenAgain];

    protected override string TextFor(Lineage lineage) =>
        lineage.NightLampWonIn != lineage.RunCount - 1 ? base.TextFor(lineage)
        : lineage.NightLampsWon == 1 ? Forgotten
        : ForgottenAgain;
}
