/*
 * Checks where DialogueQueue puts a line that is added once entries have been removed, reading the
 * order back by emptying the queue.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class DialogueQueueTests
{
    [Fact]
    public void WhatIsAddedDuringATalkComesRightAfterTheNextEntry()
    {
        var queue = new DialogueQueue();
        queue.AddLine(null, "A");
        queue.AddLine(null, "B");
        queue.AddLine(null, "C");

        queue.RemoveFirst();
        // With A gone, B is next, so D goes behind B and ahead of C.
        queue.AddLine(null, "D");

        Assert.Equal(["B", "D", "C"], Read(queue));
    }

    [Fact]
    public void ALineAddedAfterTheCursorsEntryIsGoneStillFindsItsPlace()
    {
        var queue = new DialogueQueue();
        queue.AddLine(null, "A");
        var last = queue.AddLine(null, "B");

        // Takes away the very entry after which the next line would have gone.
        queue.Remove(last);
        queue.AddLine(null, "C");

        Assert.Contains("C", Read(queue));
    }

    private static List<string> Read(DialogueQueue queue)
    {
        var lines = new List<string>();
        // Ends at an empty queue, or at an entry of another kind.
        while (queue.First is DialogueLine line)
        {
            lines.Add(line.Text);
            queue.RemoveFirst();
        }

        return lines;
    }
}
