using Mistvale.Core;
using Mistvale.Life;

namespace Mistvale.Screens;

/// <summary>
/// A panel of the running game. It shows what the playthrough says, passes presses on, and fills itself anew
/// whenever one of the messages that it listens to comes by.
/// </summary>
public abstract class BaseLayout(MainHub hub) : Panel
{
    private readonly Listener listener = new(hub.Life);

    protected MainHub Hub => hub;

    protected Playthrough Life => hub.Life;

    /// <summary>Shows the panel above all others.</summary>
    public void Open() => hub.Stage.Panels.Show(this);

    /// <summary>Shows everything as it is now. Called when the panel opens, and after whatever it listens to.</summary>
    protected abstract void Refresh();

    /// <summary>Fills the panel anew at each such message while it is open. Say so in the constructor.</summary>
    protected void RefreshOn<T>()
        where T : Message => ListenTo<T>(_ => Refresh());

    protected void ListenTo<T>(Action<T> handler)
        where T : Message => listener.On(handler);

    protected override void OnOpen()
    {
        listener.Begin();
        Refresh();
    }

    protected override void OnClose()
    {
        listener.End();
        Life.Messages.Broadcast(new PanelHidden());
    }
}
