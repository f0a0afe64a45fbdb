namespace Mistvale.Engine;

/// <summary>All movements under way. They follow the stage's time and end with their node.</summary>
public sealed class Animations
{
    private readonly List<Animation> running = [];

    internal Animation Start(Node node)
    {
        var animation = new Animation(node);
        running.Add(animation);
        return animation;
    }

    /// <summary>A new movement takes the place of an older one of the same kind, so that a node never shakes between two.</summary>
    internal void GiveWay(Animation to, Animation.Trait trait)
    {
        foreach (var older in running)
        {
            if (older != to && older.Node == to.Node && older.Moves(trait))
                older.Drop(trait);
        }
    }

    internal void Stop(Node node)
    {
        foreach (var animation in running)
        {
            if (animation.Node == node)
                animation.Stop();
        }
    }

    internal void Advance(float seconds)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].IsRunning)
                running[i].Advance(seconds);
        }

        if (running.Count > 0)
            running.RemoveAll(animation => !animation.IsRunning);
    }
}
