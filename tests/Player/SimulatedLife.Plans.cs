/*
 * Gathers the places worth a trip and draws one at random among those he has the level for and was
 * not beaten in lately. PlacesToGo yields candidates, null where a wish has no place, and
 * ChooseTarget filters them and draws. The result stays in plan, so SetOut keeps to it over
 * several calls until Enter or a failed trip clears it.
 */
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Player;

/// <content>Where he goes next: the story, promises, errands, home, or practice.</content>
public sealed partial class SimulatedLife
{
    private const int TicksOfGrudge = 40 * GameConstants.TicksPerDay;
    private const int HuntingGrounds = 2;
    private const int AmberForGear = 1000;

    private readonly Dictionary<string, int> defeats = [];
    private string? plan;

    /// <summary>Anywhere but where he was beaten lately.</summary>
    private string? ChooseTarget() =>
        plan ??= life.Random.Pick(PlacesToGo().OfType<string>().Where(id => !IsSore(id) && life.Map.FindPlace(id) is { } place && MayEnter(place)).ToList());

    /// <summary>
    /// Each yield is one lot in the draw, so repeats are weights: the story's scene has two, and at
    /// least three if it is also his own hall.
    /// </summary>
    private IEnumerable<string?> PlacesToGo()
    {
        if (life.Events.StoryEvent is { } story)
        {
            var scene = story.Place ?? life.Random.Pick(life.Events.PlacesOf(story)) ?? Hero.Faction;
            yield return scene;
            yield return scene;
        }

        foreach (var task in life.Events.Active.Where(task => !task.IsStory))
            yield return task.Place ?? life.Random.Pick(life.Events.PlacesOf(task));

        yield return life.Map.Places.FirstOrDefault(place => place.State.IsContested && place.State.IsHeldBy(Hero.Faction))?.Id;
        yield return Stocks.Amber < AmberForGear ? PlaceIds.BountyBarn : null;
        yield return WhereToFind(life.Random.Pick([.. Wishes().Keys]));
        yield return Hero.Faction;

        // Just to see what they do there.
        yield return life.Random.Pick(life.Map.Places)?.Id;

        // Practice: on the hardest grounds that he dares to tread.
        foreach (var ground in life.Map.Places
            .Where(place => place.Kind == PlaceKind.Site && MayEnter(place) && !IsSore(place.Id))
            .OrderByDescending(place => place.RequiredLevel)
            .Take(HuntingGrounds))
        {
            yield return ground.Id;
        }
    }

    /// <summary>
    /// Beaten at tick t, he stays away up to t + TicksOfGrudge - 1 and may return on the tick
    /// after.
    /// </summary>
    private bool IsSore(string place) => defeats.TryGetValue(place, out var tick) && life.Progress.Calendar.TicksElapsed < tick + TicksOfGrudge;

    private bool MayEnter(WorldMapPlace place) => Hero.Level >= place.RequiredLevel;
}
