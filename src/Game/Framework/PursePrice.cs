using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>A price that the party on its journey pays, out of a purse of its own.</summary>
/// <param name="Id">As the words know it: "purse.coppers".</param>
/// <param name="Held">How much of it there is.</param>
public sealed record PursePrice(string Id, int Count, int Held)
{
    public string Name => Words.Name(Id);
}
