/*
 * Shows the hero's action points as four bars and, in the tip, as a number. Both are read from the
 * battle whenever they are asked for, so nothing has to be refreshed from outside. Without a hero
 * unit the points count as 0 and only the frames are drawn.
 */
using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Four bars of a hundred action points: as many commands as there are full ones.</summary>
public sealed class PointBars : Node
{
    private static readonly Color Full = Palette.Hex(0xE2A53B);
    private static readonly Color Part = Palette.Hex(0x987229);
    private readonly BattleController battle;

    public PointBars(BattleController battle)
    {
        this.battle = battle;
        Size = new(180, 10);
        TakesPointer = true;
    }

    protected override HoverTip? TipNow => new(BattleScreenTexts.Points, string.Format(BattleScreenTexts.PointsTip, battle.HeroUnit?.ActionPoints ?? 0));

    protected override void Draw(Painter painter)
    {
        // Each bar takes its hundred off what is left. With 250 points the shares are 1, 1, .5 and
        // 0: two full bars, a third 20 wide in the duller colour, and an empty frame. Points above
        // 400 show only in the tip.
        var left = battle.HeroUnit?.ActionPoints ?? 0;
        for (var bar = 0; bar < 4; bar++)
        {
            var box = new Box(bar * 46, 0, 42, 10);
            painter.Part(Kit.BarFrame, box);
            var share = Math.Clamp(left / 100f, 0, 1);
            if (share > 0)
                painter.Picture(Kit.BarFill, box.Shrink(1) with { Width = 40 * share }, new(0, 0, share, 1), share >= 1 ? Full : Part);

            left -= 100;
        }
    }
}
