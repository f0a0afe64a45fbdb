using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A temper or a habit: nobody has to think of it, but one wants to know why wasps are about.</summary>
public sealed class HabitTile : Node
{
    public HabitTile(BattleSkill skill)
    {
        Size = new(MoveTile.Wide, MoveTile.High);
        TakesPointer = true;
        Tip = new HoverTip(skill.Name, SkillWords.TextOf(skill.Skill), BattleScreenTexts.ActsByItself);
        Add(
            new Picture(Icons.Of(skill.Skill.Category)) { Size = new(28), Anchor = Anchor.Left, Margin = new(10, 0), Tint = Palette.SoftInk },
            new TileName(skill.Name));
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Row, Bounds, Color.White * .6f);
}
