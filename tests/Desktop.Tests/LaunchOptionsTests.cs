/*
 * Checks that LaunchOptions.Parse turns names and values into options and steps, and answers null
 * to what it can't read.
 */
using Mistvale.Desktop;

namespace Mistvale.Tests;

public class LaunchOptionsTests
{
    [Fact]
    public void TheCommandLineIsReadInPairs()
    {
        var options = LaunchOptions.Parse(["--size", "1600x900", "--press", "Settings", "--key", "Escape", "--after", "2.5"])!;
        Assert.Equal((new WindowSize(1600, 900), 2.5f), (options.Size, options.After));
        // Steps are compared by value and in the order of the command line.
        Assert.Equal([new LaunchStep.Press("Settings"), new LaunchStep.Key(Keys.Escape)], options.Steps);
        Assert.NotEqual("", LaunchOptions.Parse([])!.DataFolder);
    }

    /// <summary>
    /// Refused here are a width of zero and a name without its value, among others.
    /// </summary>
    [Theory]
    [InlineData("--size", "large")]
    [InlineData("--size", "0x720")]
    [InlineData("--data", "")]
    [InlineData("--press")]
    [InlineData("--key", "Any")]
    [InlineData("--cheat", "gold")]
    public void WhatIsNotUnderstoodIsRefused(params string[] arguments) => Assert.Null(LaunchOptions.Parse(arguments));
}
