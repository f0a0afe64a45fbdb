using Mistvale.Core;
using Mistvale.Life;

namespace Mistvale.Screens;

/// <summary>
/// A panel of the running game. It shows what the playthrough says, passes presses on, and fills itself anew
/// whenever one of the messages that it listens to comes by.
/// </summary>
public abstract class BaseLayout : Panel
{
    private readonly Listener listener;

    protected BaseLayout(MainHub hub)
    {
        Hub = hub;
        listener = new(hub.Life);
        ListenTo<PanelHidden>(_ => ComeBack());
    }

    protected MainHub Hub { get; }

    protected Playthrough Life => Hub.Life;

    /// <summary>Shows the panel above all others.</summary>
    public void Open() => Hub.Stage.Panels.Show(this);

    /// <summary>Shows everything as it is now. Called when the panel opens, and after whatever it listens to.</summary>
    protected abstract void Refresh();

    /// <summary>Fills the panel anew at each such message while it is open. Say so in the constructor.</summary>
    protected void RefreshOn<T>()
        where T : Message => ListenTo<T>(_ => Refresh());

    protected void ListenTo<T>(Action<T> handler)
        where T : Message => listener.On(handler);

    /// <summary>Whatever took its place for a while may have changed what it tells.</summary>
    private void ComeBack()
    {
        if (Stage.Panels.Leading == this)
            Refresh();
    }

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
