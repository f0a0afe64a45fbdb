using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Presents from the hero's pack for one person, and what they are worth to it.</summary>
public sealed class Gifts(Realm realm, Unit receiver)
{
    public const int JadeInPurse = 20;

    private const int WorthOfPurse = 40;
    private const int MostPurses = 100;

    /// <summary>Between men and women: how much more charm somebody may have than whoever gives him something.</summary>
    private const int CharmGap = 24;

    /// <summary>Goodwill by the grade of the present: plain, good, fine, famous, and the two that are made for giving.</summary>
    private static readonly int[] WorthByGrade = [10, 30, 80, 240, 300, 3600];

    public Unit Receiver => receiver;

    /// <summary>Why it takes nothing from the hero; none when it does.</summary>
    public string? Refusal => realm.Hero switch
    {
        _ when receiver.Goodwill < 0 => string.Format(HouseTexts.NoGiftsFromYou, receiver.DisplayName),
        var hero when hero.Gender != receiver.Gender && hero.BaseCharm + CharmGap < receiver.BaseCharm =>
            string.Format(HouseTexts.GiftTooForward, receiver.DisplayName, receiver.BaseCharm - CharmGap, hero.BaseCharm),
        _ => null,
    };

    /// <summary>What whoever wants to be liked better is told about presents.</summary>
    public string Outlook => Refusal ?? HouseTexts.GiftsHelp;

    /// <summary>What the hero has that it would like, jade first.</summary>
    public IReadOnlyList<Gift> Offers
    {
        get
        {
            var bags = realm.Hero.Inventory;
            var liked = bags.Consumables.Concat(bags.Materials)
                .Where(Pleases)
                .Select(item => new Gift(item, item.Count, WorthOf(WorthByGrade[Math.Clamp(item.Grade, 1, WorthByGrade.Length) - 1])));
            var jade = realm.Progress.Stocks.Jade;
            return jade < JadeInPurse
                ? [.. liked]
                : [new Gift(null, Math.Min(MostPurses, (jade + JadeInPurse - 1) / JadeInPurse), WorthOf(WorthOfPurse)), .. liked];
        }
    }

    /// <summary>Who ranks below the receiver counts for less, and charm speaks between men and women.</summary>
    private float Factor
    {
        get
        {
            var hero = realm.Hero;
            var factor = 1 - (0.1f * Math.Max(0, receiver.Rank - hero.Rank));
            return hero.Gender == receiver.Gender
                ? factor
                : factor * realm.Factions.CharmOf(hero) / Math.Max(1, realm.Factions.CharmOf(receiver) + 1);
        }
    }

    /// <summary>Asks how many, and hands them over.</summary>
    public void Give(Gift gift, Action? done = null) =>
        realm.Prompts.PickQuantity(
            string.Format(gift.Count == 1 ? HouseTexts.GiveOne : HouseTexts.GiveHowMany, gift.Name, receiver.DisplayName),
            gift.Count,
            count =>
            {
                HandOver(gift, count);
                done?.Invoke();
            },
            count => string.Format(HouseTexts.GiftComesTo, realm.Catalogues.Items.TextOf(PortionOf(gift, count)), gift.Worth * count));

    private static Portion PortionOf(Gift gift, int count) =>
        gift.Item is { } item ? new Portion(item.Id, count) : new Portion(Stock.Jade, JadeInPurse * count);

    private void HandOver(Gift gift, int count)
    {
        if (gift.Item is null)
            realm.Progress.Stocks.Add(Stock.Jade, -JadeInPurse * count);
        else if (!realm.Hero.Inventory.Remove(gift.Item, count))
            return;

        var gain = gift.Worth * count;
        receiver.Goodwill += gain;
        realm.SaveSoon();
        realm.Mention(string.Format(realm.Wording.OneOf(HouseTexts.GiftTaken), receiver.DisplayName, gain, receiver.Goodwill));
    }

    private bool Pleases(Item item) =>
        item.Category == ItemCategory.Keepsake || receiver.GiftTaste?.Likes.Contains(item.Category) == true;

    /// <summary>However low one stands, a present is worth a nod; exactly ten ranks below, it is not.</summary>
    private int WorthOf(int worth)
    {
        var gain = (int)(Factor * worth);
        return gain < 0 ? 1 : gain;
    }
}
