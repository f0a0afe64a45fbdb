/*
 * Runs a visit as a chain of steps that cost herbs and pay in experience or lore. Begin hands out
 * a visit only if the partner is free; after that the caller drives it with Step until IsOver is
 * set. A step settles the price, may be cut short by a raid, and otherwise moves the world's clock
 * and then pays out. Leave, a raid or a lack of herbs ends the visit for good.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Time spent with somebody. Each step is a tick of the world's clock; after the first it costs herbs.</summary>
public sealed class Visit
{
    private const int Cost = 300;

    /// <summary>How long the other one needs to catch up with life afterwards, in ticks; and when guards broke in.</summary>
    private const int Recovery = 180;
    private const int RecoveryAfterRaid = 84;

    private const int MostGuards = 6;

    private readonly Realm realm;
    private readonly bool isAway;
    private readonly bool isFriend;
    private float yield = 1;
    private int steps;
    private bool hasChild;
    /// <summary>
    /// Set while the news of a birth is on screen; until the prompt's callback clears it, Step does
    /// nothing and takes no herbs.
    /// </summary>
    private bool isReading;

    private Visit(Realm realm, Unit partner)
    {
        this.realm = realm;
        Partner = partner;
        isFriend = realm.Factions.Friends.Contains(partner);
        // Decided once, at the start: it takes an open scene and a current place that is neither a
        // key place nor the player's own.
        isAway = realm.Scene is not null && realm.Progress.CurrentPlace is { } place
            && !realm.Territory.IsKeyPlace(place) && !realm.Factions.IsPlayerFaction(place);
    }

    public Unit Partner { get; }

    /// <summary>What was said and gained, line by line.</summary>
    public List<string> Log { get; } = [];

    public bool IsOver { get; private set; }

    /// <summary>Begins a visit, or says until when nobody is at home.</summary>
    public static Visit? Begin(Realm realm, Unit partner)
    {
        if (partner.ReleaseIfDue(realm.Progress.Calendar.TicksElapsed))
            return new Visit(realm, partner);

        var wait = Calendar.DurationText(partner.BusyUntil - realm.Progress.Calendar.TicksElapsed);
        realm.Prompts.Tip(string.Format(HouseTexts.NotAtHome, partner.DisplayName, wait));
        return null;
    }

    public void Step()
    {
        // Settle must come last, because it takes the payment.
        if (IsOver || isReading || !Settle())
            return;

        steps++;
        // The risk grows with each step: 1 in 200 on the first, 20 in 200 on the twentieth. A
        // raided step is already paid for, but brings no tick and no gain.
        if (isAway && realm.Random.Next(200) < steps && realm.Scene?.HasGuardsNear == true)
        {
            BreakOff();
            return;
        }

        realm.AdvanceTick();
        Gain();
    }

    /// <summary>The hero takes his leave.</summary>
    public void Leave()
    {
        if (IsOver)
            return;

        IsOver = true;
        realm.Dialogue.AddLine(realm.Hero.Id, string.Format(HouseTexts.Farewell, Partner.DisplayName));
        realm.Dialogue.Show();
    }

    /// <summary>The first round is on the house.</summary>
    private bool Settle()
    {
        if (steps == 0)
        {
            // Counted from the first step, not from the farewell, so ticks spent together use up
            // part of it. A raid replaces it with a shorter time counted from the raid.
            Partner.BusyUntil = realm.Progress.Calendar.TicksElapsed + Recovery;
            Log.Add(string.Format(HouseTexts.VisitBegins, Partner.DisplayName));
            realm.SaveSoon();
            return true;
        }

        if (realm.Progress.Stocks.Pay(Stock.Herbs, Cost))
        {
            Log.Add(string.Format(HouseTexts.VisitCosts, Cost));
            return true;
        }

        realm.Prompts.Tip(string.Format(HouseTexts.NoHerbsForVisit, Cost));
        Leave();
        return false;
    }

    private void BreakOff()
    {
        IsOver = true;
        Partner.BusyUntil = realm.Progress.Calendar.TicksElapsed + RecoveryAfterRaid;
        realm.Prompts.Tip(string.Format(HouseTexts.VisitRaided, Partner.DisplayName));
        realm.Messages.Broadcast(new RaidVisit(realm.Factions.MembersUpToRank(Partner.Faction!, realm.Hero.Rank, MostGuards)));
    }

    /// <summary>Experience or lore, less with every hour; and now and then somebody new.</summary>
    private void Gain()
    {
        // Lowered before use, so the first step yields 0.98 and the floor is reached after about
        // 40. With Power 1000 the first step gives 0.98 * 220, cut to 215, or 322 when away.
        yield = Math.Max(0.2f, yield - 0.02f);
        var amount = (int)(yield * (int)(Partner.Power * 0.22f));
        if (isAway)
            amount = (int)(amount * 1.5f);

        if (realm.Random.Next(10) > 5)
        {
            realm.GrantExperience(amount);
            Log.Add(string.Format(HouseTexts.VisitTeaches, amount));
        }
        else
        {
            realm.Progress.Stocks.Add(Stock.Lore, amount, ignoreCap: true);
            Log.Add(string.Format(HouseTexts.VisitTells, amount));
        }

        // At most one child a visit. A GoodwillChance of 50 gives 10, which beats 10 of the 200
        // possible draws, or 5 in 100.
        if (!hasChild && isFriend && Partner.GoodwillChance / 5f > realm.Random.Next(200) && realm.Factions.Children.Count < FactionRegistry.MostChildren)
            Welcome(new Birth(realm, Partner).Child);
    }

    private void Welcome(Unit child)
    {
        hasChild = isReading = true;
        realm.Factions.AddChild(child);
        realm.Progress.Notices[NoticeSlot.Children] = true;
        realm.SaveSoon();
        var text = child.Gender == Gender.Woman ? HouseTexts.DaughterBorn : HouseTexts.SonBorn;
        realm.Prompts.Tip(string.Format(text, child.DisplayName, Partner.DisplayName), () => isReading = false);
    }
}
