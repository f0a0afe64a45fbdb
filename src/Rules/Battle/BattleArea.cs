using System.Numerics;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>One area of the field: where units stand, whom they can reach, what the ground does for them.</summary>
public sealed class BattleArea
{
    /// <summary>A battle with few finds still hides up to so many in one area.</summary>
    private const int LeastDraw = 4;

    private readonly BoardArea board;
    private readonly ArenaArea ground;
    private readonly Dictionary<BattleArea, int> steps = [];

    internal BattleArea(BoardArea board, ArenaArea ground)
    {
        this.board = board;
        this.ground = ground;
        Ground = Ground.Of(ground.Terrain);
        Spots = [.. board.Spots.Select(step => new StandingSpot(this, new Vector2(board.X + step, board.Y)))];
    }

    /// <summary>"far-left"; the same on every arena.</summary>
    public string Id => board.Id;

    public Vector2 Centre => new(board.X, board.Y);

    /// <summary>Size of the figures that stand here.</summary>
    public float Scale => board.Scale;

    /// <summary>Lies between others: who holds it decides who may pass.</summary>
    public bool IsLink => board.IsLink;

    public bool IsHeroStart => board.IsHeroStart;

    /// <summary>Where somebody comes in whom all shall see.</summary>
    public bool IsEntry => board.IsEntry;

    public Terrain Terrain => ground.Terrain;

    public Ground Ground { get; }

    public AreaService Service => ground.Service;

    public bool CanBeSearched => Service == AreaService.None && !IsLink;

    public IReadOnlyList<StandingSpot> Spots { get; }

    public IReadOnlyList<BattleArea> Neighbours { get; internal set; } = [];

    /// <summary>Waiting to be found, the last one first.</summary>
    public List<Item> HiddenItems { get; } = [];

    /// <summary>Ids of things that running tasks look for here.</summary>
    public List<string> TaskItems { get; } = [];

    public IEnumerable<BattleUnit> Units => Spots.Where(spot => spot.Unit is not null).Select(spot => spot.Unit!);

    public bool IsFull => !Spots.Any(spot => spot.IsFree);

    public bool Hides(Item item) => ground.Hides.Contains(item.Category);

    public StandingSpot? SpotOf(BattleUnit unit) => Spots.FirstOrDefault(spot => spot.Unit == unit);

    /// <summary>The free spot nearest to a point.</summary>
    public StandingSpot? FindFreeSpot(Vector2 near) =>
        Spots.Where(spot => spot.IsFree).MinBy(spot => Vector2.Distance(spot.Position, near));

    /// <summary>Any free spot.</summary>
    public StandingSpot? FindFreeSpot(RandomSource random) => random.Pick(Spots.Where(spot => spot.IsFree).ToArray());

    /// <summary>Areas to cross on the shortest way.</summary>
    public int StepsTo(BattleArea other)
    {
        if (steps.Count == 0)
            MeasureSteps();

        return steps[other];
    }

    /// <summary>Puts a unit here at once. It may take the place of somebody who has fallen.</summary>
    public void Place(BattleUnit unit, StandingSpot? spot = null)
    {
        unit.Area?.Remove(unit);
        spot ??= FindFreeSpot(unit.Battle.Random)
            ?? throw new InvalidOperationException($"{unit} finds no room in {Id}: ask whether it is full.");

        spot.Unit = unit;
        unit.Area = this;
        unit.HomePosition = spot.Position;
    }

    public void Remove(BattleUnit unit)
    {
        if (SpotOf(unit) is { } spot)
            spot.Unit = null;
    }

    /// <summary>Takes a handful of the battle's finds that can lie here. Answers whether it took any.</summary>
    internal bool HideSome(List<Item> finds, int total, RandomSource random)
    {
        var most = total < LeastDraw * LeastDraw ? LeastDraw : total / LeastDraw;
        var looks = random.Next((most / 2) + 1, most);
        var hidden = HiddenItems.Count;
        for (var i = finds.Count - 1; i >= 0 && looks > 0; i--, looks--)
        {
            if (!Hides(finds[i]))
                continue;

            HiddenItems.Add(finds[i]);
            finds.RemoveAt(i);
        }

        return HiddenItems.Count > hidden;
    }

    private void MeasureSteps()
    {
        steps[this] = 0;
        var open = new Queue<BattleArea>([this]);
        while (open.TryDequeue(out var area))
        {
            foreach (var next in area.Neighbours)
            {
                if (steps.TryAdd(next, steps[area] + 1))
                    open.Enqueue(next);
            }
        }
    }
}
