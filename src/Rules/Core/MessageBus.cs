namespace Mistvale.Core;

/// <summary>Carries messages to whoever asked for them; who subscribed last hears them first.</summary>
public sealed class MessageBus
{
    private readonly List<Subscription> subscriptions = [];

    /// <summary>Calls the handler for each message of the kind until the answer is disposed of.</summary>
    public IDisposable Subscribe<T>(Action<T> handler)
        where T : Message
    {
        var subscription = new Subscription(this, message =>
        {
            if (message is T wanted)
                handler(wanted);
        });
        subscriptions.Add(subscription);
        return subscription;
    }

    public void Broadcast(Message message)
    {
        // A handler may subscribe, unsubscribe or broadcast; the round goes on among those who were there at its start.
        foreach (var subscription in subscriptions.AsEnumerable().Reverse().ToArray())
        {
            if (!subscription.IsOver)
                subscription.Handler(message);
        }
    }

    private sealed class Subscription(MessageBus bus, Action<Message> handler) : IDisposable
    {
        public Action<Message> Handler => handler;

        public bool IsOver { get; private set; }

        public void Dispose()
        {
            IsOver = true;
            bus.subscriptions.Remove(this);
        }
    }
}
