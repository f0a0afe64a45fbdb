namespace Mistvale.Core;

/// <summary>A sign-in that a server has granted.</summary>
/// <param name="SetSavesAside">The server asks for a fresh start: the saves on this machine are to be moved aside, and the player told.</param>
public sealed record SignIn(string AccountId, bool SetSavesAside);
