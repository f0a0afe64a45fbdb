namespace Mistvale.Battle;

/// <summary>Which skill slots of both units a hit passes over.</summary>
[Flags]
public enum SlotRule
{
    None = 0,
    PassesFirst = 1,
    PassesSecond = 2,
    PassesBoth = PassesFirst | PassesSecond,
}
