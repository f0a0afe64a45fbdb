using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Somebody is in the way. Whoever tries to go round them is caught four times in ten.</summary>
internal sealed class Foes(string label, string opening, string unit) : RoadEvent(label)
{
    private const int ChanceToBeSeen = 40;

    public override void Run(Encounter at, int count)
    {
        at.Tell(string.Format(opening, count));
        at.Offer([RoadTexts.GoRound, RoadTexts.GoThrough], answer =>
        {
            if (answer == 1)
                at.Fight(count, [unit]);
            else if (at.Random.Percent() < ChanceToBeSeen)
                at.Tell(RoadTexts.Seen, () => at.Fight(count, [unit]));
            else
                at.Tell(RoadTexts.Unseen);
        });
    }
}
