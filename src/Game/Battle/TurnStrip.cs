using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The round, and the faces of those whose turn is still to come.</summary>
public sealed class TurnStrip : Row
{
    private const int MostFaces = 9;
    private readonly BattleController battle;

    public TurnStrip(BattleController battle)
    {
        this.battle = battle;
        Anchor = Anchor.Top;
        Margin = new(0, 10, 0, 0);
        Padding = new(16, 5);
        Spacing = 7;
        Align = Align.Centre;
        Refresh();
    }

    public void Refresh()
    {
        Clear();
        Visible = !battle.IsFieldClear;
        Add(new Label(string.Format(BattleScreenTexts.Round, battle.Round), TextStyle.Button) { Margin = new(0, 0, 8, 0) });
        foreach (var unit in Coming().Take(MostFaces))
        {
            var acts = unit == battle.ActingUnit;
            Add(new Portrait(unit.IsCovered ? "" : unit.Unit.Portrait ?? "")
            {
                Size = new(acts ? 54 : 44),
                Frame = battle.HeroUnit is { } hero && hero.IsAllyOf(unit) ? Palette.OwnSide : Palette.FoeSide,
                Tip = unit.Unit.DisplayName,
                TakesPointer = true,
            });
        }
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);

    private IEnumerable<BattleUnit> Coming()
    {
        if (battle.ActingUnit is { } acting)
            yield return acting;

        foreach (var unit in battle.Units.Where(unit => !unit.ActedThisRound && !unit.IsDown && unit != battle.ActingUnit).OrderByDescending(unit => unit.Agility))
            yield return unit;
    }
}
