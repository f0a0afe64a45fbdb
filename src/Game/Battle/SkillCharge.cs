/*
 * Shows one move with its icon, its name and how far it is charged. Nothing has to tell it of a
 * change: the label is rewritten each frame and the bar measured at each drawing, both straight
 * from the move.
 */
using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A move that fills with each blow. When it is full, the next fitting strike uses it.</summary>
public sealed class SkillCharge : Node
{
    private readonly ActionSkill move;
    private readonly Label state = new("", TextStyle.Note) { Anchor = Anchor.Right, Margin = new(0, 0, 10, 0) };

    public SkillCharge(ActionSkill move)
    {
        this.move = move;
        Size = new(178, 40);
        TakesPointer = true;
        Add(
            new Picture(Icons.Of(move.Skill.ActionKind)) { Size = new(26), Anchor = Anchor.Left, Margin = new(8, 0), Tint = Palette.Ink },
            new Label(move.Name, TextStyle.Second) { Anchor = Anchor.Left, Margin = new(40, 0, 0, 0), Width = 96, MaxLines = 2, Colour = Palette.Ink, TextScale = .92f },
            state);
    }

    protected override HoverTip? TipNow => new(move.Name, move.Skill.Description);

    protected override void OnFrame(float seconds)
    {
        // From 100 on the word replaces the number. The same limit picks the red here and for the
        // bar in Draw, so the three have to change together.
        state.Text = move.ChargePercent >= 100 ? BattleScreenTexts.Ready : $"{move.ChargePercent} %";
        state.Colour = move.ChargePercent >= 100 ? Palette.Red : Palette.SoftInk;
    }

    protected override void Draw(Painter painter)
    {
        painter.Part(Kit.Row, Bounds);
        // The bar keeps 6 free on either side, which leaves 166 of the 178. At 50 percent it is 83
        // wide.
        painter.Rectangle(new(6, Bounds.Height - 5, (Bounds.Width - 12) * move.ChargePercent / 100f, 3), move.ChargePercent >= 100 ? Palette.Red : Palette.Gold);
    }
}
