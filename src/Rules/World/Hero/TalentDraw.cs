using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Once a month the hero may change: three talents are on offer, and one may take the place of an old one.</summary>
public sealed class TalentDraw
{
    private const int OfferCount = 3;

    private readonly Realm realm;
    private readonly RandomSource dice;

    public TalentDraw(Realm realm)
    {
        this.realm = realm;
        dice = new RandomSource(realm.Progress.Seed + (realm.Progress.Calendar.MonthsElapsed * 239));
        for (var draw = 0; draw <= realm.Progress.Calendar.TalentRedraws; draw++)
            Draw();
    }

    /// <summary>What others cost.</summary>
    public static Portion RedrawPrice { get; } = new(Stock.Jade, 60);

    public IReadOnlyList<BonusKind> Offers { get; private set; } = [];

    /// <summary>What the hero is good at now; one of these would go.</summary>
    public IEnumerable<BonusOffer> Own => realm.Progress.Bonuses.Offers.Where(offer => offer.IsChosen);

    /// <summary>Asks, and offers others.</summary>
    public void Redraw(Action done) => realm.AskToPay(string.Format(HouseTexts.OtherTalentsQuestion, RedrawPrice.Count), [RedrawPrice], () =>
    {
        Draw();
        realm.Progress.Calendar.TalentRedraws++;
        realm.SaveSoon();
        done();
    });

    public void Swap(BonusOffer old, BonusKind kind)
    {
        var board = realm.Progress.Bonuses;
        board.Replace(board.Offers.IndexOf(old), kind);
        Finish();
    }

    /// <summary>The hero has made up his mind for this month.</summary>
    public void Finish()
    {
        (realm.Progress.Calendar.IsMonthTurnDue, realm.Progress.Calendar.TalentRedraws) = (false, 0);
        realm.SaveSoon();
    }

    private void Draw()
    {
        var pool = realm.Progress.Bonuses.Candidates(realm.Territory.HasWaves && !realm.IsHeroOutcast);
        Offers = [.. Enumerable.Range(0, Math.Min(OfferCount, pool.Count)).Select(_ => dice.Take(pool))];
    }
}
