using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Announces the one timed event, counts it down and lets the player answer it.</summary>
public sealed class TimedEventService(Realm realm)
{
    public TimedEvent? Current => throw new NotImplementedException();

    /// <summary>What the line at the top of the screen says of it.</summary>
    public string Banner => throw new NotImplementedException();

    public void Tick() => throw new NotImplementedException();

    public void Announce(string id, int ticks) => throw new NotImplementedException();

    public void RefreshBanner() => throw new NotImplementedException();

    /// <summary>Fight it, pay it, or have it talked away. Called when it is due and may interrupt.</summary>
    public void OfferChoice() => throw new NotImplementedException();

    /// <summary>The fight has begun.</summary>
    public void MarkStarted() => throw new NotImplementedException();

    /// <summary>The hero got away; they are still about.</summary>
    public void MarkResumed() => throw new NotImplementedException();

    /// <summary>It is over, one way or another.</summary>
    public void Clear() => throw new NotImplementedException();

    /// <summary>Whom a faction, or the Long Table, sends. Power 0 takes what the faction dares.</summary>
    public IReadOnlyList<Unit> Candidates(string id, int power = 0) => throw new NotImplementedException();

    private Realm Realm => realm;
}
