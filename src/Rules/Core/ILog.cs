namespace Mistvale.Core;

/// <summary>Where the game writes down what went wrong and could be mended.</summary>
public interface ILog
{
    void Write(string line);
}

/// <summary>Forgets at once.</summary>
public sealed class NoLog : ILog
{
    public void Write(string line)
    {
    }
}
