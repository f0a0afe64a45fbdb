using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>What lies under the trees. One thing in three is worth more than the others.</summary>
internal sealed class Gather() : RoadEvent(RoadTexts.GatherLabel)
{
    public override void Run(Encounter at, int count)
    {
        var (item, found) = at.Random.Next(3) switch
        {
            0 => ("item.barleydown-apples", at.Random.Next(1, 4)),
            1 => ("item.fogfen-eelskin", 1),
            _ => ("item.hushwood-resin", 1),
        };
        at.Tell(RoadTexts.GatherOpening);
        at.Reply(string.Format(RoadTexts.Found, at.Find(item, found), found));
    }
}
