using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>
/// A smith takes a weapon or a coat of the party's for a while. It comes back as good as if one more copy had gone
/// into it, and a boy runs after the party with it, wherever they are by then.
/// </summary>
public sealed class Anvil(PartyJourney game)
{
    public const int MinutesOfWork = 5;

    private const int ShareOfPrice = 10;

    private Inventory Bags => game.Team.Inventory;

    /// <summary>What lies on the anvil; none while it is free.</summary>
    public Item? Work => game.Progress.ForgedItem is { } id ? game.Realm.Catalogues.Items.Make(id, game.Progress.ForgedCopies) : null;

    public bool IsReady => game.Progress.ForgedItem is not null && game.Now >= game.Progress.ForgeEnd;

    public TimeSpan TimeLeft => TimeSpan.FromSeconds(Math.Max(0, game.Progress.ForgeEnd - game.Now));

    /// <summary>Everything of the party's that a hammer can make better.</summary>
    public IEnumerable<Item> Pieces => Bags.Bag.Concat(Bags.Store).Where(item => item.GrowsWithCopies);

    /// <summary>Coppers; the more has gone into it, the longer she looks at it first.</summary>
    public static int PriceOf(Item item) => item.Price / ShareOfPrice * item.Count;

    public string? Refusal(Item item) =>
        game.Progress.ForgedItem is not null ? PartyTexts.AnvilBusy : game.MissingCoppers(PriceOf(item));

    public void Begin(Item item)
    {
        var (price, copies) = (PriceOf(item), item.Count);
        if (Refusal(item) is not null || !Bags.Remove(item, copies))
            return;

        game.Team.AddMoney(-price);
        (game.Progress.ForgedItem, game.Progress.ForgedCopies, game.Progress.ForgeEnd) = (item.Id, copies + 1, game.Now + (60 * MinutesOfWork));
        game.Realm.SaveSoon();
    }

    /// <summary>Takes it back, once it is done.</summary>
    public void Collect()
    {
        if (!IsReady || Work is not { } item)
            return;

        (game.Progress.ForgedItem, game.Progress.ForgedCopies, game.Progress.ForgeEnd) = (null, 0, 0);
        Bags.Add(item, item.Count);
        game.Realm.SaveSoon();
        game.Realm.Prompts.Tip(string.Format(PartyTexts.Forged, item.Name));
    }
}
