using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>Whom somebody on the field looks at while he does nothing else: whoever is after him, else the nearest foe, and a straw man where there is no other; the hero at the one he is shown.</summary>
internal sealed class FigureGaze(BattleScene scene, BattleUnit unit)
{
    private const float SameColumn = 12;

    public bool LooksRight { get; private set; } = unit.FacesRight;

    /// <summary>Whoever is on his way looks where he goes.</summary>
    public void Turn(bool isInTheAir)
    {
        if (scene.IsPeaceful || isInTheAir || unit.IsBusy)
        {
            LooksRight = unit.FacesRight;
            return;
        }

        if (FindFoe() is not { } foe)
            return;

        var aside = foe.X - unit.Position.X;
        if (MathF.Abs(aside) > SameColumn)
            LooksRight = aside > 0;
    }

    private Vector2? FindFoe()
    {
        if (unit.IsHero && scene.PointedAt is { } pointed && !pointed.IsAllyOf(unit))
            return pointed.HomePosition;

        if (scene.Battle.ActingUnit is { CurrentAction.Target: { } target } attacker && target == unit && attacker != unit)
            return attacker.Position;

        return FindNearest(isObject: false) ?? FindNearest(isObject: true);
    }

    private Vector2? FindNearest(bool isObject)
    {
        Vector2? nearest = null;
        var distance = float.MaxValue;
        foreach (var other in scene.Battle.Units)
        {
            var away = Vector2.DistanceSquared(other.HomePosition, unit.HomePosition);
            if (away < distance && !other.IsDown && other.Unit.IsObject == isObject && !other.IsAllyOf(unit))
                (nearest, distance) = (other.HomePosition, away);
        }

        return nearest;
    }
}
