/*
 * Floats a short text over a unit, coloured by its tone, and removes itself after about 1.1 s. Its
 * place is chosen on entering and not in the constructor, because it depends on the other words
 * under the same parent.
 */
using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>A short word that rises over somebody: a skill's name, a miss, a notice.</summary>
public sealed class RisingWord : Node
{
    private readonly BattleUnit unit;

    public RisingWord(BattleUnit unit, string text, TextTone tone)
    {
        this.unit = unit;
        Size = new(260, 30);
        Add(new Label(text, TextStyle.Button) { Anchor = Anchor.Centre, Colour = ColourOf(tone), Outline = Palette.LightText, MaxLines = 1 });
    }

    protected override void OnEnter()
    {
        // Several at once stand above each other.
        var others = Parent!.Children.OfType<RisingWord>().Count(other => other != this && other.unit == unit);
        // Words over the same unit count until they are removed, even while fading. With two
        // already there, the third starts 52 higher, at 242 above the unit.
        Position = new(unit.Position.X - 130, unit.Position.Y - 190 - (others * 26));
        MoveBy(0, -30, .9f, Ease.QuadOut);
        After(.8f, () => FadeTo(0, .3f).Then(Remove));
    }

    /// <summary>
    /// Tones not named here are written in plain ink.
    /// </summary>
    private static Color ColourOf(TextTone tone) => tone switch
    {
        TextTone.Heal => Palette.Jade,
        TextTone.Damage => Palette.Red,
        TextTone.Miss => Palette.SoftInk,
        TextTone.Skill => Palette.Blue,
        _ => Palette.Ink,
    };
}
