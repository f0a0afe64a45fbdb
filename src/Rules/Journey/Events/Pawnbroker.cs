using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Buys what is carried, and asks nothing.</summary>
internal sealed class Pawnbroker() : RoadEvent(RoadTexts.PawnLabel)
{
    public override void Run(Encounter at, int count) =>
        at.Say("unit.baker-crust", RoadTexts.PawnOpening, () => at.Game.Realm.Messages.Broadcast(new OpenBagToSell()));
}
