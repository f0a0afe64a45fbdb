/*
 * Shows one fixed line on a strip at the bottom, picked by number through Show, and stays hidden
 * until a number with words comes.
 */
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What to try next, for somebody who fights for the first time.</summary>
public sealed class GuideHint : Row
{
    /// <summary>
    /// The position is the hint's number; the empty first entry is what hides the strip.
    /// </summary>
    private static readonly string[] Hints = ["", BattleScreenTexts.HintMove, BattleScreenTexts.HintStrike, BattleScreenTexts.HintLeave];

    private readonly Label label = new("", TextStyle.Button);

    public GuideHint()
    {
        Anchor = Anchor.Bottom;
        Margin = new(0, 0, 0, 132);
        Padding = new(24, 12);
        Visible = false;
        Add(label);
    }

    /// <summary>0 hides it.</summary>
    public void Show(int hint)
    {
        // Numbers outside are pulled in: -1 hides like 0, 9 shows the last.
        label.Text = Hints[Math.Clamp(hint, 0, Hints.Length - 1)];
        Visible = label.Text != "";
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
