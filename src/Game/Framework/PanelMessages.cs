using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>A panel came up: talks hold their next line back.</summary>
public sealed record PanelShown : Message;

/// <summary>A panel was closed, by whomever.</summary>
public sealed record PanelHidden : Message;

/// <summary>A talk showed a step, or came to its end.</summary>
public sealed record DialogueStepShown(bool GoesOn) : Message;
