using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What things are good for on the road. There is no barn here that a cake could fill.</summary>
public static class RoadGoods
{
    public static string NoteOn(Item item) => item is MenuConsumable food ? CheerOf(food) : item.Description.Split('\n')[^1];

    public static Strength? StrengthOf(Item item) => item is MenuConsumable food ? new("purse.morale", PartyPack.CheerOf(food)) : Strength.Of(item);

    public static ItemSheet SheetOf(Item item)
    {
        if (item is MenuConsumable food)
            return new ItemSheet(Icons.Of(food), food.Name, food.GradeName, $"{food.Description.Split('\n')[0]}\n{CheerOf(food)}");

        var sheet = new ItemSheet(item);
        if (item is not SkillBook && !item.IsCarried)
            sheet.Add(new Label(string.Format(PartyScreenTexts.ForSilver, PartyPack.SalePriceOf(item)), TextStyle.Second) { Fill = Fill.Width });

        return sheet;
    }

    private static string CheerOf(MenuConsumable food) => string.Format(PartyScreenTexts.Cheers, PartyPack.CheerOf(food));
}
