/*
 * Draws the next treasure from the life's seed and the count of treasures left, so the road point
 * has no say in it. GiveNext picks a row, hands it over once or twice, and queues the news.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Gives the treasures of one life in their order: which comes next is settled, where it lies is chance.</summary>
internal sealed class TreasureHunt(Realm realm)
{
    /// <summary>Where the better and the best treasures begin in their table.</summary>
    private const int FirstGood = 9;
    private const int FirstFine = 22;

    public void GiveNext()
    {
        var map = realm.Progress.Map;
        var treasure = Next(map.TreasuresLeft);
        // A bonus total of 0 never doubles, a total of 1 always does.
        var isDouble = 10 * realm.Progress.Bonuses.Total(BonusKind.DoubleTreasure)
            > new RandomSource(realm.Progress.Seed + (5 * map.TreasuresLeft)).Next(10);
        // Counts down only after both draws, since each takes its seed from the old count.
        map.TreasuresLeft--;

        var text = Give(treasure, isDouble ? 2 : 1);
        realm.Tell(new News(string.Format(isDouble ? PlaceTexts.DoubleTreasure : PlaceTexts.Treasure, text)));
    }

    private Treasure Next(int left)
    {
        var table = realm.Catalogues.Places.Treasures;
        var random = new RandomSource(realm.Progress.Seed + (10 * left));
        // Of ten rolls, 0 to 3 give the plain rows, 4 to 6 the better, 7 to 9 the best.
        return table[random.Next(10) switch
        {
            > 6 => random.Next(FirstFine, table.Count),
            > 3 => random.Next(FirstGood, FirstFine),
            _ => random.Next(FirstGood),
        }];
    }

    private string Give(Treasure treasure, int times)
    {
        // A row with experience gives nothing else; 50 percent doubled is one whole level's worth.
        if (treasure.ExperiencePercent > 0)
        {
            var experience = (int)(treasure.ExperiencePercent * times / 100f * Unit.ExpForLevel(realm.Hero.Level));
            realm.GrantExperience(experience);
            return string.Format(PlaceTexts.Experience, experience);
        }

        var gifts = treasure.Gives.Select(portion => portion.Times(times)).ToList();
        foreach (var gift in gifts)
            realm.Give(gift);

        return string.Join(", ", gifts.Select(realm.Catalogues.Items.TextOf));
    }
}
