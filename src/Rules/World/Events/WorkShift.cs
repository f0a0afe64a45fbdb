/*
 * Runs one job tick by tick, either for a fixed yield against a wage or by the hero's own work
 * with luck and injury. Begin takes one use of the current place and makes the shift; the caller
 * then calls Step until IsOver is set. Step does the work first and moves the clock only if that
 * succeeded. The job's TicksLeft outlives the shift, so a job left early can be taken up again
 * through Begin.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>A job being worked off. Each step is a tick of the world's clock.</summary>
public sealed class WorkShift
{
    private const int Wage = 100;
    private const int Yield = 200;

    private readonly Realm realm;
    private readonly GameEvent job;
    private readonly TaskRow row;
    private readonly RandomSource random;

    private WorkShift(Realm realm, GameEvent job, PlaceState? place)
    {
        this.realm = realm;
        this.job = job;
        row = realm.Catalogues.Events.RowOf(job.Id)!;
        // Seeded after Begin has lowered the uses, so the same uses left, block of 120 ticks and
        // realm seed repeat the same rolls.
        random = RandomSource.From(place?.ServiceUsesLeft ?? 0, realm.Progress.Calendar.TicksElapsed / 120, realm.Progress.Seed);
        realm.Events.CurrentJob = job;
    }

    /// <summary>What happened, line by line.</summary>
    public List<string> Log { get; } = [];

    /// <summary>No more steps: the work is done, paid for nothing more, or too much for the hero.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Begins, or goes on with, the job; refuses where nobody has work left to give.</summary>
    public static WorkShift? Begin(Realm realm, GameEvent job)
    {
        var place = realm.Progress.CurrentPlace is { } id ? realm.Territory.StateOf(id) : null;
        // With no current place the pattern does not match, so the job starts without using
        // anything up.
        if (place is { ServiceUsesLeft: < 1 })
        {
            realm.Prompts.Tip(EventTexts.NoWorkLeft);
            return null;
        }

        if (place is not null)
            place.ServiceUsesLeft--;

        return new WorkShift(realm, job, place);
    }

    public void Step()
    {
        if (IsOver)
            return;

        // A row with a yield never reaches the injury and luck rolls.
        if (row.Yields is { } good ? !WorkForYield((Stock)good) : !WorkWithLuck())
        {
            // A failed step ends the shift before the clock moves: TicksLeft stays as it was and
            // the job is not completed.
            Leave();
            return;
        }

        realm.AdvanceTick();
        if (--job.TicksLeft > 0)
            return;

        // Leaving first clears CurrentJob before the job is completed.
        Leave();
        realm.Events.Complete(job);
    }

    /// <summary>The hero goes; what is left of the job runs out by the clock.</summary>
    public void Leave()
    {
        IsOver = true;
        realm.Events.CurrentJob = null;
    }

    /// <summary>Others work, for a wage. Without silver nobody does.</summary>
    private bool WorkForYield(Stock good)
    {
        if (!realm.Progress.Stocks.Pay(Stock.Silver, Wage))
        {
            realm.Prompts.Tip(EventTexts.NoWage);
            return false;
        }

        realm.Progress.Stocks.Add(good, Yield, ignoreCap: true);
        Log.Add(realm.Events.Words.Get(job, "idle"));
        return true;
    }

    private bool WorkWithLuck()
    {
        // A roll of 7, 8 or 9 out of 0 to 9 hurts; rows without injury draw no number here.
        if (row.Injury > 0 && random.Next(10) > 6)
            return GetHurt();

        // The bonus scales the roll: at 0.5, a 47 counts as 70.5 and wins, while without a bonus
        // it fails.
        if (row.Luck is { } luck && (1 + realm.Progress.Bonuses.Total(BonusKind.WorkLuck)) * random.Percent() > 70)
            GainBy(luck);
        else
            Log.Add(realm.Events.Words.Get(job, "idle"));

        return true;
    }

    /// <summary>Answers no when that was the end of the day's work.</summary>
    private bool GetHurt()
    {
        var hero = realm.Hero;
        // Defence 1000 halves the injury, so 60 becomes 30; the fraction is cut off.
        var damage = (int)(row.Injury * (1 - (hero.Defence / (hero.Defence + 1000f))));
        hero.Heal(-damage);
        realm.Messages.Broadcast(new HeroValuesChanged());
        Log.Add(realm.Events.Words.Tally(job, "injury", damage));
        if (hero.Hp < 1)
        {
            hero.Heal(1);
            Log.Add(EventTexts.CarriedOut);
            return false;
        }

        // Whoever gets hurt but stays up gains without a further luck roll.
        if (row.Luck is { } luck)
            GainBy(luck);
        else
            Log.Add(realm.Events.Words.Get(job, "idle"));

        return true;
    }

    private void GainBy(WorkLuck luck)
    {
        // From 2, To 5 and Step 10 give 20, 30 or 40.
        var amount = luck.Step * random.Next(luck.From, luck.To);
        Gain(luck.Gain, amount);
        if (luck.Costs is { } cost)
            realm.Progress.Stocks.Add((Stock)cost, -100, ignoreCap: true);

        Log.Add(realm.Events.Words.Tally(job, "success", amount));
    }

    private void Gain(WorkGain gain, int amount)
    {
        var hero = realm.Hero;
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
            default:
                // Gains not listed above are cast by number, so their WorkGain values must match
                // those of Stock.
                realm.Progress.Stocks.Add((Stock)gain, amount, ignoreCap: true);
                return;
        }

        realm.Messages.Broadcast(new HeroValuesChanged());
    }
}
