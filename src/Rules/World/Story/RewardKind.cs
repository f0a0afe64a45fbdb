using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What a task can pay with. The first six are stocks and bear their numbers.</summary>
public enum RewardKind
{
    Grain = Stock.Grain,
    Silver = Stock.Silver,
    Iron = Stock.Iron,
    Herbs = Stock.Herbs,
    Lore = Stock.Lore,
    Merit = Stock.Merit,

    /// <summary>Counts towards the next rank in the faction.</summary>
    FactionTask = 10,
    Experience,

    /// <summary>Things out of the prize chest, more for a better place.</summary>
    Prizes,
}
