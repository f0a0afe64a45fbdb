using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Mistvale.Life;
using Mistvale.Screens;

namespace Mistvale.Hand;

/// <summary>The game from its start until somebody closes it.</summary>
public sealed partial class Sitting : IDisposable
{
    private readonly GameHost window;

    /// <param name="folder">The player's own.</param>
    /// <param name="time">What the clocks of the game say.</param>
    /// <param name="frameSeconds">How long a frame lasts.</param>
    /// <param name="assets">Pictures and sounds, for whoever draws what is to be seen.</param>
    public Sitting(string folder, TimeProvider time, float frameSeconds, string? assets = null)
    {
        window = new GameHost(assets, folder);
        window.QuitAsked += () => HasQuit = true;
        Game = new MistvaleGame(window, time: time);
        Game.ShowTitle();
        Player = new StageDriver(Game.Stage) { FrameSeconds = frameSeconds };
        window.TellSeen();
        while (!Game.IsReady)
            Thread.Sleep(1);

        Player.Wait(.5f);
    }

    public MistvaleGame Game { get; }

    public StageDriver Player { get; }

    /// <summary>Somebody pressed "Quit".</summary>
    public bool HasQuit { get; private set; }

    /// <summary>The life that runs; none at the title.</summary>
    public Playthrough? Life => Hub?.Life;

    public MainHub? Hub => Game.Stage.Scene as MainHub;

    /// <summary>The hero stands or walks on the map, and nobody wants anything.</summary>
    public bool IsFree => Game.Stage.Scene is MainHub { Place: null, Journey: null, Map.IsShown: true, Life.IsInBattle: false } && Game.Stage.Panels.Top is null;

    /// <summary>Somebody speaks, and a press anywhere lets him go on.</summary>
    public bool IsTalking => Game.Stage.Panels.Top is ChapterDialogView;

    /// <summary>What the player looks at.</summary>
    public string Where => (Game.Stage.Panels.Top, Game.Stage.Scene) switch
    {
        ({ } panel, _) => panel.GetType().Name,
        (_, MainHub { Place: { IsPeaceful: true } }) => "Place",
        (_, MainHub { Place: not null }) => "Fight",
        (_, MainHub { Journey: not null }) => "Journey",
        (_, MainHub) => "Map",
        (_, var scene) => scene?.GetType().Name ?? "nothing",
    };

    /// <summary>What runs, and who is in it.</summary>
    public string Fight => Life is not { IsInBattle: true, Battle: var battle }
        ? Where
        : $"{battle.Script} at {battle.Data.PlaceId}: {string.Join(" against ", battle.Sides.Select(side => $"{string.Join(", ", side.FieldUnits.Select(unit => $"{unit.Unit} ({unit.Hp})"))} and {side.Reserve.Count} more"))}";

    /// <summary>Goes on with the saved life; it comes back as it was written.</summary>
    public void Continue()
    {
        if (!Game.HasSavedLife)
            return;

        if (Game.Lives.Saves!.Peek() is { } saved)
            CompareRead(saved);

        Game.Continue();
        if (Life is null)
            throw new InvalidOperationException($"The saved life does not open: {string.Join(" | ", Player.Texts)}");

        Player.Wait(1);
    }

    public void PointAt(Node node)
    {
        Player.MoveOver(node);
        if (Game.Stage.Pointer.Under?.IsWithin(node) == true)
            return;

        // It glides there.
        Player.Wait(.4f);
        if (node.IsOnStage)
            Game.Stage.Pointer.MoveTo(node.ToStage(node.Bounds.Centre));
    }

    /// <summary>Presses where it stands, whatever lies there by then.</summary>
    public void Tap(Node node)
    {
        PointAt(node);
        Game.Stage.Pointer.Press();
        Game.Stage.Pointer.Release();
    }

    /// <summary>Whatever the life has come to, it can be written down and read.</summary>
    public void CompareSaved(Playthrough now) => CompareRead(now.Write());

    public void Close()
    {
        if (!window.Close())
            throw new InvalidOperationException($"The game does not close: {string.Join(" | ", Player.Texts)}");

        Dispose();
        foreach (var line in File.ReadLines(window.Log.Path))
        {
            if (Complaint().IsMatch(line))
                throw new InvalidOperationException($"The log says: {line}");
        }
    }

    public void Dispose()
    {
        Game.Lives.Saves!.Finish();
        window.Dispose();
    }

    private void CompareRead(byte[] saved)
    {
        using var document = JsonDocument.Parse(saved);
        Compare(Plain(saved), Plain(new WorldReader(Game.Lives, document.RootElement).Read().Write()));
    }

    private static void Compare(string saved, string read)
    {
        var at = 0;
        while (at < saved.Length && at < read.Length && saved[at] == read[at])
            at++;

        if (saved != read)
            throw new InvalidOperationException($"The saved life came back different.\n  Saved: {Around(saved, at)}\n  Read:  {Around(read, at)}");
    }

    private static string Around(string text, int at) => text[Math.Max(0, at - 300)..Math.Min(text.Length, at + 100)];

    /// <summary>Without what says where and when the game was closed.</summary>
    private static string Plain(byte[] life) => Moment().Replace(Encoding.UTF8.GetString(life), "");

    [GeneratedRegex("\"(isInPlace|lastClockTime|lastDate)\":[^,]*,")]
    private static partial Regex Moment();

    [GeneratedRegex("left out|is missing|makes no sense|Exception|cannot be read")]
    private static partial Regex Complaint();
}
