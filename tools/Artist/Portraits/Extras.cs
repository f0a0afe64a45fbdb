namespace Mistvale.Artist;

/// <summary>What else there is to see: dress, things carried, and what life has left on a face.</summary>
[Flags]
internal enum Extras
{
    None = 0,
    Coat = 1 << 0,
    RoundCollar = 1 << 1,
    Shawl = 1 << 2,
    Fur = 1 << 3,
    Armour = 1 << 4,
    Sword = 1 << 5,
    Spear = 1 << 6,
    Scar = 1 << 7,
    Patch = 1 << 8,
    Fringe = 1 << 9,
    Parting = 1 << 10,
    BrowChain = 1 << 11,
    Mole = 1 << 12,
    BrowMark = 1 << 13,
    CrownDots = 1 << 14,
    Spectacles = 1 << 15,
    Quill = 1 << 16,
    Feather = 1 << 17,
    Freckles = 1 << 18,
    ClosedEyes = 1 << 19,
}
