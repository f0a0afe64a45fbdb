/*
 * Shows a figure's level and its gain in health and attack above its head. OnEnter shrinks the
 * sign into place, holds it, fades it and removes it, while OnFrame places it anew each frame, so
 * that it follows both the figure and the window.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A new level and what it gives, over the hero's head: above all numbers, and nothing pushes it away.</summary>
public sealed class LevelSign : Column
{
    private const float Seconds = 2;
    private const float AboveNumbers = 44;

    private readonly FieldView field;
    private readonly FigureView figure;

    public LevelSign(FieldView field, FigureView figure, int levels)
    {
        this.field = field;
        this.figure = figure;
        var hero = figure.Unit.Unit;
        // One growth step is multiplied: for two levels the sign shows twice NextGrowth.
        var gain = hero.NextGrowth * levels;
        Align = Align.Centre;
        Padding = new(44, 2, 48, 12);
        Order = 1;
        Add(
            new Label(string.Format(PersonTexts.Level, hero.Level), TextStyle.Shout) { Colour = Palette.TipHeading, MaxLines = 1 },
            new Label(string.Format(BattleScreenTexts.LevelGives, gain.MaxHp, gain.Attack), TextStyle.Button) { Colour = Palette.LightText, Margin = new(0, -6, 0, 0), MaxLines = 1 });
    }

    protected override void OnEnter()
    {
        Scale = new(1.6f);
        ScaleTo(1, .2f, Ease.BackOut).Then().Wait(Seconds).FadeTo(0, .3f).Then(Remove);
    }

    protected override void OnFrame(float seconds)
    {
        var window = field.Window;
        // The inner Max matters when the sign is wider than the window, since Math.Clamp throws if
        // its upper limit is below the lower. With a window from 0 to 300 and a sign of 400, the
        // limit of -100 becomes 0.
        Position = new(
            Math.Clamp(figure.Top.X - (Bounds.Width / 2), window.X, Math.Max(window.X, window.Right - Bounds.Width)),
            Math.Max(window.Y, figure.Top.Y - AboveNumbers - Bounds.Height));
    }

    protected override void Draw(Painter painter) => painter.Picture("effects/skill-stroke", Bounds);
}
