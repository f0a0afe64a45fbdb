using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The short lines over one figure. A new one lifts those before it, so that all can be read.</summary>
public sealed class FloatingTexts(Node layer, FigureView figure)
{
    private const int Most = 6;

    private readonly List<FloatingText> live = [];

    public void Show(FloatingText text)
    {
        live.RemoveAll(static old => !old.IsOnStage);
        if (live.Count >= Most)
        {
            live[0].Remove();
            live.RemoveAt(0);
        }

        foreach (var older in live)
            older.Lift(text.Height);

        text.Over = figure;
        live.Add(text);
        layer.Add(text);
    }
}
