using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The readings that a hall gives away for Reading Slips; three times as many from a stranger.</summary>
public sealed class BookShelf(Realm realm, string faction)
{
    private const int SlipsPerReading = 20;
    private const int StrangersPay = 3;
    private const int ReadingsOfText = 3;

    public IReadOnlyList<SkillBook> Books =>
        [.. realm.Factions.SkillBooksAt(faction).Select(skill => (SkillBook)realm.Catalogues.Items.Find(SkillBook.BookOf(skill))!)];

    /// <summary>In Reading Slips: later readings of a text cost more.</summary>
    public int Price(SkillBook book)
    {
        var reading = ((book.Skill.Id - SkillId.FirstReadingOfTheRain) % ReadingsOfText) + 1;
        return SlipsPerReading * reading * (realm.Factions.IsPlayerFaction(faction) ? 1 : StrangersPay);
    }

    /// <summary>Asks how many copies, and takes the slips for them.</summary>
    public void Buy(SkillBook book)
    {
        var price = Price(book);
        var bags = realm.Hero.Inventory;
        var affordable = (bags.Find(ItemIds.ReadingSlip)?.Count ?? 0) / price;
        if (affordable < 1)
        {
            realm.Prompts.Tip(string.Format(HouseTexts.NoReadingSlips, price));
            return;
        }

        realm.Prompts.PickQuantity(string.Format(HouseTexts.BuyHowMany, book.Name, price, realm.Catalogues.Items.Find(ItemIds.ReadingSlip)!.Name), affordable, copies =>
        {
            if (bags.Remove(ItemIds.ReadingSlip, copies * price))
                bags.AddWithTip(realm.Catalogues.Items, realm.Prompts, book.Id, copies);
        });
    }
}
