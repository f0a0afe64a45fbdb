using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Sound on or off, and the way back to the first evening.</summary>
public sealed class JourneySettingsLayout : RoadNote
{
    private readonly Toggle sound;

    public JourneySettingsLayout(MainHub hub)
        : base(hub)
    {
        Title = HubTexts.Settings;
        Seal = "menu.settings";
        sound = new Toggle(FrameTexts.Sound, changed: on =>
        {
            Hub.Game.Settings.SoundOn = on;
            Hub.Game.SaveSettings();
        });
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 16,
            Children =
            [
                sound,
                new Button(PartyScreenTexts.TellAnew, () =>
                {
                    Close();
                    Life.Party.AskToRestart();
                })
                { Tip = PartyScreenTexts.TellAnewTip },
            ],
        });
        Footer.Add(new Button(PartyScreenTexts.AllSettings, () => Hub.Show(new SettingsLayout(Hub.Game))), new Button(FrameTexts.Done, CloseWithSound) { IsMain = true });
    }

    protected override void Refresh() => sound.IsOn = Hub.Game.Settings.SoundOn;
}
