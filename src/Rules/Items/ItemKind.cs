namespace Mistvale.Items;

/// <summary>What an item is in the hand. The first nine match the fighting styles.</summary>
public enum ItemKind
{
    None = 0,
    Palm = 1,
    Sabre = 2,
    Maul = 3,
    Chain = 4,
    Fan = 5,
    Lance = 6,
    Bow = 7,
    Thrown = 8,

    /// <summary>Softens blows.</summary>
    Coat = 10,

    /// <summary>Evades.</summary>
    Cloak = 11,

    /// <summary>Throws blows back.</summary>
    Buckler = 12,

    Goods = 17,
}
