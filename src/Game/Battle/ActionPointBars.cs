/*
 * Reads the hero's action points at each drawing and spreads them over the bars from left to
 * right. A bar that holds the whole cost of a command has the colour Full, one begun has Part.
 */
using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Four bars of a hundred action points: as many commands as there are full ones.</summary>
public sealed class ActionPointBars : Node
{
    private const int Bars = 4;
    private const float Gap = 4;

    private static readonly Color Full = Palette.Hex(0xE2A53B);
    private static readonly Color Part = Palette.Hex(0x987229);

    private readonly BattleController battle;

    public ActionPointBars(BattleController battle)
    {
        this.battle = battle;
        Height = 10;
        Fill = Fill.Width;
        TakesPointer = true;
    }

    protected override HoverTip? TipNow => new(BattleScreenTexts.Points, BattleScreenTexts.PointsTip);

    protected override void Draw(Painter painter)
    {
        // Without a hero there are 0 points, and only the empty frames are drawn.
        var left = battle.HeroUnit?.ActionPoints ?? 0;
        var wide = (Bounds.Width - ((Bars - 1) * Gap)) / Bars;
        // Each bar takes one cost off: at a cost of 100, 250 points give the shares 1, 1, .5 and
        // 0.
        for (var i = 0; i < Bars; i++, left -= BattleUnit.ActionCost)
        {
            var bar = new Box(i * (wide + Gap), 0, wide, Bounds.Height);
            painter.Part(Kit.BarFrame, bar);
            var share = Math.Clamp(left / (float)BattleUnit.ActionCost, 0, 1);
            var inner = bar.Shrink(1);
            if (share > 0)
                painter.Picture(Kit.BarFill, inner with { Width = inner.Width * share }, new(0, 0, share, 1), share >= 1 ? Full : Part);
        }
    }
}
