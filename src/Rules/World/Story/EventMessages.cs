using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>A task has joined the list.</summary>
public sealed record TaskAdded(GameEvent Event) : Message;

/// <summary>Tasks or jobs have left their lists by themselves.</summary>
public sealed record TasksChanged : Message;

/// <summary>A job was accepted: let the player work it off.</summary>
public sealed record OpenCommission(GameEvent Event) : Message;

/// <summary>The announced band stands before the hero. Sent at every tick until it is fought or sent away.</summary>
public sealed record TimedEventDue(TimedEvent Event) : Message;

/// <summary>A band joins the running battle; its faction is given when it acts as one.</summary>
public sealed record BandJoined(IReadOnlyList<Unit> Units, string? Faction) : Message;

/// <summary>The line at the top of the screen has changed; empty hides it.</summary>
public sealed record BannerChanged(string Text) : Message;

/// <summary>Every lamp of the hall but the hero's is out, until his first night is told.</summary>
public sealed record LampsWentOut : Message;
