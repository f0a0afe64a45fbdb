using Mistvale.Core;

namespace Mistvale.Story;

/// <summary>The party may pick some of these.</summary>
public sealed record OpenAwards(AwardChoice Choice) : Message;
