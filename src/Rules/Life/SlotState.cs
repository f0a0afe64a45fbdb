namespace Mistvale.Life;

/// <summary>What became of the attempt to go on with a saved game.</summary>
public enum SlotState
{
    Ready,

    /// <summary>Nobody has saved here yet.</summary>
    Empty,

    /// <summary>The game is damaged and set aside. The save before it is whole.</summary>
    BackupLeft,

    /// <summary>The game is damaged and set aside, and there is no backup.</summary>
    Lost,

    /// <summary>It belongs to another account.</summary>
    SomebodyElses,

    /// <summary>It was saved by a later build of the game.</summary>
    FromNewerGame,

    /// <summary>The disk does not hand it over. Nothing was changed.</summary>
    Unreadable,
}
