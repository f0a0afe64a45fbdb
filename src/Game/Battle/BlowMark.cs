/*
 * Shows a stroke centred on the chest of the struck figure, which swells and fades on entering and
 * then removes itself.
 */
using Mistvale.Battle;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>The stroke of a blow across whoever it struck.</summary>
public sealed class BlowMark : Node
{
    private readonly string picture;
    private readonly bool isMirrored;

    public BlowMark(BattleUnit attacker, FigureView target, FightingStyle style, bool isSideBlow)
    {
        // An effect named by the attacker's unit goes before the one for the style.
        picture = "effects/strike-" + (attacker.Unit.StrikeEffect ?? Figure.WordOf(style));
        // A blow from the right swaps the left and right edges of the picture.
        isMirrored = attacker.Position.X > target.Feet.X;
        Size = new(isSideBlow ? 110 : 180);
        Position = target.Chest - (Size / 2);
    }

    protected override void OnEnter()
    {
        Scale = new(.75f);
        ScaleTo(1.1f, .2f).FadeTo(0, .34f, Ease.CubicIn).Then(Remove);
    }

    protected override void Draw(Painter painter) =>
        painter.Picture(picture, Bounds, isMirrored ? new(1, 0, 0, 1) : new(0, 0, 1, 1));
}
