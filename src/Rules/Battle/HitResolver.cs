namespace Mistvale.Battle;

/// <summary>What a blow comes to, from the swing to the wound.</summary>
public sealed class HitResolver(BattleController battle)
{
    public BattleController Battle => battle;

    /// <summary>Answers the damage: 0 for a dodged blow or none, 2 for one that is not applied.</summary>
    public int Resolve(Hit hit, int amount) => throw new NotImplementedException();
}
