using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Something that takes hours: it goes on by itself, one a second, and can be stopped at any moment. While anything
/// lies above the panel, time stands. At the end it stays until the player has seen what came of it.
/// </summary>
public abstract class PastimeLayout : BaseLayout
{
    private const float SecondsPerHour = 1;
    private const int LinesShown = 7;
    private const float FaceSize = 196;

    private readonly Pastime pastime;
    private readonly Column log = new() { Fill = Fill.Width, Spacing = 8 };
    private readonly Label hours = new("", TextStyle.Name);
    private readonly Label outlook = new("", TextStyle.Second) { MaxLines = 1 };
    private readonly ProgressBar left = new() { Fill = Fill.Width };
    private readonly ProgressBar hour = new() { Fill = Fill.Width, Height = 6, Colour = Palette.Gold };
    private readonly Grid tally = new() { Columns = 3, CellSize = new(188, 28), Spacing = new(4, 0), Height = 84 };
    private readonly Button stop;

    // The first hour begins at once, unless a notice came up together with the panel.
    private float untilStep = .1f;
    private int told;

    protected PastimeLayout(MainHub hub, Pastime pastime, string title, string seal, params ReadOnlySpan<Unit> company)
        : base(hub)
    {
        this.pastime = pastime;
        Format = PanelFormat.Spread;
        DimsBehind = true;
        CanClose = false;
        Title = title;
        Seal = seal;
        stop = new Button(PastimeTexts.Stop, End) { IsMain = true };
        var room = new Row
        {
            Fill = Fill.Both,
            Spacing = 26,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Fill = Fill.Both,
                    Spacing = 6,
                    Children =
                    [
                        new Row { Fill = Fill.Width, Spacing = 14, Children = [hours, outlook] },
                        left,
                        hour,
                        new Node { Fill = Fill.Both, Clips = true, Margin = new(0, 10, 0, 0), Children = [log] },
                        tally,
                    ],
                },
            ],
        };

        // One at the left, the other at the right, and the hours between them.
        for (var i = 0; i < company.Length; i++)
        {
            room.Add(new Column
            {
                Order = i == 0 ? -1 : 1,
                Width = FaceSize,
                Spacing = 8,
                Children =
                [
                    new Portrait(company[i].Portrait ?? "") { Size = new(FaceSize), Frame = FactionColours.Of(company[i].Faction), LooksLeft = i > 0 },
                    new Label(company[i].DisplayName, TextStyle.Button) { Fill = Fill.Width, Align = Align.Centre },
                ],
            });
        }

        Content.Add(room);
        Footer.Add(stop);
    }

    protected override void Refresh()
    {
        var (text, share) = pastime.Outlook;
        hours.Text = pastime.Hours == 0 ? "" : Calendar.DurationText(pastime.Hours);
        outlook.Text = pastime.IsOver ? "" : text;
        left.Value = share;
        hour.Visible = !pastime.IsOver;
        stop.Text = pastime.IsOver ? PastimeTexts.Done : PastimeTexts.Stop;
        for (; told < pastime.Log.Count; told++)
            Write(pastime.Log[told]);

        tally.Clear();
        foreach (var (word, amount) in pastime.Tally.OrderByDescending(entry => entry.Value))
            tally.Add(new AmountTag(IconOf(word), string.Format(PastimeTexts.Gain, Words.Name(word), amount.ToString("+#,0;−#,0")), Words.Explain(word), amount < 0));
    }

    protected override void OnStep()
    {
        // Whoever came in did not come to watch.
        if (Hub.Place is not null && !Life.Battle.IsFieldClear)
            pastime.Interrupt();

        if (pastime.IsBrokenOff)
        {
            Close();
            if (told < pastime.Log.Count)
                Hub.ShowNotice(pastime.Log[^1]);

            return;
        }

        // An answer may have ended it.
        if (told < pastime.Log.Count)
            Refresh();

        if (pastime.IsOver || Stage.Panels.Top != this)
            return;

        untilStep -= Stage.StepSeconds;
        hour.Value = 1 - (Math.Max(0, untilStep) / SecondsPerHour);
        if (untilStep > 0)
            return;

        untilStep = SecondsPerHour;
        pastime.Step();
        if (pastime.IsBrokenOff)
            return;

        Refresh();
        if (pastime.IsOver)
            PlaySound("reward");
    }

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Escape && !(key.Key == Keys.Enter && pastime.IsOver))
            return false;

        End();
        return true;
    }

    private static string IconOf(string word) => word == "value.experience" ? "icons/sign.star" : "icons/" + word;

    /// <summary>Stops at once; pressed again, it closes.</summary>
    private void End()
    {
        if (pastime.IsOver)
        {
            CloseWithSound();
            return;
        }

        pastime.Leave();
        if (pastime.Hours == 0)
            Close();
        else
            Refresh();
    }

    /// <summary>The newest line below the others, which turn paler and move up.</summary>
    private void Write(string line)
    {
        foreach (var old in log.Children)
            ((Label)old).Colour = Palette.SoftInk;

        if (log.Children.Count >= LinesShown)
            log.Children[0].Remove();

        var label = log.Add(new Label(line) { Fill = Fill.Width, Opacity = 0 });
        label.FadeTo(1, .25f);
    }
}
