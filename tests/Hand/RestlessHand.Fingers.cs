/*
 * Turns throws of the dice into pointer, key and window events on the running game, one method for
 * each kind of deed. The pointer deeds go through ReachForSomething, which chooses a node and
 * brings the pointer to it before they press, drag or scroll. What is about to happen is noted
 * before it is done, so that a fault is told together with the deed that brought it.
 */
using Mistvale.Core;

namespace Mistvale.Hand;

/// <content>What it does with mouse and keys, and to the window.</content>
public sealed partial class RestlessHand
{
    private const string Letters = "Vey o’Pebble-7";

    /// <summary>
    /// Escape, Enter and Tab stand here twice and so fill six of the 21 places to pick from.
    /// </summary>
    private static readonly Keys[] SomeKeys =
    [
        Keys.Escape, Keys.Escape, Keys.Enter, Keys.Enter, Keys.Space, Keys.Tab, Keys.Tab, Keys.Up, Keys.Down, Keys.Left, Keys.Right,
        Keys.D1, Keys.D2, Keys.D3, Keys.D4, Keys.D9, Keys.Back, Keys.Delete, Keys.Home, Keys.End, Keys.A,
    ];

    private void PressSomething()
    {
        ReachForSomething("press");
        Stage.Pointer.Press();
        // One time in four, press and release follow each other with no frame between them.
        if (dice.Next(4) > 0)
            Player.Wait(FrameSeconds);

        Stage.Pointer.Release();
        Player.Wait(dice.Next(5) switch { 0 => 0, 1 => 1.5f, _ => .3f });
    }

    private void AskAboutSomething()
    {
        ReachForSomething("click with the right button on");
        Stage.Pointer.Press(PointerButton.Right);
        Stage.Pointer.Release(PointerButton.Right);
        Player.Wait(.2f);
    }

    /// <summary>What lies under the finger may be gone before it lets go.</summary>
    private void HoldSomething()
    {
        ReachForSomething("hold");
        Stage.Pointer.Press();
        Player.Wait(dice.Next(1, 30) / 10f);
        if (dice.Next(3) == 0)
            Stage.Keyboard.Press(Keys.Escape);

        Stage.Pointer.Release();
        Player.Wait(.2f);
    }

    private void DragSomething()
    {
        var way = new Vector2(dice.Next(-500, 500), dice.Next(-400, 400));
        ReachForSomething($"drag by {way}");
        Stage.Pointer.Press();
        // Four moves with a frame after each show the game the way and not only its end: (200,
        // -100) goes in steps of (50, -25).
        for (var step = 0; step < 4; step++)
        {
            Stage.Pointer.MoveTo(Stage.Pointer.Place + (way / 4));
            Player.Wait(FrameSeconds);
        }

        Stage.Pointer.Release();
        Player.Wait(.2f);
    }

    private void TurnWheel()
    {
        ReachForSomething("turn the wheel over");
        Stage.Pointer.TurnWheel(dice.Next(-6, 7));
        Player.Wait(.3f);
    }

    private void PressKey()
    {
        var key = dice.Pick(SomeKeys);
        Note($"press the key {key}");
        Stage.Keyboard.Press(key, shift: dice.Next(5) == 0, control: dice.Next(8) == 0);
        Player.Wait(.2f);
    }

    private void Type()
    {
        if (Player.All<TextBox>().LastOrDefault() is not { } box)
            return;

        Note("type");
        sitting.Tap(box);
        // From 0 to 11 letters; at 0 the box is only tapped.
        for (var i = dice.Next(12); i > 0; i--)
            Stage.Keyboard.Type(Letters[dice.Next(Letters.Length)].ToString());

        Player.Wait(.1f);
    }

    private void Resize()
    {
        var (width, height) = (dice.Next(640, 3000), dice.Next(360, 1700));
        Note($"make the window {width} × {height}");
        Stage.Resize(width, height);
        Player.Wait(.1f);
    }

    private void Wait()
    {
        var seconds = dice.Next(1, 12);
        Note($"wait {seconds} seconds");
        // The clock given to the game is put on by hand, since the driver that lets the frames
        // pass was not given it.
        time.Seconds += seconds;
        Player.Wait(seconds);
    }

    private void ReachForSomething(string deed)
    {
        // Nobody presses what has not come up yet.
        for (var wait = 0; wait < 100 && Player.Able().Count == 0 && !sitting.IsTalking; wait++)
            Player.Wait(.1f);

        var able = Player.Able();
        // While somebody speaks the panel itself can be pressed, so it joins the choice and the
        // list is not empty.
        if (sitting.IsTalking)
            able.Add(Stage.Panels.Top!);
        if (able.Count == 0)
            throw new InvalidOperationException("For ten seconds there has been nothing to press.");

        var node = Known.ChooseLeast(able, sitting.Where, dice);
        Note($"{deed} {Habituation.Describe(node)}");
        sitting.PointAt(node);
    }
}
