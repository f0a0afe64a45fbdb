namespace Mistvale.World;

/// <summary>What a faction shows to nobody, unless somebody pays.</summary>
public enum FactionArchive
{
    Skills,
    Members,
}
