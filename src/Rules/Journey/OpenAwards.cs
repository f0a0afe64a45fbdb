using Mistvale.Core;

namespace Mistvale.Journey;

/// <summary>The party may pick some of these.</summary>
public sealed record OpenAwards(AwardChoice Choice) : Message;
