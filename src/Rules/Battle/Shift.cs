namespace Mistvale.Battle;

/// <summary>How far a battle has moved one value of a unit. A fifth of it fades with each round.</summary>
internal struct Shift
{
    public int Amount { get; private set; }

    public void Add(int amount) => Amount += amount;

    /// <summary>For attributes: never adds more than twice what is there, and never takes more than all of it.</summary>
    public void Add(int amount, int attribute)
    {
        Amount = amount > 0 ? Math.Min(Amount + amount, 2 * attribute) : Amount + amount;
        if (attribute + Amount < 1)
            Amount = -attribute;
    }

    public void Fade() => Amount = (int)(0.8f * Amount);
}
