using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>What presents somebody is glad of.</summary>
public sealed record GiftTaste(string Id, IReadOnlyList<ItemCategory> Likes)
{
    private static readonly TableTexts Texts = new("Units");

    /// <summary>"Soup, and a light to eat it by."</summary>
    public string Text => Texts.Get(Id, "text");
}
