using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <content>What the party buys, finds and is given, and who comes along.</content>
public sealed partial class PartyJourney
{
    private const int MostFielded = 3;

    /// <summary>Nobody is anybody yet, when he sets out.</summary>
    private static readonly CoreStats RoadStats = new(400, 40, 40, 40, 40);

    /// <summary>Hands over something that was won.</summary>
    public void Grant(Award award)
    {
        switch (award.Id)
        {
            case "purse.coppers":
                Team.AddMoney(award.Count);
                break;
            case "purse.provisions":
                Team.AddProvisions(award.Count);
                break;
            case "purse.lessons":
                Team.AddTrainingPoints(award.Count);
                break;
            case "purse.morale":
                Team.AddMorale(award.Count);
                break;
            case "purse.tickets":
                Progress.AddTickets(award.Count);
                break;
            case var id when award.IsPerson:
                Join(id);
                break;
            case var id:
                Team.Inventory.AddById(Realm.Catalogues.Items, id, award.Count);
                break;
        }
    }

    /// <summary>Somebody as he would travel along: with what his hall taught him, and as fit as the least fit of the party.</summary>
    public Unit Newcomer(string id)
    {
        var recruit = Recruit(id);
        recruit.SetCoreStats(Team.Members.Select(member => member.Core).MinBy(Weight));
        return recruit;
    }

    /// <summary>Somebody travels along from now on. Among the three who fight he takes the place of whoever knows less.</summary>
    public void Join(string id)
    {
        var recruit = Newcomer(id);
        if (Team.Fielded.Count() >= MostFielded)
        {
            var weakest = Team.Fielded.Where(unit => !unit.IsHero).MinBy(unit => unit.Power)!;
            recruit.IsFielded = recruit.Power > weakest.Power;
            weakest.IsFielded = !recruit.IsFielded;
            if (recruit.IsFielded)
                Realm.Mention(string.Format(JourneyTexts.TakesPlace, recruit.DisplayName, weakest.DisplayName));
        }

        Team.AddMember(recruit);
    }

    /// <summary>What is said to whoever has too few coppers; none when there are enough.</summary>
    public string? MissingCoppers(int price) => Team.Money < price ? string.Format(JourneyTexts.TooFewCoppers, price, Team.Money) : null;

    /// <summary>The same of road coins.</summary>
    public string? MissingCoins(int price) => Progress.Coins < price ? string.Format(JourneyTexts.TooFewCoins, price, Progress.Coins) : null;

    /// <summary>Sells as many as the player wants and can pay, and says so when that is none.</summary>
    /// <param name="isOnShow">The player has read already what it is good for.</param>
    public void Sell(string itemId, int price, int limit = 20, Action? sold = null, bool isOnShow = false)
    {
        if (Realm.Refuses(MissingCoppers(price)))
            return;

        var question = string.Format(JourneyTexts.HowMany, NameOf(itemId), price);
        if (!isOnShow)
            question += "\n" + PartyPack.UseOf(Realm.Catalogues.Items.Make(itemId)!);

        if (limit == 1)
            HandOver(1);
        else
            Realm.Prompts.PickQuantity(question, Math.Min(limit, Team.Money / price), HandOver, count => string.Format(JourneyTexts.Total, count * price));

        void HandOver(int count)
        {
            // The purse may have changed while the question was open.
            count = Math.Min(count, Team.Money / price);
            if (count < 1)
                return;

            Team.AddMoney(-count * price);
            if (Team.Inventory.AddInWords(Realm.Catalogues.Items, itemId, count) is { } told)
                Realm.Mention(told);

            sold?.Invoke();
        }
    }

    /// <summary>Opens a shop beside the stop.</summary>
    public void Visit(RouteShop shop) => Realm.Messages.Broadcast(new OpenGoods(Realm.Catalogues.PartyGoods.ShopGoods(shop.Kind, shop.Level), shop.Keeper, shop.Name));

    internal string NameOf(string itemId) => Realm.Catalogues.Items.Find(itemId)!.Name;

    private Unit Recruit(string id)
    {
        var unit = Realm.Units.CreateChallenger(id);
        unit.SetCoreStats(RoadStats);
        unit.IsFielded = true;
        return unit;
    }
}
