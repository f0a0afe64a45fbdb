namespace Mistvale.Journey;

/// <summary>A day on the road that puts the party before a <see cref="Dilemma"/>.</summary>
internal sealed class TwoWays(string label, string opening, Answer first, Answer second) : RoadEvent(label)
{
    private readonly Dilemma dilemma = new(opening, first, second);

    public override void Run(Encounter at, int count) => dilemma.Put(at);
}
