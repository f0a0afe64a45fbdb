/*
 * Leads a hero through the talk before a seat fight: he pays a price for a fight without handicap,
 * or refuses and picks one of two handicaps. Open leads to NamePrice or straight to RefuseDeal,
 * and both end by calling fight. Each question goes through Ask, which resumes the dialogue only
 * when the handler accepts the answer.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Whoever comes to a seat without a hall of his own may buy a fair start, or chooses how to be held back.</summary>
internal sealed class SeatBargain(BattleController battle, Unit host, Action fight)
{
    private const int ThinAir = 100;
    private const float HeavyArms = 0.5f;
    private const int PercentLeft = (int)(100 * HeavyArms);

    private static readonly RewardKind[] Gifts = [RewardKind.Grain, RewardKind.Lore, RewardKind.Iron, RewardKind.Herbs];

    private readonly Realm realm = battle.Realm;

    /// <param name="isBesieged">He comes with those who have their tents before the gate.</param>
    public void Open(bool isBesieged)
    {
        Talk(isBesieged ? SeatTexts.LoneSiegeOpening : SeatTexts.LoneOpening, FactionCatalogue.NameOf(battle.Data.PlaceId));
        Talk(SeatTexts.LoneOffer);
        Ask([SeatTexts.LoneFight, SeatTexts.LoneAsk], answer =>
        {
            if (answer == 0 || realm.Map.FindPlace(battle.Data.PlaceId) is not { } place)
                RefuseDeal();
            else
                NamePrice(place);

            return true;
        });
    }

    private void NamePrice(WorldMapPlace place)
    {
        // Grows with each life up to a ceiling: 7000 in life 1, 99000 in life 47, and 100000 from
        // life 48 on.
        var price = Math.Min(5000 + (2000 * realm.Progress.Lineage.RunCount), 100000);
        // Seeded from the realm and the place, so asking again at the same seat names the same
        // gift.
        var gift = RandomSource.From(realm.Progress.Seed, place.Point.X, place.Point.Y).Pick(Gifts);
        var name = EventBook.NameOf(gift);
        Talk(SeatTexts.LoneAskLine);
        Talk(SeatTexts.LonePrice, price, name, PercentLeft);
        Ask([SeatTexts.LoneDecline, SeatTexts.LonePay], answer =>
        {
            if (answer == 0)
            {
                RefuseDeal();
                return true;
            }

            // The cast goes by number, so Gifts may hold only kinds whose value matches their
            // Stock. Too little in stock returns false, which leaves the choice open for
            // declining.
            if (realm.Progress.Stocks[(Stock)gift] < price)
            {
                realm.Prompts.Tip(string.Format(SeatTexts.LoneTooPoor, name));
                return false;
            }

            realm.KeepBeforePrice();
            realm.Progress.Stocks.Pay((Stock)gift, price);
            Talk(SeatTexts.LonePaid);
            Talk(SeatTexts.PaidFight);
            fight();
            return true;
        });
    }

    private void RefuseDeal()
    {
        Talk(SeatTexts.LoneNoDeal);
        Talk(SeatTexts.UnpaidFight);
        Ask([SeatTexts.ShortOfBreath, SeatTexts.ShortOfStrength], answer =>
        {
            // HomeGround must be set by now, as SeatScript.OnStart does before it calls Open.
            if (answer == 0)
                battle.HomeGround!.PointCap = ThinAir;
            else
                realm.Hero.AttributeFactor = HeavyArms;

            Talk(answer == 0 ? SeatTexts.ShortOfBreathLine : SeatTexts.ShortOfStrengthLine, PercentLeft);
            fight();
            return true;
        });
    }

    /// <summary>The choice stays until an answer will do.</summary>
    private void Ask(string[] options, Func<int, bool> answered) => realm.Dialogue.AddChoice(options).Chosen += answer =>
    {
        if (answered(answer))
            realm.Dialogue.Resume();
    };

    /// <summary>
    /// Without words the script is passed on unformatted, so braces in it do no harm.
    /// </summary>
    private void Talk(string script, params ReadOnlySpan<object?> words) =>
        realm.Talk(words.IsEmpty ? script : string.Format(script, words), host);
}
