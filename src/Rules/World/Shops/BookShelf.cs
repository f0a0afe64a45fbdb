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
    public Portion PriceOf(SkillBook book)
    {
        var reading = ((book.Skill.Id - SkillId.FirstReadingOfTheRain) % ReadingsOfText) + 1;
        return new Portion(ItemIds.ReadingSlip, SlipsPerReading * reading * (realm.Factions.IsPlayerFaction(faction) ? 1 : StrangersPay));
    }

    /// <summary>What is missing for one copy; none when it can be had.</summary>
    public string? Refusal(SkillBook book) => realm.MissingFor(PriceOf(book));

    /// <summary>Asks how many copies, and takes the slips for them.</summary>
    public void Buy(SkillBook book)
    {
        if (!realm.Refuses(Refusal(book)))
            realm.SellToHero(book.Name, new Portion(book.Id, 1), PriceOf(book));
    }
}
