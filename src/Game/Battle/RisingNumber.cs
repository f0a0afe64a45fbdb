/*
 * Lets the amount of a blow or remedy pop up over a unit, rise and vanish. The sign decides the
 * look: gains get a plus and jade, while losses and a plain 0 are red. The place is taken from the
 * unit once, in the constructor, so the number doesn't follow it afterwards.
 */
using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>What a blow cost or a remedy gave. Critical ones are larger.</summary>
public sealed class RisingNumber : Node
{
    public RisingNumber(BattleUnit unit, int amount, bool isCritical, bool isPierced)
    {
        // A blow that is both critical and pierced is only called critical.
        var word = isCritical ? BattleWords.Critical : isPierced ? BattleWords.Pierced : "";
        Size = new(200, 80);
        // 100 is half the width, which centres the number on the unit.
        Position = new(unit.Position.X - 100, unit.Position.Y - 230);
        Add(new Column
        {
            Fill = Fill.Both,
            Align = Align.Centre,
            Children =
            [
                new Label(amount > 0 ? $"+{amount}" : amount == 0 ? "0" : $"−{-amount}", TextStyle.Shout)
                {
                    TextScale = isCritical ? 1.05f : .84f,
                    Colour = amount > 0 ? Palette.Jade : Palette.Red,
                    Outline = Palette.LightText,
                },
                new Label(word, TextStyle.Note) { Colour = Palette.Red, Outline = Palette.LightText, Visible = word != "" },
            ],
        });
    }

    protected override void OnEnter()
    {
        Scale = new(1.5f);
        ScaleTo(1, .09f, Ease.BackOut).MoveBy(0, -46, .7f, Ease.QuadOut);
        // The fade begins before the rise of .7 s is over, and the node is gone after about .8 s.
        After(.55f, () => FadeTo(0, .25f).Then(Remove));
    }
}
