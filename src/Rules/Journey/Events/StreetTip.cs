using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Squeak fiddles while the others look hungry. It works.</summary>
internal sealed class StreetTip() : RoadEvent(RoadTexts.TipLabel)
{
    public override void Run(Encounter at, int count)
    {
        var coppers = at.Random.Next(10, 51);
        at.Tell(string.Format(RoadTexts.TipOpening, coppers));
        at.Reply(RoadTexts.TipThanks);
        at.Team.AddMoney(coppers);
    }
}
