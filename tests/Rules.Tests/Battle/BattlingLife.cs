using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>
/// A life whose hero can take a lot, and a player who answers for him. Whoever must fall is felled by the test; the
/// rest of the battle runs as it does.
/// </summary>
internal sealed class BattlingLife
{
    public BattlingLife(string faction = FactionIds.CopperToll, int seed = 1, SaveStore? saves = null)
    {
        Life = TestWorld.NewLife(seed, faction, TestWorld.Host(Player, saves));
        Life.Hero.SetCoreStats(new CoreStats(1000000, 1000, 1000, 1000, 1000));
        Life.Progress.Tasks.Active.Clear();
        Life.Dialogue.Clear();
        Battle.Happened += told =>
        {
            if (told is BattleEvent.Logged line)
                Log.Add(line.Text);
            else if (told is BattleEvent.FightDecided { Outcome.Lines: var lines })
                Read.AddRange(lines);
        };
    }

    public ScriptedPlayer Player { get; } = new();

    public Playthrough Life { get; }

    public BattleController Battle => Life.Battle;

    /// <summary>Everything that the player was told or asked.</summary>
    public List<string> Read => Player.Read;

    /// <summary>The lines of the battle's log.</summary>
    public List<string> Log { get; } = [];

    public GameEvent TakeOn(string task)
    {
        var taken = Life.Events.Build(task, fileDirectly: true)!;
        Player.Listen(Life.Dialogue);
        return taken;
    }

    public void StartAt(string place, BattleKind kind = BattleKind.PlaceVisit)
    {
        Life.Progress.CurrentPlace = place;
        BattleData.StartBattle(Life, place, kind);
        Player.Listen(Life.Dialogue);
    }

    /// <summary>Something happens in the world, and the talk that follows is listened to.</summary>
    public void Tell(Message message)
    {
        Life.Messages.Broadcast(message);
        Player.Listen(Life.Dialogue);
    }

    /// <summary>Makes the hero one of another faction.</summary>
    public void Join(string faction, int rank)
    {
        Life.Factions.EnsureFaction(faction);
        Life.Factions.TransferMember(Life.Hero, faction);
        Life.Hero.Rank = rank;
    }

    /// <summary>His hall would have him rise, and nobody has had time to tell him.</summary>
    public News HearOfTheNextRank()
    {
        Life.Hero.LevelUpTo(Promotion.LevelFrom(Life.Hero.Rank));
        Life.Progress.Means.FactionTasksDone = Promotion.TasksFrom(Life.Hero.Rank);
        new Promotion(Life).Consider();
        return Assert.Single(Life.Progress.Untold, news => news.Place == Life.Hero.Faction);
    }

    public void FellUntil(Func<bool> holds, Func<BattleUnit, bool> falls) => RunUntil(holds, () =>
    {
        // Once it is decided, nobody falls again.
        foreach (var unit in Battle.Units.Where(unit => falls(unit) && !unit.IsDown && !Battle.IsConcluding).ToArray())
        {
            unit.LastAttacker = Battle.HeroUnit;
            unit.Unit.Hp = 0;
        }
    });

    /// <summary>Lets the others act until the hero is asked what to do.</summary>
    public void WaitForCommand()
    {
        for (var step = 0; step < 60000 && !Battle.AwaitsCommand; step++)
        {
            Battle.HeroUnit?.Ai.AutoPlay = false;
            Battle.Step();
            Player.Listen(Life.Dialogue);
        }

        Assert.True(Battle.AwaitsCommand, "Nobody asked the hero.");
    }

    /// <summary>Lets the battle run until something holds, and everything is read that there is to say about it.</summary>
    public void RunUntil(Func<bool> holds, Action? each = null)
    {
        for (var step = 0; step < 60000 && (!holds() || Battle.IsConcluding); step++)
        {
            if (Battle.HeroUnit is { } hero)
            {
                var waited = Battle.AwaitsCommand;
                hero.Ai.AutoPlay = !Battle.IsConcluding;
                if (waited)
                    hero.Ai.TakeTurn();
            }

            each?.Invoke();
            Battle.Step();
            Player.Listen(Life.Dialogue);
        }

        Assert.True(holds(), $"It did not come to that by round {Battle.Round}.");
    }
}
