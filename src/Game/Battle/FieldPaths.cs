/*
 * Works out the footprints between linked areas once, when it is built, and then only draws them.
 */
using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>Trodden paths from ring to ring: two that lie side by side need not be neighbours.</summary>
public sealed class FieldPaths : Node
{
    private const float StepLength = 20;
    private const float FromMiddle = .36f;
    private const float StepWide = 15;
    private const float StepHigh = 7;

    private readonly Vector2[] steps;

    public FieldPaths(IReadOnlyList<BattleArea> areas)
    {
        Fill = Fill.Both;
        // Only pairs from an ordinary area to a link are taken, so a path listed at both ends is
        // not laid twice.
        steps = [.. areas.SelectMany(area => area.Neighbours.Where(next => next.IsLink && !area.IsLink).SelectMany(next => StepsBetween(area.Centre, next.Centre)))];
    }

    protected override void Draw(Painter painter)
    {
        foreach (var step in steps)
            painter.Picture("effects/puff", new(step.X - (StepWide / 2), step.Y - (StepHigh / 2), StepWide, StepHigh), Palette.SoftInk * .5f);
    }

    private static IEnumerable<Vector2> StepsBetween(Vector2 from, Vector2 to)
    {
        // Steps cover the middle 28% of the way. Over 200 that is 56, which gives a count of 3 and
        // four steps, from 36% to 64%. The added one keeps the division below from being by zero.
        var count = (int)((to - from).Length() * (1 - (2 * FromMiddle)) / StepLength) + 1;
        for (var i = 0; i <= count; i++)
            yield return Vector2.Lerp(from, to, FromMiddle + ((1 - (2 * FromMiddle)) * i / count));
    }
}
