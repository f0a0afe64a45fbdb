using System.Text.Json.Serialization;

namespace Mistvale.Skills;

/// <summary>A fighting style. Weapons and skills share these; the player reads the weapon's word for each.</summary>
public enum ActionKind
{
    /// <summary>Bare hands.</summary>
    [JsonStringEnumMemberName("hand")]
    Plain = 0,

    /// <summary>Palm.</summary>
    [JsonStringEnumMemberName("palm")]
    Strike = 1,

    /// <summary>Sabre.</summary>
    [JsonStringEnumMemberName("sabre")]
    Leech = 2,

    /// <summary>Maul.</summary>
    [JsonStringEnumMemberName("maul")]
    Splash = 3,

    /// <summary>Chain.</summary>
    [JsonStringEnumMemberName("chain")]
    Drain = 4,

    /// <summary>Fan.</summary>
    [JsonStringEnumMemberName("fan")]
    Siphon = 5,

    /// <summary>Lance.</summary>
    [JsonStringEnumMemberName("lance")]
    Pierce = 6,

    /// <summary>Bow.</summary>
    [JsonStringEnumMemberName("bow")]
    Missile = 7,

    /// <summary>Dart.</summary>
    [JsonStringEnumMemberName("dart")]
    Throw = 8,
}
