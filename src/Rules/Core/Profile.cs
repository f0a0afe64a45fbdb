using System.Security.Cryptography;

namespace Mistvale.Core;

/// <summary>Who plays on this machine. It outlives every saved game.</summary>
public sealed class Profile
{
    private const int IdBytes = 6;

    /// <summary>Whose saves these are: the guest's, or whom a server calls the player.</summary>
    public string AccountId { get; set; } = "";

    /// <summary>Who plays here when nobody has signed in. Made once; a save that is found without a profile brings its own.</summary>
    public string GuestId { get; set; } = "";

    /// <summary>Under which name others meet the hero.</summary>
    public string PlayerName { get; set; } = "";

    /// <summary>Times the player came back for a reward; opens more talents.</summary>
    public int ReturnCount { get; set; }

    public double PlaySeconds { get; set; }

    /// <summary>Time of the newest answer of a server, in seconds. An older one is a copy.</summary>
    public long LastServerTime { get; set; }

    /// <summary>The last sign-in, enciphered; none for the guest.</summary>
    public string? RememberedSignIn { get; set; }

    /// <summary>The best draws made on this machine.</summary>
    public List<RankingEntry> Ranking { get; set; } = [];

    public static Profile Load(string folder, ILog log) => JsonFile.Read(At(folder), CoreJson.Default.Profile, log);

    public void Save(string folder, ILog log) => JsonFile.Write(At(folder), this, CoreJson.Default.Profile, log);

    /// <summary>Gives a profile without an id that of the save it found, or a new one.</summary>
    public void EnsureAccount(string? ownerOfSave)
    {
        if (AccountId.Length == 0)
            AccountId = ownerOfSave ?? Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdBytes));
        if (GuestId.Length == 0)
            GuestId = AccountId;
    }

    /// <summary>What the guest of this machine has begun stays his when he signs in.</summary>
    public bool Owns(string? ownerOfSave) => ownerOfSave == AccountId || ownerOfSave == GuestId;

    private static string At(string folder) => Path.Combine(folder, "profile.json");
}
