using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>The jade shop: sells fourteen things for jade, each a few times a day, and has jade for those who come back.</summary>
/// <remarks>
/// Twenty jade buy what a day's work brings: 1,200 silver, or some 800 lore. The first 200 are ten days' rest, and no life
/// without work. A day brings 5 jade around level 20, 8 around level 40 and 19 around level 90, beside 250 to 350 silver.
/// Of the cart, silver and lore alone would take a thousand jade one by one; the rest fills three stores.
/// </remarks>
public sealed class DailyShopCounter(Playthrough life, LifeHost host)
{
    private const string FullCart = "daily.full-cart";
    private const string FamousGear = "daily.famous-gear";

    private const int CartGoods = 50000;
    private const int CartLore = 8000;
    private const int FamousGrade = 4;

    private const int RewardJade = 15;

    private static readonly TableTexts Texts = new("DailyGoods");

    /// <summary>Books by how fine their skills are, from this grade up to the next.</summary>
    private static readonly (string Good, float From)[] Books =
        [("daily.thin-book", 0), ("daily.thick-book", 3.1f), ("daily.chained-book", 5.5f)];

    private readonly Catalogues tables = life.Catalogues;

    public IReadOnlyList<DailyGood> Goods => tables.DailyGoods;

    private DailyShop Shelf => life.Progress.DailyShop;

    private Stocks Stocks => life.Progress.Stocks;

    /// <summary>Nobody has looked today, and every shelf is full again.</summary>
    public bool HasNewDay => host.Clock.DayOf(Shelf.LastRestock) != host.Clock.Today;

    /// <summary>Whoever sits down now is given some jade.</summary>
    public bool HasReward => life.Progress.Calendar.TicksElapsed >= Shelf.NextRewardTick;

    /// <summary>Opens the shutters. The first time on a day, every shelf that was touched is full again.</summary>
    public void Open()
    {
        if (!HasNewDay)
            return;

        Shelf.LastRestock = host.Clock.Now;
        Shelf.Stock.Clear();
        life.SaveSoon();
    }

    public int Left(DailyGood good) => Shelf.Stock.GetValueOrDefault(good.Id, good.PerDay);

    /// <summary>The item that is for sale; none for goods of the house and for parcels.</summary>
    public Item? ItemOf(DailyGood good) => tables.Items.Find(good.Id);

    public string NameOf(DailyGood good)
    {
        if (good.Stock is { } stock)
            return tables.Items.TextOf(new Portion(stock, good.Amount));

        var name = good.IsParcel ? Texts.Get(good.Id, "name") : ItemOf(good)!.Name;
        return good.Amount > 1 ? string.Format(HouseTexts.RecipePart, good.Amount, name) : name;
    }

    public string DescriptionOf(DailyGood good) =>
        good.Stock == Stock.Merit && life.IsHeroOutsider ? HouseTexts.MeritWithoutHall
        : good.Stock is not null ? Words.Explain(good.Id)
        : good.IsParcel ? ParcelText(good)
        : ItemOf(good)!.Description;

    /// <summary>Of a book nobody knows yet which it is, so a beginner hears how long it may have to wait for him.</summary>
    private string ParcelText(DailyGood good)
    {
        var text = Texts.Get(good.Id, "description");
        var level = SkillsIn(good).Select(skill => skill.RequiredLevel).DefaultIfEmpty().Max();
        return level > life.Hero.Level ? string.Format(HouseTexts.BookFromLevel, text, level) : text;
    }

    /// <summary>Why it can't be had now; none when it can.</summary>
    public string? Refusal(DailyGood good)
    {
        if (Left(good) < 1)
            return HouseTexts.SoldOut;
        if (ItemOf(good) is SkillBook { Skill: var skill } && life.Hero.Knows(skill.Id))
            return string.Format(PackTexts.KnownAlready, skill.Name);

        return life.MissingFor(PriceOf(good)) ?? (good.Id == FamousGear && life.Progress.Gear.IsFull ? HouseTexts.GearFull : null);
    }

    /// <summary>What speaks against a book that can be had: the hero couldn't read it yet.</summary>
    public string? Doubt(DailyGood good) => ItemOf(good) is SkillBook book ? new HeroPack(life).LearnRefusal(book) : null;

    public static Portion PriceOf(DailyGood good) => new(Stock.Jade, good.Price);

    /// <summary>Sells one, or says why not. Asks before it takes much of the jade that there is, or for a book that has to wait.</summary>
    public void Buy(DailyGood good)
    {
        if (!life.Refuses(Refusal(good)))
            life.AskIfDear(NameOf(good), PriceOf(good), () => Sell(good), Doubt(good));
    }

    /// <summary>Asks, and fills one shelf again for lots.</summary>
    public void Restock(DailyGood good) =>
        life.AskToPay(string.Format(HouseTexts.RestockQuestion, good.Restock, Stocks.Lots, NameOf(good)), [new Portion(Stock.Lots, good.Restock)], () =>
        {
            Shelf.Stock[good.Id] = good.PerDay;
            life.SaveSoon();
            life.Mention(HouseTexts.Restocked);
        });

    /// <summary>Asks whether to wait a little for some jade. Those who come back often may choose more talents.</summary>
    public void OfferReward()
    {
        var now = life.Progress.Calendar.TicksElapsed;
        if (now < Shelf.NextRewardTick)
        {
            life.Prompts.Tip(string.Format(HouseTexts.RewardTooSoon, Calendar.DurationText(Shelf.NextRewardTick - now)));
            return;
        }

        life.Prompts.Confirm(string.Format(HouseTexts.RewardQuestion, host.Profile.ReturnCount), () =>
        {
            // Whoever gets up too soon has had nothing, and may sit down again.
            life.RewardOffers.Ask(() =>
            {
                Shelf.NextRewardTick = now + (8 * life.Random.Next(5, 15));
                host.Profile.ReturnCount++;
                Stocks.Add(Stock.Jade, RewardJade);
                life.SaveSoon();
                life.Prompts.Tip(string.Format(HouseTexts.RewardPaid, RewardJade));
            });
        });
    }

    private void Sell(DailyGood good)
    {
        if (life.Refuses(Refusal(good)))
            return;

        Shelf.Stock[good.Id] = Left(good) - 1;
        Stocks.Add(Stock.Jade, -good.Price);
        life.SaveSoon();
        life.Mention(string.Format(HouseTexts.StallSold, HandOver(good)));
    }

    /// <summary>Answers in words what was in the parcel.</summary>
    private string HandOver(DailyGood good)
    {
        if (good.Stock is { } stock)
            Stocks.Add(stock, good.Amount, ignoreCap: true);
        else if (good.Id == FullCart)
            Unload();
        else if (good.Id == FamousGear)
            return RollGear();
        else if (SkillsIn(good) is { Count: > 0 } skills)
            return life.Hero.Inventory.AddById(tables.Items, SkillBook.BookOf(Draw().Pick(skills)!.TextId))!.Name;
        else
            life.Hero.Inventory.AddById(tables.Items, good.Id, good.Amount);

        return NameOf(good);
    }

    private void Unload()
    {
        foreach (var stock in (ReadOnlySpan<Stock>)[Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs])
            Stocks.Add(stock, CartGoods, ignoreCap: true);

        Stocks.Add(Stock.Lore, CartLore, ignoreCap: true);
    }

    private string RollGear()
    {
        var piece = GearFactory.Roll(FamousGrade, Draw());
        life.Progress.AddGear(piece);
        return piece.Title;
    }

    /// <summary>What such a book may teach whoever buys it; nothing if it is none.</summary>
    private List<SkillRow> SkillsIn(DailyGood good)
    {
        var tier = Array.FindIndex(Books, book => book.Good == good.Id);
        if (tier < 0)
            return [];

        var to = tier + 1 < Books.Length ? Books[tier + 1].From : float.MaxValue;
        return [.. tables.Skills.Rows.Where(row => row.IsListed && row.Category != SkillCategory.Learning && row.Grade >= Books[tier].From && row.Grade < to && !life.Hero.Knows(row.Id))];
    }

    /// <summary>Each purchase by chance has dice of its own, so that loading the game again changes nothing.</summary>
    private RandomSource Draw()
    {
        var random = life.ShopRandom();
        life.Progress.ShopSeed++;
        return random;
    }
}
