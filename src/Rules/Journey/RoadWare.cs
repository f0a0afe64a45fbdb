using Mistvale.Items;

namespace Mistvale.Journey;

/// <summary>Something for sale beside the road, and what is asked for it today.</summary>
public sealed record RoadWare(Item Item, int Price);
