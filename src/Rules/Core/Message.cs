namespace Mistvale.Core;

/// <summary>
/// Something that happened, or a wish that somebody else grants. Each kind is a record of its own,
/// declared beside the things that it carries.
/// </summary>
public abstract record Message;

/// <summary>A line that rises and fades; nobody has to answer it.</summary>
public sealed record Notice(string Text) : Message;
