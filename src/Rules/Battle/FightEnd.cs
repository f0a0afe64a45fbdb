namespace Mistvale.Battle;

/// <summary>How a fight can end.</summary>
public enum FightEnd
{
    Won,
    Lost,

    /// <summary>The hero has had enough of it.</summary>
    Left,
}
