using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Young people of the hall who have nothing to do until supper.</summary>
internal sealed class SparringGroup(RouteHall hall) : RoadEvent(RoadTexts.SparringLabel)
{
    public override void Run(Encounter at, int count)
    {
        at.Say(hall.Host, string.Format(RoadTexts.SparringOpening, count));
        at.Offer([JourneyTexts.Decline, count == 1 ? RoadTexts.AskForBout : RoadTexts.AskForFight], answer =>
        {
            if (answer == 1)
                at.Spar(count, [hall.Helper]);
        });
    }
}
