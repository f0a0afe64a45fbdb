/*
 * Checks which piece of a text Clip returns for a start and a count, and when it appends the mark.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class TextClipTests
{
    /// <summary>
    /// U+1F3EE takes two chars in a string but counts as one character, so a count of 2 keeps it
    /// whole. A count of -1 sets no limit.
    /// </summary>
    [Theory]
    [InlineData("Mellum Thimble", 0, 6, "Mellum…")]
    [InlineData("Mellum Thimble", 7, 30, "Thimble")]
    [InlineData("Mellum Thimble", 0, 14, "Mellum Thimble")]
    [InlineData("Mellum Thimble", 0, -1, "Mellum Thimble")]
    [InlineData("Mellum", 6, 3, "Mellum")]
    [InlineData("né né", 0, 2, "né…")]
    [InlineData("中文字", 0, 3, "中文…")]
    [InlineData("ありがとう", 1, 2, "りが")]
    [InlineData("ありがとう", 9, 2, "")]
    [InlineData("a\U0001F3EEb", 0, 2, "a\U0001F3EE…")]
    public void TextsAreCutBetweenCharacters(string text, int start, int count, string clipped) =>
        Assert.Equal(clipped, text.Clip(start, count, "…"));
}
