namespace Mistvale.Battle;

/// <summary>What a blow would roughly do, before anybody strikes it.</summary>
/// <param name="Move">The move that it would use up; the plain one when none is ready.</param>
/// <param name="Chance">That it hits, in percent.</param>
/// <param name="Damage">Of one strike that hits.</param>
/// <param name="Strikes">How many follow each other at most.</param>
public sealed record BlowForecast(ActionSkill Move, int Chance, int Damage, int Strikes);
