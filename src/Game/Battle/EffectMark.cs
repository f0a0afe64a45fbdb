using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>A sign at somebody that lasts for a moment: a guard, a buckler, a new title.</summary>
public sealed class EffectMark : Node
{
    private readonly string picture;

    public EffectMark(BattleUnit unit, BattleEffect effect)
    {
        picture = "effects/" + string.Concat(effect.ToString().Select((letter, at) => char.IsUpper(letter) ? (at > 0 ? "-" : "") + char.ToLowerInvariant(letter) : letter.ToString()));
        Size = new(150);
        Position = new(unit.Position.X - 75, unit.Position.Y - 160);
    }

    protected override void OnEnter()
    {
        Scale = new(.7f);
        ScaleTo(1, .25f).FadeTo(0, .45f, Ease.CubicIn).Then(Remove);
    }

    protected override void Draw(Painter painter) => painter.Picture(picture, Bounds);
}
