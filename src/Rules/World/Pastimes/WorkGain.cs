using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What work may give beside its pay. The stocks bear their numbers.</summary>
public enum WorkGain
{
    Silver = Stock.Silver,
    Iron = Stock.Iron,
    Herbs = Stock.Herbs,
    Lore = Stock.Lore,
    Attack = 10,
    Defence,
    Agility,
    Spirit,
    HitPoints,
}
