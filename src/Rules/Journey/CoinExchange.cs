/*
 * Sells fixed parcels for road coins. Refusal gives the reason why a parcel can't be had, or null,
 * and Buy asks it both before and after the player picks a number. HandOver then grants the
 * contents, except for the mood parcel, which fills morale up instead.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>What the road gives for its own coins.</summary>
public sealed class CoinExchange(PartyJourney game)
{
    private const int BestMood = 100;

    /// <summary>
    /// Mood and First must stand above Parcels: static fields are set in the order of the text, and
    /// the list would otherwise hold nulls.
    /// </summary>
    private static readonly CoinParcel Mood = new("parcel.mood", 60, 1, new Award("purse.morale"));
    private static readonly CoinParcel First = new(
        "parcel.first", 100, 1, new("purse.coppers", 10000), new("purse.provisions", 2000), new("purse.lessons", 2000));

    public static IReadOnlyList<CoinParcel> Parcels { get; } =
    [
        First,
        new("parcel.ticket", 30, 100, new Award("purse.tickets")),
        new("parcel.cake", 5, 100, new Award("item.walking-cake")),
        Mood,
        new("parcel.coppers", 10, 1000, new Award("purse.coppers", 200)),
        new("parcel.provisions", 10, 1000, new Award("purse.provisions", 40)),
        new("parcel.lessons", 10, 1000, new Award("purse.lessons", 60)),
        new("parcel.bundle", 400, 100, new("purse.coppers", 1200), new("purse.provisions", 600), new("purse.lessons", 1600)),
    ];

    /// <summary>
    /// Records compare a list by reference, so First and Mood are recognised only if the parcel
    /// comes from Parcels. The price is looked at last.
    /// </summary>
    public string? Refusal(CoinParcel parcel) =>
        parcel == First && game.Progress.HasFirstParcel ? PartyTexts.OnlyOnce
        : parcel == First && game.Progress.Cycle == 0 ? PartyTexts.AfterTheFirstRound
        : parcel == Mood && game.Team.Morale >= BestMood ? PartyTexts.GoodMoodAlready
        : game.MissingCoins(parcel.Price);

    /// <summary>Asks how many, and hands them over.</summary>
    public void Buy(CoinParcel parcel, Action done)
    {
        if (game.Realm.Refuses(Refusal(parcel)))
            return;

        // With 45 coins and a price of 10 the most is 4. The second text adds the total contents
        // only for a parcel with a single, counted content: three of "parcel.lessons" make 180.
        game.Realm.Prompts.PickQuantity(
            string.Format(PartyTexts.HowManyParcels, parcel.Name, parcel.Price),
            Math.Min(parcel.Most, game.Progress.Coins / parcel.Price),
            count =>
            {
                // Coins or morale may have changed while the question was open, and the first
                // check covered the price of just one.
                if (Refusal(parcel) is not null || game.Progress.Coins < count * parcel.Price)
                    return;

                game.Progress.AddCoins(-count * parcel.Price);
                HandOver(parcel, count);
                game.Realm.Mention(string.Format(PartyTexts.ParcelsBought, parcel.Name, count));
                game.Realm.SaveSoon();
                done();
            },
            count => string.Format(PartyTexts.TotalCoins, count * parcel.Price) + (parcel.Contents is [{ Count: > 1 }] ? "\n" + parcel.NameOf(count) : ""));
    }

    private void HandOver(CoinParcel parcel, int count)
    {
        game.Progress.HasFirstParcel |= parcel == First;
        if (parcel == Mood)
        {
            // At a morale of 70 this adds 30; the award's own count plays no part.
            game.Team.AddMorale(BestMood - game.Team.Morale);
            return;
        }

        foreach (var part in parcel.Contents)
            game.Grant(part with { Count = part.Count * count });
    }
}
