using System.Numerics;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>
/// Six in shallow water: a fighter and two friends against three foes, of whom two stand side by side and one far off.
/// Some are hurt or ill before it begins, in odd rounds with other things than in even ones. Whatever happens then, <see cref="Tell"/> says in one line what it did to whom.
/// </summary>
internal sealed class Scene
{
    /// <summary>What the hero has of everything.</summary>
    private const int Start = 1000;

    private readonly TestField stage = new();
    private readonly Dictionary<string, BattleUnit> cast;
    private Dictionary<string, Dictionary<string, int>> before = [];
    private int eventsBefore;

    /// <param name="fighter">Whom it is about.</param>
    /// <param name="round">From which on it is played.</param>
    /// <param name="near">The foe beside him, when it is about that one.</param>
    public Scene(Unit fighter, int round, Unit? near = null)
    {
        Fighter = stage.AddFriend(fighter);
        Friend = stage.AddFriend(TestField.Somebody(20000, 350, 250, 150, 120));
        Near = stage.AddFoe(near ?? TestField.Somebody(40000, 500, 200, 150, 260));
        Beside = stage.AddFoe(TestField.Somebody(30000, 300, 400, 100, 90));
        Far = stage.AddFoe(TestField.Somebody(50000, 700, 100, 50, 300));
        cast = new()
        {
            ["fighter"] = Fighter,
            ["friend"] = Friend,
            ["hero"] = Hero,
            ["near"] = Near,
            ["beside"] = Beside,
            ["far"] = Far,
        };

        var water = new BattleArea(
            new BoardArea { Id = "water", Spots = [0, 90, 180, 300, 420, 900], Neighbours = [] },
            new ArenaArea { At = "water", Terrain = Terrain.Water });
        foreach (var (unit, spot) in cast.Values.Zip(water.Spots))
        {
            water.Place(unit, spot);
            unit.Position = unit.HomePosition;
        }

        Hero.Unit.SetCoreStats(new(20000, 400, 300, 0, 0));
        Hero.Unit.Heal(16000);
        Fighter.Unit.Wound(3000);
        Friend.Unit.Wound(2000);
        Near.Unit.Wound(4000);
        Beside.Unit.Wound(round % 2 == 1 ? 8000 : 24500);
        Far.Unit.Wound(9000);
        Near.AddDefence(80);
        Beside.Status.InflictPoison(4);
        Far.Status.InflictWeakness(3);
        if (round % 2 == 1)
        {
            Near.Status.InflictExposure(5);
            Near.Status.InflictConfusion(2);
        }
        else
        {
            Near.Status.InflictCripple(5);
            Near.Status.InflictWeakness(2);
        }

        stage.Battle.Round = round;
    }

    private Stocks Stocks => stage.Realm.Progress.Stocks;

    public BattleUnit Fighter { get; }

    public BattleUnit Friend { get; }

    public BattleUnit Hero => stage.Hero;

    public BattleUnit Near { get; }

    public BattleUnit Beside { get; }

    public BattleUnit Far { get; }

    public BattleController Battle => stage.Battle;

    /// <summary>Dice that fall low at first, or high. A low roll against a chance succeeds.</summary>
    public static int FindDice(bool low)
    {
        var dice = 1;
        while (Rolls(dice).Any(roll => low ? roll >= 25 : roll is < 65 or > 90))
            dice++;

        return dice;

        static IEnumerable<int> Rolls(int dice)
        {
            var random = new RandomSource(dice);
            return Enumerable.Range(0, 4).Select(_ => random.Percent());
        }
    }

    /// <summary>From here on everything counts, and the dice are the scene's own.</summary>
    public void Begin(int dice)
    {
        Battle.Random.State = new RandomSource(dice).State;
        before = cast.ToDictionary(member => member.Key, member => ValuesOf(member.Value));
        eventsBefore = stage.Events.Count;
        foreach (var stock in Enum.GetValues<Stock>())
            Stocks.Add(stock, Start - Stocks[stock]);
    }

    /// <summary>The fighter strikes the nearest foe, and whoever else the blow leads to.</summary>
    public void Strike(Weapon weapon)
    {
        Assert.True(Fighter.StartAction(Near, weapon));
        for (var step = 0; step < 4000 && Fighter.CurrentAction is not null; step++)
            Fighter.Step();

        Assert.Null(Fighter.CurrentAction);
    }

    /// <summary>All six take their turns as the battle calls them, and strike whom they are told to, or rest.</summary>
    public void PlayRounds(int count, Func<BattleUnit, (BattleUnit Target, Weapon Weapon)?> order)
    {
        foreach (var unit in cast.Values)
            unit.Ai.AutoPlay = false;

        var last = Battle.Round + count;
        BattleUnit? struck = null;
        BattleUnit? asked = Hero;
        Battle.Happened += happened => asked = happened is BattleEvent.CommandAwaited { Hero: var unit } ? unit : asked;
        for (var step = 0; step < 9000 && Battle.Round < last; step++)
        {
            if (asked is { IsBusy: false } unit)
            {
                asked = null;
                if (unit == struck || order(unit) is not ({ IsDown: false } target, { } weapon) || !unit.StartAction(target, weapon))
                    unit.SkipTurn();

                struck = unit;
            }

            Battle.Step();
        }

        Assert.Equal(last, Battle.Round);
    }

    /// <summary>Everybody in whom something has changed, and by how much.</summary>
    public string Tell()
    {
        var told = new List<string>();
        foreach (var (name, unit) in cast)
        {
            var now = ValuesOf(unit);
            var changes = now.Where(value => value.Value != before[name][value.Key]).Select(value => $"{value.Key} {value.Value - before[name][value.Key]:+0;-0}");
            var line = string.Join(", ", changes);
            if (line != "")
                told.Add($"{name}: {line}");
        }

        foreach (var stock in Enum.GetValues<Stock>().Where(stock => Stocks[stock] != Start))
            told.Add($"{stock.ToString().ToLowerInvariant()} {Stocks[stock] - Start:+0;-0}");

        var events = stage.Events.Skip(eventsBefore).ToArray();
        told.Add($"{events.OfType<BattleEvent.BlowLanded>().Count()} blows, {events.OfType<BattleEvent.Dodged>().Count()} dodged");
        return string.Join("; ", told);
    }

    private static Dictionary<string, int> ValuesOf(BattleUnit unit)
    {
        var values = new Dictionary<string, int>
        {
            ["hp"] = unit.Hp,
            ["attack"] = unit.Attack,
            ["defence"] = unit.Defence,
            ["agility"] = unit.Agility,
            ["spirit"] = unit.Spirit,
            ["points"] = unit.ActionPoints,
            ["charge"] = unit.Moves.Sum(move => move.ChargePercent),
            ["accuracy"] = unit.Accuracy,
            ["penetration"] = unit.Penetration,
            ["critical"] = unit.CritChance,
            ["critical damage"] = unit.CritDamage,
            ["place"] = (int)Vector2.Distance(unit.HomePosition, Vector2.Zero),
        };
        foreach (var effect in unit.Status.All)
            values[effect.Kind.ToString().ToLowerInvariant()] = effect.Strength;

        return values;
    }
}
