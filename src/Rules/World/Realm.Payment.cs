using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>What the hero pays with: the stocks of his house and what he carries.</content>
public partial class Realm
{
    /// <summary>Whoever would pay this share of what he has is asked first: a quarter.</summary>
    private const int DearShare = 4;

    /// <summary>A pot of broth is no decision, however thin the purse.</summary>
    private const int SmallChange = 300;

    /// <summary>Puts a reward where it belongs, also into full stores.</summary>
    public void Give(Portion portion)
    {
        if (portion.Stock is { } stock)
            Progress.Stocks.Add(stock, portion.Count, ignoreCap: true);
        else
            Hero.Inventory.AddById(Catalogues.Items, portion.ItemId!, portion.Count);
    }

    /// <summary>
    /// Puts into the pack what was paid for, and says so in passing. Whoever pays for something better of the kind that he
    /// draws will draw that, unless the bag is full and it is put away at home.
    /// </summary>
    public void Receive(string itemId, int count = 1)
    {
        var drawn = new HeroSkills(this).InHand;
        if (Hero.Inventory.AddInWords(Catalogues.Items, itemId, count) is { } told)
            Mention(told);
        if (Hero.Inventory.FindIn(Hero.Inventory.Bag, itemId) is Weapon bought && bought.Style == drawn?.Style && bought.AttackBonus > drawn.AttackBonus)
            Progress.Means.WeaponInHand = itemId;
    }

    /// <summary>Says in passing what came of something that the player has agreed to: there is nothing left to press.</summary>
    public void Mention(string text) => Messages.Broadcast(new Notice(text.Replace('\n', ' ')));

    /// <summary>What is missing of a price, in words; none when it can be paid. Each part is looked at by itself.</summary>
    public string? MissingFor(params IEnumerable<Portion> price) => price
        .Where(part => Held(part) < part.Count)
        .Select(part => string.Format(HouseTexts.NotEnough, Catalogues.Items.TextOf(part), Held(part)))
        .FirstOrDefault();

    /// <summary>Takes the whole price, or says what is missing and takes nothing.</summary>
    public bool Pay(params IReadOnlyCollection<Portion> price)
    {
        if (MissingFor(price) is { } missing)
        {
            Prompts.Tip(missing);
            return false;
        }

        foreach (var part in price)
        {
            if (part.Stock is { } stock)
                Progress.Stocks.Add(stock, -part.Count);
            else
                Hero.Inventory.Remove(part.ItemId!, part.Count);
        }

        return true;
    }

    /// <summary>Asks whether it is worth its price, and takes that. Nobody is asked for what he doesn't have.</summary>
    public void AskToPay(string question, IReadOnlyCollection<Portion> price, Action paid)
    {
        if (Refuses(MissingFor(price)))
            return;

        Prompts.Confirm(question, () =>
        {
            if (Pay(price))
                paid();
        });
    }

    /// <summary>
    /// Buys at once where a look at the price is enough. Asks first where it takes much of what the hero has, and where
    /// there is a doubt: that he can't use it, say.
    /// </summary>
    public void AskIfDear(string name, Portion price, Action buy, string? doubt = null)
    {
        var isDear = price.Count * DearShare >= Held(price) && price is not { Stock: Stock.Silver, Count: <= SmallChange };
        if (doubt is null && !isDear)
        {
            buy();
            return;
        }

        var question = string.Format(HouseTexts.DearQuestion, name, Catalogues.Items.TextOf(price), Held(price));
        Prompts.Confirm(doubt is null ? question : $"{question}\n\n{doubt}", buy);
    }

    /// <summary>Asks the hero how many he takes, of those that he can pay, and hands them over.</summary>
    public void SellToHero(string name, Portion good, Portion price, int limit = int.MaxValue)
    {
        var most = Math.Min(limit, Held(price) / price.Count);
        Prompts.PickQuantity(
            string.Format(most == 1 ? HouseTexts.BuyOne : HouseTexts.BuyHowMany, name),
            most,
            count =>
            {
                if (Pay(price.Times(count)))
                    Receive(good.ItemId!, good.Count * count);
            },
            count => Catalogues.Items.TextOf(price.Times(count)));
    }

    public string NameOf(Portion part) =>
        part.Stock is { } stock ? Words.NameOf(stock) : Catalogues.Items.Find(part.ItemId!)!.Name;

    /// <summary>How much of the same the hero has.</summary>
    public int Held(Portion part) =>
        part.Stock is { } stock ? Progress.Stocks[stock] : Hero.Inventory.Find(part.ItemId!)?.Count ?? 0;

    /// <summary>Books and things for home arrive quietly, so their buttons say it.</summary>
    private void NoteArrival(Item item)
    {
        if (item is SkillBook)
            Progress.Notices[NoticeSlot.Manuals] = true;
        else if (item is MenuConsumable)
            Progress.Notices[NoticeSlot.Consumables] = true;
    }
}
