namespace Mistvale.Core;

/// <summary>Why a service gave nothing.</summary>
public enum ServiceFault
{
    None,

    /// <summary>Nobody answered at any address.</summary>
    Unreachable,

    /// <summary>The sign-in has run out.</summary>
    SignInExpired,

    /// <summary>The server says no, perhaps with a word why.</summary>
    Refused,

    /// <summary>The answer is broken, forged or old. Nothing of it was obeyed.</summary>
    Untrusted,

    /// <summary>The server asks for a newer build of the game.</summary>
    Outdated,

    /// <summary>It was this machine: the disk refused, and the message says why.</summary>
    Disk,
}
