using System.Text.Json.Serialization;

namespace Mistvale.Skills;

/// <summary>A fighting style. Weapons and skills share these; the player reads the weapon's word for each.</summary>
public enum FightingStyle
{
    /// <summary>Bare hands.</summary>
    [JsonStringEnumMemberName("hand")]
    Hand = 0,

    [JsonStringEnumMemberName("palm")]
    Palm = 1,

    [JsonStringEnumMemberName("sabre")]
    Sabre = 2,

    [JsonStringEnumMemberName("maul")]
    Maul = 3,

    [JsonStringEnumMemberName("chain")]
    Chain = 4,

    [JsonStringEnumMemberName("fan")]
    Fan = 5,

    [JsonStringEnumMemberName("lance")]
    Lance = 6,

    [JsonStringEnumMemberName("bow")]
    Bow = 7,

    [JsonStringEnumMemberName("dart")]
    Dart = 8,
}
