using Mistvale.Core;

namespace Mistvale.World;

/// <summary>Something that the party can win: "purse.coppers", an item, or a person who comes along.</summary>
public sealed record Award(string Id, int Count = 1)
{
    public bool IsForPurse => Id.StartsWith("purse.", StringComparison.Ordinal);

    public bool IsPerson => Id.StartsWith("unit.", StringComparison.Ordinal);

    /// <summary>What it is, without the number.</summary>
    public string NameIn(Catalogues catalogues) =>
        IsForPurse ? Words.Name(Id) : IsPerson ? catalogues.Units.Find(Id)!.Name : catalogues.Items.Find(Id)!.Name;
}
