namespace Mistvale.Engine;

/// <summary>A key and what was held down with it. Command on a Mac counts as Control.</summary>
public readonly record struct KeyPress(Keys Key, bool Shift = false, bool Control = false);
