/*
 * Draws once for either a find or a loss. Numbers below the length of the finds pick one of them,
 * and what lies above is a mishap, so a longer list of finds also changes the odds.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Goes through what others threw away. The wilder the country, the more often something goes through one's own bags.</summary>
internal sealed class Search() : RoadEvent(RoadTexts.SearchLabel)
{
    private const float Loss = 0.01f;

    private static readonly (string Item, int Most)[] Finds =
        [("item.nails", 2), ("item.burrs", 4), ("item.fishhooks", 4), ("item.root-tea", 2), ("item.bark-tea", 2)];

    public override void Run(Encounter at, int count)
    {
        at.Tell(RoadTexts.SearchOpening);
        // Five numbers are finds: open ground leaves 2 mishaps in 7, wood and marsh 3 in 8, ice 4
        // in 9.
        var chances = at.Stop.Ground switch
        {
            RouteGround.Ice => 9,
            RouteGround.Wood or RouteGround.Marsh => 8,
            _ => 7,
        };
        var roll = at.Random.Next(chances);
        if (roll < Finds.Length)
        {
            var (item, most) = Finds[roll];
            var found = at.Random.Next(1, most + 1);
            at.Reply(string.Format(RoadTexts.Found, at.Find(item, found), found));
            return;
        }

        at.Tell(RoadTexts.SearchMishap);
        // Fractions are cut off: 250 coppers lose 2, and fewer than 100 lose nothing. Max keeps a
        // debt from turning into a gain.
        at.Team.AddMoney(-(int)(Math.Max(0, at.Team.Money) * Loss));
        at.Team.AddProvisions(-(int)(at.Team.Provisions * Loss));
    }
}
