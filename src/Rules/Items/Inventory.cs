namespace Mistvale.Items;

/// <summary>What one person or party owns, in five lists.</summary>
public sealed class Inventory
{
    /// <summary>Carried into battle, eight at most.</summary>
    public List<Item> Bag { get; } = [];

    public List<Item> Store { get; } = [];

    public List<Item> Materials { get; } = [];

    public List<Item> SkillBooks { get; } = [];

    public List<Item> Consumables { get; } = [];
}
