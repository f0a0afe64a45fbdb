namespace Mistvale.Core;

/// <summary>What became of a file that holds a saved game.</summary>
public enum SaveCondition
{
    Missing,
    Whole,

    /// <summary>Cut short or changed. It is of no use to anybody.</summary>
    Damaged,

    /// <summary>Written in a form that this build doesn't know. A newer one will want it back as it is.</summary>
    FromNewerGame,

    /// <summary>It may be whole, but the disk doesn't hand it over: no permission, or another program holds it.</summary>
    Unreadable,
}
