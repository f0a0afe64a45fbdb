using Mistvale.Core;
using Mistvale.Life;

namespace Mistvale.Screens;

/// <summary>What a screen listens to. It says so once, and hears it from <see cref="Begin"/> to <see cref="End"/>.</summary>
public sealed class Listener(Playthrough life)
{
    private readonly List<Func<IDisposable>> wishes = [];
    private readonly List<IDisposable> subscriptions = [];

    public void On<T>(Action<T> handler)
        where T : Message => wishes.Add(() => life.Messages.Subscribe(handler));

    public void Begin() => subscriptions.AddRange(wishes.Select(wish => wish()));

    public void End()
    {
        foreach (var subscription in subscriptions)
            subscription.Dispose();

        subscriptions.Clear();
    }
}
