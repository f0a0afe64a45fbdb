namespace Mistvale.Items;

/// <summary>Anything that can be owned. A plain one is a material.</summary>
public class Item
{
    public required string Id { get; init; }

    public int Count { get; set; }

    public ItemKind Kind { get; init; }

    public string Name => throw new NotImplementedException();
}
