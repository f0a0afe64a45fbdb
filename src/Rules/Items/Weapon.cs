namespace Mistvale.Items;

/// <summary>Held in a fight. Copies merge into one and make it stronger.</summary>
public class Weapon : Item
{
    /// <summary>Grows with the copies, as accuracy and penetration do; the other three stay.</summary>
    public int AttackBonus => throw new NotImplementedException();

    public int AccuracyBonus => throw new NotImplementedException();

    public int Penetration => throw new NotImplementedException();

    public int CritChance { get; init; }

    public int DefenceIgnorePercent { get; init; }

    public int LifestealPercent { get; init; }
}
