using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What a place is when nobody fights there: bystanders, houses, hidden things, and the way out.</summary>
public sealed partial class BattleController
{
    private const int MostBystanders = 8;

    /// <summary>In days.</summary>
    private const int LongestWait = 30;

    /// <summary>Bystanders on the field.</summary>
    public List<UnitToken> Tokens => fight.Tokens;

    /// <summary>Uses the house that the hero stands before, or looks around where there is none.</summary>
    public void UseArea()
    {
        if (HeroUnit is not { IsBusy: false, Area: { } area } hero || hero.Ai.AutoPlay)
        {
            Realm.Prompts.Tip(VisitTexts.HeroIsBusy);
            return;
        }

        if (area.CanBeSearched && ActingUnit == hero)
            hero.Search();
        else
            new AreaServices(this).Use(area.Service);
    }

    /// <summary>There is something for the hero behind this door. Only members are ever promoted, and a leader has nowhere to rise to.</summary>
    public bool Offers(AreaService service) =>
        service != AreaService.None && (service != AreaService.PromotionHall || (Data.PlaceId == Realm.Hero.Faction && !Realm.IsHeroLeader));

    /// <summary>Somebody waits for the hero to use this house.</summary>
    public bool IsWanted(AreaService service) => new AreaServices(this).IsWanted(service);

    /// <summary>What people here have asked and not been answered.</summary>
    public IReadOnlyList<GameEvent> OpenOffers => HasEnded ? [] : [.. Tokens.Select(token => token.OfferedEvent).OfType<GameEvent>().Where(offer => Realm.Events.IsFree(offer.Id))];

    /// <summary>Puts the hero where a task of his can be done; answers no when there is no such house.</summary>
    public bool GoToTask(GameEvent task)
    {
        var service = Realm.Events.DeedOf(task) switch
        {
            Deed.Learned => AreaService.FactionHall,
            Deed.Trained => AreaService.TrainingGround,
            Deed.Promoted => AreaService.PromotionHall,
            _ => AreaService.None,
        };
        if (service == AreaService.None || !IsFieldClear || HeroUnit is not { IsBusy: false } hero || Field.FreeAreaWith(service) is not { } area)
            return false;

        hero.FlyTo(area, spot: null, landed: () => { });
        return true;
    }

    /// <summary>It is the hero's turn, and nothing keeps him.</summary>
    public bool CanLeave => !IsConcluding && ActingUnit is not null && ActingUnit == HeroUnit;

    /// <summary>He could leave this fight in his turn, and would lose nothing by it but herbs.</summary>
    public bool CanWalkOut => Script is { IsVisit: true, HoldsEverybody: false, LeaveWarning: null };

    /// <summary>In a town and in his own hall the hero comes, stays and goes as he likes, while nobody wants to fight.</summary>
    public bool CanWait => CanLeave && IsFieldClear && Script?.LeaveWarning is null
        && (Data.PlaceId == Realm.Hero.Faction || Realm.Territory.IsKeyPlace(Data.PlaceId));

    /// <summary>Asks how long, and lets the hours pass.</summary>
    public void Wait() => Realm.Prompts.PickQuantity(
        VisitTexts.WaitQuestion,
        LongestWait,
        days => Realm.Messages.Broadcast(new OpenWaiting(new Waiting(Realm, (days * GameConstants.TicksPerDay) + 1, Realm.SaveSoon))));

    public void RequestLeave() => RequestLeave(null);

    /// <summary>The player wants to leave. He is asked, and at a foreign place he may claim it instead.</summary>
    /// <param name="next">Where he would like to go from here; the map will show it.</param>
    public void RequestLeave(string? next)
    {
        if (!IsConcluding && Script is { } script && !script.OnLeaveRequest() && CanLeave)
            new LeaveQuestion(this, next).Ask();
    }

    /// <summary>There is no leaving now, but one can always lie down.</summary>
    internal void OfferToGiveUp() => new LeaveQuestion(this).OfferToGiveUp();

    /// <summary>Something may lie there, or somebody has lost it there.</summary>
    public bool IsWorthSearching(BattleArea area) => new AreaSearch(this).IsWorthwhile(area);

    /// <summary>How many there are still to be found, in all areas.</summary>
    public int ThingsLeft => Areas.Sum(new AreaSearch(this).CountIn);

    internal void Search(BattleArea area) => new AreaSearch(this).Search(area);

    /// <summary>Bystanders take one spot in each area and two at the edge, so there is always room to pass.</summary>
    private void PlaceBystanders()
    {
        var spots = Areas.Where(area => area.Spots.Count > 1 || area.Neighbours.Count < 3).Select(area => area.Spots[0]).ToList();
        var waiting = Data.Bystanders.Prepend(Data.LeadUnit).OfType<Unit>().Distinct().Where(unit => !unit.IsHero || unit == Data.LeadUnit);
        foreach (var unit in waiting.Take(MostBystanders).ToArray())
        {
            var token = new UnitToken(this, unit);
            Tokens.Add(token);
            Data.Bystanders.Remove(unit);
            if (!unit.IsHero && Random.Take(spots) is { } spot)
                (token.Spot, spot.Token) = (spot, token);
        }

        var keepers = Realm.Catalogues.Places.Find(Data.PlaceId)?.Keepers ?? new Dictionary<ShopCounter, string>();
        foreach (var (counter, keeper) in keepers)
        {
            if (Tokens.Find(token => token.Unit.TemplateId == keeper && token.Spot is not null) is { } seller && Areas.FirstOrDefault(area => area.Service == BoardOf(counter)) is { } own)
                Swap(seller, own.Spots[0]);
        }

        // Whoever stands there goes where the seller stood.
        static void Swap(UnitToken seller, StandingSpot own)
        {
            var (left, other) = (seller.Spot!, own.Token);
            (left.Token, own.Token) = (other, seller);
            seller.Spot = own;
            other?.Spot = left;
        }
    }

    private static AreaService BoardOf(ShopCounter counter) => counter switch
    {
        ShopCounter.Weapons => AreaService.WeaponCounter,
        ShopCounter.Dear => AreaService.DearCounter,
        ShopCounter.Goods => AreaService.GoodsCounter,
        _ => AreaService.MaterialCounter,
    };

    /// <summary>Whoever and whatever the hero meets here, and at home the news of the day.</summary>
    private void OpenVisit()
    {
        new Encounters(this).Roll(homecoming: Data.Kind == BattleKind.HomeSeat);
        if (Data.Kind == BattleKind.HomeSeat)
        {
            TellOpeningScene();
            return;
        }

        // Whoever is carried in is looked after first.
        var comesHome = Data.PlaceId == Realm.Hero.Faction && Realm.Progress.LostFight is null;
        if (comesHome)
            Realm.Events.WelcomeHome(Host);

        Resume();
        if (comesHome && Realm.Dialogue.IsEmpty)
            new Promotion(Realm).AskAtHome(GoToThePromotionHall);
    }

    /// <summary>Leaps before the house, and says what he has come for.</summary>
    private void GoToThePromotionHall()
    {
        if (HeroUnit is { } hero && Field.FreeAreaWith(AreaService.PromotionHall) is { } area)
            hero.FlyTo(area, spot: null, landed: () => { });

        new AreaServices(this).AskToRise();
    }

    /// <summary>The first evening in a new hall. Its talk lets the place go on.</summary>
    private void TellOpeningScene()
    {
        Realm.Events.Build(Realm.Progress.Lineage.RunCount > 1 ? EventIds.SameLamp : EventIds.FirstNight, Host);
        Realm.Dialogue.Show();
    }
}
