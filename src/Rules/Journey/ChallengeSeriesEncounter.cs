/*
 * Runs a ladder of fights for coins, driven by callbacks from the dialogue. OfferEntry takes the
 * fee, OfferStage asks before a stage, BeginStage draws the teams, and PresentBout and OnFought
 * alternate until five wins or a loss. Progress.SeriesStage decides where one stands: zero means
 * no run, anything above it a run under way. The teams and the bout number live only here;
 * Progress keeps just the names of the team being faced.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>
/// Bouts at the Noon Stone, paid in road coins. Five won in a row are a stage; one lost ends the run. The entry doubles
/// with each run of a day, and for the price of all stages before it one goes on from the best.
/// </summary>
internal sealed class ChallengeSeriesEncounter(PartyJourney game, Journey journey, RouteStop stop) : Encounter(game, stop)
{
    private const string Witness = "unit.pole-anchor";
    private const int BoutsOfAStage = 5;
    private const int FightersOfATeam = 3;
    private const int FirstFee = 10;
    private const int HighestFee = 320;
    /// <summary>
    /// Stages 0 to 3 are tier 1, 4 to 7 tier 2, and from 20 on it stays at 6.
    /// </summary>
    private const int StagesPerTier = 4;
    private const int HighestTier = 6;

    private const char Comma = ',';

    private readonly List<string[]> opponents = [];
    private int bout;

    private PartyProgress Progress => Game.Progress;

    /// <summary>Every few stages the better ones come.</summary>
    public override int Tier => Math.Min(HighestTier, 1 + (Progress.SeriesStage / StagesPerTier));

    public override void Greet() => Step();

    public override void Step()
    {
        // Set anew at each step, since LeaveArena lifts the refusal while the run itself stays
        // open.
        Game.IsHealingRefused = Progress.SeriesStage > 0;
        if (Progress.SeriesStage > 0)
            OfferStage();
        else
            Say(Witness, JourneyTexts.ArenaGreeting, OfferEntry);
    }

    private void OfferStage()
    {
        Tell(JourneyTexts.ArenaReady);
        Offer([string.Format(JourneyTexts.ArenaFight, Progress.SeriesStage), JourneyTexts.Leave], answer =>
        {
            if (answer == 0)
                BeginStage();
            else
                LeaveArena();
        });
    }

    private void OfferEntry()
    {
        var fee = FeeOfToday();
        // With a fee of 20 and a best stage of 5, going on costs 100 coins.
        var resume = fee * Progress.BestSeriesStage;
        Say(Witness, string.Format(JourneyTexts.ArenaFee, fee, Progress.Coins, HighestFee));
        // An empty label keeps the second place, so that Leave is answer 2 either way. With a best
        // stage of 1, going on would be the same as entering.
        OfferUntil(
            [
                string.Format(JourneyTexts.ArenaEnter, fee),
                Progress.BestSeriesStage > 1 ? string.Format(JourneyTexts.ArenaResume, Progress.BestSeriesStage, resume) : "",
                JourneyTexts.Leave,
            ],
            answer =>
            {
                if (answer == 2)
                {
                    LeaveArena();
                    return true;
                }

                return Enter(answer == 0 ? fee : resume, answer == 0 ? 1 : Progress.BestSeriesStage);
            });
    }

    private int FeeOfToday()
    {
        if (Progress.SeriesFeeDay != Game.Today)
            (Progress.SeriesFeeDay, Progress.SeriesFee) = (Game.Today, FirstFee);

        // Enter doubles without a limit and the cap is put on here: 10, 20, 40, up to 320 for the
        // rest of the day.
        return Progress.SeriesFee = Math.Min(Progress.SeriesFee, HighestFee);
    }

    /// <summary>Whoever is short of coins keeps the choice.</summary>
    private bool Enter(int price, int stage)
    {
        if (Game.Realm.Refuses(Game.MissingCoins(price)))
            return false;

        Progress.AddCoins(-price);
        Progress.ReachSeriesStage(stage);
        Progress.SeriesFee *= 2;
        Game.IsHealingRefused = true;
        OfferStage();
        Game.Realm.SaveSoon();
        return true;
    }

    /// <summary>Whoever was about to fight when the journey was broken off is still waiting.</summary>
    private void BeginStage()
    {
        // Starts at the first bout even if the run was broken off at the fourth; the team faced
        // then comes first, unless one of them has joined the party.
        bout = 0;
        opponents.Clear();
        if (Progress.SeriesOpponents?.Split(Comma) is { } waiting && !waiting.Any(Team.Has))
            opponents.Add(waiting);

        // Nobody fights the friends he travels with.
        var pool = Game.Realm.Catalogues.Opponents.Pool.Where(id => !Team.Has(id)).ToList();
        Random.Shuffle(pool);
        // With a team waiting the list can hold six, of which five are fought. The last chunk may
        // be short, but PresentBout needs an entry for each bout.
        opponents.AddRange(pool.Chunk(FightersOfATeam).Take(BoutsOfAStage));
        PresentBout();
    }

    private void PresentBout()
    {
        var names = opponents[bout];
        // Set before the fight and cleared in OnFought, so a name is left here only while a bout
        // is open.
        Progress.SeriesOpponents = string.Join(Comma, names);
        var team = Game.MakeFoes(Tier, FightersOfATeam, names);
        Say(
            Witness,
            string.Format(JourneyTexts.ArenaBout, Progress.SeriesStage, bout + 1, TextList.Join([.. team.Members.Select(unit => unit.DisplayName)])),
            () => Game.AskToFight(team, FightersOfATeam, OnFought));
    }

    private void OnFought(bool won)
    {
        Progress.SeriesOpponents = null;
        if (!won)
        {
            Progress.SeriesStage = 0;
            Game.IsHealingRefused = false;
            Say(Witness, JourneyTexts.ArenaLost);
            OfferEntry();
        }
        else if (++bout < BoutsOfAStage)
        {
            ServeSoup();
            PresentBout();
        }
        else
        {
            ServeSoup();
            // The text is put together before the stage goes up, so it names the one just won.
            Say(Witness, string.Format(JourneyTexts.ArenaStageWon, Progress.SeriesStage), OfferStage);
            Progress.ReachSeriesStage(Progress.SeriesStage + 1);
        }
    }

    private void LeaveArena()
    {
        Game.IsHealingRefused = false;
        journey.OfferMove();
    }
}
