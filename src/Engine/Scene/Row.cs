namespace Mistvale.Engine;

/// <summary>Children side by side, centred on one line.</summary>
public class Row : Stack
{
    public Row() : base(runsDown: false) => Align = Align.Centre;
}
