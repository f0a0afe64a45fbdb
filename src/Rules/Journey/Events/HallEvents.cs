/*
 * Keeps the small events of a guest's day, one shared object behind each property. The objects
 * hold nothing between runs: Run reads tier, cycle and dice from the encounter, tells the outcome
 * and hands the gain to the team. Purse and kitchen first roll against the tier and may yield
 * nothing, while lesson and bed pay without a roll.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>A guest's day in a hall. The better the hall, the more falls off its table.</summary>
internal static class HallEvents
{
    public static RoadEvent Purse { get; } = new OddCoins();

    public static RoadEvent Kitchen { get; } = new KitchenDoor();

    public static RoadEvent Lesson { get; } = new MorningLesson();

    public static RoadEvent Rest { get; } = new SpareBed();

    /// <summary>In a good hall something always turns up.</summary>
    private static bool Succeeds(Encounter at) => at.Random.NextFloat() > ((at.Tier / -6f) + 1) * 0.4f;

    private static int Cycle(Encounter at) => at.Game.Progress.Cycle;

    private sealed class OddCoins() : RoadEvent(RoadTexts.HallPurseLabel)
    {
        public override void Run(Encounter at, int count)
        {
            // At tier 3 the roll has to beat (-0.5 + 1) * 0.4 = 0.2; at tier 6 the bar is down to
            // 0.
            if (!Succeeds(at))
            {
                at.Tell(RoadTexts.HallPurseEmpty);
                return;
            }

            // Tier 3 in cycle 1 gives 21 + 3 + 10 = 34, so the draw gets 34 and 68 as its bounds.
            var least = (7 * at.Tier) + (Cycle(at) * at.Tier) + 10;
            var coppers = at.Random.Next(least, 2 * least);
            at.Tell(string.Format(RoadTexts.HallPurseFound, coppers));
            at.Team.AddMoney(coppers);
        }
    }

    private sealed class KitchenDoor() : RoadEvent(RoadTexts.HallKitchenLabel)
    {
        public override void Run(Encounter at, int count)
        {
            if (!Succeeds(at))
            {
                at.Tell(RoadTexts.HallKitchenClosed);
                return;
            }

            // The tier is halved in whole numbers: tier 3 in cycle 1 gives 1 * (1 + 1) + 6 + 4 =
            // 12.
            var provisions = (Cycle(at) * ((at.Tier / 2) + 1)) + (2 * at.Tier) + 4;
            at.Tell(string.Format(RoadTexts.HallKitchenOpen, provisions));
            at.Team.AddProvisions(provisions);
        }
    }

    private sealed class MorningLesson() : RoadEvent(RoadTexts.HallLessonLabel)
    {
        public override void Run(Encounter at, int count)
        {
            var lessons = 2 * ((3 * at.Tier) + (Cycle(at) * at.Tier) + 4);
            at.Tell(string.Format(RoadTexts.HallLesson, lessons));
            at.Team.AddTrainingPoints(lessons);
        }
    }

    private sealed class SpareBed() : RoadEvent(RoadTexts.HallRestLabel)
    {
        public override void Run(Encounter at, int count)
        {
            // Tier 3 heals a share of 0.42; HealAll takes the fraction, the text the rounded 42.
            var share = (at.Tier * 0.04f) + 0.3f;
            at.Tell(string.Format(RoadTexts.HallRest, MathF.Round(share * 100)));
            at.Team.HealAll(share);
        }
    }
}
