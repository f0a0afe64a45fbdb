/*
 * Stacks a line of text over a progress bar: the name takes the spare width, so the numbers stand
 * at the right, and the bar is jade unless a colour is given.
 */
namespace Mistvale.Screens;

/// <summary>A bar with its name and its numbers above it.</summary>
public sealed class Gauge : Column
{
    public Gauge(string name, string numbers, float share, Color? colour = null)
    {
        Fill = Fill.Width;
        Spacing = 2;
        Add(
            new Row
            {
                Fill = Fill.Width,
                Children = [new Label(name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 }, new Label(numbers, TextStyle.SmallAmount)],
            },
            new ProgressBar(share) { Fill = Fill.Width, Colour = colour ?? Palette.Jade });
    }
}
