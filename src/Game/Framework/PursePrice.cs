using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>A price that is paid out of another purse than the stores of the house, or into one.</summary>
/// <param name="Id">As the words know it: "purse.coppers".</param>
/// <param name="Held">How much of it there is.</param>
public sealed record PursePrice(string Id, int Count, int Held)
{
    /// <summary>The hero gets it.</summary>
    public bool IsReceived { get; init; }

    /// <summary>What a refusal says when there is too little of it. Whoever sees the price has read as much.</summary>
    public string? Missing { get; init; }

    public string Name => Words.Name(Id);
}
