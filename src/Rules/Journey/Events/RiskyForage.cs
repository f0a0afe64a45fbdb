using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>What hangs high, or sits in thorns. One comes back with something, or with less of oneself.</summary>
internal sealed class RiskyForage(string label, string opening, string mishap, int chanceOfMishap, string item, int most) : RoadEvent(label)
{
    private const int Wound = 20;

    public override void Run(Encounter at, int count) => at.Reply(opening, () =>
    {
        if (at.Random.Percent() < chanceOfMishap)
        {
            at.Tell(string.Format(mishap, at.HurtLeader(Wound), at.Team.Leader?.DisplayName));
            return;
        }

        var found = at.Random.Next(1, most + 1);
        at.Tell(string.Format(RoadTexts.Found, at.Find(item, found), found));
    });
}
