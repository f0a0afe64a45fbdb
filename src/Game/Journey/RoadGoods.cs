/*
 * Describes items by what they do on the journey, for the stalls and the selling page. Food counts
 * by the cheer it gives, and skill books by their rule on the road.
 */
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Things as the travelling party sees them.</summary>
public static class RoadGoods
{
    public static Strength? StrengthOf(Item item) => item is MenuConsumable food ? new("purse.morale", PartyPack.CheerOf(food)) : Strength.Of(item);

    /// <summary>
    /// Food keeps only the first line of its description. In a book just the skill's own text is
    /// exchanged, and the rest stays.
    /// </summary>
    public static string TextOf(Item item) => item switch
    {
        MenuConsumable => $"{item.Description.Split('\n')[0]}\n{PartyPack.UseOf(item)}",
        SkillBook book => item.Description.Replace(book.Skill.Description, SkillWords.RuleOnTheRoad(book.Skill)),
        _ => item.Description,
    };

    public static ItemSheet SheetOf(Item item)
    {
        if (item is MenuConsumable food)
            return new ItemSheet(Icons.Of(food), food.Name, food.GradeName, TextOf(food));

        var sheet = new ItemSheet(item, TextOf(item));
        // Food has returned already; books and carried things get no line about silver.
        if (item is not SkillBook && !item.IsCarried)
            sheet.Add(new Label(string.Format(PartyScreenTexts.ForSilver, PartyPack.SalePriceOf(item)), TextStyle.Second) { Fill = Fill.Width });

        return sheet;
    }
}
