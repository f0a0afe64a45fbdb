using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Time spent with somebody. After the first hour it costs herbs, and there is less and less to tell.</summary>
public sealed class Visit : Pastime
{
    private const int Cost = 300;
    private const float LeastYield = 0.2f;
    private const float YieldLostAnHour = 0.02f;

    /// <summary>How long the other one needs to catch up with life afterwards, in ticks; and when guards broke in.</summary>
    private const int Recovery = 180;
    private const int RecoveryAfterRaid = 84;

    private const int MostGuards = 6;
    private const int RaidDice = 200;

    /// <summary>The hour in which the mist lifts.</summary>
    private const int Morning = 3;

    private readonly bool isAway;
    private readonly bool isFriend;
    private float yield = 1;

    private Visit(Realm realm, Unit partner)
        : base(realm)
    {
        Partner = partner;
        isFriend = realm.Factions.Friends.Contains(partner);
        isAway = IsAbroad(realm);
    }

    public Unit Partner { get; }

    /// <summary>How much there is still to tell.</summary>
    public override (string Text, float Share) Outlook => (yield > LeastYield ? HouseTexts.MuchToTell : HouseTexts.LittleToTell, yield);

    /// <summary>Asks how many hours the hero stays, and what they come to.</summary>
    public static void Ask(Realm realm, Unit partner, string question, Action<int> agreed, int roomPrice = 0) =>
        realm.Prompts.PickQuantity(
            $"{question}\n{string.Format(HouseTexts.BusyAfterVisit, partner.DisplayName, Calendar.DurationText(Recovery), Cost)}",
            1 + (Math.Max(0, realm.Progress.Stocks.Herbs) / Cost),
            agreed,
            hours => $"{string.Join(", ", [Calendar.DurationText(hours), .. PriceOf(realm, hours, roomPrice)])}\n{string.Format(HouseTexts.VisitBrings, Taught(partner, hours, IsAbroad(realm)))}");

    /// <summary>About what so many hours teach, in lore and experience together.</summary>
    private static int Taught(Unit partner, int hours, bool isAway)
    {
        var (sum, yield) = (0, 1f);
        for (var hour = 0; hour < hours; hour++)
            sum += Lesson(partner, yield = YieldAfter(yield), isAway);

        return sum < 10 ? sum : sum / 10 * 10;
    }

    /// <summary>Begins a visit, or says until when nobody is at home.</summary>
    public static Visit? Begin(Realm realm, Unit partner, int hours = int.MaxValue)
    {
        if (partner.ReleaseIfDue(realm.Progress.Calendar.TicksElapsed))
            return new Visit(realm, partner) { Limit = hours };

        var wait = Calendar.DurationText(partner.BusyUntil - realm.Progress.Calendar.TicksElapsed);
        realm.Prompts.Tip(string.Format(HouseTexts.NotAtHome, partner.DisplayName, wait));
        return null;
    }

    protected override void SpendHour()
    {
        if (!Settle())
            return;

        if (isAway && Realm.Random.Next(RaidDice) <= Hours && Realm.Scene?.MayBeFoundVisiting == true)
        {
            BeRaided();
            return;
        }

        PassHour();
        Gain();
    }

    /// <summary>The hero takes his leave.</summary>
    public override void Leave()
    {
        if (IsOver)
            return;

        base.Leave();
        Realm.Dialogue.AddLine(Realm.Hero.Id, string.Format(Realm.Wording.OneOf(HouseTexts.Farewell), Partner.DisplayName));
        Realm.Dialogue.Show();
    }

    /// <summary>In a hall of others, where people count heads.</summary>
    private static bool IsAbroad(Realm realm) => realm.Scene is not null && realm.Progress.CurrentPlace is { } place
        && !realm.Territory.IsTown(place) && !realm.Factions.IsPlayerFaction(place);

    private static IEnumerable<string> PriceOf(Realm realm, int hours, int roomPrice)
    {
        if (roomPrice > 0)
            yield return realm.Catalogues.Items.TextOf(new Portion(Stock.Silver, roomPrice));
        if (hours > 1)
            yield return realm.Catalogues.Items.TextOf(new Portion(Stock.Herbs, (hours - 1) * Cost));
        else if (roomPrice == 0)
            yield return HouseTexts.VisitFree;
        if (IsAbroad(realm) && realm.Scene!.MayBeFoundVisiting)
            yield return string.Format(HouseTexts.GuardsMayCome, RiskOf(RaidDice, hours));
    }

    /// <summary>The first round is on the house.</summary>
    private bool Settle()
    {
        if (Hours == 0)
        {
            Partner.BusyUntil = Realm.Progress.Calendar.TicksElapsed + Recovery;
            Tell(Realm.Wording.OneOf(HouseTexts.VisitBegins), Partner.DisplayName);
            Realm.SaveSoon();
            return true;
        }

        if (Realm.Progress.Stocks.Pay(Stock.Herbs, Cost))
        {
            Count("resource.herbs", -Cost);
            return true;
        }

        Tell(HouseTexts.NoHerbsForVisit, Cost);
        Leave();
        return false;
    }

    private void BeRaided()
    {
        BreakOff(string.Format(HouseTexts.VisitRaided, Partner.DisplayName));
        Partner.BusyUntil = Realm.Progress.Calendar.TicksElapsed + RecoveryAfterRaid;
        Realm.Messages.Broadcast(new RaidVisit(
            [.. Realm.Factions.MembersUpToRank(Partner.Faction!, Realm.Hero.Rank, MostGuards + 1).Where(guard => guard != Partner).Take(MostGuards)]));
    }

    private static float YieldAfter(float yield) => Math.Max(LeastYield, yield - YieldLostAnHour);

    /// <summary>The stronger somebody is, the more an hour with him teaches. In a hall of others one listens harder.</summary>
    private static int Lesson(Unit partner, float yield, bool isAway)
    {
        var amount = (int)(yield * (int)(partner.Power * 0.22f));
        return isAway ? (int)(amount * 1.5f) : amount;
    }

    /// <summary>Experience or lore, less with every hour; and now and then somebody new.</summary>
    private void Gain()
    {
        yield = YieldAfter(yield);
        var amount = Lesson(Partner, yield, isAway);
        if (Realm.Random.Next(10) > 5)
        {
            Realm.GrantExperience(amount);
            Count("value.experience", amount);
            Tell(Realm.Wording.OneOf(HouseTexts.VisitTeaches), amount);
        }
        else
        {
            Realm.Progress.Stocks.Add(Stock.Lore, amount, ignoreCap: true);
            Count("resource.lore", amount);
            Tell(Realm.Wording.OneOf(HouseTexts.VisitTells), amount);
        }

        if (isFriend && Partner.GoodwillChance / 5f > Realm.Random.Next(200) && Realm.Factions.Children.Count < FactionRegistry.MostChildren)
            Welcome(new Birth(Realm, Partner));
    }

    /// <summary>Nobody goes on telling stories after that. The child is named for what is to be seen when the mist lifts.</summary>
    private void Welcome(Birth birth)
    {
        var child = birth.Child;
        Realm.Factions.AddChild(child);
        Realm.Progress.Naming = new Naming { ChildId = child.Id, Names = birth.Names };
        Realm.Progress.Notices[NoticeSlot.Children] = true;
        for (var night = (Morning - Realm.Progress.Calendar.Hour + GameConstants.TicksPerDay) % GameConstants.TicksPerDay; night > 0; night--)
            PassHour();

        Realm.SaveSoon();
        End(child.Gender == Gender.Woman ? HouseTexts.DaughterBorn : HouseTexts.SonBorn);
        Naming.Ask(Realm);
        Realm.Dialogue.Show();
    }
}
