/*
 * Runs the talk that leads to a visit between the hero and the unit behind a token. Ask rolls for
 * the other's answer, while BeAsked leaves the choice to the player through a menu. Either yes
 * goes through Accept to Begin, which asks for the hours, takes the silver and broadcasts the
 * visit. Steps are chained as callbacks on dialogue lines, so nothing is paid when somebody merely
 * agrees.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>An evening in each other's company: asked for by the hero, or of him.</summary>
internal sealed class CompanyRequest(BattleController battle, UnitToken token)
{
    private const string CityArena = "arena.city";
    /// <summary>
    /// ChanceOf treats a charm lead of 19 to 39 as a draw from 75 to 100, and 40 or more as 100.
    /// Below that the ratio counts: 50 against 40 gives 1.25 * 40 = 50, and equal charm gives 40.
    /// </summary>
    private const int GreatLead = 18;
    private const int TownPrice = 5000;
    private const int CityPrice = 7000;

    private Realm Realm => battle.Realm;

    private Unit Hero => Realm.Hero;

    private Unit Unit => token.Unit;

    private int Now => Realm.Progress.Calendar.TicksElapsed;

    private bool IsTown => Realm.Territory.IsTown(battle.Data.PlaceId);

    /// <summary>In a town a room has to be paid for.</summary>
    private int RoomPrice => !IsTown ? 0 : Realm.Catalogues.Places.Find(battle.Data.PlaceId)!.Arena == CityArena ? CityPrice : TownPrice;

    /// <summary>Said to whoever couldn't pay for the room, before anybody has said yes; none when he can.</summary>
    private string? RoomTooDear =>
        RoomPrice is > 0 and var price && Realm.Progress.Stocks.Silver < price ? string.Format(VisitTexts.RoomTooDear, price, Realm.Progress.Stocks.Silver) : null;

    /// <summary>How likely the other agrees, before what he thinks of the hero. Charm decides, and a great lead is certain.</summary>
    public static int ChanceOf(int charm, int othersCharm, int greatLead, RandomSource random) => (charm - othersCharm) switch
    {
        > 39 => 100,
        var lead when lead > greatLead => random.Next(75, 101),
        _ => othersCharm == 0 ? 100 : (int)((float)charm / othersCharm * 40),
    };

    /// <summary>The hero asks; no when nobody could come. The same question gets the same answer all day.</summary>
    public bool Ask()
    {
        // A refusal ends it before any line is spoken. The room's price matters only when the
        // other could come at all.
        if (Realm.Refuses(WhyNobodyComes() ?? RoomTooDear))
            return false;

        // Whole days go into the seed, so asking again later the same day repeats the roll while
        // the unit's power stays the same.
        var today = RandomSource.From(Now / GameConstants.TicksPerDay, Realm.Progress.Seed, Unit.Power);
        var (question, yes, no) = LinesFor(Hero);
        Realm.Dialogue.AddLine(Hero.Id, question);
        // The mood is drawn before ChanceOf, which may draw from the same source; swapping the two
        // would change the answers. Goodwill is added afterwards and can push the chance below 0
        // or above 100.
        var (mood, chance) = (today.Percent(), ChanceOf(Realm.Factions.CharmOf(Hero), Realm.Factions.CharmOf(Unit), GreatLead, today) + Unit.GoodwillPercent);
        if (mood < chance)
        {
            Accept(Unit.Id, yes);
        }
        else
        {
            Realm.Dialogue.AddLine(Unit.Id, no);
            Realm.Dialogue.AddLine(null, WhatIsMissing(chance), token.Leave);
        }

        Realm.Dialogue.Show();
        return true;
    }

    /// <summary>
    /// Null means the other is free to come. Otherwise the text gives the time left until
    /// BusyUntil.
    /// </summary>
    private string? WhyNobodyComes() =>
        Realm.IsHeroOutcast ? VisitTexts.NoCompanyForOutcasts
        : Unit.ReleaseIfDue(Now) ? null
        : string.Format(VisitTexts.AwayFor, Unit.DisplayName, Calendar.DurationText(Unit.BusyUntil - Now));

    /// <summary>Whoever is charming enough isn't known well enough.</summary>
    private string WhatIsMissing(int chance)
    {
        var (charm, theirs) = (Realm.Factions.CharmOf(Hero), Realm.Factions.CharmOf(Unit));
        // Equal charm counts as enough, so goodwill is blamed then. A chance below zero is shown
        // as 0.
        var missing = charm < theirs
            ? string.Format(Realm.IsHeroLeader ? VisitTexts.LeadersCharmIsMissing : VisitTexts.CharmIsMissing, Unit.DisplayName, charm, theirs, Math.Max(0, chance))
            : string.Format(VisitTexts.GoodwillIsMissing, Unit.DisplayName, Unit.Goodwill, Math.Max(0, chance));
        return $"{missing} {new Gifts(Realm, Unit).Outlook}";
    }

    /// <summary>The other asks.</summary>
    public void BeAsked()
    {
        if (Realm.IsHeroOutcast)
        {
            Realm.Prompts.Tip(VisitTexts.NoCompanyForOutcasts);
            return;
        }

        var (question, yes, no) = LinesFor(Unit);
        Realm.Dialogue.AddLine(Unit.Id, question);
        // No roll here: the other has already offered, so only the player's choice and the price
        // decide.
        new Menu()
            .AddOpen(VisitTexts.AcceptCompany, AcceptIfPaid, whyNot: RoomTooDear)
            .Add(VisitTexts.DeclineCompany, Decline)
            .Offer(Realm.Dialogue);

        bool AcceptIfPaid()
        {
            // The silver is checked again at the moment of choosing, and false reports that the
            // choice didn't go through.
            if (Realm.Refuses(RoomTooDear))
                return false;

            Accept(Hero.Id, yes);
            return true;
        }

        // Whoever has no other answer may come back with more silver.
        void Decline() => Realm.Dialogue.AddLine(Hero.Id, no, RoomTooDear is null ? token.Leave : null);
    }

    /// <summary>
    /// The speaker is whoever was asked: the other after Ask, the hero after BeAsked.
    /// </summary>
    private void Accept(string speaker, string line)
    {
        Realm.Dialogue.AddLine(speaker, line);
        if (!IsTown && battle.Data.PlaceId != Hero.Faction)
            Realm.Dialogue.AddLine(null, VisitTexts.CompanyAbroad);

        Realm.Dialogue.AddLine(null, Realm.Wording.OneOf(VisitTexts.CompanyBegins), Begin);
    }

    private void Begin()
    {
        // Kept in a local so that the question and the payment use the same sum; outside a town it
        // is 0.
        var price = RoomPrice;
        Visit.Ask(Realm, Unit, IsTown ? string.Format(Realm.Wording.OneOf(VisitTexts.RoomPrice), price) : VisitTexts.CompanyHours, hours =>
        {
            Realm.Progress.Stocks.Pay(Stock.Silver, price);
            token.Leave();
            Realm.Messages.Broadcast(new OpenVisit(Unit, hours));
        }, price);
    }

    /// <summary>Old friends have words of their own; strangers have three ways of putting it.</summary>
    private (string Question, string Yes, string No) LinesFor(Unit asking)
    {
        // The asker's gender picks the set, and the answers in it are worded for the opposite one.
        // Friendship is judged by the other unit, whoever asks.
        var isWoman = asking.Gender == Gender.Woman;
        if (Realm.Factions.Friends.Contains(Unit))
        {
            return isWoman
                ? (VisitTexts.FriendSheAsks, VisitTexts.FriendHeAgrees, VisitTexts.FriendHeDeclines)
                : (VisitTexts.FriendHeAsks, VisitTexts.FriendSheAgrees, VisitTexts.FriendSheDeclines);
        }

        (string Question, string Yes, string No)[] ways = isWoman
            ?
            [
                (VisitTexts.SheAsks1, VisitTexts.HeAgrees1, VisitTexts.HeDeclines1),
                (VisitTexts.SheAsks2, VisitTexts.HeAgrees2, VisitTexts.HeDeclines2),
                (VisitTexts.SheAsks3, VisitTexts.HeAgrees3, VisitTexts.HeDeclines3),
            ]
            :
            [
                (VisitTexts.HeAsks1, VisitTexts.SheAgrees1, VisitTexts.SheDeclines1),
                (VisitTexts.HeAsks2, VisitTexts.SheAgrees2, VisitTexts.SheDeclines2),
                (VisitTexts.HeAsks3, VisitTexts.SheAgrees3, VisitTexts.SheDeclines3),
            ];
        // Only the question is drawn, and its answers are found again by its text. The three
        // questions must therefore differ, or the first match would supply the wrong answers.
        var question = Realm.Wording.Next(nameof(CompanyRequest), [.. ways.Select(way => way.Question)]);
        return Array.Find(ways, way => way.Question == question);
    }
}
