namespace Mistvale.World;

/// <summary>Who goes into a battle with the hero.</summary>
public enum BattleParty
{
    /// <summary>He goes alone to the seats of factions, unless he comes to fight there.</summary>
    ByKind = 0,
    HeroAlone = 1,
    WithStayers = 2,
}
