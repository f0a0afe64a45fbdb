/*
 * Shows how far a move is charged, asking the move and scene.Orders again each frame, so nobody
 * has to report a change to the tile. A full move is lit when the hero has a weapon for it, and is
 * raised and labelled when Orders.NextMove is that very move. Only shown is kept here, and it
 * trails the true charge.
 */
using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A move that fills with each blow. Once full, the next blow with a weapon that fits uses it up.</summary>
public sealed class MoveTile : Node
{
    public const float Wide = 142;
    public const float High = 46;

    private readonly BattleScene scene;
    private readonly ActionSkill move;
    private readonly Picture icon;
    private readonly Label next = new(BattleScreenTexts.Next, TextStyle.Note) { Anchor = Anchor.BottomLeft, Margin = new(8, 0, 0, 3), TextScale = .9f, Colour = Palette.Red };
    private float shown;

    public MoveTile(BattleScene scene, ActionSkill move)
    {
        this.scene = scene;
        this.move = move;
        Size = new(Wide, High);
        TakesPointer = true;
        icon = new Picture(Icons.Of(move.Skill.Style)) { Size = new(28), Anchor = Anchor.Left, Margin = new(10, 0) };
        Add(
            icon,
            new TileName(move.Name) { Colour = Palette.Ink },
            next);
    }

    /// <summary>
    /// IsNext is asked before IsLit because both can hold at once, and the nearer promise should
    /// win.
    /// </summary>
    protected override HoverTip? TipNow => new(
        move.Name,
        SkillWords.TextOf(move.Skill),
        IsNext ? BattleScreenTexts.UsedNext : IsLit ? BattleScreenTexts.UsedSoon : move.IsReady ? BattleScreenTexts.NeedsItsWeapon : string.Format(BattleScreenTexts.Charged, move.ChargePercent));

    /// <summary>Full, and there is something to use it with.</summary>
    private bool IsLit => move.IsReady && scene.Orders.HasWeaponFor(move);

    private bool IsNext => move.IsReady && scene.Orders.NextMove == move;

    protected override void OnFrame(float seconds)
    {
        next.Visible = IsNext;
        icon.Position = new(0, IsNext ? -8 : 0);
        icon.Tint = IsLit ? Palette.Red : Palette.SoftInk;
        // Closes part of the gap each frame: from 0 towards .5, a frame of .1 seconds covers .6 of
        // it and gives .3. Min keeps a long frame from overshooting.
        shown += ((move.ChargePercent / 100f) - shown) * Math.Min(1, seconds * 6);
    }

    protected override void Draw(Painter painter)
    {
        painter.Part(IsLit ? Kit.RowChosen : Kit.Row, Bounds);
        // The picture is cut to the same share as the bar, so the fill is uncovered and not
        // squeezed; the cut stays at least .01 wide.
        painter.Picture(Kit.BarFill, new(8, Bounds.Height - 6, (Bounds.Width - 16) * shown, 5), new(0, 0, Math.Max(.01f, shown), 1), IsLit ? Palette.Red : Palette.Gold);
    }
}
