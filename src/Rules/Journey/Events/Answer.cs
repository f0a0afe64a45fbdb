namespace Mistvale.Journey;

/// <summary>One way to take it, and what comes of it.</summary>
/// <param name="Hurt">Share of the leader's hit points that it costs.</param>
internal sealed record Answer(
    string Option,
    string Outcome,
    int Coppers = 0,
    int Provisions = 0,
    int Morale = 0,
    float Hurt = 0,
    string? Item = null,
    int Items = 1);
