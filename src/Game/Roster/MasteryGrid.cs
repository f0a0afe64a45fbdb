/*
 * Builds one row for each listed weapon, with its sign, its name and the unit's mastery in
 * percent. All of it happens in the constructor, so a changed mastery shows only in a new grid.
 */
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>How well each kind of weapon lies in somebody's hand, in percent of a master's.</summary>
public sealed class MasteryGrid : Grid
{
    /// <summary>
    /// Gives the order of the rows; a style that is not in here gets none.
    /// </summary>
    private static readonly FightingStyle[] Weapons =
        [FightingStyle.Sabre, FightingStyle.Maul, FightingStyle.Lance, FightingStyle.Chain, FightingStyle.Fan, FightingStyle.Bow];

    /// <param name="onlyGifts">Leaves out what somebody has never held.</param>
    public MasteryGrid(Unit unit, bool onlyGifts = false)
    {
        Fill = Fill.Width;
        Spacing = new(18, 2);
        foreach (var weapon in Weapons)
        {
            // A mastery of .376 becomes 38. The check below looks at the rounded number, so with
            // onlyGifts a mastery of .004 is left out too.
            var percent = (int)MathF.Round(unit.Mastery(weapon) * 100);
            if (onlyGifts && percent == 0)
                continue;

            Add(new Row
            {
                Fill = Fill.Width,
                Height = 28,
                Spacing = 8,
                Tip = new HoverTip(weapon.Label(), string.Format(PersonTexts.MasteryTip, percent)),
                Children =
                [
                    new Picture(Icons.Of(weapon)) { Size = new(24), Tint = Palette.SoftInk },
                    new Label(weapon.Label()) { Fill = Fill.Width, MaxLines = 1 },
                    new Label($"{percent}", TextStyle.Amount),
                ],
            });
        }
    }
}
