using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>What the hero does with his own things: packs the bag, learns from books and sells them.</summary>
public sealed class HeroPack(Realm realm)
{
    private Unit Hero => realm.Hero;

    /// <summary>Why it has to stay in the bag; none when it can go to the store.</summary>
    public string? PutAwayRefusal(Item item) =>
        IsWeapon(item) && Hero.Inventory.Bag.Count(IsWeapon) == 1 ? PackTexts.LastWeapon : null;

    public void PutAway(Item item)
    {
        if (realm.Refuses(PutAwayRefusal(item)))
            return;

        Hero.Inventory.MoveToStore(item);
        realm.SaveSoon();
    }

    /// <summary>Why it has to stay in the store; none when the bag takes it.</summary>
    public string? CarryRefusal(Item item) => CarryRefusal(Hero.Inventory, item);

    /// <summary>The same for whoever else carries a bag.</summary>
    public static string? CarryRefusal(Inventory inventory, Item item)
    {
        if (inventory.Bag.Count >= GameConstants.BagLimit)
            return string.Format(PackTexts.BagFull, GameConstants.BagLimit);

        return item is Shield && inventory.FirstShield is { } shield ? string.Format(PackTexts.OneShield, shield.Name) : null;
    }

    public void Carry(Item item)
    {
        if (realm.Refuses(CarryRefusal(item)))
            return;

        Hero.Inventory.MoveToBag(item);
        realm.SaveSoon();
    }

    /// <summary>Pages have to become a book first, and readings are kept for their own sake.</summary>
    public static bool CanBeLearned(SkillBook book) => !book.IsPage && book.Skill.Category != SkillCategory.Learning;

    /// <summary>Lore that learning from the book takes: a tenth of what a teacher would ask.</summary>
    public static Portion PriceOf(SkillBook book) => new(Stock.Lore, book.Skill.Price / 10);

    /// <summary>Why the hero can't learn from it; none when only the price is left to ask.</summary>
    public string? LearnRefusal(SkillBook book)
    {
        if (!CanBeLearned(book))
            return PackTexts.NotForLearning;
        if (Hero.Knows(book.Skill.Id))
            return string.Format(PackTexts.KnownAlready, book.Skill.Name);
        if (Hero.Level < book.Skill.RequiredLevel)
            return string.Format(PackTexts.BookNeedsLevel, book.Skill.RequiredLevel);

        return Hero.LearnedCount >= Hero.SkillCapacity ? string.Format(HouseTexts.NoRoomForSkill, Hero.SkillCapacity) : null;
    }

    /// <summary>Asks, and learns the skill; the book is read to pieces over it.</summary>
    public void Learn(SkillBook book, Action? done = null)
    {
        var price = PriceOf(book);
        if (realm.Refuses(LearnRefusal(book) ?? realm.MissingFor(price)))
            return;

        realm.Prompts.Confirm(string.Format(PackTexts.LearnQuestion, book.Name, realm.Catalogues.Items.TextOf(price), Hero.SkillCapacity - Hero.LearnedCount), () =>
        {
            if (realm.Refuses(LearnRefusal(book)) || Hero.Inventory.Find(book.Id) is null || !realm.Pay(price))
                return;

            Hero.Inventory.Remove(book.Id);
            var skill = realm.Catalogues.Skills.MakeSkill(book.Skill.Id);
            realm.Teach(skill);
            realm.SaveSoon();
            realm.Mention(SkillNotices.Learned(skill, Hero.Carries(skill)));
            done?.Invoke();
        });
    }

    /// <summary>Silver for one piece. For anything but books, half of what it is worth.</summary>
    public static int SalePriceOf(Item item) => item is SkillBook book ? book.SalePrice : item.Price / 2;

    /// <summary>Why it can't be sold; none when it can.</summary>
    public string? SellRefusal(Item item) => SpareOf(item) == 0 ? PackTexts.LastWeapon : null;

    /// <summary>What speaks against selling it: the hero fights with it.</summary>
    public string? SellDoubt(Item item) => item is (Weapon and not ThrownWeapon) or Shield && Hero.Inventory.Bag.Contains(item) ? PackTexts.Carried : null;

    /// <summary>Asks how many, and sells them for silver.</summary>
    public void Sell(Item item, Action? done = null)
    {
        if (realm.Refuses(SellRefusal(item)))
            return;

        var price = SalePriceOf(item);
        realm.Prompts.PickQuantity(
            $"{string.Format(PackTexts.SellHowMany, item.Name)} {SellDoubt(item)}".TrimEnd(),
            SpareOf(item),
            count =>
            {
                if (!Hero.Inventory.Remove(item, count))
                    return;

                var paid = new Portion(Stock.Silver, price * count);
                realm.Give(paid);
                realm.SaveSoon();
                realm.Mention(string.Format(PackTexts.Sold, realm.Catalogues.Items.TextOf(paid)));
                done?.Invoke();
            },
            count => realm.Catalogues.Items.TextOf(new Portion(Stock.Silver, price * count)));
    }

    /// <summary>How many may go: one weapon stays in the bag.</summary>
    private int SpareOf(Item item) => PutAwayRefusal(item) is not null && Hero.Inventory.Bag.Contains(item) ? item.Count - 1 : item.Count;

    private static bool IsWeapon(Item item) => item is Weapon and not ThrownWeapon;
}
