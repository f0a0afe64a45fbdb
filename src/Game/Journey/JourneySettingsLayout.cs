using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>All settings, and the way back to the first evening.</summary>
public sealed class JourneySettingsLayout(MainHub hub) : SettingsLayout(hub.Game, TellAnew(hub))
{
    private static Button TellAnew(MainHub hub) => new(PartyScreenTexts.TellAnew, () =>
    {
        hub.Stage.Panels.CloseAll();
        hub.Life.Party.AskToRestart();
    })
    { Tip = PartyScreenTexts.TellAnewTip };
}
