using Microsoft.Xna.Framework.Input;

namespace Mistvale.Desktop;

/// <summary>One thing that the command line has the program do by itself.</summary>
internal abstract record LaunchStep
{
    public sealed record Press(string Words) : LaunchStep;

    public sealed record Key(Keys Which) : LaunchStep;

    public sealed record Picture(string Path) : LaunchStep;
}
