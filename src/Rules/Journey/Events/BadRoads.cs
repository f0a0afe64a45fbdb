using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Rain. The next long way eats half as much again, unless one waits it out on a bench.</summary>
internal sealed class BadRoads() : RoadEvent(RoadTexts.BadRoadsLabel)
{
    public override void Run(Encounter at, int count)
    {
        at.Game.Progress.TravelSurcharge = true;
        at.Tell(RoadTexts.BadRoadsOpening);
    }
}
