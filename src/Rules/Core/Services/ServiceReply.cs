namespace Mistvale.Core;

/// <summary>What a service answered.</summary>
/// <param name="Message">The server's own words, cut to a length that fits a notice; to be drawn as plain text.</param>
public sealed record ServiceReply<T>(T? Value, ServiceFault Fault = ServiceFault.None, string Message = "")
{
    public bool IsGood => Fault == ServiceFault.None;

    /// <summary>The same failure for a question of another kind.</summary>
    public ServiceReply<TOther> As<TOther>() => new(default, Fault, Message);
}
