using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Looks for something to eat, burn or throw. It may turn out to be something else, or nothing.</summary>
internal sealed class Forage(string label, string opening, int chance, string item, int most, params string?[] others) : RoadEvent(label)
{
    public override void Run(Encounter at, int count) => at.Reply(opening, () =>
    {
        if (at.Random.Percent() < chance)
        {
            var found = at.Random.Next(1, most + 1);
            at.Tell(string.Format(RoadTexts.Found, at.Find(item, found), found));
        }
        else if (others[at.Random.Next(others.Length)] is { } other)
        {
            at.Tell(string.Format(RoadTexts.FoundInstead, at.Find(other)));
        }
        else
        {
            at.Tell(RoadTexts.FoundNothing);
        }
    });
}
