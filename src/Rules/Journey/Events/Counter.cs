using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>A seller who shows what he has.</summary>
internal sealed class Counter(string label, string speaker, string opening, OfferKind kind, int tier = 1) : RoadEvent(label)
{
    public override void Run(Encounter at, int count) => at.Say(speaker, opening, () => at.Game.Offers.BuildAndPost(kind, tier, speaker));
}
