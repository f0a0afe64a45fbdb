/*
 * Lets the player change sound, music, motion, window and speed, and write to the makers. Each
 * control acts at once; those that change the settings object go through Change, which saves after
 * every step. KeepFeedback writes the text to disk before it tries to send it, so a failed sending
 * loses nothing.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Sound, pace, window, and a line to the makers. Everything takes effect at once and is remembered.</summary>
public class SettingsLayout : Panel
{
    private const float CaptionWidth = 150;
    private const int LongestFeedback = 2000;

    private readonly MistvaleGame game;
    private readonly TextBox feedback;

    /// <param name="ways">Further buttons of whoever opens it, such as the way back to the title.</param>
    public SettingsLayout(MistvaleGame game, params IReadOnlyList<Button> ways)
    {
        this.game = game;
        // Entered and the button beside the box lead to the same method, so Enter sends as well.
        feedback = new TextBox { Fill = Fill.Width, Limit = LongestFeedback, Hint = FrameTexts.FeedbackHint, Entered = KeepFeedback };
        var settings = game.Settings;
        Title = FrameTexts.Settings;
        Seal = "menu.settings";
        Format = PanelFormat.Page;
        Height = 0;
        HasCloseButton = false;
        DimsBehind = true;
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 12,
            Children =
            [
                new Toggle(FrameTexts.Sound, settings.SoundOn, on => Change(() => settings.SoundOn = on)),
                new Toggle(FrameTexts.Music, settings.MusicOn, on => Change(() => settings.MusicOn = on)),
                new Toggle(FrameTexts.Motion, settings.MotionOn, on => Change(() => settings.MotionOn = on)),
                new Toggle(FrameTexts.FullScreen, game.Window.IsFullScreen, on => game.Window.IsFullScreen = on),
                new Row
                {
                    Spacing = 12,
                    Align = Align.Centre,
                    Children =
                    [
                        new Label(FrameTexts.Speed) { Width = CaptionWidth },
                        new Tabs(step => Change(() => settings.SpeedStep = step), [.. GameSpeed.All.Select(speed => speed.Name)]) { Chosen = settings.SpeedStep, LeastWidth = 106 },
                    ],
                },
                new Row
                {
                    Fill = Fill.Width,
                    Spacing = 12,
                    Align = Align.Centre,
                    Margin = new(0, 30, 0, 0),
                    Children = [feedback, new Button(game.Reports.IsSet ? FrameTexts.SendFeedback : FrameTexts.KeepFeedback, KeepFeedback)],
                },
                new Row
                {
                    Spacing = 12,
                    Children =
                    [
                        new Button(AccountTexts.Contact, () => OutsidePages.Open(game.Addresses.ContactPage, game.Tips)),
                        new Button(FrameTexts.Credits, () => Stage.Panels.Show(new PlainLayout(FrameTexts.Credits, FrameTexts.CreditsText))),
                    ],
                },
            ],
        });
        // The caller's buttons come before Done, in the order given.
        foreach (var way in ways)
            Footer.Add(way);

        Footer.Add(new Button(FrameTexts.Done, CloseWithSound) { IsMain = true });
    }

    /// <summary>
    /// Applies one change and saves straight after it, so there is nothing left to store on
    /// closing. A new control that writes to the settings must pass through here, or its change is
    /// not saved by this panel. The full-screen toggle sets the window directly instead.
    /// </summary>
    private void Change(Action change)
    {
        change();
        game.SaveSettings();
    }

    /// <summary>First written down, then sent where a server takes it. Without one it lies in the game's folder for whoever asks.</summary>
    private void KeepFeedback()
    {
        // Blank text, including spaces alone, is turned away before anything is written.
        if (string.IsNullOrWhiteSpace(feedback.Text))
        {
            game.Tips.ShowTip(FrameTexts.FeedbackEmpty);
            return;
        }

        var reports = game.Reports;
        try
        {
            // Must come before the box is emptied. If the disk refuses, the method returns early
            // and the player's words are still there to try again.
            reports.Keep(feedback.Text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            game.Tips.ShowTip(string.Format(FrameTexts.FeedbackLost, DiskWords.Of(fault)));
            return;
        }

        // From here on the text is kept on disk, so the box can be emptied whether or not the
        // sending succeeds.
        feedback.Text = "";
        // With a server the kept reports are sent, and if it cannot be reached the player is told
        // where they wait. Without one, the tip only names the place.
        if (reports.IsSet)
            game.Server.Ask(FrameTexts.FeedbackSending, reports.SendAsync(), _ => game.Tips.ShowTip(FrameTexts.FeedbackSent), string.Format(FrameTexts.FeedbackWaits, reports.Path));
        else
            game.Tips.ShowTip(string.Format(FrameTexts.FeedbackKept, reports.Path));
    }
}
