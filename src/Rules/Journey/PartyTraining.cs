using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>The lessons of the road, spent on getting better. How far that goes, each round of the valley decides anew.</summary>
public sealed class PartyTraining(PartyJourney game)
{
    private const int MostAtOnce = 500;

    /// <summary>Above a value, how much of it adds one lesson to the price.</summary>
    private static readonly (int Above, int Share)[] HitPointPrices = [(7000, 1), (5000, 2), (3000, 5), (1000, 10), (500, 20), (0, 35)];
    private static readonly (int Above, int Share)[] AttributePrices = [(200, 1), (50, 2), (0, 3)];

    /// <summary>Lessons that the next step takes.</summary>
    public static int PriceOf(Unit unit, PartyExercise exercise) => PriceAt(exercise, exercise.Of(unit));

    /// <summary>Lessons that so many steps take, one after the other.</summary>
    public static int PriceOf(Unit unit, PartyExercise exercise, int steps) =>
        Enumerable.Range(0, steps).Sum(step => PriceAt(exercise, exercise.Of(unit) + (step * exercise.Size)));

    private static int PriceAt(PartyExercise exercise, int value)
    {
        var prices = exercise == PartyExercise.HitPoints ? HitPointPrices : AttributePrices;
        return (value / Array.Find(prices, price => value > price.Above || price.Above == 0).Share) + 1;
    }

    /// <summary>What makes somebody strongest for the lessons comes first.</summary>
    public static IEnumerable<PartyExercise> BestFirst(Unit unit) =>
        PartyExercise.All.OrderByDescending(exercise => unit.PowerOf(exercise.Gain) / PriceOf(unit, exercise));

    /// <summary>Why there is no next step now; none when there is.</summary>
    public string? Refusal(Unit unit, PartyExercise exercise)
    {
        if (game.IsHealingRefused)
            return PartyTexts.NoPractice;

        var price = PriceOf(unit, exercise);
        if (game.Team.TrainingPoints < price)
            return string.Format(PartyTexts.TooFewLessons, price, game.Team.TrainingPoints);

        var limit = LimitOf(exercise);
        return exercise.Of(unit) >= limit ? string.Format(PartyTexts.TrainedOut, limit) : null;
    }

    /// <summary>One step; says why when there is none.</summary>
    public bool Train(Unit unit, PartyExercise exercise)
    {
        if (game.Realm.Refuses(Refusal(unit, exercise)))
            return false;

        game.Team.AddTrainingPoints(-PriceOf(unit, exercise));
        exercise.Step(unit);
        game.Keep();
        return true;
    }

    /// <summary>Asks how many steps, up to what the lessons pay for and this round allows.</summary>
    public void TrainLong(Unit unit, PartyExercise exercise, Action done) => game.Realm.Prompts.PickQuantity(
        string.Format(PartyTexts.HowLong, unit.DisplayName, Words.Name(exercise.Id), exercise.Size),
        MostSteps(unit, exercise),
        count =>
        {
            while (count-- > 0 && Train(unit, exercise))
            {
            }

            done();
        },
        count => string.Format(PartyTexts.TotalLessons, PriceOf(unit, exercise, count), exercise.Of(unit), exercise.Of(unit) + (count * exercise.Size)));

    private int MostSteps(Unit unit, PartyExercise exercise)
    {
        var (steps, value, left) = (0, exercise.Of(unit), game.Team.TrainingPoints);
        while (steps < MostAtOnce && value < LimitOf(exercise) && (left -= PriceAt(exercise, value)) >= 0)
        {
            steps++;
            value += exercise.Size;
        }

        return steps;
    }

    private int LimitOf(PartyExercise exercise)
    {
        var cycle = game.Progress.Cycle;
        return exercise == PartyExercise.HitPoints ? (400 * cycle) + 900 : (40 * cycle) + 90;
    }
}
