using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Walks the ring: lets each stop have its say, and every fifth step asks whether to move on.</summary>
public sealed class Journey
{
    private const int StepsBetweenMoves = 5;

    private readonly PartyJourney game;

    public Journey(PartyJourney game)
    {
        this.game = game;
        Here = Reach(game.Stop);
        Here.StageIndex = game.Team.PlaceProgress;
    }

    /// <summary>What is going on at the stop.</summary>
    public Encounter Here { get; private set; }

    private RouteStop Previous => game.Stops[(Here.Stop.Index + game.Stops.Count - 1) % game.Stops.Count];

    private RouteStop Next => game.Stops[(Here.Stop.Index + 1) % game.Stops.Count];

    /// <summary>Whoever still travels alone has not set out. Broken off, the first evening is told again.</summary>
    public void SetOut()
    {
        if (game.Team.Members.Count > 1)
            return;

        game.BeginStep();
        new SettingOut(Here).Tell();
    }

    /// <summary>After every fifth step one moves on, or stays for five more.</summary>
    public void Step()
    {
        if (game.Team.StepCount >= StepsBetweenMoves * (Here.StageIndex + 1))
            OfferMoveOrStay();
        else
            Here.Step();
    }

    /// <summary>Back or on, and nothing else.</summary>
    public void OfferMove() => Here.Offer(
        [string.Format(JourneyTexts.MoveBack, Previous.Name), string.Format(JourneyTexts.MoveOn, Next.Name)],
        answer => Arrive(answer == 0 ? Previous : Next));

    public void Arrive(RouteStop stop)
    {
        Here.WalkOff();
        var team = game.Team;
        (team.PlaceIndex, team.PlaceName) = (stop.Index, stop.Id);
        (team.PlaceProgress, team.StepCount, team.HasJoined) = (0, 0, false);
        game.IsHealingRefused = game.IsLeftAlone = false;
        Here = Reach(stop);
        game.Realm.Messages.Broadcast(new StopReached(stop));
        Here.Greet();
        game.Realm.SaveSoon();
    }

    private Encounter Reach(RouteStop stop)
    {
        var encounter = EncounterFactory.Create(game, this, stop);
        encounter.Random = game.Realm.Random;
        return encounter;
    }

    private void OfferMoveOrStay()
    {
        if (Here.IsLastStage)
        {
            OfferMove();
            return;
        }

        Here.Offer(
            [string.Format(JourneyTexts.MoveBack, Previous.Name), JourneyTexts.Stay, string.Format(JourneyTexts.MoveOn, Next.Name)],
            answer =>
            {
                if (answer == 1)
                    Stay();
                else
                    Arrive(answer == 0 ? Previous : Next);
            });
    }

    /// <summary>One gets to know a place by staying.</summary>
    private void Stay()
    {
        game.Team.PlaceProgress = ++Here.StageIndex;
        Here.Step();
    }
}
