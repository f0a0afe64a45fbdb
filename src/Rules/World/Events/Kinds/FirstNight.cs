namespace Mistvale.World;

/// <summary>A stranger comes to a hall with an old lamp and no letter.</summary>
public sealed class FirstNight : OpeningTalk
{
    public override string Id => EventIds.FirstNight;
}
