/*
 * Builds the panel that FaultGuard shows after it has emptied the stage, with the fault's message,
 * the path of the log, and buttons to copy the report or quit.
 */
using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>What the player reads when the game has stumbled over a fault of its own.</summary>
internal sealed class CrashPage : Panel
{
    public CrashPage(GameHost host, Exception fault)
    {
        Title = "The thread is torn";
        Width = 720;
        // The scene behind is gone by now, so closing the page would leave the player with
        // nothing.
        CanClose = false;
        DimsBehind = true;
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 14,
            Children =
            [
                new Label("Mistvale has met a fault that it cannot mend by itself. Your last save is untouched."),
                new Label(MarkedText.Escape(fault.Message), TextStyle.Note) { MaxLines = 4 },
                new Label("The whole story is written here:"),
                new Label(host.Log.Path, TextStyle.Second) { IsPlain = true },
            ],
        });
        // Copies the full text with its stack trace, while the page itself shows at most four
        // lines of the message.
        Footer.Add(
            new Button("Copy the report", () => host.Stage.Services.Clipboard.Text = fault.ToString()),
            new Button("Quit", host.Quit) { IsMain = true });
    }
}
