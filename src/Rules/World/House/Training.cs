using Mistvale.Core;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Practice with weapons in a hall's yard. Each step is a tick of the world's clock, and costs grain or lore.</summary>
public sealed class Training
{
    private const int Cost = 1000;
    private const int AmbushDice = 300;
    private const int MostGuards = 6;

    private static readonly ActionKind[] Weapons =
        [ActionKind.Splash, ActionKind.Leech, ActionKind.Pierce, ActionKind.Drain, ActionKind.Siphon, ActionKind.Missile];

    private readonly Realm realm;
    private readonly Stock price;
    private readonly RandomSource random;
    private int steps;

    private Training(Realm realm, Stock price)
    {
        this.realm = realm;
        this.price = price;
        var uses = realm.Progress.CurrentPlace is { } place ? realm.Territory.StateOf(place).ServiceUsesLeft : 0;
        random = new RandomSource(realm.Progress.Seed + (uses * 100));
    }

    /// <summary>What was paid and gained, line by line.</summary>
    public List<string> Log { get; } = [];

    public bool IsOver { get; private set; }

    /// <summary>Begins to practise, unless the hero is too tired.</summary>
    /// <param name="byTheBook">Reads about it instead of sweating: pays with lore.</param>
    public static Training? Begin(Realm realm, bool byTheBook = false)
    {
        realm.Events.Report(Deed.Trained);
        if (realm.Progress.Means.Stamina > 0)
            return new Training(realm, byTheBook ? Stock.Lore : Stock.Grain);

        realm.Prompts.Tip(HouseTexts.NoStamina);
        return null;
    }

    public void Step()
    {
        if (IsOver)
            return;

        if (realm.Progress.Means.Stamina < 1)
        {
            Stop(HouseTexts.NoStamina);
            return;
        }

        if (IsFound())
            return;

        steps++;
        if (!realm.Progress.Stocks.Pay(price, Cost))
        {
            Stop(string.Format(price == Stock.Lore ? HouseTexts.NoLoreForTraining : HouseTexts.NoGrainForTraining, Cost));
            return;
        }

        realm.AdvanceTick();
        Log.Add(string.Format(price == Stock.Lore ? HouseTexts.TrainingReads : HouseTexts.TrainingEats, Cost));
        if (realm.Progress.Bonuses.Total(BonusKind.FreeTraining) <= realm.Random.NextFloat())
            realm.Progress.Means.Stamina--;

        if (random.Next(10) < 4)
            Log.Add(HouseTexts.TrainingIdle);
        else
            Gain();
    }

    public void Leave() => IsOver = true;

    /// <summary>A founder trains in other people's yards. The longer, the sooner they mind.</summary>
    private bool IsFound()
    {
        if (!realm.IsHeroFounder || realm.Random.Next(AmbushDice) >= steps || realm.Scene?.HasGuardsNear != true)
            return false;

        Stop(HouseTexts.TrainingAmbushed);
        realm.Messages.Broadcast(new AmbushTraining(realm.Factions.MembersUpToRank(realm.Progress.CurrentPlace!, realm.Hero.Rank, MostGuards)));
        return true;
    }

    private void Stop(string why)
    {
        IsOver = true;
        realm.Prompts.Tip(why);
    }

    private void Gain()
    {
        var weapon = random.Pick(Weapons);
        var amount = IsTaughtBest(weapon) ? 2 : 1;
        realm.Hero.TrainMastery(weapon, amount);
        Log.Add(string.Format(HouseTexts.TrainingGains, weapon.Label(), amount));
    }

    /// <summary>Three halls know their own weapon so well that one learns it twice as fast.</summary>
    private bool IsTaughtBest(ActionKind weapon) => (weapon, realm.Progress.CurrentPlace) is
        (ActionKind.Splash, FactionIds.RollingDrum) or (ActionKind.Leech, FactionIds.CopperToll) or (ActionKind.Siphon, FactionIds.SaffronHive);
}
