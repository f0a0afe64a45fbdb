namespace Mistvale.Engine;

/// <summary>Where things lie across a row or column, and lines within a text.</summary>
public enum Align
{
    Start,
    Centre,
    End,
}
