using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>What the party does with its own things: packs the bag, sells, and reads books by the fire.</summary>
public sealed class PartyPack(PartyJourney game)
{
    private const int CoppersPerSmile = 40;
    private const int MostSmiles = 10;

    private Inventory Bags => game.Team.Inventory;

    /// <summary>Why it has to stay on the cart; none when the bag takes it.</summary>
    public string? CarryRefusal(Item item) => HeroPack.CarryRefusal(Bags, item);

    public void Carry(Item item)
    {
        if (CarryRefusal(item) is { } reason)
            game.Realm.Prompts.Tip(reason);
        else if (Bags.MoveToBag(item))
            game.Realm.SaveSoon();
    }

    public void PutAway(Item item)
    {
        Bags.MoveToStore(item);
        game.Realm.SaveSoon();
    }

    /// <summary>Silver: half of what it is worth. Nothing for books, nor for what an inn sells to travellers for a few coppers.</summary>
    public static int SalePriceOf(Item item) => item is SkillBook or Remedy or MenuConsumable or ThrownWeapon ? 0 : item.Price / 2;

    /// <summary>Why it can't be sold; none when it can. Everybody keeps something to fight with.</summary>
    public string? SellRefusal(Item item) =>
        SalePriceOf(item) == 0 ? PartyTexts.NobodyBuys
        : IsNeeded(item) ? PartyTexts.NoSpareWeapon
        : null;

    /// <summary>
    /// Asks, and sells. Merchants of the valley pay in silver, which goes home to the house. Gear goes as one piece: nobody
    /// pays extra for what a smith has put into it.
    /// </summary>
    public void Sell(Item item, Action done)
    {
        var price = SalePriceOf(item);
        if (SellRefusal(item) is not null)
            return;

        if (item is Weapon or Shield)
        {
            game.Realm.Prompts.Confirm(string.Format(PartyTexts.SellPiece, item.Name, price), () => HandOver(item.Count, price));
            return;
        }

        game.Realm.Prompts.PickQuantity(
            string.Format(PartyTexts.SellHowMany, item.Name, price),
            item.Count,
            count => HandOver(count, count * price),
            count => string.Format(PartyTexts.SilverHome, count * price));

        void HandOver(int count, int silver)
        {
            if (!Bags.Remove(item, count))
                return;

            game.Realm.Progress.Stocks.Add(Stock.Silver, silver, ignoreCap: true);
            game.Realm.SaveSoon();
            done();
        }
    }

    /// <summary>The party keeps a weapon for each who travels along.</summary>
    private bool IsNeeded(Item item) => IsKept(item) && Bags.Bag.Concat(Bags.Store).Count(IsKept) <= game.Team.Members.Count;

    private static bool IsKept(Item item) => item is Weapon and not ThrownWeapon;

    /// <summary>What it does for the morale.</summary>
    public static int CheerOf(MenuConsumable food) => Math.Clamp(food.Price / CoppersPerSmile, 1, MostSmiles);

    /// <summary>In a sentence, what it is good for on the road. There is no barn here that a cake could fill.</summary>
    public static string UseOf(Item item) =>
        item is MenuConsumable food ? string.Format(PartyTexts.Cheers, CheerOf(food)) : item.Description.Split('\n')[^1];

    /// <summary>Cut into pieces and eaten by the fire. Nothing else cheers people up as fast.</summary>
    public void Share(MenuConsumable food)
    {
        if (!Bags.Remove(food))
            return;

        var cheer = CheerOf(food);
        game.Team.AddMorale(cheer);
        game.Realm.SaveSoon();
        game.Realm.Mention(string.Format(PartyTexts.Shared, food.Name, cheer));
    }

    /// <summary>Why nobody can learn from it; none when somebody can.</summary>
    public string? LearnRefusal(SkillBook book) =>
        !HeroPack.CanBeLearned(book) ? PartyTexts.NotForLearning
        : !Learners(book).Any() ? string.Format(PartyTexts.AllKnow, book.Skill.Name)
        : null;

    /// <summary>Whoever doesn't know it yet: first those in whose hands it would do most, then those who could carry it at once.</summary>
    public IEnumerable<Unit> Learners(SkillBook book) => game.Team.Members
        .Where(unit => !unit.Knows(book.Skill.Id))
        .OrderByDescending(unit => unit.Mastery(book.Skill.Style))
        .ThenByDescending(unit => unit.HasRoomFor(book.Skill.Category))
        .ThenByDescending(unit => unit.Power);

    /// <summary>The book is read to pieces over it.</summary>
    public void Teach(Unit unit, SkillBook book)
    {
        if (unit.Knows(book.Skill.Id) || !HeroPack.CanBeLearned(book) || !Bags.Remove(book))
            return;

        Skill skill = game.Realm.Catalogues.Skills.MakeSkill(book.Skill.Id);
        var learned = unit.HasRoomFor(skill.Category) ? PartyTexts.Learned : PartyTexts.LearnedUncarried;
        unit.LearnSkill(skill);
        game.Keep();
        game.Realm.Prompts.Tip(string.Format(learned, unit.DisplayName, skill.Name));
    }
}
