using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>The Ferrywardens return what people lose. Nobody asks whether it was these people.</summary>
internal sealed class Windfall() : RoadEvent(RoadTexts.WindfallLabel)
{
    public override void Run(Encounter at, int count)
    {
        var (coppers, provisions) = (at.Random.Next(10, 36), at.Random.Next(2, 8));
        at.Say("unit.pole-minnow", string.Format(RoadTexts.WindfallOpening, coppers, provisions));
        at.Team.AddMoney(coppers);
        at.Team.AddProvisions(provisions);
    }
}
