/*
 * Runs a stop at a hall along two paths from one menu. Joining sets Team.HasJoined, after which
 * Step hands over to the base class and the stages built in the constructor. Challenging starts a
 * series: AnnounceBout tells of a bout, NextBout asks for the fight, and OnFought goes on to the
 * next, settles the victory or loses the series. The bout number lives in the game's progress and
 * not here, so a new encounter at the same stop can take the series up again.
 */
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>
/// The door of a hall. For a fee the party stays and takes part in the day; for less it may challenge the house, one team
/// after the other. A beaten hall takes no more challenges until all twelve were beaten.
/// </summary>
internal sealed class FactionEncounter : Encounter
{
    private const int Stages = 3;
    private const int CoinsPerCycle = 150;

    private readonly Journey journey;
    private readonly RouteHall hall;
    private readonly IReadOnlyList<string> fighters;

    public FactionEncounter(PartyJourney game, Journey journey, RouteStop stop, RouteHall hall)
        : base(game, stop)
    {
        this.journey = journey;
        this.hall = hall;
        fighters = game.Realm.Catalogues.Opponents.MembersOf(hall.Id);
        // HallDay reads the hall and its fighters, so both fields are set before the stages are
        // built.
        for (var stage = 0; stage < Stages; stage++)
            AddStage(HallDay());
    }

    public override int Tier => hall.Tier;

    /// <summary>A series that was broken off goes on where it was; the floor is paid for.</summary>
    public override void Greet()
    {
        if (NextNumber > 0)
            AnnounceBout();
        else if (!Team.HasJoined)
            ShowMenu();
    }

    /// <summary>Guests have their day in the hall. Everybody else is still at the door.</summary>
    public override void Step()
    {
        if (Team.HasJoined)
            base.Step();
        else
            ShowMenu();
    }

    /// <summary>Between two bouts that is "rather not".</summary>
    public override void WalkOff()
    {
        // Journey.Arrive calls this before it changes the stop, so an open series is closed as
        // lost and doesn't follow the party to the next hall.
        if (NextNumber > 0)
            LoseSeries();
    }

    /// <summary>
    /// Zero means that no series is open; otherwise this is the bout to be fought next, counted
    /// from 1. Greet and WalkOff go by it, so whatever ends a series has to put it back to zero.
    /// </summary>
    private int NextNumber
    {
        get => Game.Progress.HallBout;
        set => Game.Progress.HallBout = value;
    }

    /// <summary>Everyday things twice, then whoever is about.</summary>
    private IEnumerable<RoadOption> HallDay()
    {
        RoadEvent[] daily = [HallEvents.Purse, HallEvents.Kitchen, HallEvents.Lesson, HallEvents.Rest];
        foreach (var something in daily.Concat(daily))
            yield return new RoadOption(something);

        yield return new RoadOption(new SparringGroup(hall), Random.Next(1, 4));
        // The hall counts its people from 1, so number 1 is fighters[0].
        foreach (var id in hall.People.Select(number => fighters[number - 1]))
        {
            // Only the first of a trio brings the trio along; another of its members gets two
            // helpers like anyone else.
            var company = hall.Trio?[0] == id ? hall.Trio : null;
            var count = company?.Count ?? (Random.Next(2) == 0 ? Random.Next(1, 4) : 1);
            // HallFellow takes its fighters from the front of this list, so the one spoken to has
            // to stand first.
            yield return new RoadOption(new HallFellow(Game.Realm.Units.CreateChallenger(id), company ?? [id, hall.Helper, hall.Helper]), count);
        }
    }

    private void ShowMenu()
    {
        // Merit equal to the hall's is enough. Below it even the goods stay out of reach, and only
        // the way back or on is offered.
        if (Team.Merit < hall.Merit)
        {
            Tell(string.Format(JourneyTexts.HallTooEarly, Stop.Name, hall.Merit, Team.Merit));
            journey.OfferMove();
            return;
        }

        Offer([JourneyTexts.Leave, JourneyTexts.HallJoin, JourneyTexts.HallChallenge, JourneyTexts.HallGoods], answer =>
        {
            switch (answer)
            {
                case 0:
                    journey.OfferMove();
                    break;
                case 1:
                    AskToJoin();
                    break;
                case 2:
                    AskToChallenge();
                    break;
                default:
                    Game.Offers.BuildAndPost(OfferKind.Hall, hall.ShopTier, hall.Host);
                    ShowMenu();
                    break;
            }
        });
    }

    private void AskToJoin()
    {
        // The sign tells the kind of limit: 20 turns away morale 19, -10 turns away morale 11 but
        // admits 10, and 0 admits everybody.
        if (hall.Morale > 0 && Team.Morale < hall.Morale)
            Refuse(string.Format(JourneyTexts.HallTooGloomy, hall.Morale, Team.Morale));
        else if (hall.Morale < 0 && Team.Morale > -hall.Morale)
            Refuse(string.Format(JourneyTexts.HallTooCheerful, -hall.Morale, Team.Morale));
        else
        {
            Say(hall.Host, string.Format(JourneyTexts.HallFee, hall.Fee));
            Say(hall.Host, JourneyTexts.HallRules);
            Offer([string.Format(JourneyTexts.PayCoppers, hall.Fee), JourneyTexts.Decline], answer =>
            {
                // Whoever chooses to pay but can't lands in the menu again, without the parting
                // words that belong to answer 1.
                if (answer == 0 && Pay(hall.Fee))
                {
                    // Set before the first event, since from now on Step goes by it.
                    Team.HasJoined = true;
                    Say(hall.Host, JourneyTexts.HallWelcome);
                    base.Step();
                    return;
                }

                if (answer == 1)
                    Tell(JourneyTexts.HallAnotherTime);
                ShowMenu();
            });
        }
    }

    private void Refuse(string reason)
    {
        Say(hall.Host, reason);
        ShowMenu();
    }

    private void AskToChallenge()
    {
        // Asked before the fee is named, so nobody pays for a hall already beaten in this round.
        if (Game.Progress.ClearedGroups.Contains(hall.Id))
        {
            Refuse(JourneyTexts.HallBeatenAlready);
            return;
        }

        Tell(JourneyTexts.HallListens);
        Say(hall.Host, string.Format(JourneyTexts.HallChallengeFee, hall.ChallengeFee, hall.Bouts.Count));
        Offer([string.Format(JourneyTexts.PayCoppers, hall.ChallengeFee), JourneyTexts.Decline], answer =>
        {
            if (answer == 0 && Pay(hall.ChallengeFee))
            {
                // Has to come before AnnounceBout, which picks its text by this number and leads
                // on to NextBout, which picks the opponents by it.
                NextNumber = 1;
                AnnounceBout();
                return;
            }

            if (answer == 1)
                Tell(JourneyTexts.HallAnotherTime);
            ShowMenu();
        });
    }

    private void NextBout()
    {
        // A bout is a list of numbers: 2 is fighters[1], 0 the helper, anything below zero the
        // host. So 2, 0, -1 makes three foes, and a fighter who travels with the party is replaced
        // by the helper.
        string[] names = [.. hall.Bouts[NextNumber - 1].Select(Fighter)];
        Game.AskToFight(Game.MakeFoes(Tier, names.Length, names), names.Length, OnFought);
    }

    /// <summary>Nobody fights the friends he travels with.</summary>
    private string Fighter(int number) => number switch
    {
        0 => hall.Helper,
        < 0 => hall.Host,
        _ when Team.Has(fighters[number - 1]) => hall.Helper,
        _ => fighters[number - 1],
    };

    private void AnnounceBout() =>
        Tell(string.Format(NextNumber == 1 ? JourneyTexts.HallMakesRoom : Game.Realm.Wording.OneOf(JourneyTexts.HallNextBout), NextNumber, hall.Bouts.Count), NextBout);

    private void OnFought(bool won)
    {
        // In a hall with three bouts, winning the second makes the number 3 and goes on; winning
        // the third falls through to the prizes.
        if (won && NextNumber < hall.Bouts.Count)
        {
            NextNumber++;
            ServeSoup();
            AnnounceBout();
            return;
        }

        if (won)
        {
            NextNumber = 0;
            // Has to run before the host speaks: it notes the hall whose prizes HallPrizes.Offer
            // then looks up.
            var coins = SettleVictory();
            Say(hall.Host, JourneyTexts.HallBeaten, new HallPrizes(Game).Offer);
            // This hall has just been added, so an empty list means that SettleVictory closed the
            // round and cleared it.
            if (Game.Progress.ClearedGroups.Count == 0)
                TellEndOfRound(coins);
            else
                Tell(coins);
        }
        else
        {
            LoseSeries();
        }

        ShowMenu();
    }

    /// <summary>Whoever won at least one bout does not go with empty hands. In each round of the ring that is so once.</summary>
    private void LoseSeries()
    {
        var progress = Game.Progress;
        // Taken before the number is reset. Losing bout 3, or leaving before it, counts as two
        // beaten.
        var beaten = NextNumber - 1;
        NextNumber = 0;
        if (beaten == 0 || progress.ConsolingHalls.Contains(hall.Id))
        {
            Say(hall.Host, string.Format(beaten == 0 ? JourneyTexts.HallLost : JourneyTexts.HallLostAgain, beaten));
            return;
        }

        // Noted before the callback below can ask for the prizes; the entry after it keeps the
        // same hall from consoling twice in a round.
        progress.PrizeHall = hall.Id;
        progress.ConsolingHalls.Add(hall.Id);
        Say(hall.Host, string.Format(JourneyTexts.HallConsoles, beaten), new HallPrizes(Game).Offer);
    }

    /// <summary>Twelve halls are behind them, and the whole ring has heard of it. They stay beaten until they ask again.</summary>
    private void TellEndOfRound(string coins)
    {
        // Stays on until the callback of the cooper's line takes it back.
        IsEndOfRound = true;
        Tell(JourneyTexts.RoundOver);
        Tell(coins);
        if (!Game.Progress.HasFirstParcel)
            Tell(JourneyTexts.RoundParcel);

        Say(SettingOut.Fiddler, JourneyTexts.RoundSong);
        Say(SettingOut.Cooper, JourneyTexts.RoundHome, () => IsEndOfRound = false);
        Reply(string.Format(JourneyTexts.RoundAgain, Game.Progress.Cycle + 1));
    }

    /// <summary>The hall is beaten, and the party may pick from its table. Answers what there is to tell about the coins.</summary>
    private string SettleVictory()
    {
        var progress = Game.Progress;
        // Whole tens of the second prize's count, plus one: a count of 25 gives 3 coins. A hall
        // therefore needs at least two prizes.
        var coins = (hall.Prizes[1].Count / 10) + 1;
        progress.PrizeHall = hall.Id;
        progress.AddCoins(coins);
        progress.ClearedGroups.Add(hall.Id);
        // Short of the full ring only this hall's coins are paid. With the last hall the code
        // below opens a new round, in which every hall can be challenged and can console again.
        if (progress.ClearedGroups.Count < Game.Realm.Catalogues.Route.Halls.Count)
            return string.Format(JourneyTexts.HallCoins, coins);

        progress.ClearedGroups.Clear();
        progress.ConsolingHalls.Clear();
        progress.AddCycle();
        // Reads the cycle after AddCycle, so the bonus belongs to the round that begins: a cycle
        // of 2 pays 300.
        var bonus = progress.Cycle * CoinsPerCycle;
        progress.AddCoins(bonus);
        return string.Format(JourneyTexts.AllHallsBeaten, coins, bonus);
    }
}
