using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Practice with weapons in a hall's yard. It costs grain or lore, and strength.</summary>
public sealed class Training : Pastime
{
    /// <summary>Grain or lore for an hour. So much grain is two cakes from any town: an hour or two of work for silver pays for them.</summary>
    public const int Cost = 1000;

    private const int AmbushDice = 300;
    private const int MostGuards = 6;

    /// <summary>Of the hours, those that teach nothing.</summary>
    private const double IdleShare = .4;

    private static readonly FightingStyle[] Weapons =
        [FightingStyle.Maul, FightingStyle.Sabre, FightingStyle.Lance, FightingStyle.Chain, FightingStyle.Fan, FightingStyle.Bow];

    private readonly Stock price;
    private readonly RandomSource random;
    private int steps;
    private bool hasTrained;

    private Training(Realm realm, Stock price)
        : base(realm)
    {
        this.price = price;
        random = RandomSource.From(realm.Progress.Seed, realm.Progress.Calendar.TicksElapsed);
    }

    public override (string Text, float Share) Outlook =>
        (string.Format(HouseTexts.StaminaLeft, Stamina), (float)Stamina / Means.StartStamina);

    private int Stamina => Realm.Progress.Means.Stamina;

    private bool IsReading => price == Stock.Lore;

    /// <summary>Begins to practise, unless the hero is too tired.</summary>
    /// <param name="byTheBook">Reads about it instead of sweating: pays with lore.</param>
    /// <param name="hours">After which he has had enough.</param>
    public static Training? Begin(Realm realm, bool byTheBook = false, int hours = int.MaxValue)
    {
        if (realm.Progress.Means.Stamina > 0)
            return new Training(realm, byTheBook ? Stock.Lore : Stock.Grain) { Limit = hours };

        // Nobody can ask more of him.
        realm.Events.Report(Deed.Trained);
        realm.Prompts.Tip(HouseTexts.NoStamina);
        return null;
    }

    /// <summary>What an hour brings, and who decides what it is about.</summary>
    public static string Promise(string? place)
    {
        var here = TaughtBestAt(place) is { } weapon ? " " + string.Format(HouseTexts.TaughtBestHere, weapon.Label().ToLowerInvariant()) : "";
        return $"{HouseTexts.TrainingBrings}{here} {HouseTexts.TrainingWorth}";
    }

    /// <summary>What so many hours come to, how likely they are to help with the weapon that he fights with, and what else may come of them.</summary>
    public static string PriceOf(Realm realm, Stock price, int hours, FightingStyle own)
    {
        var cost = realm.Catalogues.Items.TextOf(new Portion(price, hours * Cost));
        if (IsIntruder(realm))
            cost = $"{cost}, {string.Format(HouseTexts.GuardsMayCome, RiskOf(AmbushDice, hours - 1))}";

        return Weapons.Contains(own) ? $"{cost}\n{string.Format(HouseTexts.ChanceForYours, own.Label().ToLowerInvariant(), 100 * ChanceOf(hours))}" : cost;
    }

    /// <summary>A founder trains in other people's yards, until they have found him there once.</summary>
    public static bool IsIntruder(Realm realm) => realm.IsHeroFounder && realm.Scene?.MayBeFoundTraining == true;

    /// <summary>That one weapon gains at least once in so many hours.</summary>
    private static double ChanceOf(int hours) => 1 - Math.Pow(1 - ((1 - IdleShare) / Weapons.Length), hours);

    protected override void SpendHour()
    {
        if (Stamina < 1)
        {
            End(HouseTexts.NoStamina);
            return;
        }

        if (IsFound())
            return;

        steps++;
        if (!Realm.Progress.Stocks.Pay(price, Cost))
        {
            End(string.Format(IsReading ? HouseTexts.NoLoreForTraining : HouseTexts.NoGrainForTraining, Cost));
            return;
        }

        PassHour();
        hasTrained = true;
        Count(IsReading ? "resource.lore" : "resource.grain", -Cost);
        if (Realm.Progress.Bonuses.Total(BonusKind.FreeTraining) <= Realm.Random.NextFloat())
            Realm.Progress.Means.Stamina--;

        if (random.Next(10) < 10 * IdleShare)
            Tell(Realm.Wording.OneOf(IsReading ? HouseTexts.ReadingIdle : HouseTexts.TrainingIdle));
        else
            Gain();
    }

    /// <summary>Whoever has asked for it is told afterwards, and not between two blows.</summary>
    protected override void OnOver()
    {
        if (hasTrained)
            Realm.Events.Report(Deed.Trained);
    }

    /// <summary>The longer, the sooner they mind.</summary>
    private bool IsFound()
    {
        if (!IsIntruder(Realm) || Realm.Random.Next(AmbushDice) >= steps)
            return false;

        BreakOff(HouseTexts.TrainingAmbushed);
        Realm.Messages.Broadcast(new AmbushTraining(Realm.Factions.MembersUpToRank(Realm.Progress.CurrentPlace!, Realm.Hero.Rank, MostGuards)));
        return true;
    }

    private void Gain()
    {
        var weapon = random.Pick(Weapons);
        var amount = weapon == TaughtBestAt(Realm.Progress.CurrentPlace) ? 2 : 1;
        Realm.Hero.TrainMastery(weapon, amount);
        Count(weapon.WordId(), amount);
        Tell(Realm.Wording.OneOf(HouseTexts.TrainingGains), weapon.Label(), amount);
    }

    /// <summary>Three halls know their own weapon so well that one learns it twice as fast.</summary>
    private static FightingStyle? TaughtBestAt(string? place) => place switch
    {
        FactionIds.RollingDrum => FightingStyle.Maul,
        FactionIds.CopperToll => FightingStyle.Sabre,
        FactionIds.SaffronHive => FightingStyle.Fan,
        _ => null,
    };
}
