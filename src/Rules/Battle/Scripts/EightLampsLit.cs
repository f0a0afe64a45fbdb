using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>The Night Lamp is empty, and eight others burn. There is no greater victory in the valley.</summary>
public sealed record EightLampsLit : Message;
