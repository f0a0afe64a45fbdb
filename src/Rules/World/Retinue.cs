namespace Mistvale.World;

/// <summary>Members who stay at the hero's side.</summary>
public sealed class Retinue
{
    /// <summary>Ids of the units.</summary>
    public List<string> Stayers { get; set; } = [];

    public bool JoinBattles { get; set; } = true;
}
