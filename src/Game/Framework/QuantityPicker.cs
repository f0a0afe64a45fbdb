/*
 * Keeps one number, the chosen count, in step with a slider, two step buttons and the wheel. The
 * slider's callback goes straight to Choose, while buttons and wheel pass through Step, which
 * limits the number and moves the slider; both end in Tell, which rewrites the texts. Confirming
 * closes the panel and hands the number to the caller's callback, whereas cancelling only closes
 * it. The limit must be at least 1.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Asks how many: by a slider, by its ends, or by the wheel; of a single thing, only whether. Whoever asks checks and pays.</summary>
public sealed class QuantityPicker : Panel
{
    private readonly int limit;
    private readonly Func<int, string>? cost;
    private readonly Label count = new("", TextStyle.Amount) { TextScale = 2 };
    private readonly Label price = new("", TextStyle.Amount) { Fill = Fill.Width, Align = Align.Centre };
    private readonly Label gain = new("", TextStyle.Second) { Fill = Fill.Width, Align = Align.Centre };
    private readonly Slider slider;
    private readonly Button confirm;
    private int chosen = 1;

    /// <param name="question">What is to be counted; further lines tell what it is about.</param>
    /// <param name="cost">What so many cost, and in further lines what they bring; none: nothing is paid.</param>
    public QuantityPicker(string question, int limit, Action<int> confirmed, Func<int, string>? cost = null)
    {
        this.limit = limit;
        this.cost = cost;
        DimsBehind = true;
        HasCloseButton = false;
        KeepsItsFoot = true;
        var asked = question.Split('\n', 2);
        // The share from 0 to 1 becomes a whole number from 1 to the limit: with a limit of 5, a
        // share of .5 gives 1 + 2 = 3. With a limit of 1 every share gives 1.
        slider = new Slider(limit > 1 ? 0 : 1, share => Choose(1 + (int)MathF.Round(share * (limit - 1)))) { Fill = Fill.Width };
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 14,
            Children =
            [
                new Label(asked[0], TextStyle.Name) { Fill = Fill.Width, Align = Align.Centre },
                new Label(asked[^1]) { Fill = Fill.Width, Visible = asked.Length > 1 },
                new Column
                {
                    Fill = Fill.Width,
                    Align = Align.Centre,
                    Visible = limit > 1,
                    Children =
                    [
                        new Row { Spacing = 8, Align = Align.End, Children = [count, new Label(string.Format(FrameTexts.OfMost, limit), TextStyle.SmallAmount) { Margin = new(0, 0, 0, 8) }] },
                        new Row
                        {
                            Fill = Fill.Width,
                            Spacing = 10,
                            Align = Align.Centre,
                            Children =
                            [
                                new Button("−", () => Step(-1)) { Width = 44 },
                                slider,
                                new Button("+", () => Step(1)) { Width = 44 },
                            ],
                        },
                    ],
                },
                price,
                gain,
            ],
        });
        confirm = new Button(FrameTexts.Confirm, () =>
        {
            // The panel is closed before the callback runs, so whatever that opens does not come
            // up beneath this one.
            var number = chosen;
            Close();
            confirmed(number);
        })
        { IsMain = true, IsDeliberate = limit > 1 };
        Footer.Add(new Button(FrameTexts.Cancel, CloseWithSound), confirm);
        // Fills the texts for the first count. Choose would do so too, but would also take away
        // the deliberateness that the button has just been given.
        Tell();
    }

    protected override bool OnWheel(float notches)
    {
        // Only the direction counts: three notches at once still move the number by one.
        Step(Math.Sign(notches));
        return true;
    }

    private void Step(int by)
    {
        Choose(Math.Clamp(chosen + by, 1, limit));
        // The reverse of the slider's own sum: 2 of 5 stands at 1 / 4 = .25. A limit of 1 would
        // divide zero by zero, hence the fixed end.
        slider.Value = limit > 1 ? (chosen - 1f) / (limit - 1) : 1;
    }

    private void Choose(int number)
    {
        chosen = number;

        // Whoever has looked for his number may also say yes by Enter.
        confirm.IsDeliberate = false;
        Tell();
    }

    private void Tell()
    {
        count.Text = chosen.ToString();
        // The cost is asked anew for every choice, so it should only compute and change nothing.
        // Without one, the list is empty and both labels hide; a single line shows the price
        // alone.
        var lines = cost?.Invoke(chosen).Split('\n', 2) ?? [];
        price.Visible = lines.Length > 0;
        gain.Visible = lines.Length > 1;
        (price.Text, gain.Text) = (lines.ElementAtOrDefault(0) ?? "", lines.ElementAtOrDefault(1) ?? "");
    }
}
