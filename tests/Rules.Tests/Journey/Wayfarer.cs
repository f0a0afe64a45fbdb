/*
 * Plays a life's party journey for tests by standing in for the screen: it subscribes to the
 * requests for battles and awards and answers them in the handlers. A test makes one with New,
 * moves it with GoTo and Step, and reads Fights afterwards. Wins steers the outcome: true or false
 * fells the side that is to lose before each battle step, null leaves the fight to the battle's
 * own rules.
 */
using Mistvale.Core;
using Mistvale.Journey;
using Mistvale.Life;
using Mistvale.Player;

namespace Mistvale.Tests;

/// <summary>Plays the party's journey without a screen: answers, picks prizes, and settles fights or fights them out.</summary>
internal sealed class Wayfarer
{
    private const int MostSteps = 200_000;

    public Wayfarer(Playthrough life, ScriptedPlayer player)
    {
        Life = life;
        Player = player;
        Game.Open();
        life.Messages.Subscribe<RequestTeamBattle>(_ => Fight());
        life.Messages.Subscribe<RequestDuel>(_ => Fight());
        life.Messages.Subscribe<OpenAwards>(request =>
        {
            for (var i = 0; !request.Choice.IsTaken; i++)
                request.Choice.Toggle(i);
        });
    }

    public Playthrough Life { get; }

    public ScriptedPlayer Player { get; }

    public PartyJourney Game => Life.Party;

    /// <summary>Who wins; none for an honest fight.</summary>
    public bool? Wins { get; set; } = true;

    public int Fights { get; private set; }

    public static Wayfarer New(int seed = 1, SaveStore? saves = null, HandTurnedTime? time = null)
    {
        var player = new ScriptedPlayer();
        var host = new LifeHost
        {
            Catalogues = TestWorld.Catalogues,
            Prompts = player,
            Saves = saves,
            Clock = new ServerClock(time ?? new HandTurnedTime()),
        };
        return new Wayfarer(TestWorld.NewLife(seed, host: host), player);
    }

    public void Listen() => Player.Listen(Game.Dialogue);

    public void Step()
    {
        Game.Step();
        Listen();
    }

    public void GoTo(string stop)
    {
        Game.Team.AddProvisions(100);
        Game.TravelTo(Game.FindStop(stop)!);
    }

    private void Fight()
    {
        Fights++;
        // Takes the last fielded member out until nothing bars the fight. Should nobody be left
        // while something still bars it, Last throws, so the loop cannot hang there.
        while (Game.WhyNotFight is not null)
            Game.ToggleFielded(Game.Team.Fielded.Last());

        if (Wins is not null)
            Game.Team.HealAll(1);

        Game.StartFight();
        for (var step = 0; Life.IsInBattle && step < MostSteps; step++)
        {
            if (Wins is { } wins)
                Favour(wins);

            Life.Battle.Step();
            if (!Life.Battle.AwaitsCommand)
                continue;

            Life.Battle.HeroUnit!.Ai.AutoPlay = true;
            Life.Battle.HeroUnit.Ai.TakeTurn();
        }

        // A battle still running after MostSteps fails here instead of looping on.
        Assert.False(Life.IsInBattle);
    }

    /// <summary>The losing side trips over its own feet.</summary>
    private void Favour(bool party)
    {
        // Reads as (unit.Side == HeroSide) != party: with party true it picks the foes, with false
        // the hero's own side.
        foreach (var unit in Life.Battle.Units.Where(unit => !unit.IsDown && unit.Side == Life.Battle.HeroSide != party).ToArray())
            unit.Unit.Hp = 0;
    }
}
