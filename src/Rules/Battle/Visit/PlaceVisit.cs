using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What a place is while nobody fights there: people to speak to, houses, hidden things, and the way out.</summary>
public sealed class PlaceVisit(BattleController battle)
{
    /// <summary>In days.</summary>
    private const int LongestWait = 30;

    /// <summary>From a ring over the path to the next one.</summary>
    private const int StepsInALeap = 2;

    private Realm Realm => battle.Realm;

    /// <summary>Bystanders on the field.</summary>
    public List<UnitToken> Tokens { get; } = [];

    /// <summary>What people here have asked and not been answered.</summary>
    public IReadOnlyList<GameEvent> OpenOffers => battle.HasEnded ? [] : [.. Tokens.Select(token => token.OfferedEvent).OfType<GameEvent>().Where(offer => Realm.Events.IsFree(offer.Id))];

    /// <summary>How many things there are still to be found, in all areas.</summary>
    public int ThingsLeft => battle.Areas.Sum(new AreaSearch(battle).CountIn);

    /// <summary>About how long the hero would be busy if he looked everywhere, from ring to ring: an hour for each leap, and for each thing.</summary>
    public int HoursToFindAll
    {
        get
        {
            var search = new AreaSearch(battle);
            var left = battle.Areas.Where(search.IsWorthwhile).ToList();
            var (hours, here) = (0, battle.HeroUnit?.Area);
            while (here is not null && left.MinBy(here.StepsTo) is { } next)
            {
                hours += ((here.StepsTo(next) + 1) / StepsInALeap) + search.CountIn(next);
                left.Remove(next);
                here = next;
            }

            return hours;
        }
    }

    /// <summary>It is the hero's turn, and nothing keeps him.</summary>
    public bool CanLeave => !battle.IsConcluding && battle.ActingUnit is not null && battle.ActingUnit == battle.HeroUnit;

    /// <summary>He could leave this fight in his turn, and would lose nothing by it but herbs.</summary>
    public bool CanWalkOut => battle.Script is { IsVisit: true, HoldsEverybody: false, LeaveWarning: null };

    /// <summary>In a town and in his own hall the hero comes, stays and goes as he likes, while nobody wants to fight.</summary>
    public bool CanWait => CanLeave && battle.IsFieldClear && battle.Script?.LeaveWarning is null
        && (IsAtHome || Realm.Territory.IsTown(battle.Data.PlaceId));

    private bool IsAtHome => battle.Data.PlaceId == Realm.Hero.Faction;

    /// <summary>Uses the house that the hero stands before, or looks around where there is none.</summary>
    public void UseArea()
    {
        if (battle.HeroUnit is not { IsBusy: false, Area: { } area } hero || hero.Ai.AutoPlay)
        {
            Realm.Prompts.Tip(VisitTexts.HeroIsBusy);
            return;
        }

        if (area.CanBeSearched && battle.ActingUnit == hero)
            hero.Search();
        else
            new AreaServices(battle).Use(area.Service);
    }

    /// <summary>Something lies there, or somebody has lost it there.</summary>
    public bool IsWorthSearching(BattleArea area) => new AreaSearch(battle).IsWorthwhile(area);

    /// <summary>There is something for the hero behind this door. Only members are ever promoted, and a leader has nowhere to rise to.</summary>
    public bool Offers(AreaService service) =>
        service != AreaService.None && (service != AreaService.PromotionHall || (IsAtHome && !Realm.IsHeroLeader));

    /// <summary>Somebody waits for the hero to use this house.</summary>
    public bool IsWanted(AreaService service) => new AreaServices(battle).IsWanted(service);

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
        if (service == AreaService.None || !battle.IsFieldClear || battle.HeroUnit is not { IsBusy: false } hero || battle.Field.FreeAreaWith(service) is not { } area)
            return false;

        hero.FlyTo(area, spot: null, landed: () => { });
        return true;
    }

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
        if (!battle.IsConcluding && battle.Script is { } script && !script.OnLeaveRequest() && CanLeave)
            new LeaveQuestion(battle, next).Ask();
    }

    /// <summary>Whoever and whatever the hero meets here, and at home the news of the day.</summary>
    internal void Begin()
    {
        var isOpening = battle.Data.Kind == BattleKind.HomeSeat;
        new Encounters(battle).Roll(homecoming: isOpening);
        if (isOpening)
        {
            TellOpeningScene();
            return;
        }

        // Whoever is carried in is looked after first.
        var comesHome = IsAtHome && Realm.Progress.LostFight is null;
        if (comesHome)
            Realm.Events.WelcomeHome(Realm.Scene!.Host);

        battle.Resume();
        if (comesHome && Realm.Dialogue.IsEmpty)
            new Promotion(Realm).AskAtHome(new AreaServices(battle).AskToRise);
    }

    /// <summary>The first evening in a new hall. Its talk lets the place go on.</summary>
    private void TellOpeningScene()
    {
        Realm.Events.Build(Realm.Progress.Lineage.RunCount > 1 ? EventIds.SameLamp : EventIds.FirstNight, Realm.Scene!.Host);
        Realm.Dialogue.Show();
    }
}
