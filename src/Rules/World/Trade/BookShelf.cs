using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The shelf of a hall: readings, for Reading Slips. Guests pay three times as much and may not lean on it.</summary>
public sealed class BookShelf(Realm realm, string faction)
{
    private const int SlipsPerReading = 20;

    public IReadOnlyList<SkillBook> Books =>
        [.. realm.Factions.SkillBooksAt(faction).Select(skill => (SkillBook)realm.Catalogues.Items.Find(SkillBook.BookOf(skill))!)];

    /// <summary>The second reading costs twice the first, the third three times.</summary>
    public Portion PriceOf(SkillBook book)
    {
        var reading = ((book.Skill.Id - SkillId.FirstReadingOfTheRain) % 3) + 1;
        return new Portion(ItemIds.ReadingSlip, SlipsPerReading * reading * (realm.Hero.Faction == faction ? 1 : 3));
    }

    /// <summary>What is missing for one copy; none when it can be bought.</summary>
    public string? Refusal(SkillBook book) => realm.MissingFor(PriceOf(book));

    /// <summary>Asks how many copies, as far as the slips go, and hands them out.</summary>
    public void Buy(SkillBook book, Action? done = null)
    {
        if (Refusal(book) is { } missing)
        {
            realm.Prompts.Tip(missing);
            return;
        }

        var price = PriceOf(book);
        realm.Prompts.PickQuantity(string.Format(TradeTexts.BuyHowMany, book.Name, realm.Catalogues.Items.TextOf(price)), realm.Held(price) / price.Count, count =>
        {
            if (!realm.Pay(price.Times(count)))
                return;

            realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, book.Id, count);
            realm.SaveSoon();
            done?.Invoke();
        });
    }
}
