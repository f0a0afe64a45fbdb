namespace Mistvale.Battle;

/// <summary>What those who defend their own ground have ahead of their guests.</summary>
public sealed class HomeGround
{
    public const int FullPoints = 400;

    /// <summary>With the arts of the faction that defends it.</summary>
    public HomeGround(string faction, string hostSide)
    {
        _ = faction;
        HostSide = hostSide;
    }

    /// <summary>Side tag of the hosts.</summary>
    public string HostSide { get; }

    /// <summary>Guests cannot gather more action points.</summary>
    public int PointCap { get; set; } = FullPoints;

    /// <summary>Share that the skills of guests lose in level.</summary>
    public float ActionSkillCut { get; set; }

    public float BattleSkillCut { get; set; }

    /// <summary>Share that the skills of guests lose in charge.</summary>
    public float ChargeCut { get; set; }

    /// <summary>Guests are struck as if pierced.</summary>
    public bool OthersUnguarded { get; set; }

    /// <summary>Share of the damage that hosts do not take.</summary>
    public float HostGuard { get; set; }

    /// <summary>Share that the blows of hosts gain.</summary>
    public float HostPower { get; set; }

    public string? Description { get; set; }
}
