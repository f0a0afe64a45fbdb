using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The nine talents that a life was offered, and the sums of those that it chose.</summary>
public sealed class BonusBoard
{
    public const int OfferCount = 9;

    /// <summary>What one chosen talent of each kind gives, in the order of the kinds.</summary>
    private static readonly float[] Values =
    [
        0.5f, 1f, 0.5f, 0.3f, 0.3f, 0.3f, 0.3f, 0.3f, 0.3f, 0.25f,
        0.25f, 0.5f, 0.5f, 0.5f, 0.4f, 3f, 70f, 0.3f, 0.3f, 0.3f,
    ];

    /// <summary>What is drawn from; a kind that stands here three times comes up more often.</summary>
    private static readonly BonusKind[] Pool =
    [
        BonusKind.PlaceGrowth, BonusKind.ChestDamage, BonusKind.Toughness, BonusKind.DefeatExperience,
        BonusKind.AllDamage, BonusKind.SafePlaces, BonusKind.HoldChance,
        BonusKind.GoodsRewards, BonusKind.GoodsRewards, BonusKind.LoreRewards, BonusKind.LoreRewards,
        BonusKind.SabreDamage, BonusKind.SabreDamage, BonusKind.SabreDamage,
        BonusKind.MaulDamage, BonusKind.MaulDamage, BonusKind.MaulDamage,
        BonusKind.LanceDamage, BonusKind.LanceDamage, BonusKind.LanceDamage,
        BonusKind.ChainDamage, BonusKind.ChainDamage, BonusKind.ChainDamage,
        BonusKind.FanDamage, BonusKind.FanDamage, BonusKind.FanDamage,
        BonusKind.BowDamage, BonusKind.BowDamage, BonusKind.BowDamage,
        BonusKind.BeastDamage, BonusKind.BeastDamage, BonusKind.BeastDamage,
        BonusKind.CheaperSkills, BonusKind.CheaperSkills, BonusKind.FreeTraining, BonusKind.FreeTraining,
        BonusKind.DoubleTreasure, BonusKind.DoubleTreasure, BonusKind.WorkLuck,
    ];

    private static readonly int[] ReturnsForOneMore = [1, 5, 12, 25, 50, 100];

    public List<BonusOffer> Offers { get; set; } = [];

    /// <summary>The offers by kind: what was drawn twice can be chosen twice.</summary>
    public IEnumerable<IReadOnlyList<BonusOffer>> Kinds => Offers.GroupBy(offer => offer.Kind).Select(same => same.ToList());

    public int ChosenCount => Offers.Count(offer => offer.IsChosen);

    /// <summary>How many talents a player may choose who came back so often.</summary>
    public static int MostChosen(int returnCount) => 2 + ReturnsForOneMore.Count(needed => returnCount >= needed);

    public static float ValueOf(BonusKind kind) => Values[(int)kind];

    /// <summary>What changes when the player asks for one more of a kind, out of those that may change: where there is no more, all of it goes back.</summary>
    public static IReadOnlyList<BonusOffer> OneMore(IReadOnlyList<BonusOffer> free) =>
        free.FirstOrDefault(offer => !offer.IsChosen) is { } next ? [next] : free;

    /// <summary>Sum of the chosen talents of this kind.</summary>
    public float Total(BonusKind kind)
    {
        var total = 0f;
        foreach (var offer in Offers)
        {
            if (offer.IsChosen && offer.Kind == kind)
                total += ValueOf(kind);
        }

        return total;
    }

    /// <summary>Replaces the offers by nine new ones, none of them chosen.</summary>
    /// <param name="hallsMarch">Somebody may want the hero's places.</param>
    public void Draw(RandomSource random, bool hallsMarch)
    {
        var pool = PoolFor(hallsMarch);
        Offers = [.. Enumerable.Range(0, OfferCount).Select(_ => new BonusOffer { Kind = random.Take(pool) })];
    }

    /// <summary>The kinds that the present offers leave in the pool; some more than once.</summary>
    public List<BonusKind> Candidates(bool hallsMarch)
    {
        var pool = PoolFor(hallsMarch);
        foreach (var offer in Offers)
            pool.Remove(offer.Kind);

        return pool;
    }

    /// <summary>Puts a new talent, chosen at once, in the place of another.</summary>
    public void Replace(int index, BonusKind kind) => Offers[index] = new BonusOffer { Kind = kind, IsChosen = true };

    /// <summary>Nobody has to defend what nobody attacks.</summary>
    private static List<BonusKind> PoolFor(bool hallsMarch) =>
        [.. Pool.Where(kind => hallsMarch || kind is not (BonusKind.SafePlaces or BonusKind.HoldChance))];
}
