using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>The stroke of a blow across whoever it struck.</summary>
public sealed class BlowMark : Node
{
    private readonly string picture;
    private readonly bool isMirrored;

    public BlowMark(BattleUnit attacker, BattleUnit target, ActionKind style, bool isSideBlow)
    {
        picture = "effects/strike-" + (attacker.Unit.StrikeEffect ?? Figures.WordOf(style));
        isMirrored = target.FacesRight;
        Size = new(isSideBlow ? 110 : 170);
        Position = new(target.Position.X - (Size.X / 2), target.Position.Y - 90 - (Size.Y / 2));
    }

    protected override void OnEnter()
    {
        Scale = new(.8f);
        ScaleTo(1.1f, .18f).FadeTo(0, .28f).Then(Remove);
    }

    protected override void Draw(Painter painter) =>
        painter.Picture(picture, Bounds, isMirrored ? new(1, 0, 0, 1) : new(0, 0, 1, 1));
}
