/*
 * Answers the hero's visit to a service of the place, from rank and training to shops and
 * insights. Use checks whether he may enter and opens a menu or a counter; the choices in a menu
 * check their own conditions again when taken. The work itself is started by messages broadcast
 * through the realm, except for the iron trade, which is settled here. Choices that can be refused
 * answer false after a refusal and true once their question or message is out.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What the houses of a place do for the hero: counters, halls, the training yard, and a higher rank.</summary>
internal sealed class AreaServices(BattleController battle)
{
    private const int IronPerConduct = 100;
    private const int GuestWorthStep = 500;

    private Realm Realm => battle.Realm;

    private Unit Hero => Realm.Hero;

    private IPrompts Prompts => Realm.Prompts;

    /// <summary>
    /// Compares a faction id with a place id, so the hero is at home where the two are the same.
    /// </summary>
    private bool IsHome => Hero.Faction == battle.Data.PlaceId;

    /// <summary>
    /// MayEnter stands in the case guards and shows its tip there. When it says no, no other case
    /// fits the service, and the switch does nothing more. The counters have no such guard.
    /// </summary>
    public void Use(AreaService service)
    {
        switch (service)
        {
            case AreaService.PromotionHall when MayEnter(membersOnly: true):
                OpenPromotionHall();
                break;
            case AreaService.FactionHall when MayEnter(membersOnly: false):
                OpenFactionHall();
                break;
            // An outsider may train at any place; a hero who is none must be at home.
            case AreaService.TrainingGround when MayEnter(membersOnly: !Realm.IsHeroOutsider):
                OpenTrainingGround();
                break;
            case AreaService.WeaponCounter:
                OpenCounter(ShopCounter.Weapons);
                break;
            case AreaService.DearCounter:
                OpenCounter(ShopCounter.Dear);
                break;
            case AreaService.GoodsCounter:
                OpenCounter(ShopCounter.Goods);
                break;
            case AreaService.MaterialCounter:
                OpenCounter(ShopCounter.Materials);
                break;
        }
    }

    /// <summary>The story waits for something that is done here, or the hero may rise in rank.</summary>
    public bool IsWanted(AreaService service) => service switch
    {
        AreaService.FactionHall => Realm.Events.StoryWants(Deed.Learned),
        AreaService.TrainingGround => Realm.Events.StoryWants(Deed.Trained),
        AreaService.PromotionHall => Realm.Events.StoryWants(Deed.Promoted) || (IsHome && new Promotion(Realm).IsWithinReach),
        _ => false,
    };

    /// <summary>The hero may rise, and need not look for the promotion hall.</summary>
    public void AskToRise()
    {
        if (IsLastStep)
            AskForTheChair();
        else
            AskForPromotion();
    }

    /// <summary>
    /// One rank below the top. From here the way up leads through the chair and its rivals, from
    /// lower ranks through an ordinary promotion.
    /// </summary>
    private bool IsLastStep => Hero.Rank == GameConstants.TopRank - 1;

    private bool MayEnter(bool membersOnly)
    {
        // This comes before the question of membership, so a guest who is not alone hears about
        // the fight and nothing else.
        if (battle.Units.Count > 1)
        {
            Prompts.Tip(VisitTexts.NotDuringAFight);
            return false;
        }

        if (membersOnly && !IsHome)
        {
            Prompts.Tip(VisitTexts.MembersOnly);
            return false;
        }

        return true;
    }

    /// <summary>
    /// The two offers have conditions that exclude each other: one holds below the last step, the
    /// other on it. Both carry the text of what is still missing.
    /// </summary>
    private void OpenPromotionHall()
    {
        Realm.Dialogue.AddLine(null, Realm.Wording.OneOf(VisitTexts.PromotionHall));
        new Menu()
            .AddOpen(VisitTexts.AskForPromotion, AskForPromotion, when: Hero.Rank < GameConstants.TopRank - 1, MissingForPromotion())
            .AddOpen(
                string.Format(VisitTexts.AskForTheChair, FactionCatalogue.RankTitle(Hero.Faction, GameConstants.TopRank)),
                AskForTheChair,
                when: IsLastStep,
                MissingForPromotion())
            .AddLeave(VisitTexts.NotNow)
            .Offer(Realm.Dialogue);
    }

    /// <summary>
    /// Null means that nothing stands in the way. IsWithinReach decides that, not the texts. When
    /// one of the two lines is empty, Trim takes away the line break left over, so a missing level
    /// alone gives a single line.
    /// </summary>
    private string? MissingForPromotion()
    {
        var next = new Promotion(Realm);
        var level = next.LevelMissing > 0 ? string.Format(VisitTexts.PromotionNeeds, next.LevelMissing, Hero.Level) : "";
        var steps = next.TasksMissing > 0 ? string.Format(VisitTexts.PromotionNeedsSteps, next.TasksMissing) : "";
        return next.IsWithinReach ? null : $"{level}\n{steps}".Trim();
    }

    /// <summary>
    /// Asks again what is missing, because AskToRise comes here without the menu. True means that
    /// the question was put, not that the hero agreed.
    /// </summary>
    private bool AskForPromotion()
    {
        if (MissingForPromotion() is { } missing)
        {
            Prompts.Tip(missing);
            return false;
        }

        var title = FactionCatalogue.RankTitle(Hero.Faction, Hero.Rank + 1);
        // The cast needs the data of a faction's battle and throws on any other. The opponents are
        // picked once, so those weighed in the question are the same that the message sends into
        // the brawl.
        var house = ((FactionBattleData)battle.Data).PromotionOpponents(Realm);
        Prompts.Confirm($"{string.Format(VisitTexts.PromotionQuestion, title)}\n\n{Opposition.Of(house, 1).Against(Realm, ground: battle.Field.GroundOfHero)}{ContestsMissed()}", () =>
        {
            Realm.Dialogue.Clear();
            Realm.Messages.Broadcast(new StartPromotionBrawl(house));
        });
        return true;
    }

    /// <summary>A last chance for the contests of this rank: they are over with it.</summary>
    private string ContestsMissed()
    {
        var missed = Realm.Progress.Contests.Missed;
        return Hero.Rank < 1 || missed.Count == 0
            ? ""
            : "\n\n" + string.Format(VisitTexts.ContestsMissed, string.Join(", ", missed.Select(place => Realm.Map.FindPlace(place)!.Name)));
    }

    private bool AskForTheChair()
    {
        if (MissingForPromotion() is { } missing)
        {
            Prompts.Tip(missing);
            return false;
        }

        // Held in a variable for the question and the message alike: whoever is weighed against
        // the hero is also whom he meets.
        var rivals = LeadersChair.RivalsOf(Realm);
        Prompts.Confirm($"{string.Format(VisitTexts.ChairQuestion, LeadersChair.Rivals)}\n\n{Opposition.Of(rivals, LeadersChair.AtOnce).Against(Realm, ground: battle.Field.GroundOfHero)}", () =>
        {
            Realm.Dialogue.Clear();
            Realm.Messages.Broadcast(new StartFinalPromotion(rivals));
        });
        return true;
    }

    private void OpenFactionHall()
    {
        // The first arm that fits wins. The one for rank 0 must stay above the general one for
        // home, or a newcomer would be told about free shelves too.
        Realm.Dialogue.AddLine(null, battle.Data.PlaceId switch
        {
            _ when IsHome && Hero.Rank == 0 => VisitTexts.OwnHall,
            _ when IsHome => $"{VisitTexts.OwnHall} {string.Format(VisitTexts.RoomOnTheShelves, Realm.Factions.FreeLibrarySlots)}",
            PlaceIds.SnuffedHall => VisitTexts.HallOfTheUnlit,
            _ => VisitTexts.ForeignHall,
        });
        var menu = new Menu();

        // Nobody practises in a town, nor in a hall that was stormed this morning.
        var isOpen = IsHome || battle.Script is FactionHomeMode;
        // Members get the three shelves, guests the three mats. The refusal texts are worked out
        // while the menu is built, and once more when a choice is taken.
        for (var tier = 1; tier <= 3; tier++)
        {
            if (IsHome)
                menu.AddOpen(ShelfText(tier), OpenLibrary(tier), isOpen, ShelfRefusal(tier));
            else
                menu.AddOpen(MatText(tier), OpenInsight(tier), isOpen, InsightRefusal(tier));
        }

        menu.AddOpen(VisitTexts.SellIron, SellIron)
            .Add(VisitTexts.BookShop, () => Realm.Messages.Broadcast(new OpenBookShop(battle.Data)), when: battle.Data is FactionBattleData)
            .AddLeave(VisitTexts.NotNow)
            .Offer(Realm.Dialogue);
    }

    private static string ShelfText(int tier) => tier switch
    {
        1 => VisitTexts.LibraryTier1,
        2 => VisitTexts.LibraryTier2,
        _ => VisitTexts.LibraryTier3,
    };

    private static string MatText(int tier) => tier switch
    {
        1 => VisitTexts.WatchBeginners,
        2 => VisitTexts.WatchMembers,
        _ => VisitTexts.WatchMasters,
    };

    /// <summary>
    /// Null when the hero's rank is high enough for the shelf.
    /// </summary>
    private string? ShelfRefusal(int tier)
    {
        var rank = FactionRegistry.RankForShelf(tier);
        return Hero.Rank < rank ? string.Format(VisitTexts.LibraryNeedsRank, FactionCatalogue.RankTitle(Hero.Faction, rank)) : null;
    }

    /// <summary>
    /// Gives back the action for the menu and runs nothing yet. The tier is bound now, but rank,
    /// level and story are read at the moment of the choice.
    /// </summary>
    private Func<bool> OpenLibrary(int tier) => () =>
    {
        if (Realm.Refuses(ShelfRefusal(tier)))
            return false;

        // Whoever knows all of the first shelf that he is ready for, and has the weapon for, has learned enough from it.
        if (tier == 1 && Realm.Events.StoryWants(Deed.Learned) && !new HallLessons(Realm, tier).Offers.Any(IsForHim))
            Realm.Events.Report(Deed.Learned);
        else
            Realm.Messages.Broadcast(new OpenSkillLibrary(tier));

        return true;

        bool IsForHim(SkillOffer offer) => Hero.Level >= offer.RequiredLevel && new HeroSkills(Realm).WeaponMissingFor(offer.Skill) is null;
    };

    /// <summary>
    /// The first reason found is the one shown, and defence comes last. The defence asked for grows
    /// with the tier: 500, 1000 and 1500, and exactly that much is enough.
    /// </summary>
    private string? InsightRefusal(int tier)
    {
        var defence = GuestWorthStep * tier;
        if (Realm.IsHeroFounder && Realm.Progress.Means.PrizeSkillCount >= Insight.MostOfAnOutsider)
            return string.Format(VisitTexts.EnoughInsights, Insight.MostOfAnOutsider);
        if (Realm.Factions.FreeLibrarySlots < 1)
            return VisitTexts.LibraryFull;
        if (battle.Script is FactionHomeMode { Prize: { } prize })
            return string.Format(VisitTexts.OneInsightAtATime, prize.Name);

        return Hero.Defence < defence ? string.Format(VisitTexts.InsightNeedsDefence, defence, Hero.Defence) : null;
    }

    /// <summary>
    /// Like OpenLibrary, this delays the check until the choice is taken, so a prize won since the
    /// menu was built still counts.
    /// </summary>
    private Func<bool> OpenInsight(int tier) => () =>
    {
        if (Realm.Refuses(InsightRefusal(tier)))
            return false;

        Realm.Messages.Broadcast(new OpenInsight(tier));
        return true;
    };

    /// <summary>Every hall has a smith who is short of something.</summary>
    private bool SellIron()
    {
        var stocks = Realm.Progress.Stocks;
        if (Realm.Refuses(stocks.Iron < IronPerConduct ? string.Format(VisitTexts.TooLittleIron, IronPerConduct, stocks.Iron) : null))
            return false;

        // Whole division leaves the rest of the iron alone: 250 iron offers at most 2 conducts,
        // for 200.
        Prompts.PickQuantity(VisitTexts.IronQuestion, stocks.Iron / IronPerConduct, count =>
        {
            // Payment comes first and decides: when Pay says no, nothing is handed over.
            if (stocks.Pay(Stock.Iron, count * IronPerConduct))
                Realm.Receive(ItemIds.SafeConduct, count);
        });
        return true;
    }

    private void OpenTrainingGround()
    {
        Realm.Dialogue.AddLine(null, string.Format(VisitTexts.TrainingGround, Realm.Progress.Means.Stamina) + (Training.IsIntruder(Realm) ? " " + VisitTexts.YardOfOthers : ""));
        new Menu()
            .Add(string.Format(VisitTexts.TrainWithGrain, Training.Cost), () => AskForHours(Stock.Grain))
            .Add(string.Format(VisitTexts.TrainWithLore, Training.Cost), () => AskForHours(Stock.Lore))
            .AddLeave(VisitTexts.NotNow)
            .Offer(Realm.Dialogue);
    }

    /// <summary>Whoever can't pay for an hour, or is too tired, hears it in the yard.</summary>
    private void AskForHours(Stock price)
    {
        // The scarcer of the two sets the limit. With 3 stamina and stocks for 5 hours, 3 hours
        // are offered; stocks below the cost of one hour give 0.
        var most = Math.Min(Realm.Progress.Means.Stamina, Realm.Progress.Stocks[price] / Training.Cost);
        if (most < 1)
        {
            // Goes out without a number of hours, unlike the message below.
            Realm.Messages.Broadcast(new OpenTraining(price == Stock.Lore));
            return;
        }

        // The first callback starts the training, the second names the price for a number of
        // hours. That price depends on the weapon style held, so the hero's unit must be present.
        Prompts.PickQuantity(
            $"{VisitTexts.TrainingHours}\n{Training.Promise(Realm.Progress.CurrentPlace)}",
            most,
            hours => Realm.Messages.Broadcast(new OpenTraining(price == Stock.Lore, hours)),
            hours => Training.PriceOf(Realm, price, hours, battle.HeroUnit!.HeldStyle));
    }

    private void OpenCounter(ShopCounter counter) => Realm.Messages.Broadcast(new OpenCounter(counter, battle.Data));
}
