using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The nine stocks of the hero's house, and the stores that limit five of them.</summary>
public sealed class Stocks
{
    public const int RoomPerLevel = 1000;

    private const int RoomOfLevelZero = 5000;
    private const int Credit = 1000;

    private static readonly int StockCount = Enum.GetValues<Stock>().Length;

    private readonly int[] amounts = new int[StockCount];
    private readonly int[] storeLevels = new int[StockCount];

    public Stocks() => storeLevels[(int)Stock.Lore] = 1;

    /// <summary>A stock or a store changed.</summary>
    public event Action? Changed;

    public int Grain => this[Stock.Grain];

    public int Silver => this[Stock.Silver];

    public int Iron => this[Stock.Iron];

    public int Herbs => this[Stock.Herbs];

    public int Lore => this[Stock.Lore];

    public int Merit => this[Stock.Merit];

    public int Jade => this[Stock.Jade];

    public int Amber => this[Stock.Amber];

    public int Lots => this[Stock.Lots];

    /// <summary>Level of the house itself; it limits lore and earns it.</summary>
    public int EstateLevel => StoreLevel(Stock.Lore);

    public int this[Stock stock] => amounts[(int)stock];

    public static bool IsLimited(Stock stock) => stock <= Stock.Lore;

    /// <summary>Barn, strongbox, forge yard, drying loft, and the house for lore.</summary>
    public int StoreLevel(Stock stock) => storeLevels[(int)stock];

    public void RaiseStore(Stock stock)
    {
        storeLevels[(int)stock]++;
        Changed?.Invoke();
    }

    /// <summary>The most that gains can fill up to.</summary>
    public int Cap(Stock stock) => stock switch
    {
        Stock.Lore => (StoreLevel(stock) * RoomPerLevel) + RoomPerLevel,
        < Stock.Lore => (StoreLevel(stock) * RoomPerLevel) + RoomOfLevelZero,
        _ => int.MaxValue,
    };

    /// <summary>
    /// Adds what finds room, or takes; answers what is there then. Taking is never cut, so whoever
    /// takes asks first whether there is enough.
    /// </summary>
    public int Add(Stock stock, int amount, bool ignoreCap = false)
    {
        var held = this[stock];
        if (!ignoreCap && amount >= 0)
            amount = (int)Math.Min(amount, Math.Max(0, (long)Cap(stock) - held));

        if (amount == 0)
            return held;

        amounts[(int)stock] = held + amount;
        Changed?.Invoke();
        return this[stock];
    }

    /// <summary>Puts back what a save remembers, without a word to anybody.</summary>
    public void Restore(Stock stock, int amount, int storeLevel) =>
        (amounts[(int)stock], storeLevels[(int)stock]) = (amount, storeLevel);

    /// <summary>Takes the price when it is there; otherwise takes nothing and answers no.</summary>
    public bool Pay(Stock stock, int price)
    {
        if (this[stock] < price)
            return false;

        Add(stock, -price);
        return true;
    }

    /// <summary>Takes what is there and a little on credit, and answers how much that was.</summary>
    public int TakeOnCredit(Stock stock, int wanted)
    {
        var taken = Math.Clamp(wanted, 0, Math.Max(0, this[stock] + Credit));
        Add(stock, -taken);
        return taken;
    }
}
