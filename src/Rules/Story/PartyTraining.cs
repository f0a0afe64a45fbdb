using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Story;

/// <summary>The lessons of the road, spent on getting better. How far that goes, each round of the valley decides anew.</summary>
public sealed class PartyTraining(GameController game)
{
    private const int MostAtOnce = 500;

    /// <summary>Above a value, how much of it adds one lesson to the price.</summary>
    private static readonly (int Above, int Share)[] HitPointPrices = [(7000, 1), (5000, 2), (3000, 5), (1000, 10), (500, 20), (0, 35)];
    private static readonly (int Above, int Share)[] AttributePrices = [(200, 1), (50, 2), (0, 3)];

    /// <summary>Lessons that the next step takes.</summary>
    public static int PriceOf(Unit unit, PartyExercise exercise)
    {
        var value = exercise.Of(unit);
        var prices = exercise == PartyExercise.HitPoints ? HitPointPrices : AttributePrices;
        return (value / Array.Find(prices, price => value > price.Above || price.Above == 0).Share) + 1;
    }

    /// <summary>Why there is no next step now; none when there is.</summary>
    public string? Refusal(Unit unit, PartyExercise exercise)
    {
        var price = PriceOf(unit, exercise);
        if (game.Team.TrainingPoints < price)
            return string.Format(PartyTexts.TooFewLessons, price, game.Team.TrainingPoints);

        var cycle = game.Progress.Cycle;
        var limit = exercise == PartyExercise.HitPoints ? (400 * cycle) + 900 : (40 * cycle) + 90;
        return exercise.Of(unit) >= limit ? string.Format(PartyTexts.TrainedOut, limit) : null;
    }

    /// <summary>One step; says why when there is none.</summary>
    public bool Train(Unit unit, PartyExercise exercise)
    {
        if (Refusal(unit, exercise) is { } reason)
        {
            game.Realm.Prompts.Tip(reason);
            return false;
        }

        game.Team.AddTrainingPoints(-PriceOf(unit, exercise));
        exercise.Step(unit);
        game.Realm.SaveSoon();
        return true;
    }

    /// <summary>Asks how many steps, and goes on until they are done or something is in the way.</summary>
    public void TrainLong(Unit unit, PartyExercise exercise, Action done) =>
        game.Realm.Prompts.PickQuantity(PartyTexts.HowLong, MostAtOnce, count =>
        {
            while (count-- > 0 && Train(unit, exercise))
            {
            }

            done();
        });
}
