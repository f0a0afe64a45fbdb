/*
 * Lists the effects on somebody, the active ones in full lines and the idle ones below in a grid.
 * It is built once from the state it is given and doesn't follow later changes; whoever shows it
 * makes a new one. For each effect the constructor works out the percentage, and Line turns it
 * into a row whose tip is put together by Explain.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What ails, drives and guards somebody, with its strength. What doesn't act is faint, and two of it share a line.</summary>
public sealed class StatusList : Column
{
    public StatusList(StatusEffects status)
    {
        Fill = Fill.Width;
        Spacing = 2;
        var idle = new Grid { Fill = Fill.Width, Spacing = new(18, 2) };
        // Idle effects are listed only up to Frenzy in the order of StatusKind; later kinds appear
        // only while they act. Moving members of that enum changes what is shown here.
        foreach (var effect in status.All.Where(effect => effect.IsActive || effect.Kind <= StatusKind.Frenzy))
        {
            Node lines = effect.IsActive ? this : idle;
            lines.Add(Line(effect, Percent(status, effect.Kind)));
        }

        // Added after the loop, so that the idle ones come below all the active lines.
        Add(idle);
    }

    /// <summary>
    /// The switch is worked out before the multiplication, so a strength of .25 becomes 25. Kinds
    /// without a measure of their own give 0.
    /// </summary>
    private static int Percent(StatusEffects status, StatusKind kind) => (int)MathF.Round(100 * kind switch
    {
        StatusKind.Cripple => status.CrippleStrength,
        StatusKind.Poison => status.PoisonStrength,
        StatusKind.Weakness => status.WeaknessStrength,
        StatusKind.Confusion => status.ConfusionStrength,
        StatusKind.Exposure => status.ExposureStrength,
        StatusKind.Frenzy => status.FrenzyStrength,
        _ => 0,
    });

    private static IEnumerable<string> Explain(StatusEffect effect, string id, int percent)
    {
        yield return Words.Explain(id);
        // A percentage of 0 means there is nothing to tell, and the line on strength is left out.
        if (percent > 0)
            yield return string.Format(PersonTexts.StatusStrength, effect.Strength, percent);
        if (effect.IsActive)
            yield return string.Format(PersonTexts.StatusTurns, effect.TurnsLeft);
    }

    private static Row Line(StatusEffect effect, int percent)
    {
        // The icon's path without its folder is also the key of the texts: "icons/abc" gives
        // "abc". Icon and words must therefore go by the same name.
        var id = Icons.Of(effect.Kind)["icons/".Length..];
        return new Row
        {
            Fill = Fill.Width,
            Height = 28,
            Spacing = 8,
            Opacity = effect.IsActive ? 1 : .45f,
            Tip = new HoverTip(Words.Name(id), string.Join('\n', Explain(effect, id, percent))),
            Children =
            [
                new Picture(Icons.Of(effect.Kind)) { Size = new(24) },
                new Label(Words.Name(id)) { Fill = Fill.Width, MaxLines = 1 },
                new Label($"{effect.Strength}", TextStyle.Amount) { Visible = effect.IsActive },
            ],
        };
    }
}
