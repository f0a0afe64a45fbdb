namespace Mistvale.Battle;

/// <summary>What a blow would roughly do, before anybody strikes it.</summary>
/// <param name="Move">The move that it would use up; the plain one when none is ready.</param>
/// <param name="Chance">That it hits, in percent.</param>
/// <param name="Damage">What one strike that hits takes from the target.</param>
/// <param name="Strikes">How many follow each other at most.</param>
/// <param name="Others">Everybody else whom it reaches.</param>
/// <param name="SideEffect">What the weapon does besides, in a few words; none for a bare hand.</param>
public sealed record BlowForecast(ActionSkill Move, int Chance, int Damage, int Strikes, IReadOnlyList<BattleUnit> Others, string? SideEffect);
