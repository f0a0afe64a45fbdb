using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One thing that can be had here, as the player sees it.</summary>
/// <param name="Note">In a few words, what it does.</param>
/// <param name="Sheet">Everything there is to read about it.</param>
/// <param name="Price">The money first, then whatever else it takes.</param>
/// <param name="WhyNot">Why it can't be had now; none when it can.</param>
public sealed record Ware(
    string Icon,
    string Name,
    string Note,
    Func<Node> Sheet,
    IReadOnlyCollection<Portion> Price,
    string? WhyNot,
    Action Take)
{
    /// <summary>What it costs where the stores of the house don't count.</summary>
    public PursePrice? Purse { get; init; }

    /// <summary>What speaks against it, though it can be had. It stands there in red, and nothing of the kind lies open before it is pressed.</summary>
    public string? Doubt { get; init; }

    /// <summary>Stands in red under the price, in place of all that would speak for it.</summary>
    public string? Misfit { get; init; }

    /// <summary>Tells apart what has the same name.</summary>
    public object Key { get => field ?? Name; init; }

    /// <summary>How many the hero has already.</summary>
    public int Held { get; init; }

    /// <summary>The number that counts, if it has one.</summary>
    public Strength? Strength { get; init; }

    /// <summary>It does more than what the hero carries for the same purpose.</summary>
    public bool IsBetter { get; init; }

    /// <summary>Stands under the price: how many are left, say, or how fine it is.</summary>
    public string Remark { get; init; } = "";

    /// <summary>An item, as it will be when it lies with those that the hero has of it: copies make weapons and coats stronger.</summary>
    public static Ware Of(MainHub hub, Item item, string name, IReadOnlyCollection<Portion> price, string? whyNot, Action take, Inventory? owner = null)
    {
        owner ??= hub.Life.Hero.Inventory;
        var held = owner.Find(item.Id)?.Count ?? 0;
        var bought = item.Copy(held + 1);
        return new(Icons.Of(item), name, bought.Description.Split('\n')[^1], () => SheetOf(hub, bought, held, Strength.Rival(owner, item)), price, whyNot, take)
        {
            Held = held,
            Strength = Strength.Of(bought),
            IsBetter = Strength.IsBetter(owner, bought),
            Doubt = new Pantry(hub.Life).Doubt(item),
        };
    }

    private static ItemSheet SheetOf(MainHub hub, Item bought, int held, Item? rival)
    {
        var sheet = new ItemSheet(bought);
        sheet.TellPurpose(hub.Life);
        if (new Pantry(hub.Life).RoomFor(bought) is { } room)
            sheet.Add(new Label(room, TextStyle.Second) { Fill = Fill.Width });
        if (held > 0 && bought is (Weapon and not ThrownWeapon) or Shield)
        {
            var present = bought.Copy(held);
            var joined = present.GrowsWithCopies ? ShopTexts.Joined : ShopTexts.JoinedForNothing;
            sheet.Add(new Label(string.Format(joined, held, Strength.Of(present)?.Text), TextStyle.Second) { Fill = Fill.Width });
        }

        if (rival is not null && rival.Id != bought.Id)
            sheet.Add(new Label(string.Format(ShopTexts.Carried, rival.Name, rival.Description.Split('\n')[^1]), TextStyle.Second) { Fill = Fill.Width });

        return sheet;
    }
}
