using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>A panel was closed, by whomever. Talks wait for it.</summary>
public sealed record PanelHidden : Message;
