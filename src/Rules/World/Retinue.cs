namespace Mistvale.World;

/// <summary>Members who stay at the hero's side.</summary>
public sealed class Retinue
{
    /// <summary>Ids of those who have a name.</summary>
    public List<string> Stayers { get; set; } = [];

    /// <summary>Ordinary members, different ones each time.</summary>
    public int Juniors { get; set; }

    /// <summary>The same, with some years behind them.</summary>
    public int Seniors { get; set; }

    /// <summary>Everybody goes home.</summary>
    public void Dismiss()
    {
        Stayers.Clear();
        Juniors = Seniors = 0;
    }

    public bool JoinBattles { get; set; } = true;
}
