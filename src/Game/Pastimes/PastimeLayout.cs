using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Something that takes hours: it goes on by itself, an hour a second or as long as it takes to read what is new, and can be
/// stopped at any moment. While anything lies above the panel, time stands. At the end it stays until the player has seen what came of it.
/// </summary>
public abstract class PastimeLayout : HoursLayout
{
    private const float SecondsPerHour = 1;
    private const float LettersPerSecond = 36;
    private const int LinesKept = 3;
    private const int LinesInTip = 12;
    private const int LongLine = 92;
    private const int FewGoods = 3;

    private readonly Pastime pastime;
    private readonly Label news = new("", TextStyle.Talk) { Fill = Fill.Width, Height = 66 };
    private readonly Column before = new() { Fill = Fill.Width, Height = 66, TakesPointer = true };
    private readonly Label hours = new("", TextStyle.Name);
    private readonly Label outlook = new("", TextStyle.Second) { MaxLines = 1 };
    private readonly ProgressBar progress = new() { Fill = Fill.Width };
    private readonly NinePatch hour = new(Kit.TitleStroke) { Size = new(260, 12), Pivot = new(0, .5f) };
    private readonly Grid tally = new() { Fill = Fill.Both };
    private readonly Label prospect = new("", TextStyle.Second) { Fill = Fill.Width, Visible = false };
    private readonly Dictionary<string, int> counted = [];

    // The first hour begins at once, unless a notice came up together with the panel.
    private float untilStep = .1f;
    private float pause = SecondsPerHour;
    private int told;

    protected PastimeLayout(MainHub hub, Pastime pastime, string title, string seal, string? guestOf = null)
        : base(hub, title, seal)
    {
        Scene = Add(new HoursScene(hub, guestOf) { Order = -1 });
        this.pastime = pastime;
        Story.Add(hour, news, before);
        Sum.Add(new Row { Fill = Fill.Width, Spacing = 14, Children = [hours, outlook] }, progress, prospect, tally, Stop);
    }

    protected HoursScene Scene { get; }

    /// <summary>What is to be had where hours bring nothing that could be counted.</summary>
    protected string Prospect
    {
        init => prospect.Text = value;
    }

    /// <summary>There will be many sums, so they are small from the first one on.</summary>
    protected virtual bool BringsMuch => false;

    /// <summary>The window closes, and nobody comes back to it. Whatever the hours so far were good for counts.</summary>
    public void BreakOff() => pastime.Interrupt();

    /// <summary>Shows what an hour was like.</summary>
    /// <param name="gained">The word of what it brought; none: nothing to speak of.</param>
    protected abstract void Act(string? gained);

    protected override void Refresh()
    {
        var (text, share) = pastime.Outlook;
        hours.Text = pastime.Hours == 0 ? "" : string.Format(PastimeTexts.HoursGone, Calendar.DurationText(pastime.Hours));
        outlook.Text = pastime.IsOver ? "" : text;

        // By then he may have paid with what it counts.
        prospect.Visible = prospect.Text != "" && !pastime.IsOver;
        progress.Value = share;
        if (pastime.IsOver && Stop.Text != PastimeTexts.Done)
        {
            // Whoever wants to stop it has not seen yet what came of it.
            Stop.Text = PastimeTexts.Done;
            Stop.IsMain = true;
            ComeUp();
        }

        for (; told < pastime.Log.Count; told++)
            Write(pastime.Log[told]);

        Count();
    }

    protected override void OnStep()
    {
        // It is closed, and still sinks.
        if (!IsOpen)
            return;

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
        hour.Scale = new(1 - (Math.Max(0, untilStep) / pause), 1);
        if (untilStep > 0)
            return;

        pause = SecondsPerHour;
        pastime.Step();
        if (pastime.IsBrokenOff)
            return;

        ShowHour();
        Refresh();
        untilStep = pause;
        if (pastime.IsOver)
            PlaySound("reward");
    }

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Enter || !pastime.IsOver)
            return base.OnKey(key);

        End();
        return true;
    }

    /// <summary>Stops at once; pressed again, it closes.</summary>
    protected override void End()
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

    /// <summary>What happens now stands in large letters, with the last lines below it.</summary>
    private void Write(string line)
    {
        if (news.Text != "")
            before.Add(new Label(news.Text, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1, Order = -told });

        if (before.Children.Count > LinesKept)
            before.Children[^1].Remove();

        before.Tip = new HoverTip(PastimeTexts.SoFar, string.Join('\n', pastime.Log.Take(told + 1).TakeLast(LinesInTip)));
        news.Text = line;
        news.Style = line.Length > LongLine ? TextStyle.Body : TextStyle.Talk;
        if (Hub.HearsFirst(line))
            pause += line.Length / LettersPerSecond;

        news.Opacity = 0;
        news.FadeTo(1, .25f);
    }

    private void ShowHour()
    {
        var brought = pastime.Tally.Where(entry => entry.Value > counted.GetValueOrDefault(entry.Key)).ToArray();
        Act(brought.FirstOrDefault().Key);
        if (brought.Length > 0)
            Scene.Bring(string.Join(", ", brought.Select(entry => string.Format(PastimeTexts.Gain, Words.Name(entry.Key), entry.Value - counted.GetValueOrDefault(entry.Key)))));
    }

    /// <summary>
    /// What it has brought comes first, in the order of its coming, then what it has cost. Whatever has just grown swells for
    /// a moment.
    /// </summary>
    private void Count()
    {
        tally.Clear();
        var areFew = !BringsMuch && pastime.Tally.Count <= FewGoods;
        tally.Columns = areFew ? FewGoods : 4;
        tally.CellSize = areFew ? new(176, 104) : new(132, 52);
        foreach (var (word, amount) in pastime.Tally.OrderBy(entry => entry.Value < 0))
        {
            var tag = tally.Add(new TallyTag(word, amount, areFew ? 1.5f : 1));
            if (counted.GetValueOrDefault(word) != amount)
            {
                tag.Scale = new(1.2f);
                tag.ScaleTo(1, .4f);
            }

            counted[word] = amount;
        }
    }
}
