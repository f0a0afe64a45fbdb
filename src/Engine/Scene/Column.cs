namespace Mistvale.Engine;

/// <summary>Children one below the other.</summary>
public class Column() : Stack(runsDown: true);
