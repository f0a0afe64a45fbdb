using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Twelve things that he found, and a price that is the same for everybody.</summary>
internal sealed class TamBargain() : RoadEvent(RoadTexts.TamLabel)
{
    public override void Run(Encounter at, int count) =>
        at.Say("unit.tam-bargain", RoadTexts.TamOpening, () => at.Game.Realm.Messages.Broadcast(new OpenMerchant()));
}
