using Mistvale.Core;

namespace Mistvale.Journey;

/// <summary>The party has fought, and stands at its stop again.</summary>
public sealed record TeamBattleEnded(bool Won) : Message;
