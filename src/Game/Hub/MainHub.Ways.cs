using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <content>The way to a place, from whatever names one: tasks, recipes, lists.</content>
public sealed partial class MainHub
{
    /// <summary>There is somewhere to lead to.</summary>
    public bool KnowsWay(GameEvent task) => PlacesFor(task).Count > 0 || PageFor(task) is not null;

    /// <summary>Whoever is to claim any place, or to drive a hall out of one, hears which are easy.</summary>
    private IReadOnlyList<string> PlacesFor(GameEvent task) => (Life.Events.PlacesOf(task), Life.Events.DeedOf(task)) switch
    {
        ({ Count: 0 }, Deed.FreedPlace) => Life.Map.HeldByOthers,
        ({ Count: 0 }, Deed.ClaimedPlace) => Life.Map.EasiestSites,
        var (places, _) => places,
    };

    /// <summary>What is not done at a place, but in the own house or by an invitation.</summary>
    private Action? PageFor(GameEvent task) => (task.Id, Life.Events.DeedOf(task)) switch
    {
        (EventIds.WithoutALamp, _) when new TakenStrength(Life).Suffices => Life.OfferSeatBattle,
        (EventIds.HandOnTheLamp, _) when HandOnTheLamp.FormFor(Life) == HandOnTheLamp.BeforeTheSnuffedHall => Life.OfferSeatBattle,
        (EventIds.HandOnTheLamp or EventIds.QuietEvening, _) => Life.BeginSuccession,
        (_, Deed.Cooked) => () => Show(new WorkshopLayout(this, isKitchen: true)),
        (_, Deed.Crafted) => () => Show(new WorkshopLayout(this, isKitchen: false)),
        _ => null,
    };

    /// <summary>Leads to where the task is done; asks which place, when several will do.</summary>
    public void GoTo(GameEvent task)
    {
        if (PageFor(task) is { } open)
        {
            open();
            return;
        }

        var places = PlacesFor(task);
        if (places.Count > 1)
        {
            GoToOneOf([.. places.Select(place => Life.Map.FindPlace(place)!)], EventWords.TitleOf(task), MapTexts.WhichPlace);
        }
        else if (Place is not null && Life.Progress.CurrentPlace == places[0] && Life.Battle.Visit.GoToTask(task))
        {
            Stage.Panels.CloseAll();
        }
        else
        {
            GoTo(places[0]);
        }
    }

    /// <summary>Asks where a thing shall be looked for, and says in which shop of a town it lies.</summary>
    public void GoToFind(string item, string name) =>
        GoToOneOf(Life.Map.SourcesOf(item), name, ShopTexts.WhereTo, place => place.Row.Counters.SellerOf(item) is { } counter ? string.Format(ShopTexts.SoldAt, PlaceShopLayout.NameOf(counter)) : null);

    /// <summary>Asks which place it shall be, the nearest first, and says of those that are shut when they open.</summary>
    /// <param name="spot">Where in the place, if there is more to say.</param>
    public void GoToOneOf(IReadOnlyList<WorldMapPlace> places, string title, string question, Func<WorldMapPlace, string?>? spot = null)
    {
        var nearest = places.OrderBy(Life.Map.Traveller.HopsTo).ToList();
        var names = nearest.Select(place => $"{(place.IsShut ? string.Format(ShopTexts.FromLevel, place.Name, place.RequiredLevel) : place.Name)}\n{spot?.Invoke(place)}{HowFar(place)}");
        Show(new ChoiceLayout(title, question, [.. names], Go, sign: "icons/menu.place"));

        bool Go(int number)
        {
            GoTo(nearest[number].Id);
            return true;
        }
    }

    private string HowFar(WorldMapPlace place) => Life.Map.Traveller.HopsTo(place) is > 0 and var hours
        ? string.Format(MapTexts.OnFoot, Calendar.DurationText(hours))
        : MapTexts.YouAreHere;

    /// <summary>Shows the place on the map and offers to walk there. Whoever is inside another one is asked to leave it first.</summary>
    public void GoTo(string place)
    {
        if (Place is null)
        {
            Stage.Panels.CloseAll();
            Map.SelectTarget(place);
        }
        else if (Life.Progress.CurrentPlace == place)
        {
            Tips.ShowTip(MapTexts.AlreadyThere);
        }
        else if (Life.Battle.Visit.CanLeave)
        {
            Stage.Panels.CloseAll();
            Life.Battle.Visit.RequestLeave(place);
        }
        else
        {
            Tips.ShowTip(MapTexts.NotNow);
        }
    }
}
