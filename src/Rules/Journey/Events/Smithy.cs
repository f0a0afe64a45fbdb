using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Smith Tongs lets people use the anvil, as long as they put it back.</summary>
internal sealed class Smithy() : RoadEvent(RoadTexts.SmithyLabel)
{
    public override void Run(Encounter at, int count)
    {
        at.Say("unit.smith-tongs", RoadTexts.SmithyOpening);
        at.Offer([JourneyTexts.Leave, RoadTexts.SmithyWork], answer =>
        {
            if (answer == 1)
                at.Game.Realm.Messages.Broadcast(new OpenForge());
            else
                at.Reply(RoadTexts.SmithyLeft);
        });
    }
}
