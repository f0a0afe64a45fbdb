/*
 * Works off a job hour by hour: Begin asks Refusal and makes the shift, and each Step then runs
 * SpendHour until the job is done, the silver or the hero's strength gives out, or the shift is
 * left or interrupted. A row with Yields turns silver into goods, while other rows roll for injury
 * and luck. The hours still to do are counted on the job and not on the shift, so a later shift
 * can go on where this one stopped. Realm.Events.CurrentJob holds the job from the constructor
 * until OnOver clears it.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>A job being worked off.</summary>
public sealed class WorkShift : Pastime
{
    private const int Wage = 100;
    private const int Yield = 200;
    private const int Breakage = 100;

    private readonly GameEvent job;
    private readonly TaskRow row;
    /// <summary>
    /// Settled once, when the shift begins; null means that a lucky hour has nothing to give and
    /// passes idly.
    /// </summary>
    private readonly WorkLuck? luck;
    private readonly RandomSource random;

    private WorkShift(Realm realm, GameEvent job)
        : base(realm)
    {
        this.job = job;
        row = realm.Catalogues.Events.RowOf(job.Id)!;
        luck = LuckOf(realm, row);
        // Each shift uses up one of the place's jobs, even when it goes on with a job begun
        // earlier.
        PlaceOf(realm)?.TakeJob();
        // Seeded with the jobs left after TakeJob, so moving either line changes the rolls. The
        // same count within the same stretch of 120 ticks gives the same rolls again.
        random = RandomSource.From(PlaceOf(realm)?.JobsLeft ?? 0, realm.Progress.Calendar.TicksElapsed / 120, realm.Progress.Seed);
        realm.Events.CurrentJob = job;
    }

    /// <summary>
    /// With 6 of 8 ticks left the bar stands at 0.25; a resumed job therefore starts partly filled.
    /// </summary>
    public override (string Text, float Share) Outlook =>
        (string.Format(EventTexts.WorkLeft, Calendar.DurationText(job.TicksLeft)), 1 - ((float)job.TicksLeft / row.Ticks));

    /// <summary>Why the hero can't begin such a job here; none when he can.</summary>
    public static string? Refusal(Realm realm, TaskRow job) =>
        PlaceOf(realm) is { JobsLeft: < 1 } ? EventTexts.NoWorkLeft
        : job.Yields is not null && realm.Progress.Stocks.Silver < Wage ? EventTexts.NoWage
        : null;

    /// <summary>Begins, or goes on with, the job, or says why not.</summary>
    public static WorkShift? Begin(Realm realm, GameEvent job) => realm.Refuses(Refusal(realm, realm.Catalogues.Events.RowOf(job.Id)!)) ? null : new WorkShift(realm, job);

    /// <summary>What a lucky hour would bring, where the hero is just now. Odd jobs make nobody stronger for good.</summary>
    public static WorkLuck? LuckOf(Realm realm, TaskRow row) =>
        row.Luck is { Gain: >= WorkGain.Attack } && PlaceOf(realm) is { TeachingJobsLeft: < 1 } ? null : row.Luck;

    /// <summary>
    /// Null while the hero is at no place: then no job is used up, and the limits on jobs and
    /// teaching don't apply.
    /// </summary>
    private static PlaceState? PlaceOf(Realm realm) => realm.Progress.CurrentPlace is { } id ? realm.Territory.StateOf(id) : null;

    protected override void SpendHour()
    {
        // A no from either kind of work ends the shift before PassHour, so neither the clock nor
        // TicksLeft moves for that hour.
        if (row.Yields is { } good ? !WorkForYield((Stock)good) : !WorkWithLuck())
        {
            Leave();
            return;
        }

        PassHour();
        if (--job.TicksLeft > 0)
            return;

        // Leaving first clears CurrentJob and marks the shift as over before Complete runs.
        Leave();
        // Only fills the tally. The cast relies on reward kinds up to Merit bearing the numbers of
        // their stocks; later kinds are left out.
        foreach (var pay in job.Rewards.Where(pay => pay.Kind <= RewardKind.Merit))
            Count(Words.IdOf((Stock)pay.Kind), pay.Amount);

        Realm.Events.Complete(job, () => Log.Add(Realm.Wording.OneOf(EventTexts.WorkDone)));
    }

    /// <summary>The hero goes; what is left of the job runs out by the clock.</summary>
    protected override void OnOver() => Realm.Events.CurrentJob = null;

    /// <summary>Others work, for a wage. Without silver nobody does.</summary>
    private bool WorkForYield(Stock good)
    {
        // Refusal looked at the silver only at the start, so it may run out in any later hour.
        if (!Realm.Progress.Stocks.Pay(Stock.Silver, Wage))
        {
            Tell(EventTexts.NoWage);
            return false;
        }

        Realm.Progress.Stocks.Add(good, Yield, ignoreCap: true);
        Count(Words.IdOf(Stock.Silver), -Wage);
        Count(Words.IdOf(good), Yield);
        Idle();
        return true;
    }

    private bool WorkWithLuck()
    {
        // A roll of 7, 8 or 9 hurts, 3 hours in 10; rows without injury don't roll here.
        if (row.Injury > 0 && random.Next(10) > 6)
            return GetHurt();

        // The bonus stretches the roll: at 0.25, anything above 56 is enough, since 1.25 × 56 is
        // just 70.
        if (luck is not null && (1 + Realm.Progress.Bonuses.Total(BonusKind.WorkLuck)) * random.Percent() > 70)
            GainBy(luck);
        else
            Idle();

        return true;
    }

    private void Idle() => Tell(Realm.Events.Words.Get(job, "idle"));

    /// <summary>Answers no when that was the end of the day's work.</summary>
    private bool GetHurt()
    {
        var hero = Realm.Hero;
        // Toughness lowers the injury before the hero's own guard does, and the fraction is
        // dropped: 50 at 0.25 becomes 37.
        var damage = hero.PassOwnGuard((int)((1 - Realm.Progress.Bonuses.Total(BonusKind.Toughness)) * row.Injury));
        hero.Wound(damage);
        Realm.Messages.Broadcast(new HeroValuesChanged());
        Count("attribute.hit-points", -damage);
        Tell(Realm.Events.Words.Tally(job, "injury", damage));
        if (hero.Hp < 1)
        {
            hero.Heal(1);
            Tell(EventTexts.CarriedOut);
            return false;
        }

        // Whoever is hurt and stays on his feet gets the gain without the luck roll.
        if (luck is not null)
            GainBy(luck);
        else
            Idle();

        return true;
    }

    private void GainBy(WorkLuck lucky)
    {
        // From 2, To 5 and Step 10 give 20, 30 or 40; the defaults give 1.
        var amount = lucky.Step * random.Next(lucky.From, lucky.To);
        Gain(lucky.Gain, amount);
        Count(WordOf(lucky.Gain), amount);
        Tell(Realm.Events.Words.Tally(job, "success", amount));
        if (lucky.Costs is { } cost)
            PayForBreakage((Stock)cost);
    }

    /// <summary>Whoever hasn't got it owes it, and is told so.</summary>
    private void PayForBreakage(Stock stock)
    {
        // Add, unlike Pay, goes through without enough in store: 60 less 100 leaves -40, and 40 is
        // told as owed.
        var left = Realm.Progress.Stocks.Add(stock, -Breakage, ignoreCap: true);
        Count(Words.IdOf(stock), -Breakage);
        if (left < 0)
            Tell(EventTexts.OnTheSlate, Realm.Catalogues.Items.TextOf(new Portion(stock, -left)));
    }

    /// <summary>The id of the word for it.</summary>
    public static string WordOf(WorkGain gain) => gain switch
    {
        WorkGain.Attack => "attribute.attack",
        WorkGain.Defence => "attribute.defence",
        WorkGain.Agility => "attribute.agility",
        WorkGain.Spirit => "attribute.spirit",
        WorkGain.HitPoints => "attribute.hit-points",
        _ => Words.IdOf((Stock)gain),
    };

    private void Gain(WorkGain gain, int amount)
    {
        var hero = Realm.Hero;
        switch (gain)
        {
            case WorkGain.Attack:
                hero.AddBaseAttack(amount);
                break;
            case WorkGain.Defence:
                hero.AddBaseDefence(amount);
                break;
            case WorkGain.Agility:
                hero.AddBaseAgility(amount);
                break;
            case WorkGain.Spirit:
                hero.AddBaseSpirit(amount);
                break;
            case WorkGain.HitPoints:
                hero.AddMaxHpBase(amount, fill: false);
                break;
            // Stocks share their numbers with WorkGain, so the cast holds; they return early
            // because no value of the hero has changed.
            default:
                Realm.Progress.Stocks.Add((Stock)gain, amount, ignoreCap: true);
                return;
        }

        Realm.Messages.Broadcast(new HeroValuesChanged());
    }
}
